/*
 * Adapts the about page's content to the shared page step, which gets the section list, the
 * section metadata and a summary function and asks back for the form of one section at a time. The
 * content lives in the wizard's form, so an edit goes up through `change` and returns as a new
 * `form`.
 */
import {
  ABOUT_PAGE_SECTION_META,
  ABOUT_PAGE_SECTIONS,
  summarizeAboutSection,
} from '../../site/pages/aboutContent';
import { SiteAboutContentForm } from '../../site/pages/SiteAboutContentForm';
import { pageFormProps, SitePageStep } from './SitePageStep';
import type { StepProps } from '../steps/stepProps';
import { ABOUT_STEP_REWORKS } from '../writers/pageWriters';

/**
 * Each section gets the whole page's form narrowed by `visibleSections`. `value` and `onChange`
 * still carry the full content, so the panels edit one shared object rather than separate pieces.
 */
export default function AboutPageStepForm({ form, change, wizard }: StepProps<'ABOUT_PAGE'>) {
  const content = form.content;
  return (
    <SitePageStep
      step="ABOUT_PAGE"
      wizard={wizard}
      sections={ABOUT_PAGE_SECTIONS}
      meta={ABOUT_PAGE_SECTION_META}
      summarize={(section) => summarizeAboutSection(section, content)}
    >
      {(section) => (
        <SiteAboutContentForm
          {...pageFormProps(wizard)}
          visibleSections={[section]}
          value={content}
          onChange={(content) => change({ content })}
          reworks={wizard.writers.ABOUT_PAGE.reworks.bindAll(ABOUT_STEP_REWORKS)}
        />
      )}
    </SitePageStep>
  );
}
