/*
 * Draws the queue of menu pages as an ordered list, with a thumbnail or PDF mark, the size and the
 * buttons for each file. It keeps no state of its own: queue and handlers come in through `flow`,
 * and a click hands back the page's id, so the hook makes the change and the list is drawn again.
 * Moving and removing are held while an analysis is busy.
 */
import { useObjectUrl } from '../../ui/images/useObjectUrl';
import { MoveButtons } from '../../ui/sortable/MoveButtons';
import type { MenuImport } from './useMenuImport';
import '../../styles/menu/menu-import.css';

export const PageQueue = ({ flow: { queue, move, remove, analyzing } }: { flow: MenuImport }) => (
  <ol className="records">
    {queue.map(({ id, file, isPdf }, index) => (
      <li key={id} className="record">
        {isPdf ? <span aria-hidden="true">📄</span> : <Thumbnail file={file} alt={`Pagina ${index + 1}`} />}
        <div className="record__main">
          <p className="record__title">{isPdf ? 'PDF' : `Pag. ${index + 1}`}</p>
          <p className="record__detail">
            {file.name} · {(file.size / 1024).toFixed(0)} KB{isPdf && ' · tutte le pagine'}
          </p>
        </div>
        <div className="record__actions">
          <MoveButtons
            name={file.name}
            place={index}
            count={queue.length}
            up="Sposta su"
            down="Sposta giù"
            held={analyzing.busy}
            className="button--icon"
            onMove={(step) => move(id, step)}
          />
          <button
            type="button"
            className="button button--plain button--danger"
            disabled={analyzing.busy}
            onClick={() => remove(id)}
          >
            Rimuovi
          </button>
        </div>
      </li>
    ))}
  </ol>
);

/**
 * A component of its own because `useObjectUrl` is a hook: it can't be called inside the `map`
 * callback, nor for some rows and not others.
 */
function Thumbnail({ file, alt }: { file: File; alt: string }) {
  return <img className="menu-import-thumb" src={useObjectUrl(file)} alt={alt} />;
}
