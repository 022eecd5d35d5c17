/** What a build knows about its surroundings. The values and their meaning stand in `.env`. */

export type AppFlavour = 'locale' | 'booking';

const withoutTrailingSlash = (address: string) => address.trim().replace(/\/$/, '');

/** "self" stands for wherever the page came from. The stand-in for the server has no page. */
const originOf = (address: string) =>
  address === 'self' ? (globalThis.location?.origin ?? '') : withoutTrailingSlash(address);

/** The stand-in for the server reads some of the client's rules without a build: there all of them are empty. */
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
