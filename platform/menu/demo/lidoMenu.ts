/*
 * Lists one demo venue's menu and its option group as plain data, which `createMenu` turns into
 * records. Both categories set `beachAvailable`, which their dishes inherit. The mojito and the
 * ice lolly set `vatRate` to null to override the default rate, and the demo's test expects
 * exactly two dishes without a rate here, so changing either means adapting that test. They also
 * leave out `contains`, so their allergens count as undeclared, unlike those of the water with its
 * empty list. Each name under `options` must match a group passed to `createMenu`, or it throws.
 */
import type { DemoCategory, DemoOptions } from './demoMenu';

/** Lido Smeraldo: food and drinks that the kiosk brings to the sunbeds. */
export const LIDO_MENU: DemoCategory[] = [
  {
    category: 'Dal chiosco',
    kdsStation: 'Cucina fredda',
    vatClass: 'CIBO_PREPARATO',
    beachAvailable: true,
    dishes: [
      {
        name: 'Club sandwich',
        price: 11,
        featured: true,
        description: 'Pollo, uovo, pomodoro, lattuga e patatine',
        ingredients: 'Pane, pollo, uova, pomodoro, lattuga, maionese, patate',
        contains: ['GLUTINE', 'UOVA', 'SENAPE'],
        options: ['Togli'],
      },
      {
        name: 'Insalata di fregola e cozze',
        price: 12,
        description: 'Fregola sarda fredda, cozze, pomodorini e basilico',
        ingredients: 'Fregola, cozze, pomodorini, basilico, limone',
        contains: ['GLUTINE', 'MOLLUSCHI'],
      },
      {
        name: 'Caprese',
        price: 9,
        description: 'Mozzarella, pomodoro, basilico',
        ingredients: 'Mozzarella, pomodori, basilico, olio extravergine',
        contains: ['LATTE'],
      },
      {
        name: 'Fritto di calamari al cono',
        price: 12,
        foodBadge: 'CONGELATO',
        description: "Da mangiare con le mani, senza lasciare l'ombra",
        ingredients: 'Calamari, semola, olio di girasole, limone',
        contains: ['GLUTINE', 'MOLLUSCHI'],
      },
      {
        name: 'Lupini e olive',
        price: 4,
        description: "Per l'aperitivo al tramonto",
        ingredients: 'Lupini, olive verdi, sale',
        contains: ['LUPINI'],
      },
      {
        name: 'Macedonia',
        price: 6,
        description: 'Anguria, fragole, mirtilli e menta',
        ingredients: 'Anguria, fragole, mirtilli, menta',
        contains: [],
      },
    ],
  },
  {
    category: 'Da bere',
    kdsStation: 'Bar',
    beachAvailable: true,
    dishes: [
      { name: 'Acqua fresca', price: 1.5, description: '0,5 l', contains: [], vatClass: 'ACQUA' },
      { name: 'Tè freddo al limone', price: 3, contains: [], vatClass: 'BIBITA_ANALCOLICA' },
      { name: 'Birra ghiacciata', price: 4, description: '0,33 l', contains: ['GLUTINE'], vatClass: 'BIRRA' },
      {
        name: 'Mojito',
        price: 8,
        description: 'Rum, lime, menta',
        ingredients: 'Rum, lime, menta, zucchero, acqua frizzante',
        vatClass: 'SUPERALCOLICO',
        vatRate: null,
      },
      { name: 'Caffè freddo', price: 2.5, contains: [], vatClass: 'CAFFE_PREPARATO' },
      {
        name: 'Ghiacciolo',
        price: 2,
        description: 'Limone, menta o amarena',
        vatClass: 'GELATO',
        vatRate: null,
      },
    ],
  },
];

/**
 * The club sandwich refers to this group by its name, so rename both together. The three words
 * become choices such as "uovo" of the kind `REMOVE`. They have no `contains`, so they are stored
 * with undeclared allergens.
 */
export const LIDO_OPTIONS: DemoOptions[] = [
  {
    name: 'Togli',
    choices: ['uovo', 'maionese', 'pomodoro'].map((name) => ({ name, kind: 'REMOVE' as const })),
  },
];
