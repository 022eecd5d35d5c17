import { ActiveSelection, Canvas, type FabricImage, type FabricObject, type StaticCanvas } from 'fabric';
import { platformFile } from '../../core/page/platformFile';
import { asArray } from '../../core/text/values';
import type { PrintProject } from '../printApi';
import { foldGuides, isCode, isMenuLayer, keepSquare, placeOfList } from './canvasObjects';
import { menuImportLayout } from './menuDocument';
import { MissingPicture, replacementFor, type StoredObject } from './missingPicture';
import { projectCanvasSize, type Size } from './sheetSizes';

export const DEFAULT_SHEET_COLOR = '#ffffff';

export function normalizeSheetColor(value: unknown): string {
  const color = typeof value === 'string' ? value.trim() : '';
  if (/^#[\da-f]{3}$/i.test(color)) return color.replace(/[\da-f]/gi, '$&$&');
  return /^#[\da-f]{6}$/i.test(color) ? color : DEFAULT_SHEET_COLOR;
}

/** Of a price list, against those on a phone: the descriptions have six points then. */
const SMALLEST_LETTERS = 0.55;

/** A path leads to the platform, also from an installed app. */
function withAddress(stored: StoredObject): StoredObject {
  const src = platformFile(stored.src);
  return src === stored.src ? stored : { ...stored, src, crossOrigin: 'anonymous' };
}

export async function loadDesign(
  canvas: StaticCanvas,
  design: string,
  /** What takes the place of an object that can't be read. Without it nothing is: half a sheet must not be printed. */
  replace = (_stored: StoredObject, error: Error): Promise<FabricObject> => Promise.reject(error),
): Promise<void> {
  const { width: _width, height: _height, backgroundColor, objects, ...drawn } = JSON.parse(design || '{}');
  await canvas.loadFromJSON(
    {
      background: backgroundColor ?? DEFAULT_SHEET_COLOR,
      objects: asArray<StoredObject>(objects).map(withAddress),
      ...drawn,
    },
    (stored, _object, error) =>
      (error && replace(stored as StoredObject, error)) as Promise<never> | undefined,
  );
}

/** The objects on a sheet, as they are stored and seen. */
export class SheetCanvas extends Canvas {
  readonly sheet: Size;
  readonly #isFolded: boolean;

  constructor(element: HTMLCanvasElement, project: PrintProject) {
    const sheet = projectCanvasSize(project);
    super(element, { ...sheet, backgroundColor: DEFAULT_SHEET_COLOR, preserveObjectStacking: true });
    this.sheet = sheet;
    this.#isFolded = project.templateType === 'MENU_TRIFOLD';
    this.on('object:added', ({ target }) => isCode(target) && keepSquare(target));
  }

  // ── As it is stored ──

  readonly writeDesign = () => JSON.stringify(this.toObject());

  get missingPictures(): MissingPicture[] {
    return this.getObjects().filter((object) => object instanceof MissingPicture);
  }

  async readDesign(design: string): Promise<void> {
    await loadDesign(this, design, replacementFor);
    if (this.#isFolded) this.add(...foldGuides(this.sheet));
    this.requestRenderAll();
  }

  get sheetColor(): string {
    return normalizeSheetColor(this.backgroundColor);
  }

  // ── Its objects ──

  selectAll(): void {
    const objects = this.getObjects().filter(({ selectable }) => selectable);
    this.discardActiveObject();
    const [only] = objects;
    if (!only) return;
    this.setActiveObject(objects.length === 1 ? only : new ActiveSelection(objects, { canvas: this }));
    this.requestRenderAll();
  }

  addCopy(copy: FabricObject): void {
    this.discardActiveObject();
    copy.set({ left: copy.left + 20, top: copy.top + 20 });
    if (copy instanceof ActiveSelection) {
      copy.canvas = this;
      copy.forEachObject((object) => this.add(object));
      copy.setCoords();
    } else this.add(copy);
    this.setActiveObject(copy);
  }

  get priceList(): FabricObject | undefined {
    return this.getObjects().find(isMenuLayer);
  }

  /**
   * Lays a price list where the last one lay, as wide and under the same objects. The first one goes under the
   * codes: they must stay in sight.
   */
  layPriceList(list: FabricImage): void {
    // Places are relative to a selection while it lasts.
    this.discardActiveObject();
    const objects = this.getObjects();
    const old = this.priceList;
    const level = objects.findIndex((object) => object === old || (!old && isCode(object)));
    if (old) list.set(placeOfList(old, list));
    this.insertAt(level < 0 ? objects.length : level, list);
    this.remove(...objects.filter(isMenuLayer));
    this.setActiveObject(list);
  }

  /** The price list that runs past the sheet's end, and the scale at which it would end on it. */
  readLongList() {
    const list = this.priceList;
    if (!list) return undefined;
    const { top, height } = list.getBoundingRect();
    if (top + height <= this.sheet.height + 1) return undefined;
    const { margin, width } = menuImportLayout(this.sheet.width);
    const room = this.sheet.height - Math.max(0, top) - margin;
    const scale = Math.max(0, room / height);
    // Its letters are laid out as large as on a phone.
    const isReadable = (scale * list.getScaledWidth()) / width >= SMALLEST_LETTERS;
    return { list, height, scale, isReadable };
  }

  shrinkLongList(): void {
    const { list, scale = 0 } = this.readLongList() ?? {};
    if (!list || scale === 0) return;
    this.discardActiveObject();
    list.set({
      scaleX: list.scaleX * scale,
      scaleY: list.scaleY * scale,
      left: list.left + (list.getScaledWidth() * (1 - scale)) / 2,
    });
    list.setCoords();
    this.setActiveObject(list);
  }

  // ── On the screen ──

  showAt(zoom: number): void {
    this.setDimensions({ width: this.sheet.width * zoom, height: this.sheet.height * zoom });
    this.setZoom(zoom);
  }
}
