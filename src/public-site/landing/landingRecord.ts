import type { ReactNode } from 'react';
import type { PageMeta } from '../../core/page/pageMeta';
import type { DescribedFeatures } from '../../guide/guideModel';
import type { ProductPictures, SeoTableData } from '../blocks/seoBlocks';
import type { FaqItem } from '../platformFaqs';
import { getPageMeta } from '../seo/routeMeta';
import { questionsPage, type SchemaRecord } from '../seo/structuredData';

/**
 * The content of a landing page. `LandingPage` renders it, and also creates its metadata and structured data from it.
 * Texts can contain **bold words**, _words in italics_ and [links](/path). Titles and questions are plain text.
 *
 * To add a page, create a record in the folder for its audience, and add a line to `src/app/landingPages.ts`.
 */
export interface LandingRecord {
  /** The page's path. It needs an entry in `ROUTE_META`. */
  path: string;
  /** Paths of the features that the page describes. If you change a feature, search for its folder to find the page. */
  describes: DescribedFeatures;
  hero: {
    eyebrow?: string;
    title: string;
    lead: string;
    ctaLabel?: string;
    trustline?: string;
    pictures?: ProductPictures;
  };
  /** Where both buttons lead. By default, to the registration. */
  ctaTo?: string;
  /** A summary in a few sentences, shown under "In breve". */
  brief?: string;
  /** An important note at the top, for example that the feature isn't available yet. */
  notice?: TextAside;
  sections: readonly LandingSection[];
  closing: { title: string; text?: string; ctaLabel?: string };
  /** One or two sentences with links to related pages. */
  related?: string;
  /** Moves the related links to the end of the page, below the last button. */
  relatedLast?: boolean;
  structuredData?: StructuredData;
  /** Overrides the page's entry in `ROUTE_META`. */
  meta?: Partial<PageMeta>;
}

/** A section renders its content in the order of these fields. */
export interface LandingSection {
  /** The anchor for links to the section. */
  id: string;
  title?: string;
  sub?: string;
  /** Aligns the title to the left, and lets the questions use the full width. */
  titleLeft?: boolean;
  prose?: readonly string[];
  cards?: readonly TextCard[];
  steps?: readonly TextStep[];
  table?: SeoTableData;
  /** Paragraphs below the steps or the table. */
  proseAfter?: readonly string[];
  openQuestion?: TextAside;
  questions?: readonly FaqItem[];
  /** Custom content for this page. */
  content?: ReactNode;
}

export interface TextAside {
  title: string;
  text: readonly string[];
}

export interface TextCard {
  emoji: string;
  title: string;
  desc: string;
}

interface TextStep {
  n: string;
  title: string;
  desc: string;
}

/** A placeholder for the questions on the page, which are copied into the structured data. */
export const QUESTIONS = 'questions';

type StructuredData =
  | { graph: readonly (SchemaRecord | typeof QUESTIONS)[] }
  /** A single record without a graph. */
  | { record: SchemaRecord };

const SCHEMA = { '@context': 'https://schema.org' };

const shownQuestions = ({ sections }: LandingRecord): FaqItem[] =>
  sections.flatMap(({ questions = [] }) => questions);

function jsonLdOf(page: LandingRecord): PageMeta['jsonLd'] {
  const { structuredData } = page;
  if (!structuredData) return undefined;
  if ('record' in structuredData) return { ...SCHEMA, ...structuredData.record };
  const records = structuredData.graph.map((record) =>
    record === QUESTIONS ? questionsPage(shownQuestions(page)) : record,
  );
  return { ...SCHEMA, '@graph': records };
}

export const landingMeta = (page: LandingRecord): PageMeta => ({
  ...getPageMeta(page.path),
  jsonLd: jsonLdOf(page),
  ...page.meta,
});
