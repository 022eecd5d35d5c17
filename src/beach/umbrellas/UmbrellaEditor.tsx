import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { SelectField } from '../../ui/fields/Field';
import { NumberTextField } from '../../ui/fields/NumberField';
import { Form } from '../../ui/fields/Form';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { notKnown } from '../../ui/lostAnswers';
import { useAction } from '../../ui/useAction';
import { umbrellasApi, umbrellasQuery } from '../beachApi';
import {
  UMBRELLA_STATUSES,
  type BeachLayout,
  type BeachUmbrella,
  type BeachUmbrellaStatus,
} from '../beachModel';
import { UMBRELLA_DAY_LABELS } from '../umbrellaDay';
import { RentButton } from '../rentals/RentButton';
import { SharedFields } from './SharedFields';
import { EMPTY_UMBRELLA, umbrellaBody, umbrellaProblems, umbrellaToForm } from './umbrellaForm';

interface UmbrellaEditorProps {
  /** None to add one. */
  umbrella: BeachUmbrella | undefined;
  layout: BeachLayout | undefined;
  onLeave: () => void;
}

export const editorTitle = (umbrella: BeachUmbrella | undefined) =>
  umbrella ? 'Modifica ombrellone' : 'Aggiungi ombrellone';

export function UmbrellaEditor({ umbrella, layout, onLeave }: UmbrellaEditorProps) {
  const client = useQueryClient();
  // Only what was typed is held, so a rental made beside the form shows in its status.
  const [typed, setTyped] = useState<Partial<typeof EMPTY_UMBRELLA>>({});
  const form = { ...(umbrella ? umbrellaToForm(umbrella) : EMPTY_UMBRELLA), ...typed };
  const change = (fields: typeof typed) => setTyped({ ...typed, ...fields });
  const { errors, check } = useFieldErrors(umbrellaProblems(form));
  const saving = useAction(
    async () => {
      if (!umbrella) return void (await umbrellasApi.create(umbrellaBody(form)));
      // The call takes the whole umbrella, and the list may be hours old: what wasn't typed goes back as it is now.
      const stored = (await client.fetchQuery(umbrellasQuery)).find(({ id }) => id === umbrella.id);
      const whole = { ...umbrellaToForm(stored ?? umbrella), ...typed };
      await umbrellasApi.update(umbrella.id, { ...umbrellaBody(whole), status: whole.status });
    },
    {
      failed: 'Errore nel salvataggio dell’ombrellone',
      ifLost: umbrella ? undefined : notKnown('l’ombrellone è stato creato'),
      done: umbrella ? 'Ombrellone aggiornato' : 'Ombrellone creato',
      refresh: [umbrellasQuery.queryKey],
      onDone: () => (umbrella ? onLeave() : setTyped({})),
    },
  );

  return (
    <Form
      className="stack"
      aria-label={editorTitle(umbrella)}
      noValidate
      onSubmit={() => check() && saving.run()}
    >
      <div className="beach-fields">
        <NumberTextField
          label="Numero"
          min={1}
          placeholder="12"
          error={errors.number}
          value={form.number}
          onChange={(number) => change({ number })}
        />
        <SharedFields form={form} layout={layout} errors={errors} onChange={change} />
        {umbrella && (
          <SelectField
            label="Stato"
            hint={
              form.status === 'LIBERO'
                ? 'Prenotabile online.'
                : 'Non prenotabile online finché non torna «Libero».'
            }
            value={form.status}
            onChange={(status) => change({ status: status as BeachUmbrellaStatus })}
          >
            {UMBRELLA_STATUSES.map((status) => (
              <option key={status} value={status}>
                {UMBRELLA_DAY_LABELS[status]}
              </option>
            ))}
          </SelectField>
        )}
      </div>
      <div className="cluster">
        <button type="submit" className="button button--main" disabled={saving.busy}>
          {umbrella ? 'Salva' : 'Aggiungi'}
        </button>
        {umbrella && (
          <>
            <RentButton umbrella={umbrella} className="button button--line" />
            <button type="button" className="button button--plain" onClick={onLeave}>
              Annulla
            </button>
          </>
        )}
      </div>
    </Form>
  );
}
