/*
 * Renders the cards that tell staff where the app comes from, who can install it and how it is
 * updated. The cards that depend on the release take a download state worked out elsewhere and
 * only branch on it, without comparing dates themselves. The store card and the file card share
 * the download link and the note about a closed download, so both give the same target and the
 * same words. Nothing here keeps state or sends a request: the browser fetches the file when the
 * link is followed.
 */
import type { ReactNode } from 'react';
import {
  androidDownloadUrl,
  APP_FILE_NAME,
  formatSizeMb,
  type AndroidAppRelease,
  type AppDownloadState,
} from '../../core/native/mobileAppApi';
import { formatLongDateIt } from '../../core/text/dates';
import { ExternalLink } from '../../ui/ExternalLink';

/** The sources of the app: the store, the admin panel, or both for a while. */
interface SourceProps {
  /**
   * May be undefined, so the cards read it with `?.` and then use the default file name or leave
   * the missing detail out.
   */
  release: AndroidAppRelease | undefined;
  /**
   * `closingOn` goes into the sentences as it is, so it has to arrive as a readable date. When it
   * is falsy, the wording without a date is used.
   */
  state: AppDownloadState;
}

/**
 * `storeUrl` is a separate, required prop, although `AppUpdates` reads one from `state`: a caller
 * must already have a store address to render this card, so the main button has a target.
 */
export function AppInStore({ storeUrl, release, state }: SourceProps & { storeUrl: string }) {
  // The two flags are tested separately below. With neither, the card offers only the store;
  // `canDownload` adds the link to the file, and `directClosed` adds the note that this download
  // has ended.
  const { canDownload, directClosed, closingOn } = state;
  return (
    <section className="card">
      <h2>Dove si installa</h2>
      <p>
        Si chiama <strong>Orvetta Admin Panel</strong> e si installa dal Play Store, come qualunque altra app:
        da lì gli aggiornamenti arrivano da soli. Senza un account del tuo locale non mostra nulla.
      </p>
      <ExternalLink className="button button--main" href={storeUrl}>
        ⬇️ Scarica da Google Play
      </ExternalLink>
      {canDownload && (
        <>
          <p className="soft">
            {closingOn ? (
              <>
                Il file si scarica ancora anche da questa pagina, fino al <strong>{closingOn}</strong>: dopo
                quella data l'app si installa e si aggiorna solo dal Play Store.
              </>
            ) : (
              "Il file si scarica ancora anche da questa pagina, per chi l'aveva installata così."
            )}
          </p>
          <FileLink release={release} quiet>
            ⬇️ Scarica il file per Android{release?.versionName && ` (versione ${release.versionName})`}
          </FileLink>
        </>
      )}
      {directClosed && (
        <p className="soft">
          <DirectDownloadClosedNote closingOn={closingOn} /> Ora l'app si installa e si aggiorna dal Play
          Store.
        </p>
      )}
    </section>
  );
}

/**
 * The message that the app isn't available yet needs three conditions. Without the test on
 * `loading` it would appear before the release is known, and without the one on `directClosed` a
 * download that has ended would read as one that has yet to begin.
 */
export function AppFile({ release, state, loading }: SourceProps & { loading: boolean }) {
  const { canDownload, directClosed, closingOn } = state;
  // A missing size or date takes its separator away with it: version 2.4.0 with neither value
  // reads just "Versione 2.4.0".
  const size = formatSizeMb(release?.sizeBytes);
  const publishedOn = formatLongDateIt(release?.releasedAt);
  return (
    <section className="card">
      <h2>Il file</h2>
      {loading && <p role="status">Un momento…</p>}
      {!loading && !canDownload && !directClosed && (
        <p>
          L'app non è ancora disponibile. Quando pubblicheremo la prima versione la troverai qui, e te lo
          diremo anche dalla panoramica del pannello.
        </p>
      )}
      {directClosed && (
        <p>
          <DirectDownloadClosedNote closingOn={closingOn} />
        </p>
      )}
      {canDownload && (
        <>
          <p>
            Versione <strong>{release?.versionName}</strong>
            {size && ` · ${size}`}
            {publishedOn && ` · pubblicata il ${publishedOn}`}
          </p>
          <FileLink release={release}>⬇️ Scarica l'app per Android</FileLink>
          <p className="soft">
            Il file si chiama <code>{release?.fileName ?? APP_FILE_NAME}</code>. Se lo scarichi dal computer,
            passalo al telefono come faresti con una foto: via cavo, o mandandotelo per email.
          </p>
        </>
      )}
    </section>
  );
}

interface FileLinkProps {
  release: AndroidAppRelease | undefined;
  /**
   * Gives the link the `button--line` class instead of `button--main`, so that it doesn't compete
   * with the store button in the same card.
   */
  quiet?: boolean;
  children: ReactNode;
}

/**
 * The address doesn't depend on the release, which only supplies the file name. `download` merely
 * suggests that name: one sent by the server in `Content-Disposition` takes precedence.
 */
const FileLink = ({ release, quiet = false, children }: FileLinkProps) => (
  <a
    className={`button ${quiet ? 'button--line' : 'button--main'}`}
    href={androidDownloadUrl}
    download={release?.fileName ?? APP_FILE_NAME}
  >
    {children}
  </a>
);

/**
 * Returns bare text without a paragraph, because `AppInStore` continues the same paragraph after
 * it, while `AppFile` gives it one of its own.
 */
const DirectDownloadClosedNote = ({ closingOn }: { closingOn: string }) =>
  closingOn ? (
    <>
      Il file si poteva scaricare da questa pagina fino al <strong>{closingOn}</strong>.
    </>
  ) : (
    'Il file non si scarica più da questa pagina.'
  );

/**
 * This text assumes that the app is in the store, while `WhyFromHere` explains why it isn't taken
 * from there. They contradict each other if shown together.
 */
export const WhoMayInstall = () => (
  <section className="card">
    <h2>Chi può installarla</h2>
    <p>
      Dal Play Store la scarica chiunque, ma serve solo a chi lavora in un locale registrato: senza il suo
      account l'app si apre e non mostra nulla.
    </p>
  </section>
);

/**
 * The refusal promised in the text isn't made by this code: `FileLink` is a plain link, so the
 * answer depends on the server behind `androidDownloadUrl`.
 */
export const WhyFromHere = () => (
  <section className="card">
    <h2>Perché si scarica da qui e non dal Play Store</h2>
    <p>
      L'app serve solo a chi gestisce un locale sulla piattaforma. Per questo il file si prende dal pannello,
      dopo l'accesso, e non da uno store aperto a tutti.
    </p>
    <p>Non c'è un link pubblico da far girare: a chi non ha un account del locale il file viene rifiutato.</p>
  </section>
);

/**
 * `storeUrl` alone picks the branch, because the advice is opposite: with a store, whoever used
 * the file must reinstall from there; without one, a new file goes over the old. The end date
 * appears only while the download is open and has one.
 */
export function AppUpdates({ state: { storeUrl, canDownload, closingOn } }: Pick<SourceProps, 'state'>) {
  return (
    <section className="card">
      <h2>Gli aggiornamenti</h2>
      {storeUrl ? (
        <p>
          Dal Play Store arrivano da soli. Se hai installato l'app con il file di questa pagina, lo store non
          la aggiorna: reinstallala da lì.
          {canDownload && closingOn && (
            <>
              {' '}
              Il file resta scaricabile da qui fino al <strong>{closingOn}</strong>.
            </>
          )}
        </p>
      ) : (
        <>
          <p>
            Fuori dallo store il telefono non cerca da solo le versioni nuove. Lo fa l'app: ogni volta che si
            apre controlla l'ultima pubblicata e, se è rimasta indietro, te lo dice e ti porta qui. Il file
            nuovo si installa sopra quello vecchio: dati e accesso restano.
          </p>
          <p className="soft">In questa pagina c'è sempre l'ultima versione.</p>
        </>
      )}
    </section>
  );
}
