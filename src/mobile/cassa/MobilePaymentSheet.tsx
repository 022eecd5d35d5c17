/*
 * Shows one payment request in a sheet whose title, body and footer follow the step held by
 * usePaymentSheet. The list's copy of the bill goes into that hook, which returns it merged with
 * the changes made here, and the merged copy is what gets drawn. The footer buttons move between
 * steps or run an action, and the correction step opens its own modal beside the sheet. When the
 * bill has left the list for a reason other than an action here, the buttons and the status give
 * way to a message.
 */
import {
  askedAt,
  billName,
  billOwner,
  canCancelReceipt,
  FISCAL_DISCLAIMER,
  paymentRequestTitle,
  paymentToCorrect,
  showFiscalDisclaimer,
  type PaymentRequest,
} from '../../cassa/cassaModel';
import {
  BillTotal,
  CardNote,
  DepositNote,
  LeftOutNote,
  PaymentRequestFacts,
  PaymentStatus,
} from '../../cassa/desk/PaymentRequestFacts';
import { RettificaModal } from '../../cassa/desk/RettificaModal';
import { REQUEST_GONE } from '../../cassa/desk/useOpenRequest';
import { FailureLine } from '../../ui/reading/FailureLine';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { MobileSheet } from '../MobileSheet';
import { MobileFiscalChoicePanel } from './MobileFiscalChoicePanel';
import { PaymentSheetActions } from './PaymentSheetActions';
import { usePaymentSheet } from './usePaymentSheet';

interface MobilePaymentSheetProps {
  request: PaymentRequest;
  /** True if a colleague has dealt with the bill in the meantime. */
  isGone: boolean;
  onClose: () => void;
}

/** Shows one bill, and what can be done with it now. */
export function MobilePaymentSheet({ request: listed, isGone, onClose }: MobilePaymentSheetProps) {
  // `listed` is only the input. Code below must read the merged `request`, or it would miss what
  // an action from this sheet has just changed. The hook also gets `onClose`, because it closes
  // the sheet itself after a collection or a cancellation.
  const sheet = usePaymentSheet(listed, onClose);
  const { request, step, go, problem, busy, collection, actions } = sheet;
  // An action started here can itself take the bill off the list, while it runs or once it is
  // done. The last two conditions keep that from being shown as a colleague's work: after a refund
  // from this sheet `isGone` may be true, but `isChangedHere` is true too, so the buttons stay and
  // the receipt can still be corrected.
  const isSettled = isGone && !busy && !sheet.isChangedHere;
  // A refund removes the bill from the list, even if its answer was lost. Then show the refund's own message.
  const said = (step === 'refund' && problem) || (isSettled ? REQUEST_GONE : problem);

  // The modal needs both the step and canCancelReceipt, so it also goes away if the bill stops
  // allowing a correction while the step is still 'correct'.
  return (
    <>
      <MobileSheet
        open
        busy={busy}
        onClose={onClose}
        title={step === 'collect' ? billOwner(request) : paymentRequestTitle(request)}
        footer={
          <>
            <FailureLine>{said}</FailureLine>
            {!isSettled && <PaymentSheetActions key={sheet.step} request={request} sheet={sheet} />}
          </>
        }
      >
        {step === 'collect' ? (
          <>
            <p>
              <BillTotal request={request} />
            </p>
            <CardNote request={request} />
            <LeftOutNote request={request} />
            <DepositNote request={request} />
            <MobileFiscalChoicePanel collection={collection} />
          </>
        ) : (
          <BillDetails request={request} showsStatus={!isSettled} />
        )}
      </MobileSheet>
      {step === 'correct' && canCancelReceipt(request) && (
        <RettificaModal
          descrizione={billName(request)}
          pagamento={paymentToCorrect(request)}
          richiedeUscitaDiCassa={request.paymentMethod !== 'STRIPE'}
          inCorso={actions.correct.busy}
          errore={problem}
          onAnnulla={() => go('bill')}
          onConferma={(correction) => void actions.correct.run(correction)}
        />
      )}
    </>
  );
}

/**
 * The body for each step except 'collect'. The caller hides the status of a settled bill, because
 * the copy held here may no longer match what the colleague did.
 */
function BillDetails({ request, showsStatus }: { request: PaymentRequest; showsStatus: boolean }) {
  const { data: venue } = useRestaurantMe();
  return (
    <>
      <PaymentRequestFacts request={request} />
      <p className="small soft">Chiesto: {askedAt(request)}</p>
      {showsStatus && (
        <p>
          <PaymentStatus status={request.status} />
        </p>
      )}
      {request.receiptStatus === 'FAILED' && (
        <p className="notice notice--danger">
          Lo scontrino fiscale di questo pagamento non è stato emesso. Controlla il report di cassa o contatta
          il supporto.
        </p>
      )}
      {request.status === 'PENDING' && showFiscalDisclaimer(venue) && (
        <p className="small soft">{FISCAL_DISCLAIMER}</p>
      )}
    </>
  );
}
