/** Stands in for a screen whose code is still on its way. */
export function PageLoader() {
  return (
    <div className="page-loader">
      <div className="spinner" role="status" aria-label="Caricamento..." />
    </div>
  );
}
