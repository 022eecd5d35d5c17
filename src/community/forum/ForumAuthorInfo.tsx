/*
 * Renders the author line that discussions and messages share: the venue's name, its points and
 * its badges.
 */
import { FORUM_BADGES, type ForumAuthor } from './forumModel';

interface ForumAuthorInfoProps {
  /**
   * Callers spread a whole discussion or message into these props, so these names must match the
   * fields there.
   */
  authorRestaurantName?: string | null;
  author?: ForumAuthor | null;
}

/** Shows who wrote a message or started a discussion. */
export function ForumAuthorInfo({ authorRestaurantName, author }: ForumAuthorInfoProps) {
  const points = author?.reputationPoints ?? 0;
  return (
    <span className="forum-author">
      <strong className="as-typed">{authorRestaurantName}</strong>
      {points > 0 && (
        <span className="forum-author__points num" title={`${points} punti reputazione`}>
          ⭐ {points}
        </span>
      )}
      {author?.badges?.map(({ badgeType }) => {
        // A badge type that `FORUM_BADGES` doesn't list is skipped, so an unknown one from the
        // server leaves no gap.
        const badge = FORUM_BADGES.find((known) => known.badgeType === badgeType);
        return (
          badge && (
            <span key={badgeType} role="img" aria-label={badge.label} title={badge.label}>
              {badge.emoji}
            </span>
          )
        );
      })}
    </span>
  );
}
