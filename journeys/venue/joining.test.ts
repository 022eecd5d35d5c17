/*
 * Tests how accounts begin, are recovered and end: sign-up, invitation, password reset, marketing
 * consent and deletion. Links are taken from the mails that the platform has sent, and opened like
 * any other address. Answers that get lost are imitated with routes that let the request through,
 * and server errors with planned disturbances. The order matters, because the last test deletes
 * the venue and the owner that the sign-up test creates.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { DAY } from '../../platform/kit/clock';
import { staffCalls } from '../../platform/testing/staffCalls';
import { staffAccounts } from '../../platform/venue/staff';
import { addVenue, restaurants } from '../../platform/venue/venues';
import { PHONE, signIn } from '../support/orvetta';
import { press, pressFirst, see } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
/**
 * Has no account until the sign-up test has run, and none after the last test.
 */
const OWNER = 'anna@bagno.example';
const PASSWORD = 'sole-e-mare';
/**
 * The same message for an invitation, a reset, a confirmation and a deletion whose link was used
 * before.
 */
const USED = 'Il link è scaduto o è già stato usato.';

/**
 * Looks in the platform's records, and is undefined for a slug that no venue has, or has any more.
 */
const venue = (slug: string) => restaurants(orvetta.platform).find((row) => row.slug === slug);

/**
 * Shown for new and for known addresses alike, so the page doesn't reveal who has an account.
 */
const SENT = "Se l'indirizzo email non è già registrato";

/**
 * Needs an open sign-up page whose name and slug are filled in already. It waits for `outcome`, so
 * a test that expects a refusal passes another text.
 */
async function signUp(page: Page, email: string, outcome = SENT): Promise<void> {
  await page.getByLabel('Email', { exact: true }).fill(email);
  await page.getByLabel('Password (min 8 caratteri)').fill(PASSWORD);
  await page.getByLabel('Conferma password').fill(PASSWORD);
  await page.getByLabel('Partita IVA').fill('01234567897');
  await page.getByLabel('Accetto i').check();
  await page.getByLabel('Accetto la').check();
  await press(page, 'Registrati');
  await see(page, outcome);
}

test('a sign-up whose answer is lost is not reported as failed', async () => {
  const page = await orvetta.open('/admin/register?nome=Oca%20Giuliva');
  // The platform receives the request and carries it out, but the page sees a broken connection.
  await page.route('**/auth/register', (route) => route.fetch().then(() => route.abort()));
  await signUp(page, 'oca@giuliva.example', 'Non sappiamo se la registrazione è arrivata.');
  // The mail proves that the sign-up has arrived, although the page can't know it.
  expect(orvetta.mailedPath('oca@giuliva.example')).toContain('verify-email');

  // The slug is now taken by this very sign-up, so no other one is suggested.
  await page.unrouteAll();
  // The form is still filled in, so it can be sent again as it is.
  await press(page, 'Registrati');
  await see(page, 'Questo slug è già in uso. Non sappiamo se la registrazione è arrivata.');
  expect(await page.getByText('Prova uno di questi').count()).toBe(0);
});

test('a slug that is taken while the form is filled in is marked, and others are suggested', async () => {
  const page = await orvetta.open('/admin/register?nome=Gatto%20Nero');
  // The slug has to be found free before the next line takes it, otherwise the form would mark it
  // from the beginning.
  await see(page, '✓ Disponibile');
  addVenue(orvetta.platform, { slug: 'gatto-nero', name: 'Gatto Nero' });
  await signUp(page, 'gatto@nero.example', 'Scegli uno slug disponibile');
  // Waits until the slug field has the focus, so that the person lands where the correction is
  // needed.
  await page.getByLabel('Slug').and(page.locator(':focus')).waitFor();
  expect(await page.getByText('✓ Disponibile').count()).toBe(0);
  await press(page, 'gatto-nero-2');
  await press(page, 'Registrati');
  await see(page, SENT);
});

test('a venue signs up, confirms its address once, and signs in', async () => {
  // The address fills in the kind of venue and its name. The slug made from this name is taken, so
  // the page offers one with a number.
  const page = await orvetta.open('/admin/register?tipo=lido&nome=Lido%20Smeraldo');
  await see(page, 'Registra il tuo stabilimento balneare');
  await press(page, 'lido-smeraldo-2');
  await see(page, '✓ Disponibile');
  await page.getByLabel('Slug').clear();
  // Typed key by key, as the field corrects its text: `Mio-lido-` ends up as `mio-lido`, without
  // the capital and the last hyphen.
  await page.getByLabel('Slug').pressSequentially('Mio-lido-');
  await page.getByLabel('Codice promo').fill('cons123');
  await see(page, '✓ Codice valido');
  await signUp(page, OWNER);
  await see(page, `Hai scritto ${OWNER}`);
  expect(venue('mio-lido')).toMatchObject({
    businessType: 'Stabilimento balneare',
    businessCategories: ['BALNEAZIONE'],
  });

  await page.getByRole('link', { name: 'Ho confermato, accedi' }).click();
  await page.getByLabel('Email').fill(OWNER);
  await page.getByLabel('Password').fill(PASSWORD);
  // The password is right, but the address isn't confirmed yet, so signing in is refused.
  await press(page, 'Accedi');
  await see(page, 'Conferma prima il tuo indirizzo');

  await page.goto(orvetta.origin + orvetta.mailedPath(OWNER));
  await signIn(page, OWNER, PASSWORD);
  await see(page, 'Benvenuto nella configurazione guidata!');
  await pressFirst(page, 'Esci / Riprendi dopo');
  await press(page, 'Esci al pannello');
  await page.getByRole('link', { name: 'Il mio account' }).waitFor();
  // The link from the same mail is opened a second time, after it has done its work.
  await see(await orvetta.open(orvetta.mailedPath(OWNER)), USED);
});

test('an address that already has an account gets the same answer, but no second venue', async () => {
  // `signUp` itself checks that the answer is the usual one. Without accents and with a hyphen,
  // the name would give the slug `caffe-citta`, which no venue may have afterwards.
  await signUp(await orvetta.open('/admin/register?nome=Caffè Città', PHONE), 'titolare@osteria.example');
  expect(venue('caffe-citta')).toBeUndefined();
});

test('an invited colleague sets a password once, and signs in', async () => {
  const email = 'nuovo@osteria.example';
  const call = await staffCalls(orvetta, 'titolare@osteria.example');
  // The owner invites through the platform's interface, because only the colleague's side is
  // tested in the browser.
  await call('POST', '/api/restaurant/rbac/staff/invite', { email, roleId: 1 });
  const page = await orvetta.open(orvetta.mailedPath(email), PHONE);

  async function accept(page: Page): Promise<void> {
    await page.getByLabel('Nuova password').fill(PASSWORD);
    await page.getByLabel('Ripeti password').fill(PASSWORD);
    await press(page, 'Conferma');
  }
  // Sent with empty fields first. The refusal doesn't use up the link, as the next attempt
  // succeeds with it.
  await press(page, 'Conferma');
  await see(page, 'La password deve avere almeno 8 caratteri');
  await accept(page);
  await signIn(page, email, PASSWORD);
  const elsewhere = await orvetta.open(orvetta.mailedPath(email));
  // The form still opens with a used link, and the refusal comes when it is sent.
  await accept(elsewhere);
  expect(await elsewhere.getByRole('alert').innerText()).toBe(USED);
  await elsewhere.getByRole('link', { name: 'Vai al login' }).waitFor();
});

test('a forgotten password is reset with a link that works once', async () => {
  const email = 'cassa@osteria.example';
  const page = await orvetta.open('/admin/forgot-password');
  await page.getByLabel('Email').fill(email);
  await press(page, 'Invia link di reset');
  await see(page, 'riceverai un link');

  async function reset(page: Page): Promise<void> {
    await page.getByLabel('Nuova password').fill(PASSWORD);
    await page.getByLabel('Conferma password').fill(PASSWORD);
    await press(page, 'Reimposta password');
  }
  // The first answer is lost, but the new password is set. In this tab, the second press still succeeds.
  await page.route('**/api/auth/reset-password', async (route) => {
    await route.fetch();
    await route.abort();
  });
  await page.goto(orvetta.origin + orvetta.mailedPath(email));
  await reset(page);
  await see(page, 'La risposta non è arrivata');
  // From here on answers arrive again, so the second press shows what the platform says to a
  // repeated request.
  await page.unroute('**/api/auth/reset-password');
  await press(page, 'Reimposta password');
  await signIn(page, email, PASSWORD);
  // Another window with the same link is refused, unlike the tab that had already sent this
  // password.
  const elsewhere = await orvetta.open(orvetta.mailedPath(email));
  await reset(elsewhere);
  expect(await elsewhere.getByRole('alert').innerText()).toBe(USED);
  await elsewhere.getByRole('link', { name: 'Richiedi un nuovo link' }).waitFor();
});

test("the marketing consent is saved and listed, and a history that can't be loaded is reported", async () => {
  const page = await orvetta.openAs('sala@osteria.example', '/admin/account');
  await page.getByLabel('Consenso comunicazioni marketing').click();
  await see(page, 'Consenso marketing attivato.');
  // Two failures are planned for one press of the button, because the page asks a second time by
  // itself before it reports the error. With only one, no message would appear.
  orvetta.platform.disturbances.plan('GET', '/api/gdpr/consent/history', { status: 500, body: {}, times: 2 });
  await press(page, 'Mostra storico consensi');
  await see(page, 'Non è stato possibile leggere lo storico dei consensi.');
  await press(page, 'Riprova');
  await see(page, 'Comunicazioni marketing — dato');
  // After a reload the switch shows what was stored, not what was clicked. It is polled because
  // the setting arrives after the page.
  await page.reload();
  await expect.poll(() => page.getByLabel('Consenso comunicazioni marketing').isChecked()).toBe(true);
});

test('an account deletion is confirmed by mail, cancelled, and finally carried out', async () => {
  // The default is worked out at each call, so `confirm()` opens the link that was mailed last,
  // and an older one has to be passed in.
  async function confirm(link = orvetta.mailedPath(OWNER)): Promise<Page> {
    const mail = await orvetta.open(link);
    await press(mail, 'Sì, cancella il mio account');
    return mail;
  }
  const desk = await orvetta.openAs(OWNER, '/admin/account');
  await press(desk, 'Richiedi cancellazione account');
  await press(desk, 'Conferma cancellazione');
  await see(desk, "Ti abbiamo mandato un'email");
  // Kept for the second try below, which has to be refused.
  const link = orvetta.mailedPath(OWNER);
  await see(await confirm(), 'Cancellazione confermata');
  const again = await confirm(link);
  await see(again, USED);
  await again.getByRole('link', { name: 'Vai al tuo account' }).click();
  await signIn(again, OWNER, PASSWORD);
  await see(again, 'Cancellazione account programmata');

  // A second window of the same owner, where the deletion that was confirmed elsewhere can be
  // cancelled.
  const phone = await orvetta.openAs(OWNER, '/admin/account', PHONE);
  await press(phone, 'Annulla cancellazione');
  await see(phone, 'Il tuo account è al sicuro.');
  // A cancelled deletion can be asked for again, and sends a new mail with a new link.
  await press(phone, 'Richiedi cancellazione account');
  await press(phone, 'Conferma');
  await see(phone, "Ti abbiamo mandato un'email");
  await press(phone, 'Esci');
  await phone.waitForURL(/admin\/login/);
  await see(await confirm(), 'Cancellazione confermata');

  // Goes past the waiting time between the confirmation and the deletion.
  orvetta.platform.clock.advance(31 * DAY);
  // Moving the clock sends no request. This one gives the platform a reason to act, and once it is
  // answered, the venue and its owner are gone from the records.
  await fetch(`${orvetta.origin}/api/auth/csrf`);
  expect(venue('mio-lido')).toBeUndefined();
  expect(staffAccounts(orvetta.platform).find(({ email }) => email === OWNER)).toBeUndefined();
});
