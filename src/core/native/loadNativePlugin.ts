import { importPlugin, type PluginModule } from './plugins';

/** Plugins that the staff's phone screens load when they first need them. */
export type NativePluginName = 'haptics' | 'screen-orientation' | 'keep-awake' | 'barcode-scanning';

const loads = new Map<NativePluginName, Promise<unknown>>();

/** Returns the plugin's module, or undefined if the device lacks it. Loads it only once. */
export function loadNativePlugin<Name extends NativePluginName>(
  name: Name,
): Promise<PluginModule<Name> | undefined> {
  const load =
    loads.get(name) ??
    importPlugin(name).catch((error) => {
      console.warn(`[mobile/native] plugin "${name}" non disponibile:`, error);
      return undefined;
    });
  loads.set(name, load);
  return load as Promise<PluginModule<Name> | undefined>;
}
