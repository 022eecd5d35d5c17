import { useLayoutEffect, useMemo, useRef, type MouseEvent, type RefObject } from 'react';
import { useNavigate } from 'react-router';
import { useRestaurantMe } from '../venue/restaurantApi';
import { bodyFor } from './guideModel';
import '../styles/guide/guide.css';
import '../styles/guide/previews.css';

interface GuideLinkHandlers {
  /** A page of the administration was asked for. */
  onPage: (path: string) => void;
  /** An article, or a block within one. */
  onAnchor: (id: string) => void;
}

/** Links of the articles stay within the app. With a key held, or to the outside, they are the browser's. */
function followGuideLink(event: MouseEvent, { onPage, onAnchor }: GuideLinkHandlers): void {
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
  /** On a page that shows all articles, the address names the place. */
  onAnchor?: (id: string) => void;
  onPage?: (path: string) => void;
}

/** The venue's address may come late and draw the article anew: what the reader has unfolded stays open. */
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

/** An article as this venue reads it. */
export function GuideArticleBody({ html, onAnchor, onPage }: GuideArticleBodyProps) {
  const venue = useRestaurantMe().data;
  const navigate = useNavigate();
  const filled = useMemo(() => ({ __html: bodyFor(venue, html) }), [venue, html]);
  const body = useRef<HTMLDivElement>(null);
  useKeptOpen(body, filled);
  return (
    // The markup is the app's own. The handler serves the links in it, which the keyboard reaches by themselves.
    // oxlint-disable-next-line react/no-danger, jsx-a11y/click-events-have-key-events, jsx-a11y/no-static-element-interactions
    <div
      ref={body}
      className="guide-content"
      onClick={(event) =>
        followGuideLink(event, {
          onPage: onPage ?? ((path) => void navigate(path)),
          onAnchor: onAnchor ?? ((id) => void navigate({ hash: id })),
        })
      }
      // oxlint-disable-next-line react/no-danger
      dangerouslySetInnerHTML={filled}
    />
  );
}
