/*
 * Keeps a venue's social posts and plays the part of Facebook and Instagram when they go out. No
 * timer runs: currentPosts publishes due posts and finishes videos whenever posts are read, so
 * handlers that depend on a post's status fetch it through postById first. Publishing asks offer
 * for each network's answer, and statusOf sums the answers up as the status of the post. Drafts
 * and scheduled posts can be edited, while failed or partly published ones can be sent again.
 */
import type { SocialPost, SocialPostTarget, SocialProvider } from '../../src/marketing/social/socialModel';
import { MINUTE } from '../kit/clock';
import { filledText, flag, listOf, oneOf, orNull, read, readAll, textUpTo } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { venueTable, type Stored, type Venue } from '../kit/store';
import { staff } from '../venue/staff';
import { accountsOf } from './socialAccounts';

/** The venue's posts, and two simulated networks that publish them. */

const SOCIAL = '/api/restaurant/social';
export const posts = venueTable<SocialPost>('socialPosts');

const MOST_HASHTAGS = 30;
/**
 * How long a video stays in processing, counted from the post's publishedAt.
 */
const REEL_TAKES = MINUTE;

/** Returns a network's answer to a post. */
function offer(
  platform: Platform,
  venue: Venue,
  post: Stored<SocialPost>,
  provider: SocialProvider,
): SocialPostTarget {
  // A network without an account fails in the same way as one whose account is no longer
  // connected.
  const account = accountsOf(platform, venue).find((candidate) => candidate.provider === provider);
  if (account?.status !== 'CONNECTED')
    return { provider, status: 'FAILED', error: "L'account non è collegato." };
  // Facebook takes the post at once, so the hashtag limit and the wait for videos below apply to
  // Instagram only.
  if (provider === 'FACEBOOK') return { provider, status: 'PUBLISHED' };
  // Counts the "#" characters, not whole tags: 30 pass and 31 fail. Match returns null if there
  // are none, hence the empty list.
  if ((post.text.match(/#/g) ?? []).length > MOST_HASHTAGS)
    return { provider, status: 'FAILED', error: `Instagram accetta al massimo ${MOST_HASHTAGS} hashtag.` };
  return { provider, status: post.media.some(({ type }) => type === 'VIDEO') ? 'PROCESSING' : 'PUBLISHED' };
}

/**
 * The order of the checks matters. A video in processing next to a failed network gives
 * PUBLISHING, and only when the video is done does the same post become PARTIAL.
 */
function statusOf(targets: readonly SocialPostTarget[]): SocialPost['status'] {
  if (targets.some(({ status }) => status === 'PROCESSING')) return 'PUBLISHING';
  if (targets.every(({ status }) => status === 'PUBLISHED')) return 'PUBLISHED';
  return targets.some(({ status }) => status === 'PUBLISHED') ? 'PARTIAL' : 'FAILED';
}

/** Publishes a post on all networks where it isn't published yet. */
function publish(platform: Platform, venue: Venue, post: Stored<SocialPost>, at: Date): Stored<SocialPost> {
  const wanted: SocialProvider[] = [
    ...(post.fbEnabled ? (['FACEBOOK'] as const) : []),
    ...(post.igEnabled ? (['INSTAGRAM'] as const) : []),
  ];
  // A network that already has the post keeps its old result, so trying again after a partial
  // failure doesn't publish there twice. Failed networks are asked anew.
  const targets = wanted.map(
    (provider) =>
      post.targets.find((target) => target.provider === provider && target.status === 'PUBLISHED') ??
      offer(platform, venue, post, provider),
  );
  const status = statusOf(targets);
  // A retry keeps the first publishedAt. If nothing went out, it is null, and the cleared
  // scheduledAt stops the post from looking planned.
  return posts(venue).change(post.id, {
    targets,
    status,
    scheduledAt: null,
    publishedAt: status === 'FAILED' ? null : (post.publishedAt ?? at.toISOString()),
  });
}

/** Returns all posts, after publishing those that are due. Videos take some time to be processed. */
function currentPosts(platform: Platform, venue: Venue): Stored<SocialPost>[] {
  const now = platform.clock.now().getTime();
  return posts(venue)
    .all()
    .map((post) => {
      // Without a date this is NaN, which makes the comparison below false.
      const due = Date.parse(post.scheduledAt ?? '');
      // Uses the planned time, not the current one. A post due at 9:00 that is first read at 11:00
      // shows 9:00 as its time of publication.
      if (post.status === 'SCHEDULED' && due <= now) return publish(platform, venue, post, new Date(due));
      if (post.status !== 'PUBLISHING' || Date.parse(post.publishedAt ?? '') + REEL_TAKES > now) return post;
      const targets = post.targets.map((target) =>
        target.status === 'PROCESSING' ? { ...target, status: 'PUBLISHED' } : target,
      );
      // Works the status out again, because another network may have failed: the post then ends as
      // PARTIAL, not PUBLISHED.
      return posts(venue).change(post.id, { targets, status: statusOf(targets) });
    });
}

/**
 * Goes through currentPosts so that a post whose time has come is published before a handler
 * checks its status. Reading the stored row directly could let someone edit a post that should
 * already be out.
 */
const postById = (platform: Platform, venue: Venue, id: number) =>
  currentPosts(platform, venue).find((post) => post.id === id) ?? refuse(404, 'Questo post non esiste più.');

const EDITABLE = ['DRAFT', 'SCHEDULED'];

function readPost(platform: Platform, body: unknown) {
  // Passes each entry on with its name unchecked, so that readAll can check its type and address
  // below.
  const media = listOf((value, name) => ({ value, name }));
  const sent = readAll(body, { text: textUpTo(5000), media, fbEnabled: flag, igEnabled: flag });
  const { scheduledAt = null, aiGenerated = false } = read(body, {
    scheduledAt: orNull(filledText),
    aiGenerated: flag,
  });
  // An unreadable date gives NaN, which isn't greater than now, so it is refused like a date in
  // the past.
  const later = scheduledAt && Date.parse(scheduledAt) > platform.clock.now().getTime();
  if (scheduledAt && !later) refuse(400, 'La data di pubblicazione deve essere nel futuro.');
  // The position comes from the order in the list, and the status from the date. Saving a
  // scheduled post without a date therefore turns it back into a draft.
  return {
    ...sent,
    media: sent.media.map(({ value }, position) => ({
      ...readAll(value, { type: oneOf('IMAGE', 'VIDEO'), url: filledText }),
      position,
    })),
    scheduledAt,
    aiGenerated,
    status: scheduledAt ? ('SCHEDULED' as const) : ('DRAFT' as const),
  };
}

export function socialRoutes(server: Server): void {
  const member = staff('DASHBOARD');

  server.get(`${SOCIAL}/posts`, member, ({ platform, venue, query }) => {
    const size = Number(query.size) || 20;
    const page = Number(query.page) || 0;
    // Reversed before paging, so page 0 starts with the post added last.
    const all = currentPosts(platform, venue).toReversed();
    return { content: all.slice(page * size, (page + 1) * size), totalPages: Math.ceil(all.length / size) };
  });
  server.post(`${SOCIAL}/posts`, member, ({ platform, venue, body }) =>
    posts(venue).add({
      ...readPost(platform, body),
      publishedAt: null,
      createdAt: platform.clock.now().toISOString(),
      targets: [],
    }),
  );

  const POST = `${SOCIAL}/posts/:id`;
  const TOO_LATE = 'Questo post è già uscito.';
  server.put(POST, member, ({ platform, venue, id, body }) =>
    EDITABLE.includes(postById(platform, venue, id).status)
      ? posts(venue).change(id, readPost(platform, body))
      : refuse(409, TOO_LATE),
  );
  server.delete(POST, member, ({ platform, venue, id }) => {
    // Failed and partly published posts can be deleted, unlike those that are out or still in
    // processing.
    if (['PUBLISHING', 'PUBLISHED'].includes(postById(platform, venue, id).status)) refuse(409, TOO_LATE);
    posts(venue).remove(id);
  });
  server.post(`${POST}/publish-now`, member, ({ platform, venue, id }) => {
    const post = postById(platform, venue, id);
    // Leaves drafts and posts that failed on some or all networks, so this route is also the way
    // to retry. A scheduled post has to be unscheduled first.
    if (['PUBLISHING', 'PUBLISHED', 'SCHEDULED'].includes(post.status)) refuse(409, TOO_LATE);
    return publish(platform, venue, post, platform.clock.now());
  });
  server.post(`${POST}/schedule`, member, ({ platform, venue, id, body }) => {
    const { scheduledAt } = readAll(body, { scheduledAt: filledText });
    if (!EDITABLE.includes(postById(platform, venue, id).status)) refuse(409, TOO_LATE);
    // Written as a negation so that an unreadable date, which compares as false, is refused too.
    if (!(Date.parse(scheduledAt) > platform.clock.now().getTime()))
      refuse(400, 'La data di pubblicazione deve essere nel futuro.');
    return posts(venue).change(id, { scheduledAt, status: 'SCHEDULED' });
  });
  server.post(`${POST}/unschedule`, member, ({ platform, venue, id }) =>
    postById(platform, venue, id).status === 'SCHEDULED'
      ? posts(venue).change(id, { scheduledAt: null, status: 'DRAFT' })
      : refuse(409, TOO_LATE),
  );
}
