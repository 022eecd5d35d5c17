/*
 * Turns a known link text into a link to another company's policy or help page. The given name is
 * both the key looked up in the table and the text the reader sees.
 */
import { ExternalLink } from '../../ui/ExternalLink';

/** URLs of other companies' policies and help pages, by link text. */
const ADDRESSES = {
  'Privacy Stripe': 'https://stripe.com/it/privacy',
  'Privacy Policy Stripe': 'https://stripe.com/it/privacy',
  'DPA Stripe': 'https://stripe.com/it/legal/dpa',
  'Privacy Google': 'https://policies.google.com/privacy?hl=it',
  'Cookie Google': 'https://policies.google.com/technologies/cookies?hl=it',
  'Privacy OpenStreetMap Foundation': 'https://osmfoundation.org/wiki/Privacy_Policy',
  'Privacy Policy OpenAI': 'https://openai.com/policies/privacy-policy',
  'openai.com/policies/data-processing-addendum': 'https://openai.com/policies/data-processing-addendum',
  'Privacy Sentry': 'https://sentry.io/privacy/',
  'DPA Sentry': 'https://sentry.io/legal/dpa/',
  'Privacy Brevo': 'https://www.brevo.com/it/legal/privacypolicy/',
  'dataprivacyframework.gov': 'https://www.dataprivacyframework.gov/',
  'Google Chrome': 'https://support.google.com/chrome/answer/95647?hl=it',
  'Mozilla Firefox': 'https://support.mozilla.org/it/kb/Gestione%20dei%20cookie',
  Safari: 'https://support.apple.com/it-it/guide/safari/sfri11471/mac',
  'Microsoft Edge': 'https://support.microsoft.com/it-it/microsoft-edge',
};

/**
 * The key type makes an unlisted name a compile error, so renaming a key means changing its
 * callers too. Two keys may share one address when sentences need different wording, as the first
 * two do.
 */
export const OutsideDocument = ({ name }: { name: keyof typeof ADDRESSES }) => (
  <ExternalLink href={ADDRESSES[name]}>{name}</ExternalLink>
);
