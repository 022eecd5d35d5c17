import { ActiveSelection, Circle, FabricImage, FabricObject, IText, Rect, Textbox } from 'fabric';
import { EXPORT_MULTIPLIER, type GeometryPatch, type ObjectGeometry, type Size } from './sheetSizes';

/** The things on a sheet. Each is placed by its upper left corner. */

declare module 'fabric' {
  interface FabricObject {
    name?: string;
  }
}

FabricObject.customProperties = ['name'];
Object.assign(FabricObject.ownDefaults, {
  originX: 'left',
  originY: 'top',
  // A cache is drawn for the screen, and would blur the print.
  objectCaching: false,
  // The handles stand clear of a line of text, which would else be all handle: no finger could move or edit it.
  padding: matchMedia('(pointer: coarse)').matches ? 12 : 7,
  transparentCorners: false,
  cornerStyle: 'circle',
  cornerColor: '#ffffff',
  cornerStrokeColor: '#2c6b45',
  borderColor: '#2c6b45',
});

export const MENU_LAYER = 'menu-import-layer';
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
  new Circle({ left: 120, top: 120, radius: 50, fill: '#dbeafe', stroke: '#2563eb', strokeWidth: 1 });

/** Where the paper is folded: seen on the screen, never stored nor printed. */
export const foldGuides = ({ width, height }: Size) =>
  [1, 2].map(
    (number) =>
      new Rect({
        name: `trifold-guide-${number}`,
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

export function canvasObjectLabel(object: FabricObject): string {
  const { name } = object;
  if (name?.startsWith('qr-table-')) return `QR tavolo #${name.slice('qr-table-'.length)}`;
  if (name?.startsWith('qr-site-')) return 'QR pagina sito';
  if (name) return name;
  if (isText(object)) return object.text.slice(0, 24) || 'Testo';
  if (object instanceof FabricImage) return 'Immagine';
  if (object instanceof Rect) return 'Rettangolo';
  return object instanceof Circle ? 'Cerchio' : object.type || 'Oggetto';
}

// ── Position and size ───────────────────────────────────────────────────────────────────────────────

const wholeSize = (value: number) => Math.max(1, Math.round(value));

export function readObjectGeometry(object: FabricObject): ObjectGeometry {
  const place = { left: Math.round(object.left), top: Math.round(object.top) };
  const isCircle = object instanceof Circle;
  const [width, height] = isCircle
    ? [object.radius * 2 * object.scaleX, object.radius * 2 * object.scaleY]
    : [object.getScaledWidth(), object.getScaledHeight()];
  return { ...place, width: wholeSize(width), height: wholeSize(height), isCircle };
}

export function applyObjectGeometry(object: FabricObject, patch: GeometryPatch): void {
  const { left, top, width, height } = patch;
  if (left !== undefined) object.set({ left: Math.round(left) });
  if (top !== undefined) object.set({ top: Math.round(top) });
  if (object instanceof Circle) {
    if (width !== undefined) object.set({ radius: wholeSize(width) / (2 * object.scaleX) });
    if (height !== undefined) object.set({ radius: wholeSize(height) / (2 * object.scaleY) });
  } else {
    // A wider text flows anew, its letters stay.
    if (width !== undefined && isText(object)) object.set({ width: wholeSize(width), scaleX: 1 });
    else if (width !== undefined && object.width > 0) object.set({ scaleX: wholeSize(width) / object.width });
    if (height !== undefined && object.height > 0) object.set({ scaleY: wholeSize(height) / object.height });
  }
  object.setCoords();
}

// ── Pictures ────────────────────────────────────────────────────────────────────────────────────────

const IMAGE_SIDE_MAX_PX = 3000;

/**
 * The picture as it will stand in the stored sheet: whole, so that it outlives its file. No larger than a
 * printer can use; a drawing made of lines is drawn as large as that.
 */
export async function pictureAsData(address: string, shownWidth: number): Promise<string> {
  const image = new Image();
  image.crossOrigin = 'anonymous';
  image.src = address;
  await image.decode();
  const isDrawing = /\.svg($|\?)/i.test(address);
  const wanted = isDrawing ? (shownWidth * EXPORT_MULTIPLIER) / image.naturalWidth : 1;
  const scale = Math.min(
    Math.max(1, wanted),
    IMAGE_SIDE_MAX_PX / Math.max(image.naturalWidth, image.naturalHeight),
  );
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(1, Math.round(image.naturalWidth * scale));
  canvas.height = Math.max(1, Math.round(image.naturalHeight * scale));
  canvas.getContext('2d')?.drawImage(image, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/webp', 0.92);
}

export interface Placing {
  left: number;
  top: number;
  /** How wide it is on the sheet. */
  width: number;
  name?: string;
}

/** A picture whose bytes are in its address. */
export async function placedImage(data: string, { width, ...place }: Placing): Promise<FabricImage> {
  const image = await FabricImage.fromURL(data);
  const scale = image.width > 0 ? width / image.width : 1;
  return image.set({ ...place, scaleX: scale, scaleY: scale });
}

const QR_IMAGE_MAX_PX = 1000;

/** Upper right, one margin in from both edges. */
export function placeOfCode(sheet: Size): Placing {
  const margin = Math.round(sheet.width * 0.04);
  const room = Math.min(sheet.width, sheet.height) - 2 * margin;
  const width = Math.max(1, Math.min(QR_IMAGE_MAX_PX, room));
  return { width, left: sheet.width - width - margin, top: margin };
}
