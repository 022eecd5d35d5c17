import { useState } from 'react';
import { localIsoDate } from '../text/dates';
import { importPlugin, isNativeApp } from './plugins';

interface CameraOptions {
  maxBytes?: number;
  /** The JPEG quality, up to 100. */
  quality?: number;
  /** The maximum width and height, in pixels. */
  maxEdge?: number;
}

const MEGABYTE = 1024 * 1024;

/** Takes photos with the phone's camera. Only available in the phone app. */
export function useNativeCamera(prefix = 'spesa', options: CameraOptions = {}) {
  const { maxBytes = 10 * MEGABYTE, quality = 70, maxEdge = 1600 } = options;
  const [capturing, setCapturing] = useState(false);

  /** Returns undefined if the user closes the camera. Any other problem throws an error with a message for the user. */
  async function takePhoto(): Promise<File | undefined> {
    setCapturing(true);
    try {
      // `getPhoto` is deprecated, but its successor returns only a file path and not the photo's data.
      const { Camera, CameraResultType, CameraSource } = await importPlugin('camera');
      const { base64String, format } = await Camera.getPhoto({
        source: CameraSource.Camera,
        resultType: CameraResultType.Base64,
        quality,
        width: maxEdge,
        height: maxEdge,
        correctOrientation: true,
        allowEditing: false,
      });
      if (!base64String) throw new Error('La fotocamera non ha restituito nessuna immagine. Riprova.');
      const photo = photoToFile(base64String, format, prefix);
      if (photo.size <= maxBytes) return photo;
      const [size, limit] = [(photo.size / MEGABYTE).toFixed(1), (maxBytes / MEGABYTE).toFixed(0)];
      throw new Error(`La foto è troppo grande (${size} MB, max ${limit} MB). Riprova con meno dettaglio.`);
    } catch (error) {
      const message = error instanceof Error ? error.message : '';
      if (message === CAMERA_CANCEL_MESSAGE) return undefined;
      if (isCameraRefused(message)) throw new Error(CAMERA_REFUSED, { cause: error });
      throw message ? error : new Error('Non è stato possibile scattare la foto. Riprova.');
    } finally {
      setCapturing(false);
    }
  }

  return { available: isNativeApp(), capturing, takePhoto };
}

/** The plugin's error message when the camera is closed without a photo. */
export const CAMERA_CANCEL_MESSAGE = 'User cancelled photos app';

/** Looks at the text, because the plugins report a missing permission only in their message, in English. */
export const isCameraRefused = (message: string) => /permission|denied|permesso/i.test(message);
export const CAMERA_REFUSED =
  'Serve il permesso della fotocamera: concedilo dalle impostazioni di Android e riprova.';

const JPEG = { extension: 'jpg', type: 'image/jpeg' };

export const PHOTO_FORMATS = new Map([
  ['jpeg', JPEG],
  ['jpg', JPEG],
  ['png', { extension: 'png', type: 'image/png' }],
  ['webp', { extension: 'webp', type: 'image/webp' }],
]);

/** Converts a photo to a file named after the current time: "piatto-2026-05-01-090503.jpg". */
export function photoToFile(base64: string, format: string | undefined, prefix = 'spesa'): File {
  const { extension, type } = PHOTO_FORMATS.get(format?.toLowerCase() ?? '') ?? JPEG;
  const binary = atob(base64);
  const bytes = new Uint8Array(binary.length);
  for (let index = 0; index < binary.length; index += 1) bytes[index] = binary.charCodeAt(index);
  const now = new Date();
  const time = now.toTimeString().slice(0, 8).replaceAll(':', '');
  return new File([bytes], `${prefix}-${localIsoDate(now)}-${time}.${extension}`, { type });
}
