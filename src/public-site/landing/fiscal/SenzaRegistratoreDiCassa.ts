/*
 * Builds the public page that sets the cost of certifying takings with a hardware till against a
 * cloud service that has not opened yet. One object literal carries the whole page, and what
 * landingPage returns becomes the default export, so the work happens once, when the module is
 * first imported. The copy is literal text except for PLATFORM_FEE, which is spliced into one
 * table cell and so follows the value exported by the online card fee module. The structured data
 * record is built by softwareApplication first, because arguments are evaluated before landingPage
 * is entered. No state is kept here between imports.
 */
import { PLATFORM_FEE } from '../../../cassa/online/cardFees';
import { landingPage } from '../LandingPage';
import { softwareApplication } from '../../seo/structuredData';

/**
 * The copy says in the hero, the brief, several sections, the third column heading, the closing
 * and the structured data that cloud issuing is not active, so those passages have to change
 * together on launch. Table cells are matched to columns by position: in 'Costo per incasso' the
 * second cell is the POS contract fee and the third is PLATFORM_FEE plus Stripe's commission.
 * PLATFORM_FEE is read while this object is built, so an import cycle through cardFees could reach
 * it before it is initialised. Keep prices out of the middle column, since proseAfter tells
 * readers there are none.
 */
export default landingPage({
  path: '/senza-registratore-di-cassa',
  describes: ['src/cassa/fiscal', 'src/cassa/online'],
  hero: {
    eyebrow: 'Senza registratore di cassa',
    title: 'Emettere il documento commerciale senza comprare un registratore di cassa',
    lead: "L'obbligo non è possedere un apparecchio: è certificare gli incassi e trasmetterli. Il registratore telematico è il modo storico di farlo, non l'unico, e qui trovi che cosa costa davvero, voce per voce. ⚠️ L'emissione in cloud di Orvetta è in arrivo e oggi non è attiva: se non hai un modo per certificare gli incassi, usa questa pagina per fare le domande giuste al rivenditore, non per rimandare l'acquisto.",
    ctaLabel: 'Prova senza comprare niente',
    trustline: 'Nessun hardware, nessun contratto di manutenzione',
  },
  brief:
    "L'obbligo è certificare e trasmettere gli incassi, non possedere un apparecchio. Il costo di un registratore non finisce con il suo prezzo: ci sono la messa in servizio di un tecnico abilitato, la verificazione periodica in laboratorio, il contratto di assistenza e la carta termica. In cambio lavora anche quando cade la linea, dove un sistema in cloud si ferma. L'emissione da Orvetta è in arrivo.",
  sections: [
    {
      id: 'srdc-perche',
      title: 'Perché questa pagina la trovi solo qui',
      prose: [
        "Chi cerca uno scontrino senza registratore trova quasi sempre le pagine di chi i registratori li vende, e **nessun fornitore di apparecchi scriverà mai che se ne può fare a meno.** Noi apparecchi non ne vendiamo: questo non ci rende neutrali, ci rende interessati in un altro modo. Per questo diciamo anche quando un registratore ha ancora senso, e ogni conclusione va verificata con il tuo commercialista. **L'emissione di Orvetta è in arrivo e oggi non è attiva**: non è un'alternativa da comprare adesso al posto di un apparecchio.",
      ],
    },
    {
      id: 'srdc-tabella',
      title: 'Le due strade, voce per voce',
      prose: [
        "Il confronto onesto è fra **due strutture di costo**: da una parte una spesa iniziale che si ammortizza, più una manutenzione che ritorna; dall'altra un servizio che si paga mentre si usa. La colonna di destra descrive la strada in cloud **quando sarà aperta**: serve a farsi un'idea e a fare le domande giuste.",
      ],
      table: {
        caption: 'Registratore telematico hardware e documento commerciale in cloud, voce per voce',
        columns: ['Voce', 'Registratore telematico', 'Documento commerciale in cloud (in arrivo)'],
        rows: [
          [
            'Spesa iniziale',
            'Acquisto o noleggio del dispositivo',
            'Nessuna: usi il tablet o il computer che hai',
          ],
          ['Chi lo installa', 'Un tecnico abilitato, in loco', 'Nessuno: configurazione dal pannello'],
          [
            'Manutenzione obbligatoria',
            'Verificazione periodica presso laboratorio abilitato',
            'Nessuna: gli aggiornamenti sono lato server',
          ],
          [
            'Costo ricorrente',
            "Contratto d'assistenza, aggiornamenti, carta termica",
            'La conservazione dei documenti emessi non è compresa',
          ],
          [
            'Costo per incasso',
            'La commissione del tuo contratto POS',
            `${PLATFORM_FEE} a noi e la commissione di Stripe, sui pagamenti con carta dal telefono`,
          ],
          [
            'Se si guasta',
            'Il punto cassa è fermo finché non arriva il tecnico',
            'Si riprende da un altro dispositivo, subito',
          ],
          [
            'Se la linea cade',
            'Continua a lavorare e trasmette dopo',
            "Serve la rete: senza connessione il documento non si emette in quel momento, e l'incasso si certifica con lo strumento concordato con il commercialista",
          ],
          [
            'Cosa riceve il cliente',
            'Uno scontrino di carta, al banco',
            'Una ricevuta via email, se lascia un indirizzo',
          ],
        ],
      },
      proseAfter: [
        '⚠️ **Nella colonna centrale non troverai importi.** Non esiste una fonte verificata per i listini dei registratori: cambiano con il modello, con il rivenditore e con la zona. Chiedili al rivenditore _voce per voce_, con questa tabella in mano.',
      ],
    },
    {
      id: 'srdc-nascoste',
      title: 'Le quattro voci che quasi nessuno conta',
      sub: 'Non sono trucchi del venditore: sono costi reali che semplicemente non stanno nel prezzo del cartellino',
      cards: [
        {
          emoji: '🔧',
          title: 'La messa in servizio',
          desc: 'Un registratore telematico va censito, inizializzato e messo in servizio da un tecnico abilitato. È una voce a parte dal prezzo.',
        },
        {
          emoji: '🔬',
          title: 'La verificazione periodica',
          desc: 'È obbligatoria a intervalli fissi, in un laboratorio abilitato: un costo che ritorna.',
        },
        {
          emoji: '📞',
          title: "Il contratto d'assistenza",
          desc: 'Aggiornamenti normativi, uscite, sostituzioni. Spesso è un canone annuo; senza, si paga ogni chiamata.',
        },
        {
          emoji: '🧻',
          title: 'La carta e il fermo macchina',
          desc: 'I rotoli costano poco, il fermo no: finché non arriva il tecnico quella cassa non emette niente. Un solo apparecchio è un solo punto che può rompersi.',
        },
      ],
    },
    {
      id: 'srdc-quando-no',
      title: 'Quando invece il registratore ha ancora senso',
      prose: [
        "**Oggi**, perché finché l'emissione di Orvetta non apre, chi deve certificare gli incassi e non ha un modo per farlo non può aspettare. **Se incassi quasi tutto in contanti** e non vuoi che passi da un pannello. **Se la connessione è incerta**: un chiosco in spiaggia, un locale in montagna, uno stand in fiera. **Se ti serve la stampa su carta** al banco. **Se ne hai già uno che funziona**: in quel caso la domanda è se aggiungere ordini e pagamenti digitali, e va fatta prima al commercialista.",
      ],
      openQuestion: {
        title: 'Una cosa che non affermiamo',
        text: [
          "Dal 2026 c'è l'obbligo di collegare i POS al registratore telematico (Legge di Bilancio 2025). Come si applichi a un locale che certifica gli incassi senza un registratore fisico **è una questione che non decidiamo noi**: dipende da come l'Agenzia delle Entrate classifica lo strumento che usi, ed è materia del tuo commercialista.",
          'Il quadro, con date e sanzioni, è nella [pagina dedicata](/collegamento-pos-registratore-telematico).',
        ],
      },
    },
    {
      id: 'srdc-faq',
      title: 'Domande frequenti',
      titleLeft: true,
      questions: [
        {
          q: 'È legale incassare senza un registratore di cassa in sala?',
          a: "L'obbligo è certificare e trasmettere gli incassi, non avere un apparecchio in sala. ⚠️ L'emissione di Orvetta è in arrivo e non è attiva, quindi oggi nessuno può farci conto. Quando aprirà certificherà solo i pagamenti che passano da lei. Caso per caso decide il commercialista.",
        },
        {
          q: 'Vale anche se il cliente paga in contanti?',
          a: 'Sì: il documento segue il pagamento, non il mezzo, che siano contanti o il POS del locale. Quando aprirà, un pagamento registrato nel pannello formerà il documento allo stesso modo. Fa eccezione il locale in cui lo scontrino lo stampa già la sua cassa, perché due documenti per un solo pagamento sarebbero un problema. Oggi lo stampa comunque il locale.',
        },
        {
          q: 'Che cosa devo fare per attivarlo?',
          a: "Per prima cosa aspettare che apra. Poi serviranno i dati fiscali del locale nel pannello e un'autorizzazione nel tuo cassetto fiscale. Diffida di chi promette l'attivazione con la sola partita IVA: il passaggio è raccontato per intero nella pagina sullo scontrino elettronico.",
        },
        {
          q: 'E se un giorno voglio tornare indietro?',
          a: "Non hai comprato un apparecchio, quindi non c'è niente da restituire o da disinstallare: smetti e basta. Incassi e documenti già emessi restano dove sono, perché un documento emesso non si cancella.",
        },
        {
          q: 'Che cosa mi manca rispetto a un registratore?',
          a: "Oggi tutto: per te è ancora l'unico strumento che certifica. Quando aprirà resteranno tre differenze: la stampa su carta al banco, perché la ricevuta digitale va per email; l'indipendenza dalla rete; e l'abitudine di chi preme gli stessi tasti da vent'anni.",
        },
      ],
    },
    {
      id: 'srdc-avvertenza',
      prose: [
        'Questa pagina descrive uno strumento e il quadro generale della norma. **Non è consulenza fiscale** e non stabilisce che cosa è conforme nel tuo caso: decide il commercialista, prima di comprare un apparecchio come prima di rinunciarvi.',
      ],
    },
  ],
  related:
    "Come funziona il documento che esce: [scontrino elettronico per ristoranti](/scontrino-elettronico-ristorante). Come si incassa: [cassa per ristorante](/cassa-ristorante). L'obbligo del 2026: [collegamento POS e RT](/collegamento-pos-registratore-telematico). Il resto del locale: [gestionale ristorante](/gestionale-ristorante).",
  closing: {
    title: 'Intanto prova il resto: menu, ordini e prenotazioni',
    text: "Quando l'emissione elettronica sarà attiva lo annunceremo su questa pagina.",
  },
  structuredData: {
    record: softwareApplication({
      name: 'Orvetta — Documento commerciale senza registratore di cassa',
      description:
        "Come si rispetta l'obbligo dei corrispettivi telematici senza comprare un registratore di cassa, e quali voci di costo porta con sé un registratore. L'emissione dalla piattaforma è in arrivo e non è ancora attiva.",
    }),
  },
});
