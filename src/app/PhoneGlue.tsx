import { useAndroidBackButton } from '../core/native/useAndroidBackButton';
import { useAppLinks, useDeepLinks, usePushTapNavigation } from '../core/native/useDeepLinks';
import { ritornoDaSchemaApp } from '../customer/entry/accessoGoogleApp';

/** Handles the phone's back button, links and notifications. */
export default function PhoneGlue() {
  useAndroidBackButton();
  usePushTapNavigation();
  useDeepLinks();
  // Not on the sign-in page, because the phone may have closed the app while Google's page was open.
  useAppLinks(ritornoDaSchemaApp, { replace: true });
  return null;
}
