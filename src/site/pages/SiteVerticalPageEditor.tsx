/*
 * Provides the whole admin page for the rooms, beach and takeaway pages; the variant picks the
 * page definition, the subtitle and the hints. The page definition feeds the editor, and the
 * editor feeds both the AI helper and the manual form, so drafts and typed edits meet in the same
 * content. Each section panel renders the form for one section and shows a summary of the current
 * content.
 */
import { SitePageOgImageField } from '../editor/contentFields';
import { PageDraftPanel } from '../editor/PageDraftPanel';
import { SectionPanels } from '../editor/SectionPanels';
import { SiteContentPageLayout, SitePageMissingBanner } from '../editor/SiteContentPageLayout';
import { pageDrafter } from '../editor/siteEditorApi';
import { useContentAi, type AiSection } from '../editor/useContentAi';
import { usePageEditor } from '../editor/usePageEditor';
import { VERTICAL_REWORKS } from './pageReworks';
import { SiteVerticalContentForm } from './SiteVerticalContentForm';
import {
  summarizeVerticalSection,
  VERTICAL_PAGE_SECTION_META,
  VERTICAL_PAGE_SECTIONS,
  VERTICAL_PAGE_VARIANTS,
  type VerticalVariant,
} from './verticalContent';

/**
 * One subtitle per variant. The takeaway text also explains that the order button appears by
 * itself, because there is no field for it in the form.
 */
const SUBTITLES: Record<VerticalVariant, string> = {
  rooms:
    "Pagina pubblica delle camere: hero, introduzione, informazioni e servizi, chiusura con CTA. Apri ogni sezione per modificarla; usa l'AI per una bozza testuale.",
  beach:
    "Pagina pubblica dello stabilimento: hero, introduzione, informazioni e servizi spiaggia, chiusura con CTA. Apri ogni sezione per modificarla; usa l'AI per una bozza testuale.",
  takeaway:
    "Pagina pubblica dell'asporto: hero, come funziona il ritiro, informazioni, chiusura. Il pulsante «Ordina da asporto» compare da sé quando l'asporto è attivo e c'è un menu pubblicato oggi.",
};

/**
 * These apply to all three variants, since their sections are the same. The hero is not among them
 * and so can't be ticked.
 */
const AI_SECTIONS: AiSection[] = [
  { flag: 'sectionIntro', label: 'Introduzione' },
  { flag: 'sectionInfo', label: 'Informazioni e servizi' },
  { flag: 'sectionClosing', label: 'Chiusura' },
];

export function SiteVerticalPageEditor({ variant }: { variant: VerticalVariant }) {
  // The page's type, title and label come from this one entry, so the editor, the drafter and the
  // headings refer to the same page.
  const page = VERTICAL_PAGE_VARIANTS[variant];
  const editor = usePageEditor(page);
  const ai = useContentAi(editor, { draft: pageDrafter(page.pageType), sections: AI_SECTIONS });
  // The same props go to each panel; the variant and the visible section are added where the form
  // is rendered.
  const form = {
    value: editor.content,
    onChange: editor.change,
    theme: editor.theme,
    reworks: ai.reworks(VERTICAL_REWORKS),
  };
  // Built once for the layout and the draft panel, so both use the same words.
  const saveLabel = `Salva ${page.pageLabel}`;
  // Compares with false strictly. While the venue is not available the value is undefined, which
  // does not count as offline, so the warning doesn't flash up during loading. The other variants
  // don't depend on the hotel module.
  const isOffline = variant === 'rooms' && editor.venue?.hotelModuleEnabled === false;

  // The offline warning also needs canSave, because it says that the page stays saved; without
  // canSave the user sees the missing-page banner instead. The draft panel and the sharing image
  // field depend on canSave as well, but the section panels do not. Being offline blocks nothing:
  // the texts can still be edited for the time when the module is active again.
  return (
    <SiteContentPageLayout
      title={page.title}
      subtitle={SUBTITLES[variant]}
      saveLabel={saveLabel}
      editor={editor}
    >
      {editor.canSave && isOffline && (
        <p className="notice notice--warning" role="status">
          ⚠️ Il modulo Hotel non è attivo: questa pagina resta salvata, ma sul sito non è visibile. Torna
          online con questi testi quando riattivi il modulo.
        </p>
      )}
      {editor.canSave ? (
        <PageDraftPanel ai={ai} title={`AI — bozza ${page.title} e dialogo`} saveLabel={saveLabel} />
      ) : (
        <SitePageMissingBanner pageLabel={page.pageLabel} />
      )}
      <p className="help">
        Personalizzazione manuale suddivisa per sezione. Apri un blocco per testi, colori e immagini — gli
        stessi campi del passo in configurazione guidata.
      </p>
      <SectionPanels
        sections={VERTICAL_PAGE_SECTIONS}
        meta={VERTICAL_PAGE_SECTION_META}
        summarize={(section) => summarizeVerticalSection(section, editor.content)}
      >
        {(section) => <SiteVerticalContentForm {...form} variant={variant} visibleSections={[section]} />}
      </SectionPanels>
      {editor.canSave && <SitePageOgImageField pageLabel={page.pageLabel} {...editor.ogImage} />}
    </SiteContentPageLayout>
  );
}
