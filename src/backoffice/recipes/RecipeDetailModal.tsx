/*
 * Shows a recipe in full, with buttons to delete it, edit it or have the AI change it. Editing is
 * left to the parent, while deletion and the AI dialog are handled here. The advanced section is
 * rendered when `hasProDetails` finds something for it, and inside it each `Fact` drops out if its
 * own value is empty. The recipe is read from the prop at every render, without a local copy, so a
 * newer version from the parent shows up at once.
 */
import { useState, type ReactNode } from 'react';
import { platformFile } from '../../core/page/platformFile';
import { Dialog } from '../../ui/dialogs/Dialog';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { DELETE_QUESTION } from './RecipeCard';
import { RecipeAiImproveModal } from './RecipeAiImproveModal';
import { hasProDetails, nutritionLine, type Recipe } from './recipesModel';
import { RecipeDifficultyBadge, RecipeIngredientsList, RecipeStepsList } from './recipeParts';
import { useRecipeRemoval } from './useRecipeActions';

interface RecipeDetailModalProps {
  recipe: Recipe;
  onEdit: () => void;
  onClose: () => void;
}

export function RecipeDetailModal({ recipe, onEdit, onClose }: RecipeDetailModalProps) {
  const { name, category, difficultyLevel, imageUrl, description, notes, allergens } = recipe;
  const { servings, prepTimeMinutes, cookTimeMinutes } = recipe;
  // The AI dialog is rendered beside this one rather than instead of it, so closing it returns the
  // user to the details.
  const [isImproving, setImproving] = useState(false);
  const confirm = useConfirm();
  // Unlike the card, this dialog shows the very recipe that is being removed, so it must close
  // once the deletion is done. If the deletion fails, it stays open. The `busy` flag goes to the
  // dialog as a whole rather than to single buttons.
  const removing = useRecipeRemoval(recipe, { failed: 'La ricetta non è stata eliminata.', onDone: onClose });

  return (
    <>
      <Dialog
        title={name}
        wide
        busy={removing.busy}
        onClose={onClose}
        actions={
          <>
            <button
              type="button"
              className="button button--danger"
              onClick={() => confirm({ ...DELETE_QUESTION, text: name }, removing.run)}
            >
              🗑️ Elimina
            </button>
            <button type="button" className="button button--line" onClick={() => setImproving(true)}>
              ✨ Modifica con AI
            </button>
            <button type="button" className="button button--main" onClick={onEdit}>
              ✏️ Modifica
            </button>
          </>
        }
      >
        {(category || difficultyLevel) && (
          <p className="cluster">
            {category && <span className="recipes-tag">{category}</span>}
            {difficultyLevel && <RecipeDifficultyBadge level={difficultyLevel} />}
          </p>
        )}
        {imageUrl && (
          <img
            className="recipes-photo"
            src={platformFile(imageUrl)}
            alt={name}
            loading="lazy"
            decoding="async"
          />
        )}
        {description && <p>{description}</p>}
        <p className="cluster small">
          {servings != null && (
            <span>
              🍽 <b>{servings}</b> porzioni
            </span>
          )}
          {prepTimeMinutes != null && (
            <span>
              ⏱ Prep: <b>{prepTimeMinutes}m</b>
            </span>
          )}
          {cookTimeMinutes != null && (
            <span>
              🍳 Cottura: <b>{cookTimeMinutes}m</b>
            </span>
          )}
          {allergens && <span>⚠️ {allergens}</span>}
        </p>
        <div className="recipes-sheet">
          <RecipeIngredientsList {...recipe} />
          <RecipeStepsList {...recipe} />
        </div>
        {notes && <p>📝 {notes}</p>}
        {hasProDetails(recipe) && <ProDetails recipe={recipe} />}
      </Dialog>
      {isImproving && <RecipeAiImproveModal recipe={recipe} onClose={() => setImproving(false)} />}
    </>
  );
}

/**
 * Every possible fact is listed here, and `Fact` decides what is visible. A cost of 3.5 becomes
 * "€3.5/porzione", while a cost of 0 stays 0 and hides its line. The pH is turned into text first:
 * 0 becomes "0", which is truthy and is shown, whereas an absent value stays undefined and is
 * hidden.
 */
const ProDetails = ({ recipe }: { recipe: Recipe }) => (
  <details className="recipes-pro">
    <summary>⚗️ Informazioni avanzate (Pro)</summary>
    <div className="stack small">
      <Fact label="🥗 Info nutrizionali:">{nutritionLine(recipe.nutritionalInfo)}</Fact>
      <Fact label="💰 Food cost:">{recipe.costPerPortion && `€${recipe.costPerPortion}/porzione`}</Fact>
      <Fact label="🍷 Abbinamento vino:">{recipe.winePairing}</Fact>
      <Fact label="🌡️ Temperatura:">{recipe.cookingTemperature}</Fact>
      <Fact label="⚗️ pH:">{recipe.phLevel?.toString()}</Fact>
      <Fact label="🔧 Tecniche:">{recipe.techniques}</Fact>
      <Fact label="🎨 Impiattamento:">{recipe.platingNotes}</Fact>
      <Fact label="🛡️ HACCP:">{recipe.haccpNotes}</Fact>
      <Fact label="📅 Shelf life:">{recipe.shelfLife}</Fact>
      <Fact label="❄️ Conservazione:">{recipe.storageInstructions}</Fact>
    </div>
  </details>
);

/**
 * Tests the value itself, so callers can pass null, undefined or empty text without a condition of
 * their own. Pass plain values: a React element is truthy even if it renders nothing, and would
 * leave a label with no content.
 */
const Fact = ({ label, children }: { label: string; children: ReactNode }) =>
  children ? (
    <p>
      <b>{label}</b> {children}
    </p>
  ) : null;
