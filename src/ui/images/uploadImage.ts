import { postRecord } from '../../core/http/apiClient';
import { WordedError } from '../../core/http/errors';

const MEGABYTE = 1024 * 1024;

/** The largest picture that the platform accepts. */
export const MAX_IMAGE_UPLOAD_BYTES = 20 * MEGABYTE;

export const formatMegabytes = (bytes: number) => (bytes / MEGABYTE).toFixed(1);

/** Rounds up, so that the size of a refused file never looks as if it were within the limit. */
export const formatMegabytesUp = (bytes: number) => (Math.ceil((bytes * 10) / MEGABYTE) / 10).toFixed(1);

export class ImageTooLargeError extends WordedError {
  override readonly name = 'ImageTooLargeError';
  readonly file: File;

  constructor(file: File) {
    const limit = formatMegabytes(MAX_IMAGE_UPLOAD_BYTES);
    super(`«${file.name}» pesa ${formatMegabytesUp(file.size)} MB: il massimo è ${limit} MB per foto.`);
    this.file = file;
  }
}

/** Uploads a picture to an endpoint of the platform, and returns its URL. */
export async function sendImage(address: string, file: File): Promise<string> {
  if (file.size > MAX_IMAGE_UPLOAD_BYTES) throw new ImageTooLargeError(file);
  const form = new FormData();
  form.append('file', file);
  return (await postRecord<{ url: string }>(address, form)).url;
}

export const uploadAdminImage = (file: File, { logo = false } = {}) =>
  sendImage(`/api/upload/image${logo ? '?logo=true' : ''}`, file);
