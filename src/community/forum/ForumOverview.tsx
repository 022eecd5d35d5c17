/*
 * Shows the start page of the forum: a collapsible panel with one card per category, each linking
 * to the category's own page. The query's answer is the list of categories itself, and its length
 * supplies the counts in the panel's header. Nothing is kept in local state here.
 */
import { useQuery } from '@tanstack/react-query';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { ForumUnreadDot } from '../ForumUnreadDot';
import { forumOverviewQuery } from './forumApi';
import { discussionsText, FORUM_LOADING, forumPath, type ForumCategory } from './forumModel';

/**
 * Brings its own `AdminPageShell`, unlike the category and discussion views, which get theirs from
 * `ForumPage`. Wrapping this one as well would nest two shells.
 */
export function ForumOverview() {
  const read = useQuery(forumOverviewQuery);
  // The page header needs no data, so it stands outside `AsyncView` and stays visible while the
  // categories load or if they fail to.
  return (
    <AdminPageShell eventsAdmin>
      <AdminPageHeader
        eyebrow="Community"
        title="Forum community"
        subtitle="Scambia domande e risposte con altri ristoratori Orvetta: gestione del locale, menu digitale, marketing, eventi e molto altro."
      />
      <AsyncView query={read} what="le categorie del forum" loading={FORUM_LOADING}>
        {(categories) => (
          <AdminCollapsiblePanel
            variant="categories"
            defaultOpen
            title="Categorie forum"
            subtitle={`${categories.length} sezioni`}
            count={categories.length}
            countAriaLabel={`${categories.length} categorie forum`}
          >
            <ul className="forum-categories">
              {categories.map((category) => (
                <li key={category.slug}>
                  <CategoryCard {...category} />
                </li>
              ))}
            </ul>
          </AdminCollapsiblePanel>
        )}
      </AsyncView>
    </AdminPageShell>
  );
}

/**
 * The emoji is hidden from screen readers, because the name next to it already says what the card
 * is. The dot only tells that there are unread mentions: it gets no title with their number, as it
 * does in the category view.
 */
const CategoryCard = ({
  slug,
  iconEmoji,
  name,
  description,
  threadCount,
  unreadMentionCount,
}: ForumCategory) => (
  <Link className="card forum-category" to={forumPath(slug)}>
    <span className="forum-category__icon" aria-hidden="true">
      {iconEmoji}
    </span>
    <span className="forum-category__name">
      {name}
      {unreadMentionCount > 0 && <ForumUnreadDot />}
    </span>
    <span className="small soft">{description}</span>
    <span className="xs soft num">{discussionsText(threadCount)}</span>
  </Link>
);
