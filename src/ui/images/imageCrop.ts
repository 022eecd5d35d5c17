/** The geometry of a picture behind a crop window. All values are in screen pixels, unless stated otherwise. */

export interface Size {
  width: number;
  height: number;
}

export interface Point {
  x: number;
  y: number;
}

interface Rect extends Size {
  left: number;
  top: number;
}

/** The picture's position and size. Scaling its sides separately only stretches it on the screen, not in the file. */
export interface CropLayout {
  cropW: number;
  cropH: number;
  displayW: number;
  displayH: number;
  /** The distance from the window's centre to the picture's, to the right and down. */
  offsetX: number;
  offsetY: number;
}

export type Edge = 'left' | 'right' | 'top' | 'bottom';

const SMALLEST_SIDE = 32;

export const clampRatio = (ratio: number) => Math.min(20, Math.max(0.05, ratio));

/** Returns the largest window with this aspect ratio that fits into the box. */
export function cropWindow(box: Size, proportion: number): Pick<CropLayout, 'cropW' | 'cropH'> {
  const ratio = clampRatio(proportion);
  const isTooHigh = box.width / ratio > box.height;
  const cropW = isTooHigh ? box.height * ratio : box.width;
  const cropH = isTooHigh ? box.height : box.width / ratio;
  return { cropW: Math.max(1, cropW), cropH: Math.max(1, cropH) };
}

/** Fits the whole picture into the window, centred. */
export function fitImage({ cropW, cropH }: Pick<CropLayout, 'cropW' | 'cropH'>, natural: Size): CropLayout {
  const proportion = natural.width / natural.height;
  const isWider = proportion > cropW / cropH;
  return {
    cropW,
    cropH,
    displayW: isWider ? cropW : cropH * proportion,
    displayH: isWider ? cropW / proportion : cropH,
    offsetX: 0,
    offsetY: 0,
  };
}

export const panImage = (layout: CropLayout, by: Point): CropLayout => ({
  ...layout,
  offsetX: layout.offsetX + by.x,
  offsetY: layout.offsetY + by.y,
});

export function scaleImage(layout: CropLayout, factor: number): CropLayout {
  const scaled = (side: number) => Math.max(SMALLEST_SIDE, side * Math.max(0.05, factor));
  return { ...layout, displayW: scaled(layout.displayW), displayH: scaled(layout.displayH) };
}

/** Moves one edge of the picture. The opposite one stays in place. */
export function stretchImage(layout: CropLayout, edge: Edge, by: Point): CropLayout {
  const { displayW, displayH, offsetX, offsetY } = layout;
  const outwards = edge === 'left' || edge === 'top' ? -1 : 1;
  if (edge === 'left' || edge === 'right') {
    const width = Math.max(SMALLEST_SIDE, displayW + outwards * by.x);
    return { ...layout, displayW: width, offsetX: offsetX + (outwards * (width - displayW)) / 2 };
  }
  const height = Math.max(SMALLEST_SIDE, displayH + outwards * by.y);
  return { ...layout, displayH: height, offsetY: offsetY + (outwards * (height - displayH)) / 2 };
}

/** The start of a gesture on the picture, or on one of its edges. */
export interface Press {
  layout: CropLayout;
  edge?: Edge;
  points: Point[];
}

/** Returns the layout after the pointers have moved. One pointer moves the picture, and two scale it. */
export function followPointers({ layout, edge, points }: Press, now: Point[]): CropLayout {
  const [first, second] = points;
  const [firstNow, secondNow] = now;
  if (!first || !firstNow) return layout;
  if (second && secondNow) return scaleImage(layout, distance(firstNow, secondNow) / distance(first, second));
  const by = { x: firstNow.x - first.x, y: firstNow.y - first.y };
  return edge ? stretchImage(layout, edge, by) : panImage(layout, by);
}

const distance = (one: Point, other: Point) => Math.max(1, Math.hypot(one.x - other.x, one.y - other.y));

/** Returns the part inside the window, in the picture's own pixels. Undefined if there is none. */
export function visiblePart(layout: CropLayout, natural: Size): Rect | undefined {
  const { cropW, cropH, displayW, displayH, offsetX, offsetY } = layout;
  const across = visibleSpan(cropW, displayW, offsetX, natural.width);
  const down = visibleSpan(cropH, displayH, offsetY, natural.height);
  if (across.length <= 0 || down.length <= 0) return undefined;
  return { left: across.start, top: down.start, width: across.length, height: down.length };
}

function visibleSpan(window: number, displayed: number, offset: number, natural: number) {
  const start = (window - displayed) / 2 + offset;
  const scale = Math.max(1, natural) / displayed;
  const from = Math.max(0, start);
  const to = Math.min(window, start + displayed);
  return { start: (from - start) * scale, length: (to - from) * scale };
}

export interface OutputBounds {
  /** The exact size of the file, whatever the aspect ratio of the part. */
  targetSize?: Size;
  /** The longest side of the file. Smaller pictures are never enlarged. */
  targetMaxEdge?: number;
}

const wholePixels = ({ width, height }: Size, scale = 1): Size => ({
  width: Math.max(1, Math.round(width * scale)),
  height: Math.max(1, Math.round(height * scale)),
});

export function outputSize(part: Size, { targetSize, targetMaxEdge = 0 }: OutputBounds): Size {
  if (targetSize && targetSize.width > 0 && targetSize.height > 0) return wholePixels(targetSize);
  const size = wholePixels(part);
  const longest = Math.max(size.width, size.height);
  return targetMaxEdge > 0 && longest > targetMaxEdge ? wholePixels(size, targetMaxEdge / longest) : size;
}
