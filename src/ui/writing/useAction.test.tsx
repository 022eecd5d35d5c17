/*
 * Runs `useAction` in a hook without a screen, mostly with writes that fail in a chosen way, and
 * checks the result of `run`, the message and what is called afterwards. An `HttpError` without a
 * response stands for a lost answer, one with status 409 for a refusal. Tests that read records do
 * so through one shared query client, so a list fetched before the hook is rendered is already
 * known to it. Some tests add `useSendOnce`, to see how often a record is sent.
 */
import {
  notifyManager,
  QueryClient,
  QueryClientProvider,
  queryOptions,
  useQuery,
} from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { connectionRestored } from '../../core/cache/connectionRestored';
import { HttpError } from '../../core/http/send';
import { toast } from '../notices';
import { byName, useSendOnce } from './sendOnce';
import { CHECK_THE_SCREEN, EARLIER_NOT_KNOWN, OUTCOME_NOT_KNOWN, confirmedBy } from './unconfirmedWrites';
import { combineActions, useAction } from './useAction';

// Query results are passed on in microtasks instead of timers, so they arrive while `act` is
// awaited.
notifyManager.setScheduler(queueMicrotask);
const client = new QueryClient();
const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
);

type Named = { id: number; name: string };

/**
 * `response` is left out for a lost answer. The cast allows cases to give only the fields they
 * need.
 */
const httpError = (response?: object) =>
  new HttpError('', { url: '', method: 'PUT' }, response as HttpError['response']);
const refusal = (message?: string) => httpError({ status: 409, data: { message } });

beforeEach(() => {
  // Skips the pauses between retries.
  vi.useFakeTimers().setTimerTickMode('nextTimerAsync');
  client.clear();
  // The returned value serves as the notice's id, which a later run has to pass to `dismiss`.
  vi.spyOn(toast, 'error').mockReturnValue('notice');
});
afterEach(() => void vi.useRealTimers());

test('a second run does nothing, and the screen continues once its queries show the change', async () => {
  let price = 10;
  // Holds the `resolve` of the running write, so that the test decides when the server answers.
  let answer = () => {};
  const save = vi.fn((next: number) =>
    new Promise<void>((resolve) => (answer = resolve)).then(() => (price = next)),
  );
  const seen: unknown[] = [];
  const { result } = renderHook(
    () => {
      const dish = useQuery({ queryKey: ['dish'], queryFn: async () => price });
      // Notes the cached price at the moment `onDone` runs. If `onDone` ran before the refresh had
      // finished, this would be 10 instead of 12.
      const onDone = (saved: number) => seen.push(saved, client.getQueryData(['dish']));
      return { dish, save: useAction(save, { failed: '', refresh: [['dish']], onDone }) };
    },
    { wrapper },
  );
  await act(async () => undefined);
  expect(result.current.dish.data).toBe(10);

  let first: Promise<boolean> | undefined;
  await act(async () => {
    // Both runs start from the same render, before `busy` could be shown as true. The second must
    // be turned away without relying on a disabled button.
    first = result.current.save.run(12);
    expect(await result.current.save.run(13)).toBe(false);
  });
  expect(result.current.save.busy).toBe(true);
  await act(async () => {
    answer();
    expect(await first).toBe(true);
  });
  expect(save).toHaveBeenCalledExactlyOnceWith(12);
  expect(seen).toEqual([12, 12]);
  expect(result.current.save.busy).toBe(false);
});

// A refusal's own message comes first; `failed` is used only when the server gives none.
test.each([
  ['Il tavolo è già chiuso.', 'Il tavolo è già chiuso.'],
  [undefined, 'Il tavolo non è stato chiuso.'],
])('a refusal with the message %j shows %j', async (message, shown) => {
  const close = () => Promise.reject(refusal(message));
  const { result } = renderHook(() => useAction(close, { failed: 'Il tavolo non è stato chiuso.' }), {
    wrapper,
  });
  await act(async () => expect(await result.current.run()).toBe(false));
  expect(toast.error).toHaveBeenCalledWith(shown);
  expect(result.current.busy).toBe(false);

  // Spied on only now, so the one call belongs to the second run, which takes away the notice of
  // the first.
  const dismiss = vi.spyOn(toast, 'dismiss');
  await act(() => result.current.run());
  expect(dismiss).toHaveBeenCalledExactlyOnceWith('notice');
});

test('a form shows its own error, but once it is gone, a notice does', async () => {
  const onFailed = vi.fn();
  let refuse = () => {};
  const save = () => new Promise((_, reject) => (refuse = () => reject(refusal('No.'))));
  const { result, unmount } = renderHook(() => useAction(save, { failed: '', onFailed }), { wrapper });

  let run: Promise<boolean> | undefined;
  // `void` makes the callback return nothing. If it returned the promise, `act` would wait for a
  // write that is refused only on the next line.
  act(() => void (run = result.current.run()));
  refuse();
  await act(() => run);
  expect(onFailed).toHaveBeenCalledExactlyOnceWith('No.', refusal('No.'));
  expect(toast.error).not.toHaveBeenCalled();

  act(() => void (run = result.current.run()));
  // The form is gone before the refusal arrives, so `onFailed` is not called a second time and the
  // message goes to a notice.
  unmount();
  refuse();
  await run;
  expect(onFailed).toHaveBeenCalledOnce();
  expect(toast.error).toHaveBeenCalledWith('No.');
});

test('a write succeeds even if the screen fails to note it, and its button is enabled again', async () => {
  const complain = vi.spyOn(console, 'error').mockReturnValue();
  // The write itself has succeeded by the time this fails. `run` must still return true and call
  // `onDone`, and the error goes to the console only.
  const onStored = () => Promise.reject(new Error('not noted'));
  const onDone = vi.fn();
  const options = { failed: '', onStored, onDone };
  const { result } = renderHook(() => useAction(async () => undefined, options), { wrapper });
  expect(await act(() => result.current.run())).toBe(true);
  expect(onDone).toHaveBeenCalledOnce();
  expect(result.current.busy).toBe(false);
  expect(complain).toHaveBeenCalledOnce();
});

/**
 * Despite the name, a status makes this a failure with a response: 504 is still treated as a lost
 * answer, 409 as a refusal.
 */
const noAnswer = (status?: number) => httpError(status ? { status } : undefined);

test.each([
  ['no answer', noAnswer(), 'Non sappiamo.'],
  ["a gateway's timeout", noAnswer(504), 'Non sappiamo.'],
  ['a refusal', noAnswer(409), 'Non riuscito.'],
  ['a failure before anything was sent', new Error(), 'Non riuscito.'],
])('the message for a write that must not be repeated, after %s', async (_, failure, shown) => {
  const options = { failed: 'Non riuscito.', ifUnconfirmed: 'Non sappiamo.' };
  const { result } = renderHook(() => useAction(() => Promise.reject(failure), options), { wrapper });
  await act(() => result.current.run());
  expect(result.current.error).toBe(shown);
});

test.each([
  ['was refreshed', async () => 'nuovo', CHECK_THE_SCREEN],
  ['could not be refreshed', () => Promise.reject(noAnswer()), OUTCOME_NOT_KNOWN],
])('the message after a lost answer, if the screen %s', async (_, read, shown) => {
  // Without retries, a failed read ends at once. `client.clear()` empties the caches but keeps
  // these defaults.
  client.setDefaultOptions({ queries: { retry: false } });
  const { result } = renderHook(
    () => {
      // Initial data with a long `staleTime` prevents a read on mount. The only read is then the
      // refresh after the lost answer, and its outcome decides which message is shown.
      const record = useQuery({
        queryKey: ['record'],
        queryFn: read,
        initialData: 'vecchio',
        staleTime: 1e6,
      });
      return { record, save: useAction(() => Promise.reject(noAnswer()), { failed: 'Non riuscito.' }) };
    },
    { wrapper },
  );
  await act(() => result.current.save.run());
  expect(result.current.save.error).toBe(shown);
});

test('a lost answer refreshes the screen only once, because the connection is weak', async () => {
  const read = vi.fn(async () => 'nuovo');
  const useScreen = () => {
    useQuery({ queryKey: ['record'], queryFn: read });
    return useAction(() => Promise.reject(noAnswer()), { failed: '' });
  };
  const { result } = renderHook(useScreen, { wrapper });
  // Lets the first read on mount finish. The second of the two expected reads is then the refresh
  // after the lost answer.
  await act(async () => undefined);
  await act(() => result.current.run());
  expect(read).toHaveBeenCalledTimes(2);
});

test('the outcome is found even if a short connection loss takes both the answer and the next read', async () => {
  // The first read fails like the write, and later ones return "SEATED". `run` can only return
  // true if it asks again after the failed read.
  const read = vi.fn(async () => 'SEATED').mockRejectedValueOnce(noAnswer());
  const booking = queryOptions({ queryKey: ['booking'], queryFn: read });
  const { result } = renderHook(
    () =>
      useAction(async (): Promise<void> => Promise.reject(noAnswer()), {
        failed: 'Non riuscito.',
        isDone: confirmedBy(booking, (stored) => stored === 'SEATED'),
      }),
    { wrapper },
  );
  expect(await act(() => result.current.run())).toBe(true);
  expect(read).toHaveBeenCalledTimes(2);
});

// Here the read does get an answer, so the outcome is certain either way: "PENDING" gives the
// plain failure message, not the one about an unknown outcome.
test.each([
  { now: 'SEATED', worked: true, error: undefined },
  { now: 'PENDING', worked: false, error: 'Non riuscito.' },
])('after a lost answer, a record that is $now means success: $worked', async ({ now, worked, error }) => {
  const booking = queryOptions({ queryKey: ['booking'], queryFn: async () => now });
  const change = async (_status: string): Promise<void> => Promise.reject(noAnswer());
  const { result } = renderHook(
    () =>
      useAction(change, {
        failed: 'Non riuscito.',
        // `isDone` also gets the argument of `run`, so the stored status can be compared with the
        // one that was asked for.
        isDone: (reader, status) => confirmedBy(booking, (stored) => stored === status)(reader),
      }),
    { wrapper },
  );
  expect(await act(() => result.current.run('SEATED'))).toBe(worked);
  expect(result.current.error).toBe(error);
});

// `goesOn` is how often `onDone` may run once the outcome is known. It is 1 only if the change was
// made and the user has just waited.
test.each([
  { now: 'SEATED', meanwhile: 'waits', error: undefined, goesOn: 1 },
  { now: 'SEATED', meanwhile: 'types on', error: undefined, goesOn: 0 },
  { now: 'SEATED', meanwhile: 'opens another form', error: undefined, goesOn: 0 },
  { now: 'PENDING', meanwhile: 'waits', error: 'Non riuscito.', goesOn: 0 },
])(
  'the outcome $now is known only when the connection is back, and the user $meanwhile',
  async ({ now, meanwhile, error, goesOn }) => {
    let online = false;
    const read = async () => (online ? now : Promise.reject(noAnswer()));
    const booking = queryOptions({ queryKey: ['booking'], queryFn: read });
    let goOn = () => {};
    const succeeded = vi.spyOn(toast, 'success');
    const onDone = vi.fn(() => toast.success('Al tavolo.'));
    const options = {
      failed: 'Non riuscito.',
      isDone: confirmedBy(booking, (stored) => stored === 'SEATED'),
      // Stays pending until `goOn` is called, so that `busy` can be checked while the action is
      // still being completed.
      onStored: () => new Promise<void>((resolve) => (goOn = resolve)),
      onDone,
    };
    const change = async (): Promise<void> => Promise.reject(noAnswer());
    const { result } = renderHook(() => useAction(change, options), { wrapper });
    expect(await act(() => result.current.run())).toBe(false);
    expect(result.current.error).toBe(OUTCOME_NOT_KNOWN);

    if (meanwhile === 'types on') document.body.dispatchEvent(new Event('input', { bubbles: true }));
    // Clearing the error stands for a user who has moved on to something else. The late outcome is
    // then not announced at all.
    if (meanwhile === 'opens another form') act(() => result.current.clearError());
    online = true;
    // The connection is reported as restored twice, which must not complete the action twice.
    await act(async () => connectionRestored.notify());
    await act(async () => connectionRestored.notify());
    await vi.waitFor(() => expect(result.current.error).toBe(error));
    // Locking the form would lose what the user is typing.
    expect(result.current.busy).toBe(goesOn === 1);
    await act(async () => goOn());
    // A user who typed on gets no `onDone`, yet the check below expects one success notice, so in
    // that case the notice has to be shown without closing or resetting the form.
    expect(onDone).toHaveBeenCalledTimes(goesOn);
    // Users who kept typing are told, too, but nobody is told twice.
    expect(succeeded).toHaveBeenCalledTimes(now === 'SEATED' && meanwhile !== 'opens another form' ? 1 : 0);
  },
);

// One entry in `results` is one press. "Late" stores the record between two presses, so the second
// press finds it and sends nothing. "Never" finds nothing before the second press and sends again,
// which makes 2.
test.each([
  { arrives: 'at once', results: [true], sent: 1 },
  { arrives: 'before a short break', results: [true], sent: 1 },
  { arrives: 'late', results: [false, true], sent: 1 },
  { arrives: 'never', results: [false, false], sent: 2 },
])(
  'an unanswered record that reaches the server $arrives is sent $sent times',
  async ({ arrives, results, sent }) => {
    // The older record of the same name must not be taken for the new one.
    let rows = [{ id: 1, name: 'Rossi' }];
    const store = () => (rows = [...rows, { id: 2, name: 'Rossi' }]);
    const read = vi.fn(async () => rows);
    const list = queryOptions({ queryKey: ['bookings'], queryFn: read });
    // The list must be in the cache before the write. Without it, `sendOnce` can't tell the older
    // "Rossi" with id 1 from a new one, and passes the failure on without searching.
    await client.fetchQuery(list);
    const create = vi.fn(async () => {
      if (arrives === 'before a short break') read.mockRejectedValueOnce(noAnswer());
      if (arrives !== 'late' && arrives !== 'never') store();
      throw noAnswer();
    });
    const { result } = renderHook(
      () => {
        const sendOnce = useSendOnce();
        return useAction(() => sendOnce(create, byName(list, 'Rossi')), { failed: '' });
      },
      { wrapper },
    );
    for (const worked of results) {
      expect(await act(() => result.current.run())).toBe(worked);
      if (arrives === 'late') store();
    }
    expect(create).toHaveBeenCalledTimes(sent);
  },
);

// The second press first reads the list, which is still empty, and only then sends. The first
// attempt is thereby ruled out, so the refusal is shown without the added doubt.
test('a refusal leaves no doubt once the list has shown that the unanswered record was not created', async () => {
  const list = queryOptions({ queryKey: ['suppliers'], queryFn: async (): Promise<Named[]> => [] });
  await client.fetchQuery(list);
  const answers = [noAnswer(), refusal('La partita IVA non è valida.')];
  const { result } = renderHook(
    () => {
      const sendOnce = useSendOnce();
      // Takes one answer per send. Reads of the list use none, so the second answer is left for
      // the second press.
      const create = () => sendOnce(() => Promise.reject(answers.shift()), byName(list, 'Rossi'));
      return useAction(create, { failed: '', ifUnconfirmed: 'Non sappiamo.' });
    },
    { wrapper },
  );
  for (const shown of ['Non sappiamo.', 'La partita IVA non è valida.']) {
    await act(() => result.current.run());
    expect(result.current.error).toBe(shown);
  }
});

test('a record that is found after the action gave up is not created again', async () => {
  let rows: Named[] = [];
  let pause = 0;
  const list = queryOptions({
    queryKey: ['charges'],
    queryFn: async () => {
      await new Promise((resolve) => setTimeout(resolve, pause));
      return rows;
    },
  });
  await client.fetchQuery(list);
  const create = vi.fn(async () => {
    rows = [{ id: 1, name: 'Minibar' }];
    // Longer than the 4000 ms that `answeredBy` waits. The first run gives up while the read that
    // would show the record is still under way.
    pause = 6000;
    throw noAnswer();
  });
  const { result } = renderHook(
    () => {
      const sendOnce = useSendOnce();
      return useAction(() => sendOnce(create, byName(list, 'Minibar')), { failed: '' });
    },
    { wrapper },
  );
  expect(await act(() => result.current.run())).toBe(false);
  // Lets that read finish after the action has given up. The doubt must outlast it: the next press
  // then finds "Minibar", which wasn't in the empty earlier list, and returns it without sending.
  await act(() => new Promise((resolve) => setTimeout(resolve, 20_000)));
  expect(await act(() => result.current.run())).toBe(true);
  expect(create).toHaveBeenCalledOnce();
});

test.each([
  { reason: undefined, shown: 'Non sappiamo.' },
  { reason: 'Il tavolo è disattivato.', shown: 'Il tavolo è disattivato. Non sappiamo.' },
])(
  'after a lost answer, a refusal with the reason $reason leaves the outcome unknown',
  async ({ reason, shown }) => {
    // The third answer shows that a refusal doesn't end the doubt: the first attempt may still
    // have succeeded, so the warning is repeated.
    const answers = [noAnswer(), refusal(reason), refusal(reason)];
    const send = () => Promise.reject(answers.shift());
    const options = { failed: 'Non riuscito. Riprova.', ifUnconfirmed: 'Non sappiamo.' };
    const { result } = renderHook(() => useAction(send, options), { wrapper });
    for (const error of ['Non sappiamo.', shown, shown]) {
      await act(() => result.current.run());
      expect(result.current.error).toBe(error);
    }
    // After a reload the hook has no memory of the lost answer. `wasUnanswered` brings the doubt
    // along, so even the first refusal carries the warning.
    const booking = { ...options, wasUnanswered: true };
    const { result: reloaded } = renderHook(() => useAction(() => Promise.reject(refusal(reason)), booking), {
      wrapper,
    });
    await act(() => reloaded.current.run());
    expect(reloaded.current.error).toBe(shown);
  },
);

// The doubt belongs to the row that was sent, not to the whole action. A failure that is no answer
// from the server, as in the last case, shows only the `failed` text.
test.each([
  { next: 'the same row', row: 1, failure: refusal('In uso.'), shown: `In uso. ${EARLIER_NOT_KNOWN}` },
  { next: 'another row', row: 2, failure: refusal('In uso.'), shown: 'In uso.' },
  { next: 'a row that has gone', row: 1, failure: new Error(), shown: 'Non riuscito.' },
])('after a lost answer, the next press on $next says "$shown"', async ({ row, failure, shown }) => {
  const answers = [noAnswer(), failure];
  const remove = (_row: { id: number }) => Promise.reject(answers.shift());
  const { result } = renderHook(() => useAction(remove, { failed: 'Non riuscito.' }), { wrapper });
  await act(() => result.current.run({ id: 1 }));
  // Each press passes a new object, so the same row has to be recognized by its content, not by
  // identity.
  await act(() => result.current.run({ id: row }));
  expect(result.current.error).toBe(shown);
});

test('actions that share a place for errors show that of the last one', async () => {
  const { result } = renderHook(
    () => ({
      saving: useAction(async () => undefined, { failed: '' }),
      removing: useAction(() => Promise.reject(refusal('In uso.')), { failed: '' }),
    }),
    { wrapper },
  );
  // Combined anew on each call, because `result.current` is replaced with every render.
  const shown = () => combineActions(result.current.saving, result.current.removing).error;
  await act(() => result.current.removing.run());
  expect(shown()).toBe('In uso.');
  await act(() => result.current.saving.run());
  expect(shown()).toBeUndefined();
});

test('an error in a dialog that the refresh closes is shown as a notice', async () => {
  let isThere = true;
  const leave = async () => {
    isThere = false;
    throw refusal('Il conto è chiuso.');
  };
  const useDialog = () => useAction(leave, { failed: '', inPlace: true });
  const { result, unmount } = renderHook(
    () => ({ action: useDialog(), row: useQuery({ queryKey: ['row'], queryFn: async () => isThere }) }),
    { wrapper },
  );
  await act(async () => undefined);
  // Unmounts as soon as the refreshed row turns out to be gone, as a screen does when it closes
  // the dialog of a missing record. The error shown in place would vanish with it, hence the
  // notice.
  const stop = client.getQueryCache().subscribe(({ query }) => query.state.data === false && unmount());
  await act(() => result.current.action.run());
  await act(async () => undefined);
  stop();
  expect(toast.error).toHaveBeenCalledExactlyOnceWith('Il conto è chiuso.');
});

test('a form shows no notice if the screen replaces it with its own message about a lost answer', async () => {
  let leave = () => {};
  const options = { failed: '', inPlace: true, onUnconfirmed: () => leave() };
  const { result, unmount } = renderHook(() => useAction(() => Promise.reject(noAnswer()), options), {
    wrapper,
  });
  // `unmount` exists only after the hook is rendered, so the options call it through a variable.
  // Here the form leaves because of `onUnconfirmed`, and unlike in the test above, no notice may
  // follow.
  leave = unmount;
  await act(() => result.current.run());
  await act(async () => undefined);
  expect(toast.error).not.toHaveBeenCalled();
});
