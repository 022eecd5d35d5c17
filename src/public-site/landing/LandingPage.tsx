/*
 * Turns a landing record into a page component. `landingPage` wraps the record, `LandingPage` sets
 * the metadata and lays out the fixed frame, and `Section` draws the body of each section. Call
 * `landingPage` once at module level: each call returns a new component type, and React would
 * remount the page if that happened during rendering.
 */
import { useMemo } from 'react';
import { usePageMeta } from '../../core/page/pageMeta';
import { InlineText } from '../blocks/InlineText';
import {
  SeoBrief,
  SeoCardGrid,
  SeoFaq,
  SeoFinalCta,
  SeoHero,
  SeoLastUpdated,
  SeoOpenQuestion,
  SeoPictures,
  SeoPublicPage,
  SeoSection,
  SeoSteps,
  SeoTable,
} from '../blocks/seoBlocks';
import { landingMeta, type LandingRecord, type LandingSection, type TextAside } from './landingRecord';

/** Creates the component of a landing page. */
export const landingPage = (page: LandingRecord) => () => <LandingPage page={page} />;

function LandingPage({ page }: { page: LandingRecord }) {
  // Memoised so that `usePageMeta` gets the same object on each render until the record changes.
  usePageMeta(useMemo(() => landingMeta(page), [page]));
  const { path, hero, ctaTo, brief, notice, sections, closing, related, relatedLast } = page;
  const { pictures, lead, ...heading } = hero;
  // Built once and placed either before or after the closing call to action, depending on
  // `relatedLast`.
  const links = related && (
    <p className="seo-pub-related">
      <InlineText text={related} />
    </p>
  );

  return (
    <SeoPublicPage>
      <SeoHero {...heading} lead={<InlineText text={lead} />} ctaTo={ctaTo} />
      {pictures && <SeoPictures {...pictures} />}
      {brief && (
        <SeoBrief>
          <InlineText text={brief} />
        </SeoBrief>
      )}
      {notice && <Aside {...notice} />}
      <SeoLastUpdated path={path} />
      {sections.map((section) => (
        <Section key={section.id} section={section} />
      ))}
      {!relatedLast && links}
      <SeoFinalCta {...closing} ctaTo={ctaTo} />
      {relatedLast && links}
    </SeoPublicPage>
  );
}

/**
 * `desc` comes after the spread so that the rendered element replaces the plain string.
 */
const withInlineText = <Item extends { title: string; desc: string }>(items: readonly Item[]) =>
  items.map((item) => ({ ...item, desc: <InlineText text={item.desc} subject={item.title} /> }));

function Section({ section }: { section: LandingSection }) {
  // What is not named here is spread into `SeoSection`, so a new body field must be taken out at
  // this point. The drawing order is fixed below, whatever the order in the record.
  const { sub, prose, cards, steps, table, proseAfter, openQuestion, questions, content, ...heading } =
    section;
  return (
    <SeoSection {...heading} sub={sub && <InlineText text={sub} />}>
      {prose && <Paragraphs texts={prose} className="seo-pub-prose" />}
      {cards && <SeoCardGrid items={withInlineText(cards)} />}
      {steps && <SeoSteps items={withInlineText(steps)} />}
      {table && <SeoTable {...table} />}
      {proseAfter && <Paragraphs texts={proseAfter} className="seo-pub-prose" />}
      {openQuestion && <Aside {...openQuestion} />}
      {questions && <SeoFaq items={questions} />}
      {content}
    </SeoSection>
  );
}

const Aside = ({ title, text }: TextAside) => (
  <SeoOpenQuestion title={title}>
    <Paragraphs texts={text} />
  </SeoOpenQuestion>
);

/**
 * The text itself is the key, so two identical paragraphs in one list would clash.
 */
const Paragraphs = ({ texts, className }: { texts: readonly string[]; className?: string }) =>
  texts.map((text) => (
    <p key={text} className={className}>
      <InlineText text={text} />
    </p>
  ));
