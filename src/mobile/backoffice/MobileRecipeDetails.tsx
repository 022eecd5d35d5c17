/*
 * Shows one recipe in full, with buttons to switch it on or off and to delete it. The recipe comes
 * from the parent, and no copy of it is kept here. Both actions come from shared hooks and are
 * merged into one busy flag and one error line. Facts, ingredients, steps and notes are first
 * reduced to the filled ones, so that no empty heading appears.
 */
import { IngredientRows } from '../../backoffice/recipes/recipeParts';
import {
  difficultyLook,
  filledIngredients,
  filledSteps,
  type Recipe,
} from '../../backoffice/recipes/recipesModel';
import { useRecipeRemoval, useRecipeSwitch } from '../../backoffice/recipes/useRecipeActions';
import { FailureLine } from '../../ui/reading/FailureLine';
import { combineActions } from '../../ui/writing/useAction';
import { hapticOutcome } from '../outcomes';
import { MobileButton } from '../MobileButton';
import { RemovalQuestion } from '../RemovalQuestion';
import '../../styles/backoffice/recipes.css';

/** Shows the whole recipe, in the order in which a cook needs it. */
export function MobileRecipeDetails({ recipe, onDeleted }: { recipe: Recipe; onDeleted: () => void }) {
  // Has no success callback, so the recipe stays on the screen after a switch. Deletion does have
  // one, as there is nothing left to show.
  const switching = useRecipeSwitch(recipe, hapticOutcome('Stato non aggiornato.'));
  const removing = useRecipeRemoval(recipe, hapticOutcome('Eliminazione non riuscita.', onDeleted));
  // Merging the two actions makes them exclude each other: while one runs, the buttons of both are
  // disabled.
  const { busy, error } = combineActions(switching, removing);
  const { active, category, difficultyLevel, servings, prepTimeMinutes, cookTimeMinutes } = recipe;
  const ingredients = filledIngredients(recipe.ingredients);
  // The stored order is not relied on, so the steps are sorted by their number. toSorted returns a
  // new array and leaves its input as it was. The list numbers the steps by position, so orders
  // 10, 30 and 20 are shown as 1, 2 and 3, with the step of order 20 in second place.
  const steps = filledSteps(recipe.steps).toSorted((one, other) => one.order - other.order);
  // The numbers are compared with null, so that 0 is kept as a real value. No category or
  // difficulty, 4 servings, no preparation time and 0 minutes of cooking give "4 porzioni ·
  // cottura 0 min". The final filter drops false, null and empty text.
  const facts = [
    category,
    difficultyLevel && difficultyLook(difficultyLevel).label,
    servings != null && `${servings} porzioni`,
    prepTimeMinutes != null && `prep. ${prepTimeMinutes} min`,
    cookTimeMinutes != null && `cottura ${cookTimeMinutes} min`,
  ].filter(Boolean);

  // The notes are passed to Lines even if they are missing, since Lines does the filtering. A test
  // before each label keeps an empty value from leaving a label with nothing after it.
  return (
    <div className="stack">
      <FailureLine>{error}</FailureLine>
      <p className="soft">{facts.length > 0 ? facts.join(' · ') : 'Nessun dettaglio aggiuntivo'}</p>
      {recipe.description && <p>{recipe.description}</p>}
      {ingredients.length > 0 && (
        <section className="stack">
          <h3>Ingredienti</h3>
          <IngredientRows ingredients={ingredients} />
        </section>
      )}
      {steps.length > 0 && (
        <section className="stack">
          <h3>Procedimento</h3>
          <ol className="recipes-steps">
            {steps.map(({ description }, index) => (
              <li key={index}>{description}</li>
            ))}
          </ol>
        </section>
      )}
      <Lines title="Allergeni" warns lines={[recipe.allergens]} />
      <Lines title="Nota HACCP" warns lines={[recipe.haccpNotes]} />
      <Lines
        title="Note dello chef"
        lines={[
          recipe.winePairing && `🍷 Abbinamento: ${recipe.winePairing}`,
          recipe.cookingTemperature && `🌡️ Temperatura: ${recipe.cookingTemperature}`,
          recipe.techniques && `🔪 Tecniche: ${recipe.techniques}`,
          recipe.platingNotes && `🍽️ Impiattamento: ${recipe.platingNotes}`,
        ]}
      />
      <Lines
        title="Conservazione"
        lines={[recipe.shelfLife && `Durata: ${recipe.shelfLife}`, recipe.storageInstructions]}
      />
      <Lines title="Note" lines={[recipe.notes]} />
      <MobileButton
        block
        variant={active ? 'secondary' : 'primary'}
        disabled={busy}
        onClick={() => void switching.run()}
      >
        {active ? 'Disattiva ricetta' : 'Riattiva ricetta'}
      </MobileButton>
      <RemovalQuestion
        label="Elimina ricetta"
        question="Eliminare questa ricetta?"
        busy={busy}
        onRemove={() => void removing.run()}
      />
    </div>
  );
}

/** A section with a heading. Renders nothing if all its lines are empty. */
function Lines({ title, lines, warns = false }: { title: string; lines: string[]; warns?: boolean }) {
  // Conditional lines arrive as an empty value when there is nothing to say, and are dropped here
  // before the section is measured.
  const filled = lines.filter(Boolean);
  if (filled.length === 0) return null;
  // The text of a line is also its key, so the lines of one section must differ from each other.
  // The labels put before the notes help to keep them apart.
  return (
    <section className={warns ? 'notice notice--warning recipes-notice' : 'stack'}>
      <h3>{title}</h3>
      {filled.map((line) => (
        <p key={line}>{line}</p>
      ))}
    </section>
  );
}
