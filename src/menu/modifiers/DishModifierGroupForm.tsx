/*
 * Lets the user enter the name, description, counts and state of a group of options, for a new
 * group or an existing one. The form keeps its own copy of the values and hands it over on submit,
 * so the parent decides how to save it. All fields and presets write through one function, and
 * each change renews the problem message and the preview of the rule.
 */
import { useState } from 'react';
import { CheckField, TextField } from '../../ui/fields/Field';
import {
  GROUP_PRESETS,
  groupFormProblem,
  groupFormToUpsert,
  groupRuleSentence,
  type GroupForm,
} from './dishModifierForm';
import { ModifierForm } from './ModifierForm';

interface DishModifierGroupFormProps {
  title: string;
  /**
   * Read on the first render only. A later change of this prop doesn't reach the fields unless the
   * form is mounted anew.
   */
  initial: GroupForm;
  submitLabel: string;
  busy: boolean;
  onSubmit: (form: GroupForm) => void;
  onCancel: () => void;
}

/** The rules of a group of options, with a preview of what guests will be asked. */
export function DishModifierGroupForm(props: DishModifierGroupFormProps) {
  const { title, initial, submitLabel, busy, onSubmit, onCancel } = props;
  const [form, setForm] = useState(initial);
  // Replaces only the given fields. A preset passes just its counts, so a name that was already
  // typed stays.
  const change = (fields: Partial<GroupForm>) => setForm({ ...form, ...fields });
  const problem = groupFormProblem(form);

  return (
    <ModifierForm
      label={title}
      problem={problem}
      isNamed={form.name.trim() !== ''}
      submitLabel={submitLabel}
      busy={busy}
      onSubmit={() => onSubmit(form)}
      onCancel={onCancel}
    >
      <h3>{title}</h3>
      <div className="modifier-form__presets" role="group" aria-label="Punti di partenza">
        {GROUP_PRESETS.map((preset) => (
          <button
            key={preset.id}
            type="button"
            className="chip"
            title={`Per esempio: ${preset.example}`}
            onClick={() => change(preset.counts)}
          >
            {preset.label}
          </button>
        ))}
      </div>
      <div className="modifier-form__fields">
        <TextField
          label="Nome del gruppo *"
          maxLength={120}
          placeholder="es. Aggiunte, Cottura, Togli"
          value={form.name}
          onChange={(name) => change({ name })}
        />
        <TextField
          label="Descrizione per chi sceglie"
          maxLength={500}
          placeholder="facoltativa, es. «Scegli fino a tre ingredienti»"
          value={form.description}
          onChange={(description) => change({ description })}
        />
      </div>
      <div className="modifier-form__counts">
        {COUNTS.map(({ name, ...texts }) => (
          <TextField
            key={name}
            {...texts}
            inputMode="numeric"
            autoComplete="off"
            value={form[name]}
            onChange={(count) => change({ [name]: count })}
          />
        ))}
      </div>
      <CheckField
        label="Attivo (spento, il gruppo non compare su nessun piatto e non chiede niente)"
        checked={form.active}
        onChange={(active) => change({ active })}
      />
      <RulePreview form={form} />
    </ModifierForm>
  );
}

/**
 * Each name must be a field of GroupForm, as it both reads the value and names the field to
 * change. The literal types from «as const» let the compiler check this. An empty field isn't the
 * same as 0: an empty maximum means no limit.
 */
const COUNTS = [
  { name: 'minChoices', label: 'Scelte minime', hint: '0 = facoltativo · 1 o più = obbligatorio' },
  { name: 'maxChoices', label: 'Scelte massime', hint: 'Vuoto = nessun limite' },
  { name: 'maxFree', label: 'Incluse nel prezzo', hint: 'Quante non si pagano (le più care)' },
  { name: 'multiMax', label: 'Stessa opzione fino a', hint: 'Vuoto = una volta sola' },
] as const;

/** The rule doesn't depend on the name, so it is shown even if the name is missing. */
function RulePreview({ form }: { form: GroupForm }) {
  if (groupFormProblem({ ...form, name: form.name.trim() || 'gruppo' })) return null;
  // The position has to be given but isn't read here, so 0 will do.
  const { minChoices, maxChoices, maxFree, multiMax } = groupFormToUpsert(form, 0);
  return (
    <p className="modifier-form__rule" role="status">
      {groupRuleSentence(minChoices, maxChoices, maxFree, multiMax)}
    </p>
  );
}
