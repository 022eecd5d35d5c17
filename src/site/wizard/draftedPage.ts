import { parseRecord } from '../../core/text/json';
import { keepAskedFields, keepBlankedTexts } from '../editor/askedFields';
import { applyDraft, changedFields, readStoredContent, writeContent } from '../editor/contentModel';
import { SECTION_SWITCHES } from '../editor/siteAiModel';
import { fitSampleTexts } from '../pages/bookingTexts';
import { PAGE_WRITERS, writtenSections, type WritingStep } from './siteWizardSteps';

export const flagsOf = (step: WritingStep) =>
  Object.fromEntries(PAGE_WRITERS[step].sections.map((flag) => [flag, true]));

interface Draft {
  /** The stored page that the AI was sent. */
  sent: string | null | undefined;
  answer: string;
  /** The first message asks for all sections: hidden ones appear when it writes them. */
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
  const answered = parseRecord(answer);
  if (!answered) return undefined;
  const format = fitSampleTexts(PAGE_WRITERS[step].format, categories);
  const sent = readStoredContent(format, sentJson);
  const draft = format.parse(answer, sent);
  const asked = keepAskedFields(sent, draft, flagsOf(step));
  // Later a person may have it remove one.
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

/** The names of fields that hold words: a section isn't shown for a new colour alone. */
const TEXT_FIELDS = /(^cards|[Tt]itle|Text)$/;
