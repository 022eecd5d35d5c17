/*
 * Puts together the editor for the contacts page: an AI draft panel, a panel per section and the
 * image field. useContactsEditor holds the content, and both the AI hook and the manual fields are
 * given that one editor, so they work on the same text. Each panel shows the same form, narrowed
 * to its own section.
 */
import { SitePageOgImageField } from '../editor/contentFields';
import { PageDraftPanel } from '../editor/PageDraftPanel';
import { SectionPanels } from '../editor/SectionPanels';
import { SiteContentPageLayout, SitePageMissingBanner } from '../editor/SiteContentPageLayout';
import { pageDrafter } from '../editor/siteEditorApi';
import { useContentAi, type AiSection } from '../editor/useContentAi';
import {
  CONTACTS_PAGE,
  CONTACTS_PAGE_SECTION_META,
  CONTACTS_PAGE_SECTIONS,
  summarizeContactsSection,
} from './contactsContent';
import { CONTACTS_REWORKS } from './contactsReworks';
import { hasPinIn, useSiteContactsProfileData } from './profileData';
import { SiteContactsContentForm } from './SiteContactsContentForm';
import { useContactsEditor } from './useContactsEditor';

/**
 * Used by the layout and by the draft panel, so that both show the same wording for saving.
 */
const SAVE_LABEL = 'Salva contatti';

/**
 * The text sections offered for an AI draft. The hero isn't listed, because the panel presents it
 * as included in any case.
 */
const AI_SECTIONS: AiSection[] = [
  { flag: 'sectionIntro', label: 'Testo introduttivo' },
  { flag: 'sectionClosing', label: 'Chiusura' },
];

export default function SiteContactsPage() {
  const { pageType, pageLabel } = CONTACTS_PAGE;
  const editor = useContactsEditor();
  // The venue's own details, kept apart from `editor.content`. The form shows them in its lines,
  // and the section summaries use them to tell whether there is a pin.
  const profile = useSiteContactsProfileData();
  const ai = useContentAi(editor, {
    draft: pageDrafter(pageType),
    sections: AI_SECTIONS,
    prompt: "Scrivi un messaggio per l'AI.",
  });
  // Gathered here because the function inside SectionPanels spreads the same props for whichever
  // section it is given, and adds just the section's name.
  const form = {
    value: editor.content,
    onChange: editor.change,
    theme: editor.theme,
    reworks: ai.reworks(CONTACTS_REWORKS),
    profile,
  };

  // Without `canSave`, the banner takes the place of the draft panel and the image field is left
  // out. The section panels stay on the page either way.
  return (
    <SiteContentPageLayout
      title="Contatti"
      subtitle="Hero, azioni rapide, recapiti, orari, mappa, social, modulo di contatto, dati d'impresa e chiusura. Recapiti e orari li prende dal profilo del locale: qui scegli solo cosa mostrare. Apri ogni sezione per modificarla; la mappa non viene mai alterata dall'AI."
      saveLabel={SAVE_LABEL}
      editor={editor}
    >
      {editor.canSave ? (
        <PageDraftPanel
          ai={ai}
          title="AI — bozza Contatti"
          intro="Hero sempre incluso tra i campi rigenerabili. La mappa (link embed) non viene mai modificata dall'AI."
          sectionsLabel="Sezioni testuali"
          heroLabel="Hero (sempre incluso)"
          saveLabel={SAVE_LABEL}
        />
      ) : (
        <SitePageMissingBanner pageLabel={pageLabel} />
      )}
      <p className="help">
        Personalizzazione manuale suddivisa per sezione. Apri un blocco per testi, mappa e chiusura — gli
        stessi campi del passo Contatti in onboarding.
      </p>
      <SectionPanels
        sections={CONTACTS_PAGE_SECTIONS}
        meta={CONTACTS_PAGE_SECTION_META}
        summarize={(section) => summarizeContactsSection(section, editor.content, hasPinIn(profile))}
      >
        {(section) => <SiteContactsContentForm {...form} visibleSections={[section]} />}
      </SectionPanels>
      {editor.canSave && <SitePageOgImageField pageLabel={pageLabel} {...editor.ogImage} />}
    </SiteContentPageLayout>
  );
}
