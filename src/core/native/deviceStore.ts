import { localStore } from '../browserStorage';
import { parseJson, soundItems } from '../text/json';
import { importPlugin, isNativeApp } from './plugins';

/** Stores texts on the device: in the phone's preferences, or else in the browser's storage. */
interface DeviceStore {
  get(options: { key: string }): Promise<{ value: string | null }>;
  set(options: { key: string; value: string }): Promise<void>;
  remove(options: { key: string }): Promise<void>;
}

/** If the browser stores nothing, values last as long as the page. */
const browserStore: DeviceStore = {
  get: async ({ key }) => ({ value: localStore.read(key) ?? null }),
  set: async ({ key, value }) => void localStore.write(key, value),
  remove: async ({ key }) => void localStore.remove(key),
};

/** For data that must survive the page, such as a queued order: if it can't be stored, the write fails. */
const lastingBrowserStore: DeviceStore = {
  ...browserStore,
  async set({ key, value }) {
    const before = localStore.read(key);
    if (localStore.write(key, value)) return;
    localStore.write(key, before);
    throw new Error(`the browser has no room for ${key}`);
  },
};

/** Creates a store that chooses its place on first use. `onMissing` is logged on a phone without preferences. */
export function createDeviceStore(onMissing: string, inBrowser = browserStore): DeviceStore {
  let choice: Promise<{ store: DeviceStore }> | undefined;

  async function choose(): Promise<{ store: DeviceStore }> {
    if (!isNativeApp()) return { store: inBrowser };
    try {
      const { Preferences } = await importPlugin('preferences');
      return { store: Preferences };
    } catch (error) {
      console.error(onMissing, error);
      return { store: inBrowser };
    }
  }
  const place = () => (choice ??= choose());

  return {
    get: async (options) => (await place()).store.get(options),
    set: async (options) => (await place()).store.set(options),
    remove: async (options) => (await place()).store.remove(options),
  };
}

const nativeStore = createDeviceStore(
  '[mobile/nativeStore] Preferences non disponibile, uso localStorage:',
  lastingBrowserStore,
);

export const nativeStoreGet = async (key: string) => (await nativeStore.get({ key })).value ?? undefined;
/** Returns the items of a stored list that have the right shape. Fails only if the store does. */
export const nativeStoreList = async <Item>(key: string, hasShape: (item: unknown) => item is Item) =>
  soundItems(parseJson(await nativeStoreGet(key)), hasShape);
export const nativeStoreSet = (key: string, value: string) => nativeStore.set({ key, value });
export const nativeStoreRemove = (key: string) => nativeStore.remove({ key });
