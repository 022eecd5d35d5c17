/*
 * Shows the guide on the phone as a list of areas, or as search results while the search field
 * holds text, and opens the chosen article in a sheet above it. The open article is not kept in
 * state: each render looks it up from the address hash, so opening and closing it are both
 * navigations. A tap in either list and an anchor within an article take the same path, through
 * `follow`.
 */
import { useMemo, useState } from 'react';
import { useLocation, useNavigate } from 'react-router';
import { GuideArticleBody } from '../../guide/GuideArticleBody';
import { findArticle, guideAreas, type GuideArea } from '../../guide/guideModel';
import { useGuide, VENUE_UNREAD } from '../../guide/useGuide';
import { useMobileHeader } from '../mobileHeader';
import { MobileSheet } from '../MobileSheet';
import { flattenGuideArticles, searchGuideArticles, type GuideEntry } from './guideSearch';
import '../../styles/mobile/mobile-guide.css';
import { SearchCount } from '../../ui/reading/SearchCount';
import { useRunOnce } from '../../ui/writing/useRunOnce';

export default function MobileGuideScreen() {
  const navigate = useNavigate();
  const { groups, articles, isVenueUnread } = useGuide(true);
  // Areas, entries and results are memoised in a chain. A keystroke changes `query` alone, so the
  // filter runs again over the same entries as long as `groups` and `articles` keep their
  // identity.
  const areas = useMemo(() => guideAreas(groups, articles), [groups, articles]);
  const entries = useMemo(() => flattenGuideArticles(areas), [areas]);
  const [query, setQuery] = useState('');
  // Held here and not in `MobileGuideGroups`, because a search unmounts that list and its state
  // would be lost.
  const [openArea, setOpenArea] = useState<string>();
  const found = useMemo(() => searchGuideArticles(entries, query), [entries, query]);
  // The hash names the article, as in the web administration, or a block within it, to which the app then scrolls.
  const { hash } = useLocation();
  const open = findArticle(articles, hash.slice(1));
  useMobileHeader({ title: 'Guida', subtitle: `${areas.length} aree · ${entries.length} guide` });

  // If the app was opened at an article's address, Back must lead to the guide, and not out of the app.
  useRunOnce(() => {
    // React Router numbers its history entries in `idx`, from 0. At 2, say, Back already leads to
    // an earlier entry of the app, so nothing is done. A missing `idx` compares as false and is
    // handled like 0.
    if (!open || window.history.state?.idx > 0) return;
    // The order matters: the article's entry first becomes the guide's, then the article is pushed
    // on top of it. `hash` still holds the value from this render, so the second call can bring it
    // back.
    void navigate({ hash: '' }, { replace: true });
    void navigate({ hash });
  });

  // Moving between blocks of the open article replaces the entry, so Back doesn't step through
  // each block. Another article gets its own entry. Without the check on `open`, an id that finds
  // nothing while no article is open would compare undefined with undefined and replace the
  // guide's entry.
  const follow = (id: string) =>
    void navigate({ hash: id }, { replace: open !== undefined && findArticle(articles, id) === open });

  return (
    <>
      <input
        className="input"
        type="search"
        aria-label="Cerca nella guida"
        placeholder="Cerca nella guida…"
        autoComplete="off"
        value={query}
        onChange={({ target }) => setQuery(target.value)}
      />
      {query.trim() ? (
        <>
          <SearchCount found={found.length} />
          <MobileGuideSearchResults found={found} query={query} onOpen={follow} />
        </>
      ) : (
        <MobileGuideGroups areas={areas} openArea={openArea} onOpenArea={setOpenArea} onOpen={follow} />
      )}
      <MobileSheet
        key={open?.id}
        open={open !== undefined}
        title={open?.title ?? 'Guida'}
        onClose={() => void navigate({ hash: '' }, { replace: true })}
      >
        {open && (
          <>
            {isVenueUnread && (
              <p className="small soft" role="status">
                {VENUE_UNREAD}
              </p>
            )}
            <p className="soft m-guide__articlesubtitle">{open.subtitle}</p>
            <GuideArticleBody html={open.contentHtml} onAnchor={follow} />
          </>
        )}
      </MobileSheet>
    </>
  );
}

interface ResultsProps {
  found: readonly GuideEntry[];
  query: string;
  onOpen: (id: string) => void;
}

function MobileGuideSearchResults({ found, query, onOpen }: ResultsProps) {
  if (found.length === 0) return <p className="soft">Nessuna guida corrisponde a «{query}».</p>;
  // The key joins both ids, because an article listed under two areas appears once for each.
  return (
    <ul className="records m-guide">
      {found.map(({ article, group }) => (
        <li key={`${group.id} ${article.id}`}>
          <button
            type="button"
            className="record"
            aria-label={`${article.title}, ${group.title}`}
            onClick={() => onOpen(article.id)}
          >
            <span className="record__main">
              <span className="record__title">{article.title}</span>
              <span className="record__detail">{group.title}</span>
            </span>
          </button>
        </li>
      ))}
    </ul>
  );
}

interface GroupsProps {
  areas: readonly GuideArea[];
  /** Only one area is open at a time. It is still open after a search. */
  openArea: string | undefined;
  onOpenArea: (id: string | undefined) => void;
  onOpen: (id: string) => void;
}

function MobileGuideGroups({ areas, openArea, onOpenArea, onOpen }: GroupsProps) {
  return (
    <ol className="records m-guide">
      {areas.map(({ group, articles }, index) => {
        // Opening an area overwrites the one id held by the screen, which closes the area that was
        // open. Tapping the open one sends undefined and closes it.
        const isOpen = group.id === openArea;
        return (
          <li key={group.id}>
            <button
              type="button"
              className="record"
              aria-expanded={isOpen}
              onClick={() => onOpenArea(isOpen ? undefined : group.id)}
            >
              <span className="m-guide__number num">{index + 1}</span>
              <span className="record__main">
                <span className="record__title">{group.title}</span>
                <span className="record__detail">{articles.length} guide</span>
              </span>
              <span aria-hidden="true">{isOpen ? '−' : '+'}</span>
            </button>
            {isOpen && (
              <ul className="m-guide__articles">
                {articles.map(({ id, title }) => (
                  <li key={id}>
                    <button type="button" className="button button--quiet" onClick={() => onOpen(id)}>
                      {title}
                    </button>
                  </li>
                ))}
              </ul>
            )}
          </li>
        );
      })}
    </ol>
  );
}
