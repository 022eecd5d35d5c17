import { useEffect, useRef, useState } from 'react';
import { Dialog } from '../../ui/dialogs/Dialog';
import { FileButton } from '../../ui/fields/FileButton';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { SaveOrCancel } from '../../ui/forms/SaveOrCancel';
import { BackToProjects } from '../BackToProjects';
import type { PrintProject } from '../printApi';
import { describePrintSize } from '../printFormats';
import { canvasObjectLabel } from './canvasObjects';
import { MenuImportFields, QrInsertFields, SelectionFields, SheetColorField } from './EditorFields';
import { printEditorDocumentType, projectCanvasSize } from './sheetSizes';
import { EDITOR_SHORTCUTS_HINT, usePrintEditorKeyboard } from './usePrintEditorKeyboard';
import { usePrintMenuImport } from './usePrintMenuImport';
import { usePrintQrInsert } from './usePrintQrInsert';
import { usePrintStudioEditor, type PrintEditor } from './usePrintStudioEditor';
import '../../styles/print/editor.css';

export const SAVE_STATES = {
  idle: undefined,
  saving: 'Salvataggio…',
  saved: 'Salvato',
  error: 'Errore salvataggio',
};

function describeSheet(project: PrintProject): string {
  const { type, label } = printEditorDocumentType(project.templateType);
  const { width, height } = projectCanvasSize(project);
  const size =
    type === 'PLACEMAT' ? describePrintSize({ templateType: type, widthPx: width, heightPx: height }) : '';
  return `${label} · ${size || `${width}×${height}px`}`;
}

/** The sheet in the middle, what lies on it to the left, what is selected to the right. */
export function PrintEditorView({ project }: { project: PrintProject }) {
  const editor = usePrintStudioEditor(project);
  const { canvasReady, dialog, error, saveStatus, sheet } = editor;
  usePrintEditorKeyboard(sheet, canvasReady && !dialog);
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
        {error && (
          <p className="state state--danger" role="alert">
            {error}
          </p>
        )}
        <div className="print-editor__body">
          <LayerList editor={editor} />
          <SheetArea editor={editor} />
          <section className="print-editor__panel" aria-label="Proprietà">
            <h2>Proprietà</h2>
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
      {dialog === 'qr' && <QrInsertDialog editor={editor} />}
      {dialog === 'menu' && <MenuImportDialog editor={editor} />}
    </AdminPageShell>
  );
}

export function SheetArea({ editor }: { editor: PrintEditor }) {
  const { canvasContainerRef, canvasReady, isUnreadable } = editor;
  return (
    <div className="print-area">
      <div ref={canvasContainerRef} className="print-area__sheet" hidden={isUnreadable} />
      {!canvasReady && !isUnreadable && <p className="loading">Preparazione area di lavoro…</p>}
    </div>
  );
}

const TOOL = 'button button--line button--small';

function EditorToolbar({ editor }: { editor: PrintEditor }) {
  const { sheet, canvasReady: isReady, selected, canUndo, canRedo, zoom } = editor;
  return (
    <div className="print-editor__tools" role="toolbar" aria-label="Strumenti">
      <button
        type="button"
        className={TOOL}
        title="Selezione"
        onClick={sheet?.deselectAll}
        disabled={!isReady}
      >
        ↖ Selezione
      </button>
      <button type="button" className={TOOL} disabled={!isReady} onClick={sheet?.addText}>
        T Testo
      </button>
      <button type="button" className={TOOL} disabled={!isReady} onClick={sheet?.addRect}>
        ▢ Rettangolo
      </button>
      <button type="button" className={TOOL} disabled={!isReady} onClick={sheet?.addCircle}>
        ○ Cerchio
      </button>
      <FileButton
        accept="image/*"
        disabled={!isReady || editor.isAddingImage}
        onPick={([file]) => editor.addImageFromFile(file)}
      >
        🖼 Immagine
      </FileButton>
      <button
        type="button"
        className={TOOL}
        disabled={!isReady || editor.isAddingImage}
        onClick={editor.addLogo}
      >
        Logo locale
      </button>
      <button
        type="button"
        className={TOOL}
        title="QR tavolo o pagina sito"
        disabled={!isReady}
        onClick={editor.openQrDialog}
      >
        ▣ QR code
      </button>
      <button
        type="button"
        className={TOOL}
        title="Elimina selezione"
        aria-label="Elimina selezione"
        disabled={!selected}
        onClick={sheet?.deleteSelected}
      >
        🗑
      </button>
      <button type="button" className={TOOL} disabled={!canUndo} onClick={sheet?.undo}>
        ↶ Annulla
      </button>
      <button type="button" className={TOOL} disabled={!canRedo} onClick={sheet?.redo}>
        ↷ Ripeti
      </button>
      <label className="print-editor__zoom">
        Zoom
        <input
          type="range"
          min={0.15}
          max={1.2}
          step={0.05}
          value={zoom}
          onChange={({ target }) => sheet?.setZoom(Number(target.value))}
        />
      </label>
      <button type="button" className={TOOL} disabled={!isReady} onClick={editor.openMenuImport}>
        Importa menù
      </button>
      <DownloadMenu editor={editor} />
    </div>
  );
}

function DownloadMenu({ editor }: { editor: PrintEditor }) {
  const menu = useRef<HTMLDivElement>(null);
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    if (!isOpen) return;
    const listening = new AbortController();
    const options = { signal: listening.signal, capture: true };
    const leave = ({ target }: Event) => menu.current?.contains(target as Node) || setOpen(false);
    function key(event: KeyboardEvent): void {
      // The keys of the sheet rest meanwhile.
      event.stopPropagation();
      if (event.key === 'Escape') setOpen(false);
    }
    window.addEventListener('pointerdown', leave, options);
    window.addEventListener('keydown', key, options);
    return () => listening.abort();
  }, [isOpen]);
  return (
    <div ref={menu} className="print-editor__download">
      <button
        type="button"
        className="button button--main button--small"
        aria-expanded={isOpen}
        disabled={!editor.canvasReady}
        onClick={() => setOpen(!isOpen)}
      >
        ⬇ Scarica
      </button>
      {isOpen && (
        <DownloadButtons
          editor={editor}
          labels={['PNG — alta risoluzione', 'PDF — per tipografia']}
          onPick={() => setOpen(false)}
        />
      )}
    </div>
  );
}

interface DownloadButtonsProps {
  editor: PrintEditor;
  labels: [png: string, pdf: string];
  onPick?: () => void;
}

export function DownloadButtons({ editor, labels, onPick }: DownloadButtonsProps) {
  return (
    <div className="print-downloads">
      {(['png', 'pdf'] as const).map((kind, index) => (
        <button
          key={kind}
          type="button"
          className="button button--line"
          disabled={!editor.canvasReady || editor.isDownloading}
          onClick={() => {
            editor.downloadExport(kind);
            onPick?.();
          }}
        >
          {labels[index]}
        </button>
      ))}
    </div>
  );
}

export function LayerRows({ editor: { layers, selected, sheet } }: { editor: PrintEditor }) {
  return (
    <ul className="print-layers">
      {layers.map((object, index) => {
        const label = canvasObjectLabel(object);
        return (
          <li key={index} className={object === selected ? 'print-layers__active' : undefined}>
            <button type="button" className="print-layers__name" onClick={() => sheet?.select(object)}>
              {label}
            </button>
            {(['up', 'down'] as const).map((direction) => (
              <button
                key={direction}
                type="button"
                className="button button--quiet button--small"
                title={direction === 'up' ? 'Su' : 'Giù'}
                aria-label={`${direction === 'up' ? 'Su' : 'Giù'}: ${label}`}
                onClick={() => sheet?.moveLayer(object, direction)}
              >
                {direction === 'up' ? '↑' : '↓'}
              </button>
            ))}
          </li>
        );
      })}
    </ul>
  );
}

const LayerList = ({ editor }: { editor: PrintEditor }) => (
  <section className="print-editor__panel" aria-label="Layer">
    <h2>Layer</h2>
    <LayerRows editor={editor} />
  </section>
);

function QrInsertDialog({ editor }: { editor: PrintEditor }) {
  const qr = usePrintQrInsert(editor.sheet, editor.closeDialog);
  return (
    <Dialog
      title="Aggiungi QR code"
      busy={qr.busy}
      error={qr.error}
      onClose={editor.closeDialog}
      onSubmit={qr.insert}
      actions={
        <SaveOrCancel
          label={qr.busy ? 'Generazione…' : 'Inserisci'}
          disabled={!qr.canInsert}
          onCancel={editor.closeDialog}
        />
      }
    >
      <QrInsertFields qr={qr} />
    </Dialog>
  );
}

function MenuImportDialog({ editor }: { editor: PrintEditor }) {
  const menu = usePrintMenuImport(editor.sheet, editor.closeDialog);
  return (
    <Dialog
      title="Importa dal menù digitale"
      busy={menu.busy}
      error={menu.error}
      onClose={editor.closeDialog}
      onSubmit={menu.confirm}
      actions={
        <SaveOrCancel
          label={menu.busy ? 'Importazione…' : 'Importa'}
          disabled={!menu.isChosen}
          onCancel={editor.closeDialog}
        />
      }
    >
      <MenuImportFields menu={menu} />
    </Dialog>
  );
}
