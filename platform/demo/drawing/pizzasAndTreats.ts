/*
 * Builds the pictures for pizzas, desserts, drinks and shop products as four tables from name to
 * Paint, then merges them into one export. An entry picks a vessel and gives it layers made from
 * the food modules by placed, strewn, sprinkled and similar helpers. Layers used as they are, such
 * as basil leaves, ice or a slice, come from the garnish module. No markup is made for a dish
 * until its Paint is called with a brush.
 */
import { placed, pooled, soup, sprinkled, strewn, together } from './arrange';
import type { Paint } from './brush';
import { parsley, pepper, basil, middle, cold, slice } from './garnish';
import * as garden from './garden';
import * as larder from './larder';
import * as pasta from './pasta';
import * as sea from './sea';
import * as sweets from './sweets';
import { board, bowl, cup, glass, pizza, plate } from './vessels';

/** Pizzas, desserts, drinks and products from the shop of Osteria del Porto. */

const TOMATO = '#b93317';

/**
 * Six pizzas share this one layer, so a change here shows on all of them. It is a Paint and not
 * finished markup, so it can come out differently for each brush.
 */
const melted = strewn(larder.mozzarella, 12, 126);

/**
 * The first argument of pizza is the colour of the sauce, or null for the three without tomato:
 * Del Porto, Mortadella e pistacchio and Quattro formaggi. Mind the two peppers: garden.pepper is
 * a piece that has to be strewn, as on Ortolana, while the imported pepper is a finished layer, as
 * on Quattro formaggi.
 */
const PIZZE: Record<string, Paint> = {
  Marinara: pizza(
    TOMATO,
    sprinkled(['#fff0d2', '#f3d9a8'], 20, 122, 8),
    sprinkled(['#4f7a2d'], 70, 130, 4),
    basil(2, 50),
  ),
  Margherita: pizza(TOMATO, melted, basil(6, 96)),
  Napoli: pizza(
    TOMATO,
    melted,
    strewn(sea.anchovy, 7, 100, 0.8),
    sprinkled(['#5f7a35', '#7f9a4a'], 24, 122, 9),
  ),
  Diavola: pizza(TOMATO, melted, strewn(larder.spicySalami, 14, 122, 1.1), strewn(garden.olive, 7, 116)),
  Capricciosa: pizza(
    TOMATO,
    melted,
    strewn(larder.cookedHam, 8, 116),
    strewn(garden.mushroom, 8, 116),
    strewn(garden.artichoke, 5, 104),
    strewn(garden.olive, 6, 116),
  ),
  'Tonno e cipolla': pizza(
    TOMATO,
    melted,
    strewn(larder.cubes(['#d9b08c', '#c99a74', '#e3bf9f']), 22, 118, 1.2),
    strewn(garden.redOnion, 14, 118, 1.1),
  ),
  'Del Porto': pizza(
    null,
    strewn(larder.stracciatella, 13, 122),
    strewn(garden.cherryTomato, 8, 116),
    strewn(sea.anchovy, 7, 96, 0.85),
    sprinkled(['#f2c21c', '#5f9a3a'], 40, 118, 4),
  ),
  'Frutti di mare': pizza(
    TOMATO,
    strewn(sea.mussel, 7, 112),
    strewn(sea.clam, 7, 112),
    strewn(sea.shrimp, 6, 106, 1.1),
    parsley,
  ),
  'Crudo e rucola': pizza(
    TOMATO,
    melted,
    strewn(larder.ham, 6, 92, 1.15),
    strewn(garden.rocket, 11, 116),
    strewn(larder.shaving, 7, 104),
  ),
  'Mortadella e pistacchio': pizza(
    null,
    strewn(larder.stracciatella, 10, 120),
    strewn(larder.mortadella, 7, 96, 1.15),
    sprinkled(['#7da23a', '#a9c65a'], 70, 122, 6),
  ),
  'Quattro formaggi': pizza(
    null,
    strewn(larder.yellowCheese, 15, 124),
    strewn(larder.mozzarella, 6, 112, 0.8),
    sprinkled(['#6f8f9a', '#8aa5a0'], 22, 112, 6),
    pepper,
  ),
  Ortolana: pizza(
    TOMATO,
    strewn(garden.courgette, 8, 116),
    strewn(garden.aubergine, 6, 110, 0.9),
    strewn(garden.pepper, 8, 112),
    basil(3, 70),
  ),
};

/**
 * together joins both kinds of berry into one Paint, so they count as a single layer in the dish
 * below.
 */
const berries = together(strewn(garden.raspberry, 6, 104, 1.2), strewn(garden.blueberry, 7, 108, 1.2));

/**
 * Where middle is spread, angle and size must come after it, so that they win over any values it
 * holds. Gelato and Sorbetto use the same three places for their scoops, -52,30 and 54,32 and
 * 0,-52, with the mint at 2,8 in the gap between them. Move the scoops and the mint has to move as
 * well.
 */
const SWEETS: Record<string, Paint> = {
  Tiramisù: plate(
    placed(sweets.tiramisu, { ...middle, angle: -10, size: 1.25 }),
    placed(
      sweets.coffeeBean,
      { x: 6, y: -6, size: 1.3 },
      { x: 30, y: 12, angle: 70, size: 1.3 },
      { x: -14, y: 22, angle: 130, size: 1.3 },
    ),
  ),
  'Panna cotta ai frutti di bosco': plate(
    pooled('#a51d40', 120),
    placed(sweets.pannaCotta, { ...middle, size: 1.06 }),
    berries,
    placed(garden.mint, { x: 0, y: -4 }),
  ),
  'Torta al limone': plate(
    sweets.cakeSlice('#cf9346', '#f7d655'),
    placed(garden.lemonSlice, { x: 44, y: 4 }),
    placed(garden.mint, { x: -84, y: 72 }),
  ),
  'Semifreddo alle arachidi': plate(
    pooled('#b3651d', 116),
    placed(sweets.brick('#f3dcae'), { ...middle, angle: -12, size: 1.15 }),
    strewn(larder.nut('#cf9350'), 16, 104, 1.1),
  ),
  'Gelato della casa': bowl(
    placed(sweets.scoop('#f7df9a'), { x: -52, y: 30, size: 1.25 }),
    placed(sweets.scoop('#6d4024'), { x: 54, y: 32, size: 1.25 }),
    placed(sweets.scoop('#e58a94'), { x: 0, y: -52, size: 1.25 }),
    placed(garden.mint, { x: 2, y: 8 }),
  ),
  'Sorbetto al limone': bowl(
    placed(sweets.scoop('#fbf3c0'), { x: -52, y: 30, size: 1.25 }),
    placed(sweets.scoop('#fbf3c0'), { x: 54, y: 32, size: 1.25 }),
    placed(sweets.scoop('#fbf3c0'), { x: 0, y: -52, size: 1.25 }),
    placed(garden.lemonSlice, { x: 86, y: -78 }),
    placed(garden.mint, { x: 2, y: 8 }),
  ),
};

/**
 * The colour of the liquid comes first, then what is in it or on it, with bubbles before ice and
 * ice before the slice where a drink has them. Acqua naturale sets its two pieces of ice by hand,
 * while Limonata, Chinotto and Spritz use the shared cold layer.
 */
const DRINKS: Record<string, Paint> = {
  'Acqua naturale': glass(
    '#cfe6ea',
    placed(sweets.ice, { x: -26, y: 20, size: 1.2 }, { x: 44, y: -22, angle: 30, size: 1.2 }),
  ),
  'Acqua frizzante': glass('#cfe6ea', sweets.bubbles, slice(garden.lemonSlice)),
  'Limonata della casa': glass(
    '#f3e08a',
    cold,
    slice(garden.lemonSlice),
    placed(garden.mint, { x: -44, y: 44, size: 1.2 }),
  ),
  Chinotto: glass('#4a2210', sweets.bubbles, cold, slice(garden.orangeSlice)),
  'Birra chiara alla spina': glass('#dd981c', sweets.head('#f8e6bf')),
  'Calice di Albana secco': glass('#ead27a', garden.grapes('#b9c24a')),
  'Calice di Sangiovese': glass('#7d1430', garden.grapes('#4b2c5e')),
  Spritz: glass(
    '#ee7423',
    sweets.bubbles,
    cold,
    slice(garden.orangeSlice),
    placed(garden.greenOlive, { x: -52, y: 50, size: 1.4 }),
  ),
  Caffè: cup('#3b1d0b', sweets.crema('#b5743a', 82)),
  'Caffè shakerato': glass(
    '#4a2611',
    sweets.head('#c99362'),
    placed(
      sweets.coffeeBean,
      { x: -14, y: 0, size: 1.5 },
      { x: 22, y: 12, angle: 60, size: 1.5 },
      { x: 6, y: -28, angle: 120, size: 1.5 },
    ),
  ),
  Limoncello: glass('#f4d63a', placed(garden.lemonSlice, { x: 34, y: 30, size: 1.3 })),
};

/**
 * The anchovies in the jar are computed from their height so that they fit a round glass. At y 0
 * the size is 1.75, which makes a fish 196 long; at y 62 it is 1.75 - 62 / 90, about 1.06, or 119
 * long. The angle, y / 12, tilts the outer two by about 5 degrees in opposite directions. The list
 * is spread because glass takes its layers as separate arguments.
 */
const SHOP: Record<string, Paint> = {
  'Olio extravergine di Brisighella': bowl(
    soup('#bda827', '#e6d65c'),
    placed(larder.toast, { x: 62, y: 72, angle: -24, size: 1.5 }),
    placed(
      garden.olive,
      { x: -82, y: -46, size: 1.8 },
      { x: -48, y: -72, size: 1.7 },
      { x: -46, y: -28, size: 1.6 },
    ),
    placed(garden.rosemary, { x: 44, y: -66, angle: -34, size: 1.3 }),
  ),
  "Alici sott'olio in vasetto": glass(
    '#d9b83c',
    ...[-62, -31, 0, 31, 62].map((y) =>
      placed(sea.anchovy, { x: 0, y, size: 1.75 - Math.abs(y) / 90, angle: y / 12 }),
    ),
  ),
  'Cappelletti freschi da cuocere': board(
    strewn(pasta.cappelletto, 34, 158, 1.05),
    sprinkled(['#fff'], 60, 140, 3),
  ),
  'Brodetto pronto in casseruola': bowl(
    soup('#c4431c', '#f0a24a'),
    placed(sea.fillet, { x: -30, y: -40, angle: -16, size: 1.05 }),
    strewn(sea.mussel, 6, 108, 1.1),
    strewn(sea.shrimp, 4, 96, 1.25),
    strewn(sea.clam, 4, 100, 1.1),
    parsley,
  ),
};

/**
 * With equal names the later table would win without a warning, so a name may appear in only one
 * of the four.
 */
export const PIZZAS_AND_TREATS = { ...PIZZE, ...SWEETS, ...DRINKS, ...SHOP };
