import { useLayoutEffect, useMemo, useRef, type MouseEvent, type RefObject } from 'react';
import { useNavigate } from 'react-router';
import { useRestaurantMe } from '../venue/restaurantApi';
import { bodyFor } from './guideModel';
import '../styles/guide/guide.css';
import '../styles/guide/previews.css';

/** Opens links within the app without a page load. The browser handles other links, and clicks with a modifier key. */
function followGuideLink(
  event: MouseEvent,
  onPage: (path: string) => void,
  onAnchor: (id: string) => void,
): void {
  if (event.metaKey || event.ctrlKey || event.shiftKey || event.altKey) return;
  const anchor = event.target instanceof Element ? event.target.closest('a') : null;
  const target = anchor?.target === '_blank' ? '' : (anchor?.getAttribute('href') ?? '');
  if (!/^(#|\/admin)/.test(target)) return;
  event.preventDefault();
  if (target.startsWith('#')) onAnchor(target.slice(1));
  else onPage(target);
}

interface GuideArticleBodyProps {
  html: string;
  /** Called for links to an article, or to a block within one. By default, the URL changes to that anchor. */
  onAnchor?: (id: string) => void;
}

/** Keeps the reader's open `<details>` open when the article is rendered again, because the venue has loaded late. */
function useKeptOpen(body: RefObject<HTMLElement | null>, drawn: unknown): void {
  const opened = useRef<boolean[]>([]);
  useLayoutEffect(() => {
    const blocks = [...(body.current?.querySelectorAll('details') ?? [])];
    for (const [index, block] of blocks.entries()) {
      block.open = opened.current[index] ?? false;
      block.addEventListener('toggle', () => (opened.current[index] = block.open));
    }
  }, [body, drawn]);
}

/** Shows an article, with links to this venue's own pages. */
export function GuideArticleBody({ html, onAnchor }: GuideArticleBodyProps) {
  const venue = useRestaurantMe().data;
  const navigate = useNavigate();
  const filled = useMemo(() => ({ __html: bodyFor(venue, html) }), [venue, html]);
  const body = useRef<HTMLDivElement>(null);
  useKeptOpen(body, filled);
  return (
    // The markup comes from the app and its server. The links in it are focusable, so this element doesn't have to be.
    // oxlint-disable-next-line react/no-danger, jsx-a11y/click-events-have-key-events, jsx-a11y/no-static-element-interactions
    <div
      ref={body}
      className="guide-content"
      onClick={(event) =>
        followGuideLink(
          event,
          (path) => void navigate(path),
          onAnchor ?? ((id) => void navigate({ hash: id })),
        )
      }
      // oxlint-disable-next-line react/no-danger
      dangerouslySetInnerHTML={filled}
    />
  );
}
