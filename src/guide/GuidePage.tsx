/*
 * Renders the guide as one long page. Groups and articles from useGuide are merged with those from
 * guideQuery, arranged into areas, and narrowed to the venue's business categories unless the
 * reader asks for all of them. The resulting list feeds both the table of contents and the
 * sections below it, so their numbers and anchors agree. Only the venue's state holds back the
 * content; a failed guideQuery just adds a notice.
 */
import { useQuery } from '@tanstack/react-query';
import { memo, useMemo, useState } from 'react';
import { Link } from '../ui/Link';
import { CheckField } from '../ui/fields/Field';
import { AdminPageHeader } from '../ui/page/AdminPageHeader';
import { AdminPageShell } from '../ui/page/AdminPageShell';
import { Skeleton } from '../ui/reading/AsyncView';
import { normalizeBusinessCategories } from '../venue/restaurant';
import { useRestaurantMe } from '../venue/restaurantApi';
import { GuideArticleBody } from './GuideArticleBody';
import { guideQuery } from './guideApi';
import { areasFor, countArticles, guideAreas, mergeGuideArticles, type GuideArea } from './guideModel';
import { useGuide, VENUE_UNREAD } from './useGuide';

/**
 * Shared by the loading and the loaded page, so the title stays the same when the skeleton gives
 * way to the text.
 */
const HEADING = { eyebrow: 'Documentazione', title: 'Guida Orvetta' };

/** Shows the whole guide on one page, with the articles for this kind of venue. */
export default function GuidePage() {
  // Rendering doesn't wait for this query: `added` is undefined until there is data, and the merge
  // below has to accept that.
  const { data: added, isError } = useQuery(guideQuery);
  const categories = useRestaurantMe().data?.businessCategories;
  const [showAll, setShowAll] = useState(false);

  // Keep every hook above the early return for isVenueComing, because React needs the same hooks
  // in the same order on each render.
  const { groups, articles, isVenueComing, isVenueUnread } = useGuide();
  // Memoized so that `areas` keeps its identity across unrelated renders, which lets the memoized
  // Area sections skip theirs.
  const all = useMemo(
    () => guideAreas(groups, mergeGuideArticles(articles, added)),
    [groups, articles, added],
  );
  const areas = useMemo(
    () => (showAll ? all : areasFor(all, normalizeBusinessCategories(categories))),
    [all, categories, showAll],
  );
  const shown = countArticles(areas);
  // With 40 articles in total and 37 shown, this is 3 and the plural sentence appears. With
  // showAll on, both counts come from the same list, so it is 0 and the sentence goes away.
  const hidden = countArticles(all) - shown;

  // Wait for the venue: areas that appear or disappear later would move the text while it is being read.
  if (isVenueComing)
    return (
      <AdminPageShell eventsAdmin className="guide-page">
        <AdminPageHeader {...HEADING} />
        <Skeleton>Caricamento manuale…</Skeleton>
      </AdminPageShell>
    );
  return (
    <AdminPageShell eventsAdmin className="guide-page">
      <AdminPageHeader
        {...HEADING}
        subtitle={`${areas.length} aree · ${shown} guide · apri l'indice o scorri per leggere istruzioni aggiornate al pannello admin.`}
      />
      <div className="guide-page__choice">
        <CheckField
          label="Mostra tutte le guide, anche quelle degli altri tipi di attività"
          checked={showAll}
          onChange={setShowAll}
        />
        {hidden > 0 && !isVenueUnread && (
          <p className="small soft">
            {hidden === 1
              ? '1 guida è nascosta perché riguarda un tipo di attività che non hai dichiarato.'
              : `${hidden} guide sono nascoste perché riguardano tipi di attività che non hai dichiarato.`}{' '}
            Le categorie del locale si cambiano dal Profilo.
          </p>
        )}
      </div>
      {isError && (
        <p className="small soft" role="status">
          Impossibile sincronizzare con il server; mostro la copia locale.
        </p>
      )}
      {isVenueUnread && (
        <p className="small soft" role="status">
          {VENUE_UNREAD}
        </p>
      )}
      <Contents areas={areas} />
      {areas.map((area, index) => (
        <Area key={area.group.id} area={area} number={index + 1} />
      ))}
    </AdminPageShell>
  );
}

/** An anchor that no article or group uses. */
const CONTENTS = 'indice';

/**
 * Each link's hash must equal an element id set in Area, so group and article ids share one
 * namespace and must be unique across both.
 */
const Contents = ({ areas }: { areas: GuideArea[] }) => (
  <nav id={CONTENTS} className="toc" aria-label="Indice">
    <h2>Indice</h2>
    <ol className="toc-list">
      {areas.map(({ group, articles }, index) => (
        <li key={group.id}>
          <Link to={{ hash: group.id }}>
            <strong>
              {index + 1}. {group.title}
            </strong>
          </Link>
          <p className="toc-sub">{group.subtitle}</p>
          <ul className="toc-articles">
            {articles.map(({ id, title }) => (
              <li key={id}>
                <Link to={{ hash: id }}>{title}</Link>
              </li>
            ))}
          </ul>
        </li>
      ))}
    </ol>
  </nav>
);

/**
 * `number` is the position among the areas shown, not a fixed property of the group: if the first
 * area is filtered out, the second becomes 1 and its articles 1.1, 1.2 and so on.
 */
const Area = memo(function Area({ area: { group, articles }, number }: { area: GuideArea; number: number }) {
  return (
    <section
      id={group.id}
      className={group.variant ? `guide-group guide-group--${group.variant}` : 'guide-group'}
    >
      <header className="guide-group__head">
        <span className="guide-group__num">{number}</span>
        <h2>{group.title}</h2>
        <Link className="button button--small guide-group__up" to={{ hash: CONTENTS }}>
          ↑ Indice
        </Link>
      </header>
      <p className="guide-group__sub">
        {group.subtitle} · {articles.length} guide
      </p>
      <div className="guide-group__body">
        {articles.map(({ id, title, subtitle, contentHtml }, index) => (
          <article key={id} id={id} className="guide-article">
            <header className="guide-article__head">
              <span className="guide-article__num">
                {number}.{index + 1}
              </span>
              <div>
                <h3>{title}</h3>
                <p className="guide-article__sub">{subtitle}</p>
              </div>
            </header>
            <GuideArticleBody html={contentHtml} />
          </article>
        ))}
      </div>
    </section>
  );
});
