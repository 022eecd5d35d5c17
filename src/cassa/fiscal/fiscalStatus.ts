/** The venue's connection to the service that issues its electronic receipts. */

export interface FiscalCredentialsStatus {
  configured: boolean;
  enabled?: boolean;
  vatNumber?: string;
  /** "online" once the owner has given the service its mandate. */
  pemStatus?: string;
  /** True if guests can ask for an electronic invoice instead of a receipt. */
  invoiceEnabled?: boolean;
}

/** Payments only get a receipt if this is "active". */
export type FiscalConnection = 'missing' | 'off' | 'waiting' | 'active';

export const hasMandate = ({ pemStatus }: FiscalCredentialsStatus) => pemStatus?.toLowerCase() === 'online';

export function fiscalConnection(status: FiscalCredentialsStatus): FiscalConnection {
  if (status.configured !== true) return 'missing';
  if (status.enabled !== true) return 'off';
  return hasMandate(status) ? 'active' : 'waiting';
}

export const FISCAL_CONNECTION_LABELS: Record<FiscalConnection, string> = {
  missing: 'Non configurato',
  off: 'Configurato (disabilitato)',
  waiting: 'In attesa dell’incarico',
  active: 'Attivo',
};

export const isInvoiceOffered = (status: FiscalCredentialsStatus | undefined) =>
  status?.invoiceEnabled === true;
