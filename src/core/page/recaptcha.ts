import { buildSettings } from '../buildSettings';

interface Recaptcha {
  ready: (callback: () => void) => void;
  execute: (siteKey: string, options: { action: string }) => PromiseLike<string>;
}

const NOT_LOADED = 'reCAPTCHA non caricato';
const PATIENCE_MS = 8_000;

/** Without a site key, the build has no captcha, and its forms are sent without a token. */
export const isRecaptchaConfigured = () => buildSettings.recaptchaSiteKey !== '';

function insertScript(): void {
  if (!isRecaptchaConfigured() || document.querySelector('script[data-recaptcha-v3]')) return;
  const script = document.createElement('script');
  script.async = true;
  script.src = `https://www.google.com/recaptcha/api.js?render=${encodeURIComponent(buildSettings.recaptchaSiteKey)}`;
  script.setAttribute('data-recaptcha-v3', 'true');
  document.head.append(script);
}

/** For the outer element of a public form, so that the script loads while the user fills in the form. */
export const recaptchaPreloadHandlers = { onPointerDownCapture: insertScript, onFocusCapture: insertScript };

/** Fails if the script isn't there yet or gives no answer, so that a form never waits forever. */
export function getRecaptchaToken(action: string): Promise<string> {
  insertScript();
  const { grecaptcha } = window as { grecaptcha?: Recaptcha };
  if (!grecaptcha) return Promise.reject(new Error(NOT_LOADED));
  return new Promise((resolve, reject) => {
    setTimeout(() => reject(new Error(NOT_LOADED)), PATIENCE_MS);
    new Promise<void>((ready) => grecaptcha.ready(ready))
      .then(() => grecaptcha.execute(buildSettings.recaptchaSiteKey, { action }))
      .then(resolve, reject);
  });
}
