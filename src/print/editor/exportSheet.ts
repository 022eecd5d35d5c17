/*
 * Turns a stored design into a picture file and hands it to the user. The page draws the sheet
 * strip by strip, and a worker collects the pixels and writes the file. The worker must get the
 * size first, then the strips from top to bottom, and the format last.
 */
import { StaticCanvas } from 'fabric';
import { saveFile } from '../../core/page/saveFile';
import type { PrintProject } from '../printApi';
import type { PictureFormat } from './pictureFile';
import type { PictureMessage } from './pictureFile.worker';
import { loadDesign } from './SheetCanvas';
import { EXPORT_MULTIPLIER, projectCanvasSize, sheetInMm, type Size } from './sheetSizes';

/**
 * Only ASCII letters, digits, underscores, hyphens and spaces survive, so "Bar & Co" becomes
 * "Bar-Co".
 */
export const exportFileBaseName = (name: string) =>
  name
    .replace(/[^\w\s-]/g, '')
    .trim()
    .replace(/\s+/g, '-') || 'progetto';

/** 8 pixels on the screen are exactly 25 for the printer, so strips of 64 meet without a seam. */
const STRIP_PX = 64;

/** Renders the sheet for printing in strips, so that the page stays responsive and phones don't run out of memory. */
async function* drawStrips(design: string, { width, height }: Size): AsyncGenerator<Uint8ClampedArray> {
  const copy = new StaticCanvas(document.createElement('canvas'), {
    width,
    height,
    renderOnAddRemove: false,
  });
  try {
    await loadDesign(copy, design);
    // The last strip may be shorter: a height of 1123 gives 17 full strips and one of 35.
    for (let top = 0; top < height; top += STRIP_PX) {
      const strip = copy.toCanvasElement(EXPORT_MULTIPLIER, {
        top,
        width,
        height: Math.min(STRIP_PX, height - top),
      });
      const pixels = strip.getContext('2d')?.getImageData(0, 0, strip.width, strip.height);
      if (!pixels) throw new Error("The sheet can't be drawn");
      yield pixels.data;
    }
  } finally {
    // This also runs if the reader stops early, because leaving a for await loop ends the
    // generator.
    void copy.dispose();
  }
}

/**
 * Ask again only after the last answer: a new call replaces the handlers, and the earlier promise
 * would never settle.
 */
const ask = (worker: Worker, message: PictureMessage, transfer: Transferable[] = []) =>
  new Promise<Blob | undefined>((resolve, reject) => {
    worker.onmessage = ({ data }: MessageEvent<Blob | undefined>) => resolve(data);
    worker.onerror = ({ message: reason }) => reject(new Error(reason));
    worker.postMessage(message, transfer);
  });

async function writePicture(design: string, project: PrintProject, format: PictureFormat): Promise<Blob> {
  const sheet = projectCanvasSize(project);
  const paper = sheetInMm(project);
  const worker = new Worker(new URL('./pictureFile.worker.ts', import.meta.url), { type: 'module' });
  try {
    let working = ask(worker, {
      size: {
        width: Math.floor(sheet.width * EXPORT_MULTIPLIER),
        height: Math.floor(sheet.height * EXPORT_MULTIPLIER),
        widthMm: paper.width,
        heightMm: paper.height,
      },
    });
    // The next strip is drawn while the worker handles the previous one. Waiting before sending
    // keeps the order. The buffer is moved, not copied, so the page can't read it afterwards.
    for await (const pixels of drawStrips(design, sheet)) {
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

export async function exportSheet(design: string, project: PrintProject, format: PictureFormat) {
  const file = await writePicture(design, project, format);
  saveFile(`${exportFileBaseName(project.name)}.${format}`, file);
}
