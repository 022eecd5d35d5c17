/*
 * Lays out the recipe form as two groups of fields, one basic and one professional, that work on
 * the same form object. Neither group keeps state: values come from `form`, and each edit goes
 * back through `change` as a partial update. `bind` produces the value and handler that most
 * fields need, so a field is joined to the form by its property name. The list editors are bound
 * in the same way, because their values are JSON texts.
 */
import { DishImageUploadField } from '../../menu/dishes/DishImageUploadField';
import { DropdownField, TextAreaField, TextField } from '../../ui/fields/Field';
import { NumberField } from '../../ui/fields/NumberField';
import { Options } from '../../ui/fields/Options';
import { RecipeIngredientsEditor, RecipeNutritionEditor, RecipeStepsEditor } from './RecipeListEditors';
import { RECIPE_DIFFICULTY_LABELS, type RecipeForm } from './recipesModel';

interface RecipeFieldsProps {
  form: RecipeForm;
  /**
   * Receives just the edited field, so the owner must merge it into the form rather than replace
   * the form with it.
   */
  change: (fields: Partial<RecipeForm>) => void;
  nameError?: string;
}

/**
 * Collects the names of the properties whose type is text. A property that extends `string` maps
 * to its own name and the others map to `never`, which disappears from the union. So
 * `text('name')` compiles, and `text('servings')` does not.
 */
type TextName = {
  [Name in keyof RecipeForm]: RecipeForm[Name] extends string ? Name : never;
}[keyof RecipeForm];

/**
 * Returns props to spread into a field. `text('name')` gives the current name and a handler;
 * typing "Pane" then calls `change({ name: 'Pane' })`.
 */
const bind = ({ form, change }: RecipeFieldsProps) => ({
  text: (name: TextName) => ({
    value: form[name],
    onChange: (value: string) => change({ [name]: value }),
  }),
  // Null becomes undefined for an empty field, while 0 is kept, because `??` replaces only null
  // and undefined. The lower limit is 0 for all of these; an upper limit, such as 14 for the pH,
  // is set on the field itself.
  number: (name: 'servings' | 'prepTimeMinutes' | 'cookTimeMinutes' | 'costPerPortion' | 'phLevel') => ({
    min: 0,
    value: form[name] ?? undefined,
    onChange: (value: number | undefined) => change({ [name]: value }),
  }),
});

/** The fields for every kitchen. */
export function RecipeBaseFields(props: RecipeFieldsProps) {
  // Difficulty is not bound with `text`, because its list uses an empty option for "no choice".
  // That option is turned back into undefined, so the form does not hold an empty text as a level.
  const { form, change, nameError } = props;
  const { text, number } = bind(props);
  return (
    <>
      <TextField label="Nome *" error={nameError} {...text('name')} />
      <TextAreaField label="Descrizione" rows={3} {...text('description')} />
      <div className="recipes-fields">
        <TextField label="Categoria" {...text('category')} />
        <DropdownField
          label="Difficoltà"
          value={form.difficultyLevel ?? ''}
          onChange={(level) => change({ difficultyLevel: level || undefined })}
        >
          <option value="">— Seleziona —</option>
          <Options of={RECIPE_DIFFICULTY_LABELS} />
        </DropdownField>
        <NumberField label="Porzioni" {...number('servings')} />
        <NumberField label="Prep. (min)" {...number('prepTimeMinutes')} />
        <NumberField label="Cottura (min)" {...number('cookTimeMinutes')} />
      </div>
      <TextField label="Allergeni" {...text('allergens')} />
      <DishImageUploadField {...text('imageUrl')} />
      <RecipeIngredientsEditor {...text('ingredients')} />
      <RecipeStepsEditor {...text('steps')} />
      <TextAreaField label="Note del cuoco" rows={2} {...text('notes')} />
    </>
  );
}

/** The fields for professional kitchens. */
export function RecipeProFields(props: RecipeFieldsProps) {
  const { text, number } = bind(props);
  return (
    <>
      <p className="notice">
        <span>
          ⚗️ <strong>Campi Pro</strong> — pensati per chef professionisti, pasticcieri, barman e chi gestisce
          HACCP, food cost e documentazione tecnica.
        </span>
      </p>
      <RecipeNutritionEditor {...text('nutritionalInfo')} />
      <div className="recipes-fields">
        <NumberField
          label="Costo/porzione (€)"
          decimals={2}
          placeholder="es. 3,50"
          {...number('costPerPortion')}
        />
        <NumberField label="pH" decimals={2} max={14} placeholder="es. 5,5" {...number('phLevel')} />
      </div>
      <TextField label="Abbinamento vino" {...text('winePairing')} />
      <TextField label="Temperatura di cottura" {...text('cookingTemperature')} />
      <TextAreaField label="Tecniche professionali" rows={2} {...text('techniques')} />
      <TextAreaField label="Note di presentazione/impiattamento" rows={2} {...text('platingNotes')} />
      <TextAreaField label="Note HACCP" rows={2} {...text('haccpNotes')} />
      <TextField label="Shelf life / Durata" {...text('shelfLife')} />
      <TextField label="Istruzioni conservazione" {...text('storageInstructions')} />
    </>
  );
}
