/*
 * Holds page views back until a measurement id is known and the visitor has accepted cookies. The
 * first public path moves the phase from idle to starting and fetches the id; without one the
 * phase ends as disabled, otherwise it waits for consent and activate makes it active. From then
 * on paths are sent directly.
 */
import { readRecord } from '../http/apiClient';
import {
  ensureAnalyticsConsentDefault,
  pushGtagCommand,
  updateAnalyticsConsent,
} from '../page/analyticsConsent';
import { hasAcceptedCookies, subscribeCookieConsent } from '../page/cookieConsent';
import { isPublicMarketingPath } from '../page/marketingPaths';

/** Reports views of the platform's public pages. Contacts the analytics host only once the visitor accepts cookies. */

let phase: 'idle' | 'starting' | 'waiting' | 'active' | 'disabled' = 'idle';
let waitingPath: string | undefined;
let lastPath: string | undefined;

export function reportPageView(path: string): void {
  if (typeof window === 'undefined' || !isPublicMarketingPath(path) || phase === 'disabled') return;
  if (phase === 'active') return sendPageView(path);
  // Only the latest path is kept: if /a and then /b are opened before consent, just /b is
  // reported.
  waitingPath = path;
  if (phase === 'idle') void start();
}

async function readMeasurementId(): Promise<string> {
  try {
    const config = await readRecord<{ ga4MeasurementId?: string | null }>('/api/public/analytics-config');
    return config.ga4MeasurementId?.trim() ?? '';
  } catch {
    // A failed read counts as having no id, so reporting stays disabled until the page is
    // reloaded.
    return '';
  }
}

async function start(): Promise<void> {
  // Set before the await, so that a path reported during the read doesn't start a second one.
  phase = 'starting';
  const id = await readMeasurementId();
  phase = id ? 'waiting' : 'disabled';
  if (!id) return;
  ensureAnalyticsConsentDefault();
  subscribeCookieConsent('spa', (choice) => {
    // Once active, a new choice only switches the tag on or off, without configuring it again.
    if (phase === 'active') allowTag(id, choice === 'accepted');
    else if (choice === 'accepted') activate(id);
  });
  if (hasAcceptedCookies('spa')) activate(id);
}

function allowTag(id: string, allowed: boolean): void {
  Object.assign(window, { [`ga-disable-${id}`]: !allowed });
  updateAnalyticsConsent(allowed ? 'granted' : 'denied');
}

function insertTag(id: string): void {
  if (document.querySelector('script[data-brisko-ga4]')) return;
  const script = document.createElement('script');
  script.async = true;
  script.src = `https://www.googletagmanager.com/gtag/js?id=${encodeURIComponent(id)}`;
  script.setAttribute('data-brisko-ga4', 'true');
  document.head.append(script);
}

function activate(id: string): void {
  allowTag(id, true);
  insertTag(id);
  pushGtagCommand('js', new Date());
  // Turns off the tag's own page view, which would count the first page twice.
  pushGtagCommand('config', id, { send_page_view: false });
  phase = 'active';
  if (waitingPath) sendPageView(waitingPath);
  import('./webVitals')
    .then(({ startWebVitalsReporting }) => startWebVitalsReporting(sendEvent))
    .catch(() => undefined);
}

function sendEvent(name: string, parameters: object): void {
  if (hasAcceptedCookies('spa')) pushGtagCommand('event', name, parameters);
}

function sendPageView(path: string): void {
  // Checked before lastPath is set, so a view held back for lack of consent can still be sent
  // later. Repeating a path at once sends nothing, but /a, /b, /a sends three views.
  if (!hasAcceptedCookies('spa') || path === lastPath) return;
  lastPath = path;
  sendEvent('page_view', {
    page_path: path,
    page_location: window.location.href,
    page_title: document.title,
  });
}
