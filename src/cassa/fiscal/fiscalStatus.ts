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

/** Only "active" means that payments get their receipt. */
export type FiscalConnection = 'missing' | 'off' | 'waiting' | 'active';

/** Whether the owner's mandate has come through. */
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
