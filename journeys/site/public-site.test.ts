/*
 * Writes settings straight into the platform and then reads the public website as a guest would:
 * where links lead, which texts and colours appear, and what a filter hides. The settings have to
 * be stored before a page is opened or loaded again, since an open page isn't expected to follow
 * them. Two tests go further: one sends the contact form and looks in the platform's mail, the
 * other saves from an editor and compares the website before and after.
 */
import { expect, test } from 'vitest';
import { reservationConfig } from '../../platform/reservations/reservationConfig';
import { sitePages } from '../../platform/site/site';
import { venueOf } from '../../platform/venue/staff';
import { restaurants } from '../../platform/venue/venues';
import { press } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

/** Checks what visitors see of the settings. The editors' own journeys only check what is stored. */

const orvetta = useOrvetta();
const SITE = '/osteria-del-porto';
const OUTSIDE = 'https://prenota.example/osteria';

const osteria = () => venueOf(orvetta.platform, 1);

/**
 * The given object becomes the whole content, so settings stored earlier and not repeated here are
 * gone. A page type that the venue lacks makes the call fail.
 */
function store(pageType: string, content: object): void {
  const pages = sitePages(osteria());
  pages.change(pages.find((page) => page.pageType === pageType)!.id, { content: JSON.stringify(content) });
}

test('with an external booking address, all "Prenota" links lead there, and the navigation hides the booking page', async () => {
  reservationConfig(osteria()).change({ bookingCtaHref: OUTSIDE });
  const site = await orvetta.open(SITE);
  expect(await site.getByRole('link', { name: 'Prenotazioni' }).count()).toBe(0);
  for (const path of [SITE, `${SITE}/chi-siamo`, `${SITE}/asporto`]) {
    await site.goto(orvetta.origin + path);
    const links = site.getByRole('link', { name: /^Prenota/ });
    // evaluateAll doesn't wait, and every() is true for an empty list, so the length has to be
    // checked as well. getAttribute gives the address as written, not completed by the browser.
    expect(await links.evaluateAll((all) => all.map((link) => link.getAttribute('href')))).toSatisfy(
      (addresses: string[]) => addresses.length > 0 && addresses.every((address) => address === OUTSIDE),
    );
  }
});

test.each([{ pageEnabled: false }, { mode: 'DISABLED' as const }])(
  'with the booking settings %o, nothing on the website leads to a booking',
  async (settings) => {
    const before = reservationConfig(osteria()).get();
    // The external address is cleared too, so that it can't give the links a destination while
    // booking is off.
    reservationConfig(osteria()).change({ ...settings, bookingCtaHref: null });
    const site = await orvetta.open(SITE);
    expect(await site.getByRole('link', { name: /Prenota/ }).count()).toBe(0);
    await site.goto(`${orvetta.origin}${SITE}/prenotazioni`);
    await site.getByText('Pagina non trovata').waitFor();
    // The settings from before are put back, so that this case doesn't affect what runs after it.
    reservationConfig(osteria()).change(before);
  },
);

test(`on a hotel's rooms page, all "Prenota" links lead to the booking of a room`, async () => {
  const site = await orvetta.open('/hotel-belvedere/camere');
  // Only the main area is searched; links in the navigation bar or the footer don't count.
  const links = site.getByRole('main').getByRole('link', { name: /^Prenota/ });
  const addresses = await links.evaluateAll((all) => all.map((link) => link.getAttribute('href')));
  // The set merges repeated addresses, and it also fails when there are no links, as an empty set
  // isn't equal to one with an address.
  expect(new Set(addresses)).toEqual(new Set(['/cliente/prenota/hotel-belvedere?m=dormire']));
});

test('a guest can hide dishes with fish in one category, and the menu has the colours from its editor', async () => {
  store('menu', {
    menuDishNameColor: '#112233',
    allergenFilterEnabled: true,
    allergenFilterPlacement: 'CATEGORY',
    allergenFilterOpenByDefault: true,
  });
  const site = await orvetta.open(`${SITE}/menu`);
  const alici = site.getByText('Alici marinate al limone');
  // Browsers report computed colours in decimal: #112233 is rgb(17, 34, 51).
  expect(await alici.evaluate((dish) => getComputedStyle(dish).color)).toBe('rgb(17, 34, 51)');
  await site.getByLabel('Pesce').first().check();
  await alici.waitFor({ state: 'hidden' });
  // A dish without fish has to stay, otherwise a filter that hides everything would pass.
  await site.getByText('Burrata e pomodori arrosto').waitFor();
});

test('a message from the contact form reaches the venue', async () => {
  store('contacts', { contactFormEnabled: true, hoursNote: 'Chiusi a Natale' });
  const site = await orvetta.open(`${SITE}/contatti`);
  await site.getByText('Chiusi a Natale').waitFor();
  await site.getByLabel('Nome').fill('Anna');
  await site.getByLabel('Email').fill('anna@cliente.example');
  await site.getByLabel('Messaggio').fill('Avete posto per dodici?');
  await site.getByRole('button', { name: 'Invia messaggio' }).click();
  await site.getByText('Messaggio inviato.').waitFor();
  expect(orvetta.platform.mail.lastTo('ciao@osteria.example')?.text).toContain('Avete posto per dodici?');
});

test("a beach club's home page doesn't greet guests like a restaurant's, neither before nor after it is first saved", async () => {
  const lido = restaurants(orvetta.platform).find(({ businessCategories }) =>
    businessCategories.every((category) => category === 'BALNEAZIONE'),
  )!;
  // Empty content stands for a home page that nobody has saved yet.
  restaurants(orvetta.platform).change(lido.id, { homeContent: '' });
  const site = await orvetta.open(`/${lido.slug}`);
  const unwritten = await site.getByRole('main').innerText();
  expect(unwritten).toContain(lido.name);
  expect(unwritten).not.toMatch(/ristorante|Prenota un tavolo/);

  const editor = await orvetta.openAs('titolare@lido.example', '/admin/site/home');
  await press(editor, 'Salva home');
  await editor.getByRole('button', { name: '✓ Salvato' }).waitFor();
  await site.reload();
  // The editor was saved without any edit, so the texts it stores must equal those shown for the
  // empty content.
  expect(await site.getByRole('main').innerText()).toBe(unwritten);
});
