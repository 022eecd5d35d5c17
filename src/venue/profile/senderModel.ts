import { errorBody, serverMessage } from '../../core/http/errors';

/** The sender of emails to a venue's guests: its own address, or the platform's. The server decides every step. */

export const SENDER_REASON_TEXTS = {
  NESSUN_INDIRIZZO:
    'Inserisci l’email attività qui sopra e salva il profilo: è l’indirizzo che verifichiamo.',
  NON_VERIFICATO: 'Per usarlo come mittente, conferma che l’indirizzo è tuo con il codice che ti mandiamo.',
  EMAIL_CAMBIATA:
    'Hai cambiato l’email attività dopo la verifica: conferma il nuovo indirizzo con un codice.',
  BREVO_NON_CONFIGURATO: 'Usare il tuo indirizzo come mittente non è disponibile al momento.',
  DA_CONTROLLARE:
    'Non abbiamo ancora potuto controllare il tuo dominio: finché il controllo non riesce, le email partono dal nostro indirizzo.',
  BREVO_IN_ATTESA:
    'Il servizio con cui spediamo le email deve ancora confermare il tuo indirizzo: se ti ha mandato un’email con un codice inseriscilo qui sotto, altrimenti chiedine uno nuovo.',
  DOMINIO_RIFIUTA:
    'Il tuo dominio rifiuta le email che non firma lui: per usare il tuo indirizzo va autenticato.',
  SERVE_DOMINIO_AUTENTICATO:
    'Per far comparire il tuo indirizzo come mittente va autenticato il tuo dominio.',
  CONDIVISO:
    'Lo stesso indirizzo è indicato come email attività anche da un altro locale, dove non è attivo come mittente: finché è così, le email partono dal nostro indirizzo.',
};

export type SenderReason = keyof typeof SENDER_REASON_TEXTS;

export interface SenderDnsRecord {
  tipo: string;
  host: string;
  valore: string;
  /** True if the record was found in the domain's DNS. */
  presente: boolean;
}

export interface SenderState {
  /** Null while the venue's address isn't the sender. */
  modalita?: string | null;
  /** The active sender, or the address to which a code was sent. */
  indirizzo?: string | null;
  disponibile: boolean;
  motivo?: SenderReason | '' | null;
  emailAttivita?: string | null;
  verificato: boolean;
  codiceInAttesa: boolean;
  controllatoIl?: string | null;
  dominio?: string | null;
  dominioGestitoDaNoi: boolean;
  recordDns?: SenderDnsRecord[] | null;
}

/** Returns the message for the owner, and the steps that they can take. */
export function senderSteps({ disponibile, motivo, emailAttivita, verificato }: SenderState) {
  const reason = disponibile ? motivo : 'BREVO_NON_CONFIGURATO';
  return {
    reasonText: reason ? SENDER_REASON_TEXTS[reason] : undefined,
    needsOwnershipCode: disponibile && Boolean(emailAttivita) && (!verificato || motivo === 'EMAIL_CAMBIATA'),
    needsProviderCode: verificato && motivo === 'BREVO_IN_ATTESA',
    offersDomain: verificato && (motivo === 'DOMINIO_RIFIUTA' || motivo === 'SERVE_DOMINIO_AUTENTICATO'),
  };
}

export function senderErrorMessage(error: unknown): string {
  const message = serverMessage(error, 'Operazione non riuscita. Riprova fra poco.');
  const { attemptsRemaining } = errorBody(error);
  const hasAttempts = typeof attemptsRemaining === 'number' && attemptsRemaining > 0;
  return hasAttempts ? `${message} Tentativi rimasti: ${attemptsRemaining}.` : message;
}
