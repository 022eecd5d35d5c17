import { eraseDueAccounts } from '../customer/erasure';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { findSession } from '../kit/sessions';
import { carryOutDueDeletions } from './accountDeletion';
import { legalStatus } from './consents';
import { staffAccounts, venueOf } from './staff';
import { taxGateStatus } from './taxData';

/** The endpoints that a member behind a gate can still use: to pass it, to export their data, or to leave. */
const OPEN_PATHS = /^\/api\/(auth|legal|gdpr|public|customer|mobile|hotel\/dac7\/gate-status)(\/|$)/;

function holdAtGates(platform: Platform, authorization: string | undefined): void {
  const session = findSession(platform, 'staff', authorization);
  const member = session && staffAccounts(platform).find(({ id }) => id === session.accountId);
  if (!member) return;
  if (legalStatus(platform, member).required)
    refuse(403, 'Per continuare accetta i testi aggiornati.', { code: 'LEGAL_CONSENT_REQUIRED' });
  if (
    taxGateStatus(platform, { member, venue: venueOf(platform, session.venueId ?? member.venueId) }).required
  )
    refuse(403, 'Per continuare completa i dati fiscali.', { code: 'MANDATORY_DATA_REQUIRED' });
}

/** Blocks members who must first accept legal texts or complete tax data. Guards the endpoints added after it. */
export function gates(server: Server): void {
  server.before('/api/*', (platform, { path, authorization }) => {
    carryOutDueDeletions(platform);
    eraseDueAccounts(platform);
    if (!OPEN_PATHS.test(path)) holdAtGates(platform, authorization);
  });
}
