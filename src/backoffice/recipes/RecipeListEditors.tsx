/*
 * Lets the user edit ingredients, steps and nutrition facts as ordinary fields, although the form
 * holds each of them as one JSON text. At every render an editor parses the text it is given, and
 * every edit sends a complete new text to `onChange`. The parent's text is therefore the single
 * source of the rows, and an edit shows up when that text comes back as `value`. The ingredient
 * and step editors share `useNewRow`, which moves the focus to a row after it has been added.
 */
import { useEffect, useRef, useState } from 'react';
import { TextField } from '../../ui/fields/Field';
import {
  NUTRITION_FIELDS,
  parseNutrition,
  parseRecipeIngredients,
  parseRecipeSteps,
  writeRecipeSteps,
} from './recipesModel';

/** Editors for the lists that a recipe stores as JSON texts. They parse the text, and rewrite it on each change. */

interface JsonEditorProps {
  value: string;
  onChange: (json: string) => void;
}

/** Focuses a new row, so that the user can type in it immediately. */
function useNewRow() {
  const list = useRef<HTMLFieldSetElement>(null);
  const [added, setAdded] = useState(0);
  // Runs after the new row is in the page, which is why the focus cannot be set in the click
  // handler. The count starts at 0, so opening the editor does not take the focus; adding a row
  // makes it 1, then 2, and each new number runs the effect again.
  useEffect(() => {
    const rows = list.current?.querySelectorAll('.recipes-list__row');
    if (added > 0) [...(rows ?? [])].at(-1)?.querySelector<HTMLElement>('input, textarea')?.focus();
  }, [added]);
  // Call `onAdded` in the same event as the write, so that React renders both together and the
  // last row found is the new one.
  return { list, onAdded: () => setAdded((count) => count + 1) };
}

/**
 * The keys are the property names in the stored JSON, so renaming one would lose the link to
 * existing data. The values are labels for the screen.
 */
const INGREDIENT_FIELDS = { name: 'Ingrediente', quantity: 'Quantità', notes: 'Note' };

export function RecipeIngredientsEditor({ value, onChange }: JsonEditorProps) {
  const rows = parseRecipeIngredients(value);
  // Replaces the whole list. Callers pass a copy made with `with`, `toSpliced` or a spread, and
  // leave the parsed rows unchanged.
  const write = (next: typeof rows) => onChange(JSON.stringify(next));
  const { list, onAdded } = useNewRow();
  function add(): void {
    write([...rows, { name: '', quantity: '', notes: '' }]);
    onAdded();
  }
  return (
    <fieldset ref={list} className="stack recipes-list">
      <legend className="field__label">Ingredienti (JSON)</legend>
      {rows.map((row, index) => (
        <div key={index} className="recipes-list__row recipes-list__row--ingredient">
          {Object.entries(INGREDIENT_FIELDS).map(([field, label]) => (
            <input
              key={field}
              className="input"
              aria-label={`${label} ${index + 1}`}
              placeholder={label}
              value={row[field as keyof typeof INGREDIENT_FIELDS] ?? ''}
              onChange={({ target }) => write(rows.with(index, { ...row, [field]: target.value }))}
              onKeyDown={(event) => {
                if (event.key !== 'Enter') return;
                // Enter adds a row here, and must not submit the recipe.
                event.preventDefault();
                // The row goes to the end of the list, not below the current one: Enter in row 1
                // of 3 adds row 4 and focuses it.
                add();
              }}
            />
          ))}
          <RemoveRow what={`ingrediente ${index + 1}`} onRemove={() => write(rows.toSpliced(index, 1))} />
        </div>
      ))}
      <button type="button" className="button button--line button--small" onClick={add}>
        + Ingrediente
      </button>
    </fieldset>
  );
}

export function RecipeStepsEditor({ value, onChange }: JsonEditorProps) {
  // Editing a description spreads the old step first, so its order and other properties survive.
  // Removal goes through `writeRecipeSteps` instead of a plain `JSON.stringify`.
  const steps = parseRecipeSteps(value);
  const { list, onAdded } = useNewRow();
  return (
    <fieldset ref={list} className="stack recipes-list">
      <legend className="field__label">Procedimento</legend>
      {steps.map((step, index) => (
        <div key={index} className="recipes-list__row">
          <span className="num" aria-hidden="true">
            {step.order}
          </span>
          <textarea
            className="input"
            rows={2}
            aria-label={`Passo ${step.order}`}
            value={step.description ?? ''}
            onChange={({ target }) =>
              onChange(JSON.stringify(steps.with(index, { ...step, description: target.value })))
            }
          />
          <RemoveRow
            what={`passo ${step.order}`}
            onRemove={() => onChange(writeRecipeSteps(steps.toSpliced(index, 1)))}
          />
        </div>
      ))}
      <button
        type="button"
        className="button button--line button--small"
        onClick={() => {
          // After two steps the new one gets order 3. This continues the numbering as long as the
          // existing orders run from 1 without gaps.
          onChange(JSON.stringify([...steps, { order: steps.length + 1, description: '' }]));
          onAdded();
        }}
      >
        + Passo
      </button>
    </fieldset>
  );
}

/**
 * The visible ✕ says nothing about its row, so `what` completes the label, as in "Togli
 * ingrediente 2". The explicit button type keeps a click from submitting the surrounding form.
 */
const RemoveRow = ({ what, onRemove }: { what: string; onRemove: () => void }) => (
  <button
    type="button"
    className="button button--plain button--icon"
    aria-label={`Togli ${what}`}
    onClick={onRemove}
  >
    ✕
  </button>
);

export function RecipeNutritionEditor({ value, onChange }: JsonEditorProps) {
  // Each edit spreads the parsed object first, so entries without a field here are written back
  // too. A number such as 350 is shown as text, and becomes text in the JSON once it is edited.
  const nutrition = parseNutrition(value);
  return (
    <fieldset className="recipes-list">
      <legend className="field__label">Informazioni nutrizionali (JSON)</legend>
      <div className="recipes-fields">
        {Object.entries(NUTRITION_FIELDS).map(([field, label]) => (
          <TextField
            key={field}
            label={label}
            placeholder="es: 350 kcal"
            value={String(nutrition[field] ?? '')}
            onChange={(text) => onChange(JSON.stringify({ ...nutrition, [field]: text }))}
          />
        ))}
      </div>
    </fieldset>
  );
}
