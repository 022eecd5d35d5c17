/*
 * Checks that a new booking's default day and its validation follow the time learned from the
 * server, not the device's clock.
 */
import { expect, it } from 'vitest';
import { learnServerTime } from '../../core/http/serverClock';
import { todayInRome } from '../../core/text/dates';
import { nuovaPrenotazioneVuota, validaNuovaPrenotazione } from './nuovaPrenotazione';

it('a table for tonight can be booked on a tablet whose date is a day ahead', () => {
  // Puts the server 24 hours behind this device.
  const now = new Date(Date.now() - 24 * 3_600_000);
  learnServerTime(`date: ${now.toUTCString()}`);
  const form = { ...nuovaPrenotazioneVuota(), guestName: 'Rossi', reservationTime: '20:30' };
  expect(form.reservationDate).toBe(todayInRome(now));
  expect(validaNuovaPrenotazione(form)).toEqual({});
});
