/*
 * Lays out the account page: a header that names the signed-in email address, then the settings
 * card. Without an email, that sentence is left out and the rest of the subtitle stays, so the
 * page doesn't wait for `me`.
 */
import { useAuth } from '../../core/session/staffSession';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { AccountSettingsSection } from './AccountSettingsSection';

export default function AdminAccountPage() {
  const { me } = useAuth();
  return (
    <AdminPageShell>
      <AdminPageHeader
        eyebrow="Il tuo account"
        title="Il mio account"
        subtitle={
          <p>
            {me?.email && (
              <>
                Sei entrato come <strong>{me.email}</strong>.{' '}
              </>
            )}
            Qui gestisci i tuoi consensi e puoi chiedere la cancellazione del tuo account personale.
          </p>
        }
      />
      <AccountSettingsSection />
    </AdminPageShell>
  );
}
