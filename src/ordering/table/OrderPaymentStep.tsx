/*
 * Turns the venue's settings and the amount into a set of payment buttons, and reports the guest's
 * pick through callbacks. It neither sends the order nor starts a payment itself. Card, table and
 * cashier first pass the check of the receipt email if one is asked for, while ordering now and
 * paying later skips it. The parent can take ways off the screen by passing an altered venue.
 */
import { Dialog } from '../../ui/dialogs/Dialog';
import { ReceiptEmailField } from '../bill/EmailForReceipt';
import { EmailPrivacyNotice } from '../EmailPrivacyNotice';
import type { OrderTerms } from './orderTerms';
import type { PublicVenueInfo } from '../publicVenueModel';
import { belowOnlineMinimum, paymentWaysForOrder } from '../bill/tableCheckoutModel';
import { useCheckoutEmailField } from '../bill/useCheckoutEmail';

interface OrderPaymentStepProps {
  venue: PublicVenueInfo;
  slug: string;
  /** The price of the dishes in the cart. */
  cents: number;
  isPaying: boolean;
  /** Explains why a payment method is missing. */
  note: string | undefined;
  onCard: () => void;
  /** Sends the order first. `billBy` also asks staff for the bill. */
  onLater: (billBy?: OrderTerms['billBy']) => void;
  /** Goes back to the choice between table, takeaway and delivery. */
  onBack: (() => void) | undefined;
  onClose: () => void;
}

/** Asks whether the guest pays by card now, with staff, or later. */
export function OrderPaymentStep(props: OrderPaymentStepProps) {
  const { venue, slug, cents, note, isPaying, onCard, onLater, onBack, onClose } = props;
  // The callbacks don't carry the address. `OrderTypeDialog` reads it by itself, through
  // `useCheckoutEmail`.
  const { email, problem, onChange, check } = useCheckoutEmailField();
  const ways = paymentWaysForOrder(venue, cents);
  const isTooLittle = belowOnlineMinimum(venue, cents);
  const { fiscalEnabled = false } = venue;
  // If the card is the only way, or the amount is too small to pay online, there is no email
  // field.
  const asksEmail = fiscalEnabled && !isTooLittle && (ways.table || ways.cashier);

  // Runs `go` at once if no email is asked for, so that a field that isn't on the screen can't
  // block a button. Otherwise `check` decides. It gets true only for a bill at the table; card and
  // cashier pass false.
  const withEmail = (needed: boolean, go: () => void) => (!asksEmail || check(needed)) && go();
  const askForBill = (billBy: NonNullable<OrderTerms['billBy']>) =>
    withEmail(billBy === 'TABLE', () => onLater(billBy));

  // `onLater` is wrapped in a function of its own for the main button. Passed directly, it would
  // receive the click event as `billBy`.
  return (
    <Dialog
      title="Come vuoi pagare?"
      busy={isPaying}
      staysOnTapOutside
      onClose={onClose}
      actions={
        <button type="button" className="button button--main button--large" onClick={() => onLater()}>
          Ordina e paga dopo
        </button>
      }
    >
      {onBack && (
        <button type="button" className="button button--quiet order-terms__back" onClick={onBack}>
          ← Cambia modalità
        </button>
      )}
      <p className="soft">Scegli come pagare o ordina ora e decidi dopo.</p>
      {note && <p>{note}</p>}
      {isTooLittle && <p>Per questo importo il pagamento è alla cassa.</p>}
      {asksEmail && (
        <ReceiptEmailField email={email} onChange={onChange} optional={!ways.table} problem={problem} />
      )}
      <div className="order-terms__ways">
        {ways.card && (
          <button
            type="button"
            className="button button--line button--large"
            onClick={() => withEmail(false, onCard)}
          >
            {isPaying ? '⏳ Attendere…' : '💳 Paga con carta'}
          </button>
        )}
        {ways.table && (
          <button
            type="button"
            className="button button--line button--large"
            onClick={() => askForBill('TABLE')}
          >
            📱 Chiedi il conto al tavolo
          </button>
        )}
        {ways.cashier && (
          <button
            type="button"
            className="button button--line button--large"
            onClick={() => askForBill('CASHIER')}
          >
            🏪 Paga in cassa
          </button>
        )}
      </div>
      {asksEmail && <EmailPrivacyNotice restaurantName={venue.name} restaurantSlug={slug} />}
    </Dialog>
  );
}
