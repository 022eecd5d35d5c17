/** What a build was told about its surroundings. The values and their meaning stand in `.env`. */

export type AppFlavour = 'locale' | 'booking';

const withoutTrailingSlash = (address: string) => address.trim().replace(/\/$/, '');

/** "self" stands for wherever the page came from. */
const originOf = (address: string) =>
  address === 'self' ? window.location.origin : withoutTrailingSlash(address);

export const settings = {
  platformOrigin: withoutTrailingSlash(import.meta.env.VITE_PLATFORM_ORIGIN ?? ''),
  publicOrigin: withoutTrailingSlash(import.meta.env.VITE_PUBLIC_ORIGIN ?? ''),
  platformHosts: (import.meta.env.VITE_PLATFORM_HOSTS ?? '')
    .split(',')
    .map((host) => host.trim().toLowerCase())
    .filter(Boolean),
  testPaymentOrigin: originOf(import.meta.env.VITE_TEST_PAYMENT_ORIGIN ?? ''),
  receiptServiceTaxCode: (import.meta.env.VITE_RECEIPT_SERVICE_TAX_CODE ?? '').trim(),
  recaptchaSiteKey: (import.meta.env.VITE_RECAPTCHA_SITE_KEY ?? '').trim(),
  flavour: (import.meta.env.VITE_APP_FLAVOUR === 'locale' ? 'locale' : 'booking') as AppFlavour,
};
