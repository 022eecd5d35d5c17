/*
 * Draws one article, chosen by the slug in the address. An article delivered inside the page takes
 * the place of the request, and both sources end in one query-shaped object. A null result or a
 * 404 leads to the "not found" view, and everything else, such as loading or another error, goes
 * through the async view. The page's metadata comes from the same result, so it changes together
 * with what is shown.
 */
import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { useParams } from 'react-router';
import { errorStatus } from '../../core/http/errors';
import { usePageMeta } from '../../core/page/pageMeta';
import { platformUrl } from '../../core/page/platformAddresses';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { Breadcrumb } from '../blocks/Breadcrumb';
import { OvtMarketingShell } from '../frame/OvtMarketingShell';
import { REGISTER_PATH } from '../frame/siteNavigation';
import { readBlogArticleSsr } from '../seo/ssrData';
import { ArticleBody } from './ArticleBody';
import { blogArticleQuery } from './blogApi';
import { BlogShareButtons } from './BlogShareButtons';
import {
  blogArticlePath,
  blogArticleMeta,
  formatBlogDate,
  READING_TIME,
  type PlatformBlogArticle,
} from './platformBlog';
import { BLOG_RELATED_PRODUCTS, blogRelatedProductKind } from './relatedProducts';

export default function BlogPost() {
  const { slug = '' } = useParams();
  // Looks again whenever the slug changes, because the component may stay mounted when the reader
  // goes from one article to another. Delivered data for a different slug gives null, and the
  // request takes over.
  const delivered = useMemo(() => readBlogArticleSsr(slug), [slug]);
  const read = useQuery({ ...blogArticleQuery(slug), enabled: !delivered && slug !== '' });
  // Data delivered without an article becomes null, so the page shows "not found" without asking
  // the server.
  const query = delivered ? { ...read, data: delivered.article ?? null, error: null } : read;
  // The comparison with null must stay strict: undefined means that there is no answer yet, or
  // that the request failed. After a 500, for example, the data is undefined and the status isn't
  // 404, so the async view handles the error.
  const isGone = query.data === null || errorStatus(query.error) === 404;
  // Keeps three cases apart for the metadata: null for an article that is gone, undefined for one
  // that isn't known yet, and the article itself.
  const article = isGone ? null : query.data;
  const url = platformUrl(blogArticlePath(slug));
  usePageMeta(useMemo(() => blogArticleMeta(url, article), [url, article]));

  // The article is keyed by its slug, so going to another one mounts it afresh. Otherwise the
  // share buttons could still say "Copiato!" for the previous link.
  return (
    <OvtMarketingShell pageClassName="seo-public-page">
      <div className="seo-page seo-page--blog">
        {isGone ? (
          <NotFound />
        ) : (
          <AsyncView query={query} what="l'articolo">
            {(shown) => shown && <Article key={slug} article={shown} url={url} />}
          </AsyncView>
        )}
      </div>
    </OvtMarketingShell>
  );
}

const NotFound = () => (
  <header className="seo-hero seo-hero--blog">
    <h1 className="seo-h1">Articolo non trovato</h1>
    <p className="seo-lead">L'articolo che stai cercando non esiste o è stato rimosso.</p>
    <Link className="button button--main seo-cta-btn" to="/blog">
      Torna al Blog
    </Link>
  </header>
);

function Article({ article, url }: { article: PlatformBlogArticle; url: string }) {
  const date = formatBlogDate(article.publishedAt);
  return (
    <>
      <Breadcrumb
        steps={[
          { label: 'Home', to: '/' },
          { label: 'Blog', to: '/blog' },
        ]}
        current={article.title}
      />
      <header className="seo-hero seo-hero--blog">
        <h1 className="seo-h1">{article.title}</h1>
        {date && (
          <p className="seo-blog-meta">
            {date} · {READING_TIME}
          </p>
        )}
        {article.excerpt && <p className="seo-lead">{article.excerpt}</p>}
        <RegisterLink />
      </header>
      <section className="seo-section--md">
        <ArticleBody html={article.content} />
        {article.reviewedAt && (
          <p className="seo-note">
            Ultima revisione: <time dateTime={article.reviewedAt}>{formatBlogDate(article.reviewedAt)}</time>
          </p>
        )}
      </section>
      <RelatedProducts article={article} />
      <BlogShareButtons url={url} title={article.title} />
    </>
  );
}

const RegisterLink = () => (
  <Link className="button button--main seo-cta-btn" to={REGISTER_PATH}>
    Registra il tuo locale
  </Link>
);

/**
 * The kind is worked out from the article's own fields, such as its title, slug and tags, and
 * selects the texts and links of the box.
 */
function RelatedProducts({ article }: { article: PlatformBlogArticle }) {
  const { titolo, testo, links } = BLOG_RELATED_PRODUCTS[blogRelatedProductKind(article)];
  return (
    <aside className="seo-cta-band seo-cta-band--blog" aria-label="Prodotto correlato">
      <p className="seo-cta-band-lead">{titolo}</p>
      <p>{testo}</p>
      <ul className="seo-ssr-correlati">
        {links.map(({ label, to }) => (
          <li key={to}>
            <Link className="seo-link seo-link--bold" to={to}>
              {label}
            </Link>
          </li>
        ))}
      </ul>
      <RegisterLink />
    </aside>
  );
}
