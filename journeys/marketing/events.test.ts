/*
 * Follows events through the venue's admin pages, the public pages and the customer's pages. The
 * first test is one long chain in which an event is created, joined with a menu, found by town and
 * attended, so each stage needs the records left by the one before. The others start from demo
 * events or a date filter. Planned disturbances and browser routes produce failed or lost answers,
 * and the outcome is checked on the page, in the address or in the platform's records.
 */
import { expect, test } from 'vitest';
import { events, participations } from '../../platform/marketing/eventRecords';
import { menus } from '../../platform/menu/menus';
import { venueOf } from '../../platform/venue/staff';
import { signInAsCustomer } from '../support/customer';
import { PHONE } from '../support/orvetta';
import { press } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';
/**
 * Derived from the current date, so the events created and filtered below lie ahead whenever the
 * tests run.
 */
const NEXT_YEAR = new Date().getFullYear() + 1;

/**
 * Looks the event up afresh on each call, so a poll sees later changes. An unknown slug gives
 * undefined, which the `!` hides until a property is read.
 */
const demoEvent = (slug: string) => events(orvetta.platform).find((event) => event.slug === slug)!;

test('an event is created, joined by a venue with a menu, found by its town, and attended by a customer', async () => {
  // The cast switches off type checking for this partial record. The menu is inactive, yet it must
  // still be selectable for the participation further down.
  const menu = menus(venueOf(orvetta.platform, 1)).add({
    name: 'Menu della sagra',
    active: false,
    dishIds: [1],
    schedules: [],
  } as never);
  const desk = await orvetta.openAs(OWNER, '/admin/events');
  await press(desk, 'Crea evento');
  await desk.getByText('Crea nuovo evento').click();
  // Scoped to the form around the title field, because 'Crea evento' is also the name pressed
  // above to get here.
  const form = desk.locator('form', { has: desk.getByLabel('Titolo *') });
  await form.getByRole('button', { name: 'Crea evento' }).click();
  // The empty form was submitted, so the required title has to be flagged and nothing is created
  // yet.
  await expect.poll(() => desk.getByLabel('Titolo *').getAttribute('aria-invalid')).toBe('true');

  const cover = 'public/icon-192.png';
  // The first upload is answered with 500. Choosing the same file again must then succeed and
  // clear the failure message.
  orvetta.platform.disturbances.plan('POST', /upload/, { status: 500 });
  await form.locator('input[type=file]').first().setInputFiles(cover);
  const failure = desk.getByText('Caricamento copertina non riuscito.');
  await failure.waitFor();
  await form.locator('input[type=file]').first().setInputFiles(cover);
  await desk.getByLabel('Indirizzo della copertina').waitFor();
  expect(await failure.count()).toBe(0);

  await desk.getByLabel('Titolo *').fill('Serata delle vongole');
  await form.getByLabel('Regione').selectOption({ label: 'Emilia-Romagna' });
  // Typed without its accent, the name must still find 'Forlì'.
  await form.getByLabel(/Cerca comune/).fill('forli');
  // A click needs exactly one element, so the matches are narrowed to the first visible one.
  await form
    .getByRole('listbox')
    .getByRole('option', { name: /^Forlì/ })
    .filter({ visible: true })
    .first()
    .click();
  // Clicks the middle of the map. The check on the created event only asks that the latitude is a
  // number, so the exact spot doesn't matter.
  await form.locator('.leaflet-container').click();
  await desk.getByLabel('Data inizio *').fill(`${NEXT_YEAR}-09-16`);
  const hour = desk.getByLabel('Ora inizio (opzionale)');
  // A single key press leaves the time half entered, which fill can't do because it accepts only
  // complete times.
  await hour.press('6');
  await form.getByRole('button', { name: 'Crea evento' }).click();
  // Without minutes the time is incomplete, and the event would be published without one.
  await expect.poll(() => hour.getAttribute('aria-invalid')).toBe('true');
  await hour.fill('18:30');
  const lastDay = desk.getByLabel('Data fine (opzionale)');
  // The 15th lies before the start on the 16th and is refused. The same day as the start is
  // accepted below, so a one-day event may state its end.
  await lastDay.fill(`${NEXT_YEAR}-09-15`);
  await form.getByRole('button', { name: 'Crea evento' }).click();
  await expect.poll(() => lastDay.getAttribute('aria-invalid')).toBe('true');
  await lastDay.fill(`${NEXT_YEAR}-09-16`);
  await form.getByRole('button', { name: 'Crea evento' }).click();
  await desk.getByText('Evento «Serata delle vongole» creato e pubblicato.').waitFor();
  // The id is set aside because the participation is looked up by it later.
  const { id, ...created } = demoEvent('serata-delle-vongole');
  expect(created).toMatchObject({
    startsAt: `${NEXT_YEAR}-09-16T18:30:00`,
    venueLatitude: expect.any(Number),
  });

  await press(desk, 'Trova e iscriviti');
  await desk.getByText('Iscrivi il tuo locale', { exact: true }).click();
  await desk.getByRole('radio', { name: 'Serata delle vongole' }).check();
  // The surrounding spaces must be gone in the stored label.
  await desk.getByLabel("Posizione nell'evento *").fill(' Stand 42 ');
  await desk.getByLabel('Menu mostrato quando').selectOption({ label: menu.name });
  await press(desk, 'Conferma iscrizione');
  await desk.getByText('Iscrizione completata.').waitFor();
  // Matching against an array also compares its length, so this proves that the event has exactly
  // one participation.
  expect(participations(orvetta.platform).where((row) => row.eventId === id)).toMatchObject([
    { venuePositionLabel: 'Stand 42', linkedMenuId: menu.id },
  ]);

  // A menu that is no longer offered can still be removed from a participation.
  await desk.route('**/menus-for-participation', (route) => route.fulfill({ json: [] }));
  // The reload makes the page ask for the menus again, and this time the route answers with an
  // empty list.
  await desk.reload();
  await desk.getByText('Le mie iscrizioni').click();
  const enrolment = desk.getByRole('listitem').filter({ hasText: 'Stand 42' });
  await enrolment.getByLabel('Menu collegato').selectOption('Nessun menu dedicato');
  await enrolment.getByRole('button', { name: 'Salva menu' }).click();
  await desk.getByText('Menu collegato aggiornato.').waitFor();

  const phone = await orvetta.open('/cliente/eventi', PHONE, { 'ovt-eventi-promo-mai-piu': '1' });
  await press(phone, /^Filtri/);
  await phone.getByLabel('Comune', { exact: true }).fill('forl');
  await phone.getByRole('option', { name: 'Forlì' }).click();
  // The count on the button shows that the town filter leaves one event, the one created above.
  await press(phone, 'Mostra 1 evento');
  await phone.getByRole('link', { name: /Serata delle vongole/ }).click();
  // Before the sign-in 'Partecipa' is a link, and afterwards a button. The wish to attend has to
  // survive the sign-in, since nothing is pressed again before 'Partecipi ✓' appears.
  await phone.getByRole('link', { name: 'Partecipa' }).click();
  await signInAsCustomer(phone);
  await phone.getByText('Partecipi ✓').waitFor();
  await phone.getByText('1 persona partecipa').waitFor();

  // The "Partecipa" from before the sign-in is applied only once, so it doesn't come back after a reload.
  await press(phone, 'Non partecipo più');
  await phone.getByText('Partecipi ✓').waitFor({ state: 'detached' });
  await expect.poll(() => demoEvent('serata-delle-vongole').attending).toEqual([]);
  await phone.reload();
  // Once the button is usable the reloaded page has settled, so a participation that came back by
  // itself would not go unnoticed in the record checked next.
  await expect.poll(() => phone.getByRole('button', { name: 'Partecipa' }).isEnabled()).toBe(true);
  expect(demoEvent('serata-delle-vongole').attending).toEqual([]);

  await phone.getByRole('link', { name: '← Tutti gli eventi' }).click();
  // The town filter is still set after the visit to the event and the sign-in. Taking it off
  // brings back events from elsewhere.
  await press(phone, 'Togli il filtro: Forlì');
  await phone.getByRole('link', { name: /Calici sul lago/ }).waitFor();
});

test("scripts in an event's texts never run, on any page that shows it", async () => {
  // Three ways for markup to run code: an image with an error handler, a script element and a
  // javascript: link.
  const attack =
    '<img src=x onerror="window.hit=1"><script>window.hit=1</script><a href="javascript:window.hit=1">qui</a>';
  const { id, slug } = demoEvent('notte-della-pizza');
  events(orvetta.platform).change(id, { title: `Pizza ${attack}`, description: attack, venueName: attack });
  // The list and the detail page, each in its public and its customer form.
  for (const path of ['/eventi', `/eventi/${slug}`, '/cliente/eventi', `/cliente/eventi/${slug}`]) {
    const page = await orvetta.open(path);
    // The heading's name starts with the literal tag, so the markup was shown as text. Waiting for
    // it also ensures that the event is rendered before elements are counted.
    await page.getByRole('heading', { name: /^Pizza <img/ }).waitFor();
    expect(await page.locator('#root :is([onerror], script, a[href^="javascript"])').count()).toBe(0);
    await page.context().close();
  }
});

test('the page of an event asks before it loads a map, can be retried after a failure, and closes bookings after the end', async () => {
  // Two requests for this event fail before one gets through, and a single press of 'Riprova' has
  // to be enough.
  orvetta.platform.disturbances.plan('GET', '/api/public/events/sagra-del-brodetto', {
    status: 503,
    times: 2,
  });
  const page = await orvetta.open('/eventi', PHONE, { 'ovt-eventi-promo-mai-piu': '1' });
  await press(page, 'Rifiuta');
  // The event is over, so only the search finds it.
  await page.getByLabel('Testo').fill('brodetto');
  await press(page, 'Cerca');
  // A locator is resolved again at each use, so this one also works on the list after going back.
  const found = page.getByRole('link', { name: /Sagra del brodetto/ });
  await found.click();
  await press(page, 'Riprova');
  await page.getByText('Prenotazioni chiuse').first().waitFor();
  // The event is already on screen here, yet no iframe may exist until the map is asked for.
  expect(await page.locator('iframe').count()).toBe(0);
  await press(page, 'Mostra la mappa');
  await page.getByTitle(/^Mappa: /).waitFor();

  await press(page, /foto 1 a schermo intero/);
  await page.getByRole('dialog').getByText('1 di 3').waitFor();
  // Going left from the first photo wraps round to the last, from 1 to 3 of 3.
  await page.keyboard.press('ArrowLeft');
  await page.getByRole('dialog').getByText('3 di 3').waitFor();
  await page.keyboard.press('Escape');
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  await page.goBack();
  await found.waitFor();
  // Back on the list, the search result and the scroll position must both be restored.
  await expect.poll(() => page.evaluate(() => window.scrollY)).toBeGreaterThan(0);

  await page.goto(`${orvetta.origin}/#/eventi/mai-esistito`);
  await page.getByText('Evento non trovato o non più pubblicato.').waitFor();
});

test('on the phone, a venue joins and leaves an event, and sees a refusal inside the sheet', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/events', PHONE);
  await press(page, 'Trova un evento');
  await page.getByLabel('Cerca evento').fill('sfogline');
  const found = page.getByRole('listitem').filter({ hasText: 'Sfogline in piazza' });
  await found.getByRole('button').click();
  await page.getByLabel('Dove sarà il tuo stand').fill('Stand 3');
  // The refusal must leave the sheet open with its text, because the next press confirms without
  // filling in the stand again.
  orvetta.platform.disturbances.plan('POST', /participations$/, {
    status: 409,
    body: { message: 'Posti esauriti.' },
  });
  await press(page, 'Conferma iscrizione');
  await page.getByRole('dialog').getByText('Posti esauriti.').waitFor();
  // The venue joins, but the answer is lost.
  await page.route('**/participations', (route) => route.fetch().then(() => route.abort()));
  await press(page, 'Conferma iscrizione');
  // Although the request failed for the browser, the page has to discover that the venue is in,
  // then close the sheet.
  await found.getByText('Iscritto', { exact: true }).waitFor();
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  await press(page, 'Le mie iscrizioni');
  const row = page.getByRole('listitem').filter({ hasText: 'Posizione: Stand 3' });
  await row.getByRole('button', { name: 'Esci' }).click();
  await press(page, 'Sì, esci');
  await row.waitFor({ state: 'detached' });
  await expect
    .poll(() =>
      participations(orvetta.platform).where(
        (row) => row.venueId === 1 && row.eventId === demoEvent('sfogline-in-piazza').id,
      ),
    )
    .toEqual([]);
});

test("customers filter events by date, and a half-typed date doesn't change the other one", async () => {
  const [first, last] = [`${NEXT_YEAR}-05-10`, `${NEXT_YEAR}-05-31`];
  const page = await orvetta.open(`/cliente/eventi?dal=${first}&al=${last}`, PHONE);
  await press(page, 'Filtri (2) ▾');
  // Splitting at the question mark also works when the query stands behind a '#', where URL.search
  // would be empty.
  const days = () => new URLSearchParams(page.url().split('?')[1]).toString();
  const to = page.getByLabel('Al', { exact: true });
  // This is what the field contains while "05/06" is typed over "31/05".
  for (const day of ['', `${NEXT_YEAR}-05-05`, `${NEXT_YEAR}-06-05`]) await to.fill(day);
  await expect.poll(days).toBe(`dal=${first}&al=${NEXT_YEAR}-06-05`);

  // Leaving the field makes the value final. 5 May is before 10 May, so the first day is pulled
  // back to 5 May and the range covers one day.
  await to.fill(`${NEXT_YEAR}-05-05`);
  await to.blur();
  await expect.poll(days).toBe(`dal=${NEXT_YEAR}-05-05&al=${NEXT_YEAR}-05-05`);
  // An empty field that is left drops its own limit and keeps the other.
  await to.fill('');
  await to.blur();
  await expect.poll(days).toBe(`dal=${NEXT_YEAR}-05-05`);
});
