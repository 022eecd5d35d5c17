/*
 * Lays out the page where a restaurant sets how its site appears in search results and shared
 * links. `useSearchSettings` holds the venue, the form and the save action. `AsyncView` waits for
 * the form and hands it to `Settings`, whose sections all edit that one form until a submit saves
 * it. The visit count comes from a query of its own, so the header, the guide and the indexing
 * card don't depend on either result.
 */
import { copyToClipboard } from '../../core/page/clipboard';
import { PLATFORM_BASE_URL, publicRestaurantUrl } from '../../core/page/platformAddresses';
import { formatThousands } from '../../core/text/money';
import { toast } from '../../ui/notices';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useTodayQuery } from '../../ui/reading/useTodayQuery';
import { ExternalLink } from '../../ui/ExternalLink';
import { Form } from '../../ui/fields/Form';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import type { Restaurant } from '../../venue/restaurant';
import { SearchTextFields, ShareFields, VisibilityFields } from './SearchFields';
import { SearchTextsAi } from './SearchTextsAi';
import type { SearchForm } from './searchTexts';
import { siteVisitsQuery } from './searchTextsApi';
import { useSearchSettings, type SearchSettings } from './useSearchSettings';
import '../../styles/site/seo.css';

const GOOGLE_BUSINESS_URL = 'https://business.google.com';
const SEARCH_CONSOLE_URL = 'https://search.google.com/search-console';
const HOST = PLATFORM_BASE_URL.replace(/^\w+:\/\//, '');

/** Settings for search engines and for the preview of shared links. */
export default function SiteSeoPage() {
  const settings = useSearchSettings();
  // The query gives null if there is no count, and its data is undefined until it has loaded.
  // Merging both into undefined lets one check hide the figures, while a count of 0 is still
  // shown.
  const visits = useTodayQuery(siteVisitsQuery).data ?? undefined;
  // Undefined until the venue has been read. The header then shows a general subtitle in place of
  // the address.
  const slug = settings.venue?.slug;
  // Either false, which React renders as nothing, or the text to append to the address.
  const visited = visits !== undefined && ` · ${formatThousands(visits)} visite/mese`;

  // The render function checks `settings.venue` again because the view's query hands over just the
  // form, and `Settings` needs a venue that is certainly there.
  return (
    <AdminPageShell eventsAdmin>
      <AdminPageHeader
        eyebrow="Sito web"
        title="SEO & Visibilità"
        subtitle={
          slug ? (
            <>
              {HOST}/{slug}
              {visited}
            </>
          ) : (
            'Titolo, meta description e parole chiave per Google'
          )
        }
        marginBottom={20}
      />
      <div className="stack">
        <p className="help">
          Ottimizza come il tuo ristorante appare su Google. Compila questi campi per migliorare la visibilità
          online del tuo sito. Apri la guida qui sotto per capire cosa spetta a te oltre a questa pagina.
        </p>
        <QuickGuide />
        <AsyncView query={settings.view} what="le impostazioni SEO">
          {(form) => settings.venue && <Settings settings={settings} form={form} venue={settings.venue} />}
        </AsyncView>
        <section className="card form-section">
          <h2>🔍 Indicizzazione Google</h2>
          <p className="small">
            Incolla l'URL del tuo sito in Google Search Console e clicca "Richiedi indicizzazione" per
            accelerare la comparsa su Google.
          </p>
          <p>
            <ExternalLink href={SEARCH_CONSOLE_URL}>Richiedi indicizzazione su Google →</ExternalLink>
          </p>
        </section>
        {visits !== undefined && (
          <section className="card search-visits">
            <span aria-hidden="true">📊</span>
            <h2>Visite al tuo sito</h2>
            <p>
              <b className="num">{formatThousands(visits)}</b> nell'ultimo mese
            </p>
          </section>
        )}
      </div>
    </AdminPageShell>
  );
}

/**
 * The venue is passed on its own, although `settings` has it too, because there it may be
 * undefined.
 */
interface SettingsProps {
  settings: SearchSettings;
  form: SearchForm;
  venue: Restaurant;
}

/**
 * Every section gets the same `form`, so a drafted or typed title reaches the previews before it
 * is saved. Text edits go through `change`, but the visibility switches must use `settings.flip`:
 * it also records which switch was touched, and the save relies on that to decide which ones to
 * send. Buttons inside this form need `type="button"`, as a plain button would submit it.
 */
function Settings({ settings, form, venue }: SettingsProps) {
  const { change, busy, isSaved } = settings;
  return (
    // One form for all sections, so that its save button is also in view at the top, where the AI drafts the texts.
    <Form className="stack" onSubmit={() => void settings.save()}>
      {venue.slug && <PublicAddress address={publicRestaurantUrl(venue.slug)} />}
      <SearchTextsAi form={form} change={change} slug={venue.slug} />
      <ShareFields form={form} change={change} venue={venue} />
      <SearchTextFields form={form} change={change} />
      <VisibilityFields form={form} flip={settings.flip} venue={venue} />
      <div className="save-bar">
        {isSaved && <p role="status">✓ Salvato con successo</p>}
        <button type="submit" className="button button--main" disabled={busy}>
          {busy ? 'Salvataggio...' : 'Salva impostazioni SEO'}
        </button>
      </div>
    </Form>
  );
}

/**
 * Shows the address as text besides offering to copy it, since the error message asks the user to
 * select it by hand when copying fails.
 */
function PublicAddress({ address }: { address: string }) {
  // Waits for the result before it shows a notice, so success is not announced for a copy that
  // failed. `onClick` discards the promise with `void`.
  async function copy(): Promise<void> {
    if (await copyToClipboard(address)) toast.success('Link copiato!');
    else toast.error('Il link non è stato copiato: selezionalo e copialo a mano.');
  }
  return (
    <section className="card search-address">
      <div>
        <h2>🌐 Il tuo sito pubblico</h2>
        <p className="small">{address}</p>
      </div>
      <button type="button" className="button button--line" onClick={() => void copy()}>
        📋 Copia link
      </button>
      <ExternalLink className="button button--line" href={address}>
        ↗ Apri sito
      </ExternalLink>
    </section>
  );
}

/**
 * Static help in a native `details` element, which starts closed and needs no state. The explicit
 * `{' '}` before the link keeps a space there, because JSX drops whitespace that contains a line
 * break.
 */
const QuickGuide = () => (
  <details className="card search-guide">
    <summary>Guida rapida: cosa fare per farsi trovare (Google e oltre)</summary>
    <div className="stack small">
      <p>
        <strong>Cosa offre già questa pagina (tecnico):</strong> un indirizzo stabile, titoli e descrizioni,
        dati strutturati e una sitemap servita dalla piattaforma. Non devi installare nulla.
      </p>
      <p>
        <strong>Cosa fare tu (poche azioni, ma importanti):</strong>
      </p>
      <ol>
        <li>
          <strong>Scheda Google (Business Profile, la mappa).</strong> Crea o aggiorna il profilo, controlla
          indirizzo, orari e foto, e metti nel campo sito web il tuo indirizzo pubblico ({HOST}/…).{' '}
          <ExternalLink href={GOOGLE_BUSINESS_URL}>Apri Google Business</ExternalLink>
        </li>
        <li>
          <strong>Campi in questa sezione.</strong> Titolo e descrizione brevi, come nell'anteprima Google;
          parole chiave separate da virgole; il comune del locale, da cui viene la città nei testi generati.
          Scrivi in modo naturale, senza ripetere le stesse frasi.
        </li>
        <li>
          <strong>Usa il link pubblico ovunque abbia senso</strong>: social, banner con il QR, volantini, menu
          stampato.
        </li>
        <li>
          <strong>Tempi e aspettative.</strong> L'indicizzazione richiede giorni o settimane, e nessuno può
          garantire la prima posizione.
        </li>
      </ol>
      <p className="help">Per accelerare, vedi il suggerimento su Search Console in fondo alla pagina.</p>
    </div>
  </details>
);
