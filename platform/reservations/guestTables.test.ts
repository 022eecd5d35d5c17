/*
 * Plays a guest against a running demo: books a table, follows the emailed link and asks for times
 * and menus, while the records are changed directly to bring about late, cancelled or special
 * cases. The tests share the demo and its osteria, so what one of them changes reaches the next.
 */
import { expect, it } from 'vitest';
import type { PlaceDetail } from '../../src/customer/place/clientePlace';
import { DAY, inItaly } from '../kit/clock';
import { events, participations } from '../marketing/eventRecords';
import { dishes } from '../menu/catalogue';
import { menus } from '../menu/menus';
import { guestCalls } from '../testing/staffCalls';
import { runningDemo } from '../testing/runningDemo';
import { venueOf } from '../venue/staff';
import { restaurants } from '../venue/venues';
import { reservationConfig } from './reservationConfig';
import { reservations } from './reservations';

const running = await runningDemo();
const { platform } = running;
const call = await guestCalls(running);
const { id: venueId, slug } = restaurants(platform).find((one) => one.slug === 'osteria-del-porto')!;
const osteria = venueOf(platform, venueId);
const BASE = `/api/public/restaurants/${slug}`;

/** Books the first free table from tomorrow on. */
async function book(guestEmail: string) {
  // Tries the next eight days, since the osteria may be closed or full on some.
  for (let ahead = 1; ahead < 9; ahead += 1) {
    const { day } = inItaly(new Date(platform.clock.now().getTime() + ahead * DAY));
    const { data: times } = await call<string[]>('GET', `${BASE}/available-slots?date=${day}&guests=2`);
    if (!times[0]) continue;
    const { data } = await call<{ id: number; prepay: { token: string } | null }>(
      'POST',
      `${BASE}/reservations`,
      {
        guestName: 'Ada',
        guestPhone: '333',
        guestEmail,
        reservationDate: day,
        reservationTime: times[0],
        guestsCount: 2,
        menuChoiceTiming: 'AT_RESTAURANT',
      },
    );
    // `URL` doesn't look for parameters after a `#`, so `#/` is removed first to bring `token`
    // within reach.
    const token = new URL(platform.mail.lastTo(guestEmail)!.link!.replace('#/', '')).searchParams.get(
      'token',
    );
    return { ...data, link: `/api/public/reservations/confirm/${token}` };
  }
  throw new Error('no free table in a week');
}

it('the link in the email cannot confirm or pay a reservation whose day is over', async () => {
  // A deposit per guest makes the booking come back with a `prepay`, whose token the last call
  // needs.
  reservationConfig(osteria).change({ prepayEnabled: true, prepayDepositPerGuestCents: 1000 });
  const { id, prepay, link } = await book('tardi@posta.example');
  expect((await call('GET', `${link}/prepay`)).status).toBe(200);
  const { day } = inItaly(new Date(platform.clock.now().getTime() - 2 * DAY));
  reservations(osteria).change(id, { reservationDate: day });
  expect((await call('GET', link)).status).toBe(410);
  expect((await call('GET', `${link}/prepay`)).status).toBe(410);
  const payment = {
    prepayToken: prepay!.token,
    tipAmountCents: 0,
    successUrl: 'http://a',
    cancelUrl: 'http://a',
  };
  // The checkout address is reached without the link, so it makes its own check and answers 409.
  expect((await call('POST', `${BASE}/reservations/${id}/prepay-checkout`, payment)).status).toBe(409);
  // Put back for the tests that follow: they book at the same osteria, and a prepayment could keep
  // the link from confirming.
  reservationConfig(osteria).change({ prepayEnabled: false, prepayDepositPerGuestCents: 0 });
});

it('the link in the email works more than once, until the reservation is cancelled', async () => {
  const { id, link } = await book('due@posta.example');
  // The first visit confirms, the second finds the row confirmed and must answer alike.
  for (const status of [200, 200]) expect((await call('GET', link)).status).toBe(status);
  reservations(osteria).change(id, { status: 'CANCELLED' });
  expect((await call('GET', link)).status).toBe(410);
});

it('guests who book for an event are only offered times during the event', async () => {
  const { eventId } = participations(platform).find((row) => row.venueId === venueId)!;
  const days = Array.from({ length: 7 }, (_, ahead) =>
    inItaly(new Date(platform.clock.now().getTime() + (ahead + 2) * DAY)),
  );
  // Seven days in a row contain each weekday once, so one is sure to match.
  const { day } = days.find(({ weekday }) => weekday === 6)!;
  events(platform).change(eventId, {
    startsAt: `${day}T20:00:00`,
    startsAtHasTime: true,
    endsAt: `${day}T21:30:00`,
    endsAtHasTime: true,
  });
  const query = `date=${day}&guests=2&evento=${eventId}`;
  const { data: times } = await call<string[]>('GET', `${BASE}/available-slots?${query}`);
  // The start belongs to the event, its end doesn't: 21:30 is left out.
  expect(times).toEqual(['20:00', '20:30', '21:00']);
});

it('once a menu is active, guests are shown its dishes only, on the page of the venue and when they book', async () => {
  const [menu] = menus(osteria).all();
  const dish = dishes(osteria).find(({ name }) => name === 'Tiramisù')!;
  // `schedules` must be empty: if all active menus had one, the whole price list would be offered.
  menus(osteria).change(menu!.id, { active: true, schedules: [], dishIds: [dish.id] });
  const { data: place } = await call<PlaceDetail>('GET', `/api/public/${slug}/place`);
  // Arrays must match in length here, so one dish too many would fail.
  expect(place).toMatchObject({ menuCategories: ['Dolci'], showcaseDishes: [{ id: dish.id }] });
  expect((await call('GET', `${BASE}/menu-categories`)).data).toMatchObject([{ dishes: [{ id: dish.id }] }]);
});
