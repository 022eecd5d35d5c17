/*
 * Lets a venue's owner run the loyalty programme: settings, rewards, corrections to cards and a
 * dashboard of totals. Request bodies pass through the field readers first, and changes to points
 * then go through movePoints or redeem, so the balance and the list of movements stay in step.
 * Routes that work with cards get them from currentCards or cardById, which book expired points
 * before anything is shown or changed. Reading the settings is open to staff as well.
 */
import type { LoyaltyDashboard } from '../../src/marketing/loyalty/loyaltyApi';
import { DAY } from '../kit/clock';
import {
  atLeast,
  between,
  decimal,
  filledText,
  flag,
  integer,
  orNull,
  read,
  readAll,
  text,
  textUpTo,
} from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { owner, staff } from '../venue/staff';
import {
  cardById,
  currentCards,
  describeCard,
  describeMovement,
  loyaltyProgram,
  loyaltyRewards,
  movementsOf,
  movePoints,
  redeem,
  rewardsOf,
} from './loyalty';

const LOYALTY = '/api/loyalty';
const ACTIVE_FOR = 90 * DAY;

/**
 * Leaves out expirySince, which only serves to work out expiry dates. The public programme route
 * returns this result too.
 */
export function describeProgram(venue: Venue) {
  const { expirySince: _since, ...program } = loyaltyProgram(venue).get();
  return program;
}

function saveProgram(venue: Venue, body: unknown, now: string): void {
  const before = loyaltyProgram(venue).get();
  const sent = {
    ...readAll(body, { enabled: flag }),
    ...read(body, {
      programName: orNull(textUpTo(80)),
      pointsPerEuro: atLeast(0, decimal),
      expiryDays: atLeast(0, integer),
      notifyBeforeExpiryDays: atLeast(0, integer),
      rulesText: orNull(textUpTo(20_000)),
    }),
  };
  // Clearing the text or sending it unchanged keeps the version, so holders who accepted the rules
  // needn't accept them again.
  const hasNewRules = Boolean(sent.rulesText) && sent.rulesText !== before.rulesText;
  // 0 days means that points don't expire, so it counts as infinitely long. Going from 0 to 365 is
  // sooner (365 < Infinity), but going from 365 to 0 or from 180 to 365 isn't.
  const expiresSooner = (sent.expiryDays || Infinity) < (before.expiryDays || Infinity);
  const isBack = sent.enabled && !before.enabled;
  // With expirySince set to now, expiryOf counts the new period from today for cards whose last
  // movement is older. Otherwise a shorter period, or a programme switched on again, could wipe
  // out old points at once.
  loyaltyProgram(venue).change({
    ...sent,
    ...(hasNewRules && { rulesVersion: (before.rulesVersion ?? 0) + 1, rulesUpdatedAt: now }),
    ...((expiresSooner || isBack) && { expirySince: now }),
  });
}

function readReward(body: unknown) {
  const reward = readAll(body, {
    name: filledText,
    description: text,
    pointsRequired: atLeast(1, integer),
    active: flag,
    displayOrder: atLeast(0, integer),
    valueCents: orNull(atLeast(1, integer)),
    discountPercent: orNull(between(1, 100, integer)),
  });
  // Both may be null, but a reward can't have a value in cents and a percentage together.
  return reward.valueCents && reward.discountPercent
    ? refuse(400, 'Un premio è un buono oppure uno sconto.')
    : reward;
}

/**
 * Returns 0 for a venue without cards or points, where the division would give NaN.
 */
const percent = (part: number, whole: number) => (whole ? (part / whole) * 100 : 0);

export function loyaltyRoutes(server: Server): void {
  server.get(`${LOYALTY}/program`, staff(), ({ venue }) => describeProgram(venue));
  server.put(`${LOYALTY}/program`, owner, ({ platform, venue, body }) => {
    saveProgram(venue, body, platform.clock.now().toISOString());
    return describeProgram(venue);
  });

  server.get(`${LOYALTY}/rewards`, owner, ({ venue }) => rewardsOf(venue));
  server.post(`${LOYALTY}/rewards`, owner, ({ venue, body }) => loyaltyRewards(venue).add(readReward(body)));
  server.put(`${LOYALTY}/rewards/:id`, owner, ({ venue, id, body }) =>
    loyaltyRewards(venue).change(id, readReward(body)),
  );
  server.delete(`${LOYALTY}/rewards/:id`, owner, ({ venue, id }) => loyaltyRewards(venue).remove(id));

  server.get(`${LOYALTY}/cards`, owner, ({ platform, venue }) =>
    currentCards(platform, venue).map(describeCard),
  );
  // cardById runs before the movements are read, so an expiry that it books is already in the
  // list.
  server.get(`${LOYALTY}/cards/:id/transactions`, owner, ({ platform, venue, id }) =>
    movementsOf(venue, cardById(platform, venue, id).id).map(describeMovement),
  );
  // An adjustment renews the expiry period through lastActivityAt, but doesn't make the card
  // active on the dashboard.
  server.post(`${LOYALTY}/cards/:id/adjust`, owner, ({ platform, venue, id, body }) => {
    movePoints(venue, cardById(platform, venue, id), platform.clock.now(), {
      type: 'ADJUST',
      ...readAll(body, { points: integer, description: filledText }),
    });
  });
  server.post(`${LOYALTY}/cards/:id/redeem`, owner, ({ platform, venue, id, body }) => {
    redeem(platform, venue, id, readAll(body, { rewardId: integer }).rewardId);
  });

  server.get(`${LOYALTY}/dashboard`, owner, ({ platform, venue }): LoyaltyDashboard => {
    const cards = currentCards(platform, venue);
    const since = new Date(platform.clock.now().getTime() - ACTIVE_FOR).toISOString();
    // ISO times sort as text in order of time. A card without a visit gets an empty text, which
    // sorts before any date, so it isn't active.
    const activeCards = cards.filter(({ lastVisitAt = '' }) => lastVisitAt > since).length;
    const earned = cards.reduce((sum, card) => sum + card.totalPointsEarned, 0);
    const redeemed = cards.reduce((sum, card) => sum + card.totalPointsRedeemed, 0);
    return {
      totalCards: cards.length,
      activeCards,
      activeCardPercent: percent(activeCards, cards.length),
      totalPointsEverEarned: earned,
      totalPointsRedeemed: redeemed,
      redemptionRate: percent(redeemed, earned),
    };
  });
}
