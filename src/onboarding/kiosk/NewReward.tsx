/*
 * Adds one reward to the loyalty programme. The fields live in a single draft, which is checked on
 * submit and then turned into a request that goes through `sendOnce`. After a success the draft is
 * emptied for the next reward and the list of rewards is refreshed. As long as a name is typed but
 * not yet added, a separate notice can hold the user back.
 */
import { useState } from 'react';
import { eurosToCents } from '../../core/text/money';
import { createLoyaltyReward, loyaltyRewardsQuery } from '../../marketing/loyalty/loyaltyApi';
import { DropdownField, TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { NumberField } from '../../ui/fields/NumberField';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { byName, useSendOnce } from '../../ui/writing/sendOnce';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { Options } from '../../ui/fields/Options';
import { useNotAdded } from '../steps/useNotAdded';

const REWARD_KINDS = {
  pickup: 'Da ritirare al locale',
  euro: 'Buono in € (sconta il conto)',
  percent: 'Sconto % (sconta il conto)',
};

interface Draft {
  name: string;
  /**
   * Undefined means an empty field. The field itself gets this raw value, while the checks and the
   * request use 0 in its place.
   */
  points?: number;
  kind: keyof typeof REWARD_KINDS;
  value?: number;
}

/**
 * Returns the message to show, or false if the value is fine. A reward to pick up has no value, so
 * it always passes. A percentage is tested after rounding at the lower end: 0.4 becomes 0 and is
 * refused, 0.5 becomes 1 and passes.
 */
function valueProblem({ kind, value = 0 }: Draft): string | false {
  if (kind === 'euro') return value <= 0 && 'Inserisci il valore del buono in euro.';
  if (kind === 'pickup') return false;
  if (Math.round(value) < 1) return 'Inserisci la percentuale di sconto.';
  return value > 100 && 'La percentuale non può superare 100.';
}

export function NewReward({ displayOrder }: { displayOrder: number }) {
  const [draft, setDraft] = useState<Draft>({ name: '', kind: 'pickup' });
  const { name, points = 0, kind, value = 0 } = draft;
  // Builds on the draft of the current render, so a second call in the same event would undo the
  // first. Fields that change together belong in one call, as with the kind and its value.
  const change = (fields: Partial<Draft>) => setDraft({ ...draft, ...fields });
  const { errors, check } = useFieldErrors({
    name: !name.trim() && 'Inserisci il nome del premio.',
    points: points < 1 && 'Inserisci i punti richiesti (maggiori di zero).',
    value: valueProblem(draft),
  });
  const sendOnce = useSendOnce();
  // At most one of the two amounts is set: cents for a voucher, a whole percentage for a discount
  // (12.6 is sent as 13), and null for both if the reward is picked up.
  const create = () =>
    createLoyaltyReward({
      name: name.trim(),
      description: '',
      pointsRequired: points,
      active: true,
      displayOrder,
      valueCents: kind === 'euro' ? eurosToCents(value) : null,
      discountPercent: kind === 'percent' ? Math.round(value) : null,
    });
  const adding = useAction(() => sendOnce(create, byName(loyaltyRewardsQuery, name)), {
    failed: 'Non è stato possibile aggiungere il premio.',
    ifUnconfirmed: unknownWhether('il premio è stato aggiunto'),
    done: 'Premio aggiunto.',
    refresh: [loyaltyRewardsQuery.queryKey],
    // Keeps the kind, so that several rewards of one kind can be entered in a row. Points and
    // value become empty again.
    onDone: () => setDraft({ name: '', kind }),
  });

  // Gives a message only while the name isn't blank and no request is running. Emptying the name
  // is therefore enough to withdraw it.
  const notAdded = useNotAdded(
    name.trim() !== '' && !adding.busy && 'Premi «+ Aggiungi premio», oppure svuota il nome.',
  );

  return (
    <Form
      className="setup-inset"
      noValidate
      aria-label="Nuovo premio"
      onSubmit={() => {
        // Comes before the check, so it also runs for a submit that the check then refuses.
        notAdded.letThrough();
        // If a field has an error, `check()` is false and nothing is sent.
        return check() && adding.run();
      }}
    >
      <div className="form-grid">
        <TextField
          ref={notAdded.field}
          label="Premio"
          placeholder="Premio (es. Caffè omaggio)"
          maxLength={120}
          error={errors.name}
          value={name}
          onChange={(typed) => change({ name: typed })}
        />
        <NumberField
          label="Punti"
          placeholder="Punti"
          error={errors.points}
          value={draft.points}
          onChange={(typed) => change({ points: typed })}
        />
        <DropdownField
          label="Tipo di premio"
          value={kind}
          onChange={(chosen) => change({ kind: chosen, value: undefined })}
        >
          <Options of={REWARD_KINDS} />
        </DropdownField>
        {kind !== 'pickup' && (
          <NumberField
            key={kind}
            label={kind === 'euro' ? 'Valore (€)' : 'Sconto (%)'}
            placeholder={kind === 'euro' ? '€' : '%'}
            decimals={kind === 'euro' ? 2 : 0}
            error={errors.value}
            value={draft.value}
            onChange={(typed) => change({ value: typed })}
          />
        )}
      </div>
      <button type="submit" className="button button--line" disabled={adding.busy}>
        + Aggiungi premio
      </button>
    </Form>
  );
}
