import { codificaQr, MARGINE_QR } from '../../src/ui/qr/qrCode';
import type { PrintFormat } from '../../src/print/printFormats';
import type { Look } from './look';

/** Draws a paper at its exact size. Vectors stay sharp however large they are printed. */

export interface PrintedDish {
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
  /** Drawn large, in the style of a logo. */
  textLogo?: string;
  /** As a data address. */
  logo?: string;
  menu?: PrintedCategory[];
  code?: { text: string; position: string };
}

const escape = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const INK = '#26231f';
/** Words need a dark colour; a light one stays for the pattern. */
function forWords(color: string): string {
  const [red = 0, green = 0, blue = 0] = (color.match(/[0-9a-f]{2}/gi) ?? []).map((part) =>
    parseInt(part, 16),
  );
  return red * 0.3 + green * 0.59 + blue * 0.11 > 130 ? INK : color;
}

const SERIF = "Georgia, 'Times New Roman', serif";

export function drawPaper(paper: Paper): string {
  const { format, look, effects } = paper;
  const { widthPx: width, heightPx: height } = format;
  const [main = '#2f7d4f', ground = '#ffffff', accent = main] = look.colors;
  const isLight = effects.includes('pastel') || effects.includes('watercolor');
  const strength = look.contrast * (effects.includes('high_contrast') ? 1.4 : 1) * (isLight ? 0.6 : 1);
  const blur = effects.includes('soft_blur') || effects.includes('watercolor') ? 'filter="url(#soft)"' : '';
  const tint = effects.includes('vintage')
    ? '<rect width="100%" height="100%" fill="#b08850" opacity=".14"/>'
    : '';
  const clip = format.isRound ? 'clip-path="circle(50%)"' : '';
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" ${clip}>
<defs>
<linearGradient id="fade" x1="0" y1="0" x2="1" y2="1"><stop stop-color="${ground}"/><stop offset="1" stop-color="${main}" stop-opacity="${effects.includes('gradients') ? 0.35 : 0.08}"/></linearGradient>
<filter id="soft"><feGaussianBlur stdDeviation="${4 * look.scale}"/></filter>
</defs>
<rect width="100%" height="100%" fill="#fff"/><rect width="100%" height="100%" fill="url(#fade)"/>
<g ${blur} opacity="${Math.min(1, strength)}">${drawPattern(format, look, main, accent)}</g>
${tint}${paper.menu ? drawMenu(paper, paper.menu, forWords(main)) : drawTitle(paper, forWords(main))}${drawLogo(paper)}${drawCode(paper)}
</svg>`;
}

/** Along the edges, so that the middle stays free for what is read. */
function drawPattern({ widthPx, heightPx }: PrintFormat, look: Look, main: string, accent: string): string {
  const step = Math.max(24, Math.min(widthPx, heightPx) * 0.07 * look.scale);
  const marks: string[] = [];
  for (let row = 0; row * step < heightPx + step; row += 1) {
    for (let column = 0; column * step < widthPx + step; column += 1) {
      const x = column * step;
      const y = row * step;
      const edge = Math.min(x, y, widthPx - x, heightPx - y);
      if (edge > step * 1.6) continue;
      const color = (row + column) % 3 === 0 ? accent : main;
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

function drawTitle({ format: { widthPx, heightPx }, title, textLogo }: Paper, color: string): string {
  const words = textLogo ?? title;
  const size = Math.min(heightPx * 0.16, (widthPx * 0.7) / Math.max(4, words.length * 0.56));
  return `<text x="${widthPx / 2}" y="${heightPx / 2}" text-anchor="middle" dominant-baseline="middle" font-family="${SERIF}" font-size="${size.toFixed(1)}" font-weight="700" fill="${color}" paint-order="stroke" stroke="#fff" stroke-width="${(size * 0.12).toFixed(1)}">${escape(words)}</text>`;
}

function drawLogo({ logo, format: { widthPx, heightPx } }: Paper): string {
  if (!logo) return '';
  const side = Math.min(widthPx, heightPx) * 0.14;
  return `<image href="${logo}" x="${widthPx - side * 1.3}" y="${side * 0.3}" width="${side}" height="${side}"/>`;
}

/** At least 25 mm wide, or a third of the paper: smaller codes aren't read from a chair. */
const CODE_SIDE = 95;

function drawCode({ code, format: { widthPx, heightPx } }: Paper): string {
  if (!code) return '';
  const modules = codificaQr(code.text);
  const count = modules.length + 2 * MARGINE_QR;
  const side = Math.min(CODE_SIDE * 1.2, Math.min(widthPx, heightPx) / 3);
  const gap = Math.min(widthPx, heightPx) * 0.05;
  const place = (length: number, first: boolean, last: boolean) =>
    first ? gap : last ? length - side - gap : (length - side) / 2;
  const x = place(widthPx, code.position.endsWith('left'), code.position.endsWith('right'));
  const y = place(heightPx, code.position.startsWith('top'), code.position.startsWith('bottom'));
  const squares = modules.flatMap((row, line) =>
    row.map((dark, column) => (dark ? `M${column + MARGINE_QR} ${line + MARGINE_QR}h1v1h-1z` : '')),
  );
  return `<g transform="translate(${x} ${y}) scale(${side / count})" shape-rendering="crispEdges"><rect width="${count}" height="${count}" fill="#fff"/><path d="${squares.join('')}"/></g>`;
}

// ── The price list ──────────────────────────────────────────────────────────────────────────────────

interface Line {
  text: string;
  price?: string;
  kind: 'category' | 'dish' | 'note';
}

/** Sizes are in parts of the text's own. */
const HEIGHTS = { category: 2.3, dish: 1.45, note: 1.1 };
const SIZES = { category: 1.35, dish: 1, note: 0.74 };
/** A letter's width: a little more than the widest common face needs. */
const LETTER = 0.56;

function wrap(text: string, letters: number): string[] {
  const lines: string[] = [];
  for (const word of text.split(/\s+/).filter(Boolean)) {
    const last = lines.at(-1);
    if (last !== undefined && last.length + 1 + word.length <= letters)
      lines[lines.length - 1] = `${last} ${word}`;
    else lines.push(word);
  }
  return lines;
}

function linesOf(menu: readonly PrintedCategory[], width: number, size: number): Line[] {
  const lettersOf = (kind: Line['kind'], taken = 0) =>
    Math.max(6, Math.floor(width / (size * SIZES[kind] * LETTER)) - taken);
  return menu.flatMap(({ name, dishes }) => [
    ...wrap(name, lettersOf('category')).map((text): Line => ({ kind: 'category', text })),
    ...dishes.flatMap((dish) => [
      ...wrap(dish.name, lettersOf('dish', dish.price.length + 2)).map((text, index): Line => ({
        kind: 'dish',
        text,
        ...(index === 0 && { price: dish.price }),
      })),
      ...wrap(dish.description, lettersOf('note')).map((text): Line => ({ kind: 'note', text })),
    ]),
  ]);
}

/** Fills the columns from the left. None, when the text is too large for them. */
function placeInColumns(lines: readonly Line[], size: number, height: number, columns: number) {
  const placed: { line: Line; column: number; y: number }[] = [];
  let column = 0;
  let y = 0;
  for (const [index, line] of lines.entries()) {
    const next = lines[index + 1];
    // A category's name never stands alone at the foot of a column.
    const needs = HEIGHTS[line.kind] + (line.kind === 'category' && next ? HEIGHTS[next.kind] : 0);
    if (y + needs * size > height) {
      column += 1;
      y = 0;
    }
    if (column >= columns) return undefined;
    y += HEIGHTS[line.kind] * size;
    placed.push({ line, column, y });
  }
  return placed;
}

const LARGEST_TEXT = 22;
const SMALLEST_TEXT = 5;

function drawMenu({ format, title, textLogo, code }: Paper, menu: PrintedCategory[], color: string): string {
  const { widthPx, heightPx, panels } = format;
  const margin = Math.min(widthPx, heightPx) * 0.09;
  const headSize = Math.min(widthPx * 0.07, 44);
  const top = margin + headSize * 1.8;
  const foot = code?.position.startsWith('bottom') ? CODE_SIDE * 1.2 : 0;
  const height = heightPx - top - margin - foot;
  const gap = margin * 0.5;
  const plans = [];
  for (const columns of panels ? [panels] : [1, 2, 3, 4]) {
    const width = (widthPx - 2 * margin - (columns - 1) * gap) / columns;
    for (let size = LARGEST_TEXT; size >= SMALLEST_TEXT; size -= 0.5) {
      const placed = placeInColumns(linesOf(menu, width, size), size, height, columns);
      if (!placed) continue;
      plans.push({ placed, size, width });
      break;
    }
  }
  const plan = plans.toSorted((one, other) => other.size - one.size)[0];
  const head = `<text x="${widthPx / 2}" y="${margin + headSize}" text-anchor="middle" font-family="${SERIF}" font-size="${headSize}" font-weight="700" fill="${color}">${escape(textLogo ?? title)}</text>`;
  if (!plan) return head;
  const ground = `<rect x="${margin * 0.6}" y="${margin * 0.6}" width="${widthPx - margin * 1.2}" height="${heightPx - margin * 1.2}" rx="8" fill="#fff" opacity=".9"/>`;
  const texts = plan.placed.map(({ line, column, y }) => {
    const x = margin + column * (plan.width + gap);
    const style =
      line.kind === 'category'
        ? `font-weight="700" fill="${color}"`
        : `fill="${line.kind === 'note' ? '#5d564d' : INK}"`;
    const price = line.price
      ? `<text x="${(x + plan.width).toFixed(1)}" y="${(top + y).toFixed(1)}" text-anchor="end" font-size="${plan.size}" fill="${INK}">${escape(line.price)}</text>`
      : '';
    return `<text x="${x.toFixed(1)}" y="${(top + y).toFixed(1)}" font-size="${(plan.size * SIZES[line.kind]).toFixed(2)}" ${style}>${escape(line.text)}</text>${price}`;
  });
  return `${ground}${head}<g font-family="${SERIF}">${texts.join('')}</g>`;
}
