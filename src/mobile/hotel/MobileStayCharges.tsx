/*
 * Shows the bill of one stay on the phone: its charges, the sums and a receipt download. While the
 * stay is open, charges can also be added and removed. Both writes name the query of this stay's
 * charges for refreshing, so the list and the sums follow the server instead of being adjusted
 * locally. The form for a new charge is mounted only while in use, so it starts empty each time.
 */
import { useState } from 'react';
import { formatDayAndTimeIt } from '../../core/text/dates';
import { eurosToCents, displayEuroCents } from '../../core/text/money';
import { BalanceRow } from '../../hotel/charges/BalanceRow';
import {
  addCharge,
  CHARGE_NOT_KNOWN,
  chargeOnBill,
  chargesQuery,
  deleteCharge,
  downloadReceipt,
  isChargeGone,
} from '../../hotel/charges/chargesApi';
import {
  ADDABLE_CHARGE_TYPES,
  chargeProblems,
  CHARGE_TYPE_LABELS,
  isRemovableChargeType,
  MAX_CHARGE_DESCRIPTION_LENGTH,
  type ChargeType,
} from '../../hotel/charges/chargesModel';
import { PAY_BADGE_CLASSES, useRoomBill } from '../../hotel/charges/useRoomBills';
import { FieldGroup } from '../../hotel/FieldGroup';
import type { HotelStay } from '../../hotel/stays/staysModel';
import { takeDialogTextAsSaved } from '../../ui/dialogs/typedText';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { TextField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useSendOnce } from '../../ui/writing/sendOnce';
import { useAction } from '../../ui/writing/useAction';
import { hapticOutcome } from '../outcomes';
import { MobileButton } from '../MobileButton';
import { MobileStepper } from '../MobileStepper';
import { MobileTabs } from '../MobileTabs';
import '../../styles/hotel/reception.css';

/**
 * Built once from the types that staff may add. The list above can contain further types, which
 * take their label directly from `CHARGE_TYPE_LABELS`.
 */
const TYPES = ADDABLE_CHARGE_TYPES.map((id) => ({ id, label: CHARGE_TYPE_LABELS[id] }));

interface MobileStayChargesProps {
  stay: HotelStay;
  /** True once the guest has left. They have paid at the desk, which isn't recorded, and the bill is final. */
  isClosed?: boolean;
}

export function MobileStayCharges({ stay, isClosed = false }: MobileStayChargesProps) {
  // `lines` is the query itself, for `AsyncView` to handle loading and failure. The amounts beside
  // it are in cents.
  const { lines, badge, totalCents, paidCents, balanceCents } = useRoomBill(stay);
  // Setting this to false unmounts the form, and its typed values go with it.
  const [isAdding, setAdding] = useState(false);
  const confirm = useConfirm();
  // No closing callback is given, so the bill stays on screen after a removal. The action is
  // shared by all lines, and its `busy` disables every delete button at once.
  const removal = useAction(deleteCharge, {
    isDone: isChargeGone,
    ...hapticOutcome("Non è stato possibile eliminare l'addebito."),
    refresh: [chargesQuery(stay.id).queryKey],
  });
  // No refresh is listed, because downloading a receipt doesn't alter the charges.
  const receipt = useAction(downloadReceipt, {
    ...hapticOutcome('Non è stato possibile scaricare la ricevuta.'),
    ifUnconfirmed: false,
  });

  // A delete button needs both an open bill and a removable type, and it runs only after
  // confirmation. `paidCents` is positive, so the minus sign before it is written by hand: 5000
  // appears as 50 euros with a minus. A balance of zero gets no row. The receipt button stands
  // outside `AsyncView`, so it remains available when the charges can't be loaded.
  return (
    <div className="stack">
      <p className="cluster">
        <strong>{stay.guestName}</strong>{' '}
        {!isClosed && <span className={PAY_BADGE_CLASSES[badge.state]}>{badge.label}</span>}
      </p>
      <AsyncView query={lines} what="gli addebiti" loading="Caricamento addebiti…">
        {(all) => (
          <>
            <FailureLine>{removal.error}</FailureLine>
            {all.length === 0 ? (
              <p className="soft">Nessun addebito per questo soggiorno.</p>
            ) : (
              <ul className="records reception__charges">
                {all.map(({ id, chargeType, description, chargedAt, amountCents }) => (
                  <li key={id} className="record">
                    <span className="record__main">
                      <span className="record__title">{description}</span>
                      <span className="soft small">
                        {CHARGE_TYPE_LABELS[chargeType]} · {formatDayAndTimeIt(chargedAt)}
                      </span>
                    </span>
                    <strong className="num">{displayEuroCents(amountCents)}</strong>
                    {!isClosed && isRemovableChargeType(chargeType) && (
                      <button
                        type="button"
                        className="button button--quiet button--icon"
                        aria-label={`Elimina addebito ${description}`}
                        disabled={removal.busy}
                        onClick={() =>
                          confirm(
                            { title: 'Eliminare questo addebito?', text: description, confirm: 'Elimina' },
                            () => removal.run(stay.id, id),
                          )
                        }
                      >
                        🗑️
                      </button>
                    )}
                  </li>
                ))}
              </ul>
            )}
            <dl className="reception__sums">
              <dt>Totale</dt>
              <dd>{displayEuroCents(totalCents)}</dd>
              {/* For an open bill, the badge shows this. */}
              {isClosed && paidCents > 0 && (
                <>
                  <dt>Pagato online</dt>
                  <dd>−{displayEuroCents(paidCents)}</dd>
                </>
              )}
              {balanceCents !== 0 && <BalanceRow cents={balanceCents} isClosed={isClosed} />}
            </dl>
            {isAdding && <MobileAddChargeForm stayId={stay.id} onClose={() => setAdding(false)} />}
            {!isAdding && !isClosed && (
              <MobileButton block variant="secondary" onClick={() => setAdding(true)}>
                + Aggiungi addebito
              </MobileButton>
            )}
          </>
        )}
      </AsyncView>
      <FailureLine>{receipt.error}</FailureLine>
      <MobileButton block variant="ghost" disabled={receipt.busy} onClick={() => void receipt.run(stay.id)}>
        {receipt.busy ? 'Download…' : '📄 Scarica ricevuta PDF'}
      </MobileButton>
    </div>
  );
}

function MobileAddChargeForm({ stayId, onClose }: { stayId: number; onClose: () => void }) {
  const [chargeType, setChargeType] = useState<ChargeType>('EXTRA');
  const [description, setDescription] = useState('');
  // Kept as a number in euros because the stepper works in euros. It becomes cents only in
  // `charge`.
  const [euros, setEuros] = useState(0);
  // Rebuilt on each render, and used for checking as well as sending, so what was checked is what
  // goes out. An amount of 2.5 gives 250 cents. A description of spaces is trimmed to nothing
  // before the check sees it.
  const charge = { chargeType, description: description.trim(), amountCents: eurosToCents(euros) };
  const { errors, check } = useFieldErrors(chargeProblems(charge));
  const sendOnce = useSendOnce();
  // The write and `chargeOnBill` must be given the same stay and the same charge. Otherwise the
  // lookup would search the bill for a different line from the one being sent.
  const add = () => sendOnce(() => addCharge(stayId, charge), chargeOnBill(stayId, charge));
  // Success calls `onClose`, which removes the form. After a failure it stays mounted with its
  // values, so the charge can be tried again without retyping.
  const { run, busy, error } = useAction(add, {
    ...hapticOutcome('Non è stato possibile salvare l’addebito.', onClose),
    ifUnconfirmed: CHARGE_NOT_KNOWN,
    refresh: [chargesQuery(stayId).queryKey],
  });
  function giveUp(): void {
    // The sheet stays open. Without this, it would ask about this text when it closes.
    takeDialogTextAsSaved();
    // Closes just this form. The "Aggiungi addebito" button then returns in its place.
    onClose();
  }
  // This is a fieldset and not a form, so sending depends on the button's click handler, which
  // runs `check` first. While the charge is being sent, `disabled` on the fieldset also covers the
  // native controls inside it, so the values can't change under way. One step of the amount is 50
  // cents.
  return (
    <fieldset className="reception__card" aria-label="Nuovo addebito" disabled={busy}>
      <FailureLine>{error}</FailureLine>
      <FieldGroup label="Tipo">
        <MobileTabs label="Tipo addebito" options={TYPES} value={chargeType} onChange={setChargeType} />
      </FieldGroup>
      <TextField
        label="Descrizione"
        placeholder="es. Minibar — acqua e snack"
        maxLength={MAX_CHARGE_DESCRIPTION_LENGTH}
        error={errors.description}
        value={description}
        onChange={setDescription}
      />
      <FieldGroup label="Importo">
        <MobileStepper
          label="Importo addebito"
          unit="€"
          step={0.5}
          decimals={2}
          // The price of a dinner would take a hundred steps.
          typed
          error={errors.amount}
          value={euros}
          onChange={setEuros}
        />
      </FieldGroup>
      <div className="cluster">
        <MobileButton variant="secondary" onClick={giveUp}>
          Annulla
        </MobileButton>
        <MobileButton onClick={() => check() && void run()}>
          {busy ? 'Salvataggio…' : 'Aggiungi'}
        </MobileButton>
      </div>
    </fieldset>
  );
}
