/*
 * Lets a guest follow a venue's loyalty programme: read its rules and rewards, find a card by
 * e-mail, join, and redeem a reward. The plain functions each send one request below the venue's
 * public path. The queries at the end wrap three of the reads for the cache, while looking up a
 * card, joining and redeeming have no query here and are called directly.
 */
import { queryOptions } from '@tanstack/react-query';
import { postRecord, readAnswer, readList, readRecord } from '../../core/http/apiClient';
import { THIS_VISIT_ONLY } from '../../core/http/queryClient';
import {
  activeRewards,
  type LoyaltyCard,
  type LoyaltyProgram,
  type LoyaltyReward,
  type LoyaltyTransaction,
} from './loyaltyModel';

/** The public requests about a venue's loyalty programme. `venue` is its slug or its id. */

const programPath = (venue: string) => `/api/public/loyalty/${encodeURIComponent(venue)}`;

export const caricaProgrammaFedelta = (venue: string) =>
  readRecord<LoyaltyProgram>(`${programPath(venue)}/program`);
export const caricaPremi = (venue: string) => readList<LoyaltyReward>(`${programPath(venue)}/rewards`);
export const caricaMovimentiCarta = (venue: string, cardId: number) =>
  readList<LoyaltyTransaction>(`${programPath(venue)}/card/${cardId}/transactions`);

/**
 * An empty answer such as null becomes undefined, so callers test for one value when no card was
 * found.
 */
export async function cercaCartaPerEmail(venue: string, email: string): Promise<LoyaltyCard | undefined> {
  const card = await readAnswer<LoyaltyCard | null>(`${programPath(venue)}/card`, { params: { email } });
  return card || undefined;
}

/**
 * A name of only spaces is sent as undefined, not as an empty string.
 */
export const aderisciCarta = (
  venue: string,
  { name, ...consents }: { name: string; rulesVersion: number | null; marketingConsent: boolean },
) =>
  postRecord<LoyaltyCard>(`${programPath(venue)}/card`, {
    adesione: true,
    name: name.trim() || undefined,
    ...consents,
  });

export const riscattaPremio = (venue: string, cardId: number, rewardId: number) =>
  postRecord<LoyaltyCard>(`${programPath(venue)}/card/${cardId}/redeem`, { rewardId });

/**
 * The venue comes second in each key, so one prefix reaches everything cached for it.
 */
const publicQuery = <Answer>(key: unknown[], queryFn: () => Promise<Answer>) =>
  queryOptions({ queryKey: ['public-loyalty', ...key], queryFn, ...THIS_VISIT_ONLY });

export const publicProgramQuery = (venue: string) =>
  publicQuery([venue, 'program'], () => caricaProgrammaFedelta(venue));
/**
 * Rewards switched off are dropped before caching; `caricaPremi` itself still returns them.
 */
export const publicRewardsQuery = (venue: string) =>
  publicQuery([venue, 'rewards'], () => caricaPremi(venue).then(activeRewards));
export const cardMovementsQuery = (venue: string, cardId: number) =>
  publicQuery([venue, 'movements', cardId], () => caricaMovimentiCarta(venue, cardId));
