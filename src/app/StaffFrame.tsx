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

/** Staff pages that consultants use as well, because their own area doesn't have them. */
const OPEN_WITHOUT_PANEL = /^\/admin\/(account|app)\b/;

/** Covers dialogs and pages that the member has left. An open page warns about its own text. */
const isTextUnsaved = () => isDialogTextUnsaved() || isKeptTextUnsaved();

const wantsPhoneFrame = () => isNativeApp() || window.matchMedia('(max-width: 767.98px)').matches;

/**
 * Shows the phone frame in the phone app and in narrow windows, and the web frame elsewhere, with the same URLs. The
 * choice is only made when a page opens, so that turning the device never discards typed text.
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

/** A phone in landscape gets the web frame, so this has to report pending steps, too. */
const WideFrame = () => <WebFrame notices={<MobileOutboxBanner />} onSignOut={useSignOut()} />;

/** Refreshes the member's rights on every page change, because they may have been changed elsewhere. */
function useRightsOnEachPage(pathname: string): void {
  const { refreshMe } = useAuth();
  const readFor = useRef(pathname);
  useEffect(() => {
    if (readFor.current === pathname) return;
    readFor.current = pathname;
    refreshMe().catch(() => undefined);
  }, [pathname, refreshMe]);
}

/** Sends the outbox while its member is signed in, in either frame. */
function useOutboxSync(): void {
  const { email, restaurantId } = useAuth().me ?? {};
  useEffect(() => {
    if (email === undefined || restaurantId === undefined) return;
    return startOutboxSync({ email, restaurantId });
  }, [email, restaurantId]);
}
