import { parseRecord } from '../../core/text/json';
import { keepAskedFields } from '../editor/askedFields';
import { applyDraft, readStoredContent, writeContent } from '../editor/contentModel';
import { fitBookingTexts } from '../pages/bookingTexts';
import { SECTION_SWITCHES, type AiSectionFlag } from '../editor/siteAiModel';
import { PAGE_WRITERS, type WritingStep } from './siteWizardSteps';

/** A slideshow needs photos, which the AI doesn't make. */
const hasTexts = (flag: AiSectionFlag) => flag !== 'sectionSlideshow' && flag !== 'sectionMenuAppearance';

export const flagsOf = (step: WritingStep) =>
  Object.fromEntries(PAGE_WRITERS[step].sections.map((flag) => [flag, true]));

interface Draft {
  /** The stored page that the AI was sent. */
  sent: string | null | undefined;
  answer: string;
  /** The first message asks for all sections: those that it writes are shown from then on. */
  isFirst: boolean;
  /** The venue's lines of business: a beach club has no tables to book. */
  categories?: readonly unknown[] | null;
}

/**
 * The page to store: what the AI was asked for, over the page as it is `now`. Pictures, links and whatever a colleague
 * has changed meanwhile stay. None for an answer that doesn't read as a page; the live one is left alone.
 */
export function draftedPage(
  step: WritingStep,
  { sent: sentJson, answer, isFirst, categories }: Draft,
  now: string | null | undefined,
): string | undefined {
  const { format, sections } = PAGE_WRITERS[step];
  if (!parseRecord(answer)) return undefined;
  const sent = readStoredContent(format, sentJson);
  const drafted = keepAskedFields(sent, format.parse(answer, sent), flagsOf(step));
  const shown = isFirst ? sections.filter(hasTexts).map((flag) => [SECTION_SWITCHES[flag], true]) : [];
  const page = applyDraft(sent, { ...drafted, ...Object.fromEntries(shown) }, readStoredContent(format, now));
  return writeContent(format, fitBookingTexts(page, categories));
}
