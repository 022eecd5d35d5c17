/** What the cookie policy states and the consent panel goes by. */

export const COOKIE_POLICY_VERSION = '2026-09-16';
export const COOKIE_CONSENT_MAX_AGE_DAYS = 365;

/** The choice for the platform's own pages, and the separate one for the venues' sites. */
export const PLATFORM_CONSENT_KEY = 'brisko.cookieConsent.platform';
export const SITE_CONSENT_KEY = 'cookieConsent';

export const OPEN_COOKIE_PREFERENCES_EVENT = 'brisko:open-cookie-preferences';

export function openCookiePreferences(): void {
  window.dispatchEvent(new Event(OPEN_COOKIE_PREFERENCES_EVENT));
}
