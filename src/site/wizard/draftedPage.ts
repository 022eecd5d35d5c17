import { parseRecord } from '../../core/text/json';
import { keepAskedFields, keepBlankedTexts } from '../editor/askedFields';
import { applyDraft, changedFields, readStoredContent, writeContent } from '../editor/contentModel';
import { SECTION_SWITCHES } from '../editor/siteAiModel';
import { fitSampleTexts } from '../pages/bookingTexts';
import { PAGE_WRITERS, writtenSections, type WritingStep } from './siteWizardSteps';

export const flagsOf = (step: WritingStep) =>
  Object.fromEntries(PAGE_WRITERS[step].sections.map((flag) => [flag, true]));

interface Draft {
  /** The stored page that was sent to the AI. */
  sent: string | null | undefined;
  answer: string;
  /** True for the first message, which asks for all sections. Hidden sections then appear if the AI writes them. */
  isFirst: boolean;
  /** The venue's types of business, because a beach club has no tables to book. */
  categories?: readonly unknown[] | null;
}

/**
 * Returns the page to store: the changes that the AI was asked for, applied to the page as it is `now`. Pictures, links
 * and a colleague's changes are kept. Returns undefined for an invalid answer, so that the live page stays as it is.
 */
export function draftedPage(
  step: WritingStep,
  { sent: sentJson, answer, isFirst, categories }: Draft,
  now: string | null | undefined,
): string | undefined {
  const answered = parseRecord(answer);
  if (!answered) return undefined;
  const format = fitSampleTexts(PAGE_WRITERS[step].format, categories);
  const sent = readStoredContent(format, sentJson);
  const draft = format.parse(answer, sent);
  const asked = keepAskedFields(sent, draft, flagsOf(step));
  // In a later message, the user may ask the AI to remove a text.
  const drafted = isFirst ? keepBlankedTexts(sent, asked) : asked;
  const shown = writtenSections(step).flatMap((flag) => {
    const field = SECTION_SWITCHES[flag];
    const section = keepAskedFields(sent, draft, { [flag]: true, includeHero: false });
    const isWritten = changedFields(sent, section).some((name) => TEXT_FIELDS.test(name));
    return isFirst && field && isWritten && answered[field] == null ? [[field, true]] : [];
  });
  const page = applyDraft(sent, { ...drafted, ...Object.fromEntries(shown) }, readStoredContent(format, now));
  return writeContent(format, page);
}

/** Fields that contain text. A new colour alone doesn't make a hidden section appear. */
const TEXT_FIELDS = /(^cards|[Tt]itle|Text)$/;
