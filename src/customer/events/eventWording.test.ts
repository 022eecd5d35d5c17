/*
 * Checks the Italian texts for the date and place of an event, and the moment from which it counts
 * as over. The tables pair a start on 5 March 2026 with different ends and time flags. Night ends,
 * missing flags and unreadable dates each have a row, because they take different branches.
 */
import { expect, test } from 'vitest';
import { isEventOver } from './eventsModel';
import { formatEventDateShort, formatEventPlace, formatEventWhen } from './eventWording';

const START = '2026-03-05T20:00:00';
const SAME_DAY = '2026-03-05T23:00:00';
const LATER = '2026-03-07T18:30:00';
/**
 * Already the next calendar day, but before five in the morning, so `lastEventDay` still returns 5
 * March and the text names one day.
 */
const AT_NIGHT = '2026-03-06T02:00:00';

// The first row shows that a missing flag counts as a time; only `false` hides it.
test.each([
  [null, undefined, undefined, 'gio 5 mar 2026, ore 20:00'],
  [null, false, null, 'gio 5 mar 2026'],
  [SAME_DAY, true, true, 'gio 5 mar 2026, dalle 20:00 alle 23:00'],
  [SAME_DAY, true, false, 'gio 5 mar 2026, dalle 20:00'],
  [SAME_DAY, false, true, 'gio 5 mar 2026, fino alle 23:00'],
  [AT_NIGHT, true, true, 'gio 5 mar 2026, dalle 20:00 alle 02:00'],
  [LATER, false, false, 'dal gio 5 mar 2026 al sab 7 mar 2026'],
  [LATER, true, true, 'dal gio 5 mar 2026, 20:00 al sab 7 mar 2026, 18:30'],
])(
  'an event that ends on %s, with the time flags %s and %s, reads "%s"',
  (end, startsAtHasTime, endsAtHasTime, text) => {
    expect(formatEventWhen(START, end, 'short', { startsAtHasTime, endsAtHasTime })).toBe(text);
  },
);

// Here a missing flag hides the time, unlike above. The unreadable "presto" is ignored as an end,
// but as a start it empties the whole label.
test.each([
  [{ startsAt: START }, '5 marzo'],
  [{ startsAt: START, startsAtHasTime: true, endsAt: 'presto' }, '5 marzo, ore 20:00'],
  [{ startsAt: START, endsAt: LATER }, 'Dal 5 marzo al 7 marzo'],
  [{ startsAt: START, startsAtHasTime: true, endsAt: AT_NIGHT }, '5 marzo, ore 20:00'],
  [{ startsAt: 'presto' }, ''],
])('the short label of %o is "%s"', (event, text) => {
  expect(formatEventDateShort(event)).toBe(text);
});

// Without an end, the event lasts until midnight. An end without a time covers all of 7 March, and
// the server's `ended: false` wins even years later.
test.each([
  [{}, '2026-03-05T23:59:00', false],
  [{}, '2026-03-06T00:00:00', true],
  [{ endsAt: SAME_DAY }, '2026-03-05T23:00:01', true],
  [{ endsAt: '2026-03-07T00:00:00', endsAtHasTime: false }, '2026-03-07T21:00:00', false],
  [{ ended: false }, '2030-01-01T00:00:00', false],
])('with %o, at %s, the event is over: %s', (end, now, over) => {
  expect(isEventOver({ startsAt: START, ...end }, new Date(now))).toBe(over);
});

// "rn" is put in capitals, the second row takes "TS" from the table by name, and the third finds
// no code and gets no brackets.
test.each([
  ['rn', 'Rimini', 'Molo — Paese (RN)'],
  [null, 'Friuli-Venezia Giulia', 'Molo — Paese (TS)'],
  [null, 'Altrove', 'Molo — Paese'],
])('a place in the province %s, %s reads "%s"', (provinciaSigla, provinciaDenominazione, text) => {
  const town = {
    id: 1,
    denominazione: 'Paese',
    provinciaSigla,
    provinciaDenominazione,
    regioneDenominazione: '',
  };
  expect(formatEventPlace('Molo', '', town)).toBe(text);
});
