import { useAuth } from '../../core/session/staffSession';
import { AppToaster } from '../../ui/AppToaster';
import { Link } from '../../ui/Link';
import { AsyncView, Skeleton } from '../../ui/reading/AsyncView';
import { DialogHost } from '../../ui/dialogs/DialogHost';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { useFreshQuery } from '../../ui/reading/useFreshQuery';
import { OnboardingWizardLayout } from './OnboardingWizardLayout';
import { progressQuery, type OnboardingProgress } from '../../venue/settings/setupConversation';
import { useOnboardingWizard } from './useOnboardingWizard';
import '../../styles/onboarding/wizard.css';

const LOADING = 'Caricamento configurazione…';

/** The guided set-up of a venue. It is shown without the admin frame, and resumes at the server's current step. */
export default function OnboardingPage() {
  return (
    <DialogHost>
      <main className="wizard-page">
        <AdminPageShell eventsAdmin>
          <OnboardingPageBody />
        </AdminPageShell>
      </main>
      <AppToaster />
    </DialogHost>
  );
}

function OnboardingPageBody() {
  const { refreshMe } = useAuth();
  const progress = useFreshQuery(progressQuery);
  // Another device may have finished the set-up, so refresh the session. If that fails, use the known one.
  const session = useFreshQuery({
    queryKey: ['onboarding', 'session'],
    queryFn: () =>
      refreshMe().then(
        () => true,
        () => false,
      ),
  });
  const opened = session.lastAnswer === undefined ? undefined : progress.lastAnswer;
  return (
    <>
      <AsyncView
        query={{ data: opened, error: opened ? null : progress.error, refetch: progress.refetch }}
        what="la configurazione guidata"
        loading={LOADING}
      >
        {(record) => <Wizard opened={record} />}
      </AsyncView>
      {/* Owners land here after their first login, and there is no admin frame through which they could leave. */}
      {!opened && progress.failed && (
        <nav aria-label="Pannello">
          <Link className="button button--line" to="/admin">
            Vai al pannello →
          </Link>
        </nav>
      )}
    </>
  );
}

function Wizard({ opened }: { opened: OnboardingProgress }) {
  const wizard = useOnboardingWizard(opened);
  if (wizard.isLoadingProgress) return <Skeleton>{LOADING}</Skeleton>;
  return <OnboardingWizardLayout wizard={wizard} />;
}
