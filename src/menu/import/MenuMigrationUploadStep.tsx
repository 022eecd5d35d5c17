/*
 * Takes in a menu either as photos and PDFs or as a spreadsheet, and shows a waiting card while
 * either is being read. Pages collect in the flow's queue and are analyzed only when the user
 * asks, so their order can be corrected first. A spreadsheet skips the queue and is uploaded at
 * once. Both ways start from a DropZone, which treats picked and dropped files alike and leaves
 * checking them to its owner.
 */
import { useId, useState } from 'react';
import { FieldError } from '../../ui/fields/FieldError';
import { FileButton } from '../../ui/fields/FileButton';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import {
  isMenuPageFile,
  isSpreadsheetFile,
  MAX_PAGES_PER_ANALYSIS as MAX,
  MENU_PAGE_ACCEPT,
  NO_FILE_RECEIVED_MESSAGE,
  NOT_A_SPREADSHEET_MESSAGE,
} from './menuPages';
import { PageQueue } from './PageQueue';
import type { MenuImport } from './useMenuImport';

/**
 * Lists both extensions and MIME types. It only guides the file picker; dropped files are checked
 * in takeSpreadsheet.
 */
export const SPREADSHEET_ACCEPT =
  '.csv,.xls,.xlsx,text/csv,application/vnd.ms-excel,application/vnd.openxmlformats-officedocument.spreadsheetml.sheet';

export function MenuMigrationUploadStep({ flow }: { flow: MenuImport }) {
  const { queue, analyzing, uploading, addFiles, refuse } = flow;
  // The message exists only while the queue is empty. The analyze button calls `check` first and
  // starts the analysis only if that passes.
  const { errors, check } = useFieldErrors({
    pages: queue.length === 0 && 'Scegli prima le foto o il PDF del menu.',
  });
  // A drop can contain no files, for example when text is dragged. The user then gets a message
  // instead of silence.
  const takePages = (files: File[]) =>
    files.length > 0 ? addFiles(files) : refuse(NO_FILE_RECEIVED_MESSAGE);
  // Tolerates pages dropped on the wrong zone: if at least one file is a menu page, the whole
  // selection is handled as pages, including a spreadsheet among them. Otherwise the first
  // spreadsheet is uploaded and further ones are ignored, and a selection with neither is refused.
  function takeSpreadsheet(files: File[]) {
    const sheet = files.find(isSpreadsheetFile);
    if (files.length === 0 || files.some(isMenuPageFile)) takePages(files);
    else if (sheet) void uploading.run(sheet);
    else refuse(NOT_A_SPREADSHEET_MESSAGE);
  }

  // The early returns must stay below the hooks, which have to run in the same order on each
  // render.
  if (analyzing.busy)
    return (
      <Waiting
        title="🔍 Analisi in corso…"
        text={`L'AI sta leggendo ${queue.length === 1 ? 'la pagina' : `le ${queue.length} pagine`} e unendo il CSV. Può richiedere fino a qualche minuto se hai molte foto.`}
      />
    );
  if (uploading.busy)
    return (
      <Waiting
        title="📄 Lettura del listino…"
        text="L'AI sta ricostruendo il menu dal file: può volerci fino a un minuto."
      />
    );
  return (
    <>
      <section className="card stack">
        <h2>1. Carica il menu: foto o PDF (1–{MAX} pagine)</h2>
        <p className="help">
          💡 Rielabora pure se vuoi — più pagine carichi insieme, maggiore sarà la precisione della
          conversione. Di un PDF vengono lette <strong>tutte le pagine</strong>, e ognuna conta come una foto.
        </p>
        <DropZone
          label="Trascina qui le foto o il PDF del menu o clicca per selezionarli"
          title="🖼️ Trascina qui le foto o il PDF del menu (anche più file insieme)"
          hint={`oppure clicca per selezionare · PNG, JPEG, WebP o PDF · max ${MAX} pagine per analisi`}
          accept={MENU_PAGE_ACCEPT}
          multiple
          error={errors.pages}
          onFiles={takePages}
        />
        {queue.length > 0 && (
          <>
            <p className="help">{queue.length} file · Usa le frecce per correggere l'ordine delle pagine</p>
            <PageQueue flow={flow} />
          </>
        )}
        <div className="cluster">
          <button
            type="button"
            className="button button--main"
            onClick={() => check() && void analyzing.run()}
          >
            Analizza menu con AI
          </button>
          {queue.length > 0 && (
            <FileButton multiple accept={MENU_PAGE_ACCEPT} disabled={queue.length >= MAX} onPick={addFiles}>
              + Aggiungi altre pagine
            </FileButton>
          )}
        </div>
      </section>
      <p className="soft">oppure</p>
      <section className="card stack">
        <h2>2. Importa da file CSV o Excel</h2>
        <p className="help">
          💡 Carica il listino così com'è: l'export del gestionale o il foglio che usi già, con qualsiasi
          colonna. L'AI ricostruisce categorie, nome, descrizione, ingredienti, allergeni, prezzo, materie
          prime, stato, piatti in evidenza e traduzioni; rivedi tutto nell'anteprima prima di importare.
        </p>
        <DropZone
          label="Trascina qui il file CSV o Excel o clicca per selezionarlo"
          title="📊 Trascina qui un file CSV, XLS o XLSX"
          hint="oppure clicca per selezionare"
          accept={SPREADSHEET_ACCEPT}
          onFiles={takeSpreadsheet}
        />
      </section>
    </>
  );
}

/**
 * An `output` element is a live region, so screen readers can announce the wait. The preview step
 * uses this card, too.
 */
export const Waiting = ({ title, text }: { title: string; text: string }) => (
  <output className="card blank">
    <span className="blank__title">{title}</span>
    <span className="soft">{text}</span>
  </output>
);

interface DropZoneProps {
  label: string;
  title: string;
  hint: string;
  /**
   * Together with `multiple`, passed straight to the input. Neither limits a drop, because the
   * drop handler reads the files itself.
   */
  accept: string;
  multiple?: boolean;
  error?: string;
  /**
   * May receive an empty list after a drop, but not after picking.
   */
  onFiles: (files: File[]) => void;
}

/** The file input covers the whole zone, so that it works by click, keyboard and drop. */
export function DropZone({ label, title, hint, error, onFiles, ...input }: DropZoneProps) {
  const [isOver, setOver] = useState(false);
  // Unique to each zone, because two of them are on the page and each input must point to its own
  // error.
  const errorId = useId();
  return (
    <>
      <div className={`menu-import-drop${isOver ? ' menu-import-drop--over' : ''}`}>
        <strong>{title}</strong>
        <span className="small soft">{hint}</span>
        <input
          type="file"
          aria-label={label}
          aria-invalid={error ? true : undefined}
          aria-describedby={error && errorId}
          {...input}
          onDragOver={(event) => {
            // Marks the zone as a place to drop, whatever is dragged over it.
            event.preventDefault();
            setOver(true);
          }}
          onDragLeave={() => setOver(false)}
          onDrop={(event) => {
            // Stops the browser from handling the drop as well: it could fill the input and report
            // the same files again through `onChange`.
            event.preventDefault();
            // A drop ends the drag without a `dragleave` event, so the highlight must be removed
            // here, too.
            setOver(false);
            onFiles([...event.dataTransfer.files]);
          }}
          onChange={({ target }) => {
            // Copied before the input is cleared, because clearing it also drops its files.
            const files = [...(target.files ?? [])];
            // Without this, picking the same file twice in a row would cause no change event, and
            // the second attempt would do nothing.
            target.value = '';
            if (files.length > 0) onFiles(files);
          }}
        />
      </div>
      <FieldError id={errorId}>{error}</FieldError>
    </>
  );
}
