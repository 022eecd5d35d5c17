import { useEffect } from 'react';
import { useNavigate } from 'react-router';
import { useLatestRef } from '../useLatestRef';
import { sessionStore } from '../browserStorage';
import { buildSettings } from '../buildSettings';
import { pushTapTarget, validateDeepLink } from './appPaths';
import { importPlugin, isNativeApp } from './plugins';
import { loadPushPlugin } from './push';
import { useNativeListener } from './useNativeListener';

const FOLLOWED_KEY = 'brisko:deep-link-avvio-aperto';

/** The address that launched the app is followed only once, not after each reload. */
const wasFollowed = (address: string) => sessionStore.read(FOLLOWED_KEY) === address;
const markFollowed = (address: string) => sessionStore.write(FOLLOWED_KEY, address);

async function readLaunchAddress(): Promise<string | undefined> {
  if (!isNativeApp()) return undefined;
  try {
    const { App } = await importPlugin('app');
    return (await App.getLaunchUrl())?.url;
  } catch (error) {
    console.error('[deep-link] indirizzo di avvio non letto:', error);
    return undefined;
  }
}

const listenToAppLinks = async (listener: (event: { url: string }) => void) => {
  if (!isNativeApp()) return undefined;
  const { App } = await importPlugin('app');
  return App.addListener('appUrlOpen', listener);
};

/** Follows the link that launched the app, and later ones, if `pathOf` returns a path for them. */
export function useAppLinks(pathOf: (address: string) => string | undefined, { replace = false } = {}): void {
  const navigate = useNavigate();
  const latestNavigate = useLatestRef(navigate);

  useEffect(() => {
    void readLaunchAddress().then((address) => {
      if (typeof address !== 'string' || wasFollowed(address)) return;
      const path = pathOf(address);
      if (!path) return;
      markFollowed(address);
      void latestNavigate.current(path, { replace });
    });
  }, [pathOf, replace, latestNavigate]);

  useNativeListener<{ url: string }>(
    listenToAppLinks,
    ({ url }) => {
      const path = pathOf(url);
      if (path) void navigate(path, { replace });
    },
    {
      register: '[deep-link] ascolto dei collegamenti non attivato:',
      remove: '[deep-link] rimozione del listener fallita:',
    },
  );
}

const deepLinkPath = (address: string) => validateDeepLink(address, buildSettings.flavour);

/** Opens the right screen when a link to the app is tapped on the phone. */
export const useDeepLinks = () => useAppLinks(deepLinkPath);

const listenToPushTaps = async (listener: (event: unknown) => void) =>
  (await loadPushPlugin())?.addListener('pushNotificationActionPerformed', listener);

/** Opens the screen that a tapped notification is about. */
export function usePushTapNavigation(): void {
  const navigate = useNavigate();
  useNativeListener<unknown>(
    listenToPushTaps,
    (tap) => void navigate(pushTapTarget(tap, buildSettings.flavour)),
    {
      register: '[push] ascolto del tocco sulla notifica non attivato:',
      remove: '[push] rimozione del listener fallita:',
    },
  );
}
