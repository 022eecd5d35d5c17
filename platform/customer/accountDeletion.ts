/*
 * Runs the deletion of a customer's account around one field, `deletesAt`. Asking for the deletion
 * leaves that field alone and mails a link. The public confirm endpoint spends the link's token
 * and sets the date, and cancelling puts it back to null, after which a new request is accepted
 * again.
 */
import type { AccountDeletionStatus } from '../../src/customer/account/accountDeletionApi';
import { DAY, HOUR } from '../kit/clock';
import { filledText, orNull, readAll, textUpTo } from '../kit/fields';
import { mailedLinks } from '../kit/mailedLinks';
import { refuse } from '../kit/refusal';
import { anyone, type Server } from '../kit/server';
import { mailDeletionDate } from '../venue/accountDeletion';
import { customer, customerAccounts } from './customers';

/** A request only sends a link. The 30 days start when it is confirmed. Until they end, the customer can cancel. */

const GRACE = 30 * DAY;
const DELETION = '/api/customer/me/account-deletion';

const confirmations = mailedLinks<{ accountId: number }>('customerDeletionLinks', HOUR);

export function accountDeletionRoutes(server: Server): void {
  server.get(DELETION, customer, ({ customer: { deletesAt } }): AccountDeletionStatus => ({
    deletionPending: Boolean(deletesAt),
    scheduledFor: deletesAt ? new Date(deletesAt).toISOString() : null,
  }));

  server.post(DELETION, customer, ({ platform, body, customer: { id, email, deletesAt } }) => {
    readAll(body, { reason: orNull(textUpTo(255)) });
    if (deletesAt) refuse(409, 'La cancellazione è già programmata.');
    // Has to come before the send, or the new link would be withdrawn as well. Without it, a
    // customer who asks twice would hold two links.
    confirmations.revoke(platform, ({ accountId }) => accountId === id);
    const letter = {
      to: email,
      subject: 'Conferma la cancellazione del tuo account',
      path: '/cliente/cancella-account',
    };
    confirmations.send(platform, { accountId: id }, letter);
  });

  server.post('/api/customer/account-deletion/confirm', anyone, ({ platform, body }) => {
    const { accountId } = confirmations.spend(platform, readAll(body, { token: filledText }).token);
    // Counts from the confirmation: a link opened 50 minutes after the request sets a time 30 days
    // and 50 minutes after that request.
    const deletesAt = platform.clock.now().getTime() + GRACE;
    const { email } = customerAccounts(platform).change(accountId, { deletesAt });
    const scheduledFor = new Date(deletesAt).toISOString();
    mailDeletionDate(platform, email, scheduledFor);
    return { scheduledFor };
  });

  server.post(`${DELETION}/cancel`, customer, ({ platform, customer: { id } }) => {
    customerAccounts(platform).change(id, { deletesAt: null });
  });
}
