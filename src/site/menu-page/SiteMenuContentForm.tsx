/*
 * Builds the menu page's form out of six sections that share one content object. The caller passes
 * the content, a change handler and the names of the sections to show, and FormSections lays them
 * out in the order of MENU_PAGE_SECTIONS. Each section receives the whole content and reports a
 * whole new one, so no section keeps a copy of its own here. The closing section is defined below,
 * while the others are imported.
 */
import { AsyncView } from '../../ui/reading/AsyncView';
import { TextField } from '../../ui/fields/Field';
import { bindFields } from '../editor/bindFields';
import { SectionImageField, SiteContentColorField, type SectionReworkAi } from '../editor/contentFields';
import { OptionalSection } from '../editor/OptionalSection';
import {
  ClosingButtonFields,
  FormSections,
  ReworkedText,
  type ContentFormProps,
} from '../editor/sectionFields';
import { MenuAllergenFilterSection } from './MenuAllergenFilterSection';
import { MenuAppearanceSection, type AppearanceProposal } from './MenuAppearanceSection';
import { MenuCourseBoxSection } from './MenuCourseBoxSection';
import type { MenuPageContent } from './menuPageContent';
import { MENU_PAGE_SECTIONS, type MenuPageSection } from './menuPageSections';
import { MenuSlideshowSection } from './MenuSlideshowSection';
import { MenuVisibleCategoriesSection } from './MenuVisibleCategoriesSection';
import type { MenuSectionProps } from './StyleFields';
import type { CatalogueView } from './useActiveCatalogue';

/**
 * The single "reworks" prop is left out because this form takes its AI helpers separately: one for
 * the closing text and one for the list's appearance.
 */
interface SiteMenuContentFormProps extends Omit<
  ContentFormProps<MenuPageContent, MenuPageSection>,
  'reworks'
> {
  /**
   * The query itself rather than its data. The category section needs loaded data and so sits
   * inside AsyncView, while the allergen section receives the query as it is.
   */
  catalogue: CatalogueView;
  closingReworkAi?: SectionReworkAi;
  appearanceGenerateAi?: AppearanceProposal;
}

export function SiteMenuContentForm(props: SiteMenuContentFormProps) {
  const { value, onChange, theme, catalogue } = props;
  // Spread into each section, so that all of them edit the same content through the same handler.
  const form = { value, onChange };
  return (
    <FormSections
      order={MENU_PAGE_SECTIONS}
      visibleSections={props.visibleSections}
      disabled={props.disabled}
      sections={{
        slideshow: <MenuSlideshowSection {...form} />,
        appearance: <MenuAppearanceSection {...form} proposal={props.appearanceGenerateAi} />,
        courseBox: <MenuCourseBoxSection {...form} />,
        allergens: <MenuAllergenFilterSection {...form} theme={theme} catalogue={catalogue} />,
        categories: (
          <AsyncView query={catalogue} what="le categorie">
            {(active) => <MenuVisibleCategoriesSection {...form} {...active} />}
          </AsyncView>
        ),
        closing: <MenuClosingSection {...form} rework={props.closingReworkAi} />,
      }}
    />
  );
}

/**
 * Everything except rework stays together in form, because ClosingButtonFields needs the content
 * and its handler as well as the fields bound here.
 */
function MenuClosingSection({ rework, ...form }: MenuSectionProps & { rework?: SectionReworkAi }) {
  // Both helpers bind a field by its key: toggle drives the switch around the section, and text
  // supplies the props of one text field. The image address and the overlay colour are plain
  // strings too, so they use text as well.
  const { text, toggle } = bindFields(form.value, form.onChange);
  return (
    <OptionalSection label="Mostra sezione" {...toggle('closingEnabled')}>
      <SectionImageField
        label="Immagine di sfondo"
        cropSpec="banner16x9"
        hint="Banner orizzontale ampio (16:9 o simile), buona risoluzione: sala, tavola o piatto. Titolo e testo stanno sopra con overlay: evita solo zone chiarissime o molto confuse così resta leggibile."
        {...text('closingImageUrl')}
      />
      <SiteContentColorField
        label="Overlay colore (es. rgba(0,0,0,0.5))"
        fallback="#000000"
        overlayAlpha={0.5}
        {...text('closingOverlay')}
      />
      <TextField label="Titolo" placeholder="es. Vieni a trovarci" {...text('closingTitle')} />
      <ReworkedText
        rows={3}
        placeholder="es. Ogni voce racconta una storia..."
        rework={rework}
        {...text('closingText')}
      />
      <ClosingButtonFields {...form} placeholders={['es. Prenota un tavolo', 'es. Scopri le offerte']} />
    </OptionalSection>
  );
}
