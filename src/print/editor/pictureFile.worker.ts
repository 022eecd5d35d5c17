import { PictureFile, type PictureFormat, type PictureSize } from './pictureFile';

/** The messages to the worker. Wait for each answer before sending the next one. */
export type PictureMessage =
  | { size: PictureSize }
  | { pixels: Uint8ClampedArray }
  | { format: PictureFormat };

let file: PictureFile | undefined;

async function answer(message: PictureMessage): Promise<Blob | undefined> {
  if ('size' in message) file = new PictureFile(message.size);
  else if ('pixels' in message) await file?.add(message.pixels);
  else return file?.finish(message.format);
  return undefined;
}

self.addEventListener('message', async ({ data }: MessageEvent<PictureMessage>) => {
  try {
    self.postMessage(await answer(data));
  } catch (error) {
    // Only uncaught errors reach the page's `error` listener, and a rejected promise isn't one.
    setTimeout(() => {
      throw error;
    });
  }
});
