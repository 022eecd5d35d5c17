/*
 * Builds the Italian page that explains how a restaurant's own ordering channel and the delivery
 * platforms fit together, and which parts work today. The same statuses run through the whole
 * record: the hero gives them in one line, the table sets them out one by one, and the prose and
 * answers explain what they mean for the restaurant. The texts are fixed except for the card fee,
 * which is imported from the payment code so that the page quotes the value defined there.
 * landingPage receives the finished record, with breadcrumbs as its only structured data.
 */
import { PLATFORM_FEE } from '../../../cassa/online/cardFees';
import { landingPage } from '../LandingPage';
import { breadcrumbs } from '../../seo/structuredData';

/**
 * Used for the page itself and for its breadcrumbs, which must name the same address. Changing it
 * also means changing the entry in ROUTE_META and the link in the related text of the page about
 * free digital menus, where the address is typed out.
 */
const PATH = '/alternative/ordini-senza-commissione';

/**
 * A feature that opens must be updated in several texts. Takeaway, for example, is 'in arrivo' in
 * the trustline, in brief, in its table row and in the third paragraph of 'cosa-non-facciamo'.
 * Some subtitles count what follows and need the same care: four statuses in the table, three
 * paragraphs on what isn't done, six answers. The seven rows use exactly those four statuses:
 * three active, two coming, one under construction and one later. The answer about costs is a
 * template string because it inserts PLATFORM_FEE. The graph has no QUESTIONS entry, so the six
 * answers appear on the page but not in the structured data.
 */
export default landingPage({
  path: PATH,
  describes: ['src/ordering', 'src/reservations', 'src/cassa/online'],
  hero: {
    eyebrow: 'Ordini diretti',
    title: "Il tuo canale d'ordine prima, le piattaforme di consegna dopo: non devi scegliere",
    lead: 'Il canale del locale e le piattaforme di consegna non si fanno concorrenza: il primo serve chi ti conosce già, le seconde ti portano chi non ti conosce. Per questo viene prima il tuo canale, con la consegna fatta dai tuoi dipendenti, e dopo il collegamento alle piattaforme.',
    ctaLabel: "Attiva il tuo canale d'ordine",
    trustline:
      'Ordini dal tavolo e prenotazioni oggi · pagamento online e asporto in arrivo · consegna in costruzione',
  },
  brief:
    "Orvetta costruisce prima il canale d'ordine del locale e poi il collegamento alle piattaforme che già usa, senza chiederti di lasciarne nessuna. Oggi sono attivi gli ordini dal tavolo con il QR, le prenotazioni e il sito, e sugli ordini del tuo canale non tratteniamo nulla. Pagamento online e asporto sono in arrivo. La consegna a domicilio è in costruzione e la faranno i dipendenti del locale; le integrazioni vengono dopo, senza una data.",
  sections: [
    {
      id: 'ordine-delle-cose',
      title: 'Prima il canale del locale, poi il collegamento agli altri',
      sub: "Non è una gara: sono due compiti diversi, da fare nell'ordine giusto.",
      prose: [
        "Una piattaforma di consegna e il tuo canale rispondono a domande diverse. Da una parte c'è uno sconosciuto che cerca qualcosa da mangiare, dall'altra un cliente abituale che sa già da chi ordinare.",
        '**Prima il canale proprio**: sito, menu, ordini dal tavolo e prenotazioni, che funzionano oggi. **Poi la consegna**, in costruzione: la faranno i dipendenti del locale, con gli ordini nel pannello di sempre. **Solo dopo le integrazioni**, cioè il collegamento alle piattaforme che già usi, perché anche quegli ordini arrivino nello stesso posto.',
        'La regola è una: sugli ordini del tuo canale non tratteniamo nulla, e contatti, storico e consensi degli ospiti restano nel tuo pannello.',
      ],
    },
    {
      id: 'tabella',
      title: "Che cosa c'è oggi e che cosa arriva, voce per voce",
      sub: 'Quattro stati e nessuna data: attivo, in arrivo, in costruzione, dopo.',
      table: {
        caption:
          "Lo stato dei canali d'ordine di Orvetta: che cosa funziona oggi, che cosa arriva presto, che cosa è in costruzione e che cosa viene dopo. Non è annunciata nessuna data.",
        columns: ['', 'Stato', 'Che cosa significa'],
        rows: [
          [
            'Ordini dal tavolo con il QR',
            'Attivo',
            "L'ospite ordina dal telefono, l'ordine arriva nel pannello e il conto si chiude in cassa. Nessuna quota sull'ordine",
          ],
          [
            'Prenotazioni del tavolo',
            'Attivo',
            'Il modulo sta sul sito del locale e la richiesta arriva nel pannello, senza servizi esterni',
          ],
          [
            'Sito del locale e ricerca pubblica',
            'Attivo',
            'Un sito che i motori di ricerca leggono, con il menu e, se vuoi, il tuo dominio. Se lo scegli, il locale compare nella ricerca pubblica',
          ],
          ['Incasso online e scontrino', 'In arrivo', 'Oggi il locale incassa con gli strumenti che ha già'],
          ['Asporto online', 'In arrivo', 'Apre insieme al pagamento online'],
          [
            'Consegna a domicilio',
            'In costruzione',
            "Consegneranno i dipendenti del locale; non c'è una data",
          ],
          [
            'Integrazioni con le piattaforme di consegna',
            'Dopo',
            'Vengono dopo la consegna del locale. Oggi non esistono, e gli ordini di quei canali restano dove sono',
          ],
        ],
      },
    },
    {
      id: 'cosa-non-facciamo',
      title: 'Cosa non facciamo oggi, e dove le piattaforme sono più forti',
      sub: 'Tre cose, scritte perché sono loro a dire se questa pagina ti è servita.',
      prose: [
        '**Oggi non consegniamo a domicilio.** La consegna è in costruzione e la faranno i dipendenti del locale, non una nostra rete di corrieri. Se ti serve adesso, le piattaforme restano il posto giusto.',
        '**Non creiamo la domanda.** Una piattaforma ti mette davanti a chi non ti stava cercando. Il tuo sito si trova nei motori di ricerca e il locale può comparire nella ricerca pubblica, ma un canale proprio da solo non crea clienti nuovi.',
        "**L'incasso online è in arrivo, e le integrazioni non ci sono.** Pagamento, ricevuta e asporto sono in arrivo; le integrazioni vengono dopo la consegna. Intanto ciò che arriva da un altro canale si gestisce in quel canale.",
      ],
    },
    {
      id: 'nel-frattempo',
      title: 'Che cosa fare nel frattempo',
      sub: 'Il lavoro utile di oggi non toglie niente a nessuno.',
      steps: [
        {
          n: '01',
          title: 'Apri il tuo canale',
          desc: 'Fotografa il menu, stampa il QR dei tavoli e apri il sito del locale: sono le cose che funzionano oggi.',
        },
        {
          n: '02',
          title: 'Porta lì chi ti conosce già',
          desc: 'Il QR sul tavolo, il volantino, il profilo social e il sito: gli abituali partono da lì.',
        },
        {
          n: '03',
          title: 'Tieni le piattaforme che usi',
          desc: "Non c'è niente da disdire. Quando apriranno la consegna e poi le integrazioni, lo scriveremo qui.",
        },
      ],
    },
    {
      id: 'faq',
      title: 'Domande frequenti',
      sub: 'Sei risposte brevi, con lo stato di ogni cosa.',
      questions: [
        {
          q: 'Devo lasciare le piattaforme di consegna?',
          a: 'No: ti portano ospiti che non ti conoscono. Quando ci saranno le integrazioni, i loro ordini potranno arrivare nello stesso pannello.',
        },
        {
          q: 'Quanto mi costa un ordine dal mio canale?',
          a: `Da parte nostra nulla. Su un conto chiuso in cassa non c'è nessuna trattenuta. Con il pagamento online, che è in arrivo, la carta costa ${PLATFORM_FEE} dell'importo più la commissione di Stripe.`,
        },
        {
          q: 'Chi consegnerà?',
          a: "I dipendenti del locale. La consegna è in costruzione: non c'è una rete di corrieri e non c'è una data.",
        },
        {
          q: 'Quando arrivano le integrazioni?',
          a: 'Dopo la consegna del locale, senza una data. Fino ad allora quegli ordini restano sui loro canali.',
        },
        {
          q: 'Di chi sono i dati degli ospiti?',
          a: 'Del locale: nome, telefono, storico e consensi restano nel suo pannello e si possono esportare.',
        },
        {
          q: 'E lo scontrino?',
          a: 'È in arrivo insieme al pagamento online. Oggi il documento fiscale lo emette lo strumento che usi già. Poi nascerà dal pagamento, e chi ha la partita IVA potrà chiedere la fattura.',
        },
      ],
    },
  ],
  related:
    'Vedi anche: [ordini dal tavolo con il QR](/ordini-dal-tavolo) · [prenotazioni del ristorante](/prenotazioni-ristorante) · [quando basta un menu digitale gratuito](/alternative/menu-digitale-gratis) · [domande frequenti](/faq)',
  closing: {
    title: "Apri il tuo canale d'ordine",
    text: 'Menu, QR dei tavoli, prenotazioni e sito del locale, senza che nessuno trattenga una quota degli ordini.',
  },
  structuredData: { graph: [breadcrumbs(PATH, 'Ordini diretti e integrazioni')] },
});
