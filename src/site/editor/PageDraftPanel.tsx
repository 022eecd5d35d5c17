/*
 * Fills the shared AI panel with the texts and the section checklist for drafting a page. The
 * state lives in the ai object: ticking a box calls ai.tick, and the new ticked list then changes
 * the count shown in the panel. The dialogue and its lock come from the same object, so this code
 * keeps no state.
 */
import { CheckField } from '../../ui/fields/Field';
import { SiteContentAiPanel, type SiteContentAiPanelProps } from './SiteContentAiPanel';
import type { ContentAi } from './useContentAi';
import '../../styles/site/editor.css';

interface ChecklistProps {
  ai: ContentAi;
  sectionsLabel?: string;
  /** The label of the hero's checkbox, which is always ticked. Null if the page has no hero. */
  heroLabel?: string | null;
}

/**
 * The default label applies when heroLabel is undefined, which is also what PageDraftPanel passes
 * on if its caller gave none. Null skips the default and removes the checkbox.
 */
const AiSectionChecklist = ({
  ai,
  sectionsLabel = "Sezioni da aggiornare con l'AI",
  heroLabel = 'Hero — principale (sempre incluso)',
}: ChecklistProps) => (
  <fieldset className="site-editor__checklist">
    <legend className="field__label">{sectionsLabel}</legend>
    {heroLabel && <CheckField label={heroLabel} checked disabled onChange={() => undefined} />}
    {ai.sections.map(({ flag, label }) => (
      <CheckField
        key={flag}
        label={label}
        checked={ai.ticked.includes(flag)}
        onChange={(isTicked) => ai.tick(flag, isTicked)}
      />
    ))}
  </fieldset>
);

/**
 * Callers may pass any prop of the inner panel. These are spread last, so they replace the texts
 * set here.
 */
type PageDraftPanelProps = ChecklistProps &
  Partial<SiteContentAiPanelProps> & { title: string; saveLabel: string };

/** The AI panel of most pages. It always drafts the hero, and the other sections if they are ticked. */
export function PageDraftPanel({ ai, sectionsLabel, heroLabel, saveLabel, ...panel }: PageDraftPanelProps) {
  // The hero isn't in the ticked list, so it is added: two ticked sections give 3.
  const count = ai.ticked.length + 1;
  const turns = ai.dialogue.turns.length;
  return (
    <SiteContentAiPanel
      subtitle={
        turns > 0
          ? `${turns} messaggi · ${count} blocchi inclusi (hero sempre)`
          : `${count} blocchi testuali · hero sempre incluso`
      }
      count={count}
      countAriaLabel={`${count} blocchi inclusi nella generazione AI`}
      intro="Scegli quali blocchi rigenerare (hero sempre incluso). Nessuna immagine generata dall'AI: restano vuote o quelle già caricate nei campi sotto."
      dialogue={ai.dialogue}
      sendDisabled={ai.isDialogueLocked}
      sectionChecklist={<AiSectionChecklist ai={ai} sectionsLabel={sectionsLabel} heroLabel={heroLabel} />}
      afterDialogue={
        ai.hiddenDrafts.length > 0 && (
          <p className="notice notice--muted">
            Sul sito restano nascoste: {ai.hiddenDrafts.join(', ')}. Per mostrarle, accendile nei loro blocchi
            qui sotto.
          </p>
        )
      }
      footerHint={`La bozza aggiorna i campi nelle sezioni sotto: controlla, carica immagini, poi «${saveLabel}».`}
      {...panel}
    />
  );
}
