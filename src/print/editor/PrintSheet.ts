/*
 * Keeps one open print sheet: it turns user actions into canvas changes, undo steps and saves, and
 * publishes the result as a state that listeners read. A change reaches SheetCanvas first, then
 * #changed, which schedules the save, records the step and calls #show to replace the state.
 * Stored, undone and kept designs come in through #read, and #reading stays set until they are
 * loaded. Pictures, copies and undo steps wait for that in #whenRead, while adding a plain shape
 * is dropped. After close, nothing more is published.
 */
import type { FabricObject } from 'fabric';
import { asArray } from '../../core/text/values';
import type { PrintProject } from '../printApi';
import {
  applyObjectGeometry,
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
import { DesignAutosave, type SaveState } from './DesignAutosave';
import { acknowledgeDesign, hasUnsentDesign } from './designStorage';
import { EditorHistory } from './editorHistory';
import { DEFAULT_SHEET_COLOR, normalizeSheetColor, SheetCanvas } from './SheetCanvas';
import type { StoredObject } from './missingPicture';
import {
  geometryPatchToPx,
  pixelsPerMm,
  type GeometryPatch,
  type GeometryUnit,
  type Size,
} from './sheetSizes';

const AREA_MARGIN_PX = 48;
/**
 * Limits setZoom only; fitZoom stops at 1, so a sheet never opens enlarged.
 */
const LARGEST_ZOOM = 1.2;
const SMALLEST_ZOOM = 0.12;

const toHundredths = (value: number) => Math.round(value * 100) / 100;

/**
 * Takes the tighter of the two sides. An area of 800 × 600 leaves 752 × 552, so a sheet of 1000 ×
 * 1400 gets min(0.752, 0.394, 1), rounded to 0.39. An area without a size yet counts as 200 pixels
 * of room, which keeps the zoom above zero.
 */
export function fitZoom(area: Size, sheet: Size): number {
  const room = (side: number) => Math.max(side - AREA_MARGIN_PX, 200);
  const zoom = Math.min(room(area.width) / sheet.width, room(area.height) / sheet.height, 1);
  return Math.max(SMALLEST_ZOOM, toHundredths(zoom));
}

interface SheetState extends SaveState {
  /** False while the stored design is loading, or if it can't be read. Nothing can be drawn or saved then. */
  canvasReady: boolean;
  isUnreadable: boolean;
  /**
   * The first object if several are selected. Use readActive where a group must not count as one
   * object.
   */
  selected: FabricObject | undefined;
  /** Topmost first. */
  layers: readonly FabricObject[];
  canUndo: boolean;
  canRedo: boolean;
  sheetColor: string;
  zoom: number;
}

/**
 * The shared starting value. #show copies it into a new object, so the constant itself doesn't
 * change.
 */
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

/** An open sheet. Every change to it can be undone, and is saved. */
export class PrintSheet {
  readonly size: Size;
  readonly #project: PrintProject;
  readonly #canvas: SheetCanvas;
  readonly #history: EditorHistory;
  readonly #autosave: DesignAutosave;
  readonly #listeners = new Set<() => void>();
  #state = SHEET_NOT_READY;
  /** Set while a design is loading. Changes on the canvas then don't come from the user. */
  #reading: Promise<void> | undefined;
  /**
   * The frame #showMoving has requested, or undefined if none is pending.
   */
  #nextFrame: number | undefined;
  #isClosed = false;

  constructor(element: HTMLCanvasElement, project: PrintProject, area: Size) {
    this.#project = project;
    this.#canvas = new SheetCanvas(element, project);
    this.size = this.#canvas.sheet;
    this.#history = new EditorHistory(this.#canvas.writeDesign, () => this.#show());
    // The other design is cleared before the report is spread, so a report without one ends an
    // earlier conflict. The design comes from this.writeDesign, which also works while another
    // design is loading; the history writes straight from the canvas.
    this.#autosave = new DesignAutosave(
      project,
      () => this.writeDesign(),
      (state) => this.#show({ otherDesign: undefined, ...state }),
    );
    // Must follow the creation of the history, because setZoom calls #show, and that reads canUndo
    // and canRedo.
    this.setZoom(fitZoom(area, this.size));
    this.#wireCanvasEvents();
    // The loaded design becomes the first step, so undo can't go back to the empty canvas before
    // it. canvasReady has to be set before save is called, because save does nothing without it.
    this.#read(project.canvasJson?.trim() ?? '', () => {
      this.#history.record();
      this.#show({ canvasReady: true });
      if (hasUnsentDesign(project.id)) void this.save();
    });
  }

  readonly subscribe = (listener: () => void) => {
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  };
  readonly getState = () => this.#state;

  #show(change: Partial<SheetState> = {}): void {
    if (this.#isClosed) return;
    const { canUndo, canRedo } = this.#history;
    // A reversed copy: the canvas lists its objects from the bottom up, and its own order must
    // stay.
    const layers = this.#canvas.getObjects().toReversed();
    // The change is spread last, so it wins over the values read here. A new object each time lets
    // listeners notice the change by comparing references.
    this.#state = { ...this.#state, layers, canUndo, canRedo, ...change };
    for (const listener of this.#listeners) listener();
  }

  /** Updates the fields of a moving object, at most once per frame. */
  readonly #showMoving = () => {
    if (this.#nextFrame) return;
    this.#nextFrame = requestAnimationFrame(() => {
      this.#nextFrame = undefined;
      this.#show();
    });
  };

  #wireCanvasEvents(): void {
    // Removing an object from a selection reports no new one, although the others are still selected.
    const select = ({ selected }: { selected: FabricObject[] }) =>
      this.#show({ selected: selected[0] ?? this.#canvas.getActiveObjects()[0] });
    // Moving and scaling only refresh the fields; the undo step comes with object:modified at the
    // end of the gesture. Typing likewise only schedules a save, and Fabric reports
    // object:modified once the text is left.
    this.#canvas.on({
      'selection:created': select,
      'selection:updated': select,
      'selection:cleared': () => this.#show({ selected: undefined }),
      'object:moving': this.#showMoving,
      'object:scaling': this.#showMoving,
      'object:resizing': this.#showMoving,
      'object:rotating': this.#showMoving,
      'object:modified': () => this.#changed('soon'),
      'text:changed': () => this.#autosave.schedule(),
    });
  }

  close(): void {
    // Set first, so that nothing the next steps report reaches a listener. The canvas goes last,
    // because autosave and history write the design from it.
    this.#isClosed = true;
    this.#autosave.close();
    this.#history.stop();
    void this.#canvas.dispose();
  }

  // ── History ──

  /** Call this after each change, with "soon" if more may follow quickly. */
  #changed(when: 'now' | 'soon' = 'now'): void {
    // Loading adds and removes objects too. Recording that would put half a design into the
    // history.
    if (this.#reading) return;
    this.#autosave.schedule();
    if (when === 'now') this.#history.record();
    else this.#history.recordSoon();
    this.#canvas.requestRenderAll();
    this.#show();
  }

  /**
   * Clears #reading before onRead, so that onRead works on a canvas that accepts changes again. If
   * loading fails, #reading stays set on purpose: together with isUnreadable it keeps #changed,
   * #add and #whenRead from touching the sheet.
   */
  #read(design: string, onRead: () => void): void {
    this.#reading = this.#canvas
      .readDesign(design)
      .then(() => {
        if (this.#isClosed) return;
        this.#reading = undefined;
        this.#show({ sheetColor: this.#canvas.sheetColor });
        onRead();
      })
      .catch((error: unknown) => {
        // Allow no changes: saving them would overwrite the stored design.
        console.error("The design can't be read:", error);
        this.#show({ canvasReady: false, isUnreadable: true });
      });
  }

  #restore(design: string | undefined): void {
    if (design === undefined) return;
    // Ends the selection while its objects still exist, so the state doesn't keep one that loading
    // removes.
    this.#canvas.discardActiveObject();
    // Only schedules a save. Recording here would add a new step for every undo.
    this.#read(design, () => this.#autosave.schedule());
  }

  /** Waits until no design is loading: three quick undos are three steps, and none of them removes a new picture. */
  async #whenRead(act: () => void): Promise<void> {
    // Checks again after each wait, because another waiting action may have started the next load.
    // With two more undos waiting, the first to resume sets #reading, and the second goes back to
    // waiting.
    while (this.#reading && !this.#state.isUnreadable) await this.#reading;
    if (!this.#isClosed && !this.#reading) act();
  }

  /**
   * The history moves only inside the callback, once the step before it is on the canvas.
   */
  readonly undo = () => void this.#whenRead(() => this.#restore(this.#history.undo()));
  readonly redo = () => void this.#whenRead(() => this.#restore(this.#history.redo()));

  // ── Saving ──

  readonly save = async () => {
    // Without this check, the empty canvas could be stored over a design that is still loading or
    // can't be read.
    if (this.#state.canvasReady) await this.#autosave.save();
  };

  /** Keeps one version if two windows have changed the sheet. If it is the other window's, undo restores this one. */
  readonly keepVersion = (which: 'mine' | 'other') => {
    const { otherDesign } = this.#state;
    if (otherDesign === undefined) return;
    acknowledgeDesign(this.#project.id, otherDesign);
    this.#autosave.resume();
    if (which === 'mine') return void this.save();
    this.#show({ otherDesign: undefined });
    // Records this window's sheet and then the other design, so steps A, B end as A, B, mine,
    // other. The first record is needed even after a change marked "soon", which may not be a step
    // yet.
    void this.#whenRead(() => {
      this.#history.record();
      this.#history.record(otherDesign);
      this.#restore(otherDesign);
    });
  };

  // ── Objects ──

  #add(object: FabricObject, isActive = true): void {
    if (this.#reading) return;
    this.#canvas.add(object);
    if (isActive) this.#canvas.setActiveObject(object);
    this.#changed();
  }

  readonly addText = () => this.#add(newText());
  readonly addRect = () => this.#add(newRect());
  readonly addCircle = () => this.#add(newCircle());

  async #addImage(data: string, placing: Placing, isActive = true): Promise<void> {
    // The picture loads before the wait, so the sheet stays usable meanwhile and is unchanged if
    // loading fails.
    const image = await placedImage(data, placing);
    await this.#whenRead(() => this.#add(image, isActive));
  }

  async addPicture(address: string): Promise<void> {
    // 40% of the sheet, so 400 pixels on a sheet 1000 wide. pictureAsData needs this width to
    // render a vector drawing sharply enough.
    const width = this.size.width * 0.4;
    await this.#addImage(await pictureAsData(address, width, this.size), { left: 60, top: 60, width });
  }

  async addLogo(address: string): Promise<void> {
    const width = this.size.width * 0.25;
    const placing = { left: 40, top: 40, width, name: 'logo' };
    await this.#addImage(await pictureAsData(address, width, this.size), placing, false);
  }

  /**
   * The name should start with "qr-": isCode goes by it to keep the code square and above a new
   * price list.
   */
  insertQrImage(data: string, name: string): Promise<void> {
    return this.#addImage(data, { ...placeOfCode(this.size), name });
  }

  /** Only removes the old price list once the new one is ready. */
  async replaceMenu(data: string, placing: Placing): Promise<void> {
    const list = await placedImage(data, { ...placing, name: MENU_LAYER });
    // Adding the new list and removing the old one happen in one callback, which makes them a
    // single undo step.
    await this.#whenRead(() => {
      this.#canvas.layPriceList(list);
      this.#changed();
    });
  }

  /** Returns the price list if it runs past the sheet, because only a part of it would be printed. */
  readLongList() {
    return this.#canvas.readLongList();
  }

  /**
   * A field rather than a method, because SheetNotices passes it as a click handler without its
   * object.
   */
  readonly shrinkLongList = () => {
    this.#canvas.shrinkLongList();
    this.#changed();
  };

  readonly deleteSelected = () => {
    // Read before the selection is discarded, because afterwards there are no active objects left.
    const active = this.#canvas.getActiveObjects();
    if (active.length === 0 || this.#reading) return;
    this.#canvas.discardActiveObject();
    this.#canvas.remove(...active);
    this.#changed();
  };

  readonly duplicateSelected = async () => {
    // Cloning is asynchronous, so the copy is added through #whenRead. A group is cloned as a
    // group, and addCopy adds its members one by one.
    const copy = await this.#canvas.getActiveObject()?.clone();
    if (!copy) return;
    await this.#whenRead(() => {
      this.#canvas.addCopy(copy);
      this.#changed();
    });
  };

  nudgeSelected(dx: number, dy: number): void {
    const active = this.#canvas.getActiveObject();
    if (!active) return;
    active.set({ left: active.left + dx, top: active.top + dy });
    // Fabric finds the object under the pointer by stored corners, which set leaves at the old
    // place.
    active.setCoords();
    this.#changed('soon');
  }

  readonly select = (object: FabricObject) => {
    // The layers include the fold guides, which can't be selected.
    if (object.selectable) this.#canvas.setActiveObject(object);
    this.#canvas.requestRenderAll();
  };

  readonly deselectAll = () => {
    this.#canvas.discardActiveObject();
    this.#canvas.requestRenderAll();
  };

  readonly selectAllObjects = () => this.#canvas.selectAll();

  /**
   * Up means nearer to the front. With A, B, C from the bottom, A moved up gives B, A, C, which
   * the layers show as C, A, B.
   */
  moveLayer(object: FabricObject | undefined, direction: 'up' | 'down'): void {
    if (!object) return;
    if (direction === 'up') this.#canvas.bringObjectForward(object);
    else this.#canvas.sendObjectBackwards(object);
    this.#changed();
  }

  // ── Selection ──

  /** Returns the object for the fields and shortcuts, or undefined if several are selected. */
  readonly readActive = () => {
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

  isTextEditing(): boolean {
    const active = this.#canvas.getActiveObject();
    return active !== undefined && isText(active) && active.isEditing;
  }

  /**
   * Makes the change visible without an undo step, since a field may pass through 1 and 12 on the
   * way to 120. Setting isUnsaved leaves the mark by which commitGeometryEdit records the whole
   * edit once.
   */
  applySelectedGeometry(patch: GeometryPatch, unit: GeometryUnit): void {
    const active = this.readActive();
    if (!active) return;
    const perMm = pixelsPerMm(this.size, this.#project.templateType);
    applyObjectGeometry(active, geometryPatchToPx(patch, unit, perMm));
    this.#autosave.isUnsaved = true;
    this.#canvas.requestRenderAll();
    this.#showMoving();
  }

  /** Called when a field for the size or position loses the focus. */
  readonly commitGeometryEdit = () => {
    if (this.#autosave.isUnsaved) this.#changed('soon');
  };

  updateSelected(properties: Partial<Record<string, string | number>>): void {
    // Changes only the object in the state, even if several are selected.
    const { selected } = this.#state;
    if (!selected) return;
    selected.set(properties);
    selected.setCoords();
    this.#changed('soon');
  }

  // ── Sheet ──

  readonly applySheetColor = (color: string) => {
    // "#abc" becomes "#aabbcc", and anything that isn't a hex colour becomes white.
    const sheetColor = normalizeSheetColor(color);
    this.#canvas.backgroundColor = sheetColor;
    this.#show({ sheetColor });
    this.#changed('soon');
  };

  readonly setZoom = (wanted: number) => {
    // Rounds first and then limits: 0.456 gives 0.46, and 3 gives 1.2. Zoom is only a view, so it
    // is neither saved nor undone.
    const zoom = Math.min(LARGEST_ZOOM, Math.max(SMALLEST_ZOOM, toHundredths(wanted)));
    this.#canvas.showAt(zoom);
    this.#show({ zoom });
  };

  /** Returns the design as it would be stored now. */
  readonly writeDesign = () => (this.#reading && this.#history.current) || this.#canvas.writeDesign();

  /** Returns the design for printing, without the placeholders for missing pictures. */
  readonly writePrint = () => {
    // Matches by address: every object that shares a missing picture's src is left out, while
    // texts and shapes have no src and stay.
    const missing = new Set(this.#canvas.missingPictures.map(({ stored }) => stored.src));
    const { objects, ...sheet } = JSON.parse(this.writeDesign());
    const printed = asArray<StoredObject>(objects).filter(({ src }) => !src || !missing.has(src));
    return JSON.stringify({ ...sheet, objects: printed });
  };

  get missingCount(): number {
    return this.#canvas.missingPictures.length;
  }
}
