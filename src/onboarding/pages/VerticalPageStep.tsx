/*
 * Serves two wizard steps with one component: rooms and beach share their sections, metadata and
 * summaries, and differ in the step's id and in the variant handed to the form.
 */
import { SiteVerticalContentForm } from '../../site/pages/SiteVerticalContentForm';
import {
  summarizeVerticalSection,
  VERTICAL_PAGE_SECTION_META,
  VERTICAL_PAGE_SECTIONS,
  type VerticalPageContent,
} from '../../site/pages/verticalContent';
import type { OnboardingWizard } from '../wizard/useOnboardingWizard';
import { pageFormProps, SitePageStep } from './SitePageStep';

interface VerticalPageStepProps {
  /**
   * Chooses the step and with it the writer and the texts: 'rooms' becomes ROOMS_PAGE, 'beach'
   * becomes BEACH_PAGE. It must match the form that `content` comes from, or the AI would work on
   * the other page.
   */
  variant: 'rooms' | 'beach';
  content: VerticalPageContent;
  /**
   * Gets the content of the whole page, even though each form shows one section.
   */
  onChange: (content: VerticalPageContent) => void;
  wizard: OnboardingWizard;
}

/** The page for rooms or for the beach, which have the same sections. */
export const VerticalPageStep = ({ variant, content, onChange, wizard }: VerticalPageStepProps) => (
  <SitePageStep
    step={variant === 'rooms' ? 'ROOMS_PAGE' : 'BEACH_PAGE'}
    wizard={wizard}
    sections={VERTICAL_PAGE_SECTIONS}
    meta={VERTICAL_PAGE_SECTION_META}
    summarize={(section) => summarizeVerticalSection(section, content)}
  >
    {(section) => (
      <SiteVerticalContentForm
        {...pageFormProps(wizard)}
        variant={variant}
        visibleSections={[section]}
        value={content}
        onChange={onChange}
      />
    )}
  </SitePageStep>
);
