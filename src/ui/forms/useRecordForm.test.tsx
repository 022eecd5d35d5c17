/*
 * Plays out reads and saves of one record through `useRecordForm`, with a real query cache and a
 * server whose answers the test releases by hand. A save first reads the record again and then
 * sends it, so it takes two answers: the first for the read, the second for the save. After a lost
 * answer, a third one tells whether the save arrived. Releasing them one by one lets a test type
 * something in between.
 */
import { notifyManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { expect, test, vi } from 'vitest';
import { HttpError } from '../../core/http/send';
import { useRecordForm } from './useRecordForm';

// Query results reach the hook in a microtask instead of a timer, so the `act` around an answer
// also covers the render it causes.
notifyManager.setScheduler(queueMicrotask);

interface Room {
  name: string;
  seats: number;
  version: number;
}

/** Renders a form for a room. Its server only answers when `arrive` is called. */
function openForm() {
  // Without this, a failed read would be retried after a delay, and the query would not report the
  // error straight away.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  // Reads and saves wait in the same queue, oldest first, so the order of the `arrive` calls must
  // match the order of the requests.
  const answers: ((room: Room | Error) => void)[] = [];
  const ask = () =>
    new Promise<Room>((resolve, reject) =>
      answers.push((answer) => (answer instanceof Error ? reject(answer) : resolve(answer))),
    );
  const save = vi.fn((_form: Pick<Room, 'name' | 'seats'>) => ask());
  const { result } = renderHook(
    () =>
      useRecordForm({
        query: { queryKey: ['room'], queryFn: ask },
        // Leaves out `version`, so a new version alone doesn't count as a change of the form.
        toForm: ({ name, seats }: Room) => ({ name, seats }),
        save,
        failed: 'La sala non è stata salvata.',
        refresh: [['tables']],
      }),
    {
      wrapper: ({ children }: PropsWithChildren) => (
        <QueryClientProvider client={client}>{children}</QueryClientProvider>
      ),
    },
  );
  /** Delivers the server's next answer. */
  const arrive = (answer: Room | Error) => act(async () => answers.shift()?.(answer));
  return { result, save, arrive, client };
}

test('a late answer fills in the other fields, and keeps what was typed', async () => {
  const { result, arrive, client } = openForm();
  act(() => result.current.change({ name: 'Terrazza' }));
  await arrive({ name: 'Sala 1', seats: 20, version: 1 });
  expect(result.current.form).toEqual({ name: 'Terrazza', seats: 20 });

  // `void` keeps the promise from `act`, since the reload can't finish before the next line
  // answers it.
  act(() => void client.invalidateQueries({ queryKey: ['room'] }));
  await arrive({ name: 'Sala 1', seats: 24, version: 2 });
  expect(result.current.form).toEqual({ name: 'Terrazza', seats: 24 });
});

test('nothing is saved if the record could not be loaded', async () => {
  const { result, save, arrive } = openForm();
  act(() => result.current.change({ name: 'Terrazza' }));
  await arrive(new Error('offline'));
  await act(async () => expect(await result.current.save()).toBe(false));
  expect(save).not.toHaveBeenCalled();
});

test("edits made during a save stay unsaved, and the other fields show the server's answer", async () => {
  const { result, save, arrive, client } = openForm();
  await arrive({ name: 'Sala 1', seats: 20, version: 1 });
  // The list must be in the cache, or there would be no query whose invalidation could be checked
  // below.
  client.setQueryData(['tables'], []);
  act(() => result.current.change({ name: 'terrazza', seats: 30 }));

  act(() => void result.current.save());
  await arrive({ name: 'Sala 1', seats: 20, version: 1 });
  // The save has been sent with 30 seats and is still waiting, so this edit comes too late for it.
  act(() => result.current.change({ seats: 32 }));
  await arrive({ name: 'Terrazza', seats: 30, version: 2 });

  expect(save.mock.calls[0]?.[0]).toEqual({ name: 'terrazza', seats: 30 });
  // The sent form becomes the new base of the edits. The name is unchanged since then, so the
  // server's spelling replaces `terrazza`, while the seats differ from the 30 that were sent and
  // stay at 32.
  expect(result.current.form).toEqual({ name: 'Terrazza', seats: 32 });
  expect(result.current.dirty).toBe(true);
  expect(client.getQueryData(['room'])).toMatchObject({ version: 2 });
  expect(client.getQueryState(['tables'])?.isInvalidated).toBe(true);
});

test("a save changes only the fields edited here, and keeps a colleague's changes", async () => {
  const { result, save, arrive } = openForm();
  await arrive({ name: 'Sala 1', seats: 20, version: 1 });
  act(() => result.current.change({ name: 'Terrazza', seats: 21 }));
  // Back to the value that was read, so the seats no longer count as edited, and the colleague's
  // 40 is sent below.
  act(() => result.current.change({ seats: 20 }));

  act(() => void result.current.save());
  await arrive({ name: 'Sala 1', seats: 40, version: 2 });
  expect(save.mock.calls[0]?.[0]).toEqual({ name: 'Terrazza', seats: 40 });
});

test('an incomplete answer empties no field, and the saved values stay until the record is reloaded', async () => {
  const { result, arrive } = openForm();
  const room = { name: 'Sala 1', seats: 20, version: 1 };
  await arrive(room);
  act(() => result.current.change({ name: 'Terrazza' }));
  act(() => void result.current.save());
  await arrive(room);
  await arrive({} as Room);
  expect(result.current).toMatchObject({ form: { name: 'Terrazza', seats: 20 }, dirty: false });
  // A failed read doesn't make the cached record any newer, so the saved edits still cover it.
  await arrive(new Error('offline'));
  expect(result.current.form?.name).toBe('Terrazza');
});

// In the first case, only the name was edited here, so the 30 seats count as a colleague's change
// and don't make the save look incomplete. In the second, the record equals the one read before
// the save, which proves that nothing was stored.
test.each([
  ['it was saved', { name: 'Terrazza', seats: 30, version: 2 }, undefined],
  ['it was not saved', { name: 'Sala 1', seats: 20, version: 1 }, 'La sala non è stata salvata.'],
])('after a lost answer, the record shows that %s', async (_, now, error) => {
  const { result, arrive } = openForm();
  const room = { name: 'Sala 1', seats: 20, version: 1 };
  await arrive(room);
  // The server removes the space at the end.
  act(() => result.current.change({ name: 'Terrazza ' }));
  act(() => void result.current.save());
  await arrive(room);
  await arrive(new HttpError('no answer', { url: '', method: 'PUT' }));
  await arrive(now);
  expect(result.current).toMatchObject({ busy: false, error });
  // Edits that were not saved must survive the error, so that the user can try again.
  expect(result.current.dirty).toBe(error !== undefined);
});
