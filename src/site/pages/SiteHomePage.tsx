/*
 * Puts together the admin page for editing the home page. useHomeEditor supplies the content, the
 * change handler and the theme, and the AI helper and the manual form both work on that editor.
 * From top to bottom the user gets a hint with example prompts, the draft panel and one
 * collapsible panel per section. Each panel renders the same form limited to its own section.
 */
import { AdminAiAssistantHint } from '../../ui/page/AdminAiAssistantHint';
import { PageDraftPanel } from '../editor/PageDraftPanel';
import { SectionPanels } from '../editor/SectionPanels';
import { SiteContentPageLayout } from '../editor/SiteContentPageLayout';
import { draftHomeContent } from '../editor/siteEditorApi';
import { useContentAi, type AiSection } from '../editor/useContentAi';
import { HOME_SECTION_META, HOME_SECTIONS, summarizeHomeSection } from './homeContent';
import { HOME_REWORKS } from './pageReworks';
import { SiteHomeContentForm } from './SiteHomeContentForm';
import { useHomeEditor } from './useHomeEditor';

/**
 * Shared by the layout and the draft panel, so the two can't show different wording for the same
 * action.
 */
const SAVE_LABEL = 'Salva home';

/**
 * The blocks a user can tick for an AI draft. The hero is missing on purpose: the draft panel's
 * intro tells the user that it is included in every draft, so there is nothing to choose.
 */
const AI_SECTIONS: AiSection[] = [
  { flag: 'sectionWelcome', label: 'Benvenuti' },
  { flag: 'sectionIntro', label: 'Introduzione' },
  { flag: 'sectionCards', label: '3 card (valori del ristorante)' },
  { flag: 'sectionQuality', label: 'Qualità' },
  { flag: 'sectionElegance', label: 'Eleganza & atmosfera' },
  { flag: 'sectionClosing', label: 'Chiusura' },
];

export default function SiteHomePage() {
  const editor = useHomeEditor();
  // The home page has its own draft function instead of one made by pageDrafter for a page type.
  // The prompt is the wording for asking the user to write a message first.
  const ai = useContentAi(editor, {
    draft: draftHomeContent,
    sections: AI_SECTIONS,
    prompt: "Scrivi un messaggio per l'AI (es. tipo di locale, tono, cosa evidenziare).",
    talksDuringRework: true,
  });
  // Built on each render from the editor's current state, so the open panels show new content at
  // once, whether it was typed or came from the AI. The reworks are keyed by section, and the form
  // looks them up by names such as welcome or cards.
  const form = {
    value: editor.content,
    onChange: editor.change,
    theme: editor.theme,
    reworks: ai.reworks(HOME_REWORKS),
  };

  // The summaries are computed from editor.content and not from saved data, so a closed panel
  // already reflects edits that have not been saved.
  return (
    <SiteContentPageLayout
      title="Home del sito"
      subtitle="Stessi campi dell'onboarding: testi, immagini e sezioni della home pubblica. Apri ogni blocco per modificarlo; usa l'AI per una bozza testuale."
      saveLabel={SAVE_LABEL}
      editor={editor}
    >
      <AdminAiAssistantHint
        intro="Testi, immagini e sezioni della home pubblica si modificano qui. L'AI può proporre una bozza testuale (sezioni che scegli); le immagini vanno sempre caricate da te sotto."
        examples={[
          'Osteria toscana, tono caldo, enfatizza materie prime',
          'Rendi i titoli più corti e professionali',
          'Meno formale, più giovane',
        ]}
      />
      <PageDraftPanel
        ai={ai}
        title="AI — bozza home e dialogo"
        intro="Scegli quali blocchi testuali rigenerare (hero sempre incluso). Nessuna immagine generata dall'AI: restano vuote o quelle già caricate nei campi sotto."
        messagePlaceholder="Primo messaggio: descrivi il locale, il pubblico, il tono. Messaggi successivi: chiedi modifiche (più breve, più elegante, enfatizza il dehors…)."
        saveLabel={SAVE_LABEL}
      />
      <p className="help">
        Personalizzazione manuale suddivisa per sezione. Apri un blocco per testi, colori e immagini — gli
        stessi campi del passo Home in onboarding.
      </p>
      <SectionPanels
        sections={HOME_SECTIONS}
        meta={HOME_SECTION_META}
        summarize={(section) => summarizeHomeSection(section, editor.content)}
      >
        {(section) => <SiteHomeContentForm {...form} visibleSections={[section]} />}
      </SectionPanels>
    </SiteContentPageLayout>
  );
}
