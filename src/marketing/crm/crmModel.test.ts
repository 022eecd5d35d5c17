/*
 * Checks the rules for segments, consent and texts in crmModel with small contacts built by one
 * helper. Dates are made relative to the device clock, so the expectations don't age. The last
 * test teaches the shared server clock another date, and contactInSegment reads that clock without
 * being given it, so a test placed after it has to reckon with the new time.
 */
import { expect, test } from 'vitest';
import { learnServerTime } from '../../core/http/serverClock';
import {
  contactInSegment,
  filterCrmContacts,
  isContactable,
  lastVisitText,
  meanPositivePoints,
  sequenceTriggerText,
  type CrmContact,
} from './crmModel';

const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();
const contact = (fields: Partial<CrmContact>): CrmContact => ({
  id: 1,
  name: 'Anna',
  email: 'anna@posta.example',
  points: 0,
  lastActivityAt: null,
  hasConsent: true,
  unsubscribed: false,
  ...fields,
});

// The rows sit around the limits: 30 days is still recent, 45 is neither recent nor inactive, 61
// is inactive, and a date in the future counts as today. No visit at all gives Infinity days,
// hence inactive.
test.each([
  [null, 'mai', ['all', 'inactive']],
  [daysAgo(-2), 'oggi', ['all', 'recent']],
  [daysAgo(1), 'ieri', ['all', 'recent']],
  [daysAgo(30), '1 mesi fa', ['all', 'recent']],
  [daysAgo(45), '1 mesi fa', ['all']],
  [daysAgo(61), '2 mesi fa', ['all', 'inactive']],
  [daysAgo(400), '1 anni fa', ['all', 'inactive']],
])('the last visit %s is shown as "%s"', (lastActivityAt, text, segments) => {
  expect(lastVisitText(lastActivityAt)).toBe(text);
  const all = (['all', 'recent', 'inactive'] as const).filter((segment) =>
    contactInSegment(contact({ lastActivityAt }), segment, 1),
  );
  expect(all).toEqual(segments);
});

test('the most loyal customers have at least the average points of those who have any', () => {
  // The 0 is left out of the mean: (10 + 20 + 30) / 3 = 20, where counting it would give 15.
  const contacts = [0, 10, 20, 30].map((points) => contact({ id: points, points }));
  expect(meanPositivePoints(contacts)).toBe(20);
  expect(filterCrmContacts(contacts, 'top', '').map(({ id }) => id)).toEqual([20, 30]);
  expect(filterCrmContacts([contact({})], 'top', '')).toEqual([]);
});

test('customers who have unsubscribed get no emails, even if they had agreed to them', () => {
  expect(isContactable(contact({ unsubscribed: true }))).toBe(false);
});

test('the delay after an absence is also shown in days', () => {
  // 36 / 24 = 1.5, which Math.round takes up to 2.
  const sequence = {
    id: 1,
    name: '',
    triggerType: 'INACTIVITY',
    delayHours: 36,
    templateName: '',
    enabled: true,
  };
  expect(sequenceTriggerText(sequence)).toContain('(2 giorni)');
});

test("yesterday's guests count as recent, even on a device with a wrong date", () => {
  const inHalfAYear = Date.now() + 180 * 86_400_000;
  learnServerTime(`date: ${new Date(inHalfAYear).toUTCString()}`);
  const yesterday = contact({ lastActivityAt: new Date(inHalfAYear - 86_400_000).toISOString() });
  // This is today for the device but 180 days ago for the learned clock, so it isn't recent.
  const today = contact({ lastActivityAt: daysAgo(0) });
  expect([yesterday, today].map((one) => contactInSegment(one, 'recent', 0))).toEqual([true, false]);
});
