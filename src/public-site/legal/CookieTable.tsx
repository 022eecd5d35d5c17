/*
 * Renders the policy's cookie list as a table from constant rows. The consent keys and their
 * lifetime come from cookiePolicy, the other cells are literals.
 */
import {
  COOKIE_CONSENT_MAX_AGE_DAYS,
  PLATFORM_CONSENT_KEY,
  SITE_CONSENT_KEY,
} from '../../core/page/cookiePolicy';

const CHOICE_LASTS = `${COOKIE_CONSENT_MAX_AGE_DAYS} giorni`;
const ANALYTICS = 'Analitico (Google Analytics 4, previo consenso)';
const MAP = 'Terza parte / funzionalità mappa';

const COLUMNS = ['Cookie', 'Tipo', 'Durata', 'Scopo'];
/**
 * Cells match COLUMNS by position, and the compiler doesn't check their number: a missing cell
 * would shift the later ones to the left. The first cell is the row's React key, so it must be
 * unique.
 */
const COOKIES = [
  ['accessToken', 'Tecnico necessario', '15 minuti', 'Autenticazione utente'],
  ['refreshToken', 'Tecnico necessario', '7 giorni', 'Rinnovo sessione'],
  [PLATFORM_CONSENT_KEY, 'Preferenza', CHOICE_LASTS, 'Consenso cookie sulle pagine di Orvetta'],
  [SITE_CONSENT_KEY, 'Preferenza', CHOICE_LASTS, 'Consenso cookie sui siti dei ristoranti'],
  ['_ga', ANALYTICS, '2 anni', 'Distinguere le visite per contarle'],
  ['_ga_<ID>', ANALYTICS, '2 anni', 'Stato della sessione di misurazione'],
  [
    'Google Maps (contenuto incorporato)',
    MAP,
    'Secondo policy Google',
    'Visualizzazione sede sul sito del ristorante',
  ],
  [
    'OpenStreetMap (contenuto incorporato)',
    MAP,
    'Secondo policy OpenStreetMap Foundation',
    'Visualizzazione sede sul sito del ristorante e luogo degli eventi',
  ],
];

/**
 * Each cell's text is also its key, so no row may contain the same text twice. Two equal cells,
 * such as a type and a purpose with the same wording, would give React duplicate keys.
 */
export function CookieTable() {
  return (
    // The table scrolls sideways, so it must be reachable by keyboard.
    // oxlint-disable-next-line jsx-a11y/no-noninteractive-tabindex
    <div className="legal-table-scroll" role="group" aria-label="Tabella dei cookie" tabIndex={0}>
      <table className="cookie-table">
        <thead>
          <tr>
            {COLUMNS.map((column) => (
              <th key={column} scope="col">
                {column}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {COOKIES.map((cells) => (
            <tr key={cells[0]}>
              {cells.map((cell) => (
                <td key={cell}>{cell}</td>
              ))}
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  );
}
