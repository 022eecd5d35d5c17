/*
 * Defines the data of social posts and the rules that the composer and the list share. It sends no
 * requests and holds no state; the clock is read through `serverNow` unless a caller passes a
 * moment. A draft goes through `findPostProblem`, which names the first broken rule and the part
 * of the form to fix. For a saved post, the table `STATES` gives label, colour and permitted
 * actions, so a new status is described in one place. The rest orders media, groups posts by day
 * and shortens texts.
 */
import { serverNow } from '../../core/http/serverClock';
import { localIsoDate } from '../../core/text/dates';

/** Posts for the venue's Facebook page and its Instagram account, and the rules for them. */

export type SocialProvider = 'FACEBOOK' | 'INSTAGRAM';

export interface SocialAccount {
  provider: SocialProvider;
  /** "PENDING_PAGE" if access was granted, but one of several pages must still be chosen. */
  status: 'CONNECTED' | 'EXPIRED' | 'ERROR' | 'PENDING_PAGE';
  displayName: string;
  avatarUrl?: string | null;
}

export interface SocialStatus {
  /** At most one per network. A network without an account isn't connected. */
  accounts: SocialAccount[];
  /** True if the platform offers to connect accounts. */
  metaConfigured: boolean;
  /** True if nothing reaches the real networks. */
  mock: boolean;
}

/**
 * One of the pages to choose from while an account is in "PENDING_PAGE".
 */
export interface PendingMetaPage {
  id: string;
  name: string;
  pictureUrl?: string | null;
  hasInstagram: boolean;
}

export interface SocialMediaItem {
  type: 'IMAGE' | 'VIDEO';
  url: string;
}

/**
 * A medium as saved posts carry it. Order comes from `position`, so read such lists through
 * `inOrder`; in a draft, the order of the array counts.
 */
export interface SocialPostMedia extends SocialMediaItem {
  position: number;
}

export interface SocialPostTarget {
  provider: SocialProvider;
  /** "PUBLISHED", "FAILED" or "PROCESSING". Anything else means that the post is waiting. */
  status: string;
  error?: string | null;
}

type SocialPostStatus = 'DRAFT' | 'SCHEDULED' | 'PUBLISHING' | 'PUBLISHED' | 'PARTIAL' | 'FAILED';

export interface SocialPost {
  id: number;
  text: string;
  media: SocialPostMedia[];
  fbEnabled: boolean;
  igEnabled: boolean;
  status: SocialPostStatus;
  scheduledAt: string | null;
  publishedAt: string | null;
  createdAt: string;
  aiGenerated: boolean;
  targets: SocialPostTarget[];
}

/**
 * The fields that validation needs. `scheduledAtLocal` is looked at only in "schedule" mode, so an
 * old date may stay in a draft.
 */
export interface SocialPostDraft {
  text: string;
  media: readonly SocialMediaItem[];
  fbEnabled: boolean;
  igEnabled: boolean;
  mode: 'draft' | 'schedule';
  /** YYYY-MM-DDTHH:MM, or empty. */
  scheduledAtLocal: string;
}

/**
 * The messages in `findPostProblem` spell out the two text limits and the image limit, so they
 * must change together with these constants. Lengths are those of JavaScript strings, where most
 * emoji count as two or more.
 */
export const SOCIAL_TEXT_MAX = 5000;
export const INSTAGRAM_TEXT_MAX = 2200;
export const SOCIAL_MAX_IMAGES = 10;
const CAROUSEL_MIN_IMAGES = 2;

/**
 * Also serves as the list of known networks: `wholePost` drops targets whose provider isn't a key
 * here.
 */
export const PROVIDER_NAMES = { FACEBOOK: 'Facebook', INSTAGRAM: 'Instagram' } as const;

// ── Media ───────────────────────────────────────────────────────────────────────────────────────────

const countMedia = (media: readonly SocialMediaItem[], type: SocialMediaItem['type']) =>
  media.filter((item) => item.type === type).length;

export const countImageMedia = (media: readonly SocialMediaItem[]) => countMedia(media, 'IMAGE');
export const countVideoMedia = (media: readonly SocialMediaItem[]) => countMedia(media, 'VIDEO');
export const mediaHasVideo = (media: readonly SocialMediaItem[]) => countVideoMedia(media) > 0;
/**
 * Videos don't count: one image and one video make no carousel, two images do.
 */
export const isCarouselMedia = (media: readonly SocialMediaItem[]) =>
  countImageMedia(media) >= CAROUSEL_MIN_IMAGES;

/**
 * `toSorted` returns a copy, so the list inside a cached post keeps its order.
 */
export const inOrder = (media: readonly SocialPostMedia[]) =>
  media.toSorted((one, other) => one.position - other.position);

/**
 * The medium with the lowest position, wherever it stands in the array, or null without media.
 */
export const coverMedia = ({ media }: Pick<SocialPost, 'media'>): SocialPostMedia | null =>
  inOrder(media)[0] ?? null;

// ── Rules ───────────────────────────────────────────────────────────────────────────────────────────

/** The part of the composer where a problem can be solved. */
export type PostPart = 'text' | 'networks' | 'media' | 'moment';

/** Returns the first problem of a draft, and undefined if it is ready. */
export function findPostProblem(
  draft: SocialPostDraft,
  now = serverNow(),
): { part: PostPart; message: string } | undefined {
  const { text, media, fbEnabled, igEnabled, mode, scheduledAtLocal } = draft;
  const images = countImageMedia(media);
  const videos = countVideoMedia(media);
  // False in "draft" mode, so the last rule can't be broken there.
  const dateProblem = mode === 'schedule' && scheduleProblem(scheduledAtLocal, now);
  // The order is the priority, since only the first broken rule is reported. Eleven images with a
  // video are told about the mix, not about the number. Instagram's rules come after the general
  // ones: 5001 characters get the message on 5.000 even if Instagram is on.
  const rules: [PostPart, boolean, string][] = [
    ['text', !text.trim(), 'Scrivi il testo del post.'],
    ['text', text.length > SOCIAL_TEXT_MAX, 'Il testo supera i 5.000 caratteri.'],
    ['networks', !fbEnabled && !igEnabled, 'Scegli almeno una piattaforma.'],
    ['media', videos > 1, 'Un post può contenere un solo video.'],
    ['media', videos > 0 && images > 0, 'Un post è o immagini o un video, non entrambi: togli uno dei due.'],
    ['media', images > SOCIAL_MAX_IMAGES, 'Puoi aggiungere al massimo 10 immagini.'],
    [
      'media',
      igEnabled && media.length === 0,
      'Instagram richiede almeno una foto o un video: aggiungine uno o togli Instagram.',
    ],
    [
      'text',
      igEnabled && text.length > INSTAGRAM_TEXT_MAX,
      'Su Instagram il testo può avere al massimo 2.200 caratteri.',
    ],
    ['moment', Boolean(dateProblem), dateProblem || ''],
  ];
  const broken = rules.find(([, isBroken]) => isBroken);
  return broken && { part: broken[0], message: broken[2] };
}

/**
 * An omitted `now` is passed on as undefined, which makes the default of `findPostProblem` apply.
 */
export const validateSocialPostDraft = (draft: SocialPostDraft, now?: Date) =>
  findPostProblem(draft, now)?.message;

/**
 * Shared by the composer's rules and the schedule form in the list. The time to compare with comes
 * from `serverNow`, not from the device's clock directly.
 */
export function scheduleProblem(scheduledAtLocal: string, now = serverNow()): string | undefined {
  // A date with a time but no zone is parsed as local time, which is how the user entered it.
  // Empty and unreadable input both end as NaN and get the same message.
  const moment = scheduledAtLocal ? Date.parse(scheduledAtLocal) : NaN;
  if (Number.isNaN(moment)) return 'Scegli data e ora di pubblicazione.';
  // The present moment is refused as well: at 10:00, 10:00 is too early and 10:01 is accepted.
  return moment <= now.getTime() ? 'La data di pubblicazione deve essere nel futuro.' : undefined;
}

/**
 * `allows` holds words that are searched as plain text, so no action's name may be contained in
 * another's. An empty tone gives the neutral badge. A scheduled post can't be published directly;
 * it must be unscheduled first.
 */
const STATES: Record<SocialPostStatus, { label: string; allows: string; tone: string }> = {
  DRAFT: { label: 'Bozza', allows: 'edit delete publish', tone: '' },
  SCHEDULED: { label: 'Programmato', allows: 'edit delete', tone: 'info' },
  PUBLISHING: { label: 'In pubblicazione', allows: '', tone: 'warning' },
  PUBLISHED: { label: 'Pubblicato', allows: '', tone: 'success' },
  PARTIAL: { label: 'Pubblicato in parte', allows: 'delete publish', tone: 'warning' },
  FAILED: { label: 'Non pubblicato', allows: 'delete publish', tone: 'danger' },
};

type WithStatus = Pick<SocialPost, 'status'>;
/**
 * A status that isn't in the table allows nothing, so such a post is shown without those buttons
 * and doesn't break the list.
 */
const allows = ({ status }: WithStatus, what: string) => STATES[status]?.allows.includes(what) ?? false;

/** Returns the networks that a post is meant for. */
export const providersOf = ({ fbEnabled, igEnabled }: SocialPost): SocialProvider[] => [
  ...(fbEnabled ? (['FACEBOOK'] as const) : []),
  ...(igEnabled ? (['INSTAGRAM'] as const) : []),
];

/**
 * Returns the networks where a scheduled post won't appear, because no account is connected. None while the accounts
 * are loading.
 */
export const missingAccounts = (post: SocialPost, status: SocialStatus | undefined): SocialProvider[] =>
  post.status === 'SCHEDULED' && status
    ? providersOf(post).filter(
        (provider) =>
          !status.accounts.some((account) => account.provider === provider && account.status === 'CONNECTED'),
      )
    : [];

export const canEditPost = (post: WithStatus) => allows(post, 'edit');
export const canDeletePost = (post: WithStatus) => allows(post, 'delete');
/**
 * Covers the first publication of a draft and the retry of a failed or partly published post.
 */
export const canPublishNow = (post: WithStatus) => allows(post, 'publish');
/**
 * An unknown status is shown as the server wrote it.
 */
export const postStatusLabel = ({ status }: WithStatus) => STATES[status]?.label ?? status;

/**
 * "info" gives "state state--info"; an empty or missing tone gives just "state".
 */
const badge = (tone: string | undefined) => (tone ? `state state--${tone}` : 'state');
export const postStatusBadgeClass = ({ status }: WithStatus) => badge(STATES[status]?.tone);

/**
 * Keyed by any string, because the server may send other values. Those fall back to "In attesa"
 * and the neutral badge.
 */
const TARGETS: Record<string, { label: string; tone: string }> = {
  PUBLISHED: { label: 'Pubblicato', tone: 'success' },
  FAILED: { label: 'Non pubblicato', tone: 'danger' },
  PROCESSING: { label: 'In elaborazione', tone: 'info' },
};
export const targetChipLabel = (status: string) => TARGETS[status]?.label ?? 'In attesa';
export const targetChipClass = (status: string) => badge(TARGETS[status]?.tone);
/**
 * Differs from `targetChipLabel` only for "PROCESSING", where it adds that the user needn't do
 * anything.
 */
export const targetStatusLabel = (status: string) =>
  status === 'PROCESSING' ? 'In elaborazione su Instagram, si completa da solo' : targetChipLabel(status);

// ── Texts ───────────────────────────────────────────────────────────────────────────────────────────

const dayFormat = new Intl.DateTimeFormat('it-IT', { weekday: 'long', day: 'numeric', month: 'long' });

/**
 * `format` throws on an invalid date, so that case gets its own label.
 */
export const postDayLabel = (moment: Date) =>
  Number.isNaN(moment.getTime()) ? 'Senza data' : dayFormat.format(moment);

/**
 * The planned time wins even after publication, so a post stays under the day it was scheduled
 * for. `createdAt` is the last resort and is always set by its type.
 */
export const postReferenceTime = ({ scheduledAt, publishedAt, createdAt }: SocialPost) =>
  scheduledAt ?? publishedAt ?? createdAt;

interface PostDay {
  /** YYYY-MM-DD */
  day: string;
  label: string;
  posts: SocialPost[];
}

/**
 * Sorts first and then walks through once. That works because posts of one day are neighbours
 * after sorting, so comparing with the last group is enough. An empty list gives no days.
 */
export function groupPostsByDay(posts: readonly SocialPost[]): PostDay[] {
  const timeOf = (post: SocialPost) => Date.parse(postReferenceTime(post));
  const days: PostDay[] = [];
  for (const post of posts.toSorted((one, other) => timeOf(one) - timeOf(other))) {
    const moment = new Date(postReferenceTime(post));
    const day = localIsoDate(moment);
    // Posts at 5 March 21:00, 6 March 09:00 and 5 March 09:00 are sorted to 5, 5, 6: the first
    // opens a group, the second joins it and the third opens another. The label comes from the
    // post that opens the group.
    if (days.at(-1)?.day !== day) days.push({ day, label: postDayLabel(moment), posts: [] });
    // A group exists by now in every case; the `?.` is there for the type checker.
    days.at(-1)?.posts.push(post);
  }
  return days;
}

/**
 * `length` limits the text without the ellipsis, so the result can be one character longer.
 */
export function truncateAtWord(text: string, length = 180): string {
  if (text.length <= length) return text;
  const piece = text.slice(0, length);
  // -1 means no space at all, and 0 means only a leading one, where cutting would leave nothing.
  // Both cases cut inside the word. "uno due tre" with 8 gives the piece "uno due ", whose last
  // space is at 7, and so "uno due…".
  const space = piece.lastIndexOf(' ');
  return `${(space > 0 ? piece.slice(0, space) : piece).trimEnd()}…`;
}

/**
 * Takes the first character of the first two words: "Osteria del Porto" becomes "OD". The filter
 * drops the empty pieces that spaces at either end leave behind, and an empty name gives an empty
 * string.
 */
export const nameInitials = (name: string) =>
  name
    .split(/\s+/)
    .filter(Boolean)
    .slice(0, 2)
    // Destructuring keeps an emoji whole, `charAt` wouldn't.
    .map(([first]) => first)
    .join('')
    .toUpperCase();
