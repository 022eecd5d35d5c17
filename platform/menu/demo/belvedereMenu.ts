import type { DemoCategory } from './demoMenu';

/** Hotel Belvedere: breakfast, and a short menu for the terrace. */
export const BELVEDERE_MENU: DemoCategory[] = [
  {
    category: 'Colazione',
    kdsStation: 'Cucina calda',
    dishes: [
      {
        name: 'Cornetto al burro',
        price: 2.5,
        description: 'Sfogliato qui, con marmellata di albicocche',
        ingredients: 'Farina, burro, uova, zucchero, albicocche',
        contains: ['GLUTINE', 'UOVA', 'LATTE'],
        vatClass: 'PASTICCERIA',
      },
      {
        name: 'Uova al tegamino',
        price: 7,
        description: 'Due uova del contadino e pane tostato',
        ingredients: 'Uova, pane di segale, burro',
        contains: ['GLUTINE', 'UOVA', 'LATTE'],
        vatClass: 'CIBO_PREPARATO',
      },
      {
        name: 'Yogurt, frutta e miele',
        price: 6,
        featured: true,
        description: "Yogurt della Val d'Ossola, frutta di stagione, miele di castagno",
        ingredients: 'Yogurt intero, fragole, mirtilli, miele',
        contains: ['LATTE'],
        vatClass: 'LATTICINI',
      },
      {
        name: "Spremuta d'arancia",
        price: 4.5,
        description: 'Fatta quando la ordini',
        contains: [],
        vatClass: 'SUCCO',
      },
      { name: 'Cappuccino', price: 2.2, contains: ['LATTE'], vatClass: 'CAFFE_PREPARATO' },
    ],
  },
  {
    category: 'Ristorante',
    kdsStation: 'Cucina calda',
    vatClass: 'CIBO_PREPARATO',
    dishes: [
      {
        name: "Formaggi della Val d'Ossola",
        price: 14,
        description: 'Tre stagionature, miele e noci',
        ingredients: 'Bettelmatt, toma, caprino, miele, noci, pane',
        contains: ['GLUTINE', 'LATTE', 'FRUTTA_GUSCIO'],
      },
      {
        name: 'Risotto al pesce persico',
        price: 18,
        featured: true,
        description: 'Riso al burro e filetti dorati del lago',
        ingredients: 'Riso Carnaroli, pesce persico, burro, salvia, farina, vino bianco',
        contains: ['GLUTINE', 'PESCE', 'LATTE', 'SOLFITI'],
      },
      {
        name: 'Tagliolini burro e salvia',
        price: 13,
        description: "Pasta all'uovo, burro di malga",
        ingredients: 'Farina, uova, burro, salvia, Parmigiano Reggiano',
        contains: ['GLUTINE', 'UOVA', 'LATTE'],
      },
      {
        name: 'Trota in padella',
        price: 19,
        description: 'Con mandorle e patate novelle',
        ingredients: 'Trota, mandorle, burro, patate, limone',
        contains: ['PESCE', 'LATTE', 'FRUTTA_GUSCIO'],
      },
      {
        name: 'Filetto ai funghi porcini',
        price: 26,
        description: 'Manzo piemontese, porcini del Mottarone',
        ingredients: 'Filetto di manzo, porcini, aglio, prezzemolo',
      },
      {
        name: 'Torta di nocciole',
        price: 7,
        description: 'Con zabaione tiepido',
        ingredients: 'Nocciole Piemonte, uova, zucchero, burro, Marsala',
        contains: ['UOVA', 'LATTE', 'FRUTTA_GUSCIO', 'SOLFITI'],
        vatClass: 'PASTICCERIA',
      },
      { name: 'Calice di Barbera', price: 6, contains: ['SOLFITI'], vatClass: 'VINO' },
    ],
  },
];
