/*
 * Tests reading and changing the venue's profile against a platform that stores its records in a
 * temporary folder. The tests share one venue and build on its demo data, so a value stored by one
 * is still there for the next. Besides the answers, they check the file on disk, the action log
 * and the site's pages.
 */
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, it } from 'vitest';
import type { ActionLogPageResult } from '../../src/admin/action-log/actionLogModel';
import type { Restaurant } from '../../src/venue/restaurant';
import type { SitePage } from '../../src/venue/sitePagesApi';
import { startPlatform } from '../start';
import { staffCalls } from '../testing/staffCalls';

const dataDir = mkdtempSync(join(tmpdir(), 'orvetta-'));
/**
 * Port 0 lets the system pick a free port.
 */
const running = await startPlatform({ port: 0, pages: 'dist', demoPassword: 'prova-prova', dataDir });
afterAll(async () => {
  // Stops the platform first, so that it no longer uses the folder when that is deleted.
  await running.stop();
  rmSync(dataDir, { recursive: true });
});

const ME = '/api/restaurant/me';
const owner = await staffCalls(running, 'titolare@osteria.example');

it('changes fields of several areas at once, keeps the others, and saves them before it answers', async () => {
  const sent = { phone: '0541 000 111', menuLocales: ['it', 'de'], anonymousNotesEnabled: false };
  const { data } = await owner<Restaurant>('PUT', ME, sent);
  // Reading the file right after the answer, without waiting, shows that the save came first.
  expect(readFileSync(join(dataDir, 'records.json'), 'utf8')).toContain('0541 000 111');
  expect(data).toMatchObject({ ...sent, name: 'Osteria del Porto', menuDefaultLocale: 'it' });
});

it('logs changes to the data on receipts, with the old and the new value', async () => {
  await owner('PUT', ME, { ragioneSociale: 'Porto S.r.l.', phone: '0541 000 222' });
  const { data } = await owner<ActionLogPageResult>('GET', '/api/restaurant/action-log');
  const values = { valorePrecedente: 'Osteria del Porto S.r.l.', valoreNuovo: 'Porto S.r.l.' };
  // The phone number changes in the same request, but the newest entry must be about the company
  // name.
  expect(data.content[0]).toMatchObject({ categoria: 'FISCALE', ...values });
});

it.each([
  ['titolare', { platformPaymentsEnabled: false }, 400],
  ['titolare', { latitude: 44 }, 400],
  ['titolare', { menuLocales: ['klingon'] }, 400],
  ['cucina', {}, 403],
])('stores nothing from a refused request: %s sends %o', async (who, fields, status) => {
  const call = await staffCalls(running, `${who}@osteria.example`);
  // Each request also carries a valid new name. If fields were stored one by one, that name would
  // remain after the refusal.
  expect((await call('PUT', ME, { name: 'Altro', ...fields })).status).toBe(status);
  expect((await owner<Restaurant>('GET', ME)).data.name).toBe('Osteria del Porto');
});

it('adding a beach to the profile opens its section and page, and removing it keeps the section', async () => {
  const change = (...businessCategories: string[]) =>
    owner<Restaurant>('PUT', ME, { businessCategories }).then(({ data }) => data.beachFeatureEnabled);
  // The three steps depend on each other: the section starts closed, the beach category opens it,
  // and dropping the category leaves it open.
  expect(await change('RISTORAZIONE')).toBe(false);
  expect(await change('RISTORAZIONE', 'BALNEAZIONE')).toBe(true);
  const { data } = await owner<SitePage[]>('GET', '/api/site/pages');
  expect(data.map(({ pageType }) => pageType)).toContain('beach');
  expect(await change('RISTORAZIONE')).toBe(true);
});
