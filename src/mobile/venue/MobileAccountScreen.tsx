import { useAuth } from '../../core/session/staffSession';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { MobileAccountSettings } from './MobileAccountSettings';

export default function MobileAccountScreen() {
  const { me, logout } = useAuth();
  useMobileHeader({ title: 'Il mio account', subtitle: me?.email });
  return (
    <div className="stack">
      <MobileAccountSettings />
      <MobileButton variant="secondary" block onClick={logout}>
        Esci
      </MobileButton>
    </div>
  );
}
