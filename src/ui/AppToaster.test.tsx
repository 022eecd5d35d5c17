/*
 * Mounts two hosts side by side, changes them by key through rerenders, and counts how many copies
 * of each notice the page holds.
 */
import { act, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { AppToaster } from './AppToaster';
import { toast } from './notices';

test('only one of several hosts shows notices, and another takes over when it is removed', async () => {
  const { rerender } = render([<AppToaster key="root" />, <AppToaster key="frame" />]);
  act(() => void toast('Ordine accettato'));
  expect(await screen.findAllByText('Ordine accettato')).toHaveLength(1);

  // The notice survives a change of the frame.
  rerender([<AppToaster key="root" />, <AppToaster key="next frame" />]);
  expect(screen.getAllByText('Ordine accettato')).toHaveLength(1);

  // Leaving out the "root" key unmounts the first host, so `hosts[0]` becomes the id of the one
  // that was waiting.
  rerender([<AppToaster key="next frame" />]);
  act(() => void toast('Tavolo libero'));
  expect(await screen.findAllByText('Tavolo libero')).toHaveLength(1);
});
