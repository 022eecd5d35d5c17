/** Random numbers that are the same every time, and the shapes that are drawn with them. */

export interface Spot {
  x: number;
  y: number;
  angle?: number;
  size?: number;
}

/** Draws a part of a picture. */
export type Paint = (brush: Brush) => string;

export class Brush {
  #state: number;

  /** The same name always gives the same picture. */
  constructor(name: string) {
    this.#state = [...name].reduce(
      (sum, letter) => Math.imul(sum ^ letter.charCodeAt(0), 16_777_619),
      2_166_136_261,
    );
  }

  next(): number {
    this.#state = (this.#state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(this.#state ^ (this.#state >>> 15), 1 | this.#state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4_294_967_296;
  }

  between(low: number, high: number): number {
    return low + this.next() * (high - low);
  }

  pick<Item>(items: readonly Item[]): Item {
    return items[Math.floor(this.next() * items.length)] as Item;
  }

  /** Returns random spots within a circle, at some distance from each other if there is enough room. */
  spots(count: number, radius: number, gap = (radius * 1.5) / Math.sqrt(count)): Required<Spot>[] {
    const found: Required<Spot>[] = [];
    const most = count * 40;
    for (let tries = 0; found.length < count && tries < most; tries++) {
      const turn = this.between(0, 2 * Math.PI);
      const away = radius * Math.sqrt(this.next());
      const x = Math.cos(turn) * away;
      const y = Math.sin(turn) * away;
      const room = gap * (1 - tries / most);
      if (found.every((other) => Math.hypot(other.x - x, other.y - y) >= room))
        found.push({ x, y, angle: this.between(0, 360), size: this.between(0.88, 1.12) });
    }
    return found;
  }

  /** Returns a round outline that looks as if it was cut by hand. */
  blob(radius: number, wobble = 0.1, corners = 10): string {
    const points = Array.from({ length: corners }, (_, corner) => {
      const turn = (corner / corners) * 2 * Math.PI;
      const away = radius * this.between(1 - wobble, 1 + wobble);
      return [Math.cos(turn) * away, Math.sin(turn) * away] as const;
    });
    const middles = points.map(([x, y], index) => {
      const [nextX, nextY] = points[(index + 1) % corners] ?? [0, 0];
      return svg`${(x + nextX) / 2} ${(y + nextY) / 2}`;
    });
    const curves = points.map(([x, y], index) => svg`Q${x} ${y} ${middles[index] ?? ''}`);
    return `M${middles.at(-1)}${curves.join('')}Z`;
  }
}

/** A template tag that rounds numbers, to keep the drawings short. */
export const svg = (parts: TemplateStringsArray, ...values: (string | number)[]) =>
  parts.reduce((text, part, index) => {
    const value = values[index - 1] ?? '';
    return text + (typeof value === 'number' ? Math.round(value * 100) / 100 : value) + part;
  });

export const at = ({ x, y, angle = 0, size = 1 }: Spot, painted: string) =>
  svg`<g transform="translate(${x} ${y}) rotate(${angle}) scale(${size})">${painted}</g>`;
