import type { loaders } from './pluginLoaders';

/** The plugins of the phone app. All access goes through this file: outside the app, every plugin is missing. */

interface Bridge {
  Capacitor?: { isNativePlatform?: () => boolean };
  CapacitorCustomPlatform?: unknown;
}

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
  const { loaders } = await import('./pluginLoaders');
  return (await loaders[name]()) as PluginModule<Name>;
}

/** For tests: simulates a phone app that has only these plugins, or a browser tab if called without an argument. */
export function stubPlugins(modules?: PluginModules): void {
  stubs = modules;
}
