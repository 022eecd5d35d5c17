/*
 * Turns a press of Android's back button into one step: close an overlay, let the page handle it,
 * leave the app, go back, or replace the route. Outside the phone app nothing is registered.
 */
import { useNavigate } from 'react-router';
import { currentRoutePath } from '../page/address';
import { backNavigationAction } from './appPaths';
import { isBackHandledByPage } from './backButtonOverride';
import { closeTopOverlay } from './overlayStack';
import { importPlugin, isNativeApp } from './plugins';
import { useNativeListener } from './useNativeListener';

const listenToBackButton = async (listener: (event: unknown) => void) => {
  if (!isNativeApp()) return undefined;
  const { App } = await importPlugin('app');
  return App.addListener('backButton', listener);
};

export function useAndroidBackButton(): void {
  const navigate = useNavigate();

  function onBack(): void {
    // The order matters: once an overlay has closed, the page isn't asked, so one press never does
    // both.
    if (closeTopOverlay() || isBackHandledByPage()) return;
    // The router numbers the history entries. The first one is 0, even after a redirect.
    const action = backNavigationAction(currentRoutePath(), window.history.state?.idx > 0);
    // `replace` keeps the page being left out of the history, so going back doesn't return to it.
    if (action.type === 'exit-app') void importPlugin('app').then(({ App }) => App.exitApp());
    else if (action.type === 'navigate-back') void navigate(-1);
    else void navigate(action.to, { replace: true });
  }

  useNativeListener(listenToBackButton, onBack, {
    register: '[backButton] registrazione del listener fallita:',
  });
}
