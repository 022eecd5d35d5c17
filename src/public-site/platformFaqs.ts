/*
 * Holds the platform's questions and answers as one ordered array, built once when the module
 * loads. Most answers are fixed strings; the one on paying at the table takes in PLATFORM_FEE and
 * the one on data protection takes in COMPANY.safeguards, so those two follow their sources
 * without an edit here. Because the position of an entry is its only key, deleting or reordering
 * is as disruptive as inserting. An entry put before index 7, now the table payment question,
 * would appear wherever a page asks for 7 and push payment to 8.
 */
import { PLATFORM_FEE } from '../cassa/online/cardFees';
import { COMPANY } from './company';

/**
 * Carries no identifier, which is why pages depend on array positions. The list is typed readonly,
 * so the compiler rejects a push or an assignment to an index, though the two fields of an entry
 * remain writable.
 */
export interface FaqItem {
  /**
   * Rewording it leaves the selection by position untouched, but replacing it with another
   * question changes what the pages using that index show.
   */
  q: string;
  /**
   * Plain text, so it cannot hold a link or an element. Inserted values must fit the sentence as
   * they are: the fee stands directly before "dell'importo" and needs its unit included, and the
   * safeguards phrase has to follow "Li proteggiamo con".
   */
  a: string;
}

/** Landing pages pick questions by position: add new ones at the end. */
export const PLATFORM_FAQS: readonly FaqItem[] = [
  {
    q: 'Devo installare qualcosa?',
    a: "No: basta il browser di un computer o di uno smartphone. Non ci sono programmi né apparecchi da comprare e sei online in pochi minuti. L'app Android per il personale di sala e di cucina è facoltativa.",
  },
  {
    q: 'Quanto tempo serve per iniziare?',
    a: "La registrazione richiede meno di 5 minuti. La configurazione completa, con sito vetrina e onboarding AI, dura in media circa un'ora. Con il menu importato da una foto servono al massimo 2 ore.",
  },
  {
    q: "I miei clienti devono scaricare un'app?",
    a: "Mai. Inquadrano il QR code e leggono il menu nel browser di qualsiasi smartphone, senza download, registrazione o aggiornamenti. L'unica app del locale è quella del personale, ed è facoltativa.",
  },
  {
    q: "Il personale deve scaricare un'app?",
    a: "Solo se è utile: il gestionale funziona nel browser di qualsiasi telefono. Chi prende le comande lavora meglio con l'app Android dedicata, con pulsanti grandi e la sala nella prima schermata, pensata per il telefono di servizio del locale. È facoltativa e oggi si scarica dal pannello del locale dopo l'accesso, non da uno store pubblico.",
  },
  {
    q: "Come funziona l'importazione del menu da una foto?",
    a: "Carichi nel pannello una o più foto del menu cartaceo, oppure un PDF. L'AI estrae piatti, prezzi, categorie, allergeni e ingredienti. Tu controlli il risultato, lo correggi e lo pubblichi.",
  },
  {
    q: 'Come funziona la traduzione multilingua?',
    a: "Scegli le lingue che ti servono e l'AI traduce il menu, fino a 133 lingue.",
  },
  {
    q: 'Come funzionano gli ordini al tavolo?',
    a: "Il cliente inquadra il QR code del tavolo, sceglie i piatti e conferma l'ordine con il PIN che gli dà il personale. L'ordine arriva nella dashboard in tempo reale e ne cambi lo stato con un clic. Il display di cucina (KDS) lo mostra subito al personale.",
  },
  {
    q: 'Come funziona il pagamento al tavolo?',
    a: `Il pagamento dal telefono è in arrivo: fino ad allora il conto si chiude in cassa con gli strumenti abituali del locale. Sugli ordini Orvetta non trattiene nulla; un pagamento con carta costerà ${PLATFORM_FEE} dell'importo più la commissione di Stripe.`,
  },
  {
    q: "Che cos'è lo scontrino elettronico?",
    a: "È il documento commerciale che le norme sui corrispettivi telematici richiedono per ogni vendita, al posto dello scontrino di carta. L'emissione dal pannello è in arrivo: chi ha un registratore telematico continua a usarlo. Il soggetto obbligato resta il locale; il software è uno strumento.",
  },
  {
    q: 'I dati del locale e dei miei clienti sono al sicuro?',
    a: `Sì: i dati di ogni locale sono separati da quelli di tutti gli altri. Li proteggiamo con ${COMPANY.safeguards}. I dati di pagamento non passano mai dai nostri server e nessuna carta viene memorizzata.`,
  },
  {
    q: 'Posso aggiornare il menu in qualsiasi momento?',
    a: 'Sì. Cambi piatti, prezzi e disponibilità dal pannello e i clienti vedono subito la modifica, senza ristampe e senza costi aggiuntivi.',
  },
  {
    q: 'Come funziona il modulo per gli stabilimenti balneari?',
    a: "Gestisce ombrelloni, prenotazioni, menu dell'ombrellone con QR code, ordini in spiaggia e conto. Pagamento online e scontrini sono in arrivo.",
  },
  {
    q: "C'è un gestionale per hotel e B&B?",
    a: 'Sì. Il modulo hotel offre check-in e check-out digitali, housekeeping, conto camera con gli extra, tassa di soggiorno automatica, un booking engine pubblico senza commissioni OTA, recensioni degli ospiti e gestione fiscale.',
  },
];
