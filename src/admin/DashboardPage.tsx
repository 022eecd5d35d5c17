/**
 * Shows a bare heading; it takes no props and loads nothing.
 */
export default function DashboardPage() {
  return <h1>Dashboard</h1>;
}
