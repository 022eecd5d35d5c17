/*
 * Lets the user frame a picture behind a crop window and send the result to the server. The outer
 * component mounts the editor only while there is a file, and `useImageFormatEditor` holds the
 * working state. The ratio chips, the panel for a typed ratio, the crop stage and the upload
 * button read that state and report back to it. While `isFixed` is set, neither chips nor panel
 * appear.
 */
import { FieldError } from '../fields/FieldError';
import { CropStage } from './CropStage';
import { Dialog } from '../dialogs/Dialog';
import { TextField } from '../fields/Field';
import { NumberInput, readNumber } from '../fields/NumberField';
import { CROP_RATIO_PRESETS, cropSpecSummary, type TypedFormat } from './imageCropSlots';
import { useImageFormatEditor, type ImageFormatEditorOptions } from './useImageFormatEditor';
import '../../styles/ui/images.css';

interface EditorProps extends ImageFormatEditorOptions {
  onClose: () => void;
}

/** Crops a chosen picture for its place, and uploads it. Open while `file` is set. */
export function ImageFormatEditorModal({
  file,
  ...props
}: Omit<EditorProps, 'file'> & { file?: File | null }) {
  // The key consists of the file's name, size and modification time. Another file therefore
  // remounts the editor, so that the crop and the typed fields of the previous one don't carry
  // over.
  return file ? (
    <Editor key={`${file.name} ${file.size} ${file.lastModified}`} file={file} {...props} />
  ) : null;
}

/**
 * `onClose` is taken out here, so the hook doesn't get it. After an upload, the parent has to
 * close the editor by clearing `file`, as `ImageUploadField` does in `onUploaded`.
 */
function Editor({ onClose, ...options }: EditorProps) {
  const editor = useImageFormatEditor(options);
  const { preset, busy } = editor;
  return (
    <Dialog
      title="Ritaglia immagine"
      onClose={onClose}
      busy={busy}
      actions={
        <>
          <button type="button" className="button" onClick={onClose}>
            Annulla
          </button>
          <button
            type="button"
            className="button button--main"
            disabled={!editor.isReady}
            onClick={editor.upload}
          >
            {busy ? 'Caricamento…' : 'Carica sul server'}
          </button>
        </>
      }
    >
      {options.cropSpec && <p className="small soft">{cropSpecSummary(options.cropSpec)}</p>}
      {!editor.isFixed && (
        <div className="crop-presets" role="group" aria-label="Proporzioni">
          {CROP_RATIO_PRESETS.map(({ id, label }) => (
            <button
              key={id}
              type="button"
              className="chip"
              aria-pressed={preset === id}
              onClick={() => editor.choosePreset(id)}
            >
              {label}
            </button>
          ))}
        </div>
      )}
      {!editor.isFixed && preset === 'custom' && (
        <CustomFormat
          format={editor.format}
          onChange={editor.changeFormat}
          isRatioMissing={editor.isRatioMissing}
        />
      )}
      <CropStage
        address={editor.address}
        crop={editor.crop}
        disabled={busy}
        waiting={editor.isUnreadable ? 'Anteprima non disponibile.' : 'Caricamento anteprima…'}
        onLoad={editor.setNatural}
        onLoadFailed={editor.refuseUnreadable}
      />
      <p className="xs soft">
        Trascina per spostare; trascina le maniglie sui bordi per allargare o stringere da un solo lato (anche
        squadrando); rotella o +/− per scala uniforme.
      </p>
    </Dialog>
  );
}

interface CustomFormatProps {
  /**
   * The fields stay text until they are read, so a half-typed "3," isn't altered by a render.
   */
  format: TypedFormat;
  /**
   * Gets only the changed fields, so the receiver must merge them into the others.
   */
  onChange: (fields: Partial<TypedFormat>) => void;
  isRatioMissing: boolean;
}

/**
 * Typing in one of the two sides also empties `ratioText`, because `typedRatio` reads that text
 * first. If "16:9" stayed there, typing 4 and 3 would still give 1.78. The text field leaves the
 * two sides alone, and they count again as soon as its content is invalid.
 */
function CustomFormat({ format, onChange, isRatioMissing }: CustomFormatProps) {
  // For the two sides only. The text field also accepts a colon, which a decimal keypad may not
  // offer.
  const ratio = { inputMode: 'decimal', autoComplete: 'off' } as const;
  return (
    <div className="crop-custom">
      <h3>Rapporto personalizzato</h3>
      <div className="crop-custom__pair">
        <TextField
          {...ratio}
          label="Larghezza"
          value={format.ratioWidth}
          onChange={(ratioWidth) => onChange({ ratioWidth, ratioText: '' })}
        />
        <span>:</span>
        <TextField
          {...ratio}
          label="Altezza"
          value={format.ratioHeight}
          onChange={(ratioHeight) => onChange({ ratioHeight, ratioText: '' })}
        />
      </div>
      <TextField
        label="oppure rapporto"
        placeholder="es. 16:9, 3:2, 3.5"
        autoComplete="off"
        value={format.ratioText}
        onChange={(ratioText) => onChange({ ratioText })}
      />
      <h3>Dimensioni file (opzionale)</h3>
      <div className="crop-custom__pair">
        <PixelInput
          side="Larghezza"
          value={format.fileWidth}
          onChange={(fileWidth) => onChange({ fileWidth })}
        />
        <span>×</span>
        <PixelInput
          side="Altezza"
          value={format.fileHeight}
          onChange={(fileHeight) => onChange({ fileHeight })}
        />
        <span>px</span>
      </div>
      {isRatioMissing && <FieldError>Rapporto non valido: usa numeri positivi (es. 16 e 9).</FieldError>}
    </div>
  );
}

interface PixelInputProps {
  /**
   * Appears in the placeholder and in the accessible name, as in "Larghezza px" and "Larghezza
   * file in pixel".
   */
  side: string;
  value: string;
  onChange: (text: string) => void;
}

/**
 * Translates between the text in `TypedFormat` and the number in the input. A cleared field is
 * reported as an empty text, for which `typedFileSize` returns no exact size. The upper limit is
 * the same as in `readPixels`.
 */
const PixelInput = ({ side, value, onChange }: PixelInputProps) => (
  <NumberInput
    min={64}
    max={16_000}
    placeholder={`${side} px`}
    aria-label={`${side} file in pixel`}
    value={readNumber(value, 0)}
    onChange={(pixels) => onChange(String(pixels ?? ''))}
  />
);
