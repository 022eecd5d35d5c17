import { importPlugin, type PluginModule } from './plugins';

/** The plugins that the staff's phone screens load when they first need them. */
export type NativePluginName = 'haptics' | 'screen-orientation' | 'keep-awake' | 'barcode-scanning';

const loads = new Map<NativePluginName, Promise<unknown>>();

/** The plugin's module, or nothing where the device lacks it. Asked once in a page's life. */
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
