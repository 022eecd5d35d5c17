/*
 * Records a stock movement for one article: a delivery, waste or a corrected balance. The form
 * keeps a quantity for each type, checks it by the rule of that type and then sends it or places
 * it in the outbox. The outcome comes back as the vibration to play, after which the sheet closes.
 * A failure leaves the form open with its quantities, so that the user can try again.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { inventoryApi, inventoryKeys } from '../../backoffice/inventory/inventoryApi';
import { withUnit, type ManualMovementKind, type StockItem } from '../../backoffice/inventory/inventoryModel';
import { createRequestIds } from '../../core/http/requestIds';
import { hapticFeedback } from '../../core/native/haptics';
import { FailureLine } from '../../ui/reading/FailureLine';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useAction } from '../../ui/writing/useAction';
import { MobileButton } from '../MobileButton';
import { mobileErrorMessage } from '../mobileErrors';
import { MobileSheet } from '../MobileSheet';
import { MobileStepper } from '../MobileStepper';
import { MobileTabs } from '../MobileTabs';
import { useOutbox } from '../outbox/outbox';
import { sendOrQueue } from '../outbox/sendOrQueue';
import { hasQueuedMovement, queueMovement } from './stockOutbox';
import { countedIn } from './stockTileModel';

/**
 * The keys are the movement types that are sent, so they must not be reworded like the labels. The
 * problem text is shown when the quantity breaks the rule of its type.
 */
const MOVEMENT_TYPES = {
  CARICO: {
    label: 'Carico',
    hint: 'La quantità si AGGIUNGE alla giacenza — una consegna del fornitore.',
    button: 'Registra carico',
    stepper: 'Quantità da caricare di',
    problem: 'Scrivi quanto è arrivato.',
  },
  SPRECO: {
    label: 'Spreco',
    hint: 'La quantità si TOGLIE dalla giacenza — rotture, scadenze, errori.',
    button: 'Registra spreco',
    stepper: 'Quantità sprecata di',
    problem: 'Scrivi quanto togliere.',
  },
  RETTIFICA: {
    label: 'Rettifica',
    hint: 'Il valore diventa il nuovo saldo — usalo dopo un conteggio fisico.',
    button: 'Conferma rettifica',
    stepper: 'Nuovo saldo di',
    problem: "Il saldo è già questo: non c'è nulla da correggere.",
  },
};
/**
 * Listed by hand to fix the order of the tabs, and as constants so that the ids keep their exact
 * types.
 */
const TYPE_TABS = (['CARICO', 'SPRECO', 'RETTIFICA'] as const).map((id) => ({
  id,
  label: MOVEMENT_TYPES[id].label,
}));

interface SheetProps {
  /**
   * Undefined closes the sheet. The form is then unmounted, and its key does the same when the
   * article changes, so no typed quantity reaches another article.
   */
  item: StockItem | undefined;
  onClose: () => void;
}

/** Records a delivery, waste or a count of one article. */
export const MobileStockMovementSheet = ({ item, onClose }: SheetProps) => (
  <MobileSheet open={item !== undefined} title={item?.name ?? 'Articolo'} onClose={onClose}>
    {item && <MobileStockMovementForm key={item.id} item={item} onClose={onClose} />}
  </MobileSheet>
);

function MobileStockMovementForm({ item, onClose }: { item: StockItem; onClose: () => void }) {
  const { name, unit, quantity: stock } = item;
  const [type, setType] = useState<ManualMovementKind>('RETTIFICA');
  /** One quantity for each type, so that switching tabs loses nothing. An unchanged count follows the stock. */
  const [typed, setTyped] = useState<Partial<Record<ManualMovementKind, number>>>({});
  // A typed 0 must count as typed, hence no test for truth. With a stock of 12, an untouched
  // correction gives 12, a correction typed as 0 gives 0, and an untouched delivery gives 0.
  const quantity = typed[type] ?? (type === 'RETTIFICA' ? stock : 0);
  // Created once for each mounted form, so that a second attempt goes through the same object as
  // the first.
  const [requests] = useState(() => createRequestIds());
  const { pending } = useOutbox();
  const client = useQueryClient();

  // The first argument tells whether this article already has a movement waiting in the outbox.
  // Order matters between movements: from a stock of 10, a correction to 8 and then a delivery of
  // 5 give 13, but the other way round they give 8.
  const register = () =>
    requests.send({ type, quantity, note: null }, (body) =>
      sendOrQueue(
        hasQueuedMovement(pending, item.id),
        () => queueMovement(item, body),
        async () => {
          await inventoryApi.registerMovement(item.id, body);
          // Runs after the movement is registered, so that the lists are read with the new
          // balance. Waiting for it keeps the form busy until the refresh has ended.
          await Promise.all(inventoryKeys.map((queryKey) => client.invalidateQueries({ queryKey })));
        },
      ),
    );
  const { run, busy, error, clearError } = useAction(register, {
    failed: 'Movimento non registrato. Riprova.',
    describe: mobileErrorMessage,
    onFailed: () => hapticFeedback('error'),
    // The argument is what register returned, which is the vibration that fits the outcome.
    onDone(feel) {
      hapticFeedback(feel);
      onClose();
    },
  });

  const { hint, button, stepper, problem } = MOVEMENT_TYPES[type];
  // A correction must change the balance, and may set it to 0. The other types need more than 0.
  // With a stock of 10, a correction to 10 is refused and one to 0 is accepted.
  const isAcceptable = type === 'RETTIFICA' ? quantity !== stock : quantity > 0;
  // The entry is false when the quantity is acceptable, which means no error. The button calls
  // check first, and nothing is sent if that fails.
  const { errors, check, reset } = useFieldErrors({ quantity: !isAcceptable && problem });
  // Waste cannot exceed the stock, and a negative stock gives a maximum of 0 instead of a negative
  // one. The stepper is keyed by type, so its internal state does not pass from one tab to the
  // next.
  return (
    <div className="stack">
      <p>
        Giacenza attuale: <strong className="num">{withUnit(stock, unit)}</strong>
      </p>
      <MobileTabs
        label="Tipo di movimento"
        role="tablist"
        options={TYPE_TABS}
        value={type}
        onChange={(next) => {
          // The error and the field message belong to the type being left, so both are cleared.
          // The typed quantities stay.
          setType(next);
          clearError();
          reset();
        }}
      />
      <p className="small soft">{hint}</p>
      <FailureLine>{error}</FailureLine>
      <MobileStepper
        key={type}
        typed
        label={`${stepper} ${name}`}
        {...countedIn(unit)}
        max={type === 'SPRECO' ? Math.max(stock, 0) : undefined}
        value={quantity}
        error={errors.quantity}
        disabled={busy}
        onChange={(next) => setTyped({ ...typed, [type]: next })}
      />
      <MobileButton size="hot" block disabled={busy} onClick={() => check() && void run()}>
        {busy ? 'Registrazione…' : button}
      </MobileButton>
    </div>
  );
}
