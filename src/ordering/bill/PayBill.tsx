import { useState, type ReactNode } from 'react';
import { useAction } from '../../ui/writing/useAction';
import { usePaymentRedirect } from '../../cassa/online/usePaymentRedirect';
import { useRunOnce } from '../../ui/writing/useRunOnce';
import { BillButtons, CardButton, UnpaidNote } from './BillButtons';
import { payBillByCard } from './cardPayments';
import { ReceiptEmailField } from './EmailForReceipt';
import { EmailPrivacyNotice } from '../EmailPrivacyNotice';
import { FoldingPanel } from '../FoldingPanel';
import type { OpenBill } from './visitModel';
import { visitStore } from './visitStore';
import type { OrderTerms } from '../table/orderTerms';
import type { PublicVenueInfo } from '../publicVenueModel';
import { paymentWaysAfterOrder, tipAmountCents } from './tableCheckoutModel';
import type { TableLink } from '../tableLink';
import { requestBill } from './tablePaymentApi';
import { NO_TIP, TipSelector } from './TipSelector';
import { useCheckoutEmailField } from './useCheckoutEmail';

type Method = NonNullable<OrderTerms['billBy']>;

const TITLES = {
  TABLE: 'Vuoi pagare?',
  TAKEAWAY: 'Vuoi pagare l’asporto?',
  DELIVERY: 'Vuoi pagare la consegna?',
};

interface PayBillProps {
  link: TableLink;
  venue: PublicVenueInfo;
  bill: OpenBill;
  /** The guest has said already how he wants to pay. */
  billBy: Method | undefined;
  /** He comes back from the payment page without having paid. */
  isUnpaid: boolean;
  review: ReactNode;
}

/**
 * The guest's bill: he pays it by card with a tip, or asks staff for it. No call tells its total (cover charge,
 * discounts, the companions' orders), so the payment page or the desk is the first to name one.
 */
export function PayBill({ link, venue, bill, billBy, isUnpaid, review }: PayBillProps) {
  const { email, problem, onChange, check } = useCheckoutEmailField();
  const [tip, setTip] = useState(NO_TIP);

  const { fiscalEnabled, tipsEnabled } = venue;
  const { orderId, orderIds, requested, dishesCents } = bill;
  // Where the sum isn't known, the server decides whether it is enough for a card.
  const ways = paymentWaysAfterOrder(venue, dishesCents ?? Infinity);
  const takesTips = ways.card && tipsEnabled === true;
  const tipCents = takesTips ? tipAmountCents(tip.choice, tip.euros, dishesCents ?? 0) : 0;

  const requesting = useAction(
    async (paymentMethod: Method) => {
      await requestBill(link, { orderId, paymentMethod, email: fiscalEnabled ? email : undefined });
      visitStore.settle(link, { how: paymentMethod, orderIds });
    },
    {
      failed: "Errore nell'invio della richiesta. Riprova o chiama il personale.",
      ifUnconfirmed: 'Non sappiamo se la richiesta è arrivata: chiedi al personale prima di ripeterla.',
    },
  );
  const paying = usePaymentRedirect(() => payBillByCard(link, { orderId, email, tipAmountCents: tipCents }), {
    failed: "Errore nell'avvio del pagamento. Riprova o chiama il personale.",
  });
  const isBusy = requesting.busy || paying.busy;
  useRunOnce(() => billBy && !requested && void requesting.run(billBy));

  /** What is wrong with the address is said before anything leaves. */
  function withEmail(needsEmail: boolean, go: () => Promise<boolean>): void {
    if (check(needsEmail)) void go();
  }
  const ask = (method: Method) =>
    withEmail(fiscalEnabled === true && method === 'TABLE', () => requesting.run(method));

  if (requested)
    return (
      <section className="bill-note bill-note--paid" role="status">
        <p>
          <strong>
            {requested === 'TABLE'
              ? '✓ Richiesta inviata! Il personale arriverà a breve.'
              : '✓ Puoi recarti alla cassa quando vuoi.'}
          </strong>
        </p>
        {fiscalEnabled && email.trim() && (
          <p className="small">
            Lo scontrino digitale lo inviamo a {email.trim()}: se non lo trovi entro qualche minuto controlla
            la posta indesiderata, oppure chiedilo al personale.
          </p>
        )}
        {review}
      </section>
    );
  if (!ways.card && !ways.table && !ways.cashier)
    return (
      venue.googleReviewUrl && (
        <section className="bill-note bill-note--paid">
          <p>✓ Ordine inviato! Grazie.</p>
          {review}
        </section>
      )
    );

  const asksEmail = ways.card || fiscalEnabled;
  return (
    <FoldingPanel
      title={<span className="bill__title">{TITLES[bill.orderType]}</span>}
      signs={['▲', '▼']}
      defaultExpanded={isUnpaid}
      reveals
    >
      <div className="bill">
        {isUnpaid && <UnpaidNote />}
        {takesTips && (
          <TipSelector
            tip={tip}
            baseCents={dishesCents}
            cents={tipCents}
            disabled={isBusy}
            onChange={setTip}
          />
        )}
        {asksEmail && (
          <ReceiptEmailField
            email={email}
            onChange={onChange}
            optional={!fiscalEnabled || !ways.table}
            problem={problem}
            disabled={isBusy}
          />
        )}
        <div className="bill__ways">
          {ways.card && (
            <CardButton busy={paying.busy} disabled={isBusy} onClick={() => withEmail(false, paying.run)} />
          )}
          <BillButtons ways={ways} disabled={isBusy} problem={requesting.error} onAsk={ask} />
        </div>
        {asksEmail && <EmailPrivacyNotice restaurantName={venue.name} restaurantSlug={link.slug} />}
      </div>
    </FoldingPanel>
  );
}
