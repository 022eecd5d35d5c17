import { ActiveSelection, Canvas, type FabricObject } from 'fabric';
import { isAnswerLost } from '../../core/http/errors';
import { isReloadingApp } from '../../core/page/address';
import { toast } from '../../ui/notices';
import type { PrintProject } from '../printApi';
import {
  applyObjectGeometry,
  foldGuides,
  isActiveSelection,
  isText,
  MENU_LAYER,
  newCircle,
  newRect,
  newText,
  pictureAsData,
  placedImage,
  placeOfCode,
  readObjectGeometry,
  type Placing,
} from './canvasObjects';
import { hasUnsentDesign, storeDesign } from './designStorage';
import { EditorHistory } from './editorHistory';
import {
  EXPORT_MULTIPLIER,
  geometryPatchToPx,
  pixelsPerMm,
  projectCanvasSize,
  type GeometryPatch,
  type GeometryUnit,
  type Size,
} from './sheetSizes';

const SAVE_PAUSE_MS = 2000;
const SAVED_SHOWN_MS = 2000;
const RETRY_MS = 15_000;
const SNAPSHOT_PAUSE_MS = 150;
const AREA_MARGIN_PX = 48;
const LARGEST_ZOOM = 1.2;
const SMALLEST_ZOOM = 0.12;
/** What browsers can draw at once. */
const LARGEST_DRAWING = { side: 16_384, pixels: 16_384 * 16_384 };

export const DEFAULT_SHEET_COLOR = '#ffffff';

const toHundredths = (value: number) => Math.round(value * 100) / 100;

export function normalizeSheetColor(value: unknown): string {
  const color = typeof value === 'string' ? value.trim() : '';
  if (/^#[\da-f]{3}$/i.test(color)) return color.replace(/[\da-f]/gi, '$&$&');
  return /^#[\da-f]{6}$/i.test(color) ? color : DEFAULT_SHEET_COLOR;
}

export function fitZoom(area: Size, sheet: Size): number {
  const room = (side: number) => Math.max(side - AREA_MARGIN_PX, 200);
  const zoom = Math.min(room(area.width) / sheet.width, room(area.height) / sheet.height, 1);
  return Math.max(SMALLEST_ZOOM, toHundredths(zoom));
}

interface SheetState {
  /** Before, and when the stored design can't be read, nothing can be drawn nor saved. */
  canvasReady: boolean;
  isUnreadable: boolean;
  saveStatus: 'idle' | 'saving' | 'saved' | 'error';
  selected: FabricObject | undefined;
  /** Topmost first. */
  layers: readonly FabricObject[];
  canUndo: boolean;
  canRedo: boolean;
  sheetColor: string;
  zoom: number;
}

export const SHEET_NOT_READY: SheetState = {
  canvasReady: false,
  isUnreadable: false,
  saveStatus: 'idle',
  selected: undefined,
  layers: [],
  canUndo: false,
  canRedo: false,
  sheetColor: DEFAULT_SHEET_COLOR,
  zoom: 0.4,
};

/** A sheet under the hand: it draws, remembers the steps, and saves itself two seconds after the last one. */
export class PrintSheet {
  readonly size: Size;
  readonly #project: PrintProject;
  readonly #canvas: Canvas;
  readonly #history = new EditorHistory();
  readonly #listeners = new Set<() => void>();
  readonly #closing = new AbortController();
  #state = SHEET_NOT_READY;
  /** While it loads or steps back, what happens on the canvas is nobody's change. */
  #isLoading = true;
  #loading: Promise<void>;
  #isUnsaved = false;
  #saveTimer: ReturnType<typeof setTimeout> | undefined;
  #savedTimer: ReturnType<typeof setTimeout> | undefined;
  #snapshotTimer: ReturnType<typeof setTimeout> | undefined;
  #showsSoon = false;

  constructor(element: HTMLCanvasElement, project: PrintProject, area: Size) {
    this.#project = project;
    this.size = projectCanvasSize(project);
    this.#canvas = new Canvas(element, {
      ...this.size,
      backgroundColor: DEFAULT_SHEET_COLOR,
      preserveObjectStacking: true,
    });
    this.setZoom(fitZoom(area, this.size));
    this.wireCanvasEvents();
    this.#keepWhenLeft();
    this.#loading = this.#open();
  }

  readonly subscribe = (listener: () => void) => {
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  };
  readonly getState = () => this.#state;

  #show(change: Partial<SheetState> = {}): void {
    const { canUndo, canRedo } = this.#history;
    const layers = this.#canvas.getObjects().toReversed();
    this.#state = { ...this.#state, layers, canUndo, canRedo, ...change };
    for (const listener of this.#listeners) listener();
  }

  /** The fields that follow a moving object need no more than one look for each picture of the screen. */
  #showMoving = () => {
    if (this.#showsSoon) return;
    this.#showsSoon = true;
    requestAnimationFrame(() => {
      this.#showsSoon = false;
      if (!this.#closing.signal.aborted) this.#show();
    });
  };

  wireCanvasEvents(): void {
    // Taking one thing out of a selection selects nothing new, and the others still are.
    const select = ({ selected }: { selected: FabricObject[] }) =>
      this.#show({ selected: selected[0] ?? this.#canvas.getActiveObjects()[0] });
    this.#canvas.on({
      'selection:created': select,
      'selection:updated': select,
      'selection:cleared': () => this.#show({ selected: undefined }),
      'object:moving': this.#showMoving,
      'object:scaling': this.#showMoving,
      'object:resizing': this.#showMoving,
      'object:rotating': this.#showMoving,
      'object:modified': () => this.#changed('soon'),
      'text:changed': () => this.#scheduleSave(),
    });
  }

  // ── What is stored ──

  #written = () => JSON.stringify(this.#canvas.toObject());

  async #read(design: string): Promise<void> {
    const { width: _width, height: _height, backgroundColor, ...drawn } = JSON.parse(design);
    await this.#canvas.loadFromJSON(
      { background: backgroundColor ?? DEFAULT_SHEET_COLOR, ...drawn },
      (_stored, _object, error) => {
        // Half a sheet would be saved over the whole one.
        if (error) throw error;
      },
    );
    if (this.#project.templateType === 'MENU_TRIFOLD') this.#canvas.add(...foldGuides(this.size));
    this.#canvas.requestRenderAll();
  }

  async #open(): Promise<void> {
    try {
      await this.#read(this.#project.canvasJson?.trim() || '{}');
    } catch (error) {
      console.error('The stored design can’t be read:', error);
      if (!this.#closing.signal.aborted) this.#show({ isUnreadable: true });
      return;
    }
    if (this.#closing.signal.aborted) return;
    this.#isLoading = false;
    this.#history.push(this.#written());
    this.#show({ canvasReady: true, sheetColor: normalizeSheetColor(this.#canvas.backgroundColor) });
    if (hasUnsentDesign(this.#project.id)) void this.save();
  }

  /** Something is different now. What goes on under the finger is one step when it rests. */
  #changed(when: 'now' | 'soon' = 'now'): void {
    if (this.#isLoading) return;
    this.#scheduleSave();
    clearTimeout(this.#snapshotTimer);
    this.#snapshotTimer = undefined;
    if (when === 'now') this.#history.push(this.#written());
    else this.#snapshotTimer = setTimeout(() => this.#settle(), SNAPSHOT_PAUSE_MS);
    this.#canvas.requestRenderAll();
    this.#show();
  }

  /** Makes a step of what is still going on. */
  #settle(): void {
    clearTimeout(this.#snapshotTimer);
    this.#snapshotTimer = undefined;
    if (this.#isLoading) return;
    this.#history.push(this.#written());
    this.#show();
  }

  #scheduleSave(after = SAVE_PAUSE_MS): void {
    if (this.#isLoading) return;
    this.#isUnsaved = true;
    clearTimeout(this.#saveTimer);
    this.#saveTimer = setTimeout(() => void this.save(), after);
  }

  readonly save = async () => {
    if (this.#isLoading || this.#closing.signal.aborted) return;
    clearTimeout(this.#saveTimer);
    clearTimeout(this.#savedTimer);
    this.#isUnsaved = false;
    this.#show({ saveStatus: 'saving' });
    try {
      await storeDesign(this.#project.id, this.#written());
    } catch (error) {
      if (this.#closing.signal.aborted) return;
      this.#show({ saveStatus: 'error' });
      this.#isUnsaved = true;
      if (isAnswerLost(error)) this.#scheduleSave(RETRY_MS);
      return;
    }
    if (this.#closing.signal.aborted) return;
    this.#show({ saveStatus: 'saved' });
    clearTimeout(this.#savedTimer);
    this.#savedTimer = setTimeout(() => this.#show({ saveStatus: 'idle' }), SAVED_SHOWN_MS);
  };

  #keepWhenLeft(): void {
    const { signal } = this.#closing;
    const saveRest = () => {
      if (this.#isUnsaved) void this.save();
    };
    document.addEventListener('visibilitychange', () => document.hidden && saveRest(), { signal });
    window.addEventListener('online', saveRest, { signal });
    window.addEventListener(
      'beforeunload',
      (event) => {
        if (isReloadingApp()) return;
        saveRest();
        if (hasUnsentDesign(this.#project.id)) event.preventDefault();
      },
      { signal },
    );
  }

  close(): void {
    const isUnsent = this.#isUnsaved || this.#snapshotTimer !== undefined;
    if (isUnsent && !this.#isLoading)
      storeDesign(this.#project.id, this.#written()).catch(() =>
        toast.error(
          `Le ultime modifiche a «${this.#project.name}» non sono ancora salvate: riapri il foglio per riprovare.`,
        ),
      );
    this.#closing.abort();
    clearTimeout(this.#saveTimer);
    clearTimeout(this.#savedTimer);
    clearTimeout(this.#snapshotTimer);
    void this.#canvas.dispose();
  }

  // ── Steps ──

  readonly undo = () => {
    if (this.#isLoading) return this.#afterRestore(this.undo);
    this.#settle();
    this.#restore(this.#history.undo());
  };

  readonly redo = () => {
    if (this.#isLoading) return this.#afterRestore(this.redo);
    this.#restore(this.#history.redo());
  };

  /** A full sheet takes a while to step back, and three quick presses are three steps all the same. */
  #afterRestore(step: () => void): void {
    void this.#loading.then(() => {
      if (this.#state.canvasReady && !this.#closing.signal.aborted) step();
    });
  }

  #restore(snapshot: string | undefined): void {
    if (snapshot === undefined) return;
    this.#isLoading = true;
    this.#canvas.discardActiveObject();
    this.#loading = this.#read(snapshot)
      .then(() => {
        if (this.#closing.signal.aborted) return;
        this.#isLoading = false;
        this.#scheduleSave();
        this.#show({
          selected: undefined,
          sheetColor: normalizeSheetColor(this.#canvas.backgroundColor),
        });
      })
      .catch((error: unknown) => {
        console.error('A step can’t be taken back:', error);
        if (!this.#closing.signal.aborted) this.#show({ canvasReady: false, isUnreadable: true });
      });
  }

  // ── Things on the sheet ──

  #add(object: FabricObject, isActive = true): void {
    if (this.#isLoading) return;
    this.#canvas.add(object);
    if (isActive) this.#canvas.setActiveObject(object);
    this.#changed();
  }

  readonly addText = () => this.#add(newText());
  readonly addRect = () => this.#add(newRect());
  readonly addCircle = () => this.#add(newCircle());

  /** Waits for a step that is being taken back, so that the new thing isn't swept away with it. */
  async #addImage(data: string, placing: Placing, isActive = true): Promise<void> {
    const image = await placedImage(data, placing);
    await this.#loading;
    this.#add(image, isActive);
  }

  async addPicture(address: string): Promise<void> {
    const width = this.size.width * 0.4;
    await this.#addImage(await pictureAsData(address, width), { left: 60, top: 60, width });
  }

  async addLogo(address: string): Promise<void> {
    const width = this.size.width * 0.25;
    const placing = { left: 40, top: 40, width, name: 'logo' };
    await this.#addImage(await pictureAsData(address, width), placing, false);
  }

  insertQrImage(data: string, name: string): Promise<void> {
    return this.#addImage(data, { ...placeOfCode(this.size), name });
  }

  /** The new price list takes the place of the old one only now that it is there. */
  async replaceMenu(data: string, placing: Placing): Promise<void> {
    const layer = await placedImage(data, { ...placing, name: MENU_LAYER });
    await this.#loading;
    if (this.#isLoading) return;
    this.#canvas.remove(...this.#canvas.getObjects().filter(({ name }) => name?.startsWith('menu-import-')));
    this.#add(layer);
  }

  readonly deleteSelected = () => {
    const active = this.#canvas.getActiveObjects();
    if (active.length === 0 || this.#isLoading) return;
    this.#canvas.discardActiveObject();
    this.#canvas.remove(...active);
    this.#changed();
  };

  readonly duplicateSelected = async () => {
    const active = this.#canvas.getActiveObject();
    if (!active) return;
    const clone = await active.clone();
    await this.#loading;
    if (this.#isLoading) return;
    this.#canvas.discardActiveObject();
    clone.set({ left: clone.left + 20, top: clone.top + 20 });
    if (clone instanceof ActiveSelection) {
      clone.canvas = this.#canvas;
      clone.forEachObject((object) => this.#canvas.add(object));
      clone.setCoords();
    } else this.#canvas.add(clone);
    this.#canvas.setActiveObject(clone);
    this.#changed();
  };

  nudgeSelected(dx: number, dy: number): void {
    const active = this.#canvas.getActiveObject();
    if (!active) return;
    active.set({ left: active.left + dx, top: active.top + dy });
    active.setCoords();
    this.#changed('soon');
  }

  readonly select = (object: FabricObject) => {
    if (object.selectable) this.#canvas.setActiveObject(object);
    this.#canvas.requestRenderAll();
  };

  readonly deselectAll = () => {
    this.#canvas.discardActiveObject();
    this.#canvas.requestRenderAll();
  };

  readonly selectAllObjects = () => {
    const objects = this.#canvas.getObjects().filter(({ selectable }) => selectable);
    this.#canvas.discardActiveObject();
    const [only] = objects;
    if (!only) return;
    this.#canvas.setActiveObject(
      objects.length === 1 ? only : new ActiveSelection(objects, { canvas: this.#canvas }),
    );
    this.#canvas.requestRenderAll();
  };

  moveLayer(object: FabricObject | undefined, direction: 'up' | 'down'): void {
    if (!object) return;
    if (direction === 'up') this.#canvas.bringObjectForward(object);
    else this.#canvas.sendObjectBackwards(object);
    this.#changed();
  }

  /** The object that fields and keys work on: none while several are selected. */
  readActive = () => {
    const active = this.#canvas.getActiveObject();
    return active && !isActiveSelection(active) ? active : undefined;
  };

  readActiveGeometry() {
    const active = this.readActive();
    return active && readObjectGeometry(active);
  }

  get hasSeveralSelected(): boolean {
    return this.#canvas.getActiveObjects().length > 1;
  }

  applySelectedGeometry(patch: GeometryPatch, unit: GeometryUnit): void {
    const active = this.readActive();
    if (!active) return;
    const perMm = pixelsPerMm(this.size, this.#project.templateType);
    applyObjectGeometry(active, geometryPatchToPx(patch, unit, perMm));
    this.#isUnsaved = true;
    this.#canvas.requestRenderAll();
    this.#showMoving();
  }

  readonly commitGeometryEdit = () => {
    if (this.#isUnsaved) this.#changed('soon');
  };

  updateSelected(properties: Partial<Record<string, string | number>>): void {
    const { selected } = this.#state;
    if (!selected) return;
    selected.set(properties);
    selected.setCoords();
    this.#changed('soon');
  }

  readonly applySheetColor = (color: string) => {
    const sheetColor = normalizeSheetColor(color);
    this.#canvas.backgroundColor = sheetColor;
    this.#show({ sheetColor });
    this.#changed('soon');
  };

  isTextEditing(): boolean {
    const active = this.#canvas.getActiveObject();
    return active !== undefined && isText(active) && active.isEditing;
  }

  // ── How it is seen, and printed ──

  readonly setZoom = (wanted: number) => {
    const zoom = Math.min(LARGEST_ZOOM, Math.max(SMALLEST_ZOOM, toHundredths(wanted)));
    this.#canvas.setDimensions({ width: this.size.width * zoom, height: this.size.height * zoom });
    this.#canvas.setZoom(zoom);
    this.#show({ zoom });
  };

  /** The whole sheet in the printer's pixels, whatever is selected and however large it is shown. */
  draw(): HTMLCanvasElement {
    const { width, height } = this.size;
    const multiplier = Math.min(
      EXPORT_MULTIPLIER,
      LARGEST_DRAWING.side / Math.max(width, height),
      Math.sqrt(LARGEST_DRAWING.pixels / (width * height)),
    );
    const shown = this.#canvas.viewportTransform;
    this.#canvas.viewportTransform = [1, 0, 0, 1, 0, 0];
    try {
      return this.#canvas.toCanvasElement(multiplier, {
        width,
        height,
        filter: (object) => !object.excludeFromExport,
      });
    } finally {
      this.#canvas.setViewportTransform(shown);
      this.#canvas.requestRenderAll();
    }
  }
}
