import { FabricImage, Rect, type FabricObject } from 'fabric';
import { readPageCode, readTableCode } from '../printApi';
import { asDataAddress } from './canvasObjects';

export type StoredObject = ReturnType<FabricObject['toObject']> & { name?: string; src?: string };

const PLACE = [
  'left',
  'top',
  'originX',
  'originY',
  'scaleX',
  'scaleY',
  'angle',
  'skewX',
  'skewY',
  'flipX',
  'flipY',
  'opacity',
] as const;

/** Returns the stored position. Missing values have their defaults. */
const frameOf = (object: StoredObject): Partial<StoredObject> =>
  Object.fromEntries(PLACE.filter((key) => object[key] !== undefined).map((key) => [key, object[key]]));

/** A placeholder for a picture that can't be loaded. It is stored as that picture, which may come back later. */
export class MissingPicture extends Rect {
  static override type = 'Image';
  readonly stored: StoredObject;

  constructor(stored: StoredObject) {
    const { name, width = 100, height = 100 } = stored;
    super({ ...frameOf(stored), width, height, strokeWidth: 0, fill: '#d1d5db' });
    this.name = name;
    this.stored = stored;
  }

  override toObject() {
    return { ...this.stored, ...frameOf(this), type: MissingPicture.type } as never;
  }
}

/** Loads a QR code again. Its name contains its target. */
function readCode(name = ''): Promise<Blob> {
  const [, kind, target = ''] = /^qr-(table|site)-(.+)$/.exec(name) ?? [];
  if (kind === 'table') return readTableCode(Number(target));
  return kind ? readPageCode(target === 'home' ? '' : target) : Promise.reject(new Error('No code'));
}

/** QR codes are created again. For any other picture, only a placeholder is left. */
export async function replacementFor(stored: StoredObject): Promise<FabricObject> {
  const frame = new MissingPicture(stored);
  try {
    const code = await FabricImage.fromURL(await asDataAddress(await readCode(stored.name)));
    const scaleX = (frame.scaleX * frame.width) / code.width;
    const scaleY = (frame.scaleY * frame.height) / code.height;
    return code.set({ ...frameOf(frame), name: stored.name, scaleX, scaleY });
  } catch {
    return frame;
  }
}
