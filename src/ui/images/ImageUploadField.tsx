/*
 * Renders a form field whose value, a picture's URL, belongs to the parent. Its own state is only
 * the file waiting in the crop editor and whether the library is open. A new file reaches
 * `onChange` after its upload, and a library picture reaches it at once. The ✕ sends an empty
 * text, and so does deleting the current picture in the library.
 */
import { useId, useState } from 'react';
import { FileButton } from '../fields/FileButton';
import { ImageFormatEditorModal } from './ImageFormatEditorModal';
import { ImagePickerModal } from './ImagePickerModal';
import { Photo } from './Photo';
import type { ImageCropSpec } from './imageCropSlots';
import '../../styles/ui/images.css';

interface ImageUploadFieldProps {
  label: string;
  /** The picture's URL, or an empty text. */
  value: string;
  /**
   * Gets an empty text if the picture was removed, so the parent must accept that as a value.
   */
  onChange: (url: string) => void;
  hint?: string;
  /** True if the hint is above the buttons instead of below them. */
  hintAbove?: boolean;
  /**
   * Applies to new files only. A picture from the library is used as it is, without cropping.
   */
  cropSpec?: ImageCropSpec;
  disabled?: boolean;
  uploadLabel?: string;
  libraryLabel?: string;
  previewAlt?: string;
  /** Names the ✕ for screen readers. */
  clearLabel?: string;
  /** True for logos, which keep their transparency. */
  logo?: boolean;
  /**
   * Not called for a choice from the library.
   */
  onUploaded?: () => void;
  /** Called with the error message, which is then not shown as a notice. */
  onUploadError?: (message: string) => void;
}

/** A picture in a form: a new file, one of the venue's existing pictures, or none. */
export function ImageUploadField(props: ImageUploadFieldProps) {
  const { label, value, onChange, hint, hintAbove = false, cropSpec, disabled = false } = props;
  const {
    uploadLabel = '📁 Carica immagine',
    libraryLabel = '🖼️ Da database',
    previewAlt = 'anteprima',
    clearLabel = `Togli l'immagine: ${label}`,
  } = props;
  // The label, the file input and the hint derive their ids from this one, which keeps several
  // fields on a page apart.
  const id = useId();
  // The editor is open while this is set, so clearing it is what closes the editor.
  const [file, setFile] = useState<File>();
  const [isLibraryOpen, setIsLibraryOpen] = useState(false);

  // Rendered in one of two places, depending on `hintAbove`, so its id occurs once. Without a
  // hint, `aria-describedby` is left out as well.
  const help = hint && (
    <p id={`${id}-hint`} className="field__hint">
      {hint}
    </p>
  );

  return (
    <div className="field" role="group" aria-labelledby={id} aria-describedby={hint && `${id}-hint`}>
      <label id={id} className="field__label" htmlFor={`${id}-file`}>
        {label}
      </label>
      {hintAbove && help}
      <div className="image-tools">
        <FileButton
          id={`${id}-file`}
          accept="image/*"
          disabled={disabled}
          onPick={([picked]) => setFile(picked)}
        >
          {uploadLabel}
        </FileButton>
        <button
          type="button"
          className="button button--line"
          disabled={disabled}
          onClick={() => setIsLibraryOpen(true)}
        >
          {libraryLabel}
        </button>
      </div>
      {!hintAbove && help}
      {value && (
        <div className="image-preview">
          <Photo src={value} alt={previewAlt} loading="lazy" />
          <button
            type="button"
            className="button button--icon image-preview__clear"
            aria-label={clearLabel}
            disabled={disabled}
            onClick={() => onChange('')}
          >
            ✕
          </button>
        </div>
      )}
      <ImageFormatEditorModal
        file={file}
        cropSpec={cropSpec}
        logo={props.logo}
        onUploadError={props.onUploadError}
        onClose={() => setFile(undefined)}
        onUploaded={(url) => {
          // `onUploaded` carries no URL, so the parent must have received it through `onChange`
          // before.
          onChange(url);
          setFile(undefined);
          props.onUploaded?.();
        }}
      />
      <ImagePickerModal
        isOpen={isLibraryOpen}
        onClose={() => setIsLibraryOpen(false)}
        onSelect={onChange}
        onDeleted={(url) => url === value && onChange('')}
      />
    </div>
  );
}
