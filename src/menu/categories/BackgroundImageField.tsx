/*
 * Wraps the shared upload field: the slot selects the crop settings for that kind of button, and
 * the other props are passed through unchanged.
 */
import { ImageUploadField } from '../../ui/images/ImageUploadField';
import { IMAGE_CROP_SPECS } from '../../ui/images/imageCropSlots';

interface BackgroundImageFieldProps {
  label: string;
  value: string;
  onChange: (url: string) => void;
  hint: string;
  slot: 'menuCategoryButton' | 'menuSubcategoryButton';
}

/** The background image of a button in the public menu. */
export function BackgroundImageField({ slot, ...field }: BackgroundImageFieldProps) {
  return (
    <ImageUploadField {...field} cropSpec={IMAGE_CROP_SPECS[slot]} hintAbove previewAlt="anteprima sfondo" />
  );
}
