/** Shown while a screen's code is loading. With `over`, it covers the previous screen, which stays visible. */
export function PageLoader({ over = false }: { over?: boolean }) {
  return (
    <div className={`page-loader${over ? ' page-loader--over' : ''}`}>
      <div className="spinner" role="status" aria-label="Caricamento..." />
    </div>
  );
}
