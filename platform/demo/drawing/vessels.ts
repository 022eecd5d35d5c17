/*
 * Composes whole pictures: each exported function takes paints for the food and returns one paint
 * that draws the table, the vessel and then the food. They all go through `served`, which hands
 * the same brush to each step and scales vessel and food together, but not the table. Later markup
 * covers earlier markup, so the order of the strings matters. Gradients and filters are referred
 * to by id, such as `china` or `blur`, and the finished picture has to define them.
 */
import { at, type Paint } from './brush';
import { lit, picture } from './light';

/** Plates, boards, glasses and cups, seen from above on a warm table. */

const TABLES = ['#e3c397', '#eddcbd', '#cf9b6a', '#b9c2b4'];

const table: Paint = (brush) => {
  // The grain is larger than the table so that no corner is left bare when it turns. At 30 degrees
  // the table's corner at 200, 200 lies about 273 units along one axis of the grain, which reaches
  // 300.
  const angle = brush.between(-30, 30);
  // The light lies on top and isn't turned with the grain, so it falls the same way on each table.
  return `<path d="M-200-200h400v400h-400Z" fill="${brush.pick(TABLES)}"/>
${at({ x: 0, y: 0, angle }, '<path d="M-300-300h600v600h-600Z" filter="url(#wood)" opacity=".55"/>')}
<path d="M-200-200h400v400h-400Z" fill="url(#daylight)"/>`;
};

/**
 * Has to come before the vessel in the markup, because its offset of 9 and 14 should show just at
 * the lower right edge.
 */
const shadow = (radius: number) =>
  `<circle cx="9" cy="14" r="${radius}" fill="#381a07" opacity=".5" filter="url(#blur)"/>`;

/** Combines everything on the table into one close-up. */
const served =
  (vessel: Paint, content: Paint[], size = 1.2): Paint =>
  (brush) =>
    picture(
      table(brush) + at({ x: 0, y: 0, size }, [vessel, ...content].map((paint) => paint(brush)).join('')),
    );

export const plate = (...content: Paint[]) =>
  served(
    () =>
      `${shadow(187)}<circle r="187" fill="url(#china)"/><circle r="146" fill="#b7a88f" opacity=".4"/><circle cx="1.5" cy="2" r="145" fill="url(#china)"/>`,
    content,
  );

export const bowl = (...content: Paint[]) =>
  served(
    () => `${shadow(180)}<circle r="180" fill="url(#china)"/><circle r="158" fill="url(#hollow)"/>`,
    content,
  );

const WOOD = '<rect x="-186" y="-180" width="372" height="360" rx="34" fill="#c08650"/>';

/**
 * Size 1 keeps the board, 372 units wide, within the table's 400. The usual 1.2 would make it
 * about 446.
 */
export const board = (...content: Paint[]) =>
  served(() => lit('plump', WOOD) + lit('wood', WOOD), content, 1);

/** A pizza: its crust, the sauce, and the toppings. */
export const pizza = (sauce: string | null, ...content: Paint[]) =>
  served((brush) => {
    const burns = Array.from({ length: 15 }, () => {
      const turn = brush.between(0, 2 * Math.PI);
      // A distance of 161 lies between the sauce, drawn at 148, and the outer edge of the crust,
      // at 182, so the burns show on the rim.
      const spot = { x: Math.cos(turn) * 161, y: Math.sin(turn) * 161 };
      return at(spot, `<path d="${brush.blob(brush.between(4, 11), 0.3, 7)}"/>`);
    });
    // The sauce covers the middle of the crust. If it is null, a pale colour takes its place, so a
    // pizza without sauce still has a base.
    return (
      shadow(184) +
      lit(
        'crisp',
        `<path d="${brush.blob(182, 0.02, 24)}" fill="#e0a358"/><g fill="#6b3512" opacity=".6">${burns.join('')}</g>`,
      ) +
      lit('wet', `<path d="${brush.blob(148, 0.03, 20)}" fill="${sauce ?? '#f6dfae'}"/>`)
    );
  }, content);

/** A glass, with things in it and next to it. */
export const glass = (drink: string, ...content: Paint[]) =>
  served(
    () => `${shadow(126)}<circle r="132" fill="#fff" opacity=".5"/><circle r="132" fill="none" stroke="#fff" stroke-width="5"/>
<circle r="119" fill="${drink}"/><circle r="119" fill="url(#daylight)"/>`,
    [
      ...content,
      () =>
        '<path d="M-98-64A117 117 0 0 1-32-112" fill="none" stroke="#fff" stroke-width="10" stroke-linecap="round" opacity=".75"/>',
    ],
    1.12,
  );

/**
 * The handle is drawn before the body, which hides its inner end: the point 88, 44 is about 98
 * units from the centre, inside the body's 106.
 */
export const cup = (drink: string, ...content: Paint[]) =>
  served(
    () =>
      `${shadow(168)}<circle r="168" fill="url(#china)"/><circle r="112" fill="#a8977c" opacity=".35"/>
${lit('plump', '<path d="M88 44 136 76" stroke="#f6f1e7" stroke-width="26" stroke-linecap="round"/><circle r="106" fill="#fbf8f1"/>')}
<circle r="92" fill="${drink}"/><circle r="92" fill="url(#daylight)"/>`,
    content,
  );
