/*
 * Asks staff for what is needed to collect a bill, holding back each step until the one before it
 * is settled. The venue must be known first, then a changed amount must be accepted, and only then
 * does the choice of who issues the document appear. The payment split and the document type
 * follow if EMIT is chosen. The answers live in the Collection object that the caller passes in:
 * the components here read it and report back through its functions, keeping no state of their
 * own.
 */
import { displayEuroCents } from '../../core/text/money';
import { LoadFailure } from '../../ui/reading/AsyncView';
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import { FiscalDocumentChoice } from '../fiscal/FiscalDocumentChoice';
import {
  CASSA_RECEIPT_NOTE,
  EMISSION_COMING_SOON_TEXT,
  EMISSION_EMIT_LABEL,
  EMISSION_NONE_HINT,
  EMISSION_NONE_LABEL,
  EMISSION_QUESTION,
  EMISSION_RECEIPT_TEXT,
  emissionChoiceOffered,
  emissionEmitHint,
  isReceiptSent,
} from './markPaidModel';
import { PaymentSplitPicker } from './PaymentSplitPicker';
import type { Collection } from './useMarkPaid';
import '../../styles/cassa/cassa.css';
import '../../styles/ui/notices.css';

interface CollectionQuestionsProps {
  collection: Collection;
  /** Shown below the first question. */
  rule?: string;
  /**
   * Passed on only if EMIT is chosen and an invoice is offered, unlike `rule`, which shows for
   * both choices.
   */
  invoiceNote?: string;
}

/** Asks for what is needed to collect a bill: who issues the document, how the guest paid, and receipt or invoice. */
export function CollectionQuestions(props: CollectionQuestionsProps) {
  const { venue, isVenueKnown, changedFrom } = props.collection;
  // A failed read offers a retry instead of falling back to a default, so no question is answered
  // before it is known who issues the receipt.
  if (!isVenueKnown)
    return venue.isError ? (
      <LoadFailure
        message="Non riusciamo a leggere chi emette lo scontrino in questo locale: finché non lo sappiamo non si incassa."
        onRetry={() => void venue.refetch()}
      />
    ) : (
      <p role="status">Caricamento…</p>
    );
  // Takes the place of the questions while it applies, so staff can't go on answering for an
  // amount they haven't accepted.
  if (changedFrom) return <ChangedAmount collection={props.collection} seen={changedFrom} />;
  return <DocumentQuestions {...props} />;
}

type Seen = NonNullable<Collection['changedFrom']>;

function ChangedAmount({ collection, seen }: { collection: Collection; seen: Seen }) {
  // If staff saw a total of 8000 with 6000 due, and now 8000 is due on the same total, the notice
  // compares 6000 with 8000. If the total itself went from 8000 to 9000, it compares the totals,
  // even if the amount due changed too.
  const { totalCents, dueCents, acceptAmounts } = collection;
  // The total can be the same, but the amount due higher, if the deposit was used for another bill.
  const [what, before, now] =
    seen.totalCents === totalCents
      ? ['La cifra da incassare è cambiata', seen.dueCents, dueCents]
      : ['Il conto è cambiato', seen.totalCents, totalCents];
  return (
    <div className="notice notice--warning" role="alert">
      <p>
        {what}: era di {displayEuroCents(before)}, ora è di <b>{displayEuroCents(now)}</b>.
      </p>
      <button type="button" className="button button--line" onClick={acceptAmounts}>
        Continua con {displayEuroCents(now)}
      </button>
    </div>
  );
}

function DocumentQuestions({ collection, rule, invoiceNote }: CollectionQuestionsProps) {
  const { emission, fiscalAvailable, invoiceOffered, fiscalChoice, invoice, busy, change } = collection;
  // Controls only the explanatory texts about the receipt. The questions stay the same if it is
  // false.
  const isSent = isReceiptSent(collection.fiscalConnection);
  // Without this choice the payment split and the invoice aren't asked for either, since both
  // depend on EMIT.
  if (!emissionChoiceOffered(fiscalAvailable)) return <p className="soft">{EMISSION_COMING_SOON_TEXT}</p>;
  return (
    <>
      <ChoiceGroup
        label={EMISSION_QUESTION}
        name="Emissione del documento"
        options={[
          {
            value: 'NONE',
            label: `🏪 ${EMISSION_NONE_LABEL}`,
            detail: emission === 'NONE' && EMISSION_NONE_HINT,
          },
          {
            value: 'EMIT',
            label: `🧾 ${EMISSION_EMIT_LABEL}`,
            detail: emission === 'EMIT' && emissionEmitHint(collection.fiscalConnection),
          },
        ]}
        value={emission}
        onChange={(choice) => change({ emission: choice })}
        disabled={busy}
      />
      {rule && <p className="small soft">{rule}</p>}
      {emission === 'EMIT' && (
        <>
          <PaymentSplitPicker collection={collection} />
          {invoiceOffered ? (
            <FiscalDocumentChoice
              label="Il cliente cosa vuole?"
              value={fiscalChoice}
              onChange={(choice) => change({ fiscalChoice: choice })}
              invoice={invoice}
              errors={collection.errors}
              onInvoiceChange={(form) => change({ invoice: form })}
              disabled={busy}
              receiptNote={isSent && CASSA_RECEIPT_NOTE}
              invoiceNote={invoiceNote}
            />
          ) : (
            isSent && <p className="soft">{EMISSION_RECEIPT_TEXT}</p>
          )}
        </>
      )}
    </>
  );
}
