/*
 * Tests the consultant endpoints against a running demo: entering venues, tax data with its effect
 * on statements, and registering a new owner. The three tests share one demo and one consultant
 * account, so what one test saves is still there for the next. Calls go through helpers bound to a
 * token, and a new helper is made whenever the token changes.
 */
import { expect, test } from 'vitest';
import type { ActionLogPageResult } from '../../../src/admin/action-log/actionLogModel';
import type {
  CommissionPeriod,
  ConsultantFiscalData,
  ConsultantRestaurant,
} from '../../../src/community/consultants/consultantModel';
import { FISCAL_DATA_DEFAULTS } from '../../../src/community/consultants/consultantModel';
import { PRIVACY_VERSION, TERMS_VERSION } from '../../../src/core/page/legalVersions';
import { runningDemo } from '../../testing/runningDemo';
import { openSession } from '../../kit/sessions';
import { staffAccounts } from '../../venue/staff';
import { guestCalls, staffCalls } from '../../testing/staffCalls';

const demo = await runningDemo();
const CONSULTANT = 'consulente@orvetta.example';

test('consultants can only enter their own venues, and stay there when the session is renewed', async () => {
  const { email, password } = { email: CONSULTANT, password: demo.platform.options.demoPassword };
  const guest = await guestCalls(demo);
  // Logs in through the API instead of `staffCalls`, because the test needs the refresh token
  // later.
  const { data: pair } = await guest<Record<string, string>>('POST', '/api/auth/login', { email, password });
  const home = await guestCalls(demo, `Bearer ${pair.accessToken}`);
  const { data: venues } = await home<ConsultantRestaurant[]>('GET', '/api/consultant/restaurants');
  expect(venues.map(({ slug }) => slug)).toEqual(['osteria-del-porto', 'hotel-belvedere']);

  // Venue 3 exists outside the consultant's list of two, so entering it is refused.
  expect((await home('POST', '/api/consultant/switch/3')).status).toBe(403);
  const { data: entered } = await home<{ accessToken: string }>('POST', '/api/consultant/switch/2');
  const inside = await guestCalls(demo, `Bearer ${entered.accessToken}`);
  const me = { restaurantId: 2, owner: true, consultant: true };
  expect((await inside('GET', '/api/auth/me')).data).toMatchObject(me);
  const { data: log } = await inside<ActionLogPageResult>('GET', '/api/restaurant/action-log');
  // The visit is visible to the venue: the first entry of its own action log names the consultant
  // as the author.
  expect(log.content[0]).toMatchObject({ categoria: 'CONSULENTE', autore: CONSULTANT, ruolo: 'CONSULENTE' });
  // The token from before the switch doesn't open the venue.
  expect((await home('GET', '/api/auth/me')).data).toMatchObject({ owner: false });

  // This refresh token was issued before the switch, yet the renewed session is still inside venue
  // 2. The chosen venue must therefore be kept with the session, not just in the access token.
  const { refreshToken } = pair;
  const { data: renewed } = await guest<Record<string, string>>('POST', '/api/auth/refresh', {
    refreshToken,
  });
  const later = await guestCalls(demo, `Bearer ${renewed.accessToken}`);
  expect((await later('GET', '/api/auth/me')).data).toMatchObject(me);
});

test('the tax data shows what is missing, and wrong check digits are refused', async () => {
  const call = await staffCalls(demo, CONSULTANT);
  const save = (fields: Partial<ConsultantFiscalData>) =>
    call<ConsultantFiscalData>('PUT', '/api/consultant/fiscal-data', { ...FISCAL_DATA_DEFAULTS, ...fields });
  // Only the last digit differs from the valid number below. The digit sum becomes 44 instead of
  // 50, which isn't a multiple of 10.
  expect((await save({ vatNumber: '01234567891' })).status).toBe(400);
  expect((await save({ iban: 'IT60X0542811101000000123457' })).status).toBe(400);

  // Sends the country prefix and blanks on purpose: the answer must contain the cleaned values.
  // The tax regime stays at its default, so it must be listed as missing.
  const { data } = await save({
    vatNumber: 'IT01234567897',
    iban: 'IT60 X054 2811 1010 0000 0123 456',
    withholdingBasePct: 20,
  });
  expect(data).toMatchObject({ vatNumber: '01234567897', iban: 'IT60X0542811101000000123456' });
  expect(data.missing).toContain('regime fiscale');
  expect(data.missing).not.toContain('IBAN');
  const { data: periods } = await call<CommissionPeriod[]>('GET', '/api/consultant/commission-periods');
  // The lower tax base only applies once the date of its declaration is known.
  expect(periods[0]).toMatchObject({ payable: false, status: 'CHIUSO', withholdingCents: 507 });
});

test('an owner registered by a consultant must accept the terms first', async () => {
  const call = await staffCalls(demo, CONSULTANT);
  const ownerEmail = 'ugo@trattoria.example';
  const venue = { restaurantName: 'Da Ugo', slug: 'da-ugo', vatNumber: '01234567897', ownerEmail };
  // These three fields may be empty when a consultant registers a venue, unlike the name, slug,
  // VAT number and email.
  const blank = { ownerFirstName: '', phone: '', address: '' };
  await call('POST', '/api/consultant/restaurants/onboard', { ...venue, ...blank });

  const owner = staffAccounts(demo.platform).find(({ email }) => email === ownerEmail)!;
  const { data } = await call<{ accessToken: string }>('POST', `/api/consultant/switch/${owner.venueId}`);
  const inside = await guestCalls(demo, `Bearer ${data.accessToken}`);
  // The consultant gets in although the owner hasn't accepted anything yet.
  expect((await inside('GET', '/api/auth/me')).data).toMatchObject({ onboardingCompleted: false });
  // Opens the owner's session directly, because the account was created with a random password
  // that nobody knows.
  const { accessToken } = openSession(demo.platform, 'staff', owner.id);
  const ugo = await guestCalls(demo, `Bearer ${accessToken}`);
  // Until the terms are accepted, the owner gets this code instead of the venue's data. The same
  // request succeeds after the consent below.
  expect(await ugo('GET', '/api/restaurant/me')).toMatchObject({ data: { code: 'LEGAL_CONSENT_REQUIRED' } });
  const versions = { termsVersion: TERMS_VERSION, privacyVersion: PRIVACY_VERSION };
  await ugo('POST', '/api/legal/consent/accept', { ...versions, termsAccepted: true, privacyAccepted: true });
  expect((await ugo('GET', '/api/restaurant/me')).status).toBe(200);
});
