import { queryOptions } from '@tanstack/react-query';
import type { PaymentMethod } from '../../cassa/cassaModel';
import { askUntilPaid, pause } from '../../cassa/online/paymentOutcome';
import { paymentReturnAddresses } from '../../cassa/online/paymentAddresses';
import type { InvoiceRequest } from '../../cassa/fiscal/invoiceRequest';
import {
  fiscalChoiceBody,
  invoiceRequestFields,
  readPostPaymentStatus,
  type GuestFiscalChoice,
} from './postPaymentModel';
import type { SplitBill } from './splitBillModel';
import { postFromTable, readAtTable } from './tableCalls';
import type { TableLink } from '../tableLink';

/** How guests at a table request, split and pay the bill. */

const emailField = (email = '') => ({ customerEmail: email.trim() || undefined });

// ── Whole bill ──────────────────────────────────────────────────────────────────────────────────────

interface BillRequest {
  orderId: number;
  paymentMethod: PaymentMethod;
  email?: string;
}

/** Repeating the request changes the existing one. */
export const requestBill = (link: TableLink, { email, ...request }: BillRequest) =>
  postFromTable<{ id: number }>(link, 'payment-request', { ...request, ...emailField(email) });

interface Checkout {
  checkoutUrl: string;
  /** Proves later that this phone paid. */
  paymentToken?: string;
}

export const openTableCheckout = (
  link: TableLink,
  { email, ...payment }: { paymentRequestId: number; tipAmountCents: number; email?: string },
) =>
  postFromTable<Checkout>(link, 'table-checkout', {
    ...payment,
    ...paymentReturnAddresses(),
    ...emailField(email),
  });

/** Asks whether the payment that the guest comes back from was successful. */
export const verifyTablePayment = (link: TableLink, sessionId: string) =>
  postFromTable<{ paid: boolean }>(link, 'verify-table-payment', { sessionId });

// ── Equal shares ────────────────────────────────────────────────────────────────────────────────────

export const readSplitBill = (link: TableLink) => readAtTable<SplitBill>(link, 'split-bill');

/** `orders` is how many orders the table has sent. Each one changes the shares. */
export const splitBillQuery = (link: TableLink, orders: number) =>
  queryOptions({
    queryKey: ['split-bill', link.slug, link.table, orders],
    queryFn: () => readSplitBill(link),
    staleTime: 0,
  });

export const requestShares = (
  link: TableLink,
  request: { coverCount: number; paymentMethod: PaymentMethod },
) => postFromTable(link, 'split-payment-request', request);

export const openSplitCheckout = (
  link: TableLink,
  { email, ...payment }: { coverCount: number; deviceToken?: string; email?: string },
) =>
  postFromTable<Checkout & { paymentRequestId?: number }>(link, 'split-checkout', {
    ...payment,
    ...paymentReturnAddresses(),
    ...emailField(email),
  });

// ── After payment ───────────────────────────────────────────────────────────────────────────────────

interface PaymentProof {
  paymentRequestId: number;
  deviceToken: string | undefined;
}

/**
 * `promised` means that the payment service has reported the payment as made, so it is worth asking until the server
 * knows. It may only learn about the payment from the `sessionId` that the guest comes back with.
 */
export const postPaymentQuery = (
  link: TableLink,
  proof: PaymentProof,
  { promised, sessionId }: { promised: boolean; sessionId: string | undefined },
) =>
  queryOptions({
    queryKey: ['post-payment', link.slug, link.table, proof.paymentRequestId],
    queryFn: async ({ signal }) => {
      // Verify first. Otherwise, the first answer is "not yet", and the guest has to wait for the next one.
      if (sessionId)
        await Promise.race([verifyTablePayment(link, sessionId).catch(() => undefined), pause(signal)]);
      const read = async () => readPostPaymentStatus(await readAtTable(link, 'post-payment/status', proof));
      return promised ? askUntilPaid(read, signal) : read();
    },
    staleTime: 0,
    retry: false,
  });

export const sendFiscalChoice = (
  link: TableLink,
  proof: PaymentProof,
  choice: GuestFiscalChoice,
  invoice: InvoiceRequest,
  email: string,
) =>
  postFromTable(link, 'post-payment/fiscal-choice', {
    ...proof,
    ...fiscalChoiceBody(choice, invoice, email),
  });

export const sendInvoiceRequest = (
  link: TableLink,
  proof: PaymentProof,
  invoice: InvoiceRequest,
  email: string,
) =>
  postFromTable(link, 'post-payment/invoice-request', { ...proof, ...invoiceRequestFields(invoice, email) });
