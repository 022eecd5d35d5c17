import { useMemo, type MouseEvent } from 'react';
import { useLocation, useNavigate } from 'react-router';
import { sanitizeArticle } from '../../core/text/description';

/** Renders an article's HTML, after sanitising it. */
export function ArticleBody({ html }: { html: string | null | undefined }) {
  const { pathname } = useLocation();
  const navigate = useNavigate();
  const safe = useMemo(() => sanitizeArticle(html, pathname), [html, pathname]);

  /** Scrolls to a chapter again if its link is clicked twice. Browsers do nothing if the URL stays the same. */
  function followAgain({ target }: MouseEvent): void {
    const link = (target as Element).closest('a');
    if (link?.href === window.location.href) void navigate(link.hash.slice(1), { replace: true });
  }

  if (!safe) return null;
  // Only the links inside can be clicked, and they are focusable. Their clicks bubble up to this element.
  // oxlint-disable-next-line react/no-danger, jsx-a11y/click-events-have-key-events, jsx-a11y/no-static-element-interactions
  return <div className="seo-prose" onClick={followAgain} dangerouslySetInnerHTML={{ __html: safe }} />;
}
