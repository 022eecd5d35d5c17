/*
 * Sends what a table's guests need to pay: requests for the whole bill or for equal shares, card
 * checkouts, and the fiscal choice or invoice data afterwards. The calls go through two helpers,
 * one for writing and one for reading, which add the table's number and QR token and return only
 * the response's data. A checkout sends the return addresses along and gets a URL back; once the
 * guest returns, the queries that use askUntilPaid find out the outcome.
 */
import { queryOptions } from '@tanstack/react-query';
import type { PaymentMethod } from '../cassa/cassaModel';
import { askUntilPaid } from '../cassa/paymentOutcome';
import { paymentReturnAddresses } from '../cassa/usePaymentReturn';
import { apiClient } from '../core/http/apiClient';
import type { InvoiceRequest } from './invoiceRequest';
import {
  fiscalChoiceBody,
  invoiceRequestFields,
  readPostPaymentStatus,
  type GuestFiscalChoice,
} from './postPaymentModel';
import { publicPath } from './publicVenueApi';
import type { SplitBill } from './splitBillModel';
import type { TableLink } from './tableLink';

/** How the guests of a table ask for the bill, divide it and pay it. */

const tableProof = ({ table, qrToken }: TableLink) => ({ tableId: Number(table), qrToken });

/**
 * The body is spread last, so a field called tableId or qrToken in it would replace the table's
 * own. The answer's type is only asserted, not checked at runtime.
 */
const post = async <Answer = void>(link: TableLink, path: string, body: object) =>
  (await apiClient.post<Answer>(publicPath(link.slug, path), { ...tableProof(link), ...body })).data;

/**
 * An email that is missing or holds only spaces becomes undefined, so the server never gets a
 * blank one.
 */
const emailField = (email = '') => ({ customerEmail: email.trim() || undefined });

// ── The whole bill ──────────────────────────────────────────────────────────────────────────────────

interface BillRequest {
  orderId: number;
  paymentMethod: PaymentMethod;
  email?: string;
}

/** Asking again changes the request that is there. */
export const requestBill = (link: TableLink, { email, ...request }: BillRequest) =>
  post<{ id: number }>(link, 'payment-request', { ...request, ...emailField(email) });

interface Checkout {
  checkoutUrl: string;
  /** Proves later who paid. */
  paymentToken?: string;
}

/**
 * The email is taken out of the rest so that it is sent only as customerEmail, trimmed. Of the
 * amounts, only the tip is sent, in cents.
 */
export const openTableCheckout = (
  link: TableLink,
  { email, ...payment }: { paymentRequestId: number; tipAmountCents: number; email?: string },
) =>
  post<Checkout>(link, 'table-checkout', { ...payment, ...paymentReturnAddresses(), ...emailField(email) });

/** Whether the payment that the guest comes back from went through. */
export const tablePaymentQuery = (link: TableLink, sessionId: string | undefined) =>
  queryOptions({
    queryKey: ['table-payment', link.slug, link.table, sessionId ?? ''],
    // Gets a function, not a promise, so that each attempt can post anew. The signal lets React
    // Query stop the asking when the query is cancelled. With retry off, a final failure shows at
    // once instead of starting the whole round again.
    queryFn: ({ signal }) =>
      askUntilPaid(() => post<{ paid: boolean }>(link, 'verify-table-payment', { sessionId }), signal),
    staleTime: 0,
    retry: false,
  });

// ── In equal shares ─────────────────────────────────────────────────────────────────────────────────

interface SplitSession {
  exists: boolean;
  sessionId: number | null;
  guestCount?: number;
}

/**
 * As this is a GET, the table's proof goes into the query parameters, together with any further
 * fields.
 */
const readTable = async <Answer>(link: TableLink, path: string, more = {}) =>
  (await apiClient.get<Answer>(publicPath(link.slug, path), { params: { ...tableProof(link), ...more } }))
    .data;

export const splitSessionQuery = (link: TableLink) =>
  queryOptions({
    queryKey: ['split-session', link.slug, link.table],
    // No guests: it only looks whether the table divides its bill.
    queryFn: () => readTable<SplitSession>(link, 'split-session', { guestCount: 0 }),
    staleTime: 0,
  });

/** Whoever comes second joins the division that is there. */
export const openSplitSession = (link: TableLink, guestCount: number) =>
  post<{ id: number; guestCount: number }>(link, 'split-session', { guestCount });

export const splitBillQuery = (link: TableLink) =>
  queryOptions({
    queryKey: ['split-bill', link.slug, link.table],
    queryFn: () => readTable<SplitBill>(link, 'split-bill'),
    staleTime: 0,
  });

/**
 * The caller supplies clientRequestId, because nothing here can tell a repeated request from a new
 * one.
 */
export const requestShares = (
  link: TableLink,
  request: { coverCount: number; paymentMethod: PaymentMethod; clientRequestId: string },
) => post(link, 'split-payment-request', request);

/**
 * Unlike the checkout for the whole bill, this takes no payment request but a number of covers.
 * The answer may bring the paymentRequestId, which the calls after the payment need as part of
 * their proof.
 */
export const openSplitCheckout = (
  link: TableLink,
  { email, ...payment }: { coverCount: number; deviceToken?: string; email?: string },
) =>
  post<Checkout & { paymentRequestId?: number }>(link, 'split-checkout', {
    ...payment,
    ...paymentReturnAddresses(),
    ...emailField(email),
  });

// ── After a card payment ────────────────────────────────────────────────────────────────────────────

export interface PaymentProof {
  paymentRequestId: number;
  deviceToken: string | undefined;
}

/** `promised`: the payment service says that it was paid, so it is worth asking until the server knows. */
export const postPaymentQuery = (link: TableLink, proof: PaymentProof, promised: boolean) =>
  queryOptions({
    queryKey: ['post-payment', link.slug, link.table, proof.paymentRequestId],
    // The status is parsed within each attempt, so askUntilPaid sees the parsed result. Without a
    // promise, a single read is enough, and its result stands even if nothing has been paid.
    queryFn: async ({ signal }) => {
      const read = async () => readPostPaymentStatus(await readTable(link, 'post-payment/status', proof));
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
) => post(link, 'post-payment/fiscal-choice', { ...proof, ...fiscalChoiceBody(choice, invoice, email) });

/**
 * Sends the invoice data alone, without a fiscal choice, but with the same proof of payment in the
 * body.
 */
export const sendInvoiceRequest = (
  link: TableLink,
  proof: PaymentProof,
  invoice: InvoiceRequest,
  email: string,
) => post(link, 'post-payment/invoice-request', { ...proof, ...invoiceRequestFields(invoice, email) });
