/*
 * Checks that a click on the link is handled by the app instead of the browser, and where the
 * address then goes. `press` renders the link, clicks it and returns a spy on `window.open`, so
 * that each test can tell a new window from the in-app browser.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { stubPlugins } from '../core/native/plugins';
import { ExternalLink } from './ExternalLink';

const url = 'https://altrove.example/';
const open = vi.fn<() => Promise<void>>();

function press() {
  // With `noopener`, a real `window.open` returns null too.
  const window = vi.spyOn(globalThis.window, 'open').mockReturnValue(null);
  const onClick = vi.fn();
  render(
    <ExternalLink href={url} onClick={onClick}>
      Altrove
    </ExternalLink>,
  );
  // False: the browser doesn't follow the link itself.
  expect(fireEvent.click(screen.getByText('Altrove'))).toBe(false);
  expect(onClick).toHaveBeenCalledOnce();
  return window;
}

afterEach(() => stubPlugins());

test('in a browser, the link opens a new window that has no access to the app', () => {
  expect(press()).toHaveBeenCalledExactlyOnceWith(url, '_blank', 'noopener,noreferrer');
});

test('on a phone, the link opens the in-app browser, or a new window if that fails', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  stubPlugins({ browser: { Browser: { open } as never } });
  open.mockResolvedValueOnce();
  const window = press();
  await vi.waitFor(() => expect(open).toHaveBeenCalledWith({ url }));
  expect(window).not.toHaveBeenCalled();

  // The link from `press` is still on the page and the spy has no calls so far, so a call found
  // below must come from this rejection.
  open.mockRejectedValueOnce(new Error('no browser'));
  fireEvent.click(screen.getByText('Altrove'));
  await vi.waitFor(() => expect(window).toHaveBeenCalledWith(url, '_blank', 'noopener,noreferrer'));
});
