/*
 * Runs a chat in which the AI drafts the search title, description and keywords, and shows the
 * current title and description as a Google result. The parent owns the form: an accepted draft
 * goes up through `change` and returns as new props, so nothing is stored from here. A message
 * goes through `ask`, which remembers the texts it sends, and the answer goes through `apply`,
 * which merges against that memory. The two must therefore run as a pair, `ask` first.
 */
import { useRef, useState } from 'react';
import { publicRestaurantUrl } from '../../core/page/platformAddresses';
import { AiTurns } from '../../ui/ai/AiMessages';
import { CheckField, TextAreaField } from '../../ui/fields/Field';
import { GoogleSnippetPreview } from '../../ui/GoogleSnippetPreview';
import { applyDraft } from '../editor/contentModel';
import { useAiDialogue } from '../editor/useAiDialogue';
import { readSearchTexts, type SearchForm, type SearchTexts } from './searchTexts';
import { draftSearchTexts } from './searchTextsApi';

/**
 * The keys must equal those of `asked` below, because the checkboxes use them to look up and set
 * each choice.
 */
const SECTIONS = {
  sectionTitle: 'Titolo SEO',
  sectionDescription: 'Meta description',
  sectionKeywords: 'Parole chiave',
};

interface SearchTextsAiProps {
  form: SearchForm;
  change: (texts: Partial<SearchTexts>) => void;
  slug: string | undefined;
}

/** Lets the AI draft the texts in the form. The owner sees them as a search result, and saves them. */
export function SearchTextsAi({ form, change, slug }: SearchTextsAiProps) {
  // These keys are also field names of the request: `ask` spreads the whole object into it, so
  // renaming one changes what the server receives.
  const [asked, setAsked] = useState({
    sectionTitle: true,
    sectionDescription: true,
    sectionKeywords: true,
  });
  const { seoTitle, seoDescription, seoKeywords } = form;
  // Picks out the three drafted texts, so that the sharing fields and the two switches of the form
  // are not sent to the AI.
  const texts: SearchTexts = { seoTitle, seoDescription, seoKeywords };
  // A ref, because the snapshot must outlast the renders between question and answer, and writing
  // it should not cause another one.
  const sent = useRef(texts);

  const dialogue = useAiDialogue({
    prompt: "Scrivi un messaggio per l'AI.",
    refusal: Object.values(asked).includes(true) ? undefined : 'Seleziona almeno un campo SEO da aggiornare.',
    ask({ instructions, conversation }) {
      sent.current = texts;
      return draftSearchTexts({ ...asked, instructions, conversation, current: texts });
    },
    // A text missing from the answer is filled in from the snapshot, so it counts as unchanged.
    // With "A" sent as the title and an answer that holds just a description, the draft's title is
    // still "A".
    apply(json) {
      const drafted = readSearchTexts(json);
      if (!drafted) throw new Error('the answer is no record');
      // Keep what the user has typed while the AI was writing.
      change(applyDraft(sent.current, { ...sent.current, ...drafted }, texts));
    },
  });
  const { turns, busy } = dialogue;

  return (
    <section className="card form-section">
      <h2>✨ AI — bozza SEO</h2>
      <p className="help">
        Titolo (max 60) e meta description (max 160) come da linee guida Google. La città / zona non si scrive
        a mano: viene dal comune scelto qui sotto.
      </p>
      <div className="cluster">
        {Object.entries(SECTIONS).map(([section, label]) => (
          <CheckField
            key={section}
            label={label}
            checked={asked[section as keyof typeof SECTIONS]}
            onChange={(isAsked) => setAsked({ ...asked, [section]: isAsked })}
          />
        ))}
      </div>
      <AiTurns turns={turns} />
      <TextAreaField
        label="Messaggio per l'AI"
        rows={3}
        placeholder="Es. pizzeria napoletana a Milano, tono professionale, includi ordini al tavolo"
        disabled={busy}
        error={dialogue.error || dialogue.messageError}
        value={dialogue.message}
        onChange={dialogue.setMessage}
      />
      <div className="cluster">
        <button type="button" className="button button--line" disabled={busy} onClick={dialogue.send}>
          {busy ? 'Attendere…' : turns.length > 0 ? '↳ Invia' : '✨ Genera bozza SEO'}
        </button>
        {turns.length > 0 && (
          <button type="button" className="button button--plain" disabled={busy} onClick={dialogue.clear}>
            Svuota dialogo
          </button>
        )}
      </div>
      <GoogleSnippetPreview
        label="Anteprima Google"
        title={seoTitle}
        url={publicRestaurantUrl(slug)}
        description={seoDescription}
        maxWidth={600}
      />
    </section>
  );
}
