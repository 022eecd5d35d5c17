/*
 * Opens one print design, chosen by the id in the route, in a touch editor. The screen reads the
 * design first and mounts `Editor` once it has arrived. `Editor` gets a single `editor` object
 * from `usePrintStudioEditor` and hands it to the canvas, the notices, the layer list, the tools
 * and the property fields, so they all act on the same design. Tools and properties sit in bottom
 * sheets, each with its own open state.
 */
import { useQuery } from '@tanstack/react-query';
import { useState, type ReactNode } from 'react';
import { useParams } from 'react-router';
import { hapticFeedback } from '../../core/native/haptics';
import { SelectionFields, SheetColorField } from '../../print/editor/EditorFields';
import { SAVE_STATES } from '../../print/editor/DesignAutosave';
import { DownloadButtons } from '../../print/editor/DownloadButtons';
import { InsertForm } from '../../print/editor/InsertForm';
import { LayerRows } from '../../print/editor/LayerRows';
import { SheetArea } from '../../print/editor/SheetArea';
import { SheetNotices } from '../../print/editor/SheetNotices';
import {
  printDesignQuery,
  usePrintStudioEditor,
  type PrintEditor,
} from '../../print/editor/usePrintStudioEditor';
import type { PrintProject } from '../../print/printApi';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { FileButton } from '../../ui/fields/FileButton';
import { FormSheet } from '../FormSheet';
import { MobileButton } from '../MobileButton';
import { mobileErrorMessage } from '../mobileErrors';
import { useMobileHeader } from '../mobileHeader';
import { MobileSheet } from '../MobileSheet';
import { MobileBackToProjects } from './MobileBackToProjects';
import '../../styles/print/editor.css';

export default function MobilePrintStudioEditorScreen() {
  // A missing or non-numeric id gives NaN, and `|| 0` turns it into 0, the value that stands for
  // an invalid project below. '12' gives 12, 'abc' gives 0.
  const id = Number(useParams().id) || 0;
  // Hooks have to run on every render, so the query comes before the early return for id 0.
  // `enabled` keeps it from fetching for that id.
  const project = useQuery({ ...printDesignQuery(id), enabled: id > 0 });
  useMobileHeader({ title: 'Editor', leading: <MobileBackToProjects /> });
  if (id === 0) return <EmptyNote>Progetto non valido</EmptyNote>;
  // The key remounts `Editor` when the route moves to another id, so open sheets and the
  // remembered selection of one design don't carry over to the next.
  return (
    <AsyncView query={project} loading="Caricamento editor…" failed="Progetto non trovato.">
      {(design) => <Editor key={id} project={design} />}
    </AsyncView>
  );
}

function Editor({ project }: { project: PrintProject }) {
  const editor = usePrintStudioEditor(project, { describe: mobileErrorMessage });
  const { selected, sheet } = editor;
  const [showsTools, setShowsTools] = useState(false);
  // Remembers the selection the properties were opened for, instead of a plain yes or no. The
  // sheet is open while this equals the current selection, so choosing another object closes it.
  // With nothing selected both values can be undefined and would match, which is why `open` also
  // checks `selected`.
  const [edited, setEdited] = useState<typeof selected>();
  useMobileHeader({
    title: project.name,
    subtitle: SAVE_STATES[editor.saveStatus],
    leading: <MobileBackToProjects />,
  });
  // `InsertForm` is a sibling of the two sheets, so closing the tools doesn't take it off the
  // screen.
  return (
    <>
      <SheetArea editor={editor} />
      <SheetNotices editor={editor} />
      <p className="help">
        Tocca un oggetto per selezionarlo, trascinalo o usa i maniglioni per ridimensionarlo. Per tutto il
        resto, qui sotto.
      </p>
      <div className="print-phone-tools">
        <MobileButton size="hot" onClick={() => setShowsTools(true)}>
          Strumenti
        </MobileButton>
        <MobileButton size="hot" variant="secondary" disabled={!selected} onClick={() => setEdited(selected)}>
          Proprietà
        </MobileButton>
      </div>
      <MobileSheet keepsText open={showsTools} title="Strumenti" onClose={() => setShowsTools(false)}>
        <Tools editor={editor} />
      </MobileSheet>
      <MobileSheet
        keepsText
        open={selected !== undefined && edited === selected}
        title="Proprietà"
        onClose={() => {
          // A field that still has the focus disappears with the sheet, and can't report its change any more.
          sheet?.commitGeometryEdit();
          // Comes after the commit, because clearing this closes the sheet: `edited` no longer
          // equals `selected`.
          setEdited(undefined);
        }}
      >
        {sheet?.hasSeveralSelected ? (
          <p>Seleziona un solo oggetto per modificarne posizione e dimensioni.</p>
        ) : (
          <SelectionFields editor={editor} />
        )}
      </MobileSheet>
      <InsertForm editor={editor} frame={FormSheet} onInserted={() => hapticFeedback('success')} />
    </>
  );
}

function Tools({ editor }: { editor: PrintEditor }) {
  const { canvasReady: isReady, layers, sheet, isAddingImage } = editor;
  // A button without a third argument waits for the canvas to be ready. A given `disabled`
  // replaces that default and isn't added to it: undo looks at `canUndo` alone, while the logo has
  // to repeat `!isReady` next to `isAddingImage`. `act` may be undefined, as `sheet?.addText` is
  // while there is no sheet.
  const tool = (label: string, act: (() => void) | undefined, disabled = !isReady) => (
    <MobileButton variant="secondary" disabled={disabled} onClick={act}>
      {label}
    </MobileButton>
  );
  // The image and logo buttons are both off while an image is being added, so neither can start a
  // second one meanwhile. The file button passes on the first picked file and ignores the rest.
  return (
    <>
      <div className="print-phone-grid">
        {tool('Aggiungi testo', sheet?.addText)}
        {tool('Aggiungi rettangolo', sheet?.addRect)}
        {tool('Aggiungi cerchio', sheet?.addCircle)}
        <FileButton
          accept="image/*"
          disabled={!isReady || isAddingImage}
          onPick={([file]) => editor.addImageFromFile(file)}
        >
          Aggiungi immagine
        </FileButton>
        {tool('Logo del locale', editor.addLogo, !isReady || isAddingImage)}
        {tool('QR code', editor.openQrDialog)}
        {tool('Importa menù', editor.openMenuImport)}
      </div>
      <SheetColorField editor={editor} label="Colore foglio" />
      <Part title="Cronologia">
        <div className="print-phone-grid">
          {tool('Annulla', sheet?.undo, !editor.canUndo)}
          {tool('Ripeti', sheet?.redo, !editor.canRedo)}
          <MobileButton variant="danger" disabled={!editor.selected} onClick={sheet?.deleteSelected}>
            Elimina selezione
          </MobileButton>
        </div>
      </Part>
      <Part title={`Livelli (${layers.length})`}>
        {layers.length === 0 ? <p className="soft">Nessun oggetto ancora.</p> : <LayerRows editor={editor} />}
      </Part>
      <Part title="Scarica">
        <DownloadButtons editor={editor} labels={['PNG alta risoluzione', 'PDF per tipografia']} />
        <p className="help">
          Nell'app il file può aprirsi invece di salvarsi: da lì puoi condividerlo o salvarlo.
        </p>
      </Part>
    </>
  );
}

const Part = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="print-fields">
    <h3>{title}</h3>
    {children}
  </section>
);
