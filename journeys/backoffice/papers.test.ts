/*
 * Drives the back office in a real browser to check that documents come out as they went in. One
 * path sends a photo from the phone and downloads it at a desk, then books and deletes a negative
 * expense there. The other uploads a CSV file, edits its source and opens it again after a reload.
 * Waits for visible text separate the steps, so each action starts on a page that has caught up.
 */
import { expect, test } from 'vitest';
import { signIn } from '../support/orvetta';
import { openOnPhone } from '../support/phoneApp';
import { download, pressLike } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@belvedere.example';

test('an invoice photographed on the phone can be downloaded unchanged at the desk', async () => {
  const phone = await openOnPhone(orvetta, '/admin/login');
  await signIn(phone, OWNER);
  await phone.getByRole('button', { name: 'Vai alla sala' }).waitFor();
  await phone.goto(new URL('/#/admin/expenses', phone.url()).href);
  await pressLike(phone, 'Documenti');
  await pressLike(phone, 'Scatta foto');
  await phone.getByText(/^Pronto: spesa-/).waitFor();
  await phone.getByLabel('Tipo').selectOption('FATTURA_FORNITORE');
  await phone.getByRole('button', { name: 'Carica', exact: true }).click();
  await phone.getByRole('button', { name: /^Scarica spesa-/ }).waitFor();

  const desk = await orvetta.openAs(OWNER, '/admin/expenses');
  await desk.getByRole('tab', { name: 'Documenti' }).click();
  await desk.getByRole('cell', { name: 'Fattura fornitore' }).waitFor();
  const { name, bytes } = await download(desk, 'Scarica spesa-');
  expect(name).toMatch(/^spesa-\d{4}-\d\d-\d\d-\d{6}\.png$/);
  // Latin1 turns each byte into one character, so the eight bytes of the PNG signature can be
  // compared as text. The length check below also catches a file that is cut short after a good
  // header.
  expect(bytes.subarray(0, 8).toString('latin1')).toBe('\x89PNG\r\n\x1a\n');
  expect(bytes).toHaveLength(70);

  await pressLike(desk, 'Nuova spesa');
  await desk.getByLabel('Descrizione').fill('Nota di credito luce');
  // A credit note is an expense with a minus sign, and must keep it in the list.
  await desk.getByLabel('Importo').fill('-35,50');
  await pressLike(desk, 'Salva');
  await desk.getByRole('dialog').waitFor({ state: 'detached' });
  await desk.getByRole('tab', { name: 'Spese' }).click();
  const credit = desk.getByRole('cell', { name: '-35,50' });
  await credit.waitFor();
  await pressLike(desk, 'Elimina Nota di credito luce');
  await pressLike(desk.getByRole('dialog'), 'Elimina');
  await credit.waitFor({ state: 'detached' });
});

test('an uploaded CSV file keeps its accents, and can be edited', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/csv-documents');
  await page.getByRole('heading', { name: 'Editor documento' }).click();
  // In this buffer "è" is the single byte E8 and the euro sign is 80, as in Windows-1252. Read as
  // UTF-8, both would be lost.
  const latin = Buffer.from('Prodotto;Prezzo\r\nCaffè;9,80 \x80\r\n', 'latin1');
  await page
    .getByLabel('Carica da file')
    .setInputFiles({ name: 'listino caffè.csv', mimeType: 'text/csv', buffer: latin });
  await page.getByText('1 righe · 2 colonne').waitFor();
  await pressLike(page, 'Modifica sorgente CSV');
  const text = page.getByRole('textbox', { name: 'Contenuto' });
  expect(await text.inputValue()).toContain('Caffè;9,80 €');
  // The text ends with a line break, so typing at its very end starts a second data row. The
  // heading row isn't counted.
  await text.press('ControlOrMeta+End');
  await text.pressSequentially('Tè;4,00');
  await page.getByRole('button', { name: 'Salva', exact: true }).click();
  await page.getByText('Documento salvato.').waitFor();
  await page.reload();
  await page.getByRole('heading', { name: 'Documenti salvati' }).click();
  await pressLike(page, 'listino caffè');
  await page.getByText('2 righe · 2 colonne').waitFor();

  // A new file takes its own name, not that of the document that was open before.
  await page
    .getByLabel('Carica da file')
    .setInputFiles({ name: 'contratto.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') });
  await expect.poll(() => page.getByLabel('Nome', { exact: true }).inputValue()).toBe('contratto');
});
