/*
 * Shows which build of the Android app is published and where to get it. Two queries feed the
 * screen: the published release, which it waits for, and the build number of the installed app,
 * which it doesn't. `Release` turns the first into a download state and picks the update view or
 * the plain download view. Both views end in `Sources`, which draws the buttons for the store and
 * the file. Advice on later updates follows from the same state.
 */
import { useQuery } from '@tanstack/react-query';
import {
  androidDownloadUrl,
  androidReleaseQuery,
  formatSizeMb,
  getInstalledBuildNumber,
  toAppDownloadState,
  type AndroidAppRelease,
  type AppDownloadState,
} from '../../core/native/mobileAppApi';
import { copyToClipboard } from '../../core/page/clipboard';
import { formatLongDateIt } from '../../core/text/dates';
import { AsyncView } from '../../ui/reading/AsyncView';
import { ExternalLink } from '../../ui/ExternalLink';
import { useTimedFlag } from '../../ui/useTimedFlag';
import { useMobileHeader } from '../mobileHeader';
import '../../styles/mobile/mobile-guide.css';

/** Offers the staff's app and its updates, both in the app itself and in a phone's browser. */
export default function MobileAppDownloadScreen() {
  const release = useQuery(androidReleaseQuery);
  // Null also stands for "not known yet" and for a failed lookup. The screen then shows the
  // published version, as it does in a browser.
  const { data: installed = null } = useQuery({
    queryKey: ['installed-build'],
    // TanStack Query treats `undefined` from a query function as an error, so a missing build
    // number becomes null.
    queryFn: async () => (await getInstalledBuildNumber()) ?? null,
    meta: { saved: false },
  });
  useMobileHeader({ title: "L'app" });
  return (
    <AsyncView query={release} what="i dati dell'app">
      {(published) => <Release release={published} installed={installed} />}
    </AsyncView>
  );
}

interface ReleaseProps {
  release: AndroidAppRelease;
  /** The build of the installed app. Null in a browser. */
  installed: number | null;
}

/**
 * The comparison with the installed build needs both a known build and an available file. If
 * either is missing, `PublishedVersion` is shown instead, which leaves out the version line when
 * there is only a store link.
 */
function Release({ release, installed }: ReleaseProps) {
  const state = toAppDownloadState(release);
  // A store link is enough to go on, even if the release itself isn't available.
  if (!release.available && !state.storeUrl) return <p>Nessuna versione pubblicata al momento.</p>;
  return (
    <div className="stack">
      <section className="card stack">
        {installed !== null && release.available ? (
          <InstalledVersion release={release} state={state} installed={installed} />
        ) : (
          <PublishedVersion release={release} state={state} />
        )}
        {state.directClosed && (
          <p className="help">
            {state.closingOn
              ? `Il file si poteva scaricare dal pannello fino al ${state.closingOn}.`
              : 'Il file non si scarica più dal pannello.'}
          </p>
        )}
      </section>
      {state.canDownload && release.sha256 && <Fingerprint sha256={release.sha256} />}
      <Updates {...state} />
    </div>
  );
}

interface VersionProps {
  release: AndroidAppRelease;
  state: AppDownloadState;
}

/**
 * Tells users of the app whether they are behind, and offers the sources only if they are.
 */
function InstalledVersion({ release, state, installed }: VersionProps & { installed: number }) {
  const { versionName, versionCode, sizeBytes } = release;
  // Build numbers are compared, not version names. With 42 published, an installed 41 gets the
  // update and 42 or 43 counts as up to date. Without a published number there is nothing to
  // compare, so no update is offered.
  if (versionCode === undefined || installed >= versionCode)
    return <p className="state state--success">Hai la versione più recente ({versionName})</p>;
  // An empty result drops the size together with its separator dot.
  const size = formatSizeMb(sizeBytes);
  return (
    <>
      <p className="state state--warning">Aggiornamento disponibile</p>
      <p>
        Stai usando una versione più vecchia di quella pubblicata (<strong>{versionName}</strong>
        {size && ` · ${size}`}).
      </p>
      <Sources
        state={state}
        store="Aggiorna dal Play Store"
        file="Scarica l'ultima versione"
        hint={
          state.storeUrl
            ? "Il file serve a chi l'aveva installata scaricandolo dal pannello."
            : 'Si installa sopra quella attuale: i dati restano dove sono, non serve disinstallare né rientrare.'
        }
      />
    </>
  );
}

function PublishedVersion({ release: { available, versionName, releasedAt }, state }: VersionProps) {
  // The date is left out, with its separator, if formatting gives nothing.
  const day = formatLongDateIt(releasedAt);
  return (
    <>
      {available && (
        <p>
          Versione pubblicata: <strong>{versionName}</strong>
          {day && ` · ${day}`}
        </p>
      )}
      <Sources state={state} store="Apri sul Play Store" file="Scarica l'app per Android" />
    </>
  );
}

interface SourcesProps {
  state: AppDownloadState;
  /**
   * The label of the store button.
   */
  store: string;
  /** The label of the download if the app isn't in the store. */
  file: string;
  /**
   * Explains the file, so it only appears together with the download link.
   */
  hint?: string;
}

/**
 * Draws up to two links. With both sources, the store gets the main button and the file a quiet
 * one with a fixed label, so `file` goes unused. With the file alone, that link becomes the large
 * main button and shows `file`. With neither, nothing is drawn.
 */
const Sources = ({ state: { storeUrl, canDownload }, store, file, hint }: SourcesProps) => (
  <>
    {storeUrl && (
      <ExternalLink className="button button--main button--block" href={storeUrl}>
        {store}
      </ExternalLink>
    )}
    {canDownload && (
      <>
        <a
          className={`button button--block ${storeUrl ? 'button--quiet' : 'button--main button--large'}`}
          href={androidDownloadUrl}
          target="_blank"
          rel="noopener"
        >
          {storeUrl ? 'Scarica il file dal pannello' : file}
        </a>
        {hint && <p className="help">{hint}</p>}
      </>
    )}
  </>
);

/**
 * Shown only while the file can be downloaded, because the checksum is that of the file.
 */
function Fingerprint({ sha256 }: { sha256: string }) {
  // The button says that the text was copied for 2000 ms, then it can be read as a copy button
  // again.
  const [isCopied, markCopied] = useTimedFlag(2000);
  // If copying fails, the button stays as it was: the fingerprint can be selected by hand.
  const copy = async () => (await copyToClipboard(sha256)) && markCopied();
  return (
    <section className="card stack">
      <h2>Impronta del file</h2>
      <p className="help">Per chi vuole verificare di aver scaricato il file giusto.</p>
      <code className="m-guide__print">{sha256}</code>
      <button type="button" className="button" onClick={() => void copy()}>
        {isCopied ? 'Copiata!' : 'Copia'}
      </button>
    </section>
  );
}

/**
 * The cases are tested in order, and the store comes first: with a store link, its advice is shown
 * whether or not the file can still be downloaded. The closing date is only added while the
 * download is open and a date is known.
 */
function Updates({ storeUrl, canDownload, directClosed, closingOn }: AppDownloadState) {
  if (storeUrl)
    return (
      <p className="small soft">
        Dal Play Store gli aggiornamenti arrivano da soli. Se l’avevi installata scaricando il file dal
        pannello, reinstallala dal Play Store per riceverli
        {canDownload && closingOn && `: il file resta scaricabile fino al ${closingOn}`}.
      </p>
    );
  // With neither store nor direct download, advice to come back here for updates would lead
  // nowhere.
  if (directClosed) return null;
  return (
    <p className="small soft">
      Senza Play Store gli aggiornamenti non arrivano da soli: torna su questa schermata ogni tanto, o aspetta
      l'avviso quando apri l'app.
    </p>
  );
}
