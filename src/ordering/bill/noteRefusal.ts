import { errorBody, errorStatus } from '../../core/http/errors';
import type { TableLink } from '../tableLink';
import { visitStore } from './visitStore';

/**
 * The server takes no payment for these orders, as when the desk has collected it: its reason stands in the bill's
 * place from then on. False for any other failure, after which the guest may try again.
 */
export function noteRefusal(link: TableLink, orderIds: readonly number[], failure: unknown): boolean {
  const refusal = [400, 409].includes(errorStatus(failure) ?? 0) && errorBody(failure).message;
  if (!refusal) return false;
  visitStore.notePayment(link, orderIds, { refusal });
  return true;
}
