/*
 * Checks the wording of retention periods and authors, mostly at the points where it changes.
 */
import { expect, test } from 'vitest';
import { actionLogAuthorText, retentionText } from './actionLogModel';

// The pairs sit on either side of a rounding point: 547 / 365 is just under 1.5, 548 / 365 just
// over, and 182 and 183 do the same around 0.5.
test.each([
  [547, '1 anno'],
  [548, '2 anni'],
  [182, '182 giorni'],
  [183, '1 anno'],
])('%i days of retention read "%s"', (retentionDays, text) => {
  expect(retentionText([{ code: 'A', label: 'A', retentionDays }], 'A')).toBe(text);
});

test.each([
  [{ autore: 'Anna', ruolo: 'OWNER' }, 'Anna (titolare)'],
  [{ ruolo: 'STAFF', attribuzioneScaduta: true }, 'personale — nome non più conservato'],
  [{ ruolo: 'ROBOT' }, 'ROBOT'],
  [{}, 'autore non registrato'],
])('the author of %o is "%s"', (entry, text) => {
  expect(actionLogAuthorText({ id: 1, ...entry })).toBe(text);
});
