import { isRecord, parseJson, parseRecord, soundItems } from '../../core/text/json';

/** The technical sheet of a dish, a dessert or a drink, with its ingredients, steps and times. */

export const RECIPE_DIFFICULTY_LABELS = {
  FACILE: 'Facile',
  MEDIO: 'Medio',
  DIFFICILE: 'Difficile',
  CHEF: '⭐ Chef',
};

export type RecipeDifficulty = keyof typeof RECIPE_DIFFICULTY_LABELS;

/** The status colour of each level. */
export const RECIPE_DIFFICULTY_COLORS: Record<RecipeDifficulty, string> = {
  FACILE: 'success',
  MEDIO: 'warning',
  DIFFICILE: 'danger',
  CHEF: 'violet',
};

type MaybeNumber = number | null | undefined;

export interface RecipeForm {
  name: string;
  description: string;
  /** The venue's own word, not a category of the menu. */
  category: string;
  imageUrl: string;
  servings: MaybeNumber;
  prepTimeMinutes: MaybeNumber;
  cookTimeMinutes: MaybeNumber;
  difficultyLevel: RecipeDifficulty | null | undefined;
  allergens: string;
  notes: string;
  active: boolean;
  /** These three are JSON texts, or empty. */
  ingredients: string;
  steps: string;
  nutritionalInfo: string;
  /** In euros. */
  costPerPortion: MaybeNumber;
  winePairing: string;
  cookingTemperature: string;
  haccpNotes: string;
  phLevel: MaybeNumber;
  platingNotes: string;
  techniques: string;
  shelfLife: string;
  storageInstructions: string;
}

export interface Recipe extends RecipeForm {
  id: number;
  restaurantId: number;
}

export const EMPTY_RECIPE_FORM: RecipeForm = {
  name: '',
  description: '',
  category: '',
  imageUrl: '',
  servings: undefined,
  prepTimeMinutes: undefined,
  cookTimeMinutes: undefined,
  difficultyLevel: undefined,
  allergens: '',
  notes: '',
  active: true,
  ingredients: '',
  steps: '',
  nutritionalInfo: '',
  costPerPortion: undefined,
  winePairing: '',
  cookingTemperature: '',
  haccpNotes: '',
  phLevel: undefined,
  platingNotes: '',
  techniques: '',
  shelfLife: '',
  storageInstructions: '',
};

const FIELDS = Object.keys(EMPTY_RECIPE_FORM) as (keyof RecipeForm)[];

/** Fields without a value may be null or missing in the server's answer. */
export function recipeToForm(sent: Partial<RecipeForm>): RecipeForm {
  const known = FIELDS.filter((field) => sent[field] !== null && sent[field] !== undefined);
  return { ...EMPTY_RECIPE_FORM, ...Object.fromEntries(known.map((field) => [field, sent[field]])) };
}

/** Returns the open form as the AI gets it. */
export const buildRecipePayload = (form: Partial<RecipeForm>): Record<keyof RecipeForm, unknown> =>
  Object.fromEntries(
    FIELDS.map((field) => [field, form[field] ?? (field === 'active' ? true : null)]),
  ) as Record<keyof RecipeForm, unknown>;

// ── Lists ───────────────────────────────────────────────────────────────────────────────────────────

export interface RecipeIngredient {
  name: string;
  /** Includes the unit: "200 g". */
  quantity: string;
  notes?: string;
}

export interface RecipeStep {
  order: number;
  description: string;
}

const parseRows = <Row>(text: string | null | undefined): Row[] =>
  soundItems(parseJson(text), isRecord) as Row[];

export const parseRecipeIngredients = parseRows<RecipeIngredient>;
export const parseRecipeSteps = parseRows<RecipeStep>;

/** Leaves out rows that were added, but never filled in. */
export const filledIngredients = (text: string | null | undefined) =>
  parseRecipeIngredients(text).filter(({ name, quantity, notes }) =>
    [name, quantity, notes].some((part) => part?.trim()),
  );
export const filledSteps = (text: string | null | undefined) =>
  parseRecipeSteps(text).filter(({ description }) => description?.trim());

/** Numbers the steps by their current order. */
export const writeRecipeSteps = (steps: readonly RecipeStep[]) =>
  JSON.stringify(steps.map((step, index) => ({ ...step, order: index + 1 })));

export const NUTRITION_FIELDS = {
  calorie: 'Calorie',
  proteine: 'Proteine',
  carboidrati: 'Carboidrati',
  grassi: 'Grassi',
};

export const parseNutrition = (text: string | null | undefined) => parseRecord(text) ?? {};

/** "calorie: 350 kcal · grassi: 12 g" */
export const nutritionLine = (text: string | null | undefined) =>
  Object.entries(parseNutrition(text))
    .flatMap(([name, value]) => (value ? `${name}: ${String(value)}` : []))
    .join(' · ');

/** True if there is something to show in the section for professionals. */
export const hasProDetails = (recipe: RecipeForm) =>
  Boolean(
    recipe.nutritionalInfo ||
    recipe.costPerPortion ||
    recipe.winePairing ||
    recipe.haccpNotes ||
    recipe.techniques ||
    recipe.platingNotes,
  );

const isKnownLevel = (level: string): level is RecipeDifficulty => level in RECIPE_DIFFICULTY_LABELS;

/** An unknown level is shown by its code. */
export const difficultyLook = (level: string) =>
  isKnownLevel(level)
    ? { label: RECIPE_DIFFICULTY_LABELS[level], color: RECIPE_DIFFICULTY_COLORS[level] }
    : { label: level, color: undefined };
