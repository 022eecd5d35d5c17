/*
 * Runs `public/sw.js` against a fake `self` and checks what it does with two browser events. The
 * script registers its listeners on the fake, `hand` calls the one for the event, and the tests
 * inspect the calls that the mocks recorded.
 */
import { readFileSync } from 'node:fs';
import { expect, test, vi } from 'vitest';

/** Runs the service worker, and passes it a browser event. */
async function hand(name: 'push' | 'notificationclick', event: object) {
  const listeners: Record<string, (event: object) => void> = {};
  const browser = {
    addEventListener: (type: string, listener: () => void) => (listeners[type] = listener),
    registration: { showNotification: vi.fn() },
    clients: { openWindow: vi.fn() },
  };
  // The parameter named `self` replaces the global one, so the script's `self.addEventListener`
  // fills `listeners`.
  new Function('self', readFileSync('public/sw.js', 'utf8'))(browser);
  // `resolve` adopts the promise given to `waitUntil`, so this waits for the handler's work. With
  // no listener it never settles, and the test times out.
  await new Promise((resolve) => listeners[name]?.({ ...event, waitUntil: resolve }));
  return { shown: browser.registration.showNotification, opened: browser.clients.openWindow };
}

test.each([
  [
    { title: 'Ordine pronto', body: 'Tavolo 4', url: '/admin/orders' },
    'Ordine pronto',
    'Tavolo 4',
    '/admin/orders',
  ],
  [{ title: '' }, 'Orvetta', '', '/'],
  [undefined, 'Orvetta', '', '/'],
])('shows a notification for the push message %j', async (message, title, body, url) => {
  const { shown } = await hand('push', { data: message && { json: () => message } });
  const icon = '/icon-192.png';
  expect(shown).toHaveBeenCalledExactlyOnceWith(title, { body, icon, badge: icon, data: { url } });
});

test('a tapped notification closes and opens its page', async () => {
  const close = vi.fn();
  const { opened } = await hand('notificationclick', {
    notification: { close, data: { url: '/admin/orders' } },
  });
  expect(close).toHaveBeenCalledOnce();
  expect(opened).toHaveBeenCalledWith('/admin/orders');
});
