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
import type { OpenBill } from './openBills';

const TITLES = {
  TABLE: 'Vuoi pagare?',
  TAKEAWAY: "Vuoi pagare l'asporto?",
  DELIVERY: 'Vuoi pagare la consegna?',
};

/** Replaces the title once staff were asked, or the server refused a payment. */
const PAY_OTHERWISE = 'Cambia o ripeti la richiesta';

/** Moves the focus to the answer, because the pressed button is now hidden in the collapsed panel. */
function focusAnswer(note: HTMLElement | null): void {
  if (note) scrollAndFocus(note, 'center');
}

interface PayBillProps {
  link: TableLink;
  venue: PublicVenueInfo;
  bill: OpenBill;
  /** True if the guest came back from the payment page without paying. */
  isUnpaid: boolean;
  review: ReactNode;
}

/**
 * Lets guests pay the bill by card, with a tip, or ask staff for it. Shows no total, because only the server knows the
 * cover charge, the discounts and the other guests' orders. After a request, guests can ask again, because the desk may
 * have cancelled it, but no longer pay by card, because they could pay twice.
 */
export function PayBill({ link, venue, bill, isUnpaid, review }: PayBillProps) {
  const { email, problem, onChange, check } = useCheckoutEmailField();
  const [tip, setTip] = useState(NO_TIP);

  const { fiscalEnabled = false, tipsEnabled } = venue;
  const { askedFor, refusal, dishesCents } = bill;
  // If the amount isn't known, the server decides whether it is enough for a card payment.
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

  /** Checks the email address before anything is sent. */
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
