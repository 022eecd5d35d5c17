import { fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { stubPlugins } from '../core/native/plugins';
import { ExternalLink } from './ExternalLink';

const url = 'https://altrove.example/';
const open = vi.fn<() => Promise<void>>();

function press() {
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

test('a browser tab opens a window at once, without a way back', () => {
  expect(press()).toHaveBeenCalledExactlyOnceWith(url, '_blank', 'noopener,noreferrer');
});

test('the phone opens its own browser, and a window only when that fails', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  stubPlugins({ browser: { Browser: { open } as never } });
  open.mockResolvedValueOnce();
  const window = press();
  await vi.waitFor(() => expect(open).toHaveBeenCalledWith({ url }));
  expect(window).not.toHaveBeenCalled();

  open.mockRejectedValueOnce(new Error('no browser'));
  fireEvent.click(screen.getByText('Altrove'));
  await vi.waitFor(() => expect(window).toHaveBeenCalledWith(url, '_blank', 'noopener,noreferrer'));
});
