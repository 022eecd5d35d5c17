/*
 * Creates a loyalty reward or edits an existing one in a dialog, depending on whether a reward is
 * passed in. `useRowForm` holds the fields that `toForm` prepares, `problemsOf` checks them on
 * each render, and saving goes ahead only if that check passes. The kind of reward has no field of
 * its own: it follows from which of `valueCents` and `discountPercent` is null.
 */
import { eurosToCents } from '../../core/text/money';
import { DropdownField, SwitchField, TextAreaField, TextField } from '../../ui/fields/Field';
import { NumberField } from '../../ui/fields/NumberField';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { FormDialog } from '../../ui/forms/FormDialog';
import { useRowForm } from '../../ui/forms/useRowForm';
import {
  createLoyaltyReward,
  loyaltyRewardsQuery,
  updateLoyaltyReward,
  type RewardFields,
} from './loyaltyApi';
import type { LoyaltyReward } from './loyaltyModel';

/**
 * Without a reward this gives the starting values of a new one: 100 points, active, order 0. With
 * one, `??` replaces just null and undefined, so `active: false` and an order of 0 are kept.
 * Missing amounts become null and not undefined, because the code below compares them with null
 * strictly.
 */
const toForm = (reward: LoyaltyReward | undefined): RewardFields => ({
  name: reward?.name ?? '',
  description: reward?.description ?? '',
  pointsRequired: reward?.pointsRequired ?? 100,
  active: reward?.active ?? true,
  displayOrder: reward?.displayOrder ?? 0,
  valueCents: reward?.valueCents ?? null,
  discountPercent: reward?.discountPercent ?? null,
});

/**
 * The value in cents is tested first, so it would win if both amounts were set. Choosing a kind in
 * the dropdown sets both anew, so that they don't mix: "euro" starts at 500 cents without a
 * percentage, "percent" at 10 without a value, and "pickup" leaves both null.
 */
function kindOf({ valueCents, discountPercent }: RewardFields): string {
  if (valueCents !== null) return 'euro';
  return discountPercent === null ? 'pickup' : 'percent';
}

/**
 * An entry is false if its field is fine, and otherwise the message to show. An amount that is
 * null isn't checked, because its field is hidden and the user couldn't correct it. A voucher of
 * 250 cents passes, 275 fails because it leaves 25 when divided by 50, and 0 fails because it is
 * below 50.
 */
const problemsOf = ({ name, pointsRequired, valueCents, discountPercent, displayOrder }: RewardFields) => ({
  name: !name.trim() && 'Scrivi il nome del premio.',
  points: pointsRequired < 1 && 'Serve almeno 1 punto.',
  value:
    valueCents !== null &&
    (valueCents < 50 || valueCents % 50 !== 0) &&
    'Il buono vale almeno 0,50\u00a0€, a passi di 0,50\u00a0€.',
  discount:
    discountPercent !== null && (discountPercent < 1 || discountPercent > 100) && 'Lo sconto va da 1 a 100.',
  order: displayOrder < 0 && 'Scrivi 0 o un numero più grande.',
});

export function LoyaltyRewardDialog({
  reward,
  onClose,
}: {
  reward: LoyaltyReward | undefined;
  onClose: () => void;
}) {
  // `saving` collects the rest of the hook's result for the dialog. There `save` is replaced by
  // one that runs `check` first; it has to come after the spread, or the unchecked `save` would
  // win.
  const { form, change, ...saving } = useRowForm({
    list: loyaltyRewardsQuery,
    row: reward,
    toForm,
    create: createLoyaltyReward,
    update: updateLoyaltyReward,
    created: 'il premio è stato creato',
    failed: 'Errore durante il salvataggio.',
    done: reward ? 'Premio aggiornato.' : 'Premio creato.',
    inPlace: true,
    onDone: onClose,
  });
  // Checks the stored form, so the voucher is tested in cents although its field shows euros: 2.50
  // in the field is 250 here.
  const { errors, check } = useFieldErrors(problemsOf(form));

  return (
    <FormDialog
      title={reward ? 'Modifica premio' : 'Nuovo premio'}
      form={{ ...saving, save: () => check() && saving.save() }}
      busyLabel="Salvataggio..."
      onClose={onClose}
    >
      <TextField
        label="Nome del premio"
        maxLength={120}
        placeholder="es. Dessert gratis"
        error={errors.name}
        value={form.name}
        onChange={(name) => change({ name })}
      />
      <TextAreaField
        label="Descrizione (opzionale)"
        rows={2}
        placeholder="Descrizione breve del premio"
        value={form.description ?? ''}
        onChange={(description) => change({ description })}
      />
      <NumberField
        label="Punti richiesti"
        error={errors.points}
        value={form.pointsRequired}
        onChange={(pointsRequired = 1) => change({ pointsRequired })}
      />
      <DropdownField
        label="Tipo di premio"
        value={kindOf(form)}
        onChange={(kind) =>
          change({
            valueCents: kind === 'euro' ? 500 : null,
            discountPercent: kind === 'percent' ? 10 : null,
          })
        }
      >
        <option value="pickup">Da ritirare al locale (nessuno sconto automatico)</option>
        <option value="euro">Buono in € — sconta il conto del cliente</option>
        <option value="percent">Sconto % — sconta il conto del cliente</option>
      </DropdownField>
      {form.valueCents !== null && (
        <NumberField
          label="Valore del buono (€)"
          decimals={2}
          error={errors.value}
          value={form.valueCents / 100}
          onChange={(euros = 0) => change({ valueCents: eurosToCents(euros) })}
        />
      )}
      {kindOf(form) === 'percent' && (
        <NumberField
          label="Sconto (%)"
          error={errors.discount}
          value={form.discountPercent ?? 1}
          onChange={(discountPercent = 1) => change({ discountPercent })}
        />
      )}
      <NumberField
        label="Ordine di visualizzazione"
        error={errors.order}
        value={form.displayOrder}
        onChange={(displayOrder = 0) => change({ displayOrder })}
      />
      <SwitchField label="Premio attivo" checked={form.active} onChange={(active) => change({ active })} />
    </FormDialog>
  );
}
