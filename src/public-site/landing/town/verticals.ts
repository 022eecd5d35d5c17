/*
 * Holds the texts for each kind of venue and the small helpers that turn them into links. General
 * pages and town pages read the same objects, so an edit to bars, pizzerias, trattorias or
 * restaurants shows up on both. Sushi and hotels have a second object for the town pages.
 * `registrationOf` maps a copy to its registration address, and `asLink` writes a related link in
 * the bracket form used inside page texts. The constants are evaluated from top to bottom at
 * module load, so a value must be declared before another one reads it.
 */
import type { LandingRecord, TextCard } from '../landingRecord';
import type { FaqItem } from '../../platformFaqs';

/**
 * A target and its visible text, kept apart so that the same target can carry different labels,
 * depending on the sentence around it.
 */
export interface RelatedLink {
  /**
   * A path within the site that starts with a slash. `asLink` puts it between parentheses
   * unchanged, so it must not contain a closing one.
   */
  to: string;
  label: string;
}

/** Texts for one kind of venue, shared by its general page and its town pages. */
export interface VerticalCopy {
  /** The kind of venue that is preselected in the registration. */
  tipo: string;
  /**
   * Takes its type from `LandingRecord`, so the copy can be passed on to `landingPage` without
   * conversion. The entries are source paths, either a folder or a single file, and should match
   * what the benefits and questions talk about.
   */
  describes: LandingRecord['describes'];
  /**
   * The arrays are read-only because several pages share them by reference: spreading a copy into
   * a town entry duplicates the object but not its lists, so a change in place would show on other
   * pages.
   */
  benefits: readonly TextCard[];
  faq: readonly FaqItem[];
  /**
   * Goes to the structured data as a list, and on town pages also into the description as one
   * lower-case, comma-separated phrase. Entries therefore need to be short noun phrases without a
   * final full stop. The order matters too, since the restaurant town pages keep only the first
   * four.
   */
  featureList: readonly string[];
}

/**
 * Both answers say that online takeaway is still to come and differ only in the last sentence.
 * Keeping them side by side makes it easy to change both when that status changes. They must stay
 * above `PIZZERIA` and `SUSHI`, which read them while the module loads.
 */
const TAKEAWAY_ANSWER = {
  pizzeria:
    "L'asporto online è in arrivo: intanto il menu serve la sala, attraverso il QR. Quando aprirà potrai accenderlo anche per il ritiro.",
  sushi:
    "L'asporto online è in arrivo: intanto il menu serve la sala, attraverso il QR. Quando aprirà, il cliente sceglierà anche l'ora del ritiro.",
};

/**
 * Used on the general page and on every town page for bars, so the texts must not mention a town.
 * The evening menus appear both in the first answer and as the last feature.
 */
export const BAR: VerticalCopy = {
  tipo: 'bar',
  describes: ['src/menu', 'src/ordering/table', 'src/backoffice/statistics'],
  benefits: [
    {
      emoji: '☕',
      title: 'Menu sempre aggiornato',
      desc: 'La proposta del giorno si aggiunge in pochi secondi. Nessuna lavagna da cancellare.',
    },
    {
      emoji: '🧾',
      title: 'Ordini al banco organizzati',
      desc: 'Dai un QR anche al banco: il cliente ordina dal telefono e chi prepara ha tutto davanti, senza rincorrere i biglietti.',
    },
    {
      emoji: '📈',
      title: 'Analisi vendite giornaliere',
      desc: 'Vedi a che ora vendi di più e quali prodotti ti lasciano il margine migliore.',
    },
  ],
  faq: [
    {
      q: 'Posso fare menu speciali per aperitivi e serate?',
      a: "Sì. Un menu può accendersi e spegnersi a orario, così quello dell'aperitivo compare quando serve.",
    },
    {
      q: "I clienti devono scaricare un'app?",
      a: 'No: basta la fotocamera del telefono per leggere il QR.',
    },
    {
      q: 'Ho più di un bar: come funziona?',
      a: 'Ogni locale ha il suo pannello, separato dagli altri.',
    },
  ],
  featureList: [
    'Menu sempre aggiornato in tempo reale',
    'Ordini al banco con QR code',
    'Analisi vendite giornaliere',
    'Menu speciali per eventi e aperitivi',
  ],
};

/**
 * Takeaway is mentioned only in the questions, as something still to come, and is left out of
 * `featureList`, because that list is published as what the software offers now.
 */
export const PIZZERIA: VerticalCopy = {
  tipo: 'pizzeria',
  describes: ['src/menu', 'src/ordering/table', 'src/backoffice/statistics'],
  benefits: [
    {
      emoji: '🍕',
      title: 'Ordini al tavolo senza camerieri',
      desc: 'Gli ospiti ordinano dal QR del tavolo: nessuna attesa, e nessun ordine capito male.',
    },
    {
      emoji: '💰',
      title: 'Prezzi sempre aggiornati',
      desc: 'Un prezzo si cambia in pochi secondi. Nessun menu plastificato da ristampare.',
    },
    {
      emoji: '📊',
      title: 'Statistiche vendite in tempo reale',
      desc: 'Sai quale pizza va di più ogni sera.',
    },
  ],
  faq: [
    { q: "Gestisce anche l'asporto?", a: TAKEAWAY_ANSWER.pizzeria },
    {
      q: 'Funziona senza connessione?',
      a: 'Il QR sul tavolo è sempre lo stesso e vale sempre. Per lavorare nel gestionale serve una connessione a internet.',
    },
  ],
  featureList: [
    'Ordini al tavolo con QR code',
    'Aggiornamento prezzi in tempo reale',
    'Statistiche vendite giornaliere',
  ],
};

/**
 * The three described sources line up with the three benefits: table reservations, the menu and
 * the handling of tables. Statistics are absent from both, unlike for bars and pizzerias, so
 * adding a benefit about them would call for another path.
 */
export const TRATTORIA: VerticalCopy = {
  tipo: 'trattoria',
  describes: ['src/menu', 'src/reservations/table', 'src/service/tables'],
  benefits: [
    {
      emoji: '📅',
      title: 'Prenotazioni online 24/7',
      desc: 'Gli ospiti prenotano dal sito anche quando la trattoria è chiusa.',
    },
    {
      emoji: '🍝',
      title: 'Menu che racconta la tua cucina',
      desc: 'Foto, descrizioni e ingredienti di ogni piatto.',
    },
    {
      emoji: '🗺️',
      title: 'Gestione tavoli semplice',
      desc: 'I tavoli in tempo reale, per coordinare il servizio.',
    },
  ],
  faq: [
    {
      q: 'Ho già un sito: posso metterci il menu?',
      a: 'Sì, con un link o con il QR: il menu si apre sempre aggiornato.',
    },
    {
      q: 'Posso gestire il menu fisso del giorno?',
      a: 'Sì, si cambia ogni giorno in pochi clic.',
    },
    {
      q: 'Come arrivano le prenotazioni?',
      a: 'Nel pannello, con un segno finché non sono confermate.',
    },
  ],
  featureList: [
    'Prenotazioni online 24/7',
    'Menu con foto e descrizioni dei piatti',
    'Gestione tavoli in tempo reale',
    'Menu da collegare a un sito esistente',
  ],
};

/**
 * The first four features are also the ones that restaurant town pages show. A new entry placed
 * among them pushes the fourth one off those pages, while one added at the end reaches only the
 * general page. Data protection and support, in fifth and sixth place, still reach the town pages
 * through the questions, which are not shortened.
 */
export const RISTORANTE: VerticalCopy = {
  tipo: 'ristorante',
  describes: ['src/menu', 'src/reservations/table', 'src/backoffice/statistics'],
  benefits: [
    {
      emoji: '📸',
      title: 'Menu interattivo con foto',
      desc: 'Ogni piatto ha foto, descrizione, allergeni e ingredienti.',
    },
    {
      emoji: '📊',
      title: 'Analisi avanzate delle vendite',
      desc: 'I piatti con il margine migliore, le ore più piene e come si muove il servizio.',
    },
    {
      emoji: '🔗',
      title: 'Integrazione prenotazioni',
      desc: 'Le prenotazioni online arrivano nello stesso pannello da cui segui la sala.',
    },
  ],
  faq: [
    {
      q: 'Posso personalizzare la grafica del menu?',
      a: 'Sì: colori, caratteri e logo sono i tuoi.',
    },
    {
      q: 'I miei dati sono al sicuro?',
      a: 'Sì: viaggiano cifrati e stanno su server europei.',
    },
    {
      q: 'Se ho bisogno di aiuto?',
      a: "L'assistenza risponde su WhatsApp e per email, sei giorni su sette.",
    },
  ],
  featureList: [
    'Menu interattivo con foto e allergeni',
    'Analisi avanzate delle vendite',
    'Integrazione prenotazioni online',
    'Grafica personalizzabile con il logo',
    'Dati cifrati su server europei',
    'Assistenza su WhatsApp e per email',
  ],
};

/**
 * Only the general page uses this copy. The order limit counts repeats of the same dish for one
 * guest: with a limit of 2, the texts promise that a third is stopped. The same limit appears in a
 * benefit, an answer and the first feature, and the answer adds a second limit on waiting orders.
 * One described source is a single settings file, so renaming or moving that file affects this
 * entry.
 */
export const SUSHI: VerticalCopy = {
  tipo: 'sushi',
  describes: ['src/venue/settings/AyceSettingsSection.tsx', 'src/ordering/table', 'src/menu/menus'],
  benefits: [
    {
      emoji: '🍣',
      title: 'Gestione corsi AYCE integrata',
      desc: 'Decidi quante volte un ospite può ordinare lo stesso piatto. Oltre il limite, le aggiunte si fermano da sole.',
    },
    {
      emoji: '🔢',
      title: 'Monitoraggio consumazioni per tavolo',
      desc: 'Il conteggio dei piatti ordinati è in diretta, e il pannello segnala i tavoli che superano la soglia che hai messo.',
    },
    {
      emoji: '📲',
      title: 'Menu multilingua per turisti',
      desc: 'Giapponese, inglese, cinese e fino a 133 lingue, con la traduzione AI.',
    },
  ],
  faq: [
    {
      q: "Posso limitare le portate dell'all you can eat?",
      a: 'Sì. Imposti quante volte si può ordinare lo stesso piatto e quanti ordini un ospite può avere in attesa; oltre quel numero le aggiunte si fermano da sole.',
    },
    { q: "Gestisce anche l'asporto?", a: TAKEAWAY_ANSWER.sushi },
    {
      q: 'Menu fisso e alla carta possono convivere?',
      a: 'Sì: chi inquadra il QR sceglie se mangiare all you can eat o alla carta, anche allo stesso tavolo.',
    },
  ],
  featureList: [
    "Gestione dei giri all you can eat con limite d'ordine",
    'Consumazioni per tavolo in tempo reale',
    'Menu multilingua fino a 133 lingue con traduzione AI',
    'Alla carta e all you can eat insieme',
    'Ordini al tavolo con QR code',
  ],
};

/**
 * The long hotel copy for the general page, with five benefits where the town version has three.
 * The tourist tax is described as a rate per person and per night, so at 2 euros, two guests
 * staying three nights come to 12. Electronic invoices are announced as still to come and
 * therefore missing from the features; the PDF receipt is what the texts offer today.
 * `HOTEL_REGISTRATION` also reads this object, but only its `tipo`.
 */
export const HOTEL: VerticalCopy = {
  tipo: 'hotel',
  describes: ['src/hotel', 'src/reservations/hotel'],
  benefits: [
    {
      emoji: '🏨',
      title: 'Check-in digitale e gestione camere',
      desc: 'Arrivi e partenze si registrano in pochi secondi. Libere, occupate, in pulizia: le camere si leggono con uno sguardo.',
    },
    {
      emoji: '🧹',
      title: 'Housekeeping con kanban',
      desc: 'Chi pulisce sposta ogni camera dal telefono, da sporca a ispezionata. Niente carta.',
    },
    {
      emoji: '🧾',
      title: 'Conto camera e ricevuta soggiorno',
      desc: "Minibar, servizi e parcheggio vanno sul conto dell'ospite, e la ricevuta PDF esce con un clic.",
    },
    {
      emoji: '📅',
      title: 'Booking engine pubblico',
      desc: "Gli ospiti prenotano dal tuo sito, con la disponibilità vera. La richiesta arriva nel pannello e l'email di conferma parte quando la accetti. Nessuna commissione.",
    },
    {
      emoji: '🏙️',
      title: 'Tassa di soggiorno automatica',
      desc: 'Imposti una volta la tariffa del comune. Il sistema fa il conto di ogni soggiorno e prepara il CSV del mese.',
    },
  ],
  faq: [
    {
      q: "Ho già il ristorante su Orvetta: posso aggiungere l'hotel?",
      a: 'Sì. Sono due moduli separati, ciascuno con il suo pannello e i suoi dati, e possono essere attivi sullo stesso account.',
    },
    {
      q: 'Come funziona la tassa di soggiorno?',
      a: 'Imposti la tariffa per persona e per notte, una volta. Il conto si fa per ogni soggiorno, e ogni mese scarichi il CSV per il comune.',
    },
    {
      q: 'Come funziona il booking engine?',
      a: "L'ospite sceglie camera e date. Tu vedi la richiesta nel pannello, la confermi o la rifiuti, e il pagamento si fa in struttura.",
    },
    {
      q: 'Emette fatture elettroniche?',
      a: 'Non ancora. Oggi ottieni una ricevuta PDF completa di struttura, ospite, camera, date e importi. La fattura elettronica è in arrivo.',
    },
    {
      q: 'Quanto ci vuole per configurarlo?',
      a: "Meno di cinque minuti per registrarti e circa un'ora per tipologie, tariffe e personale. Il booking engine è online subito dopo.",
    },
  ],
  featureList: [
    'Check-in e check-out digitale',
    'Housekeeping su board kanban',
    'Conto camera con addebiti extra',
    'Booking engine pubblico senza commissioni OTA',
    'Tassa di soggiorno automatica con report CSV',
  ],
};

/** The town pages for sushi and hotels have their own texts, which differ from those of the general pages. */
export const SUSHI_IN_TOWN: VerticalCopy = {
  tipo: 'sushi',
  describes: ['src/reservations/table', 'src/menu/menus', 'src/service/orders'],
  benefits: [
    {
      emoji: '🍣',
      title: 'Disponibilità piatti in tempo reale',
      desc: "L'ospite vede solo ciò che puoi servire, aggiornato dal pannello.",
    },
    {
      emoji: '📅',
      title: 'Prenotazioni a turni con coperti',
      desc: 'Un tavolo prenotato resta occupato il tempo che decidi, per esempio 90 minuti. Si prenota solo dove ci sono posti, e la conferma arriva per email.',
    },
    {
      emoji: '📊',
      title: 'Statistiche consumi per tavolo',
      desc: 'Lo storico del giorno mostra che cosa ha ordinato ogni tavolo, giro per giro.',
    },
  ],
  faq: [
    {
      q: 'Posso limitare quante portate ordina un ospite?',
      a: 'Sì: dal pannello decidi quante volte si ordina lo stesso piatto e quanti ordini si possono avere in attesa.',
    },
    {
      q: 'Come gestisco una sala che gira in fretta?',
      a: 'Con più turni nella stessa sera. Il QR del tavolo resta lo stesso: liberi il tavolo, e chi si siede riparte da un conto nuovo.',
    },
    {
      q: 'A pranzo e a cena ho menu diversi: si può?',
      a: "Sì: ogni fascia ha il suo menu, con i suoi piatti, e compare da solo all'ora giusta.",
    },
  ],
  featureList: [
    'Prenotazioni a turni con gestione coperti',
    'Disponibilità piatti aggiornata in tempo reale',
    'Statistiche consumi per tavolo',
    'Menu pranzo e cena separati',
  ],
};

/**
 * Has the same `tipo` as `HOTEL`, so both lead to the same registration choice although the texts
 * differ. It describes only the hotel sources, without the reservation folder that `HOTEL` adds,
 * and its benefits likewise leave out the booking engine, which remains as a feature.
 */
export const HOTEL_IN_TOWN: VerticalCopy = {
  tipo: 'hotel',
  describes: ['src/hotel'],
  benefits: [
    {
      emoji: '🔑',
      title: 'Check-in e check-out digitale',
      desc: 'Un arrivo o una partenza si registra in meno di un minuto. La storia del soggiorno sta in un pannello, da qualsiasi dispositivo.',
    },
    {
      emoji: '🧹',
      title: 'Housekeeping board in tempo reale',
      desc: 'Ogni camera passa da sporca a ispezionata, e chi pulisce la sposta dal telefono.',
    },
    {
      emoji: '🏛️',
      title: 'Tassa di soggiorno automatica',
      desc: "L'importo per persona e per notte si imposta una volta. Il conto si fa da solo, e ogni mese c'è il CSV per il comune.",
    },
  ],
  faq: [
    {
      q: 'Il gestionale hotel funziona insieme al modulo ristorante?',
      a: 'Sì: sono moduli separati sullo stesso account, ognuno con il suo pannello.',
    },
  ],
  featureList: [
    'Check-in e check-out digitale',
    'Housekeeping su board kanban',
    'Tassa di soggiorno automatica',
    'Booking engine per prenotazioni dirette',
    'Conto camera con addebiti',
    'Ricevuta PDF del soggiorno',
  ],
};

/**
 * Asks for nothing but `tipo`, so a caller needs no complete copy. The value is inserted without
 * URL encoding, which works for the plain lower-case words used above; a value with a space or an
 * ampersand would need encoding first. For `TRATTORIA` the result is
 * `/admin/register?tipo=trattoria`.
 */
export const registrationOf = ({ tipo }: Pick<VerticalCopy, 'tipo'>) => `/admin/register?tipo=${tipo}`;

/**
 * Computed once at module load, so it has to stay below both `HOTEL` and `registrationOf`: reading
 * a `const` before its declaration has run throws a `ReferenceError`.
 */
export const HOTEL_REGISTRATION = registrationOf(HOTEL);

/**
 * Writes the link in Markdown form, so `{ to: '/per-bar', label: 'Menu digitale per bar' }`
 * becomes `[Menu digitale per bar](/per-bar)`. Nothing is escaped, so a square bracket in the
 * label could break the link. Handwritten `related` texts use the same form, which lets both kinds
 * of text go into the same field.
 */
export const asLink = ({ to, label }: RelatedLink) => `[${label}](${to})`;
