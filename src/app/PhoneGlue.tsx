import { useAndroidBackButton } from '../core/native/useAndroidBackButton';
import { useAppLinks, useDeepLinks, usePushTapNavigation } from '../core/native/useDeepLinks';
import { ritornoDaSchemaApp } from '../customer/entry/accessoGoogleApp';

/** What the phone around the app may ask of it: to go back, to open a link or a notification. */
export default function PhoneGlue() {
  useAndroidBackButton();
  usePushTapNavigation();
  useDeepLinks();
  // Here and not on the sign-in page: the phone may have closed the app while Google's page was shown.
  useAppLinks(ritornoDaSchemaApp, { replace: true });
  return null;
}
