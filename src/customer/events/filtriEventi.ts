/*
 * Converts the event filters to and from address parameters, and changes them without touching the
 * given object. An empty `dal` stands for today throughout, so remembered filters move on with the
 * calendar instead of keeping an old date. The functions that set days write today in that form
 * and keep the last day from falling before the first.
 */
import { serverNow } from '../../core/http/serverClock';
import { localIsoDate, parseIsoDate, todayInRome } from '../../core/text/dates';
import { rememberedQuery } from '../frame/rememberedQuery';

/** The filters of the customers' event list. Days are YYYY-MM-DD, so they can be compared as text. */
export interface FiltriEventi {
  q: string;
  /** The region's code. */
  reg: string;
  prov: number | null;
  com: number | null;
  /**
   * Has a meaning only while `com` is set.
   */
  comNome: string;
  /** Empty means from today. */
  dal: string;
  /** Empty means without an end. */
  al: string;
}

/**
 * Accepts one to nine digits; "-1", "12a" and longer numbers give null.
 */
const readId = (text: string) => (/^\d{1,9}$/.test(text) ? Number(text) : null);
/**
 * The pattern checks the form, and parsing checks that the day exists: "2025-00-01" passes the
 * first but not the second.
 */
const readDay = (text: string) => (/^\d{4}-\d{2}-\d{2}$/.test(text) && parseIsoDate(text) ? text : '');

export function leggiFiltriEventi(query: URLSearchParams, oggi = todayInRome()): FiltriEventi {
  const get = (key: string) => query.get(key) ?? '';
  const reg = get('reg').trim();
  const com = readId(get('com'));
  const [dal, al] = [readDay(get('dal')), readDay(get('al'))];
  // The last day is kept only if it isn't before the first day, or before today if there is none:
  // from 20 June to 15 June loses its end.
  return {
    q: get('q'),
    reg: /^[a-z\d]{1,4}$/i.test(reg) ? reg : '',
    prov: readId(get('prov')),
    com,
    comNome: com === null ? '' : get('cn'),
    dal,
    al: al < (dal || oggi) ? '' : al,
  };
}

export function filtriEventiInParametri({
  q,
  reg,
  prov,
  com,
  comNome,
  dal,
  al,
}: FiltriEventi): URLSearchParams {
  const values = { q: q.trim(), reg, prov, com, cn: com === null ? '' : comNome, dal, al };
  // Null becomes an empty text, and empty texts are filtered out, so unset filters don't appear in
  // the address.
  const texts = Object.entries(values).map(([key, value]) => [key, String(value ?? '')]);
  return new URLSearchParams(texts.filter(([, text]) => text));
}

export const dataInizioEffettiva = ({ dal }: FiltriEventi, oggi = todayInRome()) => dal || oggi;

export const haFiltroZona = ({ reg, prov, com }: FiltriEventi) => reg !== '' || prov !== null || com !== null;

/**
 * Today doesn't count even if it was written out in the address.
 */
export const haDataDalScelta = ({ dal }: FiltriEventi, oggi = todayInRome()) => dal !== '' && dal !== oggi;

/**
 * The result lies between 0 and 3, since region, province and town count as one area.
 */
export const contaFiltriEventi = (filtri: FiltriEventi, oggi = todayInRome()) =>
  [haFiltroZona(filtri), haDataDalScelta(filtri, oggi), filtri.al].filter(Boolean).length;

export const haFiltriEventiAttivi = (filtri: FiltriEventi, oggi = todayInRome()) =>
  filtri.q.trim() !== '' || contaFiltriEventi(filtri, oggi) > 0;

const unlessToday = (day: string, oggi: string) => (day === oggi ? '' : day);

/** If the first day moves past the last one, the last one moves along, and the other way round. */
export function conDataDal(filtri: FiltriEventi, day: string, oggi = todayInRome()): FiltriEventi {
  const dal = unlessToday(day, oggi);
  // With 14 to 20 June, a first day of 25 June moves the end to 25 June too. If the first day is
  // today and the end is past, `dal` is empty and the end is removed.
  return { ...filtri, dal, al: filtri.al && filtri.al < (dal || oggi) ? dal : filtri.al };
}

export function conDataAl(filtri: FiltriEventi, day: string, oggi = todayInRome()): FiltriEventi {
  // With a first day of 14 June, choosing today, 11 June, as the end also moves the start to
  // today. An empty day only removes the end.
  const passes = day !== '' && day < dataInizioEffettiva(filtri, oggi);
  return { ...filtri, al: day, dal: passes ? unlessToday(day, oggi) : filtri.dal };
}

export function intervalloWeekend(now = serverNow()): Pick<FiltriEventi, 'dal' | 'al'> {
  // `getDay` returns 0 for Sunday, and the remainder turns 7 into 0. On a Wednesday this gives 4,
  // so Saturday is 3 days away.
  const daysToSunday = (7 - now.getDay()) % 7;
  // Days beyond the end of the month roll over into the next one, and counting by calendar day is
  // unaffected by clock changes.
  const inDays = (days: number) =>
    localIsoDate(new Date(now.getFullYear(), now.getMonth(), now.getDate() + days));
  return { dal: daysToSunday > 1 ? inDays(daysToSunday - 1) : '', al: inDays(daysToSunday) };
}

/**
 * Day 0 of the next month is the last day of this one, for December as well. The start stays
 * empty, so past days of the month are left out.
 */
export const intervalloFineMese = (now = serverNow()): Pick<FiltriEventi, 'dal' | 'al'> => ({
  dal: '',
  al: localIsoDate(new Date(now.getFullYear(), now.getMonth() + 1, 0)),
});

export const { read: leggiUltimiFiltriEventi, save: salvaUltimiFiltriEventi } = rememberedQuery(
  'ovt-cliente-ultimi-filtri-eventi',
  1000,
);
