import { useState } from 'react';
import { toast } from '../../ui/notices';
import { usePaymentRedirect } from '../../cassa/online/usePaymentRedirect';
import { useAction } from '../../ui/writing/useAction';
import type { OrderTerms } from '../table/orderTerms';
import type { TableLink } from '../tableLink';
import { BILL_NOT_ASKED, BILL_NOT_KNOWN } from './billRequests';
import { payBillByCard } from './cardPayments';
import { notePayment, noteRefusal } from './paymentNotes';
import { requestBill } from './tablePaymentApi';
import type { OpenBill } from './openBills';

type Method = NonNullable<OrderTerms['billBy']>;

interface BillPayment {
  bill: OpenBill;
  email: string;
  /** True if staff get the email address for the receipt. */
  sendsReceipt: boolean;
  tipAmountCents: number;
}

/** Pays a bill by card, or asks staff for it. The phone stores the outcome. */
export function usePayBill(link: TableLink, payment: BillPayment) {
  const { bill, email, sendsReceipt, tipAmountCents } = payment;
  const { orderId, orderIds } = bill;
  const [answers, setAnswers] = useState(0);

  const countAnswer = () => setAnswers((count) => count + 1);
  function tellFailure(message: string, error: unknown): void {
    if (!noteRefusal(link, orderIds, error)) return void toast.error(message);
    asking.clearError();
    countAnswer();
  }

  const asking = useAction(
    (paymentMethod: Method) =>
      requestBill(link, { orderId, paymentMethod, email: sendsReceipt ? email : undefined }),
    {
      failed: BILL_NOT_ASKED,
      ifUnconfirmed: BILL_NOT_KNOWN,
      onDone: (_request, method) => {
        notePayment(link, orderIds, { askedFor: method });
        countAnswer();
      },
      onFailed: tellFailure,
    },
  );
  const paying = usePaymentRedirect(() => payBillByCard(link, { orderId, email, tipAmountCents }), {
    failed: "Errore nell'avvio del pagamento. Riprova o chiama il personale.",
    onFailed: tellFailure,
  });

  return {
    askStaff: asking.run,
    payByCard: paying.run,
    isLeaving: paying.busy,
    isBusy: asking.busy || paying.busy,
    /** Why the request to staff failed. */
    problem: asking.error,
    /** How many times the server has answered this page about the bill. */
    answers,
  };
}
