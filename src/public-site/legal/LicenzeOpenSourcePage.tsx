/*
 * Shows the libraries contained in the app and lets the reader search them and open each licence
 * text. The list is fetched once when the page mounts and then travels down through props. Its
 * value decides what appears: a placeholder, an alert, or the search field with its results.
 * Typing filters the loaded list again, without another request, and the matches are split into
 * two groups. The search text and the open state of each entry are kept locally, in the components
 * that use them.
 */
import { useEffect, useState } from 'react';
import { useLocation, useNavigate } from 'react-router';
import { CUSTOMER_HOME_PATH } from '../../core/native/homePaths';
import {
  filterLicenses,
  OPEN_SOURCE_LICENSES_FILE,
  parseOpenSourceLicenses,
  type OpenSourceLicenseEntry,
} from './openSourceLicenses';
import { Skeleton } from '../../ui/reading/AsyncView';
import { useStepBack } from '../../ui/useStepBack';
import '../../styles/public-site/licences.css';

export default function LicenzeOpenSourcePage() {
  const entries = useLicenses();
  const navigate = useNavigate();
  const stepBack = useStepBack();
  // React Router gives the key "default" to the location a session starts on, so there is no
  // earlier page of the app to step back to.
  const isFirstPage = useLocation().key === 'default';
  // Replacing the entry keeps the browser's back button on the home page from leading here again.
  const goBack = () => (isFirstPage ? void navigate(CUSTOMER_HOME_PATH, { replace: true }) : stepBack());

  return (
    <main className="licences">
      <header className="licences__head">
        <button type="button" className="button button--quiet" onClick={goBack}>
          ← Indietro
        </button>
        <h1>Licenze open source</h1>
      </header>
      <p className="soft small">
        Questa app è costruita anche con software open source scritto da altri. Qui sotto ci sono le librerie
        che contiene, ognuna con la sua licenza: tocca un nome per leggerne il testo.
      </p>
      {entries === undefined && <Skeleton />}
      {entries === null && (
        <p className="blank blank--failed" role="alert">
          L’elenco delle licenze non è disponibile in questa versione dell’app.
        </p>
      )}
      {entries && <SearchableLicenses entries={entries} />}
    </main>
  );
}

/** Returns undefined while loading, and null if the file is missing or invalid. The file is part of the app. */
function useLicenses() {
  // Starting without a value matters: an initial null would show the alert until the file arrives.
  const [entries, setEntries] = useState<OpenSourceLicenseEntry[] | null>();
  useEffect(() => {
    // The catch comes before the last step, so a failed request or unreadable JSON still ends in
    // setEntries(null) instead of an endless placeholder.
    void fetch(new URL(OPEN_SOURCE_LICENSES_FILE, document.baseURI))
      .then(async (answer) => (answer.ok ? parseOpenSourceLicenses(await answer.json()) : null))
      .catch(() => null)
      .then(setEntries);
  }, []);
  return entries;
}

function SearchableLicenses({ entries }: { entries: OpenSourceLicenseEntry[] }) {
  const [search, setSearch] = useState('');
  const found = filterLicenses(entries, search);
  const native = found.filter(({ tipo }) => tipo === 'nativo');
  // The parser admits two values of tipo, so each match falls into exactly one group. The count
  // covers matches: if 3 of 40 web libraries match, the title shows (3).
  const web = found.filter(({ tipo }) => tipo === 'web');
  return (
    <>
      <input
        type="search"
        className="input"
        aria-label="Cerca una libreria"
        placeholder="Cerca una libreria o una licenza…"
        autoComplete="off"
        value={search}
        onChange={({ target }) => setSearch(target.value)}
      />
      <LicenseGroup title="Componenti dell’app Android" entries={native} />
      <LicenseGroup title={`Librerie dell’interfaccia (${web.length})`} entries={web} />
      {found.length === 0 && <p className="blank">Nessuna libreria trovata per «{search}».</p>}
    </>
  );
}

function LicenseGroup({ title, entries }: { title: string; entries: OpenSourceLicenseEntry[] }) {
  if (entries.length === 0) return null;
  return (
    <section className="licences__group">
      <h2>{title}</h2>
      <ul>
        {entries.map((entry) => (
          <li key={`${entry.nome}@${entry.versione}`}>
            <OpenSourceLicenseItem entry={entry} />
          </li>
        ))}
      </ul>
    </section>
  );
}

function OpenSourceLicenseItem({ entry }: { entry: OpenSourceLicenseEntry }) {
  const { nome, versione, licenza, descrizione, url, testo } = entry;
  // Copied from the details element, which the browser opens and closes itself. The licence text
  // is mounted while open, which keeps long texts out of the page until asked for.
  const [open, setOpen] = useState(false);
  return (
    <details onToggle={({ currentTarget }) => setOpen(currentTarget.open)}>
      <summary>
        <span>
          <strong>{nome}</strong> {versione && <span className="soft xs">{versione}</span>}
        </span>
        <span className="licences__name">{licenza}</span>
      </summary>
      {open && (
        <div className="licences__body">
          {descrizione && <p>{descrizione}</p>}
          {url && <p className="soft">{url}</p>}
          {testo ? (
            <pre>{testo}</pre>
          ) : (
            <p>Il pacchetto non include un file di licenza: vale la licenza dichiarata, {licenza}.</p>
          )}
        </div>
      )}
    </details>
  );
}
