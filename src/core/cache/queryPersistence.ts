import { dehydrate, hydrate, type DehydratedState, type QueryClient } from '@tanstack/react-query';
import { nativeStoreGet, nativeStoreRemove, nativeStoreSet } from '../native/deviceStore';
import { currentSessionMarks } from '../session/tokens';
import { isNumber, isRecord, isText, parseRecord, soundItems } from '../text/json';

/** The copy of the query cache that survives a restart. */
interface PersistedQueryCache {
  version: number;
  savedAt: number;
  /** Identifies the session that the data belongs to. Another person or venue on the same device never sees it. */
  owner: string;
  state: DehydratedState;
}

const CACHE_KEY = 'brisko.mobile.queryCache';
const VERSION = 1;
const MAX_AGE_MS = 24 * 60 * 60 * 1000;
const MAX_CHARACTERS = 1_500_000;
const SAVE_DELAY_MS = 1_000;

const isSavedRead = (read: unknown): read is SavedRead =>
  isRecord(read) && Array.isArray(read.queryKey) && isText(read.queryHash) && isRecord(read.state);

/** Loads the saved copy into the cache. Returns true if there was one. */
export async function restoreQueryCache(client: QueryClient): Promise<boolean> {
  try {
    const text = await nativeStoreGet(CACHE_KEY);
    if (!text) return false;
    const saved = parseRecord(text);
    if (!saved || !isRecord(saved.state)) throw new Error('the saved copy is damaged');
    const fresh = isNumber(saved.savedAt) && Date.now() - saved.savedAt <= MAX_AGE_MS;
    if (saved.version !== VERSION || !fresh || saved.owner !== (await currentSessionMarks())) {
      await clearPersistedQueryCache();
      return false;
    }
    hydrate(client, { queries: soundItems(saved.state.queries, isSavedRead), mutations: [] });
    // Mark everything as stale, however recent, so that each screen shows it and refreshes it.
    await client.invalidateQueries({ refetchType: 'none' });
    return true;
  } catch (error) {
    console.warn('[mobile/persister] cache non ripristinabile, la scarto:', error);
    await clearPersistedQueryCache().catch(() => undefined);
    return false;
  }
}

type SavedRead = DehydratedState['queries'][number];

/** Keeps only what the next start needs of a read, if its `meta` has a `toSave` function. */
function withoutRest({ meta, state, ...read }: SavedRead): SavedRead {
  const pick = meta?.toSave;
  return { ...read, state: typeof pick === 'function' ? { ...state, data: pick(state.data) } : state };
}

/** Serialises the cache. If it is too long for the device's storage, the largest reads are left out. */
export function serializeCache(client: QueryClient, owner: string, savedAt = Date.now()): string {
  const state = dehydrate(client, {
    shouldDehydrateQuery: (query) => query.state.status === 'success' && query.meta?.saved !== false,
    shouldDehydrateMutation: () => false,
  });
  const reads = state.queries.map(withoutRest);
  const write = (queries: SavedRead[]) =>
    JSON.stringify({
      version: VERSION,
      savedAt,
      owner,
      state: { mutations: [], queries },
    } satisfies PersistedQueryCache);
  const whole = write(reads);
  if (whole.length <= MAX_CHARACTERS) return whole;

  let room = MAX_CHARACTERS - write([]).length;
  const fitting = reads
    .map((read) => ({ read, size: JSON.stringify(read).length + 1 }))
    .toSorted((left, right) => left.size - right.size)
    .filter(({ size }) => (room -= size) >= 0);
  return write(fitting.map(({ read }) => read));
}

const nextTask = () => new Promise((resolve) => setTimeout(resolve));

/** Identifies the session that this page's data belongs to. If another tab changes the session, nothing is saved. */
let pageOwner: Promise<string> | undefined;

/** Saves the cache, debounced. Returns a function that stops this. */
export function startPersistingQueryCache(client: QueryClient, delay = SAVE_DELAY_MS): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  pageOwner = currentSessionMarks();

  async function save(): Promise<void> {
    try {
      const owner = await currentSessionMarks();
      const before = pageOwner;
      if (owner !== (await before)) return;
      const text = serializeCache(client, owner);
      // Store in a separate task: for a large cache, serialising and storing each take most of a frame.
      await nextTask();
      if (pageOwner === before) await nativeStoreSet(CACHE_KEY, text).catch(() => undefined);
    } catch (error) {
      console.warn('[mobile/persister] salvataggio fallito:', error);
    }
  }

  const unsubscribe = client.getQueryCache().subscribe(() => {
    clearTimeout(timer);
    timer = setTimeout(save, delay);
  });
  return () => {
    clearTimeout(timer);
    unsubscribe();
  };
}

export const clearPersistedQueryCache = () => nativeStoreRemove(CACHE_KEY);

/** Deletes the saved copy when another person or venue takes over. From then on, this page saves for them. */
export async function forgetSavedCache(): Promise<void> {
  pageOwner = currentSessionMarks();
  await clearPersistedQueryCache();
}
