/*
 * Turns a crop layout into an image file. The visible part is computed in the picture's own
 * pixels, the output size follows from it, and a canvas of that size is drawn and encoded. If a
 * canvas above the limit yields no file, the function calls itself once more with a shorter
 * longest side.
 */
import { outputSize, visiblePart, type CropLayout, type OutputBounds, type Size } from './imageCrop';

type ImageFormat = 'image/jpeg' | 'image/png';

/** On an iPhone or iPad, a larger canvas stays empty. */
export const LARGEST_CANVAS_PX = 4096 * 4096;

interface ExportOptions extends OutputBounds {
  quality?: number;
}

/** Saves the part inside the crop window as a new file, from the picture's original pixels. */
export async function exportCroppedImage(
  address: string,
  layout: CropLayout,
  natural: Size,
  { quality = 0.92, ...bounds }: ExportOptions = {},
  format: ImageFormat = 'image/jpeg',
): Promise<Blob> {
  // Checked before loading, so an empty crop fails without decoding the picture.
  const part = visiblePart(layout, natural);
  if (!part) throw new Error('Nessuna area visibile da esportare');
  const size = outputSize(part, bounds);

  const image = await loadImage(address);
  const canvas = Object.assign(document.createElement('canvas'), size);
  const surface = canvas.getContext('2d');
  if (!surface) throw new Error('Canvas non supportato');
  if (format === 'image/jpeg') {
    // JPEG has no transparency, so the background is white.
    surface.fillStyle = '#ffffff';
    // Must come before `drawImage`, or it would cover the picture.
    surface.fillRect(0, 0, size.width, size.height);
  }
  surface.imageSmoothingQuality = 'high';
  // The part fills the whole canvas, so a `targetSize` with other proportions distorts it.
  surface.drawImage(image, part.left, part.top, part.width, part.height, 0, 0, size.width, size.height);

  // `toBlob` reports a failure as null instead of throwing.
  const file = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, format, quality));
  if (file) return file;
  if (bounds.targetSize || size.width * size.height <= LARGEST_CANVAS_PX)
    throw new Error('Esportazione ritaglio fallita');
  // The root is 4096, so 8000×6000 becomes 4096×3072. That is within the limit, so a second
  // failure throws instead of repeating.
  const fitting = { quality, targetMaxEdge: Math.sqrt(LARGEST_CANVAS_PX) };
  return exportCroppedImage(address, layout, natural, fitting, format);
}

async function loadImage(address: string): Promise<HTMLImageElement> {
  const image = new Image();
  image.src = address;
  await image.decode().catch(() => Promise.reject(new Error('Immagine non caricabile')));
  return image;
}
