/*
 * Checks the pure rules of the social model: draft validation, grouping by day, cover choice, text
 * shortening and missing accounts. A valid base draft and a fixed clock are shared, and each case
 * changes only the fields it is about. Cases that break two rules at once pin down which message
 * comes first.
 */
import { expect, test } from 'vitest';
import {
  coverMedia,
  groupPostsByDay,
  missingAccounts,
  nameInitials,
  truncateAtWord,
  validateSocialPostDraft,
  type SocialMediaItem,
  type SocialPost,
  type SocialStatus,
} from './socialModel';

/**
 * All items share one address, since the rules look only at type and number.
 */
const images = (count: number): SocialMediaItem[] =>
  Array.from({ length: count }, () => ({ type: 'IMAGE', url: '/a.webp' }));
const VIDEO: SocialMediaItem = { type: 'VIDEO', url: '/a.mp4' };
/**
 * Valid as it stands. Its date lies in the past on purpose: in "draft" mode the date must not
 * matter.
 */
const DRAFT = {
  text: 'Stasera pesce',
  media: [],
  fbEnabled: true,
  igEnabled: false,
  mode: 'draft' as const,
  scheduledAtLocal: '2020-01-01T10:00',
};
/**
 * Written without a time zone, like the dates of the drafts. Both are read as local time, so the
 * comparison holds in whatever zone the tests run.
 */
const NOW = new Date('2026-03-05T10:00');

// Limits are tested on both sides: 2200 characters pass and 2201 fail, 10:00 is refused at 10:00
// and 10:01 passes. The 6000 blanks break the empty and the length rule, and eleven images with a
// video break the mixing and the number rule; the earlier rule must win.
test.each([
  ['for Facebook only, whose past date is ignored', {}, /ready/],
  ['several problems, blank text first', { text: ' '.repeat(6000), fbEnabled: false }, /Scrivi/],
  ['5001 characters', { text: 'a'.repeat(5001) }, /5.000/],
  ['no network', { fbEnabled: false }, /piattaforma/],
  ['eleven images and a video', { media: [...images(11), VIDEO] }, /non entrambi/],
  ['eleven images', { media: images(11) }, /massimo 10/],
  ['Instagram without a picture', { igEnabled: true }, /almeno una foto/],
  ['2200 characters on Instagram', { igEnabled: true, media: images(1), text: 'a'.repeat(2200) }, /ready/],
  ['2201 characters on Instagram', { igEnabled: true, media: images(1), text: 'a'.repeat(2201) }, /2.200/],
  ['scheduled without a date', { mode: 'schedule' as const, scheduledAtLocal: '' }, /Scegli data/],
  ['scheduled for now', { mode: 'schedule' as const, scheduledAtLocal: '2026-03-05T10:00' }, /futuro/],
  ['scheduled for later', { mode: 'schedule' as const, scheduledAtLocal: '2026-03-05T10:01' }, /ready/],
])('checks a draft: %s', (_case, fields, problem) => {
  const message = validateSocialPostDraft({ ...DRAFT, ...fields }, NOW);
  // No problem is undefined, which `toMatch` can't take, so it is replaced by "ready".
  expect(message ?? 'ready').toMatch(problem);
});

/**
 * A scheduled post for Facebook only, because `DRAFT` brings the network flags along.
 */
const post = (id: number, scheduledAt: string): SocialPost => ({
  ...DRAFT,
  id,
  media: [],
  status: 'SCHEDULED',
  scheduledAt,
  publishedAt: null,
  createdAt: '2026-01-01T10:00:00Z',
  aiGenerated: false,
  targets: [],
});

test('posts are grouped by day, the earliest first', () => {
  // Given out of order: post 3 is at 09:00 on the same day as post 1 at 21:00, so it must move
  // ahead of it and share its group.
  const days = groupPostsByDay([
    post(1, '2026-03-05T21:00'),
    post(2, '2026-03-06T09:00'),
    post(3, '2026-03-05T09:00'),
  ]);
  expect(days.map(({ day, posts }) => [day, posts.map(({ id }) => id)])).toEqual([
    ['2026-03-05', [3, 1]],
    ['2026-03-06', [2]],
  ]);
  expect(days[0]?.label).toBe('giovedì 5 marzo');
});

test('the cover is the first image by position, and long texts are cut at a word', () => {
  // The positions disagree with the order of the array, so taking the first element would give
  // "/2".
  const media = [2, 0, 1].map((position) => ({ type: 'IMAGE' as const, url: `/${position}`, position }));
  expect(coverMedia({ media })?.url).toBe('/0');
  // Without a space there is no word end to cut at, so the text is cut at the default 180
  // characters.
  expect(truncateAtWord('a'.repeat(200))).toBe(`${'a'.repeat(180)}…`);
  // The first 8 characters end in a space, which must not remain before the ellipsis.
  expect(truncateAtWord('uno due tre', 8)).toBe('uno due…');
  expect(nameInitials('Osteria del Porto')).toBe('OD');
  expect(nameInitials('🍕 da Mario')).toBe('🍕D');
});

test('only scheduled posts can miss an account, and none before the accounts are loaded', () => {
  const planned = post(1, '2026-03-06T10:00:00Z');
  const status: SocialStatus = {
    accounts: [{ provider: 'FACEBOOK', status: 'EXPIRED', displayName: 'Osteria' }],
    metaConfigured: true,
    mock: false,
  };
  // The expired account counts as missing. Instagram isn't listed, as the post isn't meant for it.
  expect(missingAccounts(planned, status)).toEqual(['FACEBOOK']);
  expect(missingAccounts(planned, undefined)).toEqual([]);
  expect(missingAccounts({ ...planned, status: 'DRAFT' }, status)).toEqual([]);
});
