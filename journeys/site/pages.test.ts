/*
 * Covers the editors of the website's pages where several writers meet: the owner typing, the AI
 * drafting, and a second device or colleague saving in between. Most tests put a record into the
 * platform, open one or two sessions, change the record behind an open form and then save from
 * that form. What was edited there must win, and what wasn't must keep the newer stored value.
 * Other tests make requests fail and check that the text survives and a second attempt works.
 * Where it matters, the public website is opened last to see the result.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { writePng } from '../../platform/kit/png';
import { sitePages } from '../../platform/site/site';
import { venueOf } from '../../platform/venue/staff';
import { restaurants } from '../../platform/venue/venues';
import { PHONE } from '../support/orvetta';
import { field, holdRequests, openPanel, pressLike } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';
const HOME = '/admin/site/home';
const ABOUT = '/admin/site/about';

const pages = () => sitePages(venueOf(orvetta.platform, 1));
const storedAbout = () => pages().find(({ pageType }) => pageType === 'about')!;

/**
 * Takes the page's own message as the sign that the save is done. The pattern covers the whole
 * text, with or without the tick, so longer texts that contain the word don't count.
 */
async function save(page: Page, label: string): Promise<void> {
  await pressLike(page, label);
  await page
    .getByText(/^(✓ )?Salvato$/)
    .first()
    .waitFor();
}

test('text typed while the AI drafts the home page is kept, on desktop, phone and website', async () => {
  const page = await orvetta.openAs(OWNER, HOME);
  // The AI's answer is held back until answer() is called, which leaves time to type in the form
  // while the draft is pending.
  const answer = await holdRequests(page, '**/home-content-ai');
  const ai = await openPanel(page, 'AI — bozza home');
  // The message is still empty, so this press must only lead to the request for one.
  await pressLike(ai, 'Genera bozza');
  await ai.getByText("Scrivi un messaggio per l'AI").waitFor();
  await field(ai, 'Qualità').uncheck();
  await field(ai, "Messaggio per l'AI").fill('Cucina di pesce');
  const asked = page.waitForRequest('**/home-content-ai');
  await pressLike(ai, 'Genera bozza');
  // toEqual also fails on additional keys, so this is the complete request. The conversation is
  // empty because this is the first message.
  expect((await asked).postDataJSON()).toEqual({
    sectionWelcome: true,
    sectionIntro: true,
    sectionCards: true,
    sectionQuality: false,
    sectionElegance: true,
    sectionClosing: true,
    instructions: 'Cucina di pesce',
    conversation: [],
    aiMode: 'auto',
    currentHomeContentJson: expect.stringContaining('heroTitle'),
  });
  // The closing section is part of the requested draft, so the AI's answer covers the very block
  // that is being typed in. The typed title has to win.
  await field(await openPanel(page, 'Chiusura'), 'Titolo').fill('A presto sul molo');
  answer();
  await ai.getByText('2 messaggi · 6 blocchi inclusi').waitFor();
  await ai.getByText('Sul sito restano nascoste: Benvenuti, Introduzione').waitFor();
  await save(page, 'Salva home');

  await page.reload();
  // The list is built before the loop starts, so all three views are opened after the save and
  // before the first check.
  for (const shown of [
    page,
    await orvetta.openAs(OWNER, HOME, PHONE),
    await orvetta.open('/osteria-del-porto'),
  ]) {
    await shown.getByText('Benvenuti da Osteria del Porto').first().waitFor();
    await shown.getByText('A presto sul molo').waitFor();
  }
});

test('a photo and a colour from the desktop are kept when a phone with an older version saves the page', async () => {
  pages().change(storedAbout().id, { content: '{"later":1}' });
  // The phone loads the page before the desktop saves, so from then on its form rests on an older
  // record.
  const phone = await orvetta.openAs(OWNER, ABOUT, PHONE);
  await pressLike(phone, /Blocco A/);
  await field(phone, 'Mostra sezione').check();
  await field(phone, 'Testo').fill('Dal 1962 sul porto.');
  await phone.keyboard.press('Escape');

  const desktop = await orvetta.openAs(OWNER, ABOUT);
  await field(desktop, 'Colore sfondo (senza immagine)').fill('#123456');
  const photo = desktop.getByRole('group', { name: 'Immagine di sfondo (fullscreen)' });
  // Shifting by 7 divides by 128, which gives a chessboard of 128-pixel squares: (130, 0) has
  // columns 1 and 0 and yields false, (130, 130) yields true. At 3000 by 1400 the picture is wider
  // than 16:9, so it has to be cropped.
  const buffer = Buffer.from(writePng(3000, 1400, (x, y) => (x >> 7) % 2 === (y >> 7) % 2));
  await photo.locator('input[type=file]').setInputFiles({ name: 'sala.png', mimeType: 'image/png', buffer });
  // Zoom in until the photo fills the frame.
  await desktop.locator('.crop-stage__window').waitFor();
  for (let step = 0; step < 10; step += 1) await pressLike(desktop, 'Ingrandisci');
  await pressLike(desktop, 'Carica sul server');
  await photo.getByAltText('anteprima').waitFor();
  // Uploading the photo must not touch the record; it is only linked to the page by the save that
  // follows.
  expect(storedAbout().content).toBe('{"later":1}');
  await save(desktop, 'Salva chi siamo');

  await pressLike(phone, /Hero/);
  await field(phone, 'Titolo').fill('La famiglia');
  // The slash, the capital and the trailing space are removed before storing, which leaves "menu".
  await field(phone, 'Pulsante 1 — pagina di destinazione').fill('/Menu ');
  await save(phone, 'Salva chi siamo');
  expect(storedAbout().title).toBe('Chi siamo');
  // The phone's save keeps the seeded key and the desktop's colour, although its form was loaded
  // before that colour existed.
  expect(JSON.parse(storedAbout().content!)).toMatchObject({
    later: 1,
    heroTitle: 'La famiglia',
    heroCta1Link: 'menu',
    heroBgColor: '#123456',
  });
  const site = await orvetta.open('/osteria-del-porto/chi-siamo');
  await site.getByText('Dal 1962 sul porto.').waitFor();
  // An image that hasn't loaded has the size 0 by 0, and 0 / 0 is NaN, so the ratio is polled. One
  // decimal allows a difference below 0.05: 16 / 9 is about 1.78, while the uncropped picture
  // would give 2.14.
  const ratio = () =>
    site.locator('main img').evaluate((img: HTMLImageElement) => img.naturalWidth / img.naturalHeight);
  await expect.poll(ratio).toBeCloseTo(16 / 9, 1);
});

test("removing the picture for shared links doesn't remove the one that a colleague chooses later", async () => {
  pages().change(storedAbout().id, { ogImageUrl: '/icon-192.png' });
  const desktop = await orvetta.openAs(OWNER, ABOUT);
  const share = await openPanel(desktop, 'Anteprima quando si condivide');
  await pressLike(share, /Togli/);
  await save(desktop, 'Salva chi siamo');
  expect(storedAbout().ogImageUrl).toBe('');
  // The colleague's choice is written behind the open form. The next save changes only the title,
  // so it must not send the earlier removal again.
  pages().change(storedAbout().id, { ogImageUrl: '/icon-512.png' });
  await field(desktop, 'Titolo').fill('La famiglia');
  await save(desktop, 'Salva chi siamo');
  expect(storedAbout()).toMatchObject({
    ogImageUrl: '/icon-512.png',
    content: expect.stringContaining('La famiglia'),
  });
});

test("a card's title typed on the phone doesn't remove the photo added on another device", async () => {
  const venues = restaurants(orvetta.platform);
  // Replaces the whole home content with three cards, of which only the first has an imageUrl.
  // Calling it again later stands for a save from another device.
  const storeHome = (imageUrl: string) =>
    venues.change(1, { homeContent: JSON.stringify({ cardsEnabled: true, cards: [{ imageUrl }, {}, {}] }) });
  storeHome('');
  const phone = await orvetta.openAs(OWNER, HOME, PHONE);
  await pressLike(phone, /3 Card/);
  await field(phone, 'Titolo').fill('Pescato del giorno');
  await pressLike(phone, 'Chiudi');
  // The edit has to be registered as unsaved before the record changes, so that it is based on the
  // card without a photo.
  await phone.getByText('Da salvare').waitFor();
  storeHome('/icon-192.png');
  await save(phone, 'Salva home');
  const { cards } = JSON.parse(venues.get(1).homeContent!);
  // The merge reaches into the single card: the title comes from the phone, the picture from the
  // newer record.
  expect(cards[0]).toMatchObject({ title: 'Pescato del giorno', imageUrl: '/icon-192.png' });
});

test('the AI only rewrites the requested section, and failures are reported without losing the text', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/site/takeaway');
  const info = await openPanel(page, 'Informazioni e servizi');
  await field(info, 'Testo').fill('si ritira al banco');
  // Only the first request is refused, and the text of its error is what the owner gets to see.
  // The second press reaches the real server.
  await page.route(
    '**/site-page-content-ai',
    (route) => route.fulfill({ status: 429, json: { error: 'Troppe richieste.' } }),
    { times: 1 },
  );
  await pressLike(info, 'Rielabora con AI');
  await info.getByText('Troppe richieste.').waitFor();
  const asked = page.waitForRequest('**/site-page-content-ai');
  await pressLike(info, 'Rielabora con AI');
  expect((await asked).postDataJSON()).toMatchObject({
    pageType: 'takeaway',
    sectionInfo: true,
    sectionIntro: false,
    sectionA: false,
    includeHero: false,
  });
  // The rewritten text starts with the typed words, now with a capital and a full stop, which
  // shows that the failed attempt didn't lose them.
  await expect.poll(() => field(info, 'Testo').inputValue()).toMatch(/^Si ritira al banco\. /);
  expect(await field(page, 'Titolo').inputValue()).toBe('Asporto');

  // Enter in the title field submits the form, and that one save fails. The next save goes through
  // with the same text.
  await page.route('**/api/site/pages/*', (route) => route.fulfill({ status: 500, json: {} }), { times: 1 });
  await field(page, 'Titolo').press('Enter');
  await page.getByText('Non è stato possibile salvare la pagina.').waitFor();
  await save(page, 'Salva asporto');
  await (await orvetta.open('/osteria-del-porto/asporto')).getByText('Si ritira al banco.').waitFor();
});

test("a page that the website doesn't have is named, and can't be saved", async () => {
  const desktop = await orvetta.openAs(OWNER, '/admin/site/beach');
  await desktop.getByText('Pagina "balneazione" non trovata').waitFor();
  expect(await desktop.getByRole('button', { name: 'Salva balneazione' }).first().isDisabled()).toBe(true);
  const phone = await orvetta.openAs(OWNER, '/admin/site/beach', PHONE);
  await phone.getByText('Pagina «balneazione» non trovata').waitFor();
});

test("on the phone, categories that can't be loaded don't block the other menu settings, and the pictures are kept", async () => {
  const menu = () => pages().find(({ pageType }) => pageType === 'menu')!;
  const fromDesktop = {
    images: ['/icon-192.png'],
    menuDishNameColor: '#112233',
    allergenFilterPlacement: 'TOP',
  };
  pages().change(menu().id, { content: JSON.stringify(fromDesktop) });
  // The failure is planned for nine requests, so that repeated loading can't get past it before
  // clear() is called.
  orvetta.platform.disturbances.plan('GET', '/api/categories', { status: 403, times: 9 });
  const phone = await orvetta.openAs(OWNER, '/admin/site/menu', PHONE);
  await pressLike(phone, /Slideshow immagini/);
  // The old value is selected so that typing replaces it. The field takes seconds but the record
  // holds milliseconds: 12 is stored as 12000.
  await field(phone, 'Durata di ogni slide (secondi)').selectText();
  await phone.keyboard.type('12');
  await phone.keyboard.press('Escape');
  await phone.getByText(/^Da salvare · 1 immagine/).waitFor();
  await pressLike(phone, /Categorie e sottocategorie/);
  await phone.getByRole('button', { name: 'Riprova' }).waitFor();
  orvetta.platform.disturbances.clear();
  await pressLike(phone, 'Riprova');
  // This button needs the loaded categories, so the press also proves that the retry worked.
  await pressLike(phone, 'Antipasti');
  await save(phone, 'Salva impostazioni');
  await phone.getByText(/\d+ di \d+ categorie visibili/).waitFor();
  expect(JSON.parse(menu().content!)).toMatchObject({ ...fromDesktop, duration: 12_000 });
});
