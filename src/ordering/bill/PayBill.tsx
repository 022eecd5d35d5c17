import { useState, type ReactNode } from 'react';
import { formatEuroCents } from '../../core/text/money';
import { useAction } from '../../ui/useAction';
import { usePaymentRedirect } from '../../cassa/online/usePaymentRedirect';
import { useRunOnce } from '../../ui/useRunOnce';
import { BillButtons, UnpaidNote } from './BillButtons';
import { payBillByCard } from './cardPayments';
import { EmailForReceipt } from './EmailForReceipt';
import { FoldingPanel } from '../FoldingPanel';
import { billCents, type OpenBill } from './openBill';
import type { OrderTerms } from '../table/orderTerms';
import type { PublicVenueInfo } from '../publicVenueModel';
import { checkoutEmailProblem, paymentWaysAfterOrder, tipAmountCents } from './tableCheckoutModel';
import type { TableLink } from '../tableLink';
import { requestBill } from './tablePaymentApi';
import { NO_TIP, TipSelector } from './TipSelector';
import { useCheckoutEmail } from './useCheckoutEmail';
import { useProblem } from '../useProblem';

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

/** The guest's bill: he pays it by card with a tip, or asks staff for it. */
export function PayBill({ link, venue, bill, billBy, isUnpaid, review }: PayBillProps) {
  const [email, setEmail] = useCheckoutEmail();
  const { problem, check, fixing } = useProblem();
  const [tip, setTip] = useState(NO_TIP);
  const [requested, setRequested] = useState<Method>();

  const { fiscalEnabled, tipsEnabled } = venue;
  const ways = paymentWaysAfterOrder(venue, billCents(bill));
  const takesTips = ways.card && tipsEnabled === true && bill.dishesCents > 0;
  const tipCents = takesTips ? tipAmountCents(tip.choice, tip.euros, bill.dishesCents) : 0;
  const { orderId, ayce, guests } = bill;

  const requesting = useAction(
    (paymentMethod: Method) =>
      requestBill(link, { orderId, paymentMethod, email: fiscalEnabled ? email : undefined }),
    {
      failed: "Errore nell'invio della richiesta. Riprova o chiama il personale.",
      onDone: (_request, method) => setRequested(method),
    },
  );
  const paying = usePaymentRedirect(
    () =>
      payBillByCard(link, {
        orderId,
        email,
        mode: ayce ? 'AYCE' : 'NORMAL',
        coverCount: guests,
        tipAmountCents: tipCents,
      }),
    { failed: "Errore nell'avvio del pagamento. Riprova o chiama il personale." },
  );
  const isBusy = requesting.busy || paying.busy;
  useRunOnce(() => billBy && void requesting.run(billBy));

  /** What is wrong with the address is said before anything leaves. */
  function withEmail(needsEmail: boolean, go: () => Promise<boolean>): void {
    if (check(checkoutEmailProblem(email, needsEmail))) void go();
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

  const sum = formatEuroCents(billCents(bill) + tipCents);
  return (
    <FoldingPanel
      title={
        <span className="bill__title">
          {TITLES[bill.orderType]} <span className="num">{sum}</span>
        </span>
      }
      signs={['▲', '▼']}
      defaultExpanded={isUnpaid}
    >
      <div className="bill">
        {isUnpaid && <UnpaidNote />}
        <p className="bill__amount num">{sum}</p>
        {bill.chargesCents > 0 && (
          <p className="bill__detail">
            {bill.orderType === 'TABLE' ? 'Coperto incluso' : 'Consegna inclusa'}:{' '}
            {formatEuroCents(bill.chargesCents)}
          </p>
        )}
        {takesTips && <TipSelector tip={tip} cents={tipCents} disabled={isBusy} onChange={setTip} />}
        {(ways.card || fiscalEnabled) && (
          <EmailForReceipt
            email={email}
            onChange={fixing(setEmail)}
            optional={!fiscalEnabled || !ways.table}
            problem={problem}
            disabled={isBusy}
            venue={{ name: venue.name, slug: link.slug }}
          />
        )}
        {ways.card && (
          <button
            type="button"
            className="button button--main button--large"
            disabled={isBusy}
            onClick={() => withEmail(false, paying.run)}
          >
            {paying.busy ? '⏳ Reindirizzamento…' : '💳 Paga con carta'}
          </button>
        )}
        {ways.card && (ways.table || ways.cashier) && <p className="bill__or">oppure</p>}
        <BillButtons ways={ways} disabled={isBusy} onAsk={ask} />
      </div>
    </FoldingPanel>
  );
}
