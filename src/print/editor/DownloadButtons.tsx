import type { PrintEditor } from './usePrintStudioEditor';

/** The button's label while the file is being created. */
export const CREATING = 'Creazione…';

interface DownloadButtonsProps {
  editor: PrintEditor;
  labels: [png: string, pdf: string];
  onPick?: () => void;
}

/** Buttons for the two file types that can be printed. */
export function DownloadButtons({ editor, labels, onPick }: DownloadButtonsProps) {
  return (
    <div className="print-downloads">
      {(['png', 'pdf'] as const).map((kind, index) => (
        <button
          key={kind}
          type="button"
          className="button button--line"
          disabled={!editor.canvasReady || editor.downloading !== undefined}
          onClick={() => {
            editor.downloadExport(kind);
            onPick?.();
          }}
        >
          {editor.downloading === kind ? CREATING : labels[index]}
        </button>
      ))}
    </div>
  );
}
