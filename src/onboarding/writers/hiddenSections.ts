import { CONTACTS_PAGE_SECTION_META } from '../../site/contacts/contactsContent';
import type { SectionMeta } from '../../site/editor/contentModel';
import { SECTION_SWITCHES, type AiScope, type AiSectionFlag } from '../../site/editor/siteAiModel';
import { ABOUT_PAGE_SECTION_META } from '../../site/pages/aboutContent';
import { HOME_SECTION_META } from '../../site/pages/homeContent';
import { VERTICAL_PAGE_SECTION_META } from '../../site/pages/verticalContent';
import type { SitePageStep } from '../wizard/wizardSteps';
import { PAGE_WRITERS } from './pageWriters';

/** Sections that the site hides. The AI writes their texts, too, but keeps them hidden. */

export interface HiddenSections {
  step: SitePageStep;
  titles: string[];
  /** The changes to the page's content that make them visible. */
  shown: Record<string, true>;
}

/** The names of the sections, for pages that can hide some. */
const SECTION_TITLES: Partial<Record<SitePageStep, Partial<Record<string, SectionMeta>>>> = {
  HOME_PAGE: HOME_SECTION_META,
  ABOUT_PAGE: ABOUT_PAGE_SECTION_META,
  CONTACTS_PAGE: CONTACTS_PAGE_SECTION_META,
  ROOMS_PAGE: VERTICAL_PAGE_SECTION_META,
  BEACH_PAGE: VERTICAL_PAGE_SECTION_META,
};

/** Returns the sections that the AI writes although guests don't see them, or undefined if there are none. */
export function hiddenSections(
  step: SitePageStep,
  content: Record<string, unknown>,
): HiddenSections | undefined {
  const scope: AiScope = PAGE_WRITERS[step].whole;
  const hidden = Object.entries(SECTION_SWITCHES).flatMap(([flag, field]) => {
    // The switch is named after its section, for example "introEnabled".
    const title = SECTION_TITLES[step]?.[field.replace('Enabled', '')]?.title;
    return title && scope[flag as AiSectionFlag] && content[field] === false ? [{ title, field }] : [];
  });
  if (hidden.length === 0) return undefined;
  return {
    step,
    titles: hidden.map(({ title }) => title),
    shown: Object.fromEntries(hidden.map(({ field }) => [field, true])),
  };
}
