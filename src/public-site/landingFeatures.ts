/*
 * Holds the catalogue of product features for the public pages as plain data: a list of groups and
 * a list of features. Each feature names its group by id, and a page can join the two lists on
 * that id to show features under the group's label. The compiler checks icon names and group ids,
 * but not the wording, on which other pages also rely. The lists are built when the module loads,
 * and that is when the company's safeguards text is inserted into the security entry.
 */
import type { OvtIconName } from '../ui/OvtIcon';
import { COMPANY } from './company';

export interface LandingFeatureGroup {
  /**
   * The key that features refer to; visitors read the label instead, so 'verticali' can appear as
   * "Hotel & Lidi" and a label can change without touching a feature. A new group needs its id
   * here and an entry in LANDING_FEATURE_GROUPS. The compiler doesn't notice if the second is
   * forgotten, because the array type doesn't demand that every id occurs.
   */
  id: 'menu' | 'sito' | 'community' | 'staff-locale' | 'verticali' | 'sicurezza';
  label: string;
}

/**
 * Some pages leave out features that aren't available yet. They recognise them by the words "in arrivo": put these in
 * the title, or in a separate sentence if only a part is missing. Links to detail pages depend on the exact title.
 */
export interface LandingFeature {
  /**
   * Not unique: 'kds', for instance, stands for both the kitchen display and the dining rooms.
   * Don't use it to identify a feature.
   */
  icon: OvtIconName;
  /**
   * Must be unique and stable, since it serves as the identifier for detail links. When a feature
   * becomes available and "— in arrivo" is dropped from its title, the title is a different
   * string, so update the links that depend on it in the same change.
   */
  title: string;
  /**
   * Keep a remark about a missing part in a sentence that can be removed without harming the rest.
   * The beach entry shows how: its last sentence, "Pagamento online e scontrini sono in arrivo.",
   * stands alone, and the text before it still reads well without it.
   */
  body: string;
  /**
   * Derived from the group type, so a new id needs adding in one place, and a misspelt one doesn't
   * compile.
   */
  group: LandingFeatureGroup['id'];
  /**
   * Either true or absent: an available feature omits the key, and `false` doesn't compile. The
   * flag doesn't put "in arrivo" into the texts, nor do those words set the flag, so edit both
   * when a feature's state changes. The beach entry has the words for one missing part but no
   * flag.
   */
  inDevelopment?: true;
}

/**
 * Each id occurs once here, so looking up a feature's group gives a single label. Every group has
 * at least one feature; 'sicurezza' has exactly one, so removing that feature would leave its
 * group empty.
 */
export const LANDING_FEATURE_GROUPS: readonly LandingFeatureGroup[] = [
  { id: 'menu', label: 'Menu' },
  { id: 'sito', label: 'Sito' },
  { id: 'community', label: 'Community' },
  { id: 'staff-locale', label: 'Staff e locale' },
  { id: 'verticali', label: 'Hotel & Lidi' },
  { id: 'sicurezza', label: 'Sicurezza' },
];

/**
 * The order doesn't follow the groups: a 'menu' entry comes first, then two of 'staff-locale',
 * then 'menu' again. To collect a group, filter on `group` instead of relying on neighbours. Some
 * figures occur more than once and must change together: 133 languages in the photo import and the
 * translation entry, "9–10 passi" and "circa un'ora" also in the steps of landingCopy. In the
 * security entry, COMPANY.safeguards lands between a comma and a full stop, so it must be a phrase
 * that continues the sentence, without a full stop of its own.
 */
export const LANDING_FEATURES: readonly LandingFeature[] = [
  {
    icon: 'camera',
    title: 'Importa il menu dalla foto in 1 click',
    body: "Carica una foto del menu cartaceo o un PDF: l'AI estrae categorie, piatti, prezzi, allergeni e ingredienti, senza che tu scriva nulla. Poi lo traduci nelle lingue che ti servono, fino a 133.",
    group: 'menu',
  },
  {
    icon: 'recipe',
    title: 'Magazzino con scarico automatico',
    body: 'Articoli per area e scaffale, fornitori e distinta base di ogni piatto. Attivato lo scarico automatico, ogni ordine confermato riduce le giacenze. Vedi le porzioni ancora possibili, un avviso quando un piatto non si può più fare e la lista della spesa per fornitore.',
    group: 'staff-locale',
  },
  {
    icon: 'stats',
    title: 'Spese, food cost ed economia del locale',
    body: 'Registra le spese e archivia i documenti dei fornitori: PDF, fogli di calcolo, foto. Le statistiche mostrano il food cost reale, la mappa delle ore di lavoro e, dichiarati come stime, margini e IVA. La contabilità fiscale resta al commercialista.',
    group: 'staff-locale',
  },
  {
    icon: 'order',
    title: 'Ordini al tavolo in tempo reale',
    body: "Il cliente inquadra il QR code, sfoglia il menu e invia l'ordine. Tu lo ricevi nella dashboard e ne cambi lo stato con un clic. Nessuna app da scaricare, nessun numero di telefono.",
    group: 'menu',
  },
  {
    icon: 'pos',
    title: 'Pagamenti al tavolo + scontrino o fattura — in arrivo',
    body: 'Il pagamento dal telefono e il documento commerciale elettronico automatico sono in arrivo. Intanto chiudi il conto con i tuoi strumenti di cassa. Totale del tavolo e riepilogo di giornata restano nel pannello.',
    group: 'staff-locale',
    inDevelopment: true,
  },
  {
    icon: 'heart',
    title: 'Loyalty · Raccolta punti',
    body: 'I clienti raccolgono punti e sbloccano premi, con il saldo sempre visibile sul telefono. I loro dati restano al tuo locale e non paghi commissioni a coperto.',
    group: 'community',
  },
  {
    icon: 'qr',
    title: 'QR code col tuo logo per ogni tavolo',
    body: 'Un clic crea il QR code con il tuo logo al centro: lo stampi e il menu è online. Puoi sostituirlo quando vuoi, senza costi di ristampa.',
    group: 'menu',
  },
  {
    icon: 'globe',
    title: 'Menu in fino a 133 lingue — traduzione AI',
    body: "Scegli una lingua e l'AI traduce piatti, descrizioni e allergeni. Altri servizi ne offrono spesso molte meno.",
    group: 'menu',
  },
  {
    icon: 'allergens',
    title: 'Allergeni e ingredienti con AI',
    body: "Ogni piatto ha i 14 allergeni del Regolamento (UE) 1169/2011, ingredienti e materie prime. L'AI li suggerisce, tu li confermi, e chi ordina li usa per filtrare il menu.",
    group: 'menu',
  },
  {
    icon: 'kds',
    title: 'KDS — Display cucina in tempo reale',
    body: 'Il display di cucina riceve subito ogni ordine, con i suoi stati: in preparazione, pronto, consegnato. Meno urla tra sala e cucina, meno errori.',
    group: 'staff-locale',
  },
  {
    icon: 'events',
    title: 'AYCE · Kiosk · Self-order — kiosk in arrivo',
    body: "All you can eat con controllo dei giri e ordine via WhatsApp integrato. Il kiosk self-service è in arrivo: aprirà insieme all'incasso online.",
    group: 'staff-locale',
    inDevelopment: true,
  },
  {
    icon: 'kds',
    title: 'Sale con visuale operativa in tempo reale',
    body: 'Organizza i tavoli in sale o aree. La visuale mostra lo stato di ogni tavolo (ha ordinato, è in attesa, ha un piatto da servire) e si aggiorna da sola.',
    group: 'staff-locale',
  },
  {
    icon: 'globe',
    title: 'Sito vetrina SEO incluso',
    body: "Ogni locale ha il suo sito: colori, caratteri, copertina, chi siamo, contatti e menu integrato. Lo prepari in circa un'ora con l'onboarding AI ed è indicizzato su Google dal primo giorno.",
    group: 'sito',
  },
  {
    icon: 'booking',
    title: 'Prenotazioni online',
    body: "I clienti prenotano sul tuo sito, secondo fasce orarie, turni e coperti massimi che decidi tu. Tutte le prenotazioni arrivano in un solo pannello, senza nessuno tra te e l'ospite.",
    group: 'sito',
  },
  {
    icon: 'forum',
    title: 'Forum community ristoratori',
    body: 'Un posto per chiedere, rispondere e scambiare consigli con altri locali su menu digitale, sala, marketing e fornitori. È appena nato e cresce con i suoi primi iscritti.',
    group: 'community',
  },
  {
    icon: 'mail',
    title: 'CRM · Email',
    body: 'Sequenze automatiche per chi non torna, promozioni ed eventi speciali, con il nome del tuo locale come mittente. I dati dei clienti sono del ristoratore.',
    group: 'community',
  },
  {
    icon: 'star',
    title: 'Raccolta recensioni Google',
    body: "Chi ordina o paga dal tavolo trova subito l'invito a recensire il tuo locale su Google.",
    group: 'sito',
  },
  {
    icon: 'print',
    title: 'Print Studio: grafica stampa con AI',
    body: 'Tovagliette, tovaglie, menu A4 e A3, sottobicchieri, piramidi ed espositori da tavolo. Descrivi lo stile in una chat, aggiungi logo e QR code e scarichi il PNG per la tipografia. I prezzi si importano dal listino, in un foglio da comporre.',
    group: 'staff-locale',
  },
  {
    icon: 'team',
    title: 'Staff con ruoli e permessi granulari',
    body: 'Camerieri, cuochi, cassieri e responsabili hanno permessi diversi per ogni pagina e strumento. Ognuno vede solo ciò che gli serve.',
    group: 'staff-locale',
  },
  {
    icon: 'stats',
    title: 'Dashboard analitiche — top piatti e trend',
    body: "Grafici e report ti dicono che cosa vende davvero, in quali ore, e come cambia l'incasso nel tempo.",
    group: 'staff-locale',
  },
  {
    icon: 'recipe',
    title: 'Ricette con food cost e margini',
    body: 'Ogni piatto è legato alla sua ricetta, con ingredienti, quantità e costo di produzione. Segui i margini senza fogli di calcolo.',
    group: 'staff-locale',
  },
  {
    icon: 'speed',
    title: 'Onboarding guidato + assistente AI',
    body: '9–10 passi guidati per sito, tema e impostazioni essenziali. Dopo, la chat AI risponde a ogni domanda operativa.',
    group: 'staff-locale',
  },
  {
    icon: 'booking',
    title: 'Gestionale Hotel — camere, soggiorni, conto camera',
    body: 'Check-in e check-out digitali, housekeeping su board kanban, conto camera con gli extra e tassa di soggiorno automatica. In più un booking engine pubblico senza commissioni OTA e le recensioni degli ospiti.',
    group: 'verticali',
  },
  {
    icon: 'qr',
    title: 'Stabilimenti balneari — ombrelloni e ordini in spiaggia',
    body: "Mappa degli ombrelloni, prenotazioni e menu dell'ombrellone con QR code. Gli ordini della spiaggia restano distinti da quelli del ristorante e il conto si fa in spiaggia. Pagamento online e scontrini sono in arrivo.",
    group: 'verticali',
  },
  {
    icon: 'shield',
    title: 'Sicurezza — testata sul campo',
    body: `Una content security policy rigorosa, ${COMPANY.safeguards}. I dati di ogni locale sono isolati e nessuna carta è memorizzata sui nostri server.`,
    group: 'sicurezza',
  },
];
