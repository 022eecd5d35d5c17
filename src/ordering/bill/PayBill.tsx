import { useState, type ReactNode } from 'react';
import { scrollAndFocus } from '../../ui/scrollAndFocus';
import { EmailPrivacyNotice } from '../EmailPrivacyNotice';
import { FoldingPanel } from '../FoldingPanel';
import type { PublicVenueInfo } from '../publicVenueModel';
import type { TableLink } from '../tableLink';
import { BillButtons, CardButton, UnpaidNote } from './BillButtons';
import { BILL_ASKED } from './billRequests';
import { ReceiptEmailField } from './EmailForReceipt';
import { paymentWaysAfterOrder, tipAmountCents } from './tableCheckoutModel';
import { NO_TIP, TipSelector } from './TipSelector';
import { useCheckoutEmailField } from './useCheckoutEmail';
import { usePayBill } from './usePayBill';
import type { OpenBill } from './visitModel';

const TITLES = {
  TABLE: 'Vuoi pagare?',
  TAKEAWAY: "Vuoi pagare l'asporto?",
  DELIVERY: 'Vuoi pagare la consegna?',
};

/** Staff have been asked, or there was nothing to pay. */
const PAY_OTHERWISE = 'Cambia o ripeti la richiesta';

/** The button that was pressed is folded away, and the page is shorter. */
function focusAnswer(note: HTMLElement | null): void {
  if (note) scrollAndFocus(note, 'center');
}

interface PayBillProps {
  link: TableLink;
  venue: PublicVenueInfo;
  bill: OpenBill;
  /** He comes back from the payment page without having paid. */
  isUnpaid: boolean;
  review: ReactNode;
}

/**
 * Guests pay their bill by card with a tip, or ask staff for it. The server tells no total here (cover charge,
 * discounts, the companions' orders), so the payment page or the desk is the first to name one. Nor does it tell
 * whether the desk has dropped a request, so guests can always ask again. After that the card isn't offered, because
 * they might pay twice.
 */
export function PayBill({ link, venue, bill, isUnpaid, review }: PayBillProps) {
  const { email, problem, onChange, check } = useCheckoutEmailField();
  const [tip, setTip] = useState(NO_TIP);

  const { fiscalEnabled = false, tipsEnabled } = venue;
  const { askedFor, refusal, dishesCents } = bill;
  // Where the sum isn't known, the server decides whether it is enough for a card.
  const offered = paymentWaysAfterOrder(venue, dishesCents ?? Infinity);
  const ways = { ...offered, card: offered.card && !askedFor };
  const takesTips = ways.card && tipsEnabled === true;
  const tipCents = takesTips ? tipAmountCents(tip.choice, tip.euros, dishesCents ?? 0) : 0;
  const payment = usePayBill(link, {
    bill,
    email,
    sendsReceipt: fiscalEnabled,
    tipAmountCents: tipCents,
  });
  const { isBusy, answers } = payment;

  /** What is wrong with the address is said before anything leaves. */
  const withEmail = (needsEmail: boolean, go: () => Promise<boolean>) => check(needsEmail) && void go();

  const answer = refusal ?? (askedFor && BILL_ASKED[askedFor]);
  const note = answer && (
    <section
      key={`answer ${answers}`}
      ref={answers > 0 ? focusAnswer : undefined}
      tabIndex={-1}
      className={askedFor ? 'bill-note bill-note--paid' : 'bill-note'}
      role="status"
    >
      <p>
        <strong>{answer}</strong>
      </p>
      {askedFor && fiscalEnabled && email.trim() && (
        <p className="small">
          Lo scontrino digitale lo inviamo a {email.trim()}: se non lo trovi entro qualche minuto controlla la
          posta indesiderata, oppure chiedilo al personale.
        </p>
      )}
      {askedFor && review}
    </section>
  );
  if (!ways.card && !ways.table && !ways.cashier)
    return (
      note ||
      (venue.googleReviewUrl && (
        <section className="bill-note bill-note--paid">
          <p>✓ Ordine inviato! Grazie.</p>
          {review}
        </section>
      ))
    );

  const asksEmail = ways.card || fiscalEnabled;
  return (
    <>
      {note}
      <FoldingPanel
        key={`ways ${answers}`}
        title={<span className="bill__title">{answer ? PAY_OTHERWISE : TITLES[bill.orderType]}</span>}
        defaultExpanded={isUnpaid && !answer}
        reveals
      >
        <div className="bill">
          {isUnpaid && !answer && <UnpaidNote />}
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
              <CardButton
                busy={payment.isLeaving}
                disabled={isBusy}
                onClick={() => withEmail(false, payment.payByCard)}
              />
            )}
            <BillButtons
              ways={ways}
              disabled={isBusy}
              problem={payment.problem}
              onAsk={(method) =>
                withEmail(fiscalEnabled && method === 'TABLE', () => payment.askStaff(method))
              }
            />
          </div>
          {asksEmail && <EmailPrivacyNotice restaurantName={venue.name} restaurantSlug={link.slug} />}
        </div>
      </FoldingPanel>
    </>
  );
}
