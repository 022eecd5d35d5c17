/*
 * Builds the Italian landing page for online takeaway by handing one object literal to landingPage
 * and exporting the result as the module default. There is no logic here: the call runs once, when
 * the module is first imported, and everything it passes is fixed text apart from two imports. The
 * visible copy sits in hero, brief, sections, related and closing, while structuredData repeats
 * the main claims in a second form through softwareApplication. Because the same promise is
 * written out in both, an edit to one has to be carried to the other by hand. The takeaway
 * function is presented throughout as not yet open.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import { softwareApplication } from '../../seo/structuredData';

/**
 * The twenty-minute notice is written in four places: brief, a card, the structured description
 * and the feature list, where it reads "20 minuti". By that rule, at 19:00 the first pickup slot
 * is 19:20 or later. Keep two empty cases apart when editing: an empty capacity field means no
 * limit per slot, and opening hours never filled in mean unknown, so the whole day is offered,
 * whereas a closing day blocks ordering. Promises about the function stay in the future tense
 * until it opens. Text with a straight apostrophe needs double quotes; single-quoted strings use
 * the curly one, since a straight one would end them.
 */
export default landingPage({
  path: '/asporto-online',
  describes: ['src/ordering/takeaway', 'src/service/takeaway'],
  hero: {
    eyebrow: 'Asporto',
    title: 'Ordini d’asporto sul sito del tuo locale, in arrivo',
    lead: "La pagina dell'asporto sarà una pagina del tuo sito. Le fasce di ritiro nasceranno dagli orari che hai già compilato, sull'ordine non tratterremo nulla e i contatti dei clienti resteranno nel tuo pannello. ⚠️ L'asporto online è in arrivo: apre insieme all'incasso online, e quando tocca al tuo locale lo dice il pannello.",
  },
  brief:
    "L'asporto online sarà un ritiro al locale, senza consegna a domicilio, e si pagherà al banco quando si prende la busta. È in arrivo e apre insieme al pagamento online. Le fasce di ritiro non saranno una seconda tabella da tenere allineata: verranno dagli orari di apertura, e la prima sarà sempre ad almeno venti minuti. Si ordinerà solo per la giornata in corso; gli ordini con giorni di anticipo restano una telefonata.",
  sections: [
    {
      id: 'asporto-cosa',
      title: 'Come funzionerà, quando aprirà',
      cards: [
        {
          emoji: '🚫',
          title: 'Nessuna quota sul valore dell’ordine',
          desc: 'Gli ordini passeranno dal tuo sito e non ne tratterremo una parte. Il nome del cliente resterà nel tuo pannello: la pagina è tua, non una vetrina in affitto.',
        },
        {
          emoji: '🕒',
          title: 'Le fasce nasceranno dai tuoi orari, non da una seconda tabella',
          desc: 'Gli orari di ritiro verranno da quelli di apertura, gli stessi che usano prenotazioni, contatti e directory pubblica. Niente potrà contraddirli.',
        },
        {
          emoji: '⏳',
          title: 'Venti minuti di preavviso, sempre',
          desc: 'La prima fascia proposta sarà sempre ad almeno venti minuti da adesso. È un margine fisso, non una promessa sui tempi di preparazione.',
        },
        {
          emoji: '🎚️',
          title: 'Quanti ordini per fascia lo deciderai tu',
          desc: "Sceglierai la durata delle fasce e quante buste accetta ciascuna. Una fascia piena si spegnerà da sola e il cliente ne prenderà una dopo. Se lasci il campo vuoto, non c'è limite.",
        },
        {
          emoji: '📋',
          title: 'La vetrina di oggi la deciderai ogni mattina',
          desc: "Il repertorio è quello che la cucina sa fare d'asporto, la vetrina è quello che vendi oggi. Ogni giorno partirà vuota, e con un tocco copierai l'ultima.",
        },
        {
          emoji: '📦',
          title: 'Gli ordini compariranno dove guardi già',
          desc: "I ritiri avranno una schermata loro, in tempo reale come ogni altro ordine. Chi ha un account riceverà un avviso quando segni l'ordine come pronto.",
        },
      ],
    },
    {
      id: 'asporto-passi',
      title: 'Dalla vetrina alla busta',
      sub: 'Il lavoro quotidiano sarà un tocco, non una configurazione.',
      steps: [
        {
          n: '01',
          title: 'Segnerai cosa puoi fare d’asporto',
          desc: 'Una volta sola, nel menu, i piatti che reggono il viaggio: è il tuo repertorio.',
        },
        {
          n: '02',
          title: 'Ogni mattina pubblicherai la vetrina',
          desc: "Sceglierai che cosa vendi oggi o copierai l'ultima vetrina. Finché non la pubblichi, la pagina lo dirà al cliente invece di farlo ordinare a vuoto.",
        },
        {
          n: '03',
          title: 'Le buste avranno la loro ora',
          desc: "Il cliente prenderà una fascia ancora libera, l'ordine comparirà fra i ritiri e lo segnerai pronto quando lo è.",
        },
      ],
    },
    {
      id: 'asporto-limiti',
      title: 'Cosa l’asporto non fa, oggi e dopo',
      cards: [
        {
          emoji: '⏳',
          title: 'È ancora in arrivo',
          desc: "Finché l'incasso online non apre per il tuo locale, la pagina pubblica non prende ordini e lo dice ai clienti. Ordini dal tavolo con il QR, prenotazioni e sito del locale sono attivi.",
        },
        {
          emoji: '🛵',
          title: 'Non è una consegna a domicilio',
          desc: 'Si ritira e basta. La consegna è una funzione a parte, in costruzione, affidata ai dipendenti del locale e ancora senza una data.',
        },
        {
          emoji: '💳',
          title: 'Non incassa in anticipo',
          desc: 'Nessun pagamento alla conferma e nessuna caparra: i soldi cambiano mano al ritiro.',
        },
        {
          emoji: '📆',
          title: 'Non prende ordini per i giorni prossimi',
          desc: 'Si ordina per la giornata in corso. La cena di gruppo e il pranzo di festa restano una telefonata.',
        },
      ],
    },
    {
      id: 'asporto-faq',
      title: 'Domande frequenti',
      titleLeft: true,
      questions: [
        {
          q: "Posso già ricevere ordini d'asporto dal sito?",
          a: "Solo quando l'incasso online apre per il tuo locale, anche se qualcosa risulta già configurato. I requisiti sono gli stessi: pagamenti e scontrino elettronico configurati. Non c'è ancora una data per tutti. Ordini dal tavolo e prenotazioni funzionano già.",
        },
        {
          q: 'Il cliente pagherà online quando ordina?',
          a: 'No, pagherà al ritiro. Niente incasso anticipato e niente commissione, quindi anche nessuna garanzia che la busta venga ritirata: per questo conta il numero di telefono che il cliente lascia.',
        },
        {
          q: 'Che cosa succede nei giorni di chiusura?',
          a: "Se hai compilato gli orari, nei giorni di chiusura la pagina mostrerà quando riapri al posto del menu, e non si potrà ordinare. Se non li hai mai compilati, non diamo per scontato che tu sia chiuso: gli orari sono sconosciuti, e viene offerta l'intera giornata.",
        },
        {
          q: 'Si potrà ordinare per domani o per il fine settimana?',
          a: 'No: gli ordini valgono per la giornata in corso. È un limite dichiarato.',
        },
        {
          q: 'Quale indirizzo darò ai clienti?',
          a: "La pagina dell'asporto starà sul sito del tuo locale, con un indirizzo suo da mettere nei profili social, sui volantini o in un QR sul banco. È una pagina del tuo dominio, non di un portale.",
        },
      ],
    },
  ],
  related:
    'Quando aprirà, le buste compariranno sul [monitor di cucina](/monitor-cucina-kds) e muoveranno il [magazzino](/magazzino-ristorante); la pagina vivrà nel [sito del locale](/sito-web-ristorante). Il quadro completo, con lo stato di ogni funzione, è in [tutte le funzioni](/funzioni).',
  closing: {
    title: 'Prepara il tuo canale d’ordine',
    text: "L'asporto apre insieme all'incasso online. Intanto puoi già preparare menu, orari e sito del locale.",
  },
  structuredData: {
    graph: [
      softwareApplication({
        name: 'Orvetta — Asporto online (in arrivo)',
        description:
          "Ordini d'asporto dal sito del locale: fasce di ritiro ricavate dagli orari di apertura, preavviso minimo di venti minuti, capienza per fascia, vetrina del giorno e nessuna quota sul valore dell'ordine. La funzione è in arrivo e oggi non è attiva.",
        featureList: [
          "Ordini d'asporto dal proprio sito (in arrivo)",
          'Fasce di ritiro dagli orari di apertura',
          'Preavviso minimo di 20 minuti',
          'Capienza configurabile per fascia',
          'Vetrina del giorno',
          'Nessuna quota sul valore dell’ordine',
        ],
      }),
      QUESTIONS,
    ],
  },
});
