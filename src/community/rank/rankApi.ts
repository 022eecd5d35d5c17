/*
 * Defines the requests of the ranking: queries that components pass to `useQuery`, and writes for
 * the two choices a venue can make. React Query matches keys by their beginning, so invalidating
 * `RANK_KEY` reaches the season, the standing, the objectives, the past seasons and both kinds of
 * leaderboard. The writes don't touch the cache themselves; their callers have to do that.
 */
import { queryOptions } from '@tanstack/react-query';
import { putRecord, readList, readRecord } from '../../core/http/apiClient';
import { withDefaults } from '../../core/http/withDefaults';
import { asArray } from '../../core/text/values';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useRestaurantMe } from '../../venue/restaurantApi';
import type {
  HallOfFameEntry,
  LeaderboardEntry,
  LeaderboardPage,
  RankObjective,
  RankSeason,
  RankStanding,
} from './rankFormat';

const RANK = '/api/rank';

/** All queries of the ranking start with this key. */
export const RANK_KEY = ['rank'];

/**
 * The standing card tests `position === null`, so the default for a missing position has to be
 * null. `anonymous` and `participating` get no default here, which is why some readers compare
 * them strictly with true or false.
 */
const tidyStanding = withDefaults<RankStanding>({
  position: null,
  participantsTotal: 0,
  totalPoints: 0,
  completionsCount: 0,
  creditEarnedCents: 0,
  creditWithheldCents: 0,
});

export const rankSeasonQuery = queryOptions({
  queryKey: [...RANK_KEY, 'season'],
  queryFn: () => readRecord<RankSeason>(`${RANK}/season`),
});
export const rankMeQuery = queryOptions({
  queryKey: [...RANK_KEY, 'me'],
  queryFn: async () => tidyStanding(await readRecord<RankStanding>(`${RANK}/me`)),
});
export const rankObjectivesQuery = queryOptions({
  queryKey: [...RANK_KEY, 'objectives'],
  queryFn: () => readList<RankObjective>(`${RANK}/objectives`),
});
export const hallOfFameQuery = queryOptions({
  queryKey: [...RANK_KEY, 'hall-of-fame'],
  queryFn: () => readList<HallOfFameEntry>(`${RANK}/hall-of-fame`),
});
/**
 * Page and size are part of the key, so each page is cached on its own. `page` is sent as it is,
 * counted from zero.
 */
export const leaderboardQuery = (page: number, size: number) =>
  queryOptions({
    queryKey: [...RANK_KEY, 'leaderboard', page, size],
    queryFn: async () => {
      const answer = await readRecord<Partial<LeaderboardPage>>(
        `${RANK}/leaderboard?page=${page}&size=${size}`,
      );
      const content = asArray<LeaderboardEntry>(answer.content);
      // These defaults apply to undefined but not to null. An answer with 3 entries and no totals
      // counts as one page with 3 elements.
      const { totalPages = 1, totalElements = content.length } = answer;
      return { content, totalPages, totalElements };
    },
  });
/**
 * Shares the 'leaderboard' prefix with the pages. The text 'around-me' stands where they have a
 * page number, so the keys can't collide.
 */
export const aroundMeQuery = (radius: number) =>
  queryOptions({
    queryKey: [...RANK_KEY, 'leaderboard', 'around-me', radius],
    queryFn: () => readList<LeaderboardEntry>(`${RANK}/leaderboard/around-me?radius=${radius}`),
  });

export interface ParticipationAnswer {
  participating: boolean;
  /** Above 0 if the venue was removed from the current season. */
  removedFromSeasons: number;
}

/**
 * Returns the value in the platform's answer and not the one that was sent, so a caller can see
 * what was really saved.
 */
export const setRankAnonymous = async (anonymous: boolean): Promise<boolean | undefined> =>
  (await putRecord<{ anonymous: boolean }>(`${RANK}/anonymous`, { anonymous })).anonymous;
export const setRankParticipation = (participating: boolean): Promise<ParticipationAnswer | undefined> =>
  putRecord<ParticipationAnswer>(`${RANK}/participation`, { participating });

/** Checks after a lost answer whether the choice was saved anyway. */
export const standsAs = (field: 'anonymous' | 'participating', wanted: boolean) =>
  confirmedBy(rankMeQuery, (standing) => standing[field] === wanted);

/** The ranking counts as coming soon unless the platform says that it is enabled. */
export function useRankAvailability() {
  const { data: venue, isPending: loading } = useRestaurantMe();
  return { comingSoon: venue?.platformRankEnabled !== true, loading };
}
