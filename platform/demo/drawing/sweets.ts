/*
 * Draws desserts and drink toppings as SVG markup around the origin, so that a caller can move,
 * turn or resize them as a whole. Some shapes are the same each time, while others are functions
 * that take numbers from the brush they are called with. Colours go into the markup as they are
 * given, so they have to be valid SVG fill or stroke values.
 */
import { at, svg, type Paint } from './brush';
import { food } from './arrange';
import { lit } from './light';

/** Desserts, and toppings for drinks. */

export const scoop = (colour: string) =>
  food('creamy', (brush) => `<path d="${brush.blob(56, 0.05, 16)}" fill="${colour}"/>`);

/** A square of cream covered with cocoa. */
export const tiramisu = food(
  'crisp',
  '<rect x="-82" y="-70" width="164" height="140" rx="14" fill="#f8e7c6"/><rect x="-75" y="-66" width="150" height="126" rx="11" fill="#6d3d1d"/>',
);

export const pannaCotta = food('plump', '<circle r="74" fill="#fffaf0"/>');

/** A slice of cake with cream. Its tip points to the left. */
export const cakeSlice =
  (crust: string, cream: string): Paint =>
  () =>
    at(
      { x: 0, y: 0, angle: 8, size: 1.25 },
      lit('crisp', `<path d="M-104 20 66-86C110-48 114 42 84 86Z" fill="${crust}"/>`) +
        lit('creamy', `<path d="M-84 16 62-72C88-36 92 30 76 66Z" fill="${cream}"/>`),
    );

/** The foam on an espresso. */
export const crema =
  (colour: string, radius: number): Paint =>
  () =>
    lit('wet', `<circle r="${radius}" fill="${colour}"/>`);

/** Foam with small bubbles, for beer or shaken coffee. */
export const head =
  (colour: string): Paint =>
  (brush) => {
    const fine = brush.spots(150, 102, 4).map(({ x, y }) => svg`M${x} ${y}h.01`);
    const coarse = Array.from({ length: 40 }, () => {
      // A random direction and distance put the larger bubbles in a ring around the edge of the
      // foam, whose radius is 106. With the centre at most 109 away and a radius of at most 7, a
      // bubble reaches 116, still inside the 119 of the drink in `glass`.
      const turn = brush.between(0, 2 * Math.PI);
      const away = brush.between(92, 109);
      return svg`<circle cx="${Math.cos(turn) * away}" cy="${Math.sin(turn) * away}" r="${brush.between(2, 7)}"/>`;
    });
    return `${lit('plump', `<circle r="106" fill="${colour}"/>`)}
<path d="${fine.join('')}" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".35"/>
<g fill="#fff" fill-opacity=".35" stroke="#fff" stroke-width="1.5" stroke-opacity=".8">${coarse.join('')}</g>`;
  };

/** Honey or syrup, poured in a spiral. */
export const swirl =
  (colour: string): Paint =>
  (brush) => {
    // Nearly a full turn (6.28 radians) is available, so the spiral can begin in almost any
    // direction.
    const start = brush.between(0, 6);
    // Angle and distance grow together, which makes the spiral. The last step, 63, is 18.9 radians
    // on, about three turns, and 119.7 units from the centre. One turn takes about 21 steps and
    // moves the line out by some 40 units, so a stroke of 9 leaves gaps between the turns.
    const points = Array.from({ length: 64 }, (_, step) => {
      const turn = start + step * 0.3;
      return svg`${Math.cos(turn) * (step * 1.9)} ${Math.sin(turn) * (step * 1.9)}`;
    });
    return lit(
      'wet',
      `<path d="M${points.join('L')}" fill="none" stroke="${colour}" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"/>`,
    );
  };

export const ice = food(
  'clear',
  '<rect x="-34" y="-34" width="68" height="68" rx="15" fill="#eaf7fb" opacity=".5"/><rect x="-24" y="-24" width="48" height="48" rx="11" fill="#fff" opacity=".35"/><path d="M-25-14V-25H-8" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round"/>',
);

/** A heart in the milk foam. */
export const latteArt: Paint = () =>
  [1.15, 0.86, 0.58, 0.3]
    .map(
      (size, ring) =>
        `<path d="M0 52C-60 8-54-46-20-42-6-40 0-30 0-22 0-30 6-40 20-42 54-46 60 8 0 52Z" transform="scale(${size})" fill="${ring % 2 ? '#c08349' : '#fff2db'}"/>`,
    )
    .join('');

export const coffeeBean = food(
  'plump',
  '<ellipse rx="16" ry="11" fill="#5a3116"/><path d="M-14 0C-6-5 6 5 14 0" fill="none" stroke="#2f1707" stroke-width="3"/>',
);

export const bubbles: Paint = (brush) => {
  // The radius is picked separately for each spot, while the look they share is set once on the
  // group below.
  const rising = brush
    .spots(46, 112, 10)
    .map(({ x, y }) => svg`<circle cx="${x}" cy="${y}" r="${brush.between(2, 6)}"/>`);
  return `<g fill="#fff" fill-opacity=".3" stroke="#fff" stroke-opacity=".7" stroke-width="1.5">${rising.join('')}</g>`;
};

export const brick = (colour: string) =>
  food('creamy', `<rect x="-92" y="-58" width="184" height="116" rx="24" fill="${colour}"/>`);

/**
 * The stick comes first so that the ice covers its top: it starts at 70 and the ice ends at 92,
 * which hides 22 units.
 */
export const popsicle = (colour: string) =>
  food(
    'plump',
    `<rect x="-8" y="70" width="16" height="62" rx="8" fill="#e3bd84"/><path d="M-30 84V-66C-30-100 30-100 30-66V84C30 90 26 92 22 92H-22C-26 92-30 90-30 84Z" fill="${colour}"/><path d="M-11-62V62M11-62V62" stroke="#fff" stroke-width="8" stroke-linecap="round" opacity=".3"/>`,
  );
