/*
 * Shows the form for one kind of step and sends it through the builder. The values live in the
 * builder and only the error marks live here, so a new form for another step starts without marks
 * but doesn't lose the texts. Submitting checks the request first and sends it only if the check
 * passes.
 */
import type { ReactNode } from 'react';
import { TextAreaField, TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { NumberTextField } from '../../ui/fields/NumberField';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { isEmptyRequest, type AiBuilderForms, type BuilderKind } from './builderRules';
import { WORKING_STEPS } from './builderTexts';
import type { AiBuilder } from './useAiBuilder';

/** A form from which the request to the AI is composed. */
export function BuilderForm({ kind, builder }: { kind: BuilderKind; builder: AiBuilder }) {
  const { form, change, busy, sendForm } = builder;
  // The message is set only while the request for this kind is empty; otherwise the value is false
  // and there is nothing to show.
  const { errors, check } = useFieldErrors({
    request: isEmptyRequest(kind, form) && WORKING_STEPS[kind].request,
  });
  // One name serves for reading and writing, so a field can't show one value and change another.
  const bind = (name: keyof AiBuilderForms) => ({
    disabled: busy,
    value: form[name],
    // The counts pass through here as well, so the form keeps them as text, not as numbers.
    onChange: (text: string) => change({ [name]: text }),
  });
  // The error is optional because most counts stand next to a text field that shows it. The tables
  // have no text field, so there the first count shows it.
  const count = (label: string, name: keyof AiBuilderForms, error?: string) => (
    <NumberTextField label={label} min={0} error={error} {...bind(name)} />
  );

  // The Record type demands an entry for each kind, so a new kind doesn't compile until it has
  // fields. All entries are created on each render, but only the chosen one is mounted.
  const fields: Record<BuilderKind, ReactNode> = {
    categories: (
      <TextField
        label="Categorie"
        error={errors.request}
        placeholder="Es. Antipasti, Primi, Secondi, Dolci, Bevande"
        {...bind('categories')}
      />
    ),
    subcategories: (
      <TextAreaField
        label="Sottocategorie"
        error={errors.request}
        rows={3}
        placeholder="Es. Primi: Pasta fresca, Risotti. Secondi: Carne, Pesce."
        {...bind('subcategories')}
      />
    ),
    dishes: (
      <>
        {count('Numero piatti', 'dishesCount')}
        <TextField label="Categoria" error={errors.request} {...bind('dishesCategory')} />
        <TextField label="Stile cucina" {...bind('dishesStyle')} />
        <TextField label="Prezzo medio (es. 12€)" {...bind('dishesAvgPrice')} />
      </>
    ),
    menus: (
      <>
        {count('Numero menù', 'menusCount')}
        <TextAreaField
          label="Tipi e orari"
          error={errors.request}
          rows={2}
          placeholder="Es. pranzo Lun-Ven 12-15, cena 19-23, weekend"
          {...bind('menusTypes')}
        />
      </>
    ),
    recipes: (
      <>
        {count('Numero ricette', 'recipesCount')}
        <TextField label="Tema ricette" error={errors.request} {...bind('recipesTheme')} />
      </>
    ),
    tables: (
      <>
        {count('Tavoli da 2 posti', 'tablesTwoSeats', errors.request)}
        {count('Tavoli da 4 posti', 'tablesFourSeats')}
        {count('Tavoli da 6 posti', 'tablesSixSeats')}
      </>
    ),
  };

  // A disabled submit button also stops the Enter key from submitting, so busy blocks both ways.
  return (
    <Form className="ai-builder__form" onSubmit={() => check() && void sendForm(kind)}>
      <h2>Compila il form guidato</h2>
      <div className="ai-builder__fields">{fields[kind]}</div>
      <button type="submit" className="button button--main" disabled={busy}>
        {busy ? 'Attendere…' : 'Continua'}
      </button>
    </Form>
  );
}
