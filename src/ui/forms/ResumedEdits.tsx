import '../../styles/ui/notices.css';

/** Above a form that still holds what was typed before a look at another page. */
export const ResumedEdits = ({ onDrop }: { onDrop: () => void }) => (
  <div className="notice notice--stale" role="status">
    <p>Qui ci sono modifiche che non hai ancora salvato.</p>
    <button type="button" className="button button--line" onClick={onDrop}>
      Annulla le modifiche
    </button>
  </div>
);
