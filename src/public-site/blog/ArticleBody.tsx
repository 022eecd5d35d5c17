import { useMemo } from 'react';
import { useLocation } from 'react-router';
import { sanitizeArticle } from '../../core/text/description';

/** The markup of an article, once it has passed the sanitiser. */
export function ArticleBody({ html }: { html: string | null | undefined }) {
  const { pathname } = useLocation();
  const safe = useMemo(() => sanitizeArticle(html, pathname), [html, pathname]);
  if (!safe) return null;
  // oxlint-disable-next-line react/no-danger
  return <div className="seo-prose" dangerouslySetInnerHTML={{ __html: safe }} />;
}
