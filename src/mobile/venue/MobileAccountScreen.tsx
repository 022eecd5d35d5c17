/*
 * Shows the account settings with a sign-out button below them, and puts the signed-in member's
 * email under the header title, or nothing while `me` is missing.
 */
import { useAuth } from '../../core/session/staffSession';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { useSignOut } from '../outbox/useSignOut';
import { MobileAccountSettings } from './MobileAccountSettings';

export default function MobileAccountScreen() {
  const { me } = useAuth();
  const signOut = useSignOut();
  useMobileHeader({ title: 'Il mio account', subtitle: me?.email });
  return (
    <div className="stack">
      <MobileAccountSettings />
      <MobileButton variant="secondary" block onClick={signOut}>
        Esci
      </MobileButton>
    </div>
  );
}
