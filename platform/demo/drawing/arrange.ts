import { at, svg, type Brush, type Paint, type Spot } from './brush';
import { lit } from './light';

/** Ways to arrange food: scattered, heaped, fanned out, or in fixed places. */

export interface Food {
  surface: Parameters<typeof lit>[0];
  paint: Paint;
}

export const food = (surface: Food['surface'], paint: Paint | string): Food => ({
  surface,
  paint: typeof paint === 'string' ? () => paint : paint,
});

const layOut = (brush: Brush, { surface, paint }: Food, spots: Spot[]) =>
  lit(surface, ...spots.map((spot) => at(spot, paint(brush))));

/** Pieces next to each other. */
export const strewn =
  (what: Food, count: number, radius = 105, size = 1): Paint =>
  (brush) =>
    layOut(
      brush,
      what,
      brush.spots(count, radius).map((spot) => ({ ...spot, size: spot.size * size })),
    );

/** Pieces on top of each other, higher in the middle. */
export const heaped =
  (what: Food, count: number, radius = 110, size = 1): Paint =>
  (brush) =>
    [1, 0.85, 0.66, 0.42]
      .map((reach) => strewn(what, Math.ceil((count * reach) / 2.9), radius * reach, size)(brush))
      .join('');

/** Slices that overlap along a curve. */
export const fanned =
  (what: Food, count: number, { x = 0, y = 0, step = 30, bow = 26, size = 1, turn = 0 } = {}): Paint =>
  (brush) => {
    const slices = Array.from({ length: count }, (_, index) => {
      const place = index - (count - 1) / 2;
      const bent = { x: place * step, y: (place / count) ** 2 * bow * 4, angle: place * (bow / 3), size };
      return layOut(brush, what, [bent]);
    });
    return at({ x, y, angle: turn }, slices.join(''));
  };

export const placed =
  (what: Food, ...spots: Spot[]): Paint =>
  (brush) =>
    layOut(brush, what, spots);

/** Small bits, such as herbs, pepper, seeds or grated cheese. */
export const sprinkled =
  (colours: string[], count: number, radius = 115, size = 4): Paint =>
  (brush) => {
    const specks = colours.map((colour) => {
      const dots = brush
        .spots(Math.ceil(count / colours.length), radius, 3)
        .map(({ x, y }) => svg`M${x} ${y}l${brush.between(-size, size)} ${brush.between(-size, size)}`);
      return svg`<path d="${dots.join('')}" stroke="${colour}" stroke-width="${size}"/>`;
    });
    return lit('thin', `<g fill="none" stroke-linecap="round">${specks.join('')}</g>`);
  };

/** A sauce under everything else. */
export const pooled =
  (colour: string, radius = 100, spot: Spot = { x: 0, y: 0 }): Paint =>
  (brush) =>
    lit('wet', at(spot, `<path d="${brush.blob(radius, 0.07, 14)}" fill="${colour}"/>`));

/** A smooth cream that keeps its height. */
export const spread =
  (colour: string, radius = 100): Paint =>
  (brush) =>
    lit('creamy', `<path d="${brush.blob(radius, 0.07, 14)}" fill="${colour}"/>`);

/** Oil or lemon juice, through which the plate can be seen. */
export const dressed =
  (colour: string, radius = 118): Paint =>
  (brush) =>
    lit(
      'clear',
      `<path d="${brush.blob(radius, 0.08, 14)}" fill="${colour}" opacity=".55"/><path d="${brush.blob(radius * 0.8, 0.1, 12)}" fill="#fff" opacity=".25"/>`,
    );

/** A broth with drops of fat on it. */
export const soup =
  (colour: string, eyes: string, radius = 156): Paint =>
  (brush) => {
    const drops = brush
      .spots(34, radius * 0.9)
      .map(({ x, y }) => svg`<circle cx="${x}" cy="${y}" r="${brush.between(2, 8)}"/>`);
    return `<circle r="${radius}" fill="${colour}"/><g fill="${eyes}" opacity=".55">${drops.join('')}</g><circle r="${radius}" fill="url(#daylight)"/>`;
  };

/** Combines several things on the same plate. */
export const together =
  (...paints: Paint[]): Paint =>
  (brush) =>
    paints.map((paint) => paint(brush)).join('');
