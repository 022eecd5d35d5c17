import { saveFile } from '../../core/page/saveFile';
import type { PrintProject } from '../printApi';
import type { PictureFormat } from './pictureFile';
import type { PictureMessage } from './pictureFile.worker';
import type { PrintSheet } from './PrintSheet';
import { sheetInMm } from './sheetSizes';

export const exportFileBaseName = (name: string) =>
  name
    .replace(/[^\w\s-]/g, '')
    .trim()
    .replace(/\s+/g, '-') || 'progetto';

/** How much of the sheet is read at once: the page answers the finger in between. */
const PIXELS_AT_ONCE = 1_000_000;

const ask = (worker: Worker, message: PictureMessage, transfer: Transferable[] = []) =>
  new Promise<Blob | undefined>((resolve, reject) => {
    worker.onmessage = ({ data }: MessageEvent<Blob | undefined>) => resolve(data);
    worker.onerror = ({ message: reason }) => reject(new Error(reason));
    worker.postMessage(message, transfer);
  });

async function writePicture(
  drawn: HTMLCanvasElement,
  paper: { width: number; height: number },
  format: PictureFormat,
) {
  const { width, height } = drawn;
  const context = drawn.getContext('2d');
  if (!context) throw new Error('The sheet is too large to be drawn');
  const worker = new Worker(new URL('./pictureFile.worker.ts', import.meta.url), { type: 'module' });
  try {
    let working = ask(worker, { size: { width, height, widthMm: paper.width, heightMm: paper.height } });
    const rows = Math.max(1, Math.floor(PIXELS_AT_ONCE / width));
    for (let top = 0; top < height; top += rows) {
      const { data: pixels } = context.getImageData(0, top, width, Math.min(rows, height - top));
      await working;
      working = ask(worker, { pixels }, [pixels.buffer]);
    }
    await working;
    const file = await ask(worker, { format });
    if (!file) throw new Error('The sheet was not written');
    return file;
  } finally {
    worker.terminate();
  }
}

export async function exportSheet(sheet: PrintSheet, project: PrintProject, format: PictureFormat) {
  const file = await writePicture(sheet.draw(), sheetInMm(project), format);
  saveFile(`${exportFileBaseName(project.name)}.${format}`, file);
}
