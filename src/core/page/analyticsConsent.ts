/** Tells the analytics tag whether the visitor has consented. Everything is denied until they decide. */

interface TagWindow {
  dataLayer?: unknown[];
}

let defaultsSet = false;

/** Queues a command for the analytics tag. */
export function pushGtagCommand(..._command: unknown[]): void {
  if (typeof window === 'undefined') return;
  // The tag recognises commands by their type: they must be an `arguments` object.
  // oxlint-disable-next-line prefer-rest-params
  ((window as TagWindow).dataLayer ??= []).push(arguments);
}

export function ensureAnalyticsConsentDefault(): void {
  if (defaultsSet || typeof window === 'undefined') return;
  defaultsSet = true;
  pushGtagCommand('consent', 'default', {
    analytics_storage: 'denied',
    ad_storage: 'denied',
    ad_user_data: 'denied',
    ad_personalization: 'denied',
    wait_for_update: 500,
  });
}

export function updateAnalyticsConsent(state: 'granted' | 'denied'): void {
  pushGtagCommand('consent', 'update', { analytics_storage: state });
}
