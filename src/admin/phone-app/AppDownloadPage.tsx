/*
 * Reads the release, derives from it which sources are open, and picks the boxes of the page
 * accordingly. The store takes precedence over the file as the main box, and the remaining boxes
 * follow from the store link, the download and whether direct downloads have closed.
 */
import { useQuery } from '@tanstack/react-query';
import { androidReleaseQuery, toAppDownloadState } from '../../core/native/mobileAppApi';
import { AsyncView, StaleNotice } from '../../ui/reading/AsyncView';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { AppFileCheck } from './AppFileCheck';
import { AndroidWarning, InstallSteps } from './AppInstallGuide';
import { AppFile, AppInStore, AppUpdates, WhoMayInstall, WhyFromHere } from './AppSources';
import '../../styles/admin/app-download.css';

/** Explains where to get the phone app, how to install it, and how to check that the file is the right one. */
export default function AppDownloadPage() {
  const query = useQuery(androidReleaseQuery);
  // A loading error means that there is no data at all, so an error view replaces the main box.
  // After a refetch error the older data is still there: the page stays, with a notice above it.
  const { data: release, isPending, isLoadingError, isRefetchError, refetch } = query;
  const state = toAppDownloadState(release);
  const { storeUrl, canDownload, directClosed } = state;
  // The guide also appears before a file is published, when there is neither a download nor a
  // store link and nothing has closed. With a store link alone it is left out, as its steps are
  // about installing the file.
  const showsGuide = canDownload || (!storeUrl && !directClosed);

  return (
    <AdminPageShell>
      <AdminPageHeader
        eyebrow="App per il telefono"
        title="Scarica l'app"
        subtitle="Il pannello in tasca: ordini, cassa e prenotazioni dal telefono."
      />
      <div className="app-page">
        {isRefetchError && <StaleNotice what="i dati dell'app" onRetry={() => void refetch()} />}
        {storeUrl ? (
          <AppInStore storeUrl={storeUrl} release={release} state={state} />
        ) : isLoadingError ? (
          <AsyncView query={query} what="i dati dell'app">
            {() => null}
          </AsyncView>
        ) : (
          <AppFile release={release} state={state} loading={isPending} />
        )}
        {storeUrl && <WhoMayInstall />}
        {!storeUrl && !directClosed && <WhyFromHere />}
        {showsGuide && <AndroidWarning alsoInStore={Boolean(storeUrl)} />}
        {showsGuide && <InstallSteps />}
        {canDownload && release?.sha256 && <AppFileCheck release={release} sha256={release.sha256} />}
        {(storeUrl || !directClosed) && <AppUpdates state={state} />}
      </div>
    </AdminPageShell>
  );
}
