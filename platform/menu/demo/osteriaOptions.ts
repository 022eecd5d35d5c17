/*
 * Holds the option groups that the demo's dishes can use, from how meat is cooked to ice cream
 * flavours, as plain data in the DemoOptions shape. Nothing is computed here except the "Togli"
 * group, whose choices are built from a list of ingredients.
 */
import type { DemoOptions } from './demoMenu';

/**
 * An empty `contains` and a missing one differ: dishModifiers.ts tells `[]`, declared as free of
 * allergens, from null, not declared. So don't add `[]` to "Salsa tartufata" or "Gusto del giorno"
 * just to make them look like the rest. A maximum must not be below its minimum: "Cottura" has 1
 * and 1, so exactly one choice. By its description, "Contorno compreso" with sides of 4 and 5
 * gives away the 5 and charges 4.
 */
export const OSTERIA_OPTIONS: DemoOptions[] = [
  {
    name: 'Cottura',
    minChoices: 1,
    maxChoices: 1,
    choices: [
      { name: 'Al sangue', contains: [] },
      { name: 'Media', contains: [] },
      { name: 'Ben cotta', contains: [] },
    ],
  },
  {
    name: 'Contorno compreso',
    description: 'Uno è nel prezzo: il più caro fra quelli scelti',
    maxChoices: 2,
    maxFree: 1,
    choices: [
      { name: 'Patate al forno', priceDelta: 4, contains: [] },
      { name: 'Verdure alla griglia', priceDelta: 5, contains: [] },
      { name: 'Insalata mista', priceDelta: 4, contains: ['SENAPE', 'SOLFITI'] },
    ],
  },
  {
    name: 'Impasto',
    description: 'Se non scegli, è quello classico',
    maxChoices: 1,
    choices: [
      { name: 'Integrale', priceDelta: 1, contains: ['GLUTINE'] },
      { name: 'Ai cereali', priceDelta: 1.5, contains: ['GLUTINE', 'SOIA', 'SESAMO'] },
    ],
  },
  {
    name: 'Aggiunte',
    description: 'Si mettono a fine cottura',
    maxChoices: 5,
    multiMax: 2,
    choices: [
      { name: 'Mozzarella di bufala', priceDelta: 2, contains: ['LATTE'] },
      { name: 'Burrata', priceDelta: 3, contains: ['LATTE'] },
      { name: 'Prosciutto crudo', priceDelta: 2.5, contains: [] },
      { name: 'Salame piccante', priceDelta: 1.5, contains: [] },
      { name: 'Acciughe', priceDelta: 1.5, contains: ['PESCE'] },
      { name: 'Funghi', priceDelta: 1.5, contains: [] },
      { name: 'Rucola', priceDelta: 1, contains: [] },
      { name: 'Salsa tartufata', priceDelta: 2 },
    ],
  },
  {
    name: 'Togli',
    choices: ['aglio', 'cipolla', 'peperoncino', 'prezzemolo', 'olive'].map((name) => ({
      name,
      kind: 'REMOVE' as const,
    })),
  },
  {
    name: 'Gusti',
    description: 'Tre palline, anche dello stesso gusto',
    minChoices: 1,
    maxChoices: 3,
    multiMax: 3,
    choices: [
      { name: 'Crema', contains: ['UOVA', 'LATTE'] },
      { name: 'Cioccolato', contains: ['SOIA', 'LATTE'] },
      { name: 'Pistacchio', priceDelta: 0.5, contains: ['LATTE', 'FRUTTA_GUSCIO'] },
      { name: 'Fragola', contains: [] },
      { name: 'Gusto del giorno' },
    ],
  },
  {
    name: 'Come lo vuoi',
    maxChoices: 1,
    choices: [
      { name: 'Macchiato', priceDelta: 0.1, contains: ['LATTE'] },
      { name: 'Lungo', contains: [] },
      { name: 'Ristretto', contains: [] },
      { name: 'Decaffeinato', contains: [] },
    ],
  },
];
