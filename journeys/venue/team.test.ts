/*
 * Plays the owner, colleagues and invited staff on the team pages, often in several windows at
 * once, and checks accounts, roles and the action log in the platform. Invitations go through the
 * mailed link, which mailedPath reads. Several tests lose or hold answers with routes, to see that
 * the page finds out what the server really did. Where two windows edit the same thing, the order
 * in which they load and save is what makes one of them outdated.
 */
import type { Page, Route } from 'playwright-core';
import { expect, test } from 'vitest';
import { actionLog } from '../../platform/venue/actionLog';
import { staffAccounts, staffRoles, venueOf } from '../../platform/venue/staff';
import { DESK, PHONE, signIn } from '../support/orvetta';
import { holdRequests, openPanel, pressFirst } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';

test('a cashier is invited, reads the notice, only sees their own sections, and is signed out when deactivated', async () => {
  const email = 'marta@osteria.example';
  const owner = await orvetta.openAs(OWNER, '/admin/team');
  await pressFirst(owner, 'Crea «Cassiere»');
  await owner.getByText('Già creato', { exact: true }).waitFor();

  await openPanel(owner, 'Informativa ai collaboratori');
  // This text comes back twice below, at the desk and on the phone: the cashier has to meet it at
  // sign-in on both.
  await owner.getByLabel('Il tuo testo').fill('Per un dubbio chiedi a Gino.');
  await owner.locator('form', { hasText: 'Il tuo testo' }).getByRole('button', { name: 'Salva' }).click();
  await owner.getByText('Salvato: al prossimo accesso').waitFor();

  await pressFirst(owner, 'Invita un collaboratore');
  // An address without @ is refused before anything is sent. The chosen role stays in the form, so
  // only the address is corrected for the second press.
  await owner.getByLabel('Email', { exact: true }).fill('marta');
  await owner.getByLabel('Ruolo', { exact: true }).selectOption({ label: 'Cassiere' });
  await pressFirst(owner, 'Invia invito');
  await owner.getByText('Scrivi un indirizzo email valido.').waitFor();
  await owner.getByLabel('Email', { exact: true }).fill(email);
  await pressFirst(owner, 'Invia invito');
  await owner.getByText('Ruolo: Cassiere').waitFor();
  // Has to be read before the invitation is sent again, because the same call then returns the
  // link of the newer mail.
  const firstLink = orvetta.mailedPath(email);
  await pressFirst(owner, 'Rimanda');
  await owner.getByText('Il link precedente non funziona più.').waitFor();

  // Only fills in and sends the form. It returns the page whatever the outcome, because the first
  // link has to fail and the second has to work.
  async function accept(link: string): Promise<Page> {
    const page = await orvetta.open(link, DESK);
    await page.getByLabel('Nuova password').fill('una-buona-password');
    await page.getByLabel('Ripeti password').fill('una-buona-password');
    await pressFirst(page, 'Conferma');
    return page;
  }
  await (await accept(firstLink)).getByText('Il link è scaduto o è già stato usato.').waitFor();
  const cashier = await accept(orvetta.mailedPath(email));
  await cashier.waitForURL(/admin\/login/);
  await signIn(cashier, email, 'una-buona-password');
  await cashier.getByText('Per un dubbio chiedi a Gino.').waitFor();
  // The link only needs to be in the document, since it may sit in a menu that isn't visible.
  // Finding it also shows that the navigation has been built, without which the zero below would
  // mean nothing.
  await cashier.locator('a[href$="/admin/cassa"]').first().waitFor({ state: 'attached' });
  expect(await cashier.locator('a[href$="/admin/dishes"], a[href$="/admin/team"]').count()).toBe(0);

  const phone = await orvetta.openAs(email, '/admin/team', PHONE);
  await phone.getByText('Per un dubbio chiedi a Gino.').waitFor();
  // The cashier asked for the team section but has no right to it, so it must not remain in the
  // hash of the address.
  await phone.waitForURL((url) => !url.hash.includes('team'));

  await owner.reload();
  const row = owner.getByRole('listitem').filter({ hasText: email });
  // Hold the requests: a refresh would sign the cashier out before the press.
  const release = await holdRequests(cashier, '**/api/**');
  await row.getByLabel('Account attivo').click();
  await row.getByText('Disattivato', { exact: true }).waitFor();
  // The log lists what happened to this address, oldest first. The attempt with the expired link
  // is not in it, so 'Invito accettato' appears only once.
  const logged = actionLog(venueOf(orvetta.platform, 1)).where(({ oggetto }) => oggetto === email);
  expect(logged.map(({ azioneDescrizione }) => azioneDescrizione)).toEqual([
    'Invito spedito',
    'Invito rimandato',
    'Invito accettato',
    'Account disattivato',
  ]);
  // Pressed while the cashier's requests are still held. When they are released, the server meets
  // an account that is no longer active, and the page has to go to the login.
  await pressFirst(cashier, 'Ho letto');
  release();
  await cashier.waitForURL(/admin\/login/);
});

test('an invitation and its withdrawal work even if their answers are lost, and the chosen role is kept', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/team');
  // The server does the work and the browser sees a broken connection. A page that trusted only
  // the answer would report a failure.
  const loseAnswer = (route: Route) => route.fetch().then(() => route.abort());
  await page.route('**/staff/invite', loseAnswer);
  await pressFirst(page, 'Invita un collaboratore');
  await page.getByLabel('Email', { exact: true }).fill('piero@osteria.example');
  const role = page.getByLabel('Ruolo', { exact: true });
  await role.selectOption({ label: 'Cassa' });
  await pressFirst(page, 'Invia invito');
  // No answer has arrived, so the page must have found the new invitation by asking the server
  // again.
  await page.getByText('Invito inviato.').waitFor();
  // The dialog keeps the chosen role, so that the next colleague doesn't get the first one in the list by mistake.
  await pressFirst(page, 'Invita un collaboratore');
  expect(await role.locator('option:checked').textContent()).toBe('Cassa');
  await pressFirst(page.getByRole('dialog'), 'Annulla');

  await page.route('**/invites/*', loseAnswer);
  const invite = page.getByRole('listitem').filter({ hasText: 'piero@osteria.example' });
  // This first press only opens the question; the next one, with the longer label, withdraws the
  // invitation.
  await invite.getByRole('button', { name: 'Revoca' }).click();
  await pressFirst(page, "Revoca l'invito");
  await page.getByText('Invito a piero@osteria.example revocato.').waitFor();
  await expect.poll(() => invite.count()).toBe(0);
});

test("a renamed role doesn't get back a permission that a colleague removed, and arrow keys don't assign roles", async () => {
  const [desk, phone] = await Promise.all([
    orvetta.openAs(OWNER, '/admin/team'),
    orvetta.openAs(OWNER, '/admin/team', PHONE),
  ]);
  // Reads the role from the platform at each call, so both windows are compared with what is
  // stored and not with what they show.
  const stored = () => staffRoles(venueOf(orvetta.platform, 1)).find(({ id }) => id === 1);
  // Taken before either window saves, as the number that the later counts start from.
  const before = stored()?.permissionCodes ?? [];
  const saved = await openPanel(desk, 'Ruoli salvati');
  // The desk opens the role before the phone changes it, so its form still has the permission that
  // the phone is about to remove.
  await saved.getByRole('button', { name: 'Modifica' }).first().click();

  // The label goes on with the number of permissions, so only its beginning is matched.
  await phone.getByRole('button', { name: /^Ruolo Sala, / }).click();
  await phone.getByRole('dialog').getByRole('checkbox', { checked: true }).first().uncheck();
  await phone.route('**/roles/1', (route) => route.fetch().then(() => route.abort()));
  await pressFirst(phone, 'Salva modifiche');
  // The sheet closes although the answer was lost, because the change is found to be stored.
  await phone.getByRole('dialog').waitFor({ state: 'detached' });
  expect(stored()?.permissionCodes).toHaveLength(before.length - 1);

  await desk.getByLabel('Nome del ruolo').fill('Sala e terrazza');
  await pressFirst(desk, 'Salva modifiche');
  await expect.poll(() => stored()?.name).toBe('Sala e terrazza');
  // The desk only changed the name, so its outdated list must not be written back. With 5
  // permissions at the start, 4 have to remain after both saves. The name is awaited first, so
  // that this count comes after the desk's save.
  expect(stored()?.permissionCodes).toHaveLength(before.length - 1);

  const role = desk.getByLabel('Ruolo di cucina@osteria.example');
  const roleOfCook = () =>
    staffAccounts(orvetta.platform).find(({ email }) => email === 'cucina@osteria.example')?.roleId;
  const first = roleOfCook();
  await role.focus();
  // The arrows move through the options without saving. Otherwise every role passed on the way
  // would be assigned for a moment.
  await role.press('ArrowDown');
  await role.press('ArrowDown');
  expect(roleOfCook()).toBe(first);
  // Enter confirms the option reached with the arrows. The focus has to stay on the field
  // afterwards, so that keyboard users don't lose their place.
  await role.press('Enter');
  await expect.poll(roleOfCook).not.toBe(first);
  await role.and(desk.locator(':focus')).waitFor();
  await role.selectOption({ label: 'Cucina' });
  // Leaving the field confirms as well, which puts the cook back in the first role.
  await role.blur();
  await expect.poll(roleOfCook).toBe(first);
});

test('permissions chosen for a new role survive a visit to another page, and are only replaced after a question', async () => {
  const desk = await orvetta.openAs(OWNER, '/admin/team');
  const name = desk.getByLabel('Nome del ruolo');
  async function lookAtAnotherPage(): Promise<void> {
    await desk.getByRole('link', { name: 'Magazzino' }).click();
    // Waits until the form is really gone. Otherwise the way back could be taken before the page
    // was left, and nothing would have been tested.
    await name.waitFor({ state: 'detached' });
    await desk.getByRole('link', { name: 'Team e ruoli' }).click();
  }
  await pressFirst(await openPanel(desk, 'Ruoli salvati'), 'Modifica');
  await lookAtAnotherPage();
  await openPanel(desk, 'Nuovo o modifica ruolo');
  // A role that was opened but not changed isn't kept as a draft, so the form is empty after the
  // visit.
  expect(await name.inputValue()).toBe('');
  await name.fill('Terrazza');
  await pressFirst(desk, '✓ Tutti');
  await lookAtAnotherPage();
  const saved = await openPanel(desk, 'Ruoli salvati');
  await pressFirst(saved, 'Modifica');
  // The unsaved role has survived the visit, so opening another one has to ask first.
  await desk.getByText('«Terrazza» ha modifiche non salvate.').waitFor();
  // Declining must leave both the name and the chosen permissions as they were.
  await pressFirst(desk.getByRole('dialog'), 'Annulla');
  expect(await name.inputValue()).toBe('Terrazza');
  expect(await desk.getByRole('checkbox', { checked: true }).count()).toBeGreaterThan(0);
});

test('the retention period only accepts whole months, and can be reset to the default', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/team');
  await openPanel(page, 'Chi ha preso le comande');
  const months = page.getByRole('textbox', { name: 'Mesi' });
  await months.clear();
  // The comma must not be dropped while typing: 1,2 would become 12, which lies between 1 and 24
  // and would be saved without a word.
  await months.pressSequentially('1,2');
  await months.press('Enter');
  await page.getByText('Scegli un numero intero da 1 a 24.').waitFor();
  await months.fill('1');
  await months.press('Enter');
  await page.getByText('Resta scritto per 1 mese (scelti da te)').waitFor();
  await pressFirst(page, 'Torna al valore di serie (6 mesi)');
  await page.getByText('Tornato al valore di serie: 6 mesi.').waitFor();
  // The field itself has to return to 6 and not keep the 1 that was typed.
  await expect.poll(() => months.inputValue()).toBe('6');
});

test("a deleted member is marked even if the team can't be refreshed, and the deletion can be undone", async () => {
  const page = await orvetta.openAs(OWNER, '/admin/team');
  const row = page.getByRole('listitem').filter({ hasText: 'cassa@osteria.example' });
  await row.getByRole('button', { name: 'Elimina account' }).click();
  await page.getByText('scade da sola dopo 6 mesi').waitFor();
  // The pattern ends at staff, so it catches the list of the team but no longer paths below it.
  // The page can't learn about the deletion from a fresh list.
  await page.route('**/rbac/staff', (route) => route.fulfill({ status: 400, json: {} }));
  await pressFirst(page, 'Togli dal team');
  await page.getByText('cassa@osteria.example non ha più accesso.').waitFor();
  await row.getByText('Accesso tolto').waitFor();
  // With access taken away, the switch must not be usable, even though the list on the screen is
  // the old one.
  await expect.poll(() => row.getByLabel('Account attivo').isDisabled()).toBe(true);

  // The list can be loaded again from here, so the state after the undo comes from the server.
  await page.unroute('**/rbac/staff');
  await pressFirst(page, 'Annulla cancellazione');
  // Undoing the deletion brings the account back deactivated, so it doesn't regain access by
  // itself.
  await row.getByText('Disattivato', { exact: true }).waitFor();
});

test("on the phone, a template becomes a role with fewer permissions, and a role in use can't be deleted", async () => {
  const page = await orvetta.openAs(OWNER, '/admin/team', PHONE);
  await page.getByRole('listitem', { name: 'Barman' }).getByRole('button', { name: 'Personalizza' }).click();
  // Takes away a whole group of permissions at once, so the new role has fewer than its template.
  await page
    .getByRole('group', { name: 'Magazzino e spese' })
    .getByRole('button', { name: 'Nessuno' })
    .click();
  await pressFirst(page, 'Crea ruolo');
  // The label counts what is left, which shows that the group was really removed before the role
  // was created.
  await page.getByRole('button', { name: 'Ruolo Barman, 3 permessi' }).waitFor();

  await pressFirst(page, 'Ruolo Cucina, 2 permessi');
  await pressFirst(page, 'Elimina ruolo');
  await pressFirst(page, 'Sì, elimina');
  // The refusal has to appear inside the dialog, where the owner has just confirmed. The role is
  // still held by a member of the team.
  expect(await page.getByRole('dialog').getByRole('alert').textContent()).toContain('ancora assegnato');
});

test('the hotel creates a role at the desk, and invites a member for it on the phone', async () => {
  const desk = await orvetta.openAs('titolare@belvedere.example', '/admin/hotel/team');
  await pressFirst(desk, 'Crea «Ai piani»');
  // Waits until the role exists, so that the phone opened next can offer it in the invitation.
  await desk.getByText('1 ruolo con permessi hotel').waitFor();

  const phone = await orvetta.openAs('titolare@belvedere.example', '/admin/hotel/team', PHONE);
  await pressFirst(phone, 'Invita membro hotel');
  // The spaces around the address have to be removed, because the mail is looked up below under
  // the address without them. No role is chosen here, so the form is sent with the one it has
  // preselected.
  await phone.getByLabel('Email').fill(' rosa@belvedere.example ');
  await pressFirst(phone, 'Invia invito');
  // Repeated until the mail is there, because the press returns before the invitation is known to
  // be sent.
  await expect.poll(() => orvetta.mailedPath('rosa@belvedere.example')).toContain('/admin/staff-invite');
});
