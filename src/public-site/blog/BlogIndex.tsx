/*
 * Draws the blog's list of articles from one of two sources: the data delivered inside the page,
 * or a request through the query client. The delivered data is looked up first, and the request is
 * enabled only if there is none. Both sources end in one query-shaped object, which feeds the
 * reading place, the structured data and the visible list. Sorting happens only when the list is
 * drawn, so the structured data keeps the order of the source.
 */
import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { usePageMeta } from '../../core/page/pageMeta';
import { platformUrl } from '../../core/page/platformAddresses';
import { asArray } from '../../core/text/values';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useReadingPlace } from '../../ui/useReadingPlace';
import { Breadcrumb } from '../blocks/Breadcrumb';
import { OvtMarketingShell } from '../frame/OvtMarketingShell';
import { readBlogIndexSsr } from '../seo/ssrData';
import { blogIndexQuery, tidyArticles } from './blogApi';
import {
  BLOG_DESCRIPTION,
  blogArticlePath,
  buildBlogJsonLd,
  formatBlogDate,
  newestFirst,
  READING_TIME,
  type PlatformBlogArticleSummary,
} from './platformBlog';

const URL = platformUrl('/blog');
const TITLE = 'Blog | Orvetta';
const EXCERPT_LENGTH = 150;

const published = (articles: readonly PlatformBlogArticleSummary[]) =>
  buildBlogJsonLd(
    articles.map(({ slug, title, publishedAt, excerpt }) => ({
      title,
      url: platformUrl(blogArticlePath(slug)),
      publishedAt: publishedAt ?? '',
      description: excerpt ?? '',
    })),
  );

/**
 * A text of exactly 150 characters stays whole, while one of 151 becomes its first 150 plus "…".
 */
const shortened = (text: string) =>
  text.length > EXCERPT_LENGTH ? `${text.slice(0, EXCERPT_LENGTH)}…` : text;

/**
 * Drops articles without a slug, as the request does, so both sources give the same kind of list.
 * The result is undefined, not an empty list, if nothing was delivered.
 */
function readDeliveredArticles(): PlatformBlogArticleSummary[] | undefined {
  const delivered = readBlogIndexSsr();
  return delivered ? tidyArticles(asArray(delivered.articles)) : undefined;
}

/** Lists the blog's articles, newest first. A server-rendered page contains them, so it makes no request. */
export default function BlogIndex() {
  // Reading in the state's initialiser keeps one array for the life of the component. A new array
  // on each render would make the memo below rebuild the structured data every time.
  const [delivered] = useState(readDeliveredArticles);
  // An empty delivered list is still truthy, so it turns the request off too.
  const read = useQuery({ ...blogIndexQuery, enabled: !delivered });
  const query = delivered ? { ...read, data: delivered, error: null } : read;
  const articles = query.data;
  // Stays undefined until there are articles. The whole list then counts as a single page.
  useReadingPlace('blog', { data: articles && { pages: [articles] } });
  const jsonLd = useMemo(() => published(articles ?? []), [articles]);
  usePageMeta({ title: TITLE, description: BLOG_DESCRIPTION, canonicalUrl: URL, ogUrl: URL, jsonLd });

  return (
    <OvtMarketingShell pageClassName="seo-public-page">
      <div className="seo-page">
        <Breadcrumb steps={[{ label: 'Home', to: '/' }]} current="Blog" />
        <header className="seo-hero">
          <h1 className="seo-h1 seo-h1--display">Blog Orvetta</h1>
          <p className="seo-lead seo-lead--600 seo-lead--center">
            Guide pratiche, strategie e consigli concreti per chi ha un ristorante e vuole digitalizzare il
            servizio, fare meno errori e incassare di più.
          </p>
        </header>
        <AsyncView query={query} what="gli articoli">
          {(shown) =>
            shown.length > 0 && (
              <section className="seo-section--blog-list seo-blog-list" aria-label="Articoli">
                {newestFirst(shown).map((article) => (
                  <ArticleCard key={article.slug} article={article} />
                ))}
              </section>
            )
          }
        </AsyncView>
      </div>
    </OvtMarketingShell>
  );
}

function ArticleCard({ article }: { article: PlatformBlogArticleSummary }) {
  const path = blogArticlePath(article.slug);
  // Without a readable date this is an empty text, and the line with the reading time is left out
  // as well.
  const date = formatBlogDate(article.publishedAt);
  return (
    <article className="seo-blog-card">
      <h2>
        <Link to={path}>{article.title}</Link>
      </h2>
      {date && (
        <p className="seo-blog-meta">
          {date} · {READING_TIME}
        </p>
      )}
      {article.excerpt && <p>{shortened(article.excerpt)}</p>}
      <Link className="seo-link seo-link--bold" to={path} aria-label={`Leggi l'articolo: ${article.title}`}>
        Leggi l'articolo →
      </Link>
    </article>
  );
}
