/*
 * Binds the general photo gallery field to the limit and wording of room photos, leaving the list
 * of photos and the upload state to the parent.
 */
import { AdminPhotoGalleryField } from '../../ui/images/AdminPhotoGalleryField';
import { formatMegabytes, MAX_IMAGE_UPLOAD_BYTES } from '../../ui/images/uploadImage';
import { MAX_ROOM_PHOTOS } from '../hotelModel';

interface RoomPhotosFieldProps {
  /**
   * The order matters: the first photo is the cover.
   */
  value: string[];
  onChange: (urls: string[]) => void;
  /**
   * Lets the parent hold back its own save while a photo is still on its way.
   */
  onUploadingChange: (uploading: boolean) => void;
  disabled: boolean;
}

/**
 * Takes both limits from the constants, so the text changes along with them.
 */
const HINT = `La prima foto è la copertina: compare nella lista tipologie, sul sito e nel widget di prenotazione. Trascina o usa le frecce per riordinare. Massimo ${MAX_ROOM_PHOTOS} foto, fino a ${formatMegabytes(MAX_IMAGE_UPLOAD_BYTES)} MB ciascuna: vengono convertite in WebP e ridimensionate, l'originale non viene conservato.`;

export function RoomPhotosField(props: RoomPhotosFieldProps) {
  return (
    <AdminPhotoGalleryField
      {...props}
      max={MAX_ROOM_PHOTOS}
      label="Foto della camera"
      subject="della camera"
      capScope="per tipologia camera"
      hint={HINT}
    />
  );
}
