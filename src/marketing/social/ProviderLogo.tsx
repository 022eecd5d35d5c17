/*
 * Draws the decorative mark of a provider, hidden from screen readers, with a style class made
 * from its lower-case name.
 */
import type { SocialProvider } from './socialModel';

export const ProviderLogo = ({ provider }: { provider: SocialProvider }) => (
  <span className={`social-logo social-logo--${provider.toLowerCase()}`} aria-hidden="true">
    {provider === 'FACEBOOK' ? 'f' : '◎'}
  </span>
);
