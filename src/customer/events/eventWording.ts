/*
 * Builds the Italian texts for when and where an event takes place. Dates pass through
 * `readMoment` first, so an unreadable start gives an empty text instead of "Invalid Date".
 * `lastEventDay` then decides between one day and a range, which is why a party until two in the
 * morning reads as a single day.
 */
import { formatTimeIt, parseIsoDate } from '../../core/text/dates';
import { withSigla, type GeoMunicipality } from '../../ui/geography/geographyApi';
import { lastEventDay, type EventDates, type PublicEvent } from './eventsModel';

/** Texts for the date and the place of an event. */

const DAYS = {
  long: { weekday: 'long', day: 'numeric', month: 'long', year: 'numeric' },
  short: { weekday: 'short', day: 'numeric', month: 'short', year: 'numeric' },
  withoutYear: { day: 'numeric', month: 'long' },
  shortest: { day: 'numeric', month: 'short' },
} satisfies Record<string, Intl.DateTimeFormatOptions>;

/**
 * The fallback to an empty text matters for null: `new Date(null)` would be a valid date in 1970,
 * while `new Date('')` is invalid and gives undefined.
 */
function readMoment(text: string | null | undefined): Date | undefined {
  const date = new Date(text ?? '');
  return Number.isNaN(date.getTime()) ? undefined : date;
}

const day = (date: Date, style: keyof typeof DAYS) => date.toLocaleDateString('it-IT', DAYS[style]);
/**
 * The first ten characters of the start are its day. An end before the start also counts as one
 * day, since `lastEventDay` never returns less than the first day.
 */
const isOneDay = (event: EventDates) => lastEventDay(event) === event.startsAt.slice(0, 10);

/** Returns a text like "5 marzo, ore 20:30" or "Dal 5 marzo al 7 marzo". */
export function formatEventDateShort(event: EventDates): string {
  const start = readMoment(event.startsAt);
  if (!start) return '';
  const first = day(start, 'withoutYear');
  // Uses the last day rather than the end itself: from 5 March to 2:00 on 7 March reads "Dal 5
  // marzo al 6 marzo".
  const end = parseIsoDate(lastEventDay(event));
  if (end && !isOneDay(event)) return `Dal ${first} al ${day(end, 'withoutYear')}`;
  // A missing flag means no time here, whereas `formatEventWhen` shows the time unless the flag is
  // `false`.
  return event.startsAtHasTime ? `${first}, ore ${formatTimeIt(start)}` : first;
}

/** Returns a text like "5 mar · 20:30". */
export function formatEventDate(startsAt: string, withTime: boolean | null | undefined): string {
  const start = readMoment(startsAt);
  return start ? day(start, 'shortest') + (withTime ? ` · ${formatTimeIt(start)}` : '') : '';
}

/** Returns a text like "venerdì 5 marzo 2026, dalle 20:00 alle 23:00". If a flag is missing, the time counts. */
export function formatEventWhen(
  startsAt: string,
  endsAt: string | null | undefined,
  style: 'long' | 'short' = 'long',
  { startsAtHasTime, endsAtHasTime }: Pick<EventDates, 'startsAtHasTime' | 'endsAtHasTime'> = {},
): string {
  const [start, end] = [readMoment(startsAt), readMoment(endsAt)];
  if (!start) return '';
  const first = day(start, style);
  const from = startsAtHasTime === false ? '' : formatTimeIt(start);
  if (!end) return from ? `${first}, ore ${from}` : first;

  const until = endsAtHasTime === false ? '' : formatTimeIt(end);
  // The range names the real end, so that day and time match: an end at 2:00 on 7 March reads "al
  // sab 7 mar 2026, 02:00". The flag is passed on because an end without a time is not a night
  // end.
  if (!isOneDay({ startsAt, endsAt, endsAtHasTime }))
    return `dal ${first}${from && `, ${from}`} al ${day(end, style)}${until && `, ${until}`}`;
  if (from) return `${first}, dalle ${from}${until && ` alle ${until}`}`;
  return until ? `${first}, fino alle ${until}` : first;
}

/** For municipalities whose province has no two-letter code. */
const PROVINCE_CODE_BY_TERRITORY: Record<string, string> = {
  'Trentino-Alto Adige/Südtirol': 'BZ',
  'Friuli-Venezia Giulia': 'TS',
};

/**
 * Only exactly two letters count as a code. Anything else, null included, leads to the table, and
 * a name that isn't there gives undefined.
 */
function provinceCode({ provinciaSigla, provinciaDenominazione }: GeoMunicipality): string | undefined {
  const code = provinciaSigla?.trim() ?? '';
  return /^[a-z]{2}$/i.test(code)
    ? code.toUpperCase()
    : PROVINCE_CODE_BY_TERRITORY[provinciaDenominazione?.trim()];
}

export const UNKNOWN_EVENT_PLACE = 'Luogo da definire';

export function formatEventPlace(
  name?: string | null,
  address?: string | null,
  town?: GeoMunicipality | null,
): string {
  // Empty and missing parts are dropped before joining, so no stray dash remains: "Molo", an empty
  // address and Paese give "Molo — Paese (RN)".
  const parts = [name, address, town && withSigla(town.denominazione, provinceCode(town))];
  return parts.filter(Boolean).join(' — ') || UNKNOWN_EVENT_PLACE;
}

/** The customers' cards only have room for a single name. */
export const eventTown = ({ venueGeo, venueName }: PublicEvent) => venueGeo?.denominazione || venueName;
