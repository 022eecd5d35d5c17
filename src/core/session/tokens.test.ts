/*
 * Tests the renewal of stored tokens against a mocked server: by one tab, by two tabs, and while
 * the session changes during the request. Each tab is a fresh instance of the token module, so
 * that its running renewal is its own, while localStorage is common to them and is emptied before
 * each test. The request log shows how many refresh tokens were spent.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { NO_NETWORK, mockServer } from '../../testing/mockServer';

/** Opens a tab of the browser. All tabs share what is stored. */
async function openTab() {
  // Without the reset, a second import would return the cached module. Both tabs would then share
  // one `renewal`, and nothing between tabs would be tested.
  vi.resetModules();
  return import('./tokens');
}

/** Simulates a server that accepts each refresh token only once. */
function serverThatRotates() {
  // The number of the one refresh token that is accepted. With 1, `r1` brings `a2` and `r2`, and a
  // second request with `r1` gets a 401.
  let valid = 1;
  return mockServer(async ({ body }) => {
    const { refreshToken } = body as { refreshToken: string };
    if (refreshToken !== `r${valid}`) return { status: 401 };
    valid += 1;
    return { data: { accessToken: `a${valid}`, refreshToken: `r${valid}` } };
  });
}

const first = { accessToken: 'a1', refreshToken: 'r1' };
const other = { accessToken: 'b1', refreshToken: 'b1' };

/** Simulates the browser's locks, which let one tab in after the other. */
function locksOfOneBrowser() {
  let last: Promise<unknown> = Promise.resolve();
  return {
    request: (_name: string, work: () => Promise<unknown>) => {
      const result = last.then(work);
      // The queue goes on after a failure, because its tail never rejects. The caller still gets
      // the rejection through `result`.
      last = result.catch(() => undefined);
      return result;
    },
  };
}

beforeEach(() => localStorage.clear());

describe('renewing the tokens', () => {
  it('sends one request for simultaneous calls, and a new one for later calls', async () => {
    const log = serverThatRotates();
    const tab = await openTab();
    await tab.saveStaffTokens(first);
    await Promise.all(Array.from({ length: 10 }, () => tab.refreshStaffTokens()));
    expect(log).toHaveLength(1);
    await tab.refreshStaffTokens();
    expect(log).toHaveLength(2);
    // Two renewals have happened: `r1` brought `a2` and `r2`, then `r2` brought `a3` and `r3`.
    expect(await tab.getStaffAccessToken()).toBe('a3');
  });

  // Both tabs note `r1` before they ask for the lock. The second one enters when `r2` is already
  // stored, sees that it differs from `r1`, and returns without a request.
  it('happens in one of two tabs, and both use the new tokens', async () => {
    vi.stubGlobal('navigator', { locks: locksOfOneBrowser() });
    const log = serverThatRotates();
    const [left, right] = [await openTab(), await openTab()];
    await left.saveStaffTokens(first);
    await Promise.all([left.refreshStaffTokens(), right.refreshStaffTokens()]);
    expect(log).toHaveLength(1);
    expect(await right.getStaffAccessToken()).toBe('a2');
  });

  it('uses the new tokens of another tab if its own request is refused', async () => {
    const [tab, elsewhere] = [await openTab(), await openTab()];
    await tab.saveStaffTokens(first);
    const log = mockServer(async () => {
      // The request of `tab` is the first in the log. While it is pending, `elsewhere` sends the
      // second, which gets `r2`. Only then is the first refused, and `tab` finds `r2` in the
      // storage instead of its spent `r1`.
      if (log.length > 1) return { data: { accessToken: 'a2', refreshToken: 'r2' } };
      await elsewhere.refreshStaffTokens();
      return { status: 401 };
    });
    await tab.refreshStaffTokens();
    expect(await tab.getStaffRefreshToken()).toBe('r2');
  });

  it.each([
    ['nobody is signed in', undefined, {}, '[auth] nessun refresh token in storage'],
    [
      'one of the two tokens is missing',
      first,
      { data: { accessToken: 'a2' } },
      '[auth] risposta di refresh senza token',
    ],
  ])('ends the session when %s', async (_case, stored, answer, message) => {
    mockServer(() => answer);
    const tab = await openTab();
    if (stored) await tab.saveStaffTokens(stored);
    await expect(tab.refreshStaffTokens()).rejects.toMatchObject({ message, sessioneFinita: true });
    // A failed renewal deletes nothing. It only marks the error with `sessioneFinita`, so `r1` is
    // still stored in the second case.
    expect(await tab.getStaffRefreshToken()).toBe(stored?.refreshToken);
  });

  it('never undoes a sign-out or a sign-in that happened in the meantime', async () => {
    const tab = await openTab();
    // With `undefined`, the refresh token is gone when the answer arrives. With `other`, there is
    // one, but the session mark has changed. Both error messages contain "nel frattempo", and `a2`
    // is never stored.
    for (const next of [undefined, other]) {
      await tab.saveStaffTokens(first);
      mockServer(async () => {
        await tab.clearStaffTokens();
        if (next) await tab.saveStaffTokens(next);
        return { data: { accessToken: 'a2', refreshToken: 'r2' } };
      });
      await expect(tab.refreshStaffTokens()).rejects.toThrow('nel frattempo');
      expect(await tab.getStaffAccessToken()).toBe(next?.accessToken);
    }
  });

  it('changes nothing without a network', async () => {
    mockServer(() => NO_NETWORK);
    const tab = await openTab();
    await tab.saveStaffTokens(first);
    await expect(tab.refreshStaffTokens()).rejects.toThrow('no answer');
    // The request fails before anything is stored, so `r1` remains for a later attempt.
    expect(await tab.getStaffRefreshToken()).toBe('r1');
  });
});

// The session's name is part of each storage key, so clearing one session leaves the keys of the
// other.
it("keeps the staff's and the customer's session apart", async () => {
  const tab = await openTab();
  await tab.saveStaffTokens(first);
  await tab.saveCustomerTokens(other);
  await tab.clearCustomerTokens();
  expect(await tab.getStaffAccessToken()).toBe('a1');
  expect(await tab.getCustomerAccessToken()).toBeUndefined();
});

it('falls back to the browser storage on a phone without preferences', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const tab = await openTab();
  // Must come after `openTab`, whose reset would otherwise give the tab another instance of the
  // plugins module than the one stubbed here.
  const { stubPlugins } = await import('../native/plugins');
  stubPlugins({});
  await tab.saveStaffTokens(first);
  expect(await tab.getStaffAccessToken()).toBe('a1');
  // Saving writes three values and the check reads one, but the missing plugin is reported only
  // once.
  expect(console.error).toHaveBeenCalledTimes(1);
});
