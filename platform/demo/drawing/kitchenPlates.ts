/*
 * Maps names of dishes to Paints, each a vessel filled with layers that are listed from the bottom
 * up. Positions count from the centre of the vessel, with y growing downwards. The name is more
 * than a label: draw.ts seeds the brush with it and derives the file from it, so renaming a dish
 * changes its random details too. All layers of a dish share that brush, so adding, removing or
 * resizing a strewn layer can also move the random pieces in the layers after it.
 */
import { dressed, fanned, heaped, placed, pooled, soup, spread, sprinkled, strewn } from './arrange';
import type { Paint } from './brush';
import { parsley, pepper, basil, middle } from './garnish';
import * as garden from './garden';
import * as larder from './larder';
import * as pasta from './pasta';
import * as sea from './sea';
import { board, bowl, plate } from './vessels';

/** Dishes from the kitchen of Osteria del Porto. */

const STARTERS: Record<string, Paint> = {
  'Alici marinate al limone': plate(
    dressed('#e0cd55', 124),
    ...[-84, -50, -17, 17, 50, 84].map((y, row) =>
      placed(sea.anchovy, {
        x: row % 2 ? 9 : -7,
        y,
        angle: row % 2 ? 5 : -4,
        size: 1.75 - Math.abs(y) / 190,
      }),
    ),
    placed(garden.lemonSlice, { x: 78, y: 70, size: 1.1 }, { x: -84, y: -66, size: 0.9 }),
    parsley,
  ),
  'Burrata e pomodori arrosto': plate(
    pooled('#b03a1a', 116),
    strewn(garden.roastTomato, 11, 112, 1.2),
    placed(larder.toast, { x: 78, y: -78, angle: 40, size: 1.1 }),
    placed(larder.burrata, { ...middle, size: 1.2 }),
    basil(4, 100),
  ),
  'Insalata di mare': plate(
    heaped(garden.lettuce, 16, 100),
    strewn(sea.squidRing, 8, 104, 1.15),
    strewn(sea.shrimp, 5, 92, 1.15),
    strewn(garden.olive, 5, 90),
    placed(sea.tentacle, { x: 4, y: 2, size: 0.72, angle: 40 }),
    placed(garden.lemonWedge, { x: 84, y: 82, angle: -40 }),
    parsley,
  ),
  'Tartare di tonno e avocado': plate(
    ...[-66, -40, -14, 12, 38, 64].map((turn) =>
      placed(garden.avocado, {
        x: Math.sin((turn * Math.PI) / 180) * 88,
        y: Math.cos((turn * Math.PI) / 180) * 88,
        angle: 90 - turn,
        size: 1.25,
      }),
    ),
    heaped(larder.cubes(['#c72f45', '#d84a58', '#b32840']), 140, 78),
    sprinkled(['#fff0c4', '#2c241e'], 44, 74, 3),
    placed(garden.limeSlice, { x: 88, y: -84 }),
  ),
  'Tagliere della Romagna': board(
    placed(
      larder.flatbread,
      { x: -170, y: -40, angle: 14, size: 1.5 },
      { x: -170, y: -40, angle: 66, size: 1.5 },
    ),
    fanned(larder.salami, 7, { x: 36, y: 118, step: 40, bow: 14, size: 1.25 }),
    placed(larder.ham, { x: 96, y: -8, angle: 16, size: 1.5 }),
    placed(larder.ham, { x: 26, y: 26, angle: -20, size: 1.45 }),
    placed(larder.cheeseWedge, { x: 108, y: -118, angle: 10, size: 1.5 }),
    placed(
      garden.greenOlive,
      { x: 4, y: -92, size: 1.3 },
      { x: 24, y: -130, angle: 60, size: 1.3 },
      { x: -18, y: -132, angle: 130, size: 1.3 },
    ),
  ),
  'Polpo alla griglia': plate(
    spread('#eccb88', 128),
    placed(sea.tentacle, { x: -6, y: -12, size: 1.32 }),
    placed(sea.tentacle, { x: 36, y: 62, size: 0.66, angle: 160 }),
    placed(garden.rosemary, { x: -62, y: 84, angle: 24 }),
    pepper,
  ),
  'Sauté di cozze e vongole': bowl(
    soup('#ecd79c', '#c99b3c'),
    strewn(sea.mussel, 12, 118, 1.15),
    strewn(sea.clam, 10, 112, 1.1),
    strewn(sea.mussel, 6, 70, 1.1),
    parsley,
    placed(larder.toast, { x: 104, y: -92, angle: 44, size: 1.15 }),
  ),
  'Fritto di paranza': plate(
    heaped(sea.friedFish, 34, 112, 1.1),
    strewn(sea.friedRing, 5, 80),
    placed(garden.lemonWedge, { x: 92, y: 84, angle: -42, size: 1.15 }),
  ),
};

/**
 * Sauce usually goes under the pasta, but the ragù is pooled after the nest, so that it lies on
 * the tagliatelle and under the meat. Heaped counts are approximate, because each of the four
 * tiers is rounded up: 26 cappelletti become 9, 8, 6 and 4, which is 27, within radii of 110,
 * 93.5, 72.6 and 46.2. The smallest tier is painted last and forms the top of the heap.
 */
const FIRST_COURSES: Record<string, Paint> = {
  'Spaghetti alle vongole': plate(pasta.nest(pasta.WHEAT, 7, 126), strewn(sea.clam, 11, 112, 1.12), parsley),
  'Strozzapreti allo scoglio': plate(
    pooled('#c0501f', 116),
    pasta.strozzapreti,
    strewn(sea.mussel, 5, 100, 1.1),
    strewn(sea.shrimp, 4, 92, 1.15),
    strewn(sea.clam, 3, 80, 1.05),
    strewn(garden.cherryTomato, 6, 108),
    parsley,
  ),
  'Tagliolini al nero con gamberi': plate(
    pasta.nest(pasta.INK, 7, 124),
    strewn(sea.shrimp, 6, 88, 1.35),
    sprinkled(['#9ccb4a', '#c3e07a'], 30, 96, 3),
  ),
  'Paccheri al pesce spada': plate(
    pooled('#b9421c', 120),
    pasta.paccheri,
    strewn(larder.cubes(['#f2dcc0', '#ead0ae']), 12, 96, 1.25),
    strewn(garden.cherryTomato, 7, 100),
    strewn(larder.cubes(['#4d2b52', '#5d3a44']), 7, 92, 1.2),
    strewn(garden.mint, 2, 60, 0.8),
  ),
  'Risotto al limone': plate(
    pasta.risotto('#f1d87e'),
    placed(garden.lemonSlice, { x: 34, y: -26, size: 1.2 }),
    sprinkled(['#e8b81c', '#fff6dc'], 40, 104, 4),
    pepper,
  ),
  'Cappelletti in brodo': bowl(soup('#e6b04a', '#f8d98a'), heaped(pasta.cappelletto, 26, 110), parsley),
  'Tagliatelle al ragù': plate(
    pasta.nest(pasta.EGG, 13, 126),
    pooled('#a8441c', 90),
    heaped(larder.ragu, 130, 86),
    sprinkled(['#fbeec2', '#fff8e0'], 54, 84, 4),
    placed(garden.basil, { x: 10, y: -6 }),
  ),
  'Gnocchi al pesto di mandorle': plate(
    pooled('#547f30', 124),
    pasta.gnocchi,
    sprinkled(['#3f7226', '#79a94a'], 60, 112, 6),
    strewn(larder.nut('#c98f56'), 7, 96),
    basil(2, 50),
  ),
};

/**
 * What has to stay visible comes after its bed, such as the fish after the potatoes. Fanned slices
 * are spread evenly about the centre: seven of beef with a step of 32 run from x -96 to 96, the
 * outer ones lowered by about 19 and turned by 26 degrees. Six slices of tuna have no middle one;
 * with a step of 36 they start at -90 and the two inner ones sit at -18 and 18.
 */
const MAINS: Record<string, Paint> = {
  'Branzino al forno con patate': plate(
    strewn(garden.potato, 17, 126, 1.15),
    placed(sea.wholeFish, { x: -2, y: -4, angle: -24, size: 0.98 }),
    placed(garden.lemonSlice, { x: 74, y: 74 }, { x: -10, y: 8, size: 0.8 }),
    strewn(garden.olive, 6, 120),
    placed(garden.rosemary, { x: -66, y: -78, angle: -24 }),
  ),
  "Grigliata dell'Adriatico": plate(
    heaped(garden.lettuce, 10, 96),
    placed(sea.fillet, { x: -26, y: -56, angle: -12, size: 1.1 }),
    strewn(sea.squidRing, 4, 100, 1.2),
    placed(sea.shrimp, { x: 62, y: 34, size: 1.7 }, { x: -6, y: 62, size: 1.7, angle: 70 }),
    placed(sea.shrimp, { x: -72, y: 40, size: 1.6, angle: 140 }),
    placed(garden.lemonWedge, { x: 84, y: -62, angle: 50, size: 1.1 }),
    sprinkled(['#d9a348', '#6a8f35'], 50, 100, 4),
  ),
  'Fritto misto di mare': plate(
    heaped(sea.friedRing, 30, 112, 1.15),
    strewn(sea.shrimp, 4, 78, 1.25),
    placed(garden.lemonWedge, { x: 92, y: 84, angle: -42, size: 1.15 }),
  ),
  'Tonno in crosta di sesamo': plate(
    heaped(garden.lettuce, 14, 100, 1.1),
    strewn(garden.radicchio, 4, 100),
    fanned(sea.tuna, 6, { step: 36, size: 1.25 }),
    sprinkled(['#fff0c4'], 26, 110, 3),
  ),
  'Tagliata di manzo': plate(
    strewn(garden.rocket, 22, 118, 1.15),
    strewn(garden.rocket, 8, 80, 1.1),
    fanned(larder.beef, 7, { step: 32, size: 1.12 }),
    strewn(larder.shaving, 6, 78),
    pepper,
  ),
  'Galletto alla brace': plate(
    strewn(garden.potato, 12, 122, 1.1),
    placed(
      larder.chicken,
      { x: -22, y: -30, angle: -10, size: 1.2 },
      { x: 6, y: 66, angle: 172, size: 0.94 },
    ),
    placed(garden.rosemary, { x: 40, y: 10, angle: -50 }),
    placed(garden.lemonSlice, { x: 88, y: 62 }),
  ),
  'Parmigiana di melanzane': plate(
    pooled('#b03a1a', 118),
    placed(larder.bake, { ...middle, angle: -9, size: 1.02 }),
    basil(3, 50),
  ),
};

/**
 * The bare pepper is the sprinkled garnish, and garden.pepper the vegetable. Strewn counts are
 * upper limits: eight aubergine slices within 112 first have to be about 59 apart, a distance that
 * shrinks towards 0 over at most 320 tries. A slice is about 94 wide at size 1.2, so neighbours
 * overlap even at the full distance. The size given is multiplied by a random 0.88 to 1.12 for
 * each piece.
 */
const SIDES: Record<string, Paint> = {
  'Patate al forno': bowl(
    heaped(garden.potato, 44, 126, 1.15),
    placed(garden.rosemary, { x: 10, y: -20, angle: 30, size: 1.3 }),
    pepper,
  ),
  'Verdure alla griglia': plate(
    strewn(garden.aubergine, 8, 112, 1.2),
    strewn(garden.courgette, 9, 108, 1.15),
    strewn(garden.pepper, 7, 96, 1.2),
    strewn(garden.mint, 2, 80, 0.8),
  ),
  'Insalata mista': bowl(
    heaped(garden.lettuce, 34, 124, 1.1),
    strewn(garden.radicchio, 7, 112),
    strewn(garden.cherryTomato, 9, 112, 1.1),
    strewn(garden.olive, 7, 112),
  ),
  'Patatine fritte': bowl(heaped(garden.chip, 84, 118, 1.1), sprinkled(['#fff'], 30, 100, 2)),
};

/**
 * The names in the four records are all different. The type allows any string, so a dish entered
 * twice across them would silently keep only the later drawing, and a misspelt name would count as
 * a new dish. Taking a dish out also affects the stored images: unless another set still uses its
 * file, the next run of draw.ts deletes it from both size folders, even when that run redraws only
 * a few chosen dishes.
 */
export const KITCHEN_PLATES = { ...STARTERS, ...FIRST_COURSES, ...MAINS, ...SIDES };
