/*
 * Draws single pieces of food as SVG markup around the origin, so that the dish tables can move,
 * turn, scale and repeat them. A piece is either a fixed string, with the same outline on each
 * use, or a function that asks the brush for sizes, outlines and colours and so can vary. Most go
 * through food together with a surface name, but croissant calls lit itself because its folds need
 * separate light. lit only refers to a filter by id, so finished markup must pass through picture
 * in light.ts, which adds the definitions.
 */
import { food } from './arrange';
import { at, svg, type Paint } from './brush';
import { lit } from './light';

/** Cheese, cured meat, bread and grilled food. */

export const mozzarella = food('plump', (brush) => {
  const toasted = brush.spots(3, 16, 8).map((spot) => at(spot, `<path d="${brush.blob(6, 0.4, 6)}"/>`));
  // The patches must follow the cheese, because SVG paints later elements over earlier ones. The
  // opacity sits on the group, so patches that overlap blend as one and do not get darker where
  // they meet.
  return `<path d="${brush.blob(brush.between(24, 36), 0.2, 9)}" fill="#fff4dd"/><g fill="#d8943f" opacity=".45">${toasted.join('')}</g>`;
});

/**
 * The second path is the knot: two curves that run from -14,-40 to 14,-40 and back, so it closes
 * without a seam.
 */
export const burrata = food(
  'plump',
  '<circle r="60" fill="#fdf8ec"/><path d="M-14-40C-20-58 18-60 14-40 20-30-20-30-14-40Z" fill="#fffdf6"/><path d="M-30-14C-12-30 14-30 32-12" fill="none" stroke="#e6dcc6" stroke-width="4"/>',
);

export const stracciatella = food('wet', (brush) => `<path d="${brush.blob(26, 0.3, 9)}" fill="#fffaf0"/>`);

export const shaving = food('thin', (brush) => {
  const [tall, long] = [brush.between(9, 17), brush.between(24, 36)];
  // The corners are fractions of the two sizes, so the uneven outline keeps its character at any
  // size. With tall 10 and long 30 they are -30,-5, then 18,-10, then 30,3 and -12,10.
  return svg`<path d="M${-long} ${-tall / 2}L${long * 0.6} ${-tall}L${long} ${tall * 0.3}L${-long * 0.4} ${tall}Z" fill="${brush.pick(['#f7e0a0', '#f3d68c', '#fbecbe'])}"/>`;
});

/**
 * The rind repeats the curve from 34,-30 to 42,26 of the cheese below it. Change both paths
 * together, or the edges no longer meet.
 */
export const cheeseWedge = food(
  'plump',
  '<path d="M-46 20 34-30C48-14 50 10 42 26Z" fill="#f3cf72"/><path d="M34-30C48-14 50 10 42 26L36 25C42 8 40-10 28-26Z" fill="#c48a37"/>',
);

/**
 * Each "v1" is a line one unit long. With round caps and a stroke of 5 it becomes a dot 5 wide and
 * 6 tall, which saves a circle element per speck of fat.
 */
export const spicySalami = food(
  'thin',
  '<circle r="26" fill="#a9271b"/><circle r="23" fill="#c93a26"/><path d="M-9-9v1M6-13v1M13 1v1M-2 3v1M-13 5v1M6 12v1M-4 14v1" stroke="#f6c3a4" stroke-width="5" stroke-linecap="round"/>',
);

export const salami = food(
  'thin',
  '<circle r="33" fill="#8f2f2f"/><circle r="30" fill="#b5494a"/><path d="M-14-12v1M2-18v1M14-8v1M-4-2v1M-18 6v1M8 7v1M-5 16v1M16 14v1M20 3v1" stroke="#f7dcd2" stroke-width="6" stroke-linecap="round"/>',
);

/** A folded slice of ham. */
export const ham = food(
  'plump',
  `<path d="M-50 8C-40-26-20-10-8-26 6-40 20-20 34-24 54-22 56 10 38 20 22 32 10 18-6 28-24 36-52 30-50 8Z" fill="#d97468"/>
<path d="M-44 12C-32-14-18 0-6-14 8-28 20-8 36-14M-30 22C-16 4 0 14 12 2 24-6 34 6 42 4" fill="none" stroke="#f6c9ba" stroke-width="5"/>
<path d="M-50 8C-40-26-20-10-8-26 6-40 20-20 34-24" fill="none" stroke="#fdeee2" stroke-width="7" stroke-linecap="round"/>`,
);

export const mortadella = food(
  'plump',
  `<path d="M-44 6C-38-28-16-18-4-32 12-40 22-22 38-20 52-4 42 26 22 26 8 36-6 24-20 30-38 32-46 20-44 6Z" fill="#eda39c"/>
<path d="M-28 8C-16-10-2 4 10-10 20-18 28-6 36-8M-14 20C0 8 12 18 24 8" fill="none" stroke="#d47d78" stroke-width="4"/><path d="M-24-6v1M-2-18v1M18 0v1M4 16v1" stroke="#fff4ea" stroke-width="8" stroke-linecap="round"/>`,
);

export const cookedHam = food(
  'thin',
  (brush) =>
    `<path d="${brush.blob(29, 0.24, 7)}" fill="#efa79a"/><path d="M-16-6C-4-12 8-2 18-8" fill="none" stroke="#fbd9cf" stroke-width="4"/>`,
);

/** Rare beef: brown outside, pink inside. */
export const beef = food(
  'plump',
  '<path d="M-20-56C4-64 26-52 25-18 28 20 20 52-2 58-24 58-27 22-25-8-26-32-30-50-20-56Z" fill="#5f3119"/><path d="M-14-47C4-54 18-44 17-16 20 16 14 42-2 48-17 48-19 18-17-8-18-28-20-42-14-47Z" fill="#c4504a"/><path d="M-8-34C0-14-4 12-6 34M8-36C12-12 8 12 6 32" fill="none" stroke="#e58a80" stroke-width="3"/>',
);

/**
 * A single flat colour is enough here: the skin settings of the crisp surface vary the tone and
 * roughen the form.
 */
export const chicken = food(
  'crisp',
  '<path d="M-62 12C-66-30-20-54 22-44 44-38 50-18 46-6L78 12C92 10 98 28 84 32 82 44 66 42 66 30L34 20C14 50-56 56-62 12Z" fill="#c67a30"/>',
);

export const ragu = food(
  'crisp',
  (brush) =>
    `<path d="${brush.blob(brush.between(6, 13), 0.4, 6)}" fill="${brush.pick(['#a8431d', '#c05a28', '#8a3315'])}"/>`,
);

/**
 * The crumb is a smaller copy of the crust shape, 7 units in at the sides and 6 at the bottom, and
 * what stays uncovered is the crust.
 */
export const toast = food(
  'crisp',
  '<path d="M-52-14C-50-36 50-36 52-14 54 4 46 28 40 30H-40C-46 28-54 4-52-14Z" fill="#b8722e"/><path d="M-45-12C-42-29 42-29 45-12 46 3 40 22 35 24H-35C-40 22-46 3-45-12Z" fill="#eec07a"/>',
);

/**
 * The origin is the tip of the wedge, not its middle, so turning a piece swings it around the tip.
 * The straight sides run to 70,-70 and 70,70, a right angle, so four pieces turned by 90 degrees
 * would go all the way round.
 */
export const flatbread = food(
  'crisp',
  '<path d="M0 0 70-70C96-34 96 34 70 70Z" fill="#f0d9ab"/><path d="M38-20v1M60-36v1M70 4v1M48 24v1M30 2v1M72 34v1M78-18v1" stroke="#8a5526" stroke-width="9" stroke-linecap="round" opacity=".8"/>',
);

/** Seven folds. The one in the middle is the thickest, and on top. */
export const croissant: Paint = (brush) => {
  // The list is the painting order, from the outer folds inwards. Fold 3 comes last and so lies
  // over its neighbours.
  const folds = [0, 6, 1, 5, 2, 4, 3].map((fold) => {
    const aside = fold - 3;
    // At -90 degrees the middle fold points up, since y grows downwards in SVG. The result is in
    // radians for Math.cos and Math.sin.
    const turn = ((aside * 27 - 90) * Math.PI) / 180;
    // Fold 3 lands at 0,-22 with angle 0. Fold 0 has aside -3, so it lands near -91,49 with angle
    // -90, which makes one tip of the crescent.
    const spot = { x: Math.cos(turn) * 92, y: Math.sin(turn) * 84 + 62, angle: aside * 30 };
    // Size falls with the distance from the middle: 36 by 66 for fold 3, but 27 by 30 for folds 0
    // and 6.
    const [wide, thick] = [36 - Math.abs(aside) * 3, 66 - Math.abs(aside) * 12];
    const crust = brush.pick(['#e0963c', '#d58a33', '#e8a24a']);
    // One lit call per fold gives each its own rounded edge and a shadow on the folds below. A
    // single call around all seven would light them as one lump.
    return lit(
      'creamy',
      at(
        spot,
        svg`<ellipse rx="${wide}" ry="${thick}" fill="${crust}"/><path d="M${-wide * 0.5} ${-thick * 0.7}Q${-wide * 0.8} 0 ${-wide * 0.5} ${thick * 0.7}M${wide * 0.3} ${-thick * 0.85}Q${wide * 0.1} 0 ${wide * 0.3} ${thick * 0.85}" fill="none" stroke="#9c5a1c" stroke-width="3" opacity=".6"/>`,
      ),
    );
  });
  return at({ x: 0, y: 0, angle: -14, size: 1.2 }, folds.join(''));
};

export const friedEgg = food(
  'plump',
  (brush) =>
    `<path d="${brush.blob(52, 0.12, 9)}" fill="#fffaf0"/><circle cx="4" cy="-2" r="21" fill="#f6a81c"/>`,
);

/** Small cubes that stick together, for a tartare. */
export const cubes = (colours: string[]) =>
  food(
    'plump',
    (brush) => `<rect x="-10" y="-10" width="20" height="20" rx="5" fill="${brush.pick(colours)}"/>`,
  );

/**
 * The colour goes into the fill attribute as it is, so skin must be a valid SVG colour. The crease
 * keeps its dark brown for any skin.
 */
export const nut = (skin: string) =>
  food(
    'plump',
    `<path d="M-15 3C-14-12 10-15 16 0 13 13-11 15-15 3Z" fill="${skin}"/><path d="M-11 2C-3-3 5-3 12 1" fill="none" stroke="#5c3413" stroke-width="1.5"/>`,
  );

export const walnut = food(
  'plump',
  (brush) =>
    `<path d="${brush.blob(22, 0.16, 9)}" fill="#c08a4c"/><path d="M0-18V18M-12-9C-4-8-4 0-11 3M12-9C4-8 4 0 11 3M-9 11-3 8M9 11 3 8" fill="none" stroke="#7d4d1f" stroke-width="3.5" stroke-linecap="round"/>`,
);

/** A triangular piece of a sandwich, with the cut side up: bread, green, red, white, bread. */
export const sandwich = food(
  'crisp',
  `<path d="M-78 46 0-62 78 46Z" fill="#c98a3c"/><path d="M-68 41 0-52 68 41Z" fill="#f3d9a4"/>
<path d="M-62 22H62L56 12H-56Z" fill="#6fae3d"/><path d="M-54 10H54L46-1H-46Z" fill="#dd3f24"/><path d="M-45-2H45L38-11H-38Z" fill="#fff3d6"/><path d="M-37-12H37L30-21H-30Z" fill="#d99a5c"/>`,
);

/**
 * A second pair of numbers after M is an implied line, so "M-50-24-34 40" is one grill mark. The
 * marks need no fill="none" because a straight line has no area, but a curved mark would be filled
 * with black.
 */
export const steak = food(
  'plump',
  `<path d="M-74 4C-78-44-14-62 34-50 80-38 86 14 58 40 24 64-66 56-74 4Z" fill="#6f3a1d"/><path d="M-50-24-34 40M-20-46 4 48M16-50 38 42M48-38 62 16" stroke="#32170a" stroke-width="8" stroke-linecap="round" opacity=".7"/>`,
);

/** Baked layers under a golden crust. */
export const bake = food(
  'crisp',
  (brush) =>
    `<rect x="-98" y="-84" width="196" height="168" rx="26" fill="#c9451d"/><g fill="#f6cf7c">${brush
      .spots(9, 74)
      .map(
        ({ x, y }) =>
          `<path transform="translate(${Math.round(x)} ${Math.round(y)})" d="${brush.blob(27, 0.3, 8)}"/>`,
      )
      .join('')}</g>`,
);

export const yellowCheese = food(
  'wet',
  (brush) =>
    `<path d="${brush.blob(brush.between(26, 38), 0.22, 9)}" fill="${brush.pick(['#f7cf6a', '#fbe3a0', '#f4d9a6'])}"/>`,
);
