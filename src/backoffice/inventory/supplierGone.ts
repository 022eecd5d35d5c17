import { errorStatus, serverMessage } from '../../core/http/errors';

export const SUPPLIER_GONE = 'Questo fornitore è stato eliminato: scegline un altro, o nessuno.';

/** For the `describe` of a write where a 404 can only mean that the supplier was deleted. */
export const orSupplierGone =
  (describe = serverMessage) =>
  (error: unknown, failed: string) =>
    errorStatus(error) === 404 ? SUPPLIER_GONE : describe(error, failed);
