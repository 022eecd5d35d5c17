/*
 * Sends a dish review and a note to the venue from a guest's phone while an account of another
 * venue is signed in. It records the authorization header of the requests that carry them, checks
 * what the platform stored after each one, and compares the recorded headers at the end. The
 * listener has to be in place before the first of these requests.
 */
import { expect, test } from 'vitest';
import { anonymousNotes, dishReviews } from '../../platform/ordering/guestFeedback';
import { addTables } from '../../platform/service/tables';
import { venueOf } from '../../platform/venue/staff';
import { addToCart, confirmPin, openPinDialog } from '../support/guest';
import { PHONE } from '../support/orvetta';
import { press } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();

test('reviews and notes stay anonymous, even if the owner of another venue is signed in', async () => {
  const osteria = venueOf(orvetta.platform, 1);
  const { tableNumber, qrToken } = addTables(osteria, [2])[0]!;
  const path = `/r/osteria-del-porto/order?t=${tableNumber}&qr=${qrToken}`;
  const page = await orvetta.openAs('titolare@belvedere.example', path, PHONE);
  const sentAs: unknown[] = [];
  page.on('request', (request) => {
    if (/\/(reviews|anonymous-notes)\?/.test(request.url())) sentAs.push(request.headers().authorization);
  });

  const dish = page.getByRole('article', { name: 'Torta al limone' });
  await press(dish, /Recensioni/);
  await dish.getByLabel('Voto').selectOption('4');
  // The reviews are closed and reopened before sending, so the chosen 4 has to survive this to
  // reach the stored review.
  await press(dish, /Nascondi recensioni/);
  await press(dish, /Recensioni/);
  await press(dish, 'Invia recensione');
  await page.getByRole('dialog').waitFor();
  await confirmPin(page);
  await dish.getByText('★ 4.0 — 1 recensioni').waitFor();
  expect(dishReviews(osteria).all().at(-1)).toMatchObject({ rating: 4, comment: null });
  await press(dish, /Nascondi recensioni/);
  await dish.getByText('Recensioni · ★ 4.0 (1)').waitFor();

  await addToCart(page, 'Burrata e pomodori arrosto');
  await openPinDialog(page);
  await confirmPin(page);
  await press(page, 'Lascia un consiglio anonimo al locale');
  await page.getByLabel(/^Cosa miglioreresti/).fill(' La musica era alta. ');
  // Escape closes the form before the note is sent. The text isn't typed again, so the stored note
  // also shows that the draft was kept.
  await page.keyboard.press('Escape');
  await press(page, 'Lascia un consiglio anonimo al locale');
  await press(page, 'Invia');
  await page.getByText('Il tuo consiglio è arrivato al locale').waitFor();
  expect(anonymousNotes(osteria).all().at(-1)).toMatchObject({ note: 'La musica era alta.', viewed: false });

  // Without a recorded request this set would be empty and the comparison would fail, so the test
  // can't pass by missing the requests.
  expect(new Set(sentAs)).toEqual(new Set([undefined]));
});
