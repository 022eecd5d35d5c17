/** The cookie policy states these values, and the consent panel applies them. */

export const COOKIE_POLICY_VERSION = '2026-09-16';
export const COOKIE_CONSENT_MAX_AGE_DAYS = 365;

/** Storage keys of the visitor's choice: one for the platform's own pages, and one for the venues' websites. */
export const PLATFORM_CONSENT_KEY = 'brisko.cookieConsent.platform';
export const SITE_CONSENT_KEY = 'cookieConsent';

export const OPEN_COOKIE_PREFERENCES_EVENT = 'brisko:open-cookie-preferences';

export function openCookiePreferences(): void {
  window.dispatchEvent(new Event(OPEN_COOKIE_PREFERENCES_EVENT));
}
