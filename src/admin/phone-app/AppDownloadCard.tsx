/*
 * Shows a folded card with the links for getting the phone app, or nothing if there is no source
 * for it. The release is read through a shared query and reduced to a state that says whether a
 * store link exists, whether the file can be downloaded and when direct downloads end. The parts
 * of the card depend on these values one by one, so it works with the store, the file or both.
 */
import { useQuery } from '@tanstack/react-query';
import {
  androidDownloadUrl,
  androidReleaseQuery,
  APP_FILE_NAME,
  formatSizeMb,
  toAppDownloadState,
} from '../../core/native/mobileAppApi';
import { formatLongDateIt } from '../../core/text/dates';
import { ExternalLink } from '../../ui/ExternalLink';
import { Link } from '../../ui/Link';
import { AwaitedNotice } from '../../ui/reading/AwaitedNotice';
import { AppFingerprint } from './AppFingerprint';
import '../../styles/admin/app-download.css';
import '../../styles/ui/admin-page.css';

/** Offers the phone app for staff, from every source that has it. Collapsed, because the dashboard is about today. */
export function AppDownloadCard() {
  const { data: release, isPending } = useQuery(androidReleaseQuery);
  // Runs before the checks below, so it has to accept an undefined release, as it is while the
  // query is pending or after it has failed.
  const { storeUrl, canDownload, directClosed, closingOn } = toAppDownloadState(release);
  if (isPending) return <AwaitedNotice />;
  // A failed read ends here, too: the release is undefined then, and the card disappears without
  // an error message. The download page is where a failure is reported.
  if (!release || !(canDownload || storeUrl)) return null;

  // Each of these details may be missing. The version, the size, the fingerprint and the date are
  // left out of the card then, and the file name falls back to APP_FILE_NAME.
  const { versionName, sha256, fileName } = release;
  const size = formatSizeMb(release.sizeBytes);
  // Shown only next to the download link, since it describes the file offered here and not the
  // version in the store.
  const publishedOn = formatLongDateIt(release.releasedAt);
  return (
    <details className="folding-card app-card">
      <summary>
        <h2>📱 L'app per il telefono</h2>
        {versionName && (
          <span className="state">
            Versione {versionName}
            {size && ` · ${size}`}
          </span>
        )}
      </summary>
      <div className="stack">
        <p className="help">
          Ordini, cassa e prenotazioni dal telefono.{' '}
          {storeUrl
            ? 'Si installa dal Play Store: da lì gli aggiornamenti arrivano da soli. Senza un account del tuo locale non mostra nulla.'
            : 'Si scarica da qui, dal tuo pannello: non è sul Play Store, e senza un account del tuo locale non mostra nulla.'}
        </p>
        <div className="app-card__actions">
          {storeUrl && (
            <ExternalLink className="button button--line button--small" href={storeUrl}>
              ▶️ Apri sul Play Store
            </ExternalLink>
          )}
          {canDownload && (
            <a
              className={`button button--small ${storeUrl ? 'button--quiet' : 'button--line'}`}
              href={androidDownloadUrl}
              download={fileName ?? APP_FILE_NAME}
            >
              ⬇️ Scarica l'app per Android
            </a>
          )}
          <Link className="button button--quiet button--small" to="/admin/app">
            Come si installa, passo per passo →
          </Link>
        </div>
        {storeUrl && closingOn && <ClosingNote open={!directClosed} closingOn={closingOn} />}
        {canDownload && sha256 && (
          <div>
            <p className="soft">Impronta del file (SHA-256)</p>
            <AppFingerprint sha256={sha256} />
          </div>
        )}
        {canDownload && (
          <p className="help">
            Quando apri il file, Android ti avvisa che non arriva dal Play Store: è normale, e nella guida
            trovi cosa toccare e perché quell'avviso compare.
            {publishedOn && ` Versione pubblicata il ${publishedOn}.`}
          </p>
        )}
      </div>
    </details>
  );
}

/**
 * Rendered only if there is a store link and a closing date, because both texts send the reader to
 * the Play Store. While direct downloads are open, the date is announced as a deadline; afterwards
 * the same date is told in the past tense.
 */
const ClosingNote = ({ open, closingOn }: { open: boolean; closingOn: string }) =>
  open ? (
    <p>
      Il download diretto da questa pagina resta attivo fino al <strong>{closingOn}</strong>: dopo quella data
      l'app si installa e si aggiorna solo dal Play Store.
    </p>
  ) : (
    <p>
      Il download diretto da questa pagina è rimasto attivo fino al <strong>{closingOn}</strong>: ora l'app si
      installa e si aggiorna dal Play Store.
    </p>
  );
