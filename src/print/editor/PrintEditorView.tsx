/*
 * Lays out the whole editor around a single editor object. The toolbar, layers, sheet, property
 * fields and insert dialog all receive that same object, so a selection or change made in one of
 * them shows in the others. Keyboard shortcuts are connected separately, and the header shows the
 * saving state.
 */
import { FormDialog } from '../../ui/forms/FormDialog';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { BackToProjects } from '../BackToProjects';
import type { PrintProject } from '../printApi';
import { describePrintSize } from '../printFormats';
import { SAVE_STATES } from './DesignAutosave';
import { SelectionFields, SheetColorField } from './EditorFields';
import { EditorToolbar } from './EditorToolbar';
import { InsertForm } from './InsertForm';
import { LayerRows } from './LayerRows';
import { SheetArea } from './SheetArea';
import { SheetNotices } from './SheetNotices';
import { printEditorDocumentType, projectCanvasSize } from './sheetSizes';
import { EDITOR_SHORTCUTS_HINT, usePrintEditorKeyboard } from './usePrintEditorKeyboard';
import { usePrintStudioEditor, type PrintEditor } from './usePrintStudioEditor';
import '../../styles/print/editor.css';

function describeSheet(project: PrintProject): string {
  const { type, label } = printEditorDocumentType(project.templateType);
  const { width, height } = projectCanvasSize(project);
  // Only placemats get a description of their print size. For other types, or if that description
  // is empty, the pixels are shown: 1200 by 800 gives "1200×800px" after the label.
  const size =
    type === 'PLACEMAT' ? describePrintSize({ templateType: type, widthPx: width, heightPx: height }) : '';
  return `${label} · ${size || `${width}×${height}px`}`;
}

/** The editor's layout: layers on the left, the sheet in the middle, properties of the selection on the right. */
export function PrintEditorView({ project }: { project: PrintProject }) {
  // Must be called once, here: a second call in a child would create a separate editor state.
  const editor = usePrintStudioEditor(project);
  const { canvasReady, dialog, saveStatus, sheet } = editor;
  // Shortcuts are off until the canvas is ready and while a dialog is open, so keys typed into a
  // form don't act on the sheet.
  usePrintEditorKeyboard(sheet, canvasReady && !dialog);
  // The idle state has no text in SAVE_STATES, so the subtitle falls back to the sheet's
  // description. The status role lets screen readers announce changes. InsertForm is always
  // rendered, but stays empty until a dialog is opened.
  return (
    <AdminPageShell>
      <AdminPageHeader
        title={project.name}
        subtitle={<span role="status">{SAVE_STATES[saveStatus] ?? describeSheet(project)}</span>}
        marginBottom={20}
        actions={<BackToProjects />}
      />
      <div className="print-editor">
        <EditorToolbar editor={editor} />
        <p className="print-editor__keys help">{EDITOR_SHORTCUTS_HINT}</p>
        <SheetNotices editor={editor} />
        <div className="print-editor__body">
          <LayerList editor={editor} />
          <SheetArea editor={editor} />
          <section className="print-editor__panel" aria-label="Proprietà">
            <h2>Proprietà</h2>
            <h3>Colore foglio</h3>
            <SheetColorField editor={editor} label="Sfondo stampa" />
            <p className="help">
              Colore su cui lavorare e che compare in export PNG/PDF. Predefinito bianco (#ffffff).
            </p>
            {editor.selected ? (
              <SelectionFields editor={editor} />
            ) : (
              <p className="soft">Seleziona un oggetto</p>
            )}
          </section>
        </div>
      </div>
      <InsertForm editor={editor} frame={FormDialog} />
    </AdminPageShell>
  );
}

/**
 * Adds only the panel and its heading; LayerRows stays free of them and can be placed in another
 * layout.
 */
const LayerList = ({ editor }: { editor: PrintEditor }) => (
  <section className="print-editor__panel" aria-label="Layer">
    <h2>Layer</h2>
    <LayerRows editor={editor} />
  </section>
);
