/*
 * Checks where links, tapped notifications and the back button lead in the two apps, "booking" for
 * customers and "locale" for the staff. The functions return plain values, so no device or router
 * is needed.
 */
import { expect, test } from 'vitest';
import { backNavigationAction, pushTapTarget, validateDeepLink } from './appPaths';

test.each([
  ['https://www.orvetta.example/cliente/prenotazioni?x=1#top', '/cliente/prenotazioni?x=1'],
  ['https://altrove.example/cliente/prenotazioni', undefined],
  ['https://orvetta.example/Cliente/prenotazioni', undefined],
  ['https://orvetta.example/clienti', undefined],
  ['https://orvetta.example/admin/orders', undefined],
  ['orvetta://Cliente/prenotazioni', '/cliente/prenotazioni'],
  ['orvetta:///Cliente/carta/3', '/cliente/carta/3'],
  ['orvetta://CLIENTE//accesso-google/?code=1', undefined],
  ['javascript:alert(1)', undefined],
  ['/cliente', undefined],
  ['  ', undefined],
  [42, undefined],
])("the customers' app opens %j as %j", (address, path) => {
  expect(validateDeepLink(address, 'booking')).toBe(path);
});

test("the staff's app opens pages of the administration, but none for customers", () => {
  expect(validateDeepLink('https://orvetta.example/admin/orders', 'locale')).toBe('/admin/orders');
  expect(validateDeepLink('orvetta://cliente/cerca', 'locale')).toBeUndefined();
});

/**
 * Without an argument, the event has its full shape but no address.
 */
const tap = (url?: unknown) => ({ notification: { data: { url } } });

// The same event goes to both apps, and an address that one of them may not open leads to its home
// page.
test.each([
  [tap(' /cliente/prenotazioni '), '/cliente/prenotazioni', '/admin'],
  [tap('/admin/orders?id=4'), '/cliente/cerca', '/admin/orders?id=4'],
  [tap('https://altrove.example'), '/cliente/cerca', '/admin'],
  [tap(), '/cliente/cerca', '/admin'],
  [undefined, '/cliente/cerca', '/admin'],
])("a tap on the notification %j leads to %s, and in the staff's app to %s", (event, customer, staff) => {
  expect([pushTapTarget(event, 'booking'), pushTapTarget(event, 'locale')]).toEqual([customer, staff]);
});

// Root pages are looked up first, so they close the app even if there is a page to go back to. A
// slash at the end is dropped before the lookup.
test.each([
  ['booking', '/cliente/cerca/', true, { type: 'exit-app' }],
  ['booking', '/cliente', true, { type: 'navigate-up', to: '/cliente/cerca' }],
  ['booking', '/cliente/prenotazioni', true, { type: 'navigate-back' }],
  ['booking', '/admin/orders', false, { type: 'navigate-up', to: '/cliente/cerca' }],
  ['locale', '/admin', true, { type: 'exit-app' }],
  ['locale', '/admin/login', true, { type: 'exit-app' }],
  ['locale', '/admin/orders', true, { type: 'navigate-back' }],
  ['locale', '/admin/orders', false, { type: 'exit-app' }],
] as const)('the back button of the "%s" app on %s', (flavour, path, canGoBack, action) => {
  expect(backNavigationAction(path, canGoBack, flavour)).toEqual(action);
});
