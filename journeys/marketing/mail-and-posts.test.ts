/*
 * Checks what a venue sends out: mails to its contacts and posts on social media. Most tests open
 * a page, then change a record behind it or lose an answer on the way, and require that the next
 * press neither repeats work nor overwrites what a colleague did. The arrangement matters: the
 * record is changed after the page has loaded it and before the button is pressed. Results are
 * read from the platform's sent mails and stored posts, or from the page itself.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { tmpdir } from 'node:os';
import { expect, test } from 'vitest';
import { HOUR, inItaly } from '../../platform/kit/clock';
import { templates } from '../../platform/marketing/crm';
import { loyaltyCards, openCard } from '../../platform/marketing/loyalty';
import { posts } from '../../platform/marketing/social';
import { venueOf } from '../../platform/venue/staff';
import { PHONE } from '../support/orvetta';
import { press } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@belvedere.example';

/**
 * Looked up on each call, so nothing is read from orvetta.platform while the module is still
 * loading.
 */
const belvedere = () => venueOf(orvetta.platform, 2);

test('a campaign reaches each contact once, except a guest who withdraws consent just before it is sent', async () => {
  const now = orvetta.platform.clock.now();
  // These 300 guests join the venue's demo contacts. At the end the page counts 304 cards, so four
  // come from the demo data.
  for (let index = 0; index < 300; index += 1)
    openCard(belvedere(), now, {
      customerName: `Ospite ${index}`,
      customerEmail: `ospite${index}@posta.example`,
      marketingConsent: true,
    });
  const desk = await orvetta.openAs(OWNER, '/admin/crm?tab=templates');
  await press(desk, '+ Nuovo template');
  await desk.getByLabel('Nome').fill('Pesce fresco');
  await desk.getByLabel('Oggetto email').fill('{{nomeCliente}}, è arrivato il pesce');
  // {{nome}} is not a known placeholder, so the first save is refused. The corrected body uses
  // {{nomeCliente}} and {{nomeRistorante}}.
  await desk
    .getByLabel('Body HTML')
    .fill('<p>Ciao {{nome}},</p><script>parent.document.title = "!"</script>');
  await press(desk, 'Salva');
  await desk.getByText('non è un segnaposto').waitFor();
  await desk.getByLabel('Body HTML').fill('<p>Ciao {{nomeCliente}}, vieni da {{nomeRistorante}}.</p>');
  await press(desk, 'Salva');
  await desk.getByText('Template creato.').waitFor();

  await press(desk, 'Contatti');
  // The search only narrows the list on screen. The mail still goes to all 303 contacts with
  // consent, not just to the 300 guests that were added.
  await desk.getByLabel('Cerca un contatto').fill('ospite');
  await desk.getByLabel('Template', { exact: true }).selectOption('Pesce fresco');
  await press(desk, 'Invia email');
  const question = desk.getByRole('dialog');
  await question.getByText(/a 303 clienti/).waitFor();

  // A colleague changes the template while the dialog is open.
  const { id } = templates(belvedere()).find(({ name }) => name === 'Pesce fresco')!;
  // The dialog was opened with the old subject, so its send button must now be refused, and
  // reopening it must show the new one.
  templates(belvedere()).change(id, { subject: '{{nomeCliente}}, oggi è arrivato il pesce' });
  await question.getByRole('button', { name: 'Invia email' }).click();
  await desk.getByText('Questo template è stato appena modificato').waitFor();
  await press(desk, 'Invia email');
  await question.getByText('oggi è arrivato il pesce').waitFor();
  const gone = loyaltyCards(belvedere()).find(
    ({ customerEmail }) => customerEmail === 'ospite7@posta.example',
  )!;
  // Withdrawn after the dialog has been opened: of the 303 contacts announced, 302 get the mail,
  // so consent has to be checked again on sending.
  loyaltyCards(belvedere()).change(gone.id, { marketingConsent: false });
  await question.getByRole('button', { name: 'Invia email' }).click();
  await desk.getByText('Email inviata a 302 clienti!').waitFor();

  // Each subject begins with the guest's name, so only the end is compared. Both the old and the
  // new wording end this way, which means that mails with the outdated subject would be counted
  // too.
  const mails = orvetta.platform.mail.sent.filter(({ subject }) => subject.endsWith('è arrivato il pesce'));
  // 302 different addresses and 302 mails together mean that nobody got two.
  expect(new Set(mails.map(({ to }) => to)).size).toBe(302);
  expect(mails).toHaveLength(302);
  expect(mails.some(({ to }) => to === gone.customerEmail)).toBe(false);

  const reader = await orvetta.open(mails[0]!.link!.replace(/^https?:\/\/[^/]+/, ''));
  await reader.getByText('Non ti scriveremo più.').waitFor();
  const phone = await orvetta.openAs(OWNER, '/admin/crm', PHONE);
  // Of 303 reachable contacts, one withdrew before sending and one through the link, which leaves
  // 301. The 304 cards themselves remain.
  await phone.getByText('304 fidelizzati · 301 contattabili').waitFor();
});

test('a campaign is sent with the subject that the sender has seen', async () => {
  const desk = await orvetta.openAs(OWNER, '/admin/crm?tab=campaigns');
  // The subject is kept from before the change, so that the test can later prove it was never
  // sent.
  const { id, name, subject } = templates(belvedere()).find(({ type }) => type === 'WEEKEND_PROMO')!;
  await desk.getByLabel('Nome campagna').fill('Natale');
  await desk.getByLabel('Template', { exact: true }).selectOption(name);
  await press(desk, 'Invia campagna');
  const question = desk.getByRole('dialog');
  await question.getByText(`«${subject}»`).waitFor();

  templates(belvedere()).change(id, { subject: 'Chiuso per ferie' });
  // The dialog still shows the old subject, so this press must send nothing. Only the second
  // dialog, which quotes the new one, leads to a campaign.
  await question.getByRole('button', { name: 'Invia campagna' }).click();
  await desk.getByText('Questo template è stato appena modificato').waitFor();
  await press(desk, 'Invia campagna');
  await question.getByText('«Chiuso per ferie»').waitFor();
  await question.getByRole('button', { name: 'Invia campagna' }).click();
  await desk.getByText('Campagna inviata con successo!').waitFor();
  // A snapshot taken before the second campaign, which makes it the baseline for the count at the
  // end.
  const subjects = orvetta.platform.mail.sent.map((mail) => mail.subject);
  expect(subjects).toContain('Chiuso per ferie');
  expect(subjects).not.toContain(subject);

  // The same template under another campaign name is a new campaign, not a repeat to be
  // suppressed. If the first sent 5 mails, there must be 10 in the end.
  await desk.getByLabel('Nome campagna').fill('Capodanno');
  await desk.getByLabel('Template', { exact: true }).selectOption(name);
  await press(desk, 'Invia campagna');
  await question.getByRole('button', { name: 'Invia campagna' }).click();
  // Polled, because the click returns before the mails are sent.
  await expect
    .poll(() => orvetta.platform.mail.sent.filter((mail) => mail.subject === 'Chiuso per ferie').length)
    .toBe(2 * subjects.filter((sent) => sent === 'Chiuso per ferie').length);
});

test('on the phone, a mail whose answer was lost is sent once, even if its sheet was closed', async () => {
  const phone = await orvetta.openAs(OWNER, '/admin/crm', PHONE);
  const send = async () => {
    await press(phone, /^Invia email/);
    await phone.getByRole('dialog').getByText('Buon compleanno', { exact: true }).click();
    await press(phone, 'Invia a 1 contatto');
  };
  await phone.getByRole('checkbox', { name: 'Seleziona Marco Bellini' }).check();
  const before = orvetta.platform.mail.sent.length;
  // A POST is first carried out by the server, which raises the number of sent mails, so its
  // answer is then aborted too. Requests made before that find the number unchanged and pass
  // through.
  await phone.route('**/api/crm/**', async (route) => {
    if (route.request().method() === 'POST') await route.fetch();
    // Reads only fail once the mail has been sent.
    if (orvetta.platform.mail.sent.length > before) await route.abort();
    else await route.fallback();
  });
  await send();
  // The phone can't tell a lost request from a lost answer, so it must say that the outcome is
  // unknown.
  await phone.getByText(/^Non sappiamo se l'email è partita/).waitFor();
  await phone.unroute('**/api/crm/**');
  // Closing the sheet must not forget the unresolved attempt. Otherwise the next press would count
  // as a new mail.
  await press(phone, 'Chiudi');
  await send();
  await phone.getByText('Email inviata a 1 cliente!').waitFor();
  // The second press reports success for the mail that had already gone out, so the total grows by
  // one only.
  expect(orvetta.platform.mail.sent).toHaveLength(before + 1);
});

test('a post is only retried where it failed, and a scheduled one is published on time', async () => {
  const desk = await orvetta.openAs(OWNER, '/admin/social');
  await press(desk, 'Collega');
  await press(desk, 'Consenti due pagine');
  await desk.getByText('Quasi fatto: scegli la pagina da collegare.').waitFor();
  // Access was granted for two pages, so one of them has to be chosen before the account counts as
  // connected.
  await desk.getByRole('button', { name: 'Usa questa' }).first().click();
  await desk.getByText('Pagina collegata.').waitFor();

  // Repeating '#mare' 31 times gives 31 hashtags, one more than the 30 that Instagram takes. The
  // post therefore fails there and appears on the other platform.
  await desk.getByLabel('Testo del post').fill(`Serata di pesce ${'#mare'.repeat(31)}`);
  await desk.getByRole('checkbox', { name: /Instagram/ }).check();
  // The picture is written to the temporary folder so that the file input can be given a path.
  const picture = join(tmpdir(), 'post.png');
  writeFileSync(
    picture,
    Buffer.from(
      'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
      'base64',
    ),
  );
  await desk.locator('input[type=file]').setInputFiles(picture);
  await desk.getByAltText('Immagine 1 di 1').waitFor();
  await press(desk, 'Pubblica ora');
  await desk.getByText('solo su una piattaforma').waitFor();
  await desk.getByRole('button', { name: 'Post', exact: true }).click();
  await desk.getByText('Pubblicato in parte').waitFor();
  await desk.getByText('Instagram accetta al massimo 30 hashtag.').waitFor();
  await press(desk, 'Riprova');
  // The text still has 31 hashtags, so the retry fails again on Instagram. There must still be one
  // partly published post, not a second one.
  await expect.poll(() => desk.getByText('Pubblicato in parte').count()).toBe(1);
  // A retry on the phone must name the platform along with the reason.
  const second = await orvetta.openAs(OWNER, '/admin/social', PHONE);
  await press(second, 'Riprova');
  await second.getByText('Il post è uscito solo su una piattaforma').waitFor();
  await second.getByText('Instagram: Instagram accetta al massimo 30 hashtag.').waitFor();

  await press(desk, 'Componi');
  await desk.getByLabel('Testo del post').fill('Domani aperitivo in terrazza');
  // The text survives a visit to another page.
  await desk.getByRole('link', { name: 'CRM Email' }).click();
  await desk.getByRole('heading', { name: 'CRM Email' }).waitFor();
  await desk.goBack();
  await expect.poll(() => desk.getByLabel('Testo del post').inputValue()).toMatch(/^Domani aperitivo/);
  await desk.getByText('⏰ Programma').click();
  // The field takes a date and time without a zone, so the moment 24 hours ahead on the platform's
  // clock is first turned into Italian day and time.
  const { day, time } = inItaly(new Date(orvetta.platform.clock.now().getTime() + 24 * HOUR));
  await desk.getByLabel('Data e ora').fill(`${day}T${time}`);
  await desk.getByRole('button', { name: 'Programma', exact: true }).click();
  await desk.getByText('Post programmato.').waitFor();

  // 25 hours take the clock one hour past the planned time, so the post is due when the phone
  // opens the page.
  orvetta.platform.clock.advance(25 * HOUR);
  const phone = await orvetta.openAs(OWNER, '/admin/social', PHONE);
  const post = phone.getByRole('listitem').filter({ hasText: 'Domani aperitivo' });
  await post.getByText('Pubblicato', { exact: true }).waitFor();
  // A fully published post offers no more actions, such as a retry.
  expect(await post.getByRole('button').count()).toBe(0);
});

test('a draft whose answer was lost is scheduled by the next press, not created twice', async () => {
  const phone = await orvetta.openAs(OWNER, '/admin/social', PHONE);
  await press(phone, 'Nuovo post');
  await phone.getByLabel('Testo').fill('Sabato si balla');
  // The server carries out each POST, but the browser gets no answer at all. Reads fail as well,
  // so the page can't find out that the draft exists.
  await phone.route('**/api/restaurant/social/**', async (route) => {
    if (route.request().method() === 'POST') await route.fetch();
    await route.abort();
  });
  await press(phone, 'Salva bozza');
  await phone.getByText('Non sappiamo se il post è stato salvato').first().waitFor();
  await phone.unroute('**/api/restaurant/social/**');

  await phone.getByText('Programma', { exact: true }).click();
  // A date far ahead, so the post stays scheduled during the test.
  await phone.getByLabel('Data e ora').fill('2040-03-01T20:00');
  await phone.getByRole('button', { name: 'Programma', exact: true }).click();
  // Inside this test the name hides the imported posts and stands for the rows on screen.
  const posts = phone.getByRole('listitem').filter({ hasText: 'Sabato si balla' });
  await posts.getByText('Programmato', { exact: true }).waitFor();
  // One row means that the draft saved by the lost request was itself scheduled.
  expect(await posts.count()).toBe(1);
});

test('if a colleague publishes a draft while it is edited, the new text becomes a draft of its own', async () => {
  const venue = venueOf(orvetta.platform, 1);
  const draft = posts(venue).find(({ status }) => status === 'DRAFT')!;
  const desk = await orvetta.openAs('titolare@osteria.example', '/admin/social');
  await press(desk, 'Post');
  const row = desk.getByRole('listitem').filter({ hasText: draft.text });
  await row.getByRole('button', { name: 'Modifica' }).click();
  await desk.getByLabel('Testo del post').fill('Il tiramisù di oggi');
  // Published after the editor has loaded the draft, so the editor still takes it for one.
  posts(venue).change(draft.id, { status: 'PUBLISHED', publishedAt: new Date().toISOString() });
  await press(desk, 'Salva bozza');
  await desk.getByText('nel frattempo è uscito o è stato eliminato').waitFor();
  // The first press only reports that the draft is gone. The second saves the text as a new draft,
  // so nothing typed is lost.
  await press(desk, 'Salva bozza');
  await desk.getByText('Bozza salvata.').waitFor();
  // What is already public must keep its wording.
  expect(posts(venue).get(draft.id).text).toBe(draft.text);
  expect(posts(venue).find(({ text }) => text === 'Il tiramisù di oggi')?.status).toBe('DRAFT');
});

test('a draft with unsaved changes is not published with its old text', async () => {
  const venue = venueOf(orvetta.platform, 1);
  // Copies a demo draft without its id, so that the added post gets its own and has a text by
  // which its row can be found.
  const { id: _draft, ...draft } = posts(venue).find(({ status }) => status === 'DRAFT')!;
  const post = posts(venue).add({ ...draft, text: 'Tagliata a 16 €' });
  const desk = await orvetta.openAs('titolare@osteria.example', '/admin/social');
  await press(desk, 'Post');
  const row = desk.getByRole('listitem').filter({ hasText: post.text });
  await row.getByRole('button', { name: 'Modifica' }).click();
  await desk.getByLabel('Testo del post').fill('Tagliata a 19 €');
  // Leaves the editor with the new price unsaved: the row still holds 16 €, the editor 19 €.
  await press(desk, 'Post');
  // This must not publish the stored 16 €. The page points to the editor instead, and publishing
  // from there takes the 19 €.
  await row.getByRole('button', { name: 'Pubblica ora' }).click();
  await press(desk, 'Apri «Componi»');
  await press(desk, 'Pubblica ora');
  await desk.getByText('Post pubblicato.').waitFor();
  // Looked up by the same id, so the edited post itself was published and not a copy.
  expect(posts(venue).get(post.id)).toMatchObject({ text: 'Tagliata a 19 €', status: 'PUBLISHED' });
});

test("a scheduled post keeps a colleague's new date while its text is corrected", async () => {
  const venue = venueOf(orvetta.platform, 1);
  const { id: _draft, ...draft } = posts(venue).find(({ status }) => status === 'DRAFT')!;
  // The text lacks its last letter, which is the correction made below. Both dates in this test
  // lie far ahead, so the post isn't published meanwhile.
  const planned = posts(venue).add({
    ...draft,
    text: 'Cenone di San Silvestr',
    status: 'SCHEDULED',
    scheduledAt: '2039-12-30T18:00:00.000Z',
  });
  const desk = await orvetta.openAs('titolare@osteria.example', '/admin/social');
  await press(desk, 'Post');
  const row = desk.getByRole('listitem').filter({ hasText: planned.text });
  await row.getByRole('button', { name: 'Modifica' }).click();
  await desk.getByLabel('Testo del post').fill('Cenone di San Silvestro');
  // The editor was opened with the December date. The test never touches the date field, so saving
  // must not write that old date back.
  posts(venue).change(planned.id, { scheduledAt: '2040-03-01T18:00:00.000Z' });
  await desk.getByRole('button', { name: 'Programma', exact: true }).click();
  // Match exactly, because the note above the form says "Stai modificando un post programmato."
  await desk.getByText('Post programmato.', { exact: true }).waitFor();
  // Both changes survive: the text from the editor and the date from the colleague.
  expect(posts(venue).get(planned.id)).toMatchObject({
    text: 'Cenone di San Silvestro',
    scheduledAt: '2040-03-01T18:00:00.000Z',
  });
});
