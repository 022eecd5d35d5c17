import {
  FORUM_BODY_MAX,
  FORUM_REPORT_REASONS,
  FORUM_TITLE_MAX,
  type ForumAuthor,
  type ForumCategory,
  type ForumCategoryPage,
  type ForumPost,
  type ForumThread,
  type ForumThreadDetail,
} from '../../src/community/forum/forumModel';
import { flag, integer, oneOf, read, readAll, textUpTo, type Reader } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { platformTable, type Store, type Stored } from '../kit/store';
import { staff } from '../venue/staff';
import { restaurants } from '../venue/venues';

interface Section {
  id: number;
  slug: string;
  name: string;
  iconEmoji: string;
  description: string;
}

/** All messages share one sequence of IDs, so that a report always identifies exactly one of them. */
interface Message {
  id: number;
  venueId: number;
  body: string;
  createdAt: string;
  /** Only in the message that opens a discussion. */
  discussion?: { title: string; sectionId: number; pinned: boolean; locked: boolean };
  /** Only in replies: the ID of the discussion's first message. */
  threadId?: number;
  /** A copy of the answered message, because that may be changed or deleted later. */
  answers?: { id: number; venueId: number; preview: string };
}

interface Mention {
  id: number;
  venueId: number;
  threadId: number;
  messageId: number;
}

interface Report {
  id: number;
  messageId: number;
  venueId: number;
  reason: string;
}

type Records = { store: Store };

export const forumSections = platformTable<Section>('forumSections');
export const forumMessages = platformTable<Message>('forumMessages');
export const forumReports = platformTable<Report>('forumReports');
const unreadMentions = platformTable<Mention>('forumMentions');

export const countForumMentions = (venue: Records & { id: number }) =>
  unreadMentions(venue).where(({ venueId }) => venueId === venue.id).length;

const repliesIn = (records: Records, threadId: number) =>
  forumMessages(records).where((message) => message.threadId === threadId);

function discussionOf(records: Records, id: number) {
  const opening = forumMessages(records).get(id);
  const { discussion } = opening;
  return discussion ? { opening, discussion } : refuse(404, 'Questa discussione non esiste più.');
}

interface Written {
  venueId: number;
  body: string;
  createdAt: string;
}

export const openDiscussion = (records: Records, written: Written, discussion: Message['discussion']) =>
  forumMessages(records).add({ ...written, discussion });

function extractOf(body: string): string {
  const line = body.replace(/\s+/g, ' ');
  return line.length <= 120 ? line : `${line.slice(0, 119).trimEnd()}…`;
}

/** Adds a reply. If it answers a message, the author of that gets an unread mention. */
export function addReply(records: Records, threadId: number, written: Written, answeredId?: number) {
  const answered = answeredId === undefined ? undefined : forumMessages(records).get(answeredId);
  if (answered && (answered.threadId ?? answered.id) !== threadId)
    refuse(400, "Il messaggio citato è di un'altra discussione.");
  const answers = answered && {
    id: answered.id,
    venueId: answered.venueId,
    preview: extractOf(answered.body),
  };
  const reply = forumMessages(records).add({ ...written, threadId, answers });
  if (answered && answered.venueId !== written.venueId)
    unreadMentions(records).add({ venueId: answered.venueId, threadId, messageId: reply.id });
  return reply;
}

export const markMentionsRead = (records: Records, threadId: number, venueId: number) =>
  unreadMentions(records).removeWhere(
    (mention) => mention.threadId === threadId && mention.venueId === venueId,
  );

// ── Views ───────────────────────────────────────────────────────────────────────────────────────────

const nameOf = (records: Records, id: number) =>
  restaurants(records).find((restaurant) => restaurant.id === id)?.name ?? 'Locale eliminato';

/** Authors get points for writing, and more for being answered. */
function describeAuthor(records: Records, venueId: number): ForumAuthor {
  const written = forumMessages(records).where((message) => message.venueId === venueId).length;
  const answered = forumMessages(records).where(({ answers }) => answers?.venueId === venueId).length;
  const reputationPoints = 2 * written + 5 * answered;
  const badges = [
    reputationPoints >= 20 && { badgeType: 'EXPERT' },
    reputationPoints >= 10 && { badgeType: 'CONTRIBUTOR' },
  ].filter((badge) => badge !== false);
  return { reputationPoints, badges };
}

function describeThread(records: Records, reader: number, opening: Stored<Message>): ForumThread {
  const { discussion } = discussionOf(records, opening.id);
  const replies = repliesIn(records, opening.id);
  return {
    id: opening.id,
    title: discussion.title,
    pinned: discussion.pinned,
    locked: discussion.locked,
    unreadMentionCount: unreadMentions(records).where(
      ({ venueId, threadId }) => venueId === reader && threadId === opening.id,
    ).length,
    authorRestaurantName: nameOf(records, opening.venueId),
    author: describeAuthor(records, opening.venueId),
    replyCount: replies.length,
    lastActivityAt: (replies.at(-1) ?? opening).createdAt,
  };
}

const threadsIn = (records: Records, reader: number, sectionId: number) =>
  forumMessages(records)
    .where(({ discussion }) => discussion?.sectionId === sectionId)
    .map((opening) => describeThread(records, reader, opening))
    .sort(
      (one, other) =>
        Number(other.pinned) - Number(one.pinned) || other.lastActivityAt.localeCompare(one.lastActivityAt),
    );

function describeSection(records: Records, reader: number, section: Stored<Section>): ForumCategory {
  const { id, ...shown } = section;
  const threads = threadsIn(records, reader, id);
  return {
    ...shown,
    threadCount: threads.length,
    unreadMentionCount: threads.reduce((sum, thread) => sum + thread.unreadMentionCount, 0),
  };
}

function describePost(records: Records, reader: number, message: Stored<Message>): ForumPost {
  const { id, body, createdAt, venueId, threadId, answers } = message;
  const answersOpening = answers !== undefined && answers.id === threadId;
  return {
    id,
    body,
    createdAt,
    openingPost: threadId === undefined,
    authorRestaurantName: nameOf(records, venueId),
    author: describeAuthor(records, venueId),
    mentionsOpeningPost: answersOpening,
    replyToPostId: answers && !answersOpening ? answers.id : null,
    replyToAuthorRestaurantName: answers ? nameOf(records, answers.venueId) : null,
    replyToBodyPreview: answers?.preview ?? null,
    ownedByCurrentRestaurant: venueId === reader,
  };
}

function describeDetail(records: Records, reader: number, id: number): ForumThreadDetail {
  const { opening, discussion } = discussionOf(records, id);
  const { title, pinned, locked, sectionId } = discussion;
  const { slug, name } = forumSections(records).get(sectionId);
  return {
    id,
    title,
    pinned,
    locked,
    categorySlug: slug,
    categoryName: name,
    ownedByCurrentRestaurant: opening.venueId === reader,
    posts: [opening, ...repliesIn(records, id)].map((message) => describePost(records, reader, message)),
  };
}

// ── Endpoints ───────────────────────────────────────────────────────────────────────────────────────

const filledUpTo =
  (longest: number): Reader<string> =>
  (value, name) =>
    textUpTo(longest)(value, name).trim() || refuse(400, 'Scrivi un titolo e un messaggio.');

const TITLE = filledUpTo(FORUM_TITLE_MAX);
const BODY = filledUpTo(FORUM_BODY_MAX);

function ownMessage(platform: Platform, venueId: number, id: number): Stored<Message> {
  const message = forumMessages(platform).get(id);
  return message.venueId === venueId
    ? message
    : refuse(403, 'Puoi modificare solo i messaggi del tuo locale.');
}

function forget(platform: Platform, matches: (message: { id: number; threadId?: number }) => boolean): void {
  unreadMentions(platform).removeWhere(({ messageId, threadId }) => matches({ id: messageId, threadId }));
  forumMessages(platform).removeWhere(matches);
}

export function forumRoutes(server: Server): void {
  const FORUM = '/api/forum';
  const member = staff('FORUM');

  const sectionAt = (platform: Platform, slug?: string) =>
    forumSections(platform).find((section) => section.slug === slug) ??
    refuse(404, 'Questa sezione non esiste.');

  server.get(`${FORUM}/overview`, member, ({ platform, venue }) => ({
    categories: forumSections(platform)
      .all()
      .map((section) => describeSection(platform, venue.id, section)),
  }));

  server.get(
    `${FORUM}/categories/:slug/threads`,
    member,
    ({ platform, venue, params, query }): ForumCategoryPage => {
      const section = sectionAt(platform, params.slug);
      const [page, size] = [Number(query.page) || 0, Number(query.size) || 20];
      return {
        category: describeSection(platform, venue.id, section),
        threads: threadsIn(platform, venue.id, section.id).slice(page * size, (page + 1) * size),
      };
    },
  );

  server.post(`${FORUM}/categories/:slug/threads`, member, ({ platform, venue, params, body }) => {
    const { id: sectionId } = sectionAt(platform, params.slug);
    const sent = readAll(body, { title: TITLE, body: BODY });
    const written = { venueId: venue.id, body: sent.body, createdAt: platform.clock.now().toISOString() };
    const discussion = { title: sent.title, sectionId, pinned: false, locked: false };
    return describeDetail(platform, venue.id, openDiscussion(platform, written, discussion).id);
  });

  server.get(`${FORUM}/threads/:id`, member, ({ platform, venue, id }) => {
    const thread = describeDetail(platform, venue.id, id);
    markMentionsRead(platform, id, venue.id);
    return thread;
  });

  server.patch(`${FORUM}/threads/:id`, member, ({ platform, venue, id, body }) => {
    const { discussion } = discussionOf(platform, ownMessage(platform, venue.id, id).id);
    const sent = readAll(body, { title: TITLE, body: BODY });
    forumMessages(platform).change(id, {
      body: sent.body,
      discussion: { ...discussion, title: sent.title },
    });
    return describeDetail(platform, venue.id, id);
  });

  server.delete(`${FORUM}/threads/:id`, member, ({ platform, venue, id }) => {
    discussionOf(platform, ownMessage(platform, venue.id, id).id);
    forget(platform, (message) => message.id === id || message.threadId === id);
  });

  server.post(`${FORUM}/threads/:id/posts`, member, ({ platform, venue, id, body }) => {
    if (discussionOf(platform, id).discussion.locked)
      refuse(409, 'Questa discussione è chiusa: non accetta nuove risposte.');
    const sent = readAll(body, { body: BODY });
    const { mentionsOpeningPost, replyToPostId } = read(body, {
      mentionsOpeningPost: flag,
      replyToPostId: integer,
    });
    const written = { venueId: venue.id, body: sent.body, createdAt: platform.clock.now().toISOString() };
    addReply(platform, id, written, mentionsOpeningPost ? id : replyToPostId);
    return describeDetail(platform, venue.id, id);
  });

  const ownReply = (platform: Platform, venueId: number, id: number) =>
    ownMessage(platform, venueId, id).threadId ?? refuse(404, 'Questa risposta non esiste più.');

  server.patch(`${FORUM}/posts/:id`, member, ({ platform, venue, id, body }) => {
    const threadId = ownReply(platform, venue.id, id);
    forumMessages(platform).change(id, readAll(body, { body: BODY }));
    return describeDetail(platform, venue.id, threadId);
  });

  server.delete(`${FORUM}/posts/:id`, member, ({ platform, venue, id }) => {
    const threadId = ownReply(platform, venue.id, id);
    forget(platform, (message) => message.id === id);
    return describeDetail(platform, venue.id, threadId);
  });

  server.post(`${FORUM}/posts/:id/report`, member, ({ platform, venue, id, body }) => {
    const { id: messageId } = forumMessages(platform).get(id);
    const { reason } = readAll(body, { reason: oneOf(...FORUM_REPORT_REASONS) });
    forumReports(platform).add({ messageId, venueId: venue.id, reason });
  });
}
