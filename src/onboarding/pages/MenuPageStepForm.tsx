/*
 * Adapts the site's menu page to the shared page step. Unlike the page's content, the catalogue is
 * not part of the wizard's form: it is loaded here and shapes the summaries, the size of the
 * categories section and the form itself.
 */
import { MENU_PAGE_REWORKS } from '../../site/menu-page/menuPageReworks';
import {
  MENU_PAGE_SECTION_META,
  MENU_PAGE_SECTIONS,
  menuPageSectionFieldCount,
  summarizeMenuPageSection,
} from '../../site/menu-page/menuPageSections';
import { SiteMenuContentForm } from '../../site/menu-page/SiteMenuContentForm';
import { useActiveCatalogue } from '../../site/menu-page/useActiveCatalogue';
import { pageFormProps, SitePageStep } from './SitePageStep';
import type { StepProps } from '../steps/stepProps';

export default function MenuPageStepForm({ form, change, wizard }: StepProps<'MENU_PAGE'>) {
  const content = form.content;
  const catalogue = useActiveCatalogue();
  // While there is no data, both lists are empty, so the count and the summaries are worked out as
  // for a catalogue without categories and follow once it arrives.
  const { categories = [], subCategories = [] } = catalogue.data ?? {};
  const { reworks } = wizard.writers.MENU_PAGE;
  // The categories section has a field count that depends on the catalogue, so its metadata cannot
  // stay fixed. The render below copies the shared constant and replaces `fieldCount` in the copy,
  // leaving the constant itself unchanged.
  const { categories: meta } = MENU_PAGE_SECTION_META;
  const fieldCount = menuPageSectionFieldCount('categories', categories, subCategories);
  return (
    <SitePageStep
      step="MENU_PAGE"
      wizard={wizard}
      sections={MENU_PAGE_SECTIONS}
      meta={{ ...MENU_PAGE_SECTION_META, categories: { ...meta, fieldCount } }}
      summarize={(section) => summarizeMenuPageSection(section, content, categories, subCategories)}
    >
      {(section) => (
        <SiteMenuContentForm
          {...pageFormProps(wizard)}
          visibleSections={[section]}
          value={content}
          onChange={(content) => change({ content })}
          catalogue={catalogue}
          closingReworkAi={reworks.bind(MENU_PAGE_REWORKS.closing)}
          appearanceGenerateAi={{
            ...reworks.bind(MENU_PAGE_REWORKS.appearance),
            isProposing: reworks.current === 'sectionMenuAppearance',
          }}
        />
      )}
    </SitePageStep>
  );
}
