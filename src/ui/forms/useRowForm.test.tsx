/*
 * Saves rows of a menu list through `useRowForm` while something gets in the way: a colleague's
 * change, a form that closes early, or an answer that is lost. The cache holds the list as it was
 * when the form was opened, and `queryFn` stands for the server's current list, which a save reads
 * before it writes. The tests then check what was passed to `create` and `update`.
 */
import { notifyManager, QueryClient, QueryClientProvider, queryOptions } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { expect, test, vi } from 'vitest';
import { HttpError } from '../../core/http/send';
import { useRowForm } from './useRowForm';

notifyManager.setScheduler(queueMicrotask);

const menu = { id: 1, name: 'Pranzo', description: '', active: true };

// The cached menu is active, and only its description is edited. The save must therefore send the
// colleague's `active: false`, or stop without an update if the row is gone.
test.each([
  { meanwhile: 'a colleague switches it off', now: [{ ...menu, active: false }], error: undefined },
  { meanwhile: 'a colleague deletes it', now: [], error: "Qualcuno l'ha eliminato nel frattempo." },
])('editing a row does not undo what happened in the meantime: $meanwhile', async ({ now, error }) => {
  const client = new QueryClient();
  const list = queryOptions({ queryKey: ['menus'], queryFn: async () => now });
  client.setQueryData(list.queryKey, [menu]);
  const update = vi.fn(async () => undefined);
  const { result } = renderHook(
    () =>
      useRowForm({
        list,
        row: menu,
        toForm: ({ name, description, active }: typeof menu = menu) => ({ name, description, active }),
        update,
        failed: '',
        inPlace: true,
      }),
    {
      wrapper: ({ children }: PropsWithChildren) => (
        <QueryClientProvider client={client}>{children}</QueryClientProvider>
      ),
    },
  );
  act(() => result.current.change({ description: 'Lun–Ven' }));
  await act(() => result.current.save());
  expect(result.current.error).toBe(error);
  // The last argument is the row as it was just read, not the one that the form was opened with.
  const sent = [1, { name: 'Pranzo', description: 'Lun–Ven', active: false }, now[0]];
  expect(update.mock.calls).toEqual(error ? [] : [sent]);
});

test.each([
  { isGone: false, closes: 1 },
  { isGone: true, closes: 0 },
])('a save closes its own form, but not one that has replaced it', async ({ isGone, closes }) => {
  const client = new QueryClient();
  const list = queryOptions({ queryKey: ['menus'], queryFn: async () => [menu] });
  const update = vi.fn(async () => undefined);
  const onDone = vi.fn();
  const { result, unmount } = renderHook(
    () => useRowForm({ list, row: menu, toForm: (row = menu) => row, update, failed: '', onDone }),
    {
      wrapper: ({ children }: PropsWithChildren) => (
        <QueryClientProvider client={client}>{children}</QueryClientProvider>
      ),
    },
  );
  // Not awaited yet, so that the form can be unmounted while the save is still running.
  const saving = act(() => result.current.save());
  if (isGone) unmount();
  await saving;
  // The update goes out in both cases; only the call of `onDone` depends on whether the form is
  // still shown.
  expect(update).toHaveBeenCalled();
  expect(onDone).toHaveBeenCalledTimes(closes);
});

test.each(['what is typed before the second press', 'what was typed before a look at another page'])(
  'after a lost answer, a new row is created only once, and includes %s',
  async (what) => {
    vi.useFakeTimers().setTimerTickMode('nextTimerAsync');
    let rows: (typeof menu)[] = [];
    let isDown = false;
    const client = new QueryClient();
    const list = queryOptions({
      queryKey: ['menus'],
      // While the server is down, the list can't be read either, so the first save can't find out
      // whether its row exists and returns false.
      queryFn: async () => (isDown ? Promise.reject(new Error()) : rows),
    });
    client.setQueryData(list.queryKey, []);
    const create = vi.fn(async (form: typeof menu) => {
      // The row is stored before the error is thrown, as when only the answer gets lost. It is
      // inactive although the form says `active: true`, which shows later whose value wins.
      rows = [{ ...form, id: 7, active: false }];
      isDown = true;
      throw new HttpError('', { url: '', method: 'POST' });
    });
    const update = vi.fn(async () => undefined);
    const open = () =>
      renderHook(
        () => useRowForm({ list, row: undefined, toForm: (row = menu) => row, create, update, failed: '' }),
        {
          wrapper: ({ children }: PropsWithChildren) => (
            <QueryClientProvider client={client}>{children}</QueryClientProvider>
          ),
        },
      );
    let { result, unmount } = open();
    act(() => result.current.change({ name: 'Cena' }));
    expect(await act(() => result.current.save())).toBe(false);
    isDown = false;
    act(() => result.current.change({ description: 'La sera' }));
    if (what.includes('page')) {
      // The address has to change before the unmount. On the same page, unmounting counts as
      // closing the form, and `useDropOnClose` would discard the edits and the doubt about the
      // first attempt.
      location.hash = '#/admin/orders';
      unmount();
      // The parentheses are needed because a statement that starts with a brace would be read as a
      // block.
      ({ result, unmount } = open());
    }
    expect(await act(() => result.current.save())).toBe(true);
    expect(create).toHaveBeenCalledOnce();
    // The second save finds row 7 by its name, Cena, and updates it instead of creating another.
    // The description was typed here and is sent, but `active` was never edited, so the server's
    // false stays.
    expect(update).toHaveBeenCalledExactlyOnceWith(
      7,
      expect.objectContaining({ name: 'Cena', description: 'La sera', active: false }),
      rows[0],
    );
    vi.useRealTimers();
  },
);
