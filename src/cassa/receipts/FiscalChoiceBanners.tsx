/*
 * Shows two lists of online payments without a fiscal document: those that still need a decision,
 * and those already closed. A pending payment either gets its receipt, or is refunded and then
 * closed, in that order. Each action first calls the server and then changes the cached pending
 * list, so the row reacts without waiting for a new read. If the answer is unclear, the list is
 * read again to find out what happened.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { formatDayAndTimeIt, formatTimeIt } from '../../core/text/dates';
import { displayEuroCents } from '../../core/text/money';
import { pluralize } from '../../core/text/values';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { cassaKeys, refundPayment } from '../cassaApi';
import { dismissedChoicesQuery, pendingChoicesQuery, readPendingChoices, settleChoice } from './receiptsApi';
import { isRefunded, paidCents, type PendingFiscalChoice } from './receiptsModel';

/** Lists online payments that have no fiscal document yet. */
export function PendingFiscalChoicesBanner() {
  const { data: choices } = useQuery(pendingChoicesQuery);
  // Also covers loading and a failed first read: without data the banner stays away.
  if (!choices?.length) return null;
  return (
    <section className="notice notice--warning receipts-banner" aria-label="Pagamenti senza documento">
      <p>
        ⏳ <b>{pluralize(choices.length, 'pagamento è', 'pagamenti sono')} in attesa di una tua scelta</b>: il
        cliente ha pagato ma non ha scelto il documento fiscale. Emetti lo scontrino, oppure rimborsa il
        cliente: a rimborso fatto il pagamento si chiude senza documento.
      </p>
      <ul className="records">
        {choices.map((choice) => (
          <PendingChoiceRow key={choice.id} choice={choice} />
        ))}
      </ul>
    </section>
  );
}

/**
 * The refund decides which buttons appear. Until then the row offers the receipt or the refund,
 * and closing without a document becomes possible only afterwards, so a payment can't be closed
 * here while the venue keeps the money.
 */
function PendingChoiceRow({ choice }: { choice: PendingFiscalChoice }) {
  const { emit, refund, dismiss, busy } = useChoiceActions(choice.id);
  return (
    <li className="record">
      <ChoiceFacts
        choice={choice}
        more={[choice.resolvedAt && formatTimeIt(choice.resolvedAt), isRefunded(choice) && 'rimborsato']}
      />
      <div className="record__actions">
        {isRefunded(choice) ? (
          <button
            type="button"
            className="button button--small button--line"
            disabled={busy}
            onClick={dismiss}
          >
            ✓ Chiudi senza documento
          </button>
        ) : (
          <>
            <button
              type="button"
              className="button button--small button--main"
              disabled={busy}
              onClick={emit}
            >
              🧾 Emetti scontrino
            </button>
            <button
              type="button"
              className="button button--small button--danger"
              disabled={busy}
              onClick={refund}
            >
              ↩️ Rimborsa
            </button>
          </>
        )}
      </div>
    </li>
  );
}

/**
 * Issuing and closing both take the payment off the pending list, so its absence there counts as
 * success.
 */
const isGone = (now: PendingFiscalChoice | undefined) => now === undefined;

/**
 * Bundles the three actions on one payment. They share the list change, the messages and the check
 * for an unclear result, and differ in what proves them done.
 */
function useChoiceActions(id: number) {
  const client = useQueryClient();
  const confirm = useConfirm();
  // If no list is cached, the updater returns undefined, which leaves the cache as it is instead
  // of creating a list.
  const changeList = (change: (choices: PendingFiscalChoice[]) => PendingFiscalChoice[]) =>
    client.setQueryData(pendingChoicesQuery.queryKey, (choices) => choices && change(choices));
  // Builds the options for one action. `isDone` looks for the payment in a list fresh from the
  // server, not in the cache, which may already be out of date.
  const told = (done: string, isDone: (now: PendingFiscalChoice | undefined) => boolean) => ({
    done,
    failed: 'Operazione non riuscita. Riprova.',
    // Undefined instead of `false`, because the change may still be in progress.
    isDone: async () => isDone((await readPendingChoices()).find((choice) => choice.id === id)) || undefined,
    ifUnconfirmed: unknownWhether("l'operazione è riuscita"),
    refresh: cassaKeys,
  });

  // The row is removed only after the server has accepted; if the call throws, the payment stays
  // in the list and can be tried again.
  async function settle(action: 'emit' | 'dismiss') {
    await settleChoice(id, action);
    changeList((choices) => choices.filter((choice) => choice.id !== id));
  }
  // Unlike `settle`, this keeps the row and only marks it as refunded, because the payment still
  // has to be closed without a document.
  async function giveBack() {
    await refundPayment(id);
    changeList((choices) =>
      choices.map((choice) => (choice.id === id ? { ...choice, status: 'REFUNDED' } : choice)),
    );
  }
  const emitting = useAction(() => settle('emit'), told('Scontrino in emissione.', isGone));
  const dismissing = useAction(() => settle('dismiss'), told('Pagamento chiuso senza documento.', isGone));
  // A refunded payment stays on the list, so here success means that it is present and refunded. A
  // missing one proves nothing about the refund.
  const refunding = useAction(
    giveBack,
    told(
      'Rimborso inviato al cliente. Ora puoi chiudere il pagamento senza documento.',
      (now) => now !== undefined && isRefunded(now),
    ),
  );

  // One running action blocks all of the row's buttons, so that a receipt and a refund can't be
  // started side by side for the same payment. Other rows stay usable.
  return {
    busy: emitting.busy || dismissing.busy || refunding.busy,
    emit: () => void emitting.run(),
    // Refunding and closing ask for confirmation first, while issuing a receipt starts at once.
    refund: () =>
      confirm(
        {
          title: 'Rimborsare il cliente per questo pagamento?',
          text: 'L’importo torna sulla sua carta e l’operazione non è reversibile. Dopo il rimborso potrai chiudere il pagamento senza documento.',
          confirm: 'Rimborsa',
        },
        refunding.run,
      ),
    dismiss: () =>
      confirm(
        {
          title: 'Chiudere senza documento fiscale?',
          text: 'Il cliente è già stato rimborsato: non c’è un incasso da certificare. Gli ordini restano registrati.',
          confirm: 'Chiudi senza documento',
        },
        dismissing.run,
      ),
  };
}

/** Lists payments closed without a document, and how much of the money the venue still holds. */
export function DismissedFiscalChoicesBanner() {
  const { data: choices } = useQuery(dismissedChoicesQuery);
  if (!choices?.length) return null;
  // The heading counts all closed payments, but the amount covers only those not refunded. With
  // 1250 and 800 cents held and a third payment refunded, it says three payments and shows the sum
  // of 2050 cents.
  const held = choices.filter((choice) => !isRefunded(choice));
  return (
    <section className="notice notice--warning receipts-banner" aria-label="Incassi chiusi senza documento">
      <p>
        🚫 <b>{pluralize(choices.length, 'incasso chiuso', 'incassi chiusi')} senza documento fiscale</b>{' '}
        negli ultimi 30 giorni.{' '}
        {held.length === 0 ? (
          'Tutti rimborsati al cliente: gli ordini restano registrati.'
        ) : (
          <>
            <b>{displayEuroCents(held.reduce((cents, choice) => cents + paidCents(choice), 0))}</b> risultano
            ancora trattenuti: sono stati chiusi prima che servisse il rimborso, e gli ordini erano stati
            eliminati. Se vanno restituiti, il rimborso si fa dalla Cassa.
          </>
        )}
      </p>
      <ul className="records">
        {choices.map((choice) => (
          <li key={choice.id} className="record">
            <ChoiceFacts
              choice={choice}
              more={[
                choice.dismissedAt && `chiuso il ${formatDayAndTimeIt(choice.dismissedAt)}`,
                isRefunded(choice) ? 'rimborsato' : '⚠️ denaro ancora trattenuto',
              ]}
            />
          </li>
        ))}
      </ul>
    </section>
  );
}

/**
 * Callers may pass `condition && text` in `more`, since empty and false entries are dropped. The
 * leading empty string puts a separator before the first fact: no email and a time of 14:05 give "
 * · 14:05", and no facts at all give an empty string.
 */
function ChoiceFacts({ choice, more }: { choice: PendingFiscalChoice; more: unknown[] }) {
  const { id, tableNumber, customerEmail } = choice;
  return (
    <p className="record__main">
      <span>
        {tableNumber == null ? `Pagamento #${id}` : `Tavolo ${tableNumber}`} ·{' '}
        <b>{displayEuroCents(paidCents(choice))}</b>
        {['', ...[customerEmail, ...more].filter(Boolean)].join(' · ')}
      </span>
    </p>
  );
}
