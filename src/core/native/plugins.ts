/** The plugins of the phone app. All access goes through this file: outside the app, every plugin is missing. */

interface Bridge {
  Capacitor?: { isNativePlatform?: () => boolean };
  CapacitorCustomPlatform?: unknown;
}

/** The app's own plugin, which sets the colours of the system bars. */
export interface BarColorPlugin {
  imposta(colours: { alto: string; basso: string }): Promise<void>;
  automatico(): Promise<void>;
}

// Each loader returns a module that contains the plugin, never the plugin itself: a plugin responds to every property,
// even `then`, so a promise can't resolve to it.
const loaders = {
  preferences: () => import('@capacitor/preferences'),
  app: () => import('@capacitor/app'),
  browser: () => import('@capacitor/browser'),
  push: () => import('@capacitor/push-notifications'),
  haptics: () => import('@capacitor/haptics'),
  'screen-orientation': () => import('@capacitor/screen-orientation'),
  'keep-awake': () => import('@capacitor-community/keep-awake'),
  'barcode-scanning': () => import('@capacitor-mlkit/barcode-scanning'),
  camera: () => import('@capacitor/camera'),
  'bar-colours': async () => {
    const { registerPlugin } = await import('@capacitor/core');
    return { TemaDelleBarre: registerPlugin<BarColorPlugin>('TemaDelleBarre') };
  },
};

type PluginName = keyof typeof loaders;
export type PluginModule<Name extends PluginName> = Awaited<ReturnType<(typeof loaders)[Name]>>;
type PluginModules = { [Name in PluginName]?: Partial<PluginModule<Name>> };

let stubs: PluginModules | undefined;

export function isNativeApp(): boolean {
  const bridge = globalThis as Bridge;
  return (
    stubs !== undefined ||
    bridge.CapacitorCustomPlatform !== undefined ||
    bridge.Capacitor?.isNativePlatform?.() === true
  );
}

/** Returns the plugin's module. Fails if the plugin is missing, as it is in every browser tab. */
export async function importPlugin<Name extends PluginName>(name: Name): Promise<PluginModule<Name>> {
  if (stubs) {
    const stub = stubs[name];
    if (!stub) throw new Error(`no plugin "${name}"`);
    return stub as PluginModule<Name>;
  }
  if (!isNativeApp()) throw new Error('not inside the phone app');
  return (await loaders[name]()) as PluginModule<Name>;
}

/** For tests: simulates a phone app that has only these plugins, or a browser tab if called without an argument. */
export function stubPlugins(modules?: PluginModules): void {
  stubs = modules;
}
