/*
 * Fails if a page's path has neither an access rule nor a place among the pages for everybody.
 */
import { expect, test } from 'vitest';
import { matchAdminRouteRule, PAGES_FOR_EVERYBODY } from '../admin/navigation/adminAccess';
import { MOBILE_ROUTES } from '../mobile/mobileRoutes';
import { adminPages } from './adminPages';

test('each page of the administration has a rule for who may open it', () => {
  // The index page has no `path`, so it is checked as `/admin`. Mobile paths are compared without
  // a prefix.
  const paths = [
    ...adminPages.map(({ path }) => (path ? `/admin/${path}` : '/admin')),
    ...MOBILE_ROUTES.map(({ path }) => path),
  ];
  const silent = paths.filter((path) => !matchAdminRouteRule(path) && !PAGES_FOR_EVERYBODY.includes(path));
  expect(silent, 'give them a rule in src/admin/navigation/adminAccess.ts').toEqual([]);
});
