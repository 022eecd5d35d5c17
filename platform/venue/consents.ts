/*
 * Records the consents of staff members as an append-only log and derives from it which legal
 * texts a member still owes. An announced update stores the ID of the latest consent as a
 * boundary, and legalStatus accepts only later consents for the changed texts. The gates read its
 * required flag to block members, and the accept endpoint adds the rows that clear it. Marketing
 * consent goes into the same log, but has no part in that status.
 */
import type { ConsentRecord, LegalConsentStatus } from '../../src/venue/account/accountModel';
import { PRIVACY_VERSION, TERMS_VERSION } from '../../src/core/page/legalVersions';
import { flag, oneOf, readAll } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { platformRecord, platformTable, type Stored } from '../kit/store';
import { staff, staffAccounts, type StaffAccount } from './staff';

/** The consents of each member, and the changed legal texts that they still have to accept. */

export const consents = platformTable<ConsentRecord & { accountId: number }>('staffConsents');

/**
 * These names double as the consentType of the stored rows, so a renamed text would no longer
 * match consents already given.
 */
const LEGAL_TEXTS = ['TERMS', 'PRIVACY'] as const;
type LegalText = (typeof LEGAL_TEXTS)[number];

/** The last change of the legal texts. Only consents given after the one with the ID `afterId` accept it. */
const legalUpdate = platformRecord('legalUpdate', {
  changed: [] as LegalText[],
  effectiveFrom: '',
  afterId: 0,
});

/**
 * Draws the boundary at the latest row, whoever gave it. If that row has ID 41, a changed text
 * needs a consent with ID 42 or higher. With no consents yet the boundary is 0. A new announcement
 * replaces the one before.
 */
export function announceLegalUpdate(platform: Platform, changed: LegalText[], effectiveFrom: string): void {
  legalUpdate(platform).change({ changed, effectiveFrom, afterId: consents(platform).all().at(-1)?.id ?? 0 });
}

/**
 * Adds a row for each decision and leaves earlier ones alone, because legalStatus compares row IDs
 * and the history shows each step.
 */
export function noteConsent(
  platform: Platform,
  accountId: number,
  consentType: string,
  consentGiven = true,
): void {
  consents(platform).add({
    accountId,
    consentType,
    consentGiven,
    createdAt: platform.clock.now().toISOString(),
  });
}

/**
 * Owners owe each text they have never accepted. Other members owe a text only once an update has
 * changed it.
 */
export function legalStatus(
  platform: Platform,
  { id, owner }: Pick<Stored<StaffAccount>, 'id' | 'owner'>,
): LegalConsentStatus {
  const { changed, effectiveFrom, afterId } = legalUpdate(platform).get();
  const isAccepted = (text: LegalText, after: number) =>
    consents(platform).find(
      (row) => row.accountId === id && row.consentType === text && row.consentGiven && row.id > after,
    );
  // Owners who were registered by a consultant haven't been asked yet.
  const neverAsked = LEGAL_TEXTS.filter((text) => owner && !isAccepted(text, 0));
  // For an owner who accepted both texts in rows 1 and 2, an update of TERMS with afterId 2 leaves
  // just TERMS owed, and a new TERMS row 3 settles it.
  const owed = LEGAL_TEXTS.filter(
    (text) => neverAsked.includes(text) || (changed.includes(text) && !isAccepted(text, afterId)),
  );
  // A text that was never accepted blocks at once. A changed one is only pending until the
  // effective day, and required from that day on. The days are compared as strings, so
  // effectiveFrom must have the same format as today().
  const required = neverAsked.length > 0 || (owed.length > 0 && platform.clock.today() >= effectiveFrom);
  return {
    required,
    pending: owed.length > 0 && !required,
    effectiveFrom: effectiveFrom || null,
    termsCurrent: !owed.includes('TERMS'),
    privacyCurrent: !owed.includes('PRIVACY'),
    termsVersion: TERMS_VERSION,
    privacyVersion: PRIVACY_VERSION,
  };
}

/**
 * Both flags must be true: accepting one text alone is refused with 400, and the caller then
 * records nothing.
 */
export function requireBothAccepted(body: unknown): void {
  const { termsAccepted, privacyAccepted } = readAll(body, { termsAccepted: flag, privacyAccepted: flag });
  if (!termsAccepted || !privacyAccepted) refuse(400, "Devi accettare i termini e l'informativa privacy.");
}

export function consentRoutes(server: Server): void {
  server.get('/api/legal/consent/status', staff(), ({ platform, member }) => legalStatus(platform, member));

  server.post('/api/legal/consent/accept', staff(), ({ platform, member, body }) => {
    requireBothAccepted(body);
    // Called for its check alone. The versions must be the current ones, so a page that still
    // shows older texts can't record an acceptance of the new ones.
    readAll(body, { termsVersion: oneOf(TERMS_VERSION), privacyVersion: oneOf(PRIVACY_VERSION) });
    for (const text of ['TERMS', 'PRIVACY']) noteConsent(platform, member.id, text);
  });

  server.post('/api/gdpr/consent', staff(), ({ platform, member, body }) => {
    const { consentType, consentGiven } = readAll(body, {
      consentType: oneOf('MARKETING'),
      consentGiven: flag,
    });
    // The account holds the current choice, and the log row below keeps when it was made. A
    // withdrawal is logged as well, with consentGiven false.
    staffAccounts(platform).change(member.id, { marketingConsent: consentGiven });
    noteConsent(platform, member.id, consentType, consentGiven);
  });

  // Rows are added in order of time, so reversing them puts the newest first. The account ID is
  // left out of the answer.
  server.get('/api/gdpr/consent/history', staff(), ({ platform, member }) =>
    consents(platform)
      .where(({ accountId }) => accountId === member.id)
      .map(({ id, consentType, consentGiven, createdAt }) => ({ id, consentType, consentGiven, createdAt }))
      .toReversed(),
  );
}
