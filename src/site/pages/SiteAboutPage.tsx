/*
 * Puts together the admin page for editing the About page. usePageEditor supplies the content, and
 * both the AI helper and the manual form work on that same editor. The section panels render the
 * form once per section, limited to that section, and take their summaries from the current
 * content.
 */
import { SitePageOgImageField } from '../editor/contentFields';
import { PageDraftPanel } from '../editor/PageDraftPanel';
import { SectionPanels } from '../editor/SectionPanels';
import { SiteContentPageLayout, SitePageMissingBanner } from '../editor/SiteContentPageLayout';
import { pageDrafter } from '../editor/siteEditorApi';
import { useContentAi, type AiSection } from '../editor/useContentAi';
import { usePageEditor } from '../editor/usePageEditor';
import {
  ABOUT_PAGE,
  ABOUT_PAGE_SECTION_META,
  ABOUT_PAGE_SECTIONS,
  summarizeAboutSection,
} from './aboutContent';
import { ABOUT_REWORKS } from './pageReworks';
import { SiteAboutContentForm } from './SiteAboutContentForm';

/**
 * Used for both the layout's save label and the draft panel, so that the panel names the same
 * label the user sees on the page.
 */
const SAVE_LABEL = 'Salva chi siamo';

/**
 * The blocks a user can tick for an AI draft. The hero has no entry and so can't be ticked. The
 * flags are not the form's section names throughout: the closing part is "closing" there and
 * "sectionClosing" here.
 */
const AI_SECTIONS: AiSection[] = [
  { flag: 'sectionA', label: 'Blocco A — storia' },
  { flag: 'sectionB', label: 'Blocco B — valori' },
  { flag: 'sectionC', label: 'Blocco C — team' },
  { flag: 'sectionClosing', label: 'Chiusura' },
];

export default function SiteAboutPage() {
  const { pageType, pageLabel } = ABOUT_PAGE;
  const editor = usePageEditor(ABOUT_PAGE);
  // The drafter is bound to this page's type, and the editor is passed in so that the helper works
  // on the content being edited.
  const ai = useContentAi(editor, { draft: pageDrafter(pageType), sections: AI_SECTIONS });
  // Shared by all the panels: each gets the whole content and the same change handler, and just
  // visibleSections differs.
  const form = {
    value: editor.content,
    onChange: editor.change,
    theme: editor.theme,
    reworks: ai.reworks(ABOUT_REWORKS),
  };

  // While editor.canSave is false, a banner takes the place of the draft panel and the sharing
  // image field is left out. The section panels are rendered in both cases.
  return (
    <SiteContentPageLayout
      title="Chi siamo"
      subtitle="Stessi campi dell'onboarding: hero, tre blocchi narrativi e chiusura parallax. Apri ogni sezione per modificarla; usa l'AI per una bozza testuale."
      saveLabel={SAVE_LABEL}
      editor={editor}
    >
      {editor.canSave ? (
        <PageDraftPanel ai={ai} title="AI — bozza Chi siamo e dialogo" saveLabel={SAVE_LABEL} />
      ) : (
        <SitePageMissingBanner pageLabel={pageLabel} />
      )}
      <p className="help">
        Personalizzazione manuale suddivisa per sezione. Apri un blocco per testi, layout, colori e immagini —
        gli stessi campi del passo Chi siamo in onboarding.
      </p>
      <SectionPanels
        sections={ABOUT_PAGE_SECTIONS}
        meta={ABOUT_PAGE_SECTION_META}
        summarize={(section) => summarizeAboutSection(section, editor.content)}
      >
        {(section) => <SiteAboutContentForm {...form} visibleSections={[section]} />}
      </SectionPanels>
      {editor.canSave && <SitePageOgImageField pageLabel={pageLabel} {...editor.ogImage} />}
    </SiteContentPageLayout>
  );
}
