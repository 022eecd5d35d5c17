import { dehydrate, hydrate, type DehydratedState, type QueryClient } from '@tanstack/react-query';
import { nativeStoreGet, nativeStoreRemove, nativeStoreSet } from '../native/deviceStore';
import { currentSessionMarks } from '../session/tokens';
import { isNumber, isRecord, isText, parseRecord, soundItems } from '../text/json';

/** The copy of the query cache that outlives the page. */
interface PersistedQueryCache {
  version: number;
  savedAt: number;
  /** Whose data this is. Another person or venue on the same device never sees it. */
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

/** Loads the saved copy into the cache; true when there was one to load. */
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
    // Marked stale however recent it is, so that each screen shows it and reads again.
    await client.invalidateQueries({ refetchType: 'none' });
    return true;
  } catch (error) {
    console.warn('[mobile/persister] cache non ripristinabile, la scarto:', error);
    await clearPersistedQueryCache().catch(() => undefined);
    return false;
  }
}

type SavedRead = DehydratedState['queries'][number];

/** The `toSave` of a read's `meta` picks what the next start needs of it. */
function withoutRest({ meta, state, ...read }: SavedRead): SavedRead {
  const pick = meta?.toSave;
  return { ...read, state: typeof pick === 'function' ? { ...state, data: pick(state.data) } : state };
}

/** The copy as a text. When it is too long for the device's storage, the largest reads are left out. */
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

/** Whose data this page holds. When another tab has changed the session meanwhile, nothing is saved. */
let pageOwner: Promise<string> | undefined;

/** Saves the cache whenever it has been quiet for a moment. Returns what stops it. */
export function startPersistingQueryCache(client: QueryClient, delay = SAVE_DELAY_MS): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  pageOwner = currentSessionMarks();

  async function save(): Promise<void> {
    try {
      const owner = await currentSessionMarks();
      const before = pageOwner;
      if (owner !== (await before)) return;
      const text = serializeCache(client, owner);
      // A large cache takes most of a frame to serialise, and as long to store.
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

/** From now on somebody else uses the app: the copy goes, and what this page saves is his. */
export async function forgetSavedCache(): Promise<void> {
  pageOwner = currentSessionMarks();
  await clearPersistedQueryCache();
}
