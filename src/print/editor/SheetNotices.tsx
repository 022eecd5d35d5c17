/*
 * Lists what the user should know or decide before printing: an unreadable design, a deleted
 * project, a second version from another window, missing pictures and a price list that is too
 * long. The save and loading problems come from the editor's state, while the picture count and
 * the list's size are read from the sheet on each render. The buttons call the sheet directly.
 */
import { bringIntoView } from '../../ui/bringIntoView';
import type { PrintEditor } from './usePrintStudioEditor';
import '../../styles/ui/notices.css';

/** Shows problems, and asks for decisions, before the sheet is printed. */
export function SheetNotices({ editor }: { editor: PrintEditor }) {
  // The sheet may still be undefined, hence the optional calls below. otherDesign is compared with
  // undefined, as in keepVersion, so that even an empty design asks for a decision.
  const { isUnreadable, saveStatus, otherDesign, sheet } = editor;
  return (
    <>
      {isUnreadable && (
        <p className="notice notice--danger" role="alert">
          Il disegno salvato non si apre, e lo abbiamo lasciato com'è. Ricarica la pagina per riprovare.
        </p>
      )}
      {saveStatus === 'gone' && (
        <p ref={bringIntoView} className="notice notice--danger" role="alert">
          Questo progetto è stato eliminato: il foglio non si salva più. Se ti serve ancora, scaricalo adesso.
        </p>
      )}
      {otherDesign !== undefined && (
        <div ref={bringIntoView} className="notice notice--warning" role="alert">
          <p>
            Questo foglio è stato salvato anche in un'altra finestra. Quale versione tieni? L'altra viene
            sostituita.
          </p>
          <div className="notice__actions">
            <button type="button" className="button button--line" onClick={() => sheet?.keepVersion('mine')}>
              Tieni questa
            </button>
            <button type="button" className="button button--line" onClick={() => sheet?.keepVersion('other')}>
              Apri l'altra
            </button>
          </div>
        </div>
      )}
      {sheet && sheet.missingCount > 0 && (
        <p className="notice notice--warning" role="status">
          {sheet.missingCount === 1
            ? "Un'immagine non si carica: al suo posto c'è un riquadro grigio, che non si stampa. Se non torna riaprendo il foglio, aggiungila di nuovo."
            : `${sheet.missingCount} immagini non si caricano: al loro posto ci sono riquadri grigi, che non si stampano. Se non tornano riaprendo il foglio, aggiungile di nuovo.`}
        </p>
      )}
      <LongListNotice editor={editor} />
    </>
  );
}

function LongListNotice({ editor: { sheet } }: { editor: PrintEditor }) {
  // Measured again on each render, so the notice goes away once the list has been shrunk or moved
  // to fit.
  const long = sheet?.readLongList();
  if (!long) return null;
  // Rounded down for display only; shrinkLongList uses the exact scale. A list 1500 high at top
  // 100, on a sheet 1400 high with a margin of 40, has room for 1260, which gives 0.84 and "84%".
  // If there is no room at all, the scale is 0, which isn't readable, so no button is offered.
  const scale = `${Math.floor(long.scale * 100)}%`;
  return (
    <div ref={bringIntoView} className="notice notice--warning" role="status">
      <p>
        Il listino esce dal foglio, e la parte che esce non si stampa.{' '}
        {long.isReadable
          ? `Al ${scale} ci sta tutto.`
          : `Per starci tutto andrebbe ridotto al ${scale}, e non si leggerebbe: importa meno categorie, o scegli un foglio più grande.`}
      </p>
      {long.isReadable && (
        <button type="button" className="button button--line" onClick={sheet?.shrinkLongList}>
          Riduci al {scale}
        </button>
      )}
    </div>
  );
}
