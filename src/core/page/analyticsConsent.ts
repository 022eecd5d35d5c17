/** The consent that the analytics tag reads. Everything is denied until the visitor decides. */

interface TagWindow {
  dataLayer?: unknown[];
}

let defaultsSet = false;

/** Queues one command in the form that the tag reads: a list of arguments. */
export function pushGtagCommand(..._command: unknown[]): void {
  if (typeof window === 'undefined') return;
  // The tag tells commands from other entries by their being an `arguments` object.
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
