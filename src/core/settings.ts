/** What a build was told about its surroundings. The values and their meaning stand in `.env`. */

export type AppFlavour = 'locale' | 'booking';

const withoutTrailingSlash = (address: string) => address.trim().replace(/\/$/, '');

export const settings = {
  platformOrigin: withoutTrailingSlash(import.meta.env.VITE_PLATFORM_ORIGIN ?? ''),
  publicOrigin: withoutTrailingSlash(import.meta.env.VITE_PUBLIC_ORIGIN ?? ''),
  platformHosts: (import.meta.env.VITE_PLATFORM_HOSTS ?? '')
    .split(',')
    .map((host) => host.trim().toLowerCase())
    .filter(Boolean),
  flavour: (import.meta.env.VITE_APP_FLAVOUR === 'locale' ? 'locale' : 'booking') as AppFlavour,
};
