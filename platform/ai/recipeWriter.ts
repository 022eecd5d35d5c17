/*
 * Builds and changes recipe drafts with word tables and regular expressions. `writeRecipe` finds
 * the dish in the prompt, derives quantities, steps and allergens from its ingredients, and then
 * sends extra wishes through the same rules that serve change requests. `changesFor` runs those
 * rules in order and returns only the changed fields, which the caller merges into the recipe.
 * Ingredients and steps are kept as JSON text, so a rule parses them, changes the rows and writes
 * them back.
 */
import {
  parseRecipeIngredients,
  parseRecipeSteps,
  writeRecipeSteps,
  type RecipeForm,
  type RecipeIngredient,
} from '../../src/backoffice/recipes/recipesModel';
import { refuse } from '../kit/refusal';
import { allergensIn } from './allergensIn';
import { asTitle, COUNT, readCount, tidy } from './italian';
import { dishCalled, dishesFor, type KnownDish } from './repertoire';

/** The AI that writes recipes. It uses the dishes that it knows, or guesses the ingredients from the name. */

type Draft = Partial<RecipeForm>;

// ── Ingredients ─────────────────────────────────────────────────────────────────────────────────────

/** Quantities for one person. The first match applies. */
const QUANTITIES: [RegExp, number, string][] = [
  [/latte|panna|brodo|vino|succo|acqua|caffè|prosecco|gin|vermut|bitter|seltz/, 60, 'ml'],
  [
    /sale|pepe|olio|prezzemolo|basilico|salvia|rosmarino|origano|peperoncino|limone|aglio|noce moscata/,
    0,
    'q.b.',
  ],
  [/uov/, 1, ''],
  [/parmigiano|pecorino|burro|zucchero|cacao|pinoli|capperi|grana/, 20, 'g'],
  [/pasta|spaghetti|riso|farina|savoiardi|gnocchi|pane/, 80, 'g'],
];

/**
 * Quantities grow with the servings, except those with 0, which show only their unit, "q.b.". For
 * four people, "riso" gives "320 g", "uovo" gives "4" (the trim removes the space before its empty
 * unit), and a name without a match, such as "guanciale", gives "400 g".
 */
const amount = (name: string, servings: number) => {
  const [, each, unit] = QUANTITIES.find(([words]) => words.test(name.toLowerCase())) ?? ['', 100, 'g'];
  return each === 0 ? unit : `${each * servings} ${unit}`.trim();
};

/** The basic ingredients of each kind of dish, for names that aren't in the repertoire. */
const BASES: [RegExp, string, string][] = [
  [/risott/i, 'Primi', 'riso, brodo vegetale, burro, parmigiano'],
  [/spaghett|pasta|tagliatell|gnocchi|lasagn|paccher/i, 'Primi', 'pasta, olio, aglio, parmigiano'],
  [/cocktail|analcolic|spritz|drink/i, 'Cocktail', 'ghiaccio, succo di limone, acqua frizzante'],
  [/torta|crostata|tiramis|biscott|dolce|mousse/i, 'Dolci', 'farina, zucchero, uovo, burro'],
  [/zuppa|vellutata|minestr/i, 'Primi', 'brodo vegetale, cipolla, olio'],
  [/./, 'Piatti', 'olio, sale'],
];

/**
 * A known dish keeps its ingredients, and the first of its themes becomes the category. Otherwise
 * the ingredients in the name come before those of the first matching base: "Risotto ai funghi"
 * gives "funghi, riso, brodo vegetale, burro, parmigiano".
 */
function knownOrGuessed(subject: string): Pick<KnownDish, 'name' | 'ingredients'> & { category: string } {
  const known = dishCalled(subject);
  if (known) return { ...known, category: asTitle(known.themes.split(' ', 1)[0] ?? '') };
  const [, category = '', base = ''] = BASES.find(([words]) => words.test(subject)) ?? [];
  // "Branzino al sale" starts with its main ingredient, "Arrosto di vitello" doesn't.
  const isMain = category === 'Piatti' && !/\bd(?:i|el|ella|ei)\b/i.test(subject);
  // For a main ingredient, takes the first word and whatever follows "con": "Branzino con patate"
  // gives "branzino, patate". For other names, takes what follows the first preposition: "Arrosto
  // di vitello" gives "vitello".
  const own = isMain
    ? [subject.toLowerCase().split(' ', 1)[0], /\bcon (.+)/i.exec(subject)?.[1]].filter(Boolean).join(', ')
    : /\b(?:a|al|allo|alla|ai|agli|alle|con|di|del|della|dei)\b (?:il |la |i |le )?(.+)/i.exec(subject)?.[1];
  return { name: asTitle(subject), category, ingredients: [own, base].filter(Boolean).join(', ') };
}

/** Returns the dish: "3 ricette di pasta: Carbonara, Gricia (ricetta 2 di 3)" asks for the second one, Gricia. */
function subjectOf(prompt: string): string {
  const [, turn = '1'] = /\(ricetta (\d+) di \d+\)/.exec(prompt) ?? [];
  // Strips everything but the theme and the names. "Crea" has to go before the count, because both
  // patterns only match at the start of the text.
  const asked = tidy(prompt.replace(/\(ricetta \d+ di \d+\)/, ''))
    .replace(/,? ?\bper \d+(?: persone| porzioni)?/i, '')
    .replace(/,? ?senza glutine/i, '')
    .replace(/^crea /i, '')
    .replace(new RegExp(`^(?:${COUNT}|una?) ricett[aei] (?:di |per |sul tema: ?)?`, 'i'), '')
    .trim();
  const [theme = '', named] = asked.split(/: ?/);
  const choices = (named ?? '')
    .split(',')
    .map((name) => name.trim())
    .filter(Boolean);
  // Without names after a colon, the theme picks dishes from the repertoire, and the turn selects
  // among them in table order.
  if (choices.length === 0) choices.push(...dishesFor(theme || 'primi').map(({ name }) => name));
  // When the names run out, the first turn keeps the text as asked, and later turns number the
  // last name: the third of "Carbonara, Gricia" is "Gricia n. 3".
  return choices[Number(turn) - 1] ?? (turn === '1' ? asked : `${choices.at(-1) ?? theme} n. ${turn}`);
}

/**
 * Drinks get three steps with a shaker, other dishes four with cooking. Only the first ingredient
 * is cooked by name and the others are stirred in, so the order of the ingredients shapes the
 * text.
 */
const stepsFor = (name: string, category: string, ingredients: readonly RecipeIngredient[]) => {
  const [first = 'gli ingredienti', ...others] = ingredients.map((one) => one.name);
  const rest = others.length > 0 ? `Unisci ${others.join(', ')} e mescola.` : 'Regola di sale.';
  const middle = /Cocktail|Bibite|Aperitivi/i.test(category)
    ? ['Versa tutto nello shaker con il ghiaccio e agita.']
    : [`Cuoci ${first} quanto serve.`, rest];
  return [`Pesa e prepara ${[first, ...others].join(', ')}.`, ...middle, `Servi «${name}» appena pronto.`];
};

export function writeRecipe(prompt: string, isPro: boolean): Draft {
  // The last fallback catches "per 0", which would otherwise make every scaled quantity zero.
  const servings = Number(/per (\d+)/i.exec(prompt)?.[1] ?? 4) || 4;
  const { name, category, ingredients: list } = knownOrGuessed(subjectOf(prompt));
  // Splits on a comma and a space, so the base lists and the repertoire must use exactly that
  // separator.
  const ingredients = list
    .split(', ')
    .map((one) => ({ name: one, quantity: amount(one, servings), notes: '' }));
  const steps = stepsFor(name, category, ingredients).map((description, at) => ({
    order: at + 1,
    description,
  }));
  const recipe: Draft = {
    name,
    category,
    description: `Con ${list}.`,
    servings,
    prepTimeMinutes: 10 + 3 * ingredients.length,
    cookTimeMinutes: category === 'Cocktail' ? 0 : 20,
    difficultyLevel: ingredients.length > 5 ? 'MEDIO' : 'FACILE',
    allergens: allergensIn(`${name} ${list}`),
    ingredients: JSON.stringify(ingredients),
    steps: JSON.stringify(steps),
    active: true,
  };
  // Joins the wishes into one request, as if the member had typed it. Each part of `PRO_WISHES`
  // has to match a rule below, or it has no effect.
  const wishes = [/senza glutine/i.test(prompt) && 'senza glutine', isPro && PRO_WISHES].filter(Boolean);
  return wishes.length > 0 ? { ...recipe, ...changesFor(recipe, wishes.join(', ')) } : recipe;
}

// ── Changes ─────────────────────────────────────────────────────────────────────────────────────────

const PRO_WISHES = 'valori nutrizionali, food cost, vino, haccp, conservazione';

/** Allergens are only ever added, because the cook may know of some that the names don't reveal. */
const withIngredients = ({ allergens }: Draft, rows: readonly RecipeIngredient[]): Draft => {
  const found = allergensIn(rows.map(({ name }) => name).join(' '));
  // Both parts are comma-separated lists, so joining and splitting merges them. Missing allergens
  // become empty text, which is filtered out below, and the set removes duplicates.
  const named = [allergens, found].join(',').split(',');
  return {
    ingredients: JSON.stringify(rows),
    allergens: [...new Set(named.map((one) => one.trim()).filter(Boolean))].join(', '),
  };
};

/** "320 g" for four people becomes "640 g" for eight. */
const scaled = (quantity: string, factor: number) =>
  quantity.replace(/\d+(?:[.,]\d+)?/, (figure) => {
    // Rounds to one decimal and writes a comma: "1,5 kg" at half the servings becomes "0,8 kg".
    // Only the first figure changes, and "q.b." has none, so it stays.
    const next = Math.round(Number(figure.replace(',', '.')) * factor * 10) / 10;
    return String(next).replace('.', ',');
  });

/**
 * Matches parts of names too, such as "pane casereccio".
 */
const GLUTEN = /pasta|spaghetti|farina|pane|pangrattato|savoiardi|biscotti|gnocchi|orzo/i;

/**
 * The order matters, because each rule sees the changes of those before it. "Per 8 persone,
 * aggiungi riso" first scales the existing rows, then adds 640 g of rice for the new servings.
 */
const RULES: [RegExp, (recipe: Draft, said: RegExpExecArray) => Draft][] = [
  [
    /senza glutine/i,
    ({ ingredients, allergens }) =>
      withIngredients(
        { allergens },
        parseRecipeIngredients(ingredients).map((row) =>
          GLUTEN.test(row.name) && !/senza glutine/.test(row.name)
            ? { ...row, name: `${row.name} senza glutine` }
            : row,
        ),
      ),
  ],
  [
    new RegExp(`per (${COUNT}) ?(?:persone|porzioni)`, 'i'),
    ({ ingredients, servings }, [, count]) => {
      // An unreadable count becomes 4, as do missing or zero servings in the line below. From 4 to
      // 8, the factor is 2.
      const next = readCount(count) ?? 4;
      const factor = next / (servings || 4);
      const rows = parseRecipeIngredients(ingredients);
      return {
        servings: next,
        ingredients: JSON.stringify(rows.map((row) => ({ ...row, quantity: scaled(row.quantity, factor) }))),
      };
    },
  ],
  [
    /\baggiungi (?:un po' di |del |della |dei |delle |il |la |i |le |l')?(?!informazioni|tempi|valori|note|abbinamento)([\p{L}' ]+)/iu,
    ({ ingredients, allergens, servings }, [, name = '']) =>
      withIngredients({ allergens }, [
        ...parseRecipeIngredients(ingredients),
        { name: name.trim(), quantity: amount(name, servings || 4), notes: '' },
      ]),
  ],
  [
    /\b(?:togli|senza) (?!glutine)(?:il |la |i |le |l')?([\p{L}' ]+)/iu,
    ({ ingredients, allergens }, [, name = '']) =>
      withIngredients(
        { allergens },
        parseRecipeIngredients(ingredients).filter(
          (row) => !row.name.toLowerCase().includes(name.trim().toLowerCase()),
        ),
      ),
  ],
  [
    /(abbrevia|accorcia|semplifica)/i,
    ({ steps }) => {
      // Keeps the first and the last step. One or two steps stay as they are.
      const all = parseRecipeSteps(steps);
      return { steps: writeRecipeSteps(all.length > 2 ? [...all.slice(0, 1), ...all.slice(-1)] : all) };
    },
  ],
  [
    /nutrizional/i,
    ({ ingredients }) => {
      // The values are estimates from the number of ingredients alone: five give 400 kcal, 20 g of
      // protein, 45 g of carbohydrates and 15 g of fat.
      const count = parseRecipeIngredients(ingredients).length;
      const about = {
        calorie: `${80 * count} kcal`,
        proteine: `${4 * count} g`,
        carboidrati: `${9 * count} g`,
      };
      return { nutritionalInfo: JSON.stringify({ ...about, grassi: `${3 * count} g` }) };
    },
  ],
  [
    /food cost|costo/i,
    ({ ingredients }) => ({ costPerPortion: parseRecipeIngredients(ingredients).length * 0.6 }),
  ],
  [
    /\bvino\b|abbina/i,
    ({ allergens }) => ({
      winePairing: /Pesce|Crostacei|Molluschi/.test(allergens ?? '')
        ? 'Un bianco secco e fresco'
        : 'Un rosso giovane',
    }),
  ],
  [
    /haccp/i,
    () => ({ haccpNotes: 'Cuoci ad almeno 75 °C al cuore; raffredda sotto i 10 °C entro due ore.' }),
  ],
  [
    /conserva|shelf life/i,
    () => ({
      shelfLife: '2 giorni',
      storageInstructions: 'In frigorifero a 4 °C, in un contenitore chiuso.',
    }),
  ],
];

/** Returns the changes that the request asks for. Refuses it if nothing in it is understood. */
export function changesFor(recipe: Draft, request: string): Draft {
  const said = tidy(request);
  let changes: Draft = {};
  for (const [words, change] of RULES) {
    const match = words.exec(said);
    // Passes the recipe with the changes so far, so that two rules on the ingredients don't
    // overwrite each other. Each rule runs at most once, for its first match.
    if (match) changes = { ...changes, ...change({ ...recipe, ...changes }, match) };
  }
  // Every rule returns at least one field, so no fields means that no rule matched.
  if (Object.keys(changes).length === 0)
    refuse(
      422,
      'Non ho capito. Prova con «senza glutine», «per 8 persone» o «aggiungi informazioni nutrizionali».',
    );
  return changes;
}
