/*
 * Adds sample recipes from a compact notation that is easier to write than the form's own fields.
 * Ingredients are one string separated by semicolons, and steps are plain sentences. Seeding turns
 * both into the JSON text that the recipe form holds, and takes each photo from the dish with the
 * same name. The dishes must therefore be in the venue first.
 */
import type { RecipeForm } from '../../../src/backoffice/recipes/recipesModel';
import type { Venue } from '../../kit/store';
import { dishes } from '../../menu/catalogue';
import { addRecipe } from '../recipes';

/**
 * Replaces the two JSON fields of the form with their short notation. The other fields are
 * optional and are passed on as they are.
 */
type Sheet = Partial<Omit<RecipeForm, 'ingredients' | 'steps'>> & { ingredients: string; steps: string[] };

/** Reads an ingredient such as "2 spicchi aglio (in camicia)". The quantity includes the unit. */
function readIngredient(line: string) {
  // The first word is the quantity, and a unit joins it only if it is listed here: "320 g
  // spaghetti" gives "320 g", while "5 uova (pastorizzate)" gives "5", "uova" and the note
  // "pastorizzate". With an unlisted unit, "2 fette pane" would give the name "fette pane". A line
  // that doesn't fit the pattern gives three empty strings, without an error.
  const [, quantity = '', name = '', notes = ''] =
    /^(\S+(?: (?:g|kg|ml|l|spicchi|foglie|cucchiai|rametti))?) (.+?)(?: \((.+)\))?$/.exec(line.trim()) ?? [];
  return { name, quantity, notes };
}

/**
 * Names must equal those on the menu to get a photo. Notes in brackets may contain commas, as in
 * the soffritto, but a semicolon would cut the ingredient in two.
 */
const SHEETS: Sheet[] = [
  {
    name: 'Spaghetti alle vongole',
    category: 'Primi',
    description: "In bianco, con le vongole dell'Adriatico.",
    servings: 4,
    prepTimeMinutes: 20,
    cookTimeMinutes: 12,
    difficultyLevel: 'MEDIO',
    allergens: 'Glutine, Molluschi',
    ingredients:
      '320 g spaghetti; 1 kg vongole veraci (spurgate due ore); 2 spicchi aglio; 60 ml vino bianco; q.b. prezzemolo; q.b. olio extravergine',
    steps: [
      'Sciacqua le vongole e falle aprire in padella con aglio, olio e vino. Filtra il fondo.',
      'Cuoci gli spaghetti due minuti meno del tempo indicato.',
      'Finisci la cottura nel fondo delle vongole, aggiungi il prezzemolo e servi subito.',
    ],
    notes: 'Il sale lo mettono le vongole: assaggia prima di aggiungerne.',
    costPerPortion: 3.5,
    winePairing: 'Trebbiano',
    haccpNotes: "Scarta le vongole che restano chiuse. Conserva l'etichetta del lotto per 60 giorni.",
    cookingTemperature: '100 °C',
  },
  {
    name: 'Tagliatelle al ragù',
    category: 'Primi',
    servings: 6,
    prepTimeMinutes: 40,
    cookTimeMinutes: 180,
    difficultyLevel: 'MEDIO',
    allergens: 'Glutine, Uova, Sedano',
    ingredients:
      '600 g tagliatelle fresche; 500 g manzo macinato; 200 g maiale macinato; 100 g soffritto (sedano, carota, cipolla); 400 g passata di pomodoro',
    steps: [
      'Rosola il soffritto, poi le carni a fuoco vivo.',
      'Aggiungi la passata e lascia sobbollire tre ore.',
      'Condisci le tagliatelle appena scolate.',
    ],
    shelfLife: '3 giorni in frigorifero, 3 mesi congelato',
    storageInstructions: 'Il solo ragù, in contenitori da due porzioni.',
  },
  {
    name: 'Tiramisù',
    category: 'Dolci',
    description: 'Nel bicchiere, con savoiardi e mascarpone.',
    servings: 8,
    prepTimeMinutes: 30,
    cookTimeMinutes: 0,
    difficultyLevel: 'FACILE',
    allergens: 'Glutine, Uova, Latte',
    ingredients:
      '500 g mascarpone; 5 uova (pastorizzate); 100 g zucchero; 300 g savoiardi; 300 ml caffè; q.b. cacao',
    steps: [
      'Monta i tuorli con lo zucchero e incorpora il mascarpone.',
      'Bagna i savoiardi nel caffè e alternali alla crema.',
      'Lascia riposare quattro ore, poi spolvera di cacao.',
    ],
    nutritionalInfo: JSON.stringify({
      calorie: '420 kcal',
      proteine: '8 g',
      carboidrati: '38 g',
      grassi: '26 g',
    }),
    costPerPortion: 1.8,
  },
  {
    name: 'Polpo alla griglia',
    category: 'Antipasti',
    servings: 4,
    prepTimeMinutes: 15,
    cookTimeMinutes: 55,
    difficultyLevel: 'DIFFICILE',
    allergens: 'Molluschi',
    ingredients: '1 kg polpo; 400 g patate; 2 rametti rosmarino; q.b. olio extravergine',
    steps: [
      'Cuoci il polpo a 85 °C per 50 minuti.',
      'Griglialo due minuti per lato e servilo sulla crema di patate.',
    ],
    techniques: 'Cottura a bassa temperatura, poi griglia rovente.',
    platingNotes: 'Un tentacolo per piatto, la crema sotto.',
    active: false,
  },
];

/**
 * Takes the venue alone, because recipes need neither files nor the clock. Running it twice would
 * call addRecipe again for the same sheets, as nothing here looks for existing ones.
 */
export function seedRecipes(venue: Venue): void {
  // Ingredients and steps are taken out of the sheet, so that their short forms aren't passed on
  // with the rest. Steps are numbered from 1 in the order in which they are written, so moving a
  // sentence renumbers them. If no dish has the recipe's name, the photo is an empty string.
  for (const { ingredients, steps, ...sheet } of SHEETS)
    addRecipe(venue, {
      ...sheet,
      imageUrl: dishes(venue).find(({ name }) => name === sheet.name)?.imageUrl ?? '',
      ingredients: JSON.stringify(ingredients.split(';').map(readIngredient)),
      steps: JSON.stringify(steps.map((description, at) => ({ order: at + 1, description }))),
    });
}
