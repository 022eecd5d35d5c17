/*
 * Opens the app without naming a page, so signing in alone has to lead this member to his
 * dashboard.
 */
import { expect, test } from 'vitest';
import { useOrvetta } from './support/useOrvetta';

const orvetta = useOrvetta();

test('a member signs in and finds the first section of his role', async () => {
  const page = await orvetta.openAs('titolare@osteria.example');
  await page.getByRole('heading', { name: 'Dashboard' }).waitFor();
  expect(page.url()).toContain('#/admin');
});
