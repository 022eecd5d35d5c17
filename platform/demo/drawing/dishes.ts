import { dressed, fanned, heaped, placed, pooled, soup, sprinkled, strewn, together } from './arrange';
import type { Paint } from './brush';
import * as garden from './garden';
import * as larder from './larder';
import * as pasta from './pasta';
import * as sea from './sea';
import * as sweets from './sweets';
import { board, bowl, cup, glass, pizza, plate } from './vessels';

/** What is on each plate of the demo, from the first layer to the last. */

const parsley = sprinkled(['#3f7d2b', '#5fa03a'], 34, 100);
const pepper = sprinkled(['#2f2620'], 22, 100, 2.5);
const melted = strewn(larder.mozzarella, 12, 126);
const basil = (count = 4, radius = 80) => strewn(garden.basil, count, radius);
const middle = { x: 0, y: 0 };
const TOMATO = '#b93317';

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
    pooled('#e9c57f', 126),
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

const MAINS: Record<string, Paint> = {
  'Branzino al forno con patate': plate(
    strewn(garden.potato, 17, 126, 1.15),
    placed(sea.wholeFish, { x: -2, y: -4, angle: -24, size: 0.98 }),
    placed(garden.lemonSlice, { x: 74, y: 74 }, { x: -10, y: 8, size: 0.8 }),
    strewn(garden.olive, 6, 120),
    placed(garden.rosemary, { x: -66, y: -78, angle: -24 }),
  ),
  'Grigliata dell’Adriatico': plate(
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

const berries = together(strewn(garden.raspberry, 6, 104, 1.2), strewn(garden.blueberry, 7, 108, 1.2));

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

const cold = strewn(sweets.ice, 4, 66, 1.15);
const slice = (fruit: typeof garden.lemonSlice) => placed(fruit, { x: 38, y: -30, size: 1.5, angle: 20 });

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
  'Alici sott’olio in vasetto': glass(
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
  'Spremuta d’arancia': glass('#f49a1e', slice(garden.orangeSlice)),
  Cappuccino: cup('#b9773a', sweets.crema('#bd8148', 88), sweets.latteArt),
  'Formaggi della Val d’Ossola': board(
    placed(
      larder.cheeseWedge,
      { x: -80, y: -64, size: 2, angle: -8 },
      { x: 66, y: -72, size: 1.8, angle: 160 },
      { x: -50, y: 66, size: 1.9, angle: 20 },
    ),
    strewn(larder.walnut, 7, 116, 1.1),
    placed(larder.toast, { x: 92, y: 74, angle: 14, size: 1.2 }),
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
      const turn = (step / 8) * 2 * Math.PI;
      const spot = { x: Math.cos(turn) * 78, y: Math.sin(turn) * 78, size: 1.05 };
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

export const DISH_PICTURES: Record<string, Paint> = {
  ...STARTERS,
  ...FIRST_COURSES,
  ...MAINS,
  ...SIDES,
  ...PIZZE,
  ...SWEETS,
  ...DRINKS,
  ...SHOP,
  ...BELVEDERE,
  ...LIDO,
};
