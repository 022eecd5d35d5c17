import type { ReactNode } from 'react';
import type { PageMeta } from '../../core/page/pageMeta';
import type { DescribedFeatures } from '../../guide/guideModel';
import type { ProductPictures, SeoTableData } from '../blocks/seoBlocks';
import type { FaqItem } from '../platformFaqs';
import { getPageMeta } from '../seo/routeMeta';
import { questionsPage, type SchemaRecord } from '../seo/structuredData';

/**
 * A landing page as a record: `LandingPage` draws it, and its head and structured data come from it too.
 * Texts may hold **bold words**, _words in italics_ and [links](/path), except for titles and questions, which
 * are plain.
 *
 * A new page is such a record in its reader's folder beside this file, and a line in `src/app/landingPages.ts`.
 */
export interface LandingRecord {
  /** The page's address, with an entry in `ROUTE_META`. */
  path: string;
  /** Whoever changes a feature finds by its folder the pages that promise it. */
  describes: DescribedFeatures;
  hero: {
    eyebrow?: string;
    title: string;
    lead: string;
    ctaLabel?: string;
    trustline?: string;
    pictures?: ProductPictures;
  };
  /** Where both buttons lead, if not to the plain registration. */
  ctaTo?: string;
  /** The subject in a few sentences, under "In breve". */
  brief?: string;
  /** What readers must know before the rest, such as that the subject isn't available yet. */
  notice?: TextAside;
  sections: readonly LandingSection[];
  closing: { title: string; text?: string; ctaLabel?: string };
  /** A sentence or two of links to related pages. */
  related?: string;
  /** The related links close the page, below the last call. */
  relatedLast?: boolean;
  structuredData?: StructuredData;
  /** What the page says otherwise than its entry in `ROUTE_META`. */
  meta?: Partial<PageMeta>;
}

/** What a section holds is drawn in the order of these fields. */
export interface LandingSection {
  /** The anchor by which links name it. */
  id: string;
  title?: string;
  sub?: string;
  /** Also gives its questions the full width. */
  titleLeft?: boolean;
  prose?: readonly string[];
  cards?: readonly TextCard[];
  steps?: readonly TextStep[];
  table?: SeoTableData;
  /** Paragraphs below steps or table. */
  proseAfter?: readonly string[];
  openQuestion?: TextAside;
  questions?: readonly FaqItem[];
  /** A block of the page's own. */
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

/** `QUESTIONS` stands for the questions that the page shows, word for word. */
export const QUESTIONS = 'questions';

type StructuredData =
  | { graph: readonly (SchemaRecord | typeof QUESTIONS)[] }
  /** One record without a graph around it. */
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
