/** What a build was told about its surroundings. The values and their meaning stand in `.env`. */

export type AppFlavour = 'locale' | 'booking';

const withoutTrailingSlash = (address: string) => address.trim().replace(/\/$/, '');

/** "self" stands for wherever the page came from. The stand-in for the server has no page. */
const originOf = (address: string) =>
  address === 'self' ? (globalThis.location?.origin ?? '') : withoutTrailingSlash(address);

/** The stand-in for the server reads some of the client's rules without a build: there nothing was told. */
const told: Partial<ImportMetaEnv> = import.meta.env ?? {};

export const buildSettings = {
  platformOrigin: withoutTrailingSlash(told.VITE_PLATFORM_ORIGIN ?? ''),
  publicOrigin: withoutTrailingSlash(told.VITE_PUBLIC_ORIGIN ?? ''),
  platformHosts: (told.VITE_PLATFORM_HOSTS ?? '')
    .split(',')
    .map((host) => host.trim().toLowerCase())
    .filter(Boolean),
  testPaymentOrigin: originOf(told.VITE_TEST_PAYMENT_ORIGIN ?? ''),
  receiptServiceTaxCode: (told.VITE_RECEIPT_SERVICE_TAX_CODE ?? '').trim(),
  paymentService: {
    intro: (told.VITE_PAYMENT_SERVICE_INTRO ?? '').trim(),
    terms: (told.VITE_PAYMENT_SERVICE_TERMS ?? '').trim(),
    privacy: (told.VITE_PAYMENT_SERVICE_PRIVACY ?? '').trim(),
  },
  receiptService: {
    site: (told.VITE_RECEIPT_SERVICE_SITE ?? '').trim(),
    privacy: (told.VITE_RECEIPT_SERVICE_PRIVACY ?? '').trim(),
  },
  recaptchaSiteKey: (told.VITE_RECAPTCHA_SITE_KEY ?? '').trim(),
  flavour: (told.VITE_APP_FLAVOUR === 'locale' ? 'locale' : 'booking') as AppFlavour,
};
