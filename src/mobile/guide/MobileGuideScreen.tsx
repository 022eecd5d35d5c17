import { useMemo, useState } from 'react';
import { useNavigate } from 'react-router';
import { GuideArticleBody } from '../../guide/GuideArticleBody';
import { GUIDE_ARTICLES, GUIDE_GROUPS } from '../../guide/guideContent';
import { guideAreas } from '../../guide/guideModel';
import { useMobileHeader } from '../mobileHeader';
import { MobileSheet } from '../MobileSheet';
import { flattenGuideArticles, searchGuideArticles, type GuideEntry } from './guideSearch';
import '../../styles/mobile/mobile-guide.css';
import { SearchCount } from '../../ui/reading/SearchCount';

const AREAS = guideAreas(GUIDE_GROUPS, GUIDE_ARTICLES);
const ENTRIES = flattenGuideArticles(AREAS);

export default function MobileGuideScreen() {
  const navigate = useNavigate();
  const [query, setQuery] = useState('');
  const [openId, setOpenId] = useState<string>();
  const open = GUIDE_ARTICLES.find(({ id }) => id === openId);
  const found = useMemo(() => searchGuideArticles(ENTRIES, query), [query]);
  useMobileHeader({ title: 'Guida', subtitle: `${AREAS.length} aree · ${ENTRIES.length} guide` });

  /** To another article, or to a block of this one, which may be folded away. */
  function follow(id: string): void {
    if (GUIDE_ARTICLES.some((article) => article.id === id)) return setOpenId(id);
    const block = document.getElementById(id);
    for (let part = block?.parentElement; part; part = part.parentElement)
      if (part instanceof HTMLDetailsElement) part.open = true;
    block?.scrollIntoView();
  }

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
          <MobileGuideSearchResults found={found} query={query} onOpen={setOpenId} />
        </>
      ) : (
        <MobileGuideGroups onOpen={setOpenId} />
      )}
      <MobileSheet
        key={openId}
        open={open !== undefined}
        title={open?.title ?? 'Guida'}
        onClose={() => setOpenId(undefined)}
      >
        {open && (
          <>
            <p className="soft m-guide__articlesubtitle">{open.subtitle}</p>
            <GuideArticleBody
              html={open.contentHtml}
              onAnchor={follow}
              onPage={(path) => {
                setOpenId(undefined);
                void navigate(path);
              }}
            />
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

/** One area at a time is open. */
function MobileGuideGroups({ onOpen }: { onOpen: (id: string) => void }) {
  const [openGroup, setOpenGroup] = useState<string>();
  return (
    <ol className="records m-guide">
      {AREAS.map(({ group, articles }, index) => {
        const isOpen = group.id === openGroup;
        return (
          <li key={group.id}>
            <button
              type="button"
              className="record"
              aria-expanded={isOpen}
              onClick={() => setOpenGroup(isOpen ? undefined : group.id)}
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
