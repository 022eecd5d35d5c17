import '../../styles/ui/notices.css';

/** Shown if the dishes were loaded, but not their categories. */
export function MissingSectionsNotice({ onRetry }: { onRetry: () => unknown }) {
  return (
    <div className="notice notice--warning" role="alert">
      <p>Le categorie non sono state caricate. Puoi comunque lavorare sulle voci.</p>
      <div className="notice__actions">
        <button type="button" className="button button--line" onClick={() => void onRetry()}>
          Riprova
        </button>
      </div>
    </div>
  );
}
