/** The venue's connection to the service that issues its electronic receipts. */

export interface FiscalCredentialsStatus {
  configured: boolean;
  enabled?: boolean;
  vatNumber?: string;
  /** "online" once the owner has given the service its mandate. */
  pemStatus?: string;
  /** Guests may ask for an electronic invoice in place of the receipt. */
  invoiceEnabled?: boolean;
}

export type FiscalConnection = 'missing' | 'waiting' | 'active';

export function fiscalConnection(status: FiscalCredentialsStatus): FiscalConnection {
  if (status.configured !== true) return 'missing';
  return status.pemStatus?.toLowerCase() === 'online' ? 'active' : 'waiting';
}

export const isInvoiceOffered = (status: FiscalCredentialsStatus | undefined) =>
  status?.invoiceEnabled === true;
