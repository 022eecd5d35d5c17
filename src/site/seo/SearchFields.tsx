/*
 * Renders the form sections that decide how a venue looks in search results and in shared links,
 * and who can find it. The components hold no state of their own: values come from `form` or the
 * venue, and each edit is reported upwards as an object with just the changed field. Text edits go
 * through `change`, the two visibility switches through `flip`, and the municipality through a
 * hook of its own that doesn't touch the form. CountedText supplies the limits and counters for
 * the longer texts.
 */
import type { ReactNode } from 'react';
import { publicRestaurantUrl } from '../../core/page/platformAddresses';
import { Link } from '../../ui/Link';
import { CheckField, TextAreaField, TextField } from '../../ui/fields/Field';
import { ItalyMunicipalityPicker } from '../../ui/geography/ItalyMunicipalityPicker';
import { IMAGE_CROP_SPECS } from '../../ui/images/imageCropSlots';
import { ImageUploadField } from '../../ui/images/ImageUploadField';
import type { Restaurant } from '../../venue/restaurant';
import {
  OG_DESCRIPTION_MAX,
  OG_TITLE_MAX,
  resolveSharePreview,
  SEO_DESCRIPTION_MAX,
  SEO_TITLE_MAX,
  shareImageSourceNote,
  type SearchForm,
} from './searchTexts';
import { SocialSharePreview } from './SocialSharePreview';
import { useVenueMunicipality, type SearchSettings } from './useSearchSettings';

interface SearchFieldsProps {
  form: SearchForm;
  /**
   * Takes only the fields that changed, so the owner of the form has to merge them into the rest.
   */
  change: (fields: Partial<SearchForm>) => void;
}

/**
 * Two limits with different effects: `max` is enforced, while `near` only changes the look of the
 * counter and has to be lower than `max` to be of use.
 */
interface CountedTextProps {
  label: string;
  hint: ReactNode;
  placeholder: string;
  max: number;
  /** Texts longer than this may be cut off where they are shown. */
  near: number;
  /**
   * If set, the field has several lines; without it, a single one.
   */
  rows?: number;
  value: string;
  onChange: (text: string) => void;
}

/** A text field with a character count, because search engines cut off long texts. Pasted text is cut to `max`. */
function CountedText({ hint, max, near, rows, onChange, ...field }: CountedTextProps) {
  // Counts UTF-16 units, so most emojis count as two or more. `maxLength` and `slice` use the same
  // unit, which keeps the counter in step with the limit. A stored text longer than `max` is
  // passed on uncut, and the counter exceeds the limit until the next edit.
  const { length } = field.value;
  const texts = {
    ...field,
    maxLength: max,
    // Replaces the caller's handler, which was taken out of `field` above. The browser applies
    // `maxLength` only to what the user enters, so the cut here makes sure that the form never
    // receives more than `max` from this field, however the change came about.
    onChange: (text: string) => onChange(text.slice(0, max)),
    hint: (
      <>
        <span className={length > near ? 'search-fields__count--near' : undefined}>
          {length}/{max} caratteri
        </span>
        <br />
        {hint}
      </>
    ),
  };
  // `rows` goes only to the multi-line field; all other props are the same for both.
  return rows ? <TextAreaField rows={rows} {...texts} /> : <TextField {...texts} />;
}

/** Edits the preview of shared links, and shows it next to the fields. */
export function ShareFields({ form, change, venue }: SearchFieldsProps & { venue: Restaurant }) {
  // Computed from the form at each render, so the preview follows the typing before anything is
  // saved. The result is used three times: its title becomes the placeholder of an empty title
  // field, the whole object feeds the preview card, and its source selects the note below that
  // card.
  const preview = resolveSharePreview(form, venue);
  // Built from the venue's slug and not from the form, so no edit in this section changes it. The
  // help text and the preview card show the same address.
  const address = publicRestaurantUrl(venue.slug);
  // The image and both texts may stay empty, which the form stores as such: the fallbacks are
  // worked out for the preview and not written back into the fields. Otherwise a later change of
  // the SEO title would no longer reach the shared link.
  return (
    <section className="card form-section">
      <h2>🔗 Anteprima quando condividi il link</h2>
      <p className="help">
        È la scheda che compare quando qualcuno incolla il link del tuo locale su WhatsApp, Facebook o
        Telegram. <strong>Lasciare tutto vuoto è una scelta valida</strong>: in quel caso usiamo, in
        quest'ordine, la copertina della home del tuo sito, il logo del locale e infine un'immagine generica
        di Orvetta; il titolo e la descrizione ricadono su quelli SEO qui sotto. Compila solo ciò che vuoi
        diverso.
      </p>
      <p className="help">
        <strong>Vale per il link del locale</strong> ({address}) e per ogni pagina del sito che non ha una
        scelta propria. Una singola pagina può avere la sua immagine di anteprima: si imposta{' '}
        <em>dentro quella pagina</em>, in Sito web → la pagina che vuoi.
      </p>
      <div className="search-fields__share">
        <div className="stack">
          <ImageUploadField
            label="Immagine dell'anteprima (1200×630)"
            hint="Orizzontale, 1200×630 px. Metti il soggetto al centro: WhatsApp e Facebook ritagliano i bordi. Evita testo piccolo, sui telefoni non si legge."
            cropSpec={IMAGE_CROP_SPECS.ogShare}
            value={form.ogImageUrl}
            onChange={(ogImageUrl) => change({ ogImageUrl })}
          />
          <CountedText
            label="Titolo dell'anteprima"
            max={OG_TITLE_MAX}
            near={110}
            placeholder={
              preview.title
                ? `Vuoto = «${preview.title}»`
                : 'Es. Pizzeria Mario — prenota il tavolo in due tocchi'
            }
            hint="Se lo lasci vuoto vale il titolo SEO, e se manca anche quello il nome del locale."
            value={form.ogTitle}
            onChange={(ogTitle) => change({ ogTitle })}
          />
          <CountedText
            label="Descrizione dell'anteprima"
            rows={3}
            max={OG_DESCRIPTION_MAX}
            near={280}
            placeholder="Es. Menu, prenotazioni e ordini dal tavolo. Aperti a pranzo e cena in centro a Roma."
            hint="Vuota = vale la meta description; senza nemmeno quella, la descrizione del locale. WhatsApp ne mostra circa i primi 120 caratteri."
            value={form.ogDescription}
            onChange={(ogDescription) => change({ ogDescription })}
          />
        </div>
        <div className="stack">
          <h3 className="field__label">Come apparirà il link della home</h3>
          <SocialSharePreview {...preview} address={address} />
          <p className="help">{shareImageSourceNote[preview.source]}</p>
        </div>
      </div>
    </section>
  );
}

/**
 * The counters change their look only above `near`: a title of 55 characters is still normal, one
 * of 56 is marked, and likewise 150 and 151 for the description. Keywords are one string separated
 * by commas and have neither a counter nor a limit here.
 */
export const SearchTextFields = ({ form, change }: SearchFieldsProps) => (
  <section className="card form-section">
    <h2>Cosa legge chi cerca</h2>
    <CountedText
      label="Titolo SEO"
      max={SEO_TITLE_MAX}
      near={55}
      placeholder="Es. Pizzeria Mario — Menu digitale e ordini dal tavolo"
      hint="Vale su tutte le pagine del sito: da solo sulla home, sulle altre come «Titolo — Nome pagina» (così ogni pagina resta distinguibile su Google)."
      value={form.seoTitle}
      onChange={(seoTitle) => change({ seoTitle })}
    />
    <CountedText
      label="Meta description"
      rows={3}
      max={SEO_DESCRIPTION_MAX}
      near={150}
      placeholder="Es. Ordina dal tavolo con QR code alla Pizzeria Mario. Menu digitale sempre aggiornato, nessuna app richiesta."
      hint="Vale sulla home e sulla pagina Menu. Le altre pagine (Chi siamo, Contatti, Prenotazioni…) generano da sole una descrizione col nome del locale e la città: una description identica ovunque sarebbe un duplicato per Google."
      value={form.seoDescription}
      onChange={(seoDescription) => change({ seoDescription })}
    />
    <TextField
      label="Parole chiave"
      placeholder="Es. pizzeria, menu digitale, ordini dal tavolo, Roma"
      hint="Separa le parole chiave con una virgola"
      value={form.seoKeywords}
      onChange={(seoKeywords) => change({ seoKeywords })}
    />
  </section>
);

/** Sets where the venue is, and who can find it. */
export function VisibilityFields({
  form,
  flip,
  venue,
}: Pick<SearchSettings, 'flip'> & { form: SearchForm; venue: Restaurant }) {
  // Turns a missing id into null, so the hook and the picker both get one value for "no
  // municipality".
  const municipalityId = venue.geoMunicipalityId ?? null;
  // The municipality belongs to the venue's record, not to the form, so choosing one saves it at
  // once through `run`. The picker is disabled while `busy` is set, which keeps a second choice
  // from starting during the first save.
  const municipality = useVenueMunicipality(municipalityId);
  // The city is shown from the venue and can't be edited, hence the empty handler; a missing city
  // becomes '' so that the field always has a string. It changes only when the venue passed in
  // changes, after a municipality is saved. The two switches are independent fields: each passes
  // only its own name to `flip`, so turning one on never turns the other off here.
  return (
    <section className="card form-section">
      <h2>Dove e da chi ti fai trovare</h2>
      <ItalyMunicipalityPicker
        valueId={municipalityId}
        hint="Si salva subito, senza «Salva». Anche solo cambiando regione o provincia, comune e città si svuotano finché non scegli un nuovo comune."
        disabled={municipality.busy}
        onChange={(id) => void municipality.run(id)}
      />
      <TextField
        label="Città (dal comune impostato qui sopra)"
        readOnly
        placeholder="Scegli il comune qui sopra: la città si compila da sola"
        hint="In sola lettura: deriva dal comune scelto qui sopra (lo stesso del Profilo), ed è lì che si cambia. È la città usata nei titoli e nelle descrizioni generate per Google."
        value={venue.city ?? ''}
        onChange={() => undefined}
      />
      <CheckField
        label="Rendi trovabile il locale (ricerca interna e Google)"
        hint={
          <>
            Se attivo, il locale compare nelle ricerche pubbliche della piattaforma (
            <em>/cerca-ristoranti</em>, e, per hotel e lidi, le rispettive directory){' '}
            <strong>ed entra nella sitemap che segnaliamo a Google</strong>: da spento il tuo sito resta
            raggiungibile solo da chi ne conosce già l'indirizzo. È la stessa spunta che trovi{' '}
            <Link to="/admin/profile" target="_blank">
              nel Profilo
            </Link>
            .
          </>
        }
        checked={form.searchable}
        onChange={(searchable) => flip({ searchable })}
      />
      <CheckField
        label="Escludi il sito dai motori di ricerca (Google)"
        hint={
          <>
            ⚠️ Se attivo, ogni pagina del tuo sito chiede a Google di non indicizzarla e il sito esce dalla
            sitemap: nel giro di giorni o settimane <strong>sparisce dai risultati di ricerca</strong>. È
            diverso dalla spunta qui sopra, che governa anche la directory interna della piattaforma.
          </>
        }
        checked={form.searchEngineNoindex}
        onChange={(searchEngineNoindex) => flip({ searchEngineNoindex })}
      />
    </section>
  );
}
