import { EMPTY_INVOICE_REQUEST } from '../../cassa/fiscal/invoiceRequest';
import { useDraft } from '../../ui/forms/useDraft';
import type { FarewellProps } from './PaidBadge';
import { documentDraftName } from './postPaymentStore';

/**
 * What the guest types for his document. If his time to choose runs out meanwhile, he asks for his invoice afterwards,
 * and types nothing twice.
 */
export const useDocumentDraft = ({ payment: { marker }, email }: FarewellProps) =>
  useDraft(marker && documentDraftName(marker), () => ({ email, invoice: EMPTY_INVOICE_REQUEST }));
