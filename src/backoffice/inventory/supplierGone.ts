import { errorStatus, serverMessage } from '../../core/http/errors';

export const SUPPLIER_GONE = 'Questo fornitore è stato eliminato: scegline un altro, o nessuno.';

/** For `describe` of a write in which nothing but the supplier can be missing. */
export const orSupplierGone =
  (describe = serverMessage) =>
  (error: unknown, failed: string) =>
    errorStatus(error) === 404 ? SUPPLIER_GONE : describe(error, failed);
