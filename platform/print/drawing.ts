/*
 * Builds a complete SVG sheet as a string: background, edge pattern, words, logo and QR code, in
 * that order from back to front. drawPaper passes the words to drawTitle or, if there is a menu,
 * to drawMenu. Both ask logoBox and codeBox which areas are occupied, and drawLogo and drawCode
 * use the same boxes, so text and images agree on positions. Menu text is broken into lines,
 * grouped and placed in columns at decreasing sizes until it fits. If it never does, undefined
 * travels back to the caller.
 */
import { codificaQr, MARGINE_QR } from '../../src/ui/qr/qrCode';
import type { PrintFormat } from '../../src/print/printFormats';
import type { Look } from './look';

/** Draws a sheet at its exact size. It uses vectors, which stay sharp in any print size. */

interface PrintedDish {
  name: string;
  price: string;
  description: string;
}

export interface PrintedCategory {
  name: string;
  dishes: PrintedDish[];
}

interface Paper {
  format: PrintFormat;
  look: Look;
  effects: readonly string[];
  title: string;
  /** The text to print. */
  message?: string;
  /** Text that is printed large, like a logo. */
  textLogo?: string;
  /** The logo as a data URL. */
  logo?: string;
  menu?: PrintedCategory[];
  code?: { text: string; position: string };
}

/**
 * One pass replaces each sign with its numeric reference, so "&" becomes "&#38;" and isn't escaped
 * again. Text that comes from guests' or venues' input has to go through here before it enters the
 * markup.
 */
const escape = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const INK = '#26231f';
/** Returns the brightness of a colour, from 0 (black) to 255 (white). */
function lightness(color: string): number {
  // Colours need six digits. For #26231f the parts are 38, 35 and 31, which gives about 35. A
  // short form such as #fff would be read as a single pair, with 0 for the others.
  const [red = 0, green = 0, blue = 0] = (color.match(/[0-9a-f]{2}/gi) ?? []).map((part) =>
    parseInt(part, 16),
  );
  return red * 0.3 + green * 0.59 + blue * 0.11;
}

/** Text needs a dark colour, so light ones are only used for the pattern. */
const forWords = (color: string) => (lightness(color) > 130 ? INK : color);

const SERIF = "Georgia, 'Times New Roman', serif";

interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Returns undefined if the menu doesn't fit on the sheet in a readable size. */
export function drawPaper(paper: Paper): string | undefined {
  const { format, look, effects } = paper;
  const { widthPx: width, heightPx: height } = format;
  // A light colour becomes the background, in whatever order the colours were named.
  const ground = look.colors.find((color) => lightness(color) > 200) ?? '#f7f1e4';
  // The background is left out, so a look with one light colour still gets the default green as
  // its main colour. With only one other colour, the accent is the same as the main one.
  const [main = '#2f7d4f', accent = main] = look.colors.filter((color) => color !== ground);
  // Draw the words first: if the menu doesn't fit, the rest of the sheet isn't needed.
  const words = paper.menu ? drawMenu(paper, paper.menu, forWords(main)) : drawTitle(paper, forWords(main));
  if (words === undefined) return undefined;
  const isLight = effects.includes('pastel') || effects.includes('watercolor');
  // Both factors can apply: high contrast with pastel gives 1.4 × 0.6 = 0.84 times the look's
  // contrast. The result may exceed 1, so it is capped where it becomes an opacity.
  const strength = look.contrast * (effects.includes('high_contrast') ? 1.4 : 1) * (isLight ? 0.6 : 1);
  const blur = effects.includes('soft_blur') || effects.includes('watercolor') ? 'filter="url(#soft)"' : '';
  const tint = effects.includes('vintage')
    ? '<rect width="100%" height="100%" fill="#b08850" opacity=".14"/>'
    : '';
  const grain = effects.includes('paper_texture')
    ? '<rect width="100%" height="100%" filter="url(#grain)"/>'
    : '';
  const clip = format.isRound ? 'clip-path="circle(50%)"' : '';
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" ${clip}>
<defs>
<linearGradient id="fade" x1="0" y1="0" x2="1" y2="1"><stop stop-color="${ground}"/><stop offset="1" stop-color="${main}" stop-opacity="${effects.includes('gradients') ? 0.35 : 0.08}"/></linearGradient>
<linearGradient id="metal" gradientUnits="userSpaceOnUse" x2="60" y2="40" spreadMethod="reflect"><stop stop-color="${accent}"/><stop offset=".8" stop-color="${accent}"/><stop offset="1" stop-color="#fff"/></linearGradient>
<filter id="soft"><feGaussianBlur stdDeviation="${4 * look.scale}"/></filter>
<filter id="grain" x="0" y="0" width="1" height="1"><feTurbulence type="fractalNoise" baseFrequency=".35" numOctaves="3"/><feColorMatrix values="0 0 0 0 .4 0 0 0 0 .33 0 0 0 0 .25 0 0 0 .3 0"/></filter>
</defs>
<rect width="100%" height="100%" fill="#fff"/><rect width="100%" height="100%" fill="url(#fade)"/>${grain}
<g ${blur} opacity="${Math.min(1, strength)}">${drawPattern(format, look, main, effects.includes('metallic') ? 'url(#metal)' : accent)}</g>
${tint}${words}${drawLogo(paper)}${drawCode(paper)}
</svg>`;
}

/** Draws the pattern along the edges, so that the middle stays free for text. */
function drawPattern(
  { widthPx, heightPx, isRound: isRoundPaper }: PrintFormat,
  look: Look,
  main: string,
  accent: string,
): string {
  // On a sheet of 800 × 600 at scale 1, the step is 42. The minimum of 24 limits how many marks a
  // small sheet gets.
  const step = Math.max(24, Math.min(widthPx, heightPx) * 0.07 * look.scale);
  const marks: string[] = [];
  for (let row = 0; row * step < heightPx + step; row += 1) {
    for (let column = 0; column * step < widthPx + step; column += 1) {
      const x = column * step;
      const y = row * step;
      // This is the distance to the nearest edge, or to the rim of a round sheet. It is negative
      // outside the sheet, so marks there are kept and the pattern runs over the border instead of
      // stopping short of it.
      const edge = isRoundPaper
        ? widthPx / 2 - Math.hypot(x - widthPx / 2, y - heightPx / 2)
        : Math.min(x, y, widthPx - x, heightPx - y);
      if (edge > step * 1.6) continue;
      const color = (row + column) % 3 === 0 ? accent : main;
      // A mixed pattern alternates circles and squares like a chessboard.
      const isRound = look.shape === 'circles' || (look.shape === 'mixed' && (row + column) % 2 === 0);
      const size = step * 0.36;
      marks.push(
        isRound
          ? `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="${size.toFixed(1)}" fill="none" stroke="${color}" stroke-width="${(size * 0.3).toFixed(1)}"/>`
          : `<rect x="${(x - size).toFixed(1)}" y="${(y - size).toFixed(1)}" width="${(size * 2).toFixed(1)}" height="${(size * 2).toFixed(1)}" fill="${color}" opacity=".7"/>`,
      );
    }
  }
  return marks.join('');
}

/** The width of a letter, relative to its size. It is a little more than the widest common font needs. */
const LETTER = 0.56;

/** How many letters fit on a line of the message. */
const MESSAGE_LETTERS = 20;

/**
 * Here y is the middle of the line, unlike in the price list, where it is the baseline. The white
 * outline is painted beneath the letters and keeps them readable on the pattern.
 */
const drawHeading = (words: string, x: number, y: number, size: number, color: string) =>
  `<text x="${x}" y="${y}" text-anchor="middle" dominant-baseline="middle" font-family="${SERIF}" font-size="${size.toFixed(1)}" font-weight="700" fill="${color}" paint-order="stroke" stroke="#fff" stroke-width="${(size * 0.12).toFixed(1)}">${escape(words)}</text>`;

/** Draws the name and the message, in the middle or in the larger space above or below the QR code. */
function drawTitle(paper: Paper, color: string): string {
  const { widthPx, heightPx, isRound } = paper.format;
  const lines = [paper.textLogo ?? paper.title, ...wrap(paper.message ?? '', MESSAGE_LETTERS)];
  const longest = Math.max(...lines.map(({ length }) => length));
  const drawLines = (middle: number, size: number) =>
    lines
      .map((line, index) => {
        // The block is centred on the middle: three lines of size 20 are placed at -26, 0 and +26.
        const y = middle + (index - (lines.length - 1) / 2) * size * 1.3;
        return drawHeading(line, widthPx / 2, y, size, color);
      })
      .join('');
  const code = codeBox(paper);
  const inBand = (top: number, bottom: number) => {
    const y = (top + bottom) / 2;
    // On a round sheet, the free width is the chord at this height. With a diameter of 600 and y
    // at 150, it is about 520.
    const free = isRound ? 2 * Math.sqrt((widthPx / 2) ** 2 - (y - heightPx / 2) ** 2) : widthPx;
    // The smallest limit wins: the height shared by the lines, 16% of the sheet, or the width for
    // the longest line. Counting at least 4 in the width keeps a very short name from becoming
    // huge.
    const size = Math.min(
      ((bottom - top) * 0.6) / (lines.length + 1),
      heightPx * 0.16,
      (free * 0.7) / Math.max(4, longest * LETTER),
    );
    return { y, size };
  };
  const whole = inBand(0, heightPx);
  const reachOf = (size: number) => (longest * LETTER * size) / 2;
  const heightOf = (size: number) => size * lines.length;
  const reach = reachOf(whole.size);
  // The test allows the full text height above and below the middle, not half of it, which leaves
  // some distance to the code.
  const isCovered =
    code &&
    code.y < whole.y + heightOf(whole.size) &&
    code.y + code.height > whole.y - heightOf(whole.size) &&
    code.x < widthPx / 2 + reach &&
    code.x + code.width > widthPx / 2 - reach;
  const above = code?.y ?? 0;
  const below = code ? code.y + code.height : 0;
  // A code of 114 in the centre of a 900 square leaves 393 on both sides. Such a tie goes to the
  // space below.
  const { y, size } = !isCovered
    ? whole
    : above > heightPx - below
      ? inBand(0, above)
      : inBand(below, heightPx);
  const logo = logoBox(paper);
  // The text is centred and the logo is on the right, so the room is measured from the middle of
  // the sheet to the logo's left side. The reach grows in proportion to the size: a reach of 300
  // with room for 200 turns size 60 into 40.
  const room = logo ? logo.x - widthPx / 2 : widthPx;
  if (!logo || y - heightOf(size) > logo.y + logo.height || reachOf(size) < room) return drawLines(y, size);
  // The logo already contains the venue's name.
  return paper.textLogo || paper.message ? drawLines(y, (size * room) / reachOf(size)) : '';
}

/** Returns how far a corner element is from the edge. It is further on round sheets, which have no corners. */
const cornerGap = ({ widthPx, heightPx, isRound }: PrintFormat) =>
  Math.min(widthPx, heightPx) * (isRound ? 0.16 : 0.05);

function logoBox({ logo, format }: Paper): Box | undefined {
  if (!logo) return undefined;
  const side = Math.min(format.widthPx, format.heightPx) * 0.14;
  const gap = cornerGap(format);
  return { x: format.widthPx - side - gap, y: gap, width: side, height: side };
}

function drawLogo(paper: Paper): string {
  const box = logoBox(paper);
  return box
    ? `<image href="${paper.logo}" x="${box.x}" y="${box.y}" width="${box.width}" height="${box.height}"/>`
    : '';
}

/** 30 mm, or a third of the sheet if that is less. Smaller QR codes can't be scanned from a chair. */
const CODE_SIDE = 114;

function codeBox(paper: Paper): Box | undefined {
  const { code, format } = paper;
  if (!code) return undefined;
  const { widthPx, heightPx } = format;
  const side = Math.min(CODE_SIDE, Math.min(widthPx, heightPx) / 3);
  const gap = cornerGap(format);
  // A position that names neither end of a side puts the code in the middle of it.
  const place = (length: number, first: boolean, last: boolean) =>
    first ? gap : last ? length - side - gap : (length - side) / 2;
  const x = place(widthPx, code.position.endsWith('left'), code.position.endsWith('right'));
  const y = place(heightPx, code.position.startsWith('top'), code.position.startsWith('bottom'));
  // The logo has the same corner, so the code moves below it. On a sheet of 600 × 800, the logo
  // ends at 30 + 84 and the code starts at 129.
  const logo = code.position === 'top_right' ? logoBox(paper) : undefined;
  return { x, y: logo ? logo.y + logo.height + gap / 2 : y, width: side, height: side };
}

function drawCode(paper: Paper): string {
  const box = codeBox(paper);
  if (!box || !paper.code) return '';
  const modules = codificaQr(paper.code.text);
  // The count includes the empty margin on both sides, so the margin lies inside the box and the
  // code can't grow beyond the area that the text avoids.
  const count = modules.length + 2 * MARGINE_QR;
  const squares = modules.flatMap((row, line) =>
    row.map((dark, column) => (dark ? `M${column + MARGINE_QR} ${line + MARGINE_QR}h1v1h-1z` : '')),
  );
  return `<g transform="translate(${box.x} ${box.y}) scale(${box.width / count})" shape-rendering="crispEdges"><rect width="${count}" height="${count}" fill="#fff"/><path d="${squares.join('')}"/></g>`;
}

// ── Price list ──────────────────────────────────────────────────────────────────────────────────────

interface Line {
  text: string;
  price?: string;
  kind: 'category' | 'dish' | 'note';
  /** True if it has to be in the same column as the next line. */
  isHeld: boolean;
}

/** Relative to the size of the text. */
const HEIGHTS = { category: 2.3, dish: 1.45, note: 1.1 };
const SIZES = { category: 1.35, dish: 1, note: 0.8 };

function wrap(text: string, letters: number): string[] {
  const lines: string[] = [];
  // Words that are too long are cut: with 20 letters, a word of 45 becomes 20, 20 and 5. An empty
  // text yields no lines.
  const parts = text.split(/\s+/).flatMap((word) => word.match(new RegExp(`.{1,${letters}}`, 'gu')) ?? []);
  for (const word of parts) {
    const last = lines.at(-1);
    if (last !== undefined && last.length + 1 + word.length <= letters)
      lines[lines.length - 1] = `${last} ${word}`;
    else lines.push(word);
  }
  return lines;
}

function linesOf(menu: readonly PrintedCategory[], width: number, size: number): Line[] {
  // In a column of 300, a dish name of size 10 has room for 53 letters. A price of 7 letters takes
  // 9 of them, with the gap, and leaves 44. At least 6 are always assumed, so that narrow columns
  // still get lines.
  const lettersOf = (kind: Line['kind'], taken = 0) =>
    Math.max(6, Math.floor(width / (size * SIZES[kind] * LETTER)) - taken);
  // A category heading is held to its first dish, and a dish to all of its lines. A heading, a
  // name and one note therefore form a single group that no column break can separate.
  return menu.flatMap(({ name, dishes }) => [
    ...wrap(name, lettersOf('category')).map((text): Line => ({ kind: 'category', text, isHeld: true })),
    ...dishes.flatMap((dish) => {
      const names = wrap(dish.name, lettersOf('dish', dish.price.length + 2));
      const notes = wrap(dish.description, lettersOf('note'));
      return [
        ...names.map((text, index): Line => ({
          kind: 'dish',
          text,
          isHeld: index < names.length - 1 || notes.length > 0,
          ...(index === 0 && { price: dish.price }),
        })),
        ...notes.map((text, index): Line => ({ kind: 'note', text, isHeld: index < notes.length - 1 })),
      ];
    }),
  ]);
}

/** Fills the columns from the left, around the areas that are taken. Returns undefined if the text is too large. */
function placeInColumns(
  lines: readonly Line[],
  size: number,
  columns: readonly Box[],
  taken: readonly Box[],
) {
  const placed: { line: Line; column: Box; y: number }[] = [];
  let index = 0;
  let left = [...columns];
  let y = left[0]?.y ?? 0;
  // Each pass places a group, moves below an obstacle or drops a column, so the loop ends. A group
  // that is taller than every column uses them all up and yields undefined.
  while (index < lines.length) {
    // If no line from here on is free to end a group, findIndex gives -1 and the sum is 0. The
    // group then runs to the last line, as with a final category that has no dishes.
    const end = lines.findIndex((line, at) => at >= index && !line.isHeld) + 1 || lines.length;
    const group = lines.slice(index, end);
    const needs = group.reduce((sum, { kind }) => sum + HEIGHTS[kind] * size, 0);
    const [column] = left;
    if (!column) return undefined;
    // The extra 0.4 of the size leaves room for letters that reach below the last baseline.
    const inTheWay = taken.find(
      (box) =>
        box.x < column.x + column.width &&
        box.x + box.width > column.x &&
        box.y < y + needs + size * 0.4 &&
        box.y + box.height > y,
    );
    if (inTheWay) {
      // Only the position changes here. The next pass tests the same group again, since another
      // box or the end of the column may follow.
      y = inTheWay.y + inTheWay.height;
    } else if (y + needs > column.y + column.height) {
      left = left.slice(1);
      y = left[0]?.y ?? 0;
    } else {
      for (const line of group) {
        // The height is added first, because y is the baseline of the line and not its top.
        y += HEIGHTS[line.kind] * size;
        placed.push({ line, column, y });
      }
      index = end;
    }
  }
  return placed;
}

const LARGEST_TEXT = 22;
/** 8 pt, because smaller text can't be read by candlelight. */
const SMALLEST_TEXT = 10.5;

function drawMenu(paper: Paper, menu: PrintedCategory[], color: string): string | undefined {
  const { widthPx, heightPx, panels } = paper.format;
  const words = paper.message ?? paper.textLogo ?? paper.title;
  const margin = Math.min(widthPx, heightPx) * 0.09;
  // Don't print any text across a fold.
  const panel = widthPx / (panels ?? 1);
  // The heading is centred on the middle panel, or on the one left of the fold if their number is
  // even: the second of three, the first of two.
  const headX = panel * (Math.floor(((panels ?? 1) - 1) / 2) + 0.5);
  const headSize = Math.min(panel * 0.09, 44, (panel - 2 * margin) / (words.length * LETTER));
  const top = margin + headSize * 1.8;
  const taken = [logoBox(paper), codeBox(paper)].filter((box) => box !== undefined);
  const edge = panels ? margin * 0.6 : margin;
  const gap = margin * 0.5;
  const columnsOf = (count: number): Box[] => {
    const width = (panel - 2 * edge - (count - 1) * gap) / count;
    // Columns are numbered panel by panel. With three panels of two columns, index 3 is the second
    // column of the second panel.
    return Array.from({ length: count * (panels ?? 1) }, (_, index) => ({
      x: Math.floor(index / count) * panel + edge + (index % count) * (width + gap),
      y: top,
      width,
      height: heightPx - top - margin * 0.8,
    }));
  };
  const plans = [];
  for (const count of panels ? [1, 2] : [1, 2, 3, 4]) {
    const columns = columnsOf(count);
    // Sizes are tried from large to small, so the first that fits is the best for this number of
    // columns. Lines are wrapped again each time, because the letters per line depend on the size.
    for (let size = LARGEST_TEXT; size >= SMALLEST_TEXT; size -= 0.5) {
      const placed = placeInColumns(linesOf(menu, columns[0]?.width ?? 0, size), size, columns, taken);
      if (!placed) continue;
      plans.push({ placed, size });
      break;
    }
  }
  // The plan with the largest text wins. Sorting is stable, so a tie goes to the plan with fewer
  // columns.
  const plan = plans.toSorted((one, other) => other.size - one.size)[0];
  if (!plan) return undefined;
  const inset = margin * 0.4;
  // This nearly opaque white area covers the pattern beneath the text.
  const ground = `<rect x="${inset}" y="${inset}" width="${widthPx - 2 * inset}" height="${heightPx - 2 * inset}" rx="8" fill="#fff" opacity=".9"/>`;
  const texts = plan.placed.map(({ line, column, y }) => {
    const style =
      line.kind === 'category'
        ? `font-weight="700" fill="${color}"`
        : `fill="${line.kind === 'note' ? '#5d564d' : INK}"`;
    // The price ends at the right side of the column, in the space that linesOf has kept free. An
    // empty price draws nothing.
    const price = line.price
      ? `<text x="${(column.x + column.width).toFixed(1)}" y="${y.toFixed(1)}" text-anchor="end" font-size="${plan.size}" fill="${INK}">${escape(line.price)}</text>`
      : '';
    return `<text x="${column.x.toFixed(1)}" y="${y.toFixed(1)}" font-size="${(plan.size * SIZES[line.kind]).toFixed(2)}" ${style}>${escape(line.text)}</text>${price}`;
  });
  return `${ground}${drawHeading(words, headX, margin + headSize * 0.6, headSize, color)}<g font-family="${SERIF}">${texts.join('')}</g>`;
}
