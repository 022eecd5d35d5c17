/*
 * Draws one recipe of the list as a card with its main facts and its actions. Opening and editing
 * are passed to the parent, while switching the recipe on or off and deleting it run from the card
 * through their own hooks. Deletion first goes through a confirmation that names the recipe.
 */
import { platformFile } from '../../core/page/platformFile';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import type { Recipe } from './recipesModel';
import { RecipeDifficultyBadge } from './recipeParts';
import { useRecipeRemoval, useRecipeSwitch } from './useRecipeActions';

interface RecipeCardProps {
  recipe: Recipe;
  /**
   * Used by both the name and the details button, so the two must lead to the same place.
   */
  onOpen: () => void;
  onEdit: () => void;
}

/**
 * The wording shared with the detail dialog. Each user adds the recipe's name as `text`, so the
 * question shows which recipe is meant.
 */
export const DELETE_QUESTION = { title: 'Eliminare questa ricetta?', confirm: 'Elimina la ricetta' };

/**
 * The times and servings are compared with null, so a stored 0 is shown as "Prep: 0m" and only an
 * absent value is hidden. Testing for truthiness would also render a bare 0 in the card.
 */
export function RecipeCard({ recipe, onOpen, onEdit }: RecipeCardProps) {
  const { name, category, difficultyLevel, description, imageUrl, active } = recipe;
  const { prepTimeMinutes, cookTimeMinutes, servings } = recipe;
  const confirm = useConfirm();
  const switching = useRecipeSwitch(recipe);
  const removing = useRecipeRemoval(recipe);
  // Either write disables both buttons, so that a recipe cannot be switched while it is being
  // deleted, or the other way round. The details and edit buttons stay usable.
  const busy = switching.busy || removing.busy;

  return (
    <article className={`card recipes-card${active ? '' : ' recipes-card--off'}`} aria-label={name}>
      {imageUrl && <img src={platformFile(imageUrl)} alt={name} loading="lazy" decoding="async" />}
      <h3>
        <button type="button" className="recipes-card__name" onClick={onOpen}>
          {name}
        </button>
      </h3>
      {(category || difficultyLevel || !active) && (
        <p className="cluster">
          {category && <span className="recipes-tag">{category}</span>}
          {difficultyLevel && <RecipeDifficultyBadge level={difficultyLevel} />}
          {!active && <span className="state">Disattivata</span>}
        </p>
      )}
      {description && <p className="small recipes-card__text">{description}</p>}
      <p className="small soft num recipes-card__facts">
        {prepTimeMinutes != null && <span>⏱ Prep: {prepTimeMinutes}m</span>}
        {cookTimeMinutes != null && <span>🍳 Cottura: {cookTimeMinutes}m</span>}
        {servings != null && <span>🍽 {servings} porz.</span>}
      </p>
      <footer className="cluster">
        <button type="button" className="button button--line button--small" onClick={onOpen}>
          Dettagli
        </button>
        <button
          type="button"
          className="button button--plain button--small"
          aria-label={`Modifica ${name}`}
          onClick={onEdit}
        >
          ✏️
        </button>
        <button
          type="button"
          className="button button--plain button--small"
          disabled={busy}
          onClick={() => void switching.run()}
        >
          {active ? 'Disattiva' : 'Attiva'}
        </button>
        <button
          type="button"
          className="button button--plain button--danger button--small"
          aria-label={`Elimina ${name}`}
          disabled={busy}
          onClick={() => confirm({ ...DELETE_QUESTION, text: name }, removing.run)}
        >
          🗑️
        </button>
      </footer>
    </article>
  );
}
