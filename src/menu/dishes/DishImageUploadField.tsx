import { IMAGE_CROP_SPECS } from '../../ui/images/imageCropSlots';
import { ImageUploadField } from '../../ui/images/ImageUploadField';

interface DishImageUploadFieldProps {
  /** The photo's URL, or an empty string. */
  value: string;
  onChange: (url: string) => void;
}

/** The photo of a dish or of its recipe. */
export const DishImageUploadField = (props: DishImageUploadFieldProps) => (
  <ImageUploadField
    label="Immagine"
    uploadLabel="📁 Carica"
    libraryLabel="🖼️ DB"
    previewAlt="preview"
    cropSpec={IMAGE_CROP_SPECS.dishSquare}
    {...props}
  />
);
