import { errorBody, errorStatus } from '../../core/http/errors';
import { formatDayMonthTimeIt, formatShortDateTimeIt } from '../../core/text/dates';
import { isFilledText } from '../../core/text/json';
import { pluralize } from '../../core/text/values';

/** The forum where the platform's venues talk to each other. The server counts, sorts and decides who may edit. */

export interface ForumCategory {
  slug: string;
  name: string;
  iconEmoji: string;
  description: string;
  threadCount: number;
  /** How many replies to this venue are unread. */
  unreadMentionCount: number;
}

export const discussionsText = (count: number) => pluralize(count, 'discussione', 'discussioni');
export const repliesText = (count: number) => `${count} risposte`;

export const MESSAGE_MISSING = 'Scrivi il messaggio.';

/** Returns an error message for each missing field. */
export const threadProblems = ({ title, body }: { title: string; body: string }) => ({
  title: !title.trim() && 'Scrivi il titolo della discussione.',
  body: !body.trim() && MESSAGE_MISSING,
});

export interface ForumAuthor {
  reputationPoints?: number | null;
  badges?: { badgeType: string }[] | null;
}

/** A discussion in the list of its category. */
export interface ForumThread {
  id: number;
  title: string;
  pinned: boolean;
  locked: boolean;
  unreadMentionCount: number;
  authorRestaurantName?: string | null;
  author?: ForumAuthor | null;
  replyCount: number;
  lastActivityAt: string;
}

/** A message. The opening message has the discussion's ID, which may also be the ID of a reply. */
export interface ForumPost {
  id: number;
  openingPost: boolean;
  body: string;
  authorRestaurantName?: string | null;
  author?: ForumAuthor | null;
  replyToPostId?: number | null;
  mentionsOpeningPost?: boolean;
  replyToAuthorRestaurantName?: string | null;
  replyToBodyPreview?: string | null;
  ownedByCurrentRestaurant: boolean;
  createdAt: string;
}

/** A discussion with all its messages. */
export interface ForumThreadDetail {
  id: number;
  title: string;
  pinned: boolean;
  locked: boolean;
  categorySlug: string;
  categoryName: string;
  ownedByCurrentRestaurant: boolean;
  posts: ForumPost[];
}

export interface ForumCategoryPage {
  category: ForumCategory;
  threads: ForumThread[];
}

export const FORUM_TITLE_MAX = 500;
export const FORUM_BODY_MAX = 20_000;

export const FORUM_BADGES = [
  { badgeType: 'CONTRIBUTOR', emoji: '🌟', label: 'Contributore' },
  { badgeType: 'EXPERT', emoji: '💎', label: 'Esperto' },
] as const;

/** Each reason is also sent to the server, as it is. */
export const FORUM_REPORT_REASONS = ['Spam', 'Contenuto offensivo', 'Off-topic', 'Altro'] as const;
export type ForumReportReason = (typeof FORUM_REPORT_REASONS)[number];

export const forumPath = (slug?: string, threadId?: number) =>
  ['/admin/forum', slug && `/c/${encodeURIComponent(slug)}`, threadId && `/t/${threadId}`]
    .filter(Boolean)
    .join('');

/** The key of the opening message. The key of a reply is its ID. */
export const OPENING_KEY = 'opening';

/** Returns a key that is unique within the discussion. */
export const postKey = ({ id, openingPost }: Pick<ForumPost, 'id' | 'openingPost'>) =>
  openingPost ? OPENING_KEY : String(id);

/** Returns the key of the message that this one replies to. */
export const answeredKey = ({ mentionsOpeningPost, replyToPostId }: ForumPost) =>
  mentionsOpeningPost ? OPENING_KEY : String(replyToPostId ?? '');

/** Returns the ID of the message's element on the page. */
export const postElementId = (key: string) => `forum-post-${key}`;

/** Returns the latest replies to this venue, as many as the list of discussions counted as unread. */
export function unreadAnswers(posts: readonly ForumPost[], unread: number): string[] {
  const own = new Set(posts.filter((post) => post.ownedByCurrentRestaurant).map(postKey));
  const answers = posts.filter((post) => !post.ownedByCurrentRestaurant && own.has(answeredKey(post)));
  return unread > 0 ? answers.slice(-unread).map(postKey) : [];
}

/** With more messages than this, the reply box is off the screen when a discussion opens. */
const MANY_POSTS = 5;
export const isLongThread = ({ posts, locked }: ForumThreadDetail) => !locked && posts.length > MANY_POSTS;

const PREVIEW_MAX = 160;

export const buildQuotePreview = (body: string) =>
  body.length <= PREVIEW_MAX
    ? body
    : `${body
        .slice(0, PREVIEW_MAX - 1)
        .replace(/\s+/g, ' ')
        .trim()}…`;

// ── Texts ───────────────────────────────────────────────────────────────────────────────────────────

export const FORUM_LOADING = 'Caricamento forum…';
export const NO_THREADS = 'Nessuna discussione ancora. Apri la prima!';
export const NEW_ANSWER = 'Nuova risposta a te';
export const WRITE_REPLY = 'Scrivi una risposta';
export const REPORTED = 'Segnalato. Grazie.';

export const FORUM_FAILED = 'Operazione non riuscita. Riprova.';

export function forumErrorMessage(error: unknown): string {
  const data = (error as { response?: { data?: unknown } } | undefined)?.response?.data;
  // Ignore HTML, which is the error page of a gateway.
  if (isFilledText(data) && !data.trimStart().startsWith('<')) return data;
  const { message, detail, error: reason } = errorBody(error);
  return [message, detail, reason].find(isFilledText) ?? FORUM_FAILED;
}

export const isGone = (error: unknown) => errorStatus(error) === 404;

const asReceived = (format: (instant: string) => string) => (instant: string) =>
  Number.isNaN(Date.parse(instant)) ? instant : format(instant);

/** Returns "5 mar 2026, 14:07". */
export const formatForumDateTime = asReceived(formatShortDateTimeIt);
/** Returns "5 mar, 14:07". */
export const formatForumDate = asReceived(formatDayMonthTimeIt);

export const unreadMentions = (count: number, where: string) =>
  `${pluralize(count, 'menzione non letta', 'menzioni non lette')} in questa ${where}`;
