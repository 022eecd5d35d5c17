/**
 * The plugins of the phone app. Nothing else in the client reaches them: where there is no phone app
 * around the page, every one of them is simply missing.
 */

interface Bridge {
  Capacitor?: { isNativePlatform?: () => boolean };
  CapacitorCustomPlatform?: unknown;
}

/** The system bars' colours, set by the app's own plugin. */
export interface BarColorPlugin {
  imposta(colours: { alto: string; basso: string }): Promise<void>;
  automatico(): Promise<void>;
}

// A plugin answers to every name, `then` included, so it must never be what a promise resolves to:
// each loader gives a module that holds it.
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

/** The plugin's module. Fails where the plugin is missing, as it is in every browser tab. */
export async function importPlugin<Name extends PluginName>(name: Name): Promise<PluginModule<Name>> {
  if (stubs) {
    const stub = stubs[name];
    if (!stub) throw new Error(`no plugin "${name}"`);
    return stub as PluginModule<Name>;
  }
  if (!isNativeApp()) throw new Error('not inside the phone app');
  return (await loaders[name]()) as PluginModule<Name>;
}

/** For tests: plays a phone app that has only these plugins; without an argument, a browser tab again. */
export function stubPlugins(modules?: PluginModules): void {
  stubs = modules;
}
