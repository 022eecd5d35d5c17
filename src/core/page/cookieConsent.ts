/*
 * Stores a visitor's cookie choice per scope, judges whether it still counts, and tells listeners
 * in the same window about a new one. Saving writes the choice, its date and the policy version,
 * and then sends an event. Reading needs all three to agree before it reports a valid choice.
 */
import { localStore } from '../browserStorage';
import {
  COOKIE_CONSENT_MAX_AGE_DAYS,
  COOKIE_POLICY_VERSION,
  PLATFORM_CONSENT_KEY,
  SITE_CONSENT_KEY,
} from './cookiePolicy';

/** "spa" stands for the platform's own pages and this app, "site" for the venues' websites. */
export type ConsentScope = 'spa' | 'site';
export type ConsentChoice = 'accepted' | 'rejected';
type CookieConsent =
  | { status: 'none' | 'expired' }
  | { status: 'valid'; value: ConsentChoice; dateIso: string };

/**
 * Changing a key makes saved choices unreadable, so they count as "none".
 */
const KEYS = {
  spa: {
    choice: PLATFORM_CONSENT_KEY,
    date: `${PLATFORM_CONSENT_KEY}.date`,
    version: `${PLATFORM_CONSENT_KEY}.policyVersion`,
  },
  site: {
    choice: SITE_CONSENT_KEY,
    date: `${SITE_CONSENT_KEY}Date`,
    version: `${SITE_CONSENT_KEY}PolicyVersion`,
  },
};
const CHANGED_EVENT = 'brisko:cookie-consent-changed';
const DAY_MS = 86_400_000;

export function readCookieConsent(scope: ConsentScope): CookieConsent {
  const value = localStore.read(KEYS[scope].choice);
  const dateIso = localStore.read(KEYS[scope].date) ?? '';
  const age = Date.now() - Date.parse(dateIso);
  // A missing date is read as '', which parses to NaN, so a choice without a usable date counts as
  // none and not as expired.
  if ((value !== 'accepted' && value !== 'rejected') || Number.isNaN(age)) return { status: 'none' };
  // Exactly 365 days is still valid. Another policy version expires even a choice made today.
  const isOld =
    age > COOKIE_CONSENT_MAX_AGE_DAYS * DAY_MS ||
    localStore.read(KEYS[scope].version) !== COOKIE_POLICY_VERSION;
  return isOld ? { status: 'expired' } : { status: 'valid', value, dateIso };
}

export function subscribeCookieConsent(
  scope: ConsentScope,
  onChoice: (choice: ConsentChoice) => void,
): () => void {
  function listener(event: Event): void {
    const { detail } = event as CustomEvent<{ scope: ConsentScope; value: ConsentChoice } | undefined>;
    // Both scopes share one event name, so the other scope's choices are filtered out here.
    if (detail?.scope === scope) onChoice(detail.value);
  }
  window.addEventListener(CHANGED_EVENT, listener);
  return () => window.removeEventListener(CHANGED_EVENT, listener);
}

export function hasAcceptedCookies(scope: ConsentScope): boolean {
  const consent = readCookieConsent(scope);
  return consent.status === 'valid' && consent.value === 'accepted';
}

export function saveCookieConsent(scope: ConsentScope, value: ConsentChoice): void {
  localStore.write(KEYS[scope].choice, value);
  localStore.write(KEYS[scope].date, new Date().toISOString());
  localStore.write(KEYS[scope].version, COOKIE_POLICY_VERSION);
  // Sent last, so that a listener which reads the storage finds the new choice.
  window.dispatchEvent(new CustomEvent(CHANGED_EVENT, { detail: { scope, value } }));
}
