/** The app's own plugin, which sets the colours of the system bars. */
export interface BarColorPlugin {
  imposta(colours: { alto: string; basso: string }): Promise<void>;
  automatico(): Promise<void>;
}

// Each loader returns a module that contains the plugin, never the plugin itself: a plugin responds to every property,
// even `then`, so a promise can't resolve to it.
export const loaders = {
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
