import { EMPTY_INVOICE_REQUEST } from '../../cassa/fiscal/invoiceRequest';
import { useDraft } from '../../ui/forms/useDraft';
import type { FarewellProps } from './PaidBadge';
import { documentDraftName } from './postPaymentStore';

/**
 * Keeps what guests type for their receipt or invoice. If their time to choose runs out, they can still request the
 * invoice afterwards, without typing it again.
 */
export const useDocumentDraft = ({ payment: { marker }, email }: FarewellProps) =>
  useDraft(marker && documentDraftName(marker), () => ({ email, invoice: EMPTY_INVOICE_REQUEST }));
