/*
 * Defines pieces of food as a surface for the light plus SVG shapes, for the functions in
 * arrange.ts to place. Shapes are drawn around the origin, because "at" turns and scales them
 * about that point before moving them. A fixed string looks the same for each piece, while a
 * function runs again for each spot and takes its outline or colour from the brush. Unlike the
 * rest, grapes returns a finished Paint with its own place in the picture.
 */
import { food } from './arrange';
import { at, svg, type Paint } from './brush';
import { lit } from './light';

/** Vegetables, fruit and herbs. */

export const basil = food(
  'thin',
  `<path d="M-31 0C-20-21 14-21 32 0 15 19-20 20-31 0Z" fill="#3f8f30"/><path d="M-31 0C-20-21 14-21 32 0Z" fill="#58aa42"/><path d="M-28 0H28M-12 0-4-10M4 0 12-9M-10 0-2 10M6 0 14 8" fill="none" stroke="#9bd27b" stroke-width="1.8"/>`,
);

export const rocket = food(
  'thin',
  '<path d="M-44 1C-34-4-32-13-22-14-20-5-12-4-8-13 2-16 2-4 8-4 12-16 34-14 42 0 34 14 12 16 8 4 2 4 2 16-8 13-12 4-20 5-22 14-32 13-34 5-44 1Z" fill="#4b8f33"/><path d="M-44 1H34" stroke="#a5cf80" stroke-width="2"/>',
);

/**
 * Runs once per leaf, so leaves on one plate differ. The blob's corners lie 30.4 to 49.6 from the
 * centre, which is 40 give or take 24%. A leaf uses 14 random numbers, one for the colour and 13
 * for the corners; changing that shifts everything drawn later with the same brush.
 */
export const lettuce = food('thin', (brush) => {
  const green = brush.pick(['#7fb548', '#9cc75c', '#5f9c3a']);
  return `<path d="${brush.blob(40, 0.24, 13)}" fill="${green}"/><path d="M-26 6C-8-2 10-2 28-8M-6 0-12-16M6-2 14 14" fill="none" stroke="#d9ecab" stroke-width="3"/>`;
});

export const radicchio = food(
  'thin',
  (brush) =>
    `<path d="${brush.blob(30, 0.22, 11)}" fill="#86244a"/><path d="M-20 4C-6-2 8-2 22-6" fill="none" stroke="#f6e3e6" stroke-width="5"/>`,
);

export const cherryTomato = food(
  'plump',
  '<circle r="18" fill="#d5311b"/><circle r="13.5" fill="#ee5f37"/><path d="M0-10v20M-9-5 9 5M9-5-9 5" stroke="#d5311b" stroke-width="3"/><path d="M-6-4v1M6-5v1M0 8v1M-7 5v1M7 5v1" stroke="#ffd98a" stroke-width="4" stroke-linecap="round"/>',
);

export const roastTomato = food(
  'plump',
  '<circle r="25" fill="#c9341a"/><path d="M-15-9C-7-20 9-19 14-9" fill="none" stroke="#6d1a0c" stroke-width="3.5" opacity=".6"/><path d="M-4-3 0-9 4-3 10-4 6 2 0 1-6 2-10-4Z" fill="#5d7c35"/>',
);

/**
 * Draws peel, pith and eight segments 45 degrees apart, each layer covering the one before. A
 * segment's outer corners at 9, -25 lie about 20 degrees off its axis, less than the 22.5
 * available, so a thin line of pith shows between neighbours. Its curve peaks at 28, inside the
 * pith's radius of 31. The text is built once and takes nothing from the brush.
 */
const citrus = (peel: string, pith: string, flesh: string) =>
  `<circle r="36" fill="${peel}"/><circle r="31" fill="${pith}"/><g fill="${flesh}">${[
    0, 45, 90, 135, 180, 225, 270, 315,
  ]
    .map((turn) => `<path d="M0-4 9-25C4-29-4-29-9-25Z" transform="rotate(${turn})"/>`)
    .join('')}</g>`;

export const lemonSlice = food('thin', citrus('#f2bd1d', '#fff7d2', '#f9d94b'));

export const lemonWedge = food(
  'plump',
  '<path d="M-42-8C-24 26 24 26 42-8 22-14-22-14-42-8Z" fill="#f4c325"/><path d="M-33-7C-18 13 18 13 33-7 16-11-16-11-33-7Z" fill="#fde983"/>',
);

export const olive = food('plump', '<circle r="12.5" fill="#33263a"/><circle r="4.5" fill="#120b14"/>');

export const greenOlive = food(
  'plump',
  '<ellipse rx="16" ry="13" fill="#8c9a3a"/><circle cx="9" r="4" fill="#c8402a"/>',
);

export const mushroom = food(
  'thin',
  '<path d="M-25 2C-25-23 25-23 25 2 18 7 11 5 8 3V20C4 25-4 25-8 20V3C-11 5-18 7-25 2Z" fill="#f3e4cb"/><path d="M-17 0C-9-5 9-5 17 0" fill="none" stroke="#8c6a4a" stroke-width="4"/>',
);

export const artichoke = food(
  'thin',
  '<path d="M0 26C-24 20-26-6-16-24L-8-10 0-28 8-10 16-24C26-6 24 20 0 26Z" fill="#98a45a"/><path d="M0 20C-9 14-9 0 0-12 9 0 9 14 0 20Z" fill="#e9e2ac"/>',
);

export const redOnion = food(
  'thin',
  '<path d="M-24 8A25 20 0 0 1 24 8" fill="none" stroke="#9b3f77" stroke-width="5" stroke-linecap="round"/><path d="M-19 10A20 15 0 0 1 19 10" fill="none" stroke="#f5dbe9" stroke-width="5" stroke-linecap="round"/>',
);

/**
 * Red is listed twice, so half of the strips come out red on average and a quarter in each yellow.
 * These are strips of the vegetable; the pepper in garnish.ts is the ground kind.
 */
export const pepper = food('thin', (brush) => {
  const colour = brush.pick(['#d8391f', '#efad20', '#d8391f', '#f0c231']);
  return `<path d="M-33 10C-20-14 18-16 33 6" fill="none" stroke="${colour}" stroke-width="14" stroke-linecap="round"/>`;
});

/**
 * Shared by courgette and aubergine, so its lines have to end within the smaller of the two, the
 * courgette with radii of 32 and 25.
 */
const charred =
  '<path d="M-17-19-9 21M0-23 8 19M17-18 23 10" stroke="#3f2a14" stroke-width="4.5" stroke-linecap="round" opacity=".7"/>';

export const courgette = food(
  'thin',
  `<ellipse rx="32" ry="25" fill="#4f7f35"/><ellipse rx="28" ry="21" fill="#dbe2a0"/>${charred}`,
);

export const aubergine = food(
  'thin',
  `<ellipse rx="39" ry="32" fill="#41254d"/><ellipse rx="35" ry="28" fill="#dcbf86"/>${charred}`,
);

export const potato = food(
  'crisp',
  (brush) => `<path d="${brush.blob(26, 0.2, 6)}" fill="${brush.pick(['#e8b649', '#dea23a', '#efc667'])}"/>`,
);

export const chip = food(
  'thin',
  '<rect x="-42" y="-7" width="84" height="14" rx="4" fill="#f0bd45"/><path d="M-38-5H38" stroke="#fbe08e" stroke-width="3"/>',
);

/**
 * Each x gives a pair of needles that lean the same way: -30 becomes "M-30 0l11-12M-30 0l11 12".
 * The last pair, from 30, reaches 41, just past the stem's end at 40.
 */
export const rosemary = food(
  'thin',
  `<path d="M-38 0H40" stroke="#6b5a34" stroke-width="3"/><path d="${[-30, -20, -10, 0, 10, 20, 30]
    .map((x) => `M${x} 0l11-12M${x} 0l11 12`)
    .join('')}" stroke="#4e7444" stroke-width="4" stroke-linecap="round"/>`,
);

/**
 * The upright leaf comes last so that it covers the bases of the two side leaves, which turn about
 * the same point.
 */
export const mint = food(
  'thin',
  [-58, 58, 0]
    .map(
      (turn) =>
        `<g transform="rotate(${turn})"><path d="M0 8C-18 2-19-24 0-40 19-24 18 2 0 8Z" fill="#3f9a4c"/><path d="M0 4V-33M0-6-9-15M0-6 9-15M0-16-7-24M0-16 7-24" fill="none" stroke="#9fd98f" stroke-width="2"/></g>`,
    )
    .join(''),
);

export const strawberry = food(
  'plump',
  '<path d="M0 27C-20 15-25-6-16-16-8-22 8-22 16-16 25-6 20 15 0 27Z" fill="#d8263a"/><path d="M-9-6v1M2-8v1M10-3v1M-5 5v1M6 7v1M0 16v1" stroke="#ffdf8c" stroke-width="3" stroke-linecap="round"/><path d="M-13-17 0-24 13-17 0-12Z" fill="#4f9a3c"/>',
);

export const blueberry = food(
  'plump',
  '<circle r="12" fill="#3c4a86"/><path d="M-4-2 0-5 4-2 2 3H-2Z" fill="#1d2550"/>',
);

/**
 * Six circles of radius 6.5 sit 9 from the centre, so their centres are also 9 apart and they
 * overlap. They leave a gap of radius 2.5 in the middle, which the seventh circle fills. The seeds
 * are strokes of length 1 whose round caps make them dots.
 */
export const raspberry = food(
  'plump',
  `<g fill="#c7274f">${[0, 60, 120, 180, 240, 300]
    .map((turn) => `<circle cx="9" r="6.5" transform="rotate(${turn})"/>`)
    .join(
      '',
    )}<circle r="6"/></g><path d="M-3-2v1M4-6v1M6 4v1M-6 6v1M-8-5v1" stroke="#f0859b" stroke-width="4" stroke-linecap="round"/>`,
);

export const limeSlice = food('thin', citrus('#5c9a2c', '#e9f5c2', '#a8d15a'));
export const orangeSlice = food('thin', citrus('#ee8a1d', '#fff0cf', '#f8ab3d'));

export const avocado = food(
  'plump',
  '<path d="M-52 4C-34-30 24-34 52-6 30-8-18-6-52 4Z" fill="#4f7a2d"/><path d="M-48 2C-30-24 22-28 47-8 26-10-16-8-48 2Z" fill="#c9d66b"/>',
);

/**
 * The five seed chambers are 72 degrees apart and reach from 9 to 31 along their axis, inside the
 * flesh's radius of 36.
 */
export const tomatoSlice = food(
  'thin',
  `<circle r="42" fill="#d4321d"/><circle r="36" fill="#ea5a3c"/><g fill="#c92b17">${[0, 72, 144, 216, 288]
    .map((turn) => `<ellipse cy="-20" rx="9" ry="11" transform="rotate(${turn})"/>`)
    .join(
      '',
    )}</g><path d="M-3-22h1M3-18h1M16-12h1M19-4h1M12 14h1M-10 16h1M-20-6h1M-16 2h1" stroke="#ffd78c" stroke-width="4.5" stroke-linecap="round"/>`,
);

export const melon = food(
  'plump',
  '<path d="M-48 14C-34-38 34-38 48 14Z" fill="#e2394a"/><path d="M-48 14H48L44 26C20 32-20 32-44 26Z" fill="#f3f6cf"/><path d="M-45 24C-20 31 20 31 45 24L42 32C18 40-18 40-42 32Z" fill="#3d8c3c"/><path d="M-16-4v4M2-14v4M18-4v4M0 4v4M-28 5v3" stroke="#3a1216" stroke-width="5" stroke-linecap="round"/>',
);

export const lupin = food(
  'plump',
  '<ellipse rx="20" ry="17" fill="#f0c83c"/><ellipse cx="5" cy="-3" rx="4" ry="3" fill="#b98d1a"/>',
);

export const porcino = food(
  'plump',
  '<path d="M-34 4C-36-34 36-34 34 4 20 12 13 8 11 6L15 34C10 42-10 42-15 34L-11 6C-13 8-20 12-34 4Z" fill="#f0dcbc"/><path d="M-34 4C-36-34 36-34 34 4 20-8-20-8-34 4Z" fill="#8d5429"/>',
);

/** A bunch of grapes on the table next to the glass. */
export const grapes =
  (skin: string): Paint =>
  (brush) => {
    // Nineteen berries, narrowing downwards. Later rows are painted over earlier ones, so the
    // order of the counts is also the order of depth.
    const rows = [5, 4, 4, 3, 2, 1].map((count, row) => {
      const berries = Array.from({ length: count }, (_, place) => {
        // Centres the row on 0: five berries start at (0 - 2) * 28 = -56 and end at 56, four run
        // from -42 to 42. The brush then shifts each by up to 3.
        const x = (place - (count - 1) / 2) * 28 + brush.between(-3, 3);
        return svg`<circle cx="${x}" cy="${row * 21 + brush.between(-3, 3)}" r="${brush.between(13, 15)}"/>`;
      });
      return lit('plump', `<g fill="${skin}">${berries.join('')}</g>`);
    });
    const stalk = '<path d="M0-10C-4-28 4-38 12-44" fill="none" stroke="#7a5a2c" stroke-width="7"/>';
    // The stalk goes first so that the berries hide its lower end. The bunch is scaled, turned and
    // only then moved, so 118, 62 is where its origin ends up, whatever the size.
    return at({ x: 118, y: 62, angle: 24, size: 0.9 }, stalk + rows.join(''));
  };
