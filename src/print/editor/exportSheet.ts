import { saveFile } from '../../core/page/saveFile';
import type { PrintProject } from '../printApi';
import type { PrintSheet } from './PrintSheet';
import { sheetInMm } from './sheetSizes';

export type ExportKind = 'png' | 'pdf';

export const exportFileBaseName = (name: string) =>
  name
    .replace(/[^\w\s-]/g, '')
    .trim()
    .replace(/\s+/g, '-') || 'progetto';

const asPng = (drawn: HTMLCanvasElement) =>
  new Promise<Blob>((resolve, reject) =>
    drawn.toBlob((png) => (png ? resolve(png) : reject(new Error('The sheet is too large to be drawn')))),
  );

/** One page of the sheet's own size. */
async function asPdf(drawn: HTMLCanvasElement, project: PrintProject): Promise<Blob> {
  const { jsPDF } = await import('jspdf');
  const { width, height } = sheetInMm(project);
  const orientation = width >= height ? 'landscape' : 'portrait';
  const page = new jsPDF({ unit: 'mm', format: [width, height], orientation });
  page.addImage(drawn, 'PNG', 0, 0, width, height, undefined, 'FAST');
  return page.output('blob');
}

export async function exportSheet(sheet: PrintSheet, project: PrintProject, kind: ExportKind) {
  const drawn = sheet.draw();
  const file = await (kind === 'png' ? asPng(drawn) : asPdf(drawn, project));
  saveFile(`${exportFileBaseName(project.name)}.${kind}`, file);
}
