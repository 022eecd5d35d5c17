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

/** Where it lies. What isn't stored has its default. */
const frameOf = (object: StoredObject): Partial<StoredObject> =>
  Object.fromEntries(PLACE.filter((key) => object[key] !== undefined).map((key) => [key, object[key]]));

/** A frame for a picture that can't be read. It is stored as that picture: tomorrow it may be there again. */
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

/** The code whose name tells where it leads. */
function readCode(name = ''): Promise<Blob> {
  const [, kind, target = ''] = /^qr-(table|site)-(.+)$/.exec(name) ?? [];
  if (kind === 'table') return readTableCode(Number(target));
  return kind ? readPageCode(target === 'home' ? '' : target) : Promise.reject(new Error('No code'));
}

/** A code is made anew; of any other picture only its frame is left. */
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
