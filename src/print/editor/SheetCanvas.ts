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

/** The smallest readable text of a price list, relative to its size on a phone. Descriptions then have six points. */
const SMALLEST_LETTERS = 0.55;

/** Adds the server's address to paths, because the installed app has an origin of its own. */
function withAddress(stored: StoredObject): StoredObject {
  const src = platformFile(stored.src);
  return src === stored.src ? stored : { ...stored, src, crossOrigin: 'anonymous' };
}

export async function loadDesign(
  canvas: StaticCanvas,
  design: string,
  /** Returns a replacement for an object that can't be loaded. By default, loading fails: never print half a sheet. */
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

/** The objects on a sheet, and how they are stored and shown. */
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

  // ── Storage ──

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

  // ── Objects ──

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

  /** Replaces the price list in place. The first one goes below the QR codes, so that it can't hide them. */
  layPriceList(list: FabricImage): void {
    // While objects are selected, their positions are relative to the selection.
    this.discardActiveObject();
    const objects = this.getObjects();
    const old = this.priceList;
    const level = objects.findIndex((object) => object === old || (!old && isCode(object)));
    if (old) list.set(placeOfList(old, list));
    this.insertAt(level < 0 ? objects.length : level, list);
    this.remove(...objects.filter(isMenuLayer));
    this.setActiveObject(list);
  }

  /** Returns the price list if it runs past the sheet, with the scale at which it would fit. */
  readLongList() {
    const list = this.priceList;
    if (!list) return undefined;
    const { top, height } = list.getBoundingRect();
    if (top + height <= this.sheet.height + 1) return undefined;
    const { margin, width } = menuImportLayout(this.sheet.width);
    const room = this.sheet.height - Math.max(0, top) - margin;
    const scale = Math.max(0, room / height);
    // At its original width, the text is as large as on a phone.
    const isReadable = (scale * list.getScaledWidth()) / width >= SMALLEST_LETTERS;
    return { list, scale, isReadable };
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

  // ── Zoom ──

  showAt(zoom: number): void {
    this.setDimensions({ width: this.sheet.width * zoom, height: this.sheet.height * zoom });
    this.setZoom(zoom);
  }
}
