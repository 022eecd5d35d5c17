import { useAndroidBackButton } from '../core/native/useAndroidBackButton';
import { useDeepLinks, usePushTapNavigation } from '../core/native/useDeepLinks';

/** What the phone around the app may ask of it: to go back, to open a link or a notification. */
export default function PhoneGlue() {
  useAndroidBackButton();
  usePushTapNavigation();
  useDeepLinks();
  return null;
}
