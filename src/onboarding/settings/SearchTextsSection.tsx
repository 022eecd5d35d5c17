/*
 * Shows the three search texts as editable fields, with a button that has the AI fill them in and
 * a preview of the result. The form is the only source of the values: typing sends one field
 * through `change`, and the AI's texts arrive the same way, so fields, counters and preview stay
 * in step. The component keeps no state of its own.
 */
import { publicRestaurantUrl } from '../../core/page/platformAddresses';
import { SEO_DESCRIPTION_MAX, SEO_TITLE_MAX } from '../../site/seo/searchTexts';
import { ExternalLink } from '../../ui/ExternalLink';
import { FailureLine } from '../../ui/reading/FailureLine';
import { TextAreaField, TextField } from '../../ui/fields/Field';
import { GoogleSnippetPreview } from '../../ui/GoogleSnippetPreview';
import type { SettingsStepProps } from './settingsStepProps';
import type { SearchTextsAi } from './useSearchTextsAi';
import '../../styles/onboarding/ai-callout.css';

/**
 * `form` and `change` come from the step, so edits made here are saved with the rest of its form.
 */
interface SearchTextsSectionProps extends SettingsStepProps {
  /**
   * `busy` also covers the dialog's request, while `filling.busy` covers only this button. During
   * a dialog request, the button is therefore disabled but keeps its normal label.
   */
  ai: SearchTextsAi;
  /**
   * Without a slug, the link to the public site is left out.
   */
  slug: string | undefined;
}

/** How search engines show the venue, with a live preview. */
export function SearchTextsSection({ form, change, ai: { filling, busy }, slug }: SearchTextsSectionProps) {
  // The counters read `.length`, so both must be strings; `toForm` in `settingsStep` turns missing
  // texts into ''. "Pizzeria Roma" counts as 13.
  const { seoTitle: title, seoDescription: description } = form;
  // Computed even without a slug, because the preview takes the address in either case.
  const address = publicRestaurantUrl(slug);
  return (
    <section className="form-section">
      <h3>Come ti trovano su Google</h3>
      <div className="ai-callout" role="group" aria-label="Compilazione automatica con AI">
        <span className="state state--success">Consigliato</span>
        <p className="small">
          Non serve sapere cos'è il «SEO» o la «meta descrizione»: con un clic l'AI scrive per te titolo e
          descrizione che compaiono quando qualcuno cerca il tuo locale su Google.
        </p>
        <button
          type="button"
          className="button button--line"
          disabled={busy}
          onClick={() => void filling.run()}
        >
          {filling.busy ? '⏳ Compilazione in corso…' : '✨ Compila con AI'}
        </button>
        <FailureLine>{filling.error}</FailureLine>
      </div>
      <p className="help">Oppure compila manualmente i campi qui sotto.</p>
      {slug && (
        <p>
          Sito pubblico: <ExternalLink href={address}>{address}</ExternalLink>
        </p>
      )}
      <TextField
        label="Titolo su Google"
        hint={`Il titolo cliccabile nei risultati di ricerca (max 60 caratteri) · ${title.length}/${SEO_TITLE_MAX}`}
        maxLength={SEO_TITLE_MAX}
        value={title}
        onChange={(text) => change({ seoTitle: text })}
      />
      <TextAreaField
        label="Descrizione breve"
        hint={`Il testo sotto il titolo su Google (max 160 caratteri) · ${description.length}/${SEO_DESCRIPTION_MAX}`}
        rows={3}
        maxLength={SEO_DESCRIPTION_MAX}
        value={description}
        onChange={(text) => change({ seoDescription: text })}
      />
      <TextField
        label="Parole di ricerca"
        hint="Opzionale — es. pizza, ristorante, Roma"
        placeholder="es. pizza, ristorante, Roma"
        value={form.seoKeywords}
        onChange={(text) => change({ seoKeywords: text })}
      />
      <GoogleSnippetPreview label="Anteprima Google" title={title} description={description} url={address} />
    </section>
  );
}
