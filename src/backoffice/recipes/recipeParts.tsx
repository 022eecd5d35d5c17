/*
 * Shows the parts of a recipe. The two list components get the recipe's JSON texts, let the model
 * parse them and drop blank rows, and render nothing when no row is left. The badge and the plain
 * ingredient rows take values that are ready to show.
 */
import {
  difficultyLook,
  filledIngredients,
  filledSteps,
  type RecipeForm,
  type RecipeIngredient,
} from './recipesModel';

/** The parts that show a recipe: on its card, in its details, in AI proposals and on the phone. */

export function RecipeDifficultyBadge({ level }: { level: string }) {
  const { label, color } = difficultyLook(level);
  // A level the model doesn't know has no colour, so the badge keeps the plain `state` class and
  // shows the code itself. FACILE gives "Facile" with `state--success`.
  return <span className={color ? `state state--${color}` : 'state'}>{label}</span>;
}

export const IngredientRows = ({ ingredients }: { ingredients: readonly RecipeIngredient[] }) => (
  <ul className="recipes-ingredients">
    {ingredients.map(({ name, quantity, notes }, index) => (
      <li key={index}>
        <b>{quantity}</b> {name}
        {notes && <span className="soft"> — {notes}</span>}
      </li>
    ))}
  </ul>
);

/**
 * Both texts are optional, because a proposal may lack them. The model's filters accept undefined.
 */
type Sheet = Partial<Pick<RecipeForm, 'ingredients' | 'steps'>>;

export function RecipeIngredientsList({ ingredients }: Sheet) {
  const rows = filledIngredients(ingredients);
  if (rows.length === 0) return null;
  return (
    <section className="stack">
      <h3>🧂 Ingredienti</h3>
      <IngredientRows ingredients={rows} />
    </section>
  );
}

export function RecipeStepsList({ steps }: Sheet) {
  const rows = filledSteps(steps);
  if (rows.length === 0) return null;
  return (
    <section className="stack">
      <h3>📋 Procedimento</h3>
      <ol className="recipes-steps">
        {rows.map(({ description }, index) => (
          <li key={index}>{description}</li>
        ))}
      </ol>
    </section>
  );
}
