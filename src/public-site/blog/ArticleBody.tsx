import { useMemo, type MouseEvent } from 'react';
import { useLocation, useNavigate } from 'react-router';
import { sanitizeArticle } from '../../core/text/description';

/** The markup of an article, once it has passed the sanitiser. */
export function ArticleBody({ html }: { html: string | null | undefined }) {
  const { pathname } = useLocation();
  const navigate = useNavigate();
  const safe = useMemo(() => sanitizeArticle(html, pathname), [html, pathname]);

  /** The browser does nothing for the address that it has already: a reader wants to see the same chapter again. */
  function followAgain({ target }: MouseEvent): void {
    const link = (target as Element).closest('a');
    if (link?.href === window.location.href) void navigate(link.hash.slice(1), { replace: true });
  }

  if (!safe) return null;
  // The links inside are what can be pressed, also with the keyboard; the block only gets the bubbling event.
  // oxlint-disable-next-line react/no-danger, jsx-a11y/click-events-have-key-events, jsx-a11y/no-static-element-interactions
  return <div className="seo-prose" onClick={followAgain} dangerouslySetInnerHTML={{ __html: safe }} />;
}
