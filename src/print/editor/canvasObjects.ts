import { ActiveSelection, Circle, FabricImage, FabricObject, IText, Rect, Textbox } from 'fabric';
import { platformFile } from '../../core/page/platformFile';
import { LARGEST_CANVAS_PX } from '../../ui/images/exportCroppedImage';
import type { QrTable } from '../printDesign';
import { EXPORT_MULTIPLIER, type GeometryPatch, type ObjectGeometry, type Size } from './sheetSizes';

/** The objects on a sheet. Their position is that of their upper left corner. */

declare module 'fabric' {
  interface FabricObject {
    name?: string;
  }
}

FabricObject.customProperties = ['name'];
Object.assign(FabricObject.ownDefaults, {
  originX: 'left',
  originY: 'top',
  // A cache has the screen's resolution, and would blur the print.
  objectCaching: false,
  // Keeps the handles away from the object: they would cover a line of text, and no finger could move or edit it.
  padding: matchMedia('(pointer: coarse)').matches ? 12 : 7,
  transparentCorners: false,
  cornerStyle: 'circle',
  cornerColor: '#ffffff',
  cornerStrokeColor: '#2c6b45',
  borderColor: '#2c6b45',
});

export const MENU_LAYER = 'menu-import-layer';
const FOLD = 'trifold-guide-';
const TEXT_FONT = 'Arial, Helvetica, sans-serif';

export const newText = () =>
  new Textbox('Testo', {
    left: 80,
    top: 80,
    width: 200,
    fontSize: 20,
    fill: '#1a1a1a',
    fontFamily: TEXT_FONT,
  });
export const newRect = () =>
  new Rect({
    left: 100,
    top: 100,
    width: 120,
    height: 80,
    fill: '#e5e7eb',
    stroke: '#374151',
    strokeWidth: 1,
  });
export const newCircle = () =>
  new Circle({
    left: 120,
    top: 120,
    // With its border, the circle is 100 pixels wide.
    radius: 49.5,
    fill: '#dbeafe',
    stroke: '#2563eb',
    strokeWidth: 1,
  });

/** Lines that show where the paper is folded. They are neither stored nor printed. */
export const foldGuides = ({ width, height }: Size) =>
  [1, 2].map(
    (number) =>
      new Rect({
        name: `${FOLD}${number}`,
        left: (width / 3) * number - 1,
        top: 0,
        width: 2,
        height,
        strokeWidth: 0,
        fill: 'rgba(200,200,200,0.6)',
        selectable: false,
        evented: false,
        excludeFromExport: true,
      }),
  );

export const isActiveSelection = (object: FabricObject) => object instanceof ActiveSelection;
export const isText = (object: FabricObject): object is IText => object instanceof IText;

export const isMenuLayer = ({ name }: FabricObject) => name?.startsWith('menu-import-') ?? false;
export const isCode = ({ name }: FabricObject) => name?.startsWith('qr-') ?? false;

/** Prevents a QR code from being stretched, because it couldn't be scanned. */
export const keepSquare = (code: FabricObject) =>
  code.setControlsVisibility({ ml: false, mr: false, mt: false, mb: false });

const LABELS: Record<string, string> = {
  [MENU_LAYER]: 'Listino',
  logo: 'Logo',
  [`${FOLD}1`]: 'Piega 1',
  [`${FOLD}2`]: 'Piega 2',
};

/** Labels a table's QR code with the table's number, which the code itself doesn't show, or else with its ID. */
export function canvasObjectLabel(object: FabricObject, tables: readonly QrTable[] = []): string {
  const { name } = object;
  if (name?.startsWith('qr-table-')) {
    const id = name.slice('qr-table-'.length);
    return `QR tavolo #${tables.find((table) => String(table.id) === id)?.tableNumber ?? id}`;
  }
  if (name?.startsWith('qr-site-')) return 'QR pagina sito';
  if (name) return LABELS[name] ?? name;
  if (isText(object)) return object.text.slice(0, 24) || 'Testo';
  if (object.isType('image', 'Image')) return 'Immagine';
  if (object instanceof Rect) return 'Rettangolo';
  return object instanceof Circle ? 'Cerchio' : object.type || 'Oggetto';
}

// ── Geometry ────────────────────────────────────────────────────────────────────────────────────────

/** Returns the size before scaling. It includes the border, because that is printed, too. */
const unscaledSize = (object: FabricObject): Size => ({
  width: object.getScaledWidth() / object.scaleX,
  height: object.getScaledHeight() / object.scaleY,
});

export const readObjectGeometry = (object: FabricObject): ObjectGeometry => ({
  left: object.left,
  top: object.top,
  width: object.getScaledWidth(),
  height: object.getScaledHeight(),
  isCircle: object instanceof Circle,
});

export function applyObjectGeometry(object: FabricObject, { left, top, width, height }: GeometryPatch): void {
  if (left !== undefined) object.set({ left });
  if (top !== undefined) object.set({ top });
  const unscaled = unscaledSize(object);
  if (object instanceof Circle) {
    const diameter = height === undefined ? (width ?? 0) / object.scaleX : height / object.scaleY;
    if (diameter > 0) object.set({ radius: Math.max(0.5, (diameter - object.strokeWidth) / 2) });
  } else if (isCode(object)) {
    const scale = (height ?? width ?? 0) / unscaled.width;
    if (scale > 0) object.set({ scaleX: scale, scaleY: scale });
  } else {
    // A wider text wraps differently, but keeps its font size.
    if (width !== undefined && isText(object))
      object.set({ width: Math.max(1, width - (unscaled.width - object.width)), scaleX: 1 });
    else if (width !== undefined) object.set({ scaleX: width / unscaled.width });
    if (height !== undefined) object.set({ scaleY: height / unscaled.height });
  }
  object.setCoords();
}

/** Returns the old price list's position for the new one, with the same width and the same distortion. */
export function placeOfList(old: FabricObject, list: FabricObject) {
  const { left, top, angle, opacity, scaleX, scaleY } = old;
  const scale = old.getScaledWidth() / list.width;
  return { left, top, angle, opacity, scaleX: scale, scaleY: (scale * scaleY) / scaleX };
}

// ── Pictures ────────────────────────────────────────────────────────────────────────────────────────

const IMAGE_SIDE_MAX_PX = 3000;

const encoded = (canvas: HTMLCanvasElement, type: string) =>
  new Promise<Blob>((resolve, reject) =>
    canvas.toBlob(
      (file) => (file ? resolve(file) : reject(new Error('The picture is too large'))),
      type,
      0.92,
    ),
  );

/** The server may store photos as well as logos as WebP, so only the pixels show whether a JPEG is enough. */
const isOpaque = (canvas: HTMLCanvasElement) =>
  canvas
    .getContext('2d')
    ?.getImageData(0, 0, canvas.width, canvas.height)
    .data.every((value, index) => index % 4 !== 3 || value === 255);

export const asDataAddress = (picture: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.addEventListener('load', () => resolve(String(reader.result)));
    reader.addEventListener('error', () => reject(reader.error ?? new Error("The picture can't be read")));
    reader.readAsDataURL(picture);
  });

/**
 * Returns the picture as a data URL, so that the sheet doesn't depend on its file. It is no larger than a printer
 * needs. Vector drawings are rendered at the size in which they are shown.
 */
export async function pictureAsData(address: string, shownWidth: number, sheet: Size): Promise<string> {
  const image = new Image();
  image.crossOrigin = 'anonymous';
  image.src = platformFile(address) ?? address;
  await image.decode();
  const isDrawing = /\.svg($|\?)/i.test(address);
  const wanted = isDrawing ? (shownWidth * EXPORT_MULTIPLIER) / image.naturalWidth : 1;
  const largest = Math.max(IMAGE_SIDE_MAX_PX, Math.max(sheet.width, sheet.height) * EXPORT_MULTIPLIER);
  const scale = Math.min(
    Math.max(1, wanted),
    largest / Math.max(image.naturalWidth, image.naturalHeight),
    Math.sqrt(LARGEST_CANVAS_PX / (image.naturalWidth * image.naturalHeight)),
  );
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(1, Math.floor(image.naturalWidth * scale));
  canvas.height = Math.max(1, Math.floor(image.naturalHeight * scale));
  canvas.getContext('2d')?.drawImage(image, 0, 0, canvas.width, canvas.height);
  const file = await encoded(canvas, 'image/webp');
  // Safari can't write WebP and returns a PNG instead, which is ten times as large for a photo.
  const isLargePhoto = file.type !== 'image/webp' && !isDrawing && isOpaque(canvas);
  return asDataAddress(isLargePhoto ? await encoded(canvas, 'image/jpeg') : file);
}

export interface Placing {
  left: number;
  top: number;
  /** The width on the sheet. */
  width: number;
  name?: string;
}

/** `data` is a data URL. */
export async function placedImage(data: string, { width, ...place }: Placing): Promise<FabricImage> {
  const image = await FabricImage.fromURL(data);
  const scale = image.width > 0 ? width / image.width : 1;
  return image.set({ ...place, scaleX: scale, scaleY: scale });
}

const QR_IMAGE_MAX_PX = 1000;

/** Returns a place in the upper right corner, with the same margin to both edges. */
export function placeOfCode(sheet: Size): Placing {
  const margin = Math.round(sheet.width * 0.04);
  const room = Math.min(sheet.width, sheet.height) - 2 * margin;
  const width = Math.max(1, Math.min(QR_IMAGE_MAX_PX, room));
  return { width, left: sheet.width - width - margin, top: margin };
}
