/** Why the last press did not work. */
export function Problem({ children }: { children: string | undefined }) {
  return children ? (
    <p className="m-problem" role="alert">
      {children}
    </p>
  ) : null;
}
