/*
 * Runs the deletion of staff accounts from request to erasure. A request only mails a link;
 * opening it with its token stores a row in deletions, dated 30 days ahead, which the member can
 * cancel until it is carried out. carryOutDueDeletions then erases the account, or the whole venue
 * if the account belongs to its owner. It also erases accounts listed in removals once their day
 * has come.
 */
import { formatDateIt } from '../../src/core/text/dates';
import type { GdprStatus } from '../../src/venue/account/accountModel';
import { DAY, HOUR } from '../kit/clock';
import { filledText, orNull, readAll, textUpTo } from '../kit/fields';
import { mailedLinks } from '../kit/mailedLinks';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { anyone, type Server } from '../kit/server';
import { consultants } from '../community/consultants/consultants';
import { closeSessions } from '../kit/sessions';
import { platformTable } from '../kit/store';
import { forgetEventsOf } from '../marketing/venueEvents';
import { consents } from './consents';
import { staff, staffAccounts } from './staff';
import { removals } from './team';
import { restaurants } from './venues';

/** Account deletion: requested in the admin panel, confirmed by email, and carried out 30 days later. */

interface DeletionRequest {
  accountId: number;
  reason: string | null;
}

const GRACE = 30 * DAY;
/** Tables that must be kept by law. */
const FISCAL_RECORDS = /fiscal|receipt|invoice/i;

const links = mailedLinks<DeletionRequest>('staffDeletionLinks', HOUR);
const deletions = platformTable<DeletionRequest & { id: number; scheduledFor: string }>('staffDeletions');

const deletionOf = (platform: Platform, id: number) =>
  deletions(platform).find(({ accountId }) => accountId === id);

/** Tells staff and customers when their account will be deleted. */
export function mailDeletionDate(platform: Platform, to: string, scheduledFor: string): void {
  platform.mail.send({
    to,
    subject: 'Il tuo account verrà cancellato',
    text: `Il tuo account e i tuoi dati vengono cancellati il ${formatDateIt(scheduledFor)}. Fino a quel giorno puoi annullare da «Il mio account».`,
  });
}

/**
 * Also clears the removal entry, so carryOutDueDeletions needn't do that itself. The account's own
 * row goes last, after everything that refers to its id.
 */
function eraseAccount(platform: Platform, id: number): void {
  closeSessions(platform, 'staff', id);
  consents(platform).removeWhere(({ accountId }) => accountId === id);
  removals(platform).removeWhere(({ accountId }) => accountId === id);
  // Otherwise, new owners could still sign up with the consultant's code.
  consultants(platform).removeWhere(({ accountId }) => accountId === id);
  staffAccounts(platform).removeWhere((account) => account.id === id);
}

/**
 * Erases the venue's accounts, its events and its tables, and finally its record. Accounts and
 * events are found by the venue's id, as they aren't on its shelf.
 */
function eraseVenue(platform: Platform, venueId: number): void {
  for (const { id } of staffAccounts(platform).where((row) => row.venueId === venueId))
    eraseAccount(platform, id);
  forgetEventsOf(platform, venueId);
  const shelf = platform.store.shelf(venueId);
  // A table called "invoices" stays on the shelf, while "diningTables" is deleted. A new table
  // that has to be kept by law therefore needs a name that matches the pattern.
  for (const name of Object.keys(shelf)) if (!FISCAL_RECORDS.test(name)) delete shelf[name];
  restaurants(platform).remove(venueId);
}

export function carryOutDueDeletions(platform: Platform): void {
  const now = platform.clock.now().toISOString();
  // Both dates are ISO texts in UTC, so they compare as times. A deletion is due from the exact
  // moment it was scheduled for.
  for (const { id, accountId } of deletions(platform).where(({ scheduledFor }) => scheduledFor <= now)) {
    // The request goes even if its account no longer exists, for example because the owner's
    // deletion has just erased the venue with all its accounts.
    deletions(platform).remove(id);
    const account = staffAccounts(platform).find((row) => row.id === accountId);
    if (account?.owner) eraseVenue(platform, account.venueId);
    else if (account) eraseAccount(platform, accountId);
  }
  const today = platform.clock.today();
  // Removals are due by calendar day, not by time, and today counts.
  for (const { accountId } of removals(platform).where(({ day }) => day <= today))
    eraseAccount(platform, accountId);
}

export function accountDeletionRoutes(server: Server): void {
  server.get('/api/gdpr/status', staff(), ({ platform, member }): GdprStatus => {
    const deletion = deletionOf(platform, member.id);
    return {
      accountDeletionPending: deletion !== undefined,
      accountDeletionRequestId: deletion?.id ?? null,
      accountDeletionScheduledFor: deletion?.scheduledFor ?? null,
    };
  });

  server.post('/api/gdpr/delete', staff(), ({ platform, member, body }) => {
    const { reason } = readAll(body, { reason: orNull(textUpTo(255)) });
    // Together with revoking earlier links below, this leaves a member with at most one scheduled
    // deletion.
    if (deletionOf(platform, member.id)) refuse(409, 'La cancellazione è già programmata.');
    links.revoke(platform, ({ accountId }) => accountId === member.id);
    const letter = {
      to: member.email,
      subject: 'Conferma la cancellazione del tuo account',
      path: '/admin/cancella-account',
    };
    // Nothing is scheduled yet. The link carries the account and the reason to the confirmation.
    links.send(platform, { accountId: member.id, reason }, letter);
  });

  // Needs no session, because the token from the mail identifies the request.
  server.post('/api/gdpr/delete/confirm', anyone, ({ platform, body }) => {
    const request = links.spend(platform, readAll(body, { token: filledText }).token);
    const { email } = staffAccounts(platform).get(request.accountId);
    // The 30 days run from the confirmation, not from the request.
    const scheduledFor = new Date(platform.clock.now().getTime() + GRACE).toISOString();
    deletions(platform).add({ ...request, scheduledFor });
    mailDeletionDate(platform, email, scheduledFor);
    return { scheduledFor };
  });

  // The id must be that of the member's own deletion. Someone else's id gets the same 404 as
  // having nothing to cancel.
  server.post('/api/gdpr/delete/cancel/:id', staff(), ({ platform, member, id }) => {
    if (deletionOf(platform, member.id)?.id !== id) refuse(404, "Non c'è una cancellazione da annullare.");
    deletions(platform).remove(id);
  });
}
