import { useEffect, useRef, useState } from 'react';
import { useLocation } from 'react-router';
import { hasNoPanel } from '../community/consultants/consultantModel';
import { isNativeApp } from '../core/native/plugins';
import { useAuth } from '../core/session/staffSession';
import { MobileOutboxBanner } from '../mobile/outbox/MobileOutboxBanner';
import { startOutboxSync } from '../mobile/outbox/outbox';
import { useSignOut } from '../mobile/outbox/useSignOut';
import { DialogHost } from '../ui/dialogs/DialogHost';
import { isDialogTextUnsaved } from '../ui/dialogs/typedText';
import { useLeaveQuestion } from '../ui/forms/useLeaveQuestion';
import { isKeptTextUnsaved } from '../ui/forms/useSessionState';
import { lazyScreen } from '../ui/lazyScreen';
import { Redirect } from '../ui/Redirect';
import { followPresses } from '../ui/writing/returnFocus';

const WebFrame = lazyScreen(() => import('../admin/frame/Layout'));
const PhoneFrame = lazyScreen(() => import('../mobile/shell/MobileShell'));

/** A consultant's own area has no page for his account. */
const OPEN_WITHOUT_PANEL = /^\/admin\/(account|app)\b/;

/** In a dialog, or on a page that the member has left: the pages ask for themselves. */
const isTextUnsaved = () => isDialogTextUnsaved() || isKeptTextUnsaved();

const wantsPhoneFrame = () => isNativeApp() || window.matchMedia('(max-width: 767.98px)').matches;

/**
 * The phone app and narrow windows get the phone frame, the others the web frame, over the same addresses.
 * The choice is made on entering a page: turning the device never takes away what is being typed.
 */
export function StaffFrame() {
  const { pathname } = useLocation();
  const [choice, setChoice] = useState(() => ({ pathname, phone: wantsPhoneFrame() }));
  if (choice.pathname !== pathname) setChoice({ pathname, phone: wantsPhoneFrame() });
  useEffect(followPresses, []);
  useLeaveQuestion(isTextUnsaved);
  useOutboxSync();
  const { me } = useAuth();
  useRightsOnEachPage(pathname);
  if (hasNoPanel(me) && !OPEN_WITHOUT_PANEL.test(pathname)) return <Redirect to="/consulente" />;
  return <DialogHost>{choice.phone ? <PhoneFrame /> : <WideFrame />}</DialogHost>;
}

/** A phone on its side gets the web frame: what waits for the network is told there too. */
const WideFrame = () => <WebFrame notices={<MobileOutboxBanner />} onSignOut={useSignOut()} />;

/** A right that was given or taken elsewhere counts from the next page on. */
function useRightsOnEachPage(pathname: string): void {
  const { refreshMe } = useAuth();
  const readFor = useRef(pathname);
  useEffect(() => {
    if (readFor.current === pathname) return;
    readFor.current = pathname;
    refreshMe().catch(() => undefined);
  }, [pathname, refreshMe]);
}

/** The outbox is sent while its member is signed in, whichever frame he has at the moment. */
function useOutboxSync(): void {
  const { email, restaurantId } = useAuth().me ?? {};
  useEffect(() => {
    if (email === undefined || restaurantId === undefined) return;
    return startOutboxSync({ email, restaurantId });
  }, [email, restaurantId]);
}
