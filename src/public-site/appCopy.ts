/*
 * Holds the Italian texts of two pages as constant data, without logic; the only import is a type
 * and leaves nothing at run time. `as const` keeps the texts as literal types and makes the
 * objects read-only to the compiler. Some facts are stated more than once and have to be changed
 * together. That the app is only for Android appears in both objects, and in the second one in the
 * status, the list of what is missing and the closing note. The number five appears in the staff
 * page's lead and in `rulesTitle`, and has to match the length of `rules`.
 */
import type { OvtIconName } from '../ui/OvtIcon';

/** Texts of the page about the customers' phone app. */
export const APP_CLIENTE_PAGE_COPY = {
  eyebrow: "L'app per chi prenota",
  h1: 'Cerca un locale, prenota, ritrova tutto in un posto.',
  lead: "Un tavolo, un ombrellone o una camera: prenoti dall'app e la risposta ti arriva sul telefono. Per ordinare al tavolo non serve: si fa dal QR code, nel browser.",
  punti: [
    'Le tue prenotazioni, tutte insieme',
    'La carta fedeltà dei locali che frequenti',
    'Solo Android, gratis',
  ],
  qrDidascalia: 'Inquadra col telefono: si apre il download.',
  senzaQr:
    'Sei al computer? Apri questa pagina sul telefono, o inquadra il codice che vedi su uno schermo largo.',
  presto: 'Presto disponibile.',
} as const;

/**
 * One entry of `appStaffSurfaces`, which is checked against this type with `satisfies`: an icon
 * name outside `OvtIconName`, or an entry without a title or body, fails to compile. The other
 * lists of the page aren't checked like this, so a key left out of one of their entries only shows
 * up where it is read.
 */
interface AppStaffSurface {
  icon: OvtIconName;
  title: string;
  body: string;
}

/** Texts of the page about the staff's phone app. */
export const APP_STAFF_PAGE_COPY = {
  appStaffEyebrow: 'Per chi ci lavora',
  h1: "Un'app per chi lavora, non un gestionale rimpicciolito",
  appStaffStatus: 'Disponibile su Android · iOS in sviluppo',
  lead: "Chi prende una comanda, impiatta o incassa lavora in piedi, con una mano, in una stanza rumorosa e piena di luce. L'app del personale parte da lì: da cinque vincoli misurati, non dal gusto.",
  appStaffSplit: [
    {
      kicker: 'Il cliente',
      title: 'Zero installazioni, per sempre',
      body: 'Inquadra il QR del tavolo e ha il menu nel browser, nella sua lingua, con allergeni e ingredienti. Nessuna app, nessuna registrazione, nessun aggiornamento. E non cambierà.',
    },
    {
      kicker: 'Chi indossa il grembiule',
      title: "Un'app pensata per il turno",
      body: "Il cameriere apre lo stesso strumento cento volte a sera, sullo stesso telefono. È lì che un'app conviene: parte subito, tiene i comandi sotto il pollice e regge una sala piena.",
    },
  ],
  rulesTitle: 'Cinque regole, e da dove vengono',
  rules: [
    {
      num: '48 × 48 dp · 8 dp di spazio',
      title: 'Il dito, non il mouse',
      body: 'È il minimo che Google raccomanda per un bersaglio e per lo spazio fra due. Dove si prende e si manda la comanda saliamo a 56: chi lavora è in piedi e ha una mano libera.',
    },
    {
      num: '75% delle interazioni',
      title: 'Tutto a portata di pollice',
      body: "Tre tocchi su quattro li fa il pollice, e metà con una mano sola. L'azione principale sta in fondo allo schermo, come sui palmari. Nessun menu a scomparsa.",
    },
    {
      num: '≈ 80 dBA',
      title: 'Il beep non si sente',
      body: 'È il rumore di una sala piena. Ogni conferma vibra, e ciò che non è riuscito resta scritto sullo schermo. In cucina il suono funziona, e lì lo usiamo.',
    },
    {
      num: 'sole e penombra',
      title: 'Non solo il colore',
      body: 'Al sole il contrasto crolla, in una sala buia lo schermo bianco abbaglia. Gli stati si distinguono anche per forma e posizione, e lo schermo della cucina è sempre scuro.',
    },
    {
      num: 'mani bagnate',
      title: 'Niente gesti fini',
      body: 'Con le mani unte il tocco sbaglia. Nessuno scorrimento obbligato, nessuna pressione lunga, e tutto si annulla: chi segna pronto un piatto per errore deve poter tornare indietro.',
    },
  ],
  appStaffSurfacesTitle: 'Un mestiere per schermata',
  appStaffSurfaces: [
    {
      icon: 'order',
      title: 'La sala è la prima cosa che vedi',
      body: "L'app si apre sui tavoli, non su un menu di sezioni. Il colore dice se un tavolo è tuo, di un collega, pronto da servire o in attesa da troppo.",
    },
    {
      icon: 'speed',
      title: 'La comanda in due tocchi',
      body: 'Schede per categoria e riquadri grandi: un tocco aggiunge un piatto. Il conto cresce in basso, e il pulsante dice quanti piatti stai mandando.',
    },
    {
      icon: 'kds',
      title: 'La cucina, a schermo scuro',
      body: "Biglietti grandi, un tempo che va dal verde al rosso, un pulsante enorme per «pronto» e l'annulla sempre a portata.",
    },
    {
      icon: 'pos',
      title: 'Cassa e prenotazioni',
      body: "L'incasso del turno, gli arrivi di stasera, il numero dell'ospite da chiamare con un tocco. È il gestionale del web, con bersagli grandi come un dito.",
    },
    {
      icon: 'check',
      title: 'Il magazzino al ricevimento merce',
      body: 'Carico e rettifica sono due azioni distinte e riconoscibili, non un campo che cambia significato.',
    },
    {
      icon: 'team',
      title: 'Si dispone da sé sul ruolo',
      body: "Cameriere, cuoco, cassiere, bagnino, reception: scegli il mestiere e l'app si compone con ciò che gli serve.",
    },
  ] satisfies AppStaffSurface[],
  rolesTitle: "I ruoli e l'app sono la stessa cosa, vista dai due capi",
  rolesBody:
    "Scegliere il mestiere di una persona nel pannello crea il ruolo con i permessi giusti, e sul suo telefono l'app mostra solo quelle schermate. Non c'è niente da configurare, e nessuna schermata si apre solo per dire di no. Un cuoco non vede l'incasso del turno, un cameriere non annulla gli ordini, chi lavora in spiaggia non tocca i tavoli del ristorante.",
  honestTitle: 'Cosa non fa, detto adesso',
  honestIntro: "L'elenco di ciò che manca, aggiornato man mano che arriva.",
  honestItems: [
    "L'app per iPhone è in lavorazione e uscirà quando sarà pronta davvero.",
    'Arriva su Google Play come «Orvetta Admin Panel». Intanto si scarica dal pannello del locale: Android avvisa che la fonte non è verificata, e la pagina del download spiega che cosa vuol dire.',
    "Le notifiche dell'app sono in arrivo: intanto quelle dei nuovi ordini si accendono dal browser, in «Impostazioni».",
    'Il gestionale nel browser resta la strada principale e non cambia. Sito, SEO, stampa e fatture restano lavori da scrivania.',
  ],
  appStaffNote:
    "Su Android l'app si scarica dal pannello del locale, dopo l'accesso: senza un account non mostra nulla e non serve a niente. Intanto il gestionale funziona già nel browser di qualsiasi telefono.",
  ctaPrimary: 'Registra il tuo locale',
  ctaSecondary: 'Leggi le guide sul blog',
} as const;
