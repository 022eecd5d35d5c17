/*
 * Connects the tool buttons to the actions of the sheet and the editor, and adds a menu for
 * downloads. The buttons hold no state: what is enabled follows from the editor's readiness,
 * selection and undo flags. Only the download menu has state of its own, namely whether it is
 * open.
 */
import { useEffect, useRef, useState } from 'react';
import { FileButton } from '../../ui/fields/FileButton';
import { CREATING, DownloadButtons } from './DownloadButtons';
import type { PrintEditor } from './usePrintStudioEditor';

const TOOL = 'button button--line button--small';

export function EditorToolbar({ editor }: { editor: PrintEditor }) {
  // Several sheet methods are handed to onClick directly. They must therefore work without "this"
  // and tolerate the click event as an argument. The zoom slider reaches its maximum exactly: 21
  // steps of 0.05 from 0.15 make 1.2.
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

/**
 * The menu closes on a choice, on Escape and on a press outside it. While a file is being created,
 * its button is disabled and shows the progress label instead.
 */
function DownloadMenu({ editor }: { editor: PrintEditor }) {
  // Wraps the button as well as the list. A press on the button thus counts as inside; otherwise
  // it would close the menu and the click after it would open it again.
  const menu = useRef<HTMLDivElement>(null);
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    // The listeners exist only while the menu is open, so at other times keys reach the sheet
    // normally.
    if (!isOpen) return;
    const listening = new AbortController();
    // Capturing on the window comes before handlers on the document and on elements, so stopping a
    // key there keeps it from them. Tab and Enter still work, because their default action isn't
    // prevented.
    const options = { signal: listening.signal, capture: true };
    const leave = ({ target }: Event) => menu.current?.contains(target as Node) || setOpen(false);
    function key(event: KeyboardEvent): void {
      // Disables the sheet's keyboard shortcuts while the menu is open.
      event.stopPropagation();
      if (event.key === 'Escape') setOpen(false);
    }
    window.addEventListener('pointerdown', leave, options);
    window.addEventListener('keydown', key, options);
    // One abort removes both listeners, when the menu closes and when the toolbar is unmounted.
    return () => listening.abort();
  }, [isOpen]);
  return (
    <div ref={menu} className="print-editor__download">
      <button
        type="button"
        className="button button--main button--small"
        aria-expanded={isOpen}
        disabled={!editor.canvasReady || editor.downloading !== undefined}
        onClick={() => setOpen(!isOpen)}
      >
        {editor.downloading ? CREATING : '⬇ Scarica'}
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
