/*
 * Creates or edits a recipe in a tabbed form, with the option of letting the AI rewrite what is in
 * it. `useRowForm` holds the form and does the saving; both tabs and the AI dialog read and change
 * that one form, so switching tabs keeps the values already passed to it. Saving and asking the AI
 * both go through `isReady` first, which requires a name.
 */
import { useState } from 'react';
import { isFormReadable, useFieldErrors } from '../../ui/fields/useFieldErrors';
import { FormDialog } from '../../ui/forms/FormDialog';
import { Tabs } from '../../ui/Tabs';
import { useRowForm } from '../../ui/forms/useRowForm';
import { RecipeAiFormEditModal } from './RecipeAiFormEditModal';
import { RecipeBaseFields, RecipeProFields } from './RecipeFormFields';
import { createRecipe, recipesQuery, updateRecipe } from './recipesApi';
import { EMPTY_RECIPE_FORM, recipeToForm, type Recipe } from './recipesModel';

const TABS = [
  { id: 'base', label: '📋 Base' },
  { id: 'pro', label: '⚗️ Avanzato (Pro)' },
] as const;

interface RecipeFormModalProps {
  /** Undefined for a new recipe. */
  recipe: Recipe | undefined;
  onClose: () => void;
}

export function RecipeFormModal({ recipe, onClose }: RecipeFormModalProps) {
  // The type is taken from TABS, so adding a tab there also adds its id here.
  const [tab, setTab] = useState<(typeof TABS)[number]['id']>('base');
  const [asksAi, setAsksAi] = useState(false);
  // The form and its setter are taken out for the fields; what remains goes to `FormDialog`, with
  // `save` wrapped in the name check.
  const { form, change, ...saving } = useRowForm({
    list: recipesQuery,
    row: recipe,
    toForm: (stored) => (stored ? recipeToForm(stored) : EMPTY_RECIPE_FORM),
    create: createRecipe,
    update: updateRecipe,
    created: 'la ricetta è stata creata',
    failed: 'Errore nel salvataggio',
    inPlace: true,
    onDone: onClose,
  });
  // Spaces alone do not count as a name: "  " trims to nothing and is refused.
  const isNamed = form.name.trim() !== '';
  const { errors, check } = useFieldErrors({ name: !isNamed && 'Il nome è obbligatorio' });
  const fields = { form, change };

  /** Returns false if the name is missing, and switches to the tab that shows the error. */
  function isReady(): boolean {
    // The name field is mounted on the base tab alone, so from the advanced tab a refused save
    // would otherwise have no visible reason.
    if (!isNamed) setTab('base');
    return check();
  }

  // An AI proposal is laid over the current form before conversion, so a field it does not contain
  // keeps what the user typed. The result goes through `change`, like an edit made by hand, and
  // still has to be saved.
  return (
    <>
      <FormDialog
        wide
        title={recipe ? 'Modifica Ricetta' : 'Nuova Ricetta'}
        form={{ ...saving, save: () => isReady() && void saving.save() }}
        saveLabel={recipe ? 'Aggiorna' : 'Crea Ricetta'}
        busyLabel="Salvataggio..."
        onClose={onClose}
      >
        <div className="recipes-form__tools">
          <Tabs
            label="Campi della ricetta"
            role="tablist"
            options={TABS}
            value={tab}
            // Stay on the tab if a number is invalid, because it would be lost with its field.
            onChange={(next) => isFormReadable() && setTab(next)}
          />
          <button
            type="button"
            className="button button--line button--small"
            onClick={() => isReady() && setAsksAi(true)}
          >
            ✨ Modifica con AI
          </button>
        </div>
        {tab === 'base' ? (
          <RecipeBaseFields {...fields} nameError={errors.name} />
        ) : (
          <RecipeProFields {...fields} />
        )}
      </FormDialog>
      {asksAi && (
        <RecipeAiFormEditModal
          form={form}
          onRewritten={(proposal) => change(recipeToForm({ ...form, ...proposal }))}
          onClose={() => setAsksAi(false)}
        />
      )}
    </>
  );
}
