import { importPlugin, isNativeApp } from './plugins';

/** Texts kept on the device under a key: in the phone's preferences, else in the browser's storage. */
export interface DeviceStore {
  get(options: { key: string }): Promise<{ value: string | null }>;
  set(options: { key: string; value: string }): Promise<void>;
  remove(options: { key: string }): Promise<void>;
}

const browserStore: DeviceStore = {
  get: async ({ key }) => ({ value: localStorage.getItem(key) }),
  set: async ({ key, value }) => localStorage.setItem(key, value),
  remove: async ({ key }) => localStorage.removeItem(key),
};

/** A store that picks its place once, on first use. `onMissing` heads the console line of a phone without preferences. */
export function createDeviceStore(onMissing: string): DeviceStore {
  let choice: Promise<{ store: DeviceStore }> | undefined;

  async function choose(): Promise<{ store: DeviceStore }> {
    if (!isNativeApp()) return { store: browserStore };
    try {
      const { Preferences } = await importPlugin('preferences');
      return { store: Preferences };
    } catch (error) {
      console.error(onMissing, error);
      return { store: browserStore };
    }
  }
  const place = () => (choice ??= choose());

  return {
    get: async (options) => (await place()).store.get(options),
    set: async (options) => (await place()).store.set(options),
    remove: async (options) => (await place()).store.remove(options),
  };
}

const nativeStore = createDeviceStore('[mobile/nativeStore] Preferences non disponibile, uso localStorage:');

export const nativeStoreGet = async (key: string) => (await nativeStore.get({ key })).value ?? undefined;
export const nativeStoreSet = (key: string, value: string) => nativeStore.set({ key, value });
export const nativeStoreRemove = (key: string) => nativeStore.remove({ key });
