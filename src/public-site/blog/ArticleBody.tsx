import { useMemo } from 'react';
import { sanitizeArticle } from '../../core/text/description';

/** The markup of an article, once it has passed the sanitiser. */
export function ArticleBody({ html }: { html: string | null | undefined }) {
  const safe = useMemo(() => sanitizeArticle(html), [html]);
  if (!safe) return null;
  // oxlint-disable-next-line react/no-danger
  return <div className="seo-prose" dangerouslySetInnerHTML={{ __html: safe }} />;
}
