import '../../styles/ui/notices.css';

/** Shown above a form that still contains edits from before a visit to another page. */
export const ResumedEdits = ({ onDrop }: { onDrop: () => void }) => (
  <div className="notice notice--stale" role="status">
    <p>Qui ci sono modifiche che non hai ancora salvato.</p>
    <button type="button" className="button button--line" onClick={onDrop}>
      Annulla le modifiche
    </button>
  </div>
);
