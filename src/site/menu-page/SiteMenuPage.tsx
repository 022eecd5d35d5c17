/*
 * Shows the menu page's editor on large screens: an AI draft panel, one collapsible panel for each
 * section, and the image for link previews. usePageEditor holds the content, and the section forms
 * read it and write back through editor.change. The AI hook works on that same editor, so drafts
 * and manual edits meet in one state. The category choice has no panel here, but the page names
 * the entries that are currently hidden.
 */
import { pluralize } from '../../core/text/values';
import { TextAreaField } from '../../ui/fields/Field';
import { SitePageOgImageField } from '../editor/contentFields';
import { PageDraftPanel } from '../editor/PageDraftPanel';
import { SectionPanels } from '../editor/SectionPanels';
import { SiteContentPageLayout, SitePageMissingBanner } from '../editor/SiteContentPageLayout';
import { usePageEditor } from '../editor/usePageEditor';
import { MENU_PAGE } from './menuPageContent';
import { MENU_PAGE_SECTION_META, MENU_PAGE_SECTIONS, summarizeMenuPageSection } from './menuPageSections';
import { SiteMenuContentForm } from './SiteMenuContentForm';
import { useActiveCatalogue } from './useActiveCatalogue';
import { useMenuPageAi, type MenuPageAi } from './useMenuPageAi';
import { isChosen } from './visibleItems';

/**
 * Shared by the page layout and the draft panel, so that both use the same wording for saving.
 */
const SAVE_LABEL = 'Salva impostazioni';

/** The visible categories are chosen during the setup and on the phone. */
const SECTIONS = MENU_PAGE_SECTIONS.filter((section) => section !== 'categories');

/**
 * Without canSave, a banner replaces the draft panel and the preview image field is left out, but
 * the section panels are still rendered.
 */
export default function SiteMenuPage() {
  const { pageLabel } = MENU_PAGE;
  const editor = usePageEditor(MENU_PAGE);
  const catalogue = useActiveCatalogue();
  // The data is undefined until the catalogue has loaded. The empty lists keep the code below
  // working, and no entry is reported as hidden in the meantime.
  const { categories = [], subCategories = [] } = catalogue.data ?? {};
  const ai = useMenuPageAi(editor);
  const { visibleCategories, visibleSubCategories } = editor.content;
  // Categories come first, then subcategories, each tested against its own choice. A subcategory
  // whose parent is hidden is listed only if its own id isn't chosen. With categories 1 and 2 and
  // the choice ['2'], the note names category 1.
  const hidden = [
    ...categories.filter(({ id }) => !isChosen(visibleCategories, id)),
    ...subCategories.filter(({ id }) => !isChosen(visibleSubCategories, id)),
  ];

  return (
    <SiteContentPageLayout
      title="Menu — Slideshow & Categorie"
      subtitle="Stessi campi dell'onboarding: slideshow, aspetto lista, categorie visibili e chiusura. Apri ogni sezione per modificarla; usa l'AI per bozze testuali e stile lista."
      saveLabel={SAVE_LABEL}
      editor={editor}
    >
      {editor.canSave ? <MenuDraftPanel ai={ai} /> : <SitePageMissingBanner pageLabel={pageLabel} />}
      <p className="help">
        Personalizzazione manuale suddivisa per area. Apri un blocco per slideshow, stile lista, visibilità
        categorie e chiusura — gli stessi campi del passo Menu in onboarding. Le categorie visibili si
        scelgono dal telefono, nella pagina «Menu — slideshow».
        {hidden.length > 0 && (
          <strong> Adesso sul sito non compaiono: {hidden.map(({ name }) => name).join(', ')}.</strong>
        )}
      </p>
      <SectionPanels
        sections={SECTIONS}
        meta={MENU_PAGE_SECTION_META}
        summarize={(section) => summarizeMenuPageSection(section, editor.content, categories, subCategories)}
      >
        {(section) => (
          <SiteMenuContentForm
            visibleSections={[section]}
            value={editor.content}
            onChange={editor.change}
            theme={editor.theme}
            catalogue={catalogue}
            closingReworkAi={ai.closingRework}
            appearanceGenerateAi={ai.appearanceProposal}
          />
        )}
      </SectionPanels>
      {editor.canSave && <SitePageOgImageField pageLabel={pageLabel} {...editor.ogImage} />}
    </SiteContentPageLayout>
  );
}

/**
 * Wraps the shared draft panel with the menu page's texts. The field for colour and font hints
 * appears only while the appearance area is ticked, since the hints concern that area alone.
 */
function MenuDraftPanel({ ai }: { ai: MenuPageAi }) {
  const count = ai.ticked.length;
  // Used in the subtitle once the dialogue has messages, and in the label for screen readers, so
  // the two agree on singular and plural.
  const selected = pluralize(count, 'area selezionata', 'aree selezionate');
  const turns = ai.dialogue.turns.length;
  return (
    <PageDraftPanel
      ai={ai}
      title="AI — pagina menu"
      subtitle={
        turns > 0
          ? `${turns} messaggi · ${selected}`
          : `${pluralize(count, 'area selezionabile', 'aree selezionabili')} · immagini sempre manuali`
      }
      count={count}
      countAriaLabel={`${selected} per la generazione AI`}
      intro="Spunta le aree da aggiornare. Le immagini (slideshow, hero chiusura) restano sempre le tue. Messaggio vuoto: viene usato un testo generico sulla coerenza con il locale."
      sectionsLabel="Sezioni pagina menu da aggiornare con l'AI"
      heroLabel={null}
      afterChecklist={
        ai.ticked.includes('sectionMenuAppearance') && (
          <TextAreaField
            label="Indicazioni extra per colori/font (opzionale)"
            rows={3}
            placeholder="Es. palette calda, toni eleganti, massima leggibilità…"
            {...ai.appearanceHints}
          />
        )
      }
      messageLabel="Messaggio per l'AI (facoltativo se vuoi solo aggiornare colonne selezionate)"
      saveLabel={SAVE_LABEL}
    />
  );
}
