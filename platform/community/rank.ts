import type {
  HallOfFameEntry,
  LeaderboardEntry,
  RankObjective,
  RankSeason,
  RankStanding,
} from '../../src/community/rank/rankFormat';
import type { Restaurant } from '../../src/venue/restaurant';
import { payments } from '../cassa/payments';
import { hourInItaly, inItaly } from '../kit/clock';
import { flag, readAll } from '../kit/fields';
import type { Platform } from '../kit/platform';
import type { Server } from '../kit/server';
import { venueRecord, type Stored, type Venue } from '../kit/store';
import { loyaltyCards } from '../marketing/loyalty';
import { orders } from '../service/orders';
import { owner, venueOf } from '../venue/staff';
import { restaurants } from '../venue/venues';

/** The ranking of all venues. A season lasts four months. Points depend on what a venue has recorded in that time. */

const RANK = '/api/rank';
const POINTS = 100;
const MONTHS_OF_A_SEASON = 4;
const NAMES = ['Inverno', 'Estate', 'Autunno'];

const choices = venueRecord('rankChoices', { anonymous: false, participating: true });
/** The credit that a venue had earned when it left the ranking. */
const creditOnLeaving = venueRecord('rankCreditOnLeaving', { season: '', cents: 0 });

interface Season {
  code: string;
  name: string;
  firstDay: string;
  lastDay: string;
  /** The day after the last one. */
  end: string;
}

const dayOf = (year: number, month: number, day = 1) =>
  new Date(Date.UTC(year, month, day)).toISOString().slice(0, 10);

function seasonAt(day: string, back = 0): Season {
  const [year = 0, month = 1] = day.split('-').map(Number);
  const months = year * 12 + Math.floor((month - 1) / MONTHS_OF_A_SEASON) * MONTHS_OF_A_SEASON;
  const first = months - back * MONTHS_OF_A_SEASON;
  const ofYear = Math.floor(first / 12);
  const index = (first % 12) / MONTHS_OF_A_SEASON;
  return {
    code: `${ofYear}-${index + 1}`,
    name: `${NAMES[index]} ${ofYear}`,
    firstDay: dayOf(ofYear, first % 12),
    lastDay: dayOf(ofYear, (first % 12) + MONTHS_OF_A_SEASON, 0),
    end: dayOf(ofYear, (first % 12) + MONTHS_OF_A_SEASON),
  };
}

interface Objective {
  code: string;
  title: string;
  description: string;
  threshold: number;
  creditCents: number;
  maxCompletionsPerSeason: number | null;
  valueOf: (venue: Venue, isWithin: (instant: string | null | undefined) => boolean) => number;
}

const OBJECTIVES: Objective[] = [
  {
    code: 'cassa-che-gira',
    title: 'Cassa che gira',
    description: 'Conti registrati come pagati.',
    threshold: 50_000,
    creditCents: 500,
    maxCompletionsPerSeason: 10,
    valueOf: (venue, isWithin) =>
      payments(venue)
        .where(({ settledAt }) => isWithin(settledAt))
        .reduce((sum, { totalCents }) => sum + (totalCents ?? 0), 0),
  },
  {
    code: 'comande-al-volo',
    title: 'Comande al volo',
    description: 'Ordini arrivati in cucina.',
    threshold: 50,
    creditCents: 0,
    maxCompletionsPerSeason: null,
    valueOf: (venue, isWithin) => orders(venue).where(({ createdAt }) => isWithin(createdAt)).length,
  },
  {
    code: 'clienti-che-tornano',
    title: 'Clienti che tornano',
    description: 'Carte fedeltà usate nella stagione.',
    threshold: 10,
    creditCents: 200,
    maxCompletionsPerSeason: 5,
    valueOf: (venue, isWithin) =>
      loyaltyCards(venue).where(({ lastVisitAt }) => isWithin(lastVisitAt)).length,
  },
];

function progressOf(venue: Venue, season: Season): RankObjective[] {
  const isWithin = (instant: string | null | undefined) => {
    const day = instant ? hourInItaly(instant).day : '';
    return day >= season.firstDay && day < season.end;
  };
  return OBJECTIVES.map(({ valueOf, ...objective }) => {
    const value = valueOf(venue, isWithin);
    const { threshold, maxCompletionsPerSeason: most } = objective;
    const completions = Math.min(most ?? Infinity, Math.floor(value / threshold));
    const capReached = completions === most;
    const valueTowardsNext = capReached ? 0 : value - completions * threshold;
    return {
      ...objective,
      completions,
      capReached,
      valueTowardsNext,
      progressPercent: capReached ? 100 : (valueTowardsNext / threshold) * 100,
      pointsFromValue: POINTS,
    };
  });
}

const sumOf = (objectives: RankObjective[], value: (objective: RankObjective) => number) =>
  objectives.reduce((sum, objective) => sum + value(objective) * objective.completions, 0);

const creditOf = (objectives: RankObjective[]) => sumOf(objectives, ({ creditCents }) => creditCents);

/** Returns a venue's credit. If it leaves the ranking, it keeps the credit, but doesn't earn any more. */
function creditEarned(venue: Venue, season: Season): number {
  if (takesPart(venue)) return creditOf(progressOf(venue, season));
  const { season: code, cents } = creditOnLeaving(venue).get();
  return code === season.code ? cents : 0;
}

interface Runner {
  restaurant: Stored<Restaurant>;
  objectives: RankObjective[];
  points: number;
}

const takesPart = (venue: Venue) => choices(venue).get().participating;

function raceOf(platform: Platform, season: Season, isIn = takesPart): Runner[] {
  return restaurants(platform)
    .all()
    .filter(({ id }) => isIn(venueOf(platform, id)))
    .map((restaurant) => {
      const objectives = progressOf(venueOf(platform, restaurant.id), season);
      return { restaurant, objectives, points: sumOf(objectives, () => POINTS) };
    })
    .toSorted((one, other) => other.points - one.points || one.restaurant.id - other.restaurant.id);
}

/** The number doesn't reveal the venue, and always stays the same. */
const hiddenName = (id: number) => `Locale anonimo #${1000 + ((id * 7919) % 9000)}`;

const leaderboardOf = (platform: Platform, venue: Venue, season: Season): LeaderboardEntry[] =>
  raceOf(platform, season).map(({ restaurant, points }, index) => {
    const { anonymous } = choices(venueOf(platform, restaurant.id)).get();
    return {
      position: index + 1,
      displayName: anonymous ? hiddenName(restaurant.id) : restaurant.name,
      logoUrl: anonymous ? null : (restaurant.logoUrl ?? null),
      anonymous,
      me: restaurant.id === venue.id,
      totalPoints: points,
    };
  });

export function rankRoutes(server: Server): void {
  const current = (platform: Platform) => seasonAt(platform.clock.today());

  server.get(`${RANK}/season`, owner, ({ platform }): RankSeason => {
    const { code, name, end } = current(platform);
    const today = platform.clock.today();
    return {
      code,
      name,
      daysLeft: Math.round((Date.parse(end) - Date.parse(today)) / 86_400_000) - 1,
      participantsTotal: raceOf(platform, current(platform)).length,
      lastComputedAt: platform.clock.now().toISOString(),
    };
  });

  server.get(`${RANK}/me`, owner, ({ platform, venue }): RankStanding => {
    const season = current(platform);
    const race = raceOf(platform, season);
    const place = race.findIndex(({ restaurant }) => restaurant.id === venue.id);
    const objectives = race[place]?.objectives ?? [];
    return {
      position: place < 0 ? null : place + 1,
      participantsTotal: race.length,
      totalPoints: race[place]?.points ?? 0,
      completionsCount: sumOf(objectives, () => 1),
      creditEarnedCents: creditEarned(venue, season),
      creditWithheldCents: 0,
      creditWithheldReason: null,
      ...choices(venue).get(),
    };
  });

  server.get(`${RANK}/objectives`, owner, ({ platform, venue }) => progressOf(venue, current(platform)));

  server.get(`${RANK}/leaderboard`, owner, ({ platform, venue, query }) => {
    const size = Number(query.size) || 25;
    const page = Number(query.page) || 0;
    const all = leaderboardOf(platform, venue, current(platform));
    return {
      content: all.slice(page * size, (page + 1) * size),
      totalPages: Math.ceil(all.length / size),
      totalElements: all.length,
    };
  });
  server.get(`${RANK}/leaderboard/around-me`, owner, ({ platform, venue, query }) => {
    const all = leaderboardOf(platform, venue, current(platform));
    const place = all.findIndex(({ me }) => me);
    const radius = Number(query.radius) || 5;
    return place < 0 ? [] : all.slice(Math.max(0, place - radius), place + radius + 1);
  });

  server.get(`${RANK}/hall-of-fame`, owner, ({ platform, venue }): HallOfFameEntry[] => {
    const season = seasonAt(inItaly(platform.clock.now()).day, 1);
    // Include venues that have left the ranking since then, because they took part in that season.
    const race = raceOf(platform, season, () => true);
    const place = race.findIndex(({ restaurant }) => restaurant.id === venue.id);
    const mine = race[place];
    if (!mine || mine.points === 0) return [];
    const { anonymous } = choices(venue).get();
    return [
      {
        seasonCode: season.code,
        seasonName: season.name,
        seasonEndsAt: season.lastDay,
        position: place + 1,
        participantsTotal: race.length,
        totalPoints: mine.points,
        completionsCount: sumOf(mine.objectives, () => 1),
        creditEarnedCents: creditOf(mine.objectives),
        anonymous,
        displayName: anonymous ? hiddenName(venue.id) : mine.restaurant.name,
      },
    ];
  });

  server.put(`${RANK}/anonymous`, owner, ({ venue, body }) => ({
    anonymous: choices(venue).change(readAll(body, { anonymous: flag })).anonymous,
  }));
  server.put(`${RANK}/participation`, owner, ({ platform, venue, body }) => {
    const before = takesPart(venue);
    const season = current(platform);
    const cents = creditEarned(venue, season);
    const { participating } = choices(venue).change(readAll(body, { participating: flag }));
    if (!participating) creditOnLeaving(venue).change({ season: season.code, cents });
    return { participating, removedFromSeasons: before && !participating ? 1 : 0 };
  });
}
