/*
 * Adapts the home page to the shared page step. The step decides which section's form to ask for,
 * and this component supplies that form, bound to the content in the wizard's form.
 */
import { HOME_SECTION_META, HOME_SECTIONS, summarizeHomeSection } from '../../site/pages/homeContent';
import { SiteHomeContentForm } from '../../site/pages/SiteHomeContentForm';
import { pageFormProps, SitePageStep } from './SitePageStep';
import type { StepProps } from '../steps/stepProps';
import { HOME_STEP_REWORKS } from '../writers/pageWriters';

export default function HomePageStepForm({ form, change, wizard }: StepProps<'HOME_PAGE'>) {
  // The summaries and the section forms read this same object, so an edit in one panel shows up in
  // its summary on the next render. Inside `onChange` the name `content` is shadowed by the edited
  // value.
  const content = form.content;
  return (
    <SitePageStep
      step="HOME_PAGE"
      wizard={wizard}
      sections={HOME_SECTIONS}
      meta={HOME_SECTION_META}
      summarize={(section) => summarizeHomeSection(section, content)}
    >
      {(section) => (
        <SiteHomeContentForm
          {...pageFormProps(wizard)}
          visibleSections={[section]}
          value={content}
          onChange={(content) => change({ content })}
          reworks={wizard.writers.HOME_PAGE.reworks.bindAll(HOME_STEP_REWORKS)}
        />
      )}
    </SitePageStep>
  );
}
