/**
 * Describes the action log as the server sends it, and words it for the page. The codes for roles,
 * channels and outcomes are looked up in tables. A code without an entry is shown as it is, so a
 * new one from the server stays visible, and a missing code gets a phrase of its own.
 */
export interface ActionLogCategory {
  code: string;
  label: string;
  retentionDays: number;
}

export interface ActionLogEntry {
  id: number;
  azione?: string;
  azioneDescrizione?: string;
  oggetto?: string;
  categoria?: string;
  categoriaDescrizione?: string;
  quando?: string;
  autore?: string;
  ruolo?: string;
  /** True if the author's name was deleted at the end of its retention period. */
  attribuzioneScaduta?: boolean;
  canale?: string;
  esito?: string;
  valorePrecedente?: string;
  valoreNuovo?: string;
  dettagli?: string;
}

export interface ActionLogPageResult {
  content: ActionLogEntry[];
  totalElements: number;
  totalPages: number;
}

const ROLES: Record<string, string> = {
  OWNER: 'titolare',
  STAFF: 'personale',
  CONSULENTE: 'consulente',
  PIATTAFORMA: 'assistenza',
  SISTEMA: 'sistema',
};

const CHANNELS: Record<string, string> = {
  PANNELLO: 'dal pannello',
  ASSISTENTE_AI: "dall'assistente",
  IMPORT: 'da un caricamento',
  API: "dall'API",
  MIGRAZIONE: 'da un aggiornamento',
  VALORE_DI_FABBRICA: 'valore predefinito, non scelto da nessuno',
  SUPER_ADMIN: 'da Orvetta',
  SCADENZA: 'allo scadere del termine',
};

const OUTCOMES: Record<string, string> = { OK: 'riuscita', ERRORE: 'fallita', RIFIUTATO: 'rifiutata' };

export const actionLogRoleLabel = (code: string) => ROLES[code] ?? code;
export const actionLogChannelText = (code?: string) =>
  code ? (CHANNELS[code] ?? code) : 'origine non registrata';
export const actionLogOutcomeText = (code?: string) =>
  code ? (OUTCOMES[code] ?? code) : 'esito non registrato';

/**
 * The name comes first, with the role in brackets if known. Without a name, an expired attribution
 * is stated before falling back to the role alone, so a deleted name isn't mistaken for one that
 * was never recorded.
 */
export function actionLogAuthorText({ autore, ruolo, attribuzioneScaduta }: ActionLogEntry): string {
  const role = ruolo && actionLogRoleLabel(ruolo);
  if (autore) return role ? `${autore} (${role})` : autore;
  if (attribuzioneScaduta) return role ? `${role} — nome non più conservato` : 'nome non più conservato';
  return role || 'autore non registrato';
}

/**
 * Periods are rounded to whole years, and those that round to 0 are given in days: 730 days read
 * "2 anni", 90 read "90 giorni".
 */
export function retentionText(categories: readonly ActionLogCategory[], code: string): string {
  const days = categories.find((category) => category.code === code)?.retentionDays;
  // Also the answer while the categories are still loading, since the code isn't found then.
  if (days === undefined) return 'per un periodo dichiarato nella nostra informativa';
  const years = Math.round(days / 365);
  if (years === 0) return `${days} giorni`;
  return years === 1 ? '1 anno' : `${years} anni`;
}
