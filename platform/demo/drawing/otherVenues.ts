/*
 * Maps the dish names of two venues to Paint functions, which give markup once they are called
 * with a brush. Each entry starts from a vessel and hands it layers, mostly from the base, such as
 * a sauce or a heap, to the garnish. The pieces come from the larder, garden, sea, pasta and
 * sweets modules, and helpers such as placed and strewn turn a piece into a layer. Both tables are
 * built when the module loads and merged into the one export, so callers see no split by venue.
 */
import { fanned, heaped, placed, pooled, soup, sprinkled, strewn } from './arrange';
import type { Paint } from './brush';
import { parsley, pepper, basil, middle, cold, slice } from './garnish';
import * as garden from './garden';
import * as larder from './larder';
import * as pasta from './pasta';
import * as sea from './sea';
import * as sweets from './sweets';
import { board, bowl, cup, glass, plate } from './vessels';

/** Dishes of Hotel Belvedere and Lido Smeraldo. */

const BELVEDERE: Record<string, Paint> = {
  'Cornetto al burro': plate(larder.croissant, sprinkled(['#fff'], 50, 96, 3)),
  'Uova al tegamino': plate(
    placed(larder.toast, { x: 70, y: 78, angle: -20, size: 1.3 }),
    placed(larder.friedEgg, { x: -40, y: -34, size: 1.35 }),
    placed(larder.friedEgg, { x: 52, y: -18, size: 1.25 }),
    pepper,
  ),
  'Yogurt, frutta e miele': bowl(
    soup('#fbf4e6', '#fff'),
    sweets.swirl('#e9a52c'),
    strewn(garden.strawberry, 6, 104, 1.3),
    strewn(garden.blueberry, 11, 108, 1.2),
    strewn(larder.nut('#c98f56'), 6, 90),
    placed(garden.mint, { x: 6, y: 0 }),
  ),
  "Spremuta d'arancia": glass('#f49a1e', slice(garden.orangeSlice)),
  Cappuccino: cup('#b9773a', sweets.crema('#bd8148', 88), sweets.latteArt),
  "Formaggi della Val d'Ossola": board(
    placed(
      larder.cheeseWedge,
      { x: -88, y: -92, size: 1.8, angle: -12 },
      { x: 96, y: -70, size: 1.7, angle: 150 },
      { x: -74, y: 70, size: 1.9, angle: 20 },
    ),
    placed(
      larder.walnut,
      { x: 2, y: -18, size: 1.3 },
      { x: 52, y: 10, angle: 50, size: 1.3 },
      { x: -8, y: 38, angle: 100, size: 1.3 },
      { x: 26, y: 138, angle: 30, size: 1.3 },
      { x: -150, y: 0, angle: 150, size: 1.3 },
    ),
    placed(larder.toast, { x: 98, y: 88, angle: 14, size: 1.4 }),
  ),
  'Risotto al pesce persico': plate(
    pasta.risotto('#f0dca0'),
    fanned(sea.fillet, 3, { step: 50, size: 0.82, turn: -14 }),
    strewn(garden.basil, 3, 92, 0.8),
  ),
  'Tagliolini burro e salvia': plate(
    pasta.nest(pasta.EGG, 6, 124),
    strewn(garden.basil, 5, 86, 0.9),
    sprinkled(['#fff3cc'], 40, 90, 4),
  ),
  'Trota in padella': plate(
    strewn(garden.potato, 12, 122),
    placed(sea.wholeFish, { x: -2, y: -4, angle: -22, size: 0.95 }),
    strewn(larder.nut('#e0b27a'), 12, 96),
    placed(garden.lemonSlice, { x: 78, y: 78 }),
  ),
  'Filetto ai funghi porcini': plate(
    pooled('#5d3416', 116),
    placed(larder.steak, { x: -14, y: -10, size: 1.15 }),
    strewn(garden.porcino, 6, 104, 1.05),
    parsley,
  ),
  'Torta di nocciole': plate(
    pooled('#f3d27a', 112, { x: 20, y: 20 }),
    sweets.cakeSlice('#a66a30', '#c08443'),
    strewn(larder.nut('#a8682f'), 8, 100, 1.1),
  ),
  'Calice di Barbera': glass('#651029', garden.grapes('#33264f')),
};

/**
 * The keys are the dish names themselves, accents and spaces included, so a renamed dish needs its
 * key changed too. For glass the first argument is the colour of the drink, and the layers follow
 * it. Helpers such as larder.cubes and sweets.popsicle take colours and return the piece, which is
 * why they are called here while pieces like sea.mussel are passed by name.
 */
const LIDO: Record<string, Paint> = {
  'Club sandwich': board(
    heaped(garden.chip, 26, 70),
    placed(
      larder.sandwich,
      { x: -66, y: -50, angle: -16, size: 1.2 },
      { x: 76, y: 64, angle: 20, size: 1.2 },
    ),
    placed(garden.cherryTomato, { x: 84, y: -84, size: 1.2 }, { x: -84, y: 92, size: 1.2 }),
  ),
  'Insalata di fregola e cozze': bowl(
    pooled('#e2a94c', 140),
    heaped(larder.cubes(['#e9bd62', '#d89f43', '#f0cd80']), 170, 118),
    strewn(sea.mussel, 8, 106, 1.15),
    strewn(garden.cherryTomato, 7, 110),
    basil(4, 84),
  ),
  Caprese: plate(
    ...[0, 1, 2, 3, 4, 5, 6, 7].flatMap((step) => {
      // Eight equal steps around a full circle, in radians: step 0 is at the right, and step 2 is
      // a quarter turn on, at the bottom, because y grows downwards.
      const turn = (step / 8) * 2 * Math.PI;
      // The ring has a radius of 78, which puts neighbours about 60 units apart. That is close
      // enough for the enlarged slices to overlap.
      const spot = { x: Math.cos(turn) * 78, y: Math.sin(turn) * 78, size: 1.05 };
      // Odd steps are tomato and even steps mozzarella. The number of steps must stay even: with
      // seven, steps 6 and 0 would both be mozzarella and lie side by side. The size written after
      // the spread is the one that counts.
      return placed(step % 2 ? garden.tomatoSlice : larder.mozzarella, {
        ...spot,
        size: step % 2 ? 1.1 : 1.45,
      });
    }),
    basil(5, 70),
  ),
  'Fritto di calamari al cono': board(
    heaped(sea.friedRing, 34, 104, 1.15),
    placed(garden.lemonWedge, { x: 100, y: 88, angle: -40, size: 1.2 }),
  ),
  'Lupini e olive': bowl(heaped(garden.lupin, 60, 118, 1.1), strewn(garden.greenOlive, 13, 112, 1.15)),
  Macedonia: bowl(
    strewn(garden.melon, 8, 112, 1.15),
    strewn(garden.strawberry, 8, 106, 1.3),
    strewn(garden.blueberry, 12, 112, 1.2),
    placed(garden.mint, middle),
  ),
  'Acqua fresca': glass('#cfe6ea', cold),
  'Tè freddo al limone': glass('#c9702a', cold, slice(garden.lemonSlice)),
  'Birra ghiacciata': glass('#dd981c', sweets.head('#f8e6bf')),
  Mojito: glass('#dfe8b4', cold, slice(garden.limeSlice), strewn(garden.mint, 4, 76, 1.1)),
  'Caffè freddo': glass('#3d1e0d', cold, placed(sweets.coffeeBean, { x: 20, y: 30, size: 1.4 })),
  Ghiacciolo: plate(
    placed(sweets.popsicle('#f4dc4e'), { x: -58, y: 0, angle: -14 }),
    placed(sweets.popsicle('#58b878'), { x: 6, y: -6, angle: 4 }),
    placed(sweets.popsicle('#b3213f'), { x: 68, y: 6, angle: 18 }),
  ),
};

/**
 * If both tables had the same name, the Lido entry would silently replace the other one, so names
 * must differ between venues, as they do now. The keys are typed as plain strings, so a misspelled
 * name compiles and gives undefined at run time.
 */
export const OTHER_VENUES = { ...BELVEDERE, ...LIDO };
