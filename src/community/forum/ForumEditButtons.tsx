/**
 * "Salva" submits the surrounding form, so this belongs inside one. While `busy`, neither saving
 * nor cancelling is possible.
 */
export const ForumEditButtons = ({ busy, onCancel }: { busy: boolean; onCancel: () => void }) => (
  <div className="cluster">
    <button type="submit" className="button button--main" disabled={busy}>
      {busy ? 'Salvataggio…' : 'Salva'}
    </button>
    <button type="button" className="button" disabled={busy} onClick={onCancel}>
      Annulla
    </button>
  </div>
);
