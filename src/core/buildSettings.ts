/** The settings of this build. `.env` explains them. */

export type AppFlavour = 'locale' | 'booking';

const withoutTrailingSlash = (address: string) => address.trim().replace(/\/$/, '');

/** Resolves "self" to the page's own origin. In the stand-in server, which has no page, that is empty. */
const originOf = (address: string) =>
  address === 'self' ? (globalThis.location?.origin ?? '') : withoutTrailingSlash(address);

/** The stand-in server uses some of the client's code without a build, so all settings are empty there. */
const env: Partial<ImportMetaEnv> = import.meta.env ?? {};

export const buildSettings = {
  platformOrigin: withoutTrailingSlash(env.VITE_PLATFORM_ORIGIN ?? ''),
  publicOrigin: withoutTrailingSlash(env.VITE_PUBLIC_ORIGIN ?? ''),
  platformHosts: (env.VITE_PLATFORM_HOSTS ?? '')
    .split(',')
    .map((host) => host.trim().toLowerCase())
    .filter(Boolean),
  testPaymentOrigin: originOf(env.VITE_TEST_PAYMENT_ORIGIN ?? ''),
  receiptServiceTaxCode: (env.VITE_RECEIPT_SERVICE_TAX_CODE ?? '').trim(),
  paymentService: {
    intro: (env.VITE_PAYMENT_SERVICE_INTRO ?? '').trim(),
    terms: (env.VITE_PAYMENT_SERVICE_TERMS ?? '').trim(),
    privacy: (env.VITE_PAYMENT_SERVICE_PRIVACY ?? '').trim(),
  },
  receiptService: {
    site: (env.VITE_RECEIPT_SERVICE_SITE ?? '').trim(),
    privacy: (env.VITE_RECEIPT_SERVICE_PRIVACY ?? '').trim(),
  },
  recaptchaSiteKey: (env.VITE_RECAPTCHA_SITE_KEY ?? '').trim(),
  flavour: (env.VITE_APP_FLAVOUR === 'locale' ? 'locale' : 'booking') as AppFlavour,
};
