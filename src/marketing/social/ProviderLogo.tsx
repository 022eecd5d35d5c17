import { PROVIDER_NAMES, type SocialProvider } from './socialModel';

export const ProviderLogo = ({ provider, named = false }: { provider: SocialProvider; named?: boolean }) => (
  <span
    className={`social-logo social-logo--${provider.toLowerCase()}`}
    {...(named ? { role: 'img', 'aria-label': PROVIDER_NAMES[provider] } : { 'aria-hidden': true })}
  >
    {provider === 'FACEBOOK' ? 'f' : '◎'}
  </span>
);
