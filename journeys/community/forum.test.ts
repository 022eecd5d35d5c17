/*
 * Lets venue owners talk in the forum through real pages, and checks what the others see and what
 * the platform stores. The tests cover the dot for unread replies, a reply whose answer is lost, a
 * reply and a discussion with equal ids, and two people editing at once. `messageWith` finds a
 * message on a page by its text, while `written` finds it in the store, so a test can compare the
 * two sides.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { forumMessages, forumReports } from '../../platform/community/forum';
import { PHONE } from '../support/orvetta';
import { press, pressFirst, see } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const LIDO = 'titolare@lido.example';
const HOTELIER = 'titolare@belvedere.example';
/**
 * The markup must appear as plain text. If it became an element, its letters would be missing from
 * the message and `messageWith` would find nothing.
 */
const ATTACK = 'Sì!\n<img src=x onerror=alert(1)>';

const written = (text: string) => forumMessages(orvetta.platform).where(({ body }) => body === text);
const messageWith = (page: Page, text: string | RegExp) =>
  page.getByRole('article').filter({ hasText: text });
/**
 * Looks in the navigation alone, because the list of discussions has a mark of its own with a
 * similar title.
 */
const dotInMenu = (page: Page) =>
  page
    .getByRole('navigation')
    .getByRole('link', { name: /Forum/ })
    .getByTitle('1 menzione non letta nel forum');

test('a venue sees a dot when another one replies in the forum, until it has read the reply', async () => {
  const lido = await orvetta.openAs(LIDO, '/admin/forum/c/eventi');
  await lido.getByLabel('Titolo').fill('  Chi presta un gazebo? ');
  await lido.getByLabel('Primo messaggio').fill('Ci serve per sabato.');
  await press(lido, 'Pubblica discussione');
  await lido.getByRole('heading', { name: 'Chi presta un gazebo?' }).waitFor();

  const hotel = await orvetta.openAs(HOTELIER, '/admin/forum');
  await hotel.getByRole('link', { name: /^Eventi/ }).click();
  await hotel.getByRole('link', { name: /Chi presta un gazebo/ }).click();
  await press(messageWith(hotel, 'Ci serve per sabato.'), 'Rispondi');
  await hotel.getByPlaceholder('Rispondi a Lido Smeraldo…').fill(ATTACK);
  await press(hotel, 'Pubblica risposta');
  // The reply has to carry a quote of the message it answers.
  await messageWith(hotel, ATTACK).getByText('«Ci serve per sabato.»').waitFor();

  await lido.getByRole('link', { name: 'Eventi', exact: true }).click();
  await lido.evaluate(() => dispatchEvent(new Event('brisko:badges-seen')));
  await dotInMenu(lido).waitFor();
  await lido.getByTitle('1 menzione non letta in questa discussione').waitFor();
  await lido.getByRole('link', { name: /Chi presta un gazebo/ }).click();
  await messageWith(lido, ATTACK).waitFor();
  // Opening the discussion counts as reading it. The dot may go a little after the message
  // appears, hence the polling.
  await expect.poll(() => dotInMenu(lido).count()).toBe(0);
});

test('on the phone, a forum reply is posted once even if its answer was lost, and a message can be reported', async () => {
  const phone = await orvetta.openAs(LIDO, '/admin/forum', PHONE);
  await phone.getByRole('link', { name: /Gestione del locale/ }).click();
  await phone.getByRole('link', { name: /Pesce fresco/ }).click();
  await phone.getByLabel('Rispondi').fill('Noi andiamo al mercato.');
  await phone.route('**/api/forum/threads/**', async (route) => {
    // A POST reaches the server but its answer is dropped. Other requests fail before they get
    // there, so the page can't look up whether the reply was saved.
    if (route.request().method() === 'POST') await route.fetch();
    await route.abort();
  });
  await press(phone, 'Pubblica risposta');
  await see(phone, /^La risposta non è arrivata/);
  await phone.unroute('**/api/forum/threads/**');
  // The text must have stayed in the field for this second press. It sends a reply that the server
  // already has, and the store must still hold one copy.
  await press(phone, 'Pubblica risposta');
  await messageWith(phone, 'Noi andiamo al mercato.').waitFor();
  await expect.poll(() => phone.getByLabel('Rispondi').inputValue()).toBe('');
  expect(written('Noi andiamo al mercato.')).toHaveLength(1);

  await pressFirst(phone, '⚑ Segnala');
  await phone.getByText('Off-topic').click();
  await press(phone, 'Invia segnalazione');
  await see(phone, 'Segnalato. Grazie.');
  expect(forumReports(orvetta.platform).all()).toMatchObject([{ reason: 'Off-topic' }]);
});

test('a forum reply with the same id as its discussion is not mistaken for the first message', async () => {
  // Opens a plain image first, so that the route below is in place before the app asks for the
  // discussion.
  const page = await orvetta.openAs(HOTELIER, '/icon.svg');
  await page.route('**/api/forum/threads/2', async (route) => {
    const answer = await route.fetch();
    const thread = await answer.json();
    // Gives the second message the id of the discussion: in discussion 2, that message now has id
    // 2 as well.
    thread.posts[1].id = thread.id;
    await route.fulfill({ response: answer, json: thread });
  });
  await page.goto(`${orvetta.origin}/#/admin/forum/c/gestione/t/2`);
  const [first, second] = [
    messageWith(page, /^Osteria del Porto.*Sabato sera/),
    messageWith(page, 'Promemoria'),
  ];
  await press(first, '⚑ Segnala');
  await press(page, 'Invia segnalazione');
  await first.getByText('Segnalato. Grazie.').waitFor();
  await press(second.first(), 'Modifica');
  // One edit field may open. If the page told messages apart by id alone, the first message could
  // open for editing as well.
  expect(await page.getByLabel('Messaggio', { exact: true }).count()).toBe(1);
});

test('when two people change the title and the message of a discussion, both changes are kept', async () => {
  const [one, other] = (await Promise.all(
    [1, 2].map(() => orvetta.openAs(LIDO, '/admin/forum/c/menu/t/8')),
  )) as [Page, Page];
  // Both forms are open before either is saved, so the second page still holds the old title when
  // it saves its message.
  for (const page of [one, other]) await press(page, 'Modifica discussione');
  await one.getByLabel('Titolo').fill('Foto gialle');
  await press(one, 'Salva');
  await one.getByRole('heading', { name: 'Foto gialle' }).waitFor();
  await other.getByLabel('Messaggio').fill('Risolto.');
  await press(other, 'Salva');
  await other.getByRole('heading', { name: 'Foto gialle' }).waitFor();
  await expect.poll(() => written('Risolto.')).toMatchObject([{ discussion: { title: 'Foto gialle' } }]);

  await press(other, 'Elimina discussione');
  // The page and the dialog have a button with the same name, so the search is limited to the
  // dialog.
  await other.getByRole('dialog').getByRole('button', { name: 'Elimina discussione' }).click();
  await see(other, 'Nessuna discussione ancora. Apri la prima!');
});
