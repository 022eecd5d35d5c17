import { serverNow } from '../../core/http/serverClock';
import { localIsoDate } from '../../core/text/dates';
import { formatEuro, formatThousands } from '../../core/text/money';

/** Records of the venues' seasonal ranking, and how their figures are formatted. */

export interface RankSeason {
  /** Null between two seasons. */
  code: string | null;
  name: string | null;
  daysLeft: number;
  participantsTotal: number;
  lastComputedAt: string | null;
}

export interface RankStanding {
  /** Null until the points are counted for the first time, and if the venue has left the ranking. */
  position: number | null;
  participantsTotal: number;
  totalPoints: number;
  completionsCount: number;
  creditEarnedCents: number;
  creditWithheldCents: number;
  /** "KILL_SWITCH" if the platform has suspended credit for all venues. */
  creditWithheldReason: string | null;
  anonymous: boolean;
  participating: boolean;
}

export interface RankObjective {
  code: string;
  title: string;
  description: string;
  progressPercent: number;
  valueTowardsNext: number;
  threshold: number;
  completions: number;
  pointsFromValue: number;
  creditCents: number;
  maxCompletionsPerSeason: number | null;
  capReached: boolean;
}

export interface LeaderboardEntry {
  position: number;
  /** "Locale anonimo #N" if the venue wants to stay anonymous. */
  displayName: string;
  logoUrl: string | null;
  anonymous: boolean;
  me: boolean;
  totalPoints: number;
}

export interface LeaderboardPage {
  content: LeaderboardEntry[];
  totalPages: number;
  totalElements: number;
}

export interface HallOfFameEntry {
  seasonCode: string | null;
  seasonName: string | null;
  seasonEndsAt: string | null;
  position: number;
  participantsTotal: number;
  totalPoints: number;
  completionsCount: number;
  creditEarnedCents: number;
  anonymous: boolean;
  displayName: string;
}

export const RANK_COMING_SOON_TITLE = 'Classifica in arrivo';
export const RANK_COMING_SOON_TEXT =
  'La Classifica non è ancora attiva: al momento non misura i traguardi e non assegna né punti né credito. Il credito che hai già maturato resta nel tuo portafoglio e si spende come sempre.';
export const VISIT_COUNT_NOTE =
  'Una visita per visitatore ogni 6 ore: chi torna nel pomeriggio conta una volta sola. Il totale sarà più basso di quello di Google Analytics — non è un errore di conteggio.';
export const OWNERS_ONLY =
  "La classifica è riservata al titolare del locale: mette in gioco il nome esposto agli altri iscritti e il credito dell'account.";

const VISIT_OBJECTIVE_CODE = 'vetrina-affollata';
const MONEY_OBJECTIVE_CODES = ['cassa-che-gira', 'grazie-di-cuore'];

/** Returns "1.234". */
export const formatRankCount = (value: number) => formatThousands(Math.round(value));
/** Returns "1.234,56 €". */
export const formatRankCents = (cents: number) => formatEuro(Math.round(cents) / 100);
export const formatRankPosition = (position: number) => `${position}º`;

export const formatObjectiveValue = (code: string, value: number) =>
  (MONEY_OBJECTIVE_CODES.includes(code) ? formatRankCents : formatRankCount)(value);

export const clampPercent = (percent: unknown) =>
  typeof percent === 'number' && Number.isFinite(percent)
    ? Math.min(100, Math.max(0, Math.round(percent)))
    : 0;

/** Returns "alle 14:05" for today, "il 02/09 alle 23:59" for another day, and an empty text for an invalid time. */
export function formatLastComputedAt(timestamp: string | null | undefined, now = serverNow()): string {
  const moment = new Date(timestamp ?? '');
  if (Number.isNaN(moment.getTime())) return '';
  const [, month, day] = localIsoDate(moment).split('-');
  const time = `alle ${[moment.getHours(), moment.getMinutes()].map((part) => String(part).padStart(2, '0')).join(':')}`;
  return localIsoDate(moment) === localIsoDate(now) ? time : `il ${day}/${month} ${time}`;
}

/** True if the description doesn't explain how visits are counted: owners compare them with other counters. */
export const needsVisitCountNote = ({ code, description }: Pick<RankObjective, 'code' | 'description'>) =>
  code === VISIT_OBJECTIVE_CODE && !/6\s*ore/i.test(description ?? '');

export const milestones = (count: number) =>
  `${formatRankCount(count)} ${count === 1 ? 'traguardo' : 'traguardi'}`;

export function timeLeft({ daysLeft, participantsTotal }: RankSeason): string {
  const end =
    daysLeft === 0
      ? 'Ultimo giorno: la stagione si chiude a breve.'
      : `${formatRankCount(daysLeft)} ${daysLeft === 1 ? 'giorno' : 'giorni'} alla fine.`;
  return `${end} In gara ${formatRankCount(participantsTotal)} ${participantsTotal === 1 ? 'locale' : 'locali'}.`;
}
