import { fontOf, tablesOf } from './fontTables.ts';

/**
 * The family cuts its arrows and the like out of a filled square. Beside the line drawings, and on every dish of a
 * menu, those are the loudest things on the page: here the square goes and the sign stays, a little larger.
 */

const GROWTH = 1.35;
/** On each side of a sign, as narrow ones would else stand far from their words. An em has 2048 parts. */
const MARGIN = 120;

interface Point {
  x: number;
  y: number;
  isOnCurve: boolean;
}

const ON_CURVE = 1;
const REPEATED = 8;

/** The outline's contours, each a list of points. */
function readContours(glyph: Buffer): Point[][] {
  const count = glyph.readInt16BE(0);
  const ends = Array.from({ length: count }, (_, at) => glyph.readUInt16BE(10 + 2 * at));
  const points = (ends.at(-1) ?? -1) + 1;
  let at = 10 + 2 * count;
  at += 2 + glyph.readUInt16BE(at);

  const flags: number[] = [];
  while (flags.length < points) {
    const flag = glyph.readUInt8(at++);
    flags.push(flag);
    if (flag & REPEATED) flags.push(...Array<number>(glyph.readUInt8(at++)).fill(flag));
  }
  /** Each place is told from the one before, in one byte with a sign of its own, in two, or not at all. */
  const readPlaces = (isShort: number, isSame: number) => {
    let place = 0;
    return flags.map((flag) => {
      if (flag & isShort) place += flag & isSame ? glyph.readUInt8(at++) : -glyph.readUInt8(at++);
      else if (!(flag & isSame)) {
        place += glyph.readInt16BE(at);
        at += 2;
      }
      return place;
    });
  };
  const xs = readPlaces(2, 16);
  const ys = readPlaces(4, 32);
  const all = flags.map((flag, index) => ({
    x: xs[index] ?? 0,
    y: ys[index] ?? 0,
    isOnCurve: Boolean(flag & ON_CURVE),
  }));
  return ends.map((end, index) => all.slice(index ? (ends[index - 1] ?? 0) + 1 : 0, end + 1));
}

const boxOf = (points: Point[]) => {
  const [xs, ys] = [points.map(({ x }) => x), points.map(({ y }) => y)];
  return [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)] as const;
};

function writeGlyph(contours: Point[][]): Buffer {
  const points = contours.flat();
  const box = boxOf(points);
  let end = -1;
  const ends = contours.map(({ length }) => (end += length));
  const steps = (key: 'x' | 'y') => points.map((point, at) => point[key] - (points[at - 1]?.[key] ?? 0));
  const numbers = [contours.length, ...box, ...ends, 0];
  const places = [...steps('x'), ...steps('y')];
  const glyph = Buffer.alloc((2 * numbers.length + points.length + 2 * places.length + 3) & ~3);
  numbers.forEach((number, at) => glyph.writeInt16BE(number, 2 * at));
  let at = 2 * numbers.length;
  for (const { isOnCurve } of points) at = glyph.writeUInt8(isOnCurve ? ON_CURVE : 0, at);
  for (const place of places) at = glyph.writeInt16BE(place, at);
  return glyph;
}

function withoutSquare(glyph: Buffer): Buffer {
  if (glyph.length === 0 || glyph.readInt16BE(0) < 2) return glyph;
  const contours = readContours(glyph);
  const size = (contour: Point[]) => {
    const [left, bottom, right, top] = boxOf(contour);
    return (right - left) * (top - bottom);
  };
  const square = contours.reduce((largest, contour) => (size(contour) > size(largest) ? contour : largest));
  const [left, bottom, right, top] = boxOf(square);
  const grow = (place: number, middle: number) => Math.round(middle + (place - middle) * GROWTH);
  return writeGlyph(
    contours
      .filter((contour) => contour !== square)
      .map((contour) =>
        contour.map((point) => ({
          ...point,
          x: grow(point.x, (left + right) / 2),
          y: grow(point.y, (bottom + top) / 2),
        })),
      ),
  );
}

/** The same font, uncompressed as it comes. All its glyphs must be such signs. */
export function withPlainSigns(font: Buffer): Buffer {
  const tables = tablesOf(font);
  const [head, line, places, outlines] = ['head', 'hhea', 'loca', 'glyf'].map((name) => tables.get(name));
  if (!head || !line || !places || !outlines) return font;
  const isLong = head.readInt16BE(50) === 1;
  const starts = Array.from({ length: places.length / (isLong ? 4 : 2) }, (_, at) =>
    isLong ? places.readUInt32BE(4 * at) : 2 * places.readUInt16BE(2 * at),
  );
  const glyphs = starts.slice(1).map((end, at) => withoutSquare(outlines.subarray(starts[at], end)));

  const newPlaces = Buffer.alloc(4 * starts.length);
  const widths = Buffer.alloc(4 * glyphs.length);
  let start = 0;
  glyphs.forEach((glyph, at) => {
    newPlaces.writeUInt32BE((start += glyph.length), 4 * (at + 1));
    const [left, right] = glyph.length > 0 ? [glyph.readInt16BE(2), glyph.readInt16BE(6)] : [0, 0];
    widths.writeUInt16BE(right - left + 2 * MARGIN, 4 * at);
    widths.writeInt16BE(MARGIN, 4 * at + 2);
  });
  const newHead = Buffer.from(head);
  newHead.writeInt16BE(1, 50);
  const newLine = Buffer.from(line);
  newLine.writeUInt16BE(glyphs.length, 34);
  return fontOf(
    tables
      .set('head', newHead)
      .set('hhea', newLine)
      .set('hmtx', widths)
      .set('loca', newPlaces)
      .set('glyf', Buffer.concat(glyphs)),
  );
}
