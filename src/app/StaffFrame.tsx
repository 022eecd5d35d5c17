import { useState } from 'react';
import { useLocation } from 'react-router';
import { isNativeApp } from '../core/native/plugins';
import { lazyScreen } from '../ui/lazyScreen';

const WebFrame = lazyScreen(() => import('../admin/frame/Layout'));
const PhoneFrame = lazyScreen(() => import('../mobile/shell/MobileShell'));

const wantsPhoneFrame = () => isNativeApp() || window.matchMedia('(max-width: 767.98px)').matches;

/**
 * The phone app and narrow windows get the phone frame, the others the web frame, over the same addresses.
 * The choice is made on entering a page: turning the device never takes away what is being typed.
 */
export default function StaffFrame() {
  const { pathname } = useLocation();
  const [choice, setChoice] = useState(() => ({ pathname, phone: wantsPhoneFrame() }));
  if (choice.pathname !== pathname) setChoice({ pathname, phone: wantsPhoneFrame() });
  return choice.phone ? <PhoneFrame /> : <WebFrame />;
}
