/** Stands in for a screen whose code is still on its way; `over` the former one, when that one stays meanwhile. */
export function PageLoader({ over = false }: { over?: boolean }) {
  return (
    <div className={`page-loader${over ? ' page-loader--over' : ''}`}>
      <div className="spinner" role="status" aria-label="Caricamento..." />
    </div>
  );
}
