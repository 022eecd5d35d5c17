/*
 * Checks the crop geometry with plain numbers, without a page or a real picture. Where a layout is
 * needed, a photo of 4000×3000 is fitted into a window within a 480×300 box, then moved, scaled or
 * stretched. The expected values are the part left inside the window, the size of the file, or the
 * positions of the photo's edges.
 */
import { describe, expect, it } from 'vitest';
import {
  cropWindow,
  fitImage,
  followPointers,
  outputSize,
  panImage,
  scaleImage,
  stretchImage,
  visiblePart,
  type CropLayout,
  type Edge,
} from './imageCrop';

const BOX = { width: 480, height: 300 };
const PHOTO = { width: 4000, height: 3000 };
/**
 * About 4.29, which is wider than the box at 1.6. The window then takes the full width, and its
 * height is 480 / 4.29 = 112.
 */
const BUTTON = 1200 / 280;

/**
 * With the ratio 1, the window is 300×300 and the photo 300×225. With `BUTTON`, the photo is only
 * about 149×112 in a window of 480×112.
 */
const fitted = (proportion: number, natural = PHOTO) => fitImage(cropWindow(BOX, proportion), natural);
/**
 * Measured from the window's centre, like the offsets. A centred photo 300 wide has its left edge
 * at -150.
 */
const edges = ({ displayW, displayH, offsetX, offsetY }: CropLayout): Record<Edge, number> => ({
  left: offsetX - displayW / 2,
  right: offsetX + displayW / 2,
  top: offsetY - displayH / 2,
  bottom: offsetY + displayH / 2,
});

describe('the crop window', () => {
  // The ratio 1000 is clamped to 20, so the last height is 480 / 20 = 24.
  it.each([
    ['wide', BUTTON, 480, 112],
    ['square', 1, 300, 300],
    ['far too wide', 1000, 480, 24],
  ])('fills the available space if it is %s', (_, proportion, cropW, cropH) => {
    expect(cropWindow(BOX, proportion)).toEqual({ cropW, cropH });
  });
});

describe('the stored picture', () => {
  it('is at first the whole photo, reduced to the size that its place needs', () => {
    const part = visiblePart(fitted(BUTTON), PHOTO)!;
    expect(outputSize(part, {})).toEqual(PHOTO);
    expect(outputSize(part, { targetMaxEdge: 1200 })).toEqual({ width: 1200, height: 900 });
  });

  it('is the part inside the window once the photo covers it, without distortion', () => {
    // The factor is about 3.21, which makes the photo 480×360. The window shows 112 of these 360,
    // or about 933 of the 3000 original pixels.
    const covering = scaleImage(fitted(BUTTON), 480 / fitted(BUTTON).displayW);
    const part = visiblePart(covering, PHOTO)!;
    expect(part.width).toBeCloseTo(4000);
    expect(part.height).toBeCloseTo(4000 / BUTTON);
    expect(outputSize(part, { targetMaxEdge: 1200 })).toEqual({ width: 1200, height: 280 });
  });

  it('is not distorted if the photo was stretched on the screen', () => {
    // The photo grows from 400 to 800 wide while its left edge stays at the window's. The window
    // then shows half of it, 2000 of 4000 pixels.
    const wide = stretchImage(fitted(4 / 3), 'right', { x: 400, y: 0 });
    const part = visiblePart(wide, PHOTO)!;
    expect(part).toMatchObject({ left: 0, width: 2000, height: 3000 });
  });

  it('is never enlarged, unless an exact size is requested', () => {
    const small = { width: 600, height: 140 };
    expect(outputSize(small, { targetMaxEdge: 1200 })).toEqual(small);
    const exact = { width: 1920, height: 1080 };
    // The exact size wins over the limit of 800.
    expect(outputSize(small, { targetSize: exact, targetMaxEdge: 800 })).toEqual(exact);
  });

  it('is undefined if the photo was moved out of the window', () => {
    // Photo and window are both 300 wide, so after a move by 301 they no longer overlap.
    expect(visiblePart(panImage(fitted(1), { x: 301, y: 0 }), PHOTO)).toBeUndefined();
  });
});

describe('gestures on the photo', () => {
  it.each<[Edge, Edge]>([
    ['right', 'left'],
    ['left', 'right'],
    ['bottom', 'top'],
    ['top', 'bottom'],
  ])('move its %s edge and keep the %s one in place', (edge, opposite) => {
    const before = fitted(1);
    // The same movement serves all four edges: it enlarges the photo at the right and bottom, and
    // shrinks it at the left and top.
    const after = stretchImage(before, edge, { x: 50, y: 50 });
    expect(edges(after)[opposite]).toBeCloseTo(edges(before)[opposite]);
    expect(edges(after)[edge]).toBeCloseTo(edges(before)[edge] + 50);

    // The width stops at 32. The offset must follow the real change of -268, not the requested
    // -1000, or the left edge would move.
    const least = stretchImage(before, 'right', { x: -1000, y: 0 });
    expect(least.displayW).toBe(32);
    expect(edges(least).left).toBeCloseTo(edges(before).left);
  });

  it('move it with one finger and scale it with two', () => {
    const layout = fitted(1);
    const points = [
      { x: 0, y: 0 },
      { x: 100, y: 0 },
    ];
    const moved = followPointers({ layout, points: points.slice(0, 1) }, [{ x: 7, y: -3 }]);
    expect(moved).toEqual({ ...layout, offsetX: 7, offsetY: -3 });
    // The distance grows from 100 to 200, so the factor is 2. The photo scales around its own
    // centre, so the offsets stay.
    const pinched = followPointers({ layout, points }, [
      { x: -50, y: 0 },
      { x: 150, y: 0 },
    ]);
    expect(pinched).toEqual({ ...layout, displayW: layout.displayW * 2, displayH: layout.displayH * 2 });
  });
});
