import { loadNativePlugin } from '../../core/native/loadNativePlugin';
import { CAMERA_REFUSED, isCameraRefused } from '../../core/native/useNativeCamera';

export interface ScannedCode {
  code: string;
  /** As the scanner spells it: "EAN_13". */
  format: string | null;
}

/** Thrown while the system downloads its scanner, which happens on first use. */
export class BarcodeScannerPreparingError extends Error {
  override name = 'BarcodeScannerPreparingError';
  constructor() {
    super('Sto preparando il lettore di codici: ci vuole qualche secondo la prima volta. Riprova fra poco.');
  }
}

/** Scans a barcode with the camera. Returns null if the user cancels. Errors have a message for the user. */
export async function scanBarcode(): Promise<ScannedCode | null> {
  const plugin = await loadNativePlugin('barcode-scanning');
  if (!plugin) throw new Error('Il lettore di codici non è disponibile su questo dispositivo.');
  const { BarcodeScanner } = plugin;
  if (!(await BarcodeScanner.isSupported()).supported)
    throw new Error('Questo dispositivo non ha una fotocamera utilizzabile per la lettura.');
  if (!(await BarcodeScanner.isGoogleBarcodeScannerModuleAvailable()).available) {
    await BarcodeScanner.installGoogleBarcodeScannerModule().catch(() => undefined);
    throw new BarcodeScannerPreparingError();
  }
  const [barcode] = (await BarcodeScanner.scan()).barcodes;
  return barcode?.rawValue ? { code: barcode.rawValue, format: barcode.format || null } : null;
}

export function scanErrorMessage(error: unknown): string {
  if (error instanceof BarcodeScannerPreparingError) return error.message;
  const message = error instanceof Error ? error.message : typeof error === 'string' ? error : '';
  if (isCameraRefused(message)) return CAMERA_REFUSED;
  return message.trim() ? message : 'Lettura non riuscita. Riprova, oppure cerca l’articolo per nome.';
}
