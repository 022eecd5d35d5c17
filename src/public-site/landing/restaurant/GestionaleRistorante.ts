/*
 * Introduces the restaurant management system as a whole and links out to the pages on its
 * individual areas, exporting the page landingPage builds from one literal. After a definition in
 * prose come six area cards, a comparison table, the limits and the questions. Structured data
 * goes in as a record holding one softwareApplication result, where the pages that list QUESTIONS
 * pass a graph array; this page therefore has no QUESTIONS import. The hero uses ordini for desk
 * and comanda for phone, and the one alt text describes both images in that order, so swapping a
 * picture means rewriting its half of the sentence.
 */
import { landingPage } from '../LandingPage';
import comanda from '../pictures/comanda.webp';
import ordini from '../pictures/ordini.webp';
import { softwareApplication } from '../../seo/structuredData';

export default landingPage({
  path: '/gestionale-ristorante',
  describes: ['src/service', 'src/menu', 'src/backoffice', 'src/venue/team'],
  hero: {
    eyebrow: 'Gestionale ristorante',
    title: 'Il gestionale per ristoranti in cui ogni dato si scrive una volta',
    lead: "Sala, cucina, magazzino, personale, cassa e menu digitale stanno in un pannello solo, sul tablet che hai già. Un ordine scritto dal cameriere, o dal telefono dell'ospite, arriva in cucina, muove le scorte e finisce nel conto senza che nessuno lo ricopi.",
    ctaLabel: 'Prova il gestionale',
    pictures: {
      desk: ordini,
      phone: comanda,
      alt: 'Gli ordini aperti sul computer del locale e la comanda di un tavolo sul telefono del cameriere',
    },
  },
  brief:
    "Un gestionale per ristoranti tiene insieme ciò che il locale fa ogni giorno: comande, cucina, magazzino, personale, cassa e menu. Qui l'ordine nasce una volta, dal telefono del cameriere o da quello del cliente, e attraversa cucina, magazzino e statistiche. Le ricette legano gli ingredienti ai piatti, quindi il costo della materia prima si legge subito. Se attivi lo scarico dagli ordini, ogni piatto venduto fa scendere le scorte.",
  sections: [
    {
      id: 'gr-cosa-e',
      title: "Che cos'è, in pratica",
      prose: [
        'In un ristorante lo stesso dato si produce molte volte al giorno: sul blocchetto, a voce, battuto in cassa, ricostruito a fine mese. **Un gestionale serve a scriverlo una volta sola.**',
        'Si giudica da una cosa semplice: **quante volte costringe le persone a uscirne.** Se sala, cucina e cassa usano tre strumenti, a far tornare i conti resta chi lavora.',
      ],
    },
    {
      id: 'gr-aree',
      title: 'Le sei aree',
      sub: 'Si accendono quando servono: nessun locale le usa tutte dal primo giorno.',
      cards: [
        {
          emoji: '🍽️',
          title: 'Sala e comande',
          desc: 'I tavoli con il loro stato e da quanto tempo sono occupati. La comanda va dal telefono alla cucina, e chi aspetta da troppo si vede.',
        },
        {
          emoji: '👨\u200D🍳',
          title: 'Monitor di cucina',
          desc: 'Uno schermo scuro, in ordine di arrivo, diviso per postazione. Quando una portata è pronta, la sala lo vede.',
        },
        {
          emoji: '📦',
          title: 'Magazzino e food cost',
          desc: 'Le giacenze per articolo, i carichi dalle bolle, gli sprechi con il loro motivo. Di ogni piatto sai costo e margine.',
        },
        {
          emoji: '🔑',
          title: 'Personale e ruoli',
          desc: "Un accesso a testa, e ognuno vede solo ciò che gli serve. Il personale ha l'app sul telefono, gli ospiti non scaricano mai niente.",
        },
        {
          emoji: '📊',
          title: 'I numeri del locale',
          desc: 'Incasso del giorno, scontrino medio, piatti più venduti, ore di punta e confronto fra periodi. Ordini e prenotazioni si esportano in CSV.',
        },
        {
          emoji: '🌐',
          title: 'Il locale visto da fuori',
          desc: "Menu con QR, sito con orari e contatti, prenotazioni, eventi e tessera fedeltà usano gli stessi dati. Un prezzo cambiato in cucina cambia nel menu che l'ospite sta leggendo.",
        },
      ],
    },
    {
      id: 'gr-confronto',
      title: 'Un gestionale o cinque strumenti',
      prose: [
        "Cinque strumenti separati possono essere ottimi, uno per uno. Il lavoro nasce in mezzo, dove lo stesso dato deve passare dall'uno all'altro.",
      ],
      table: {
        caption: 'Lo stesso dato, con strumenti separati e con un solo gestionale',
        columns: ['Il dato', 'Con strumenti separati', 'Con un solo gestionale'],
        rows: [
          [
            'Il prezzo di un piatto',
            'Cambiato su menu, cassa e sito, e da una parte dimenticato',
            'Cambiato una volta, valido ovunque',
          ],
          [
            "L'ordine del tavolo",
            'Sul blocchetto, a voce, poi ribattuto in cassa',
            'Nasce una volta e arriva da solo in cucina e nel conto',
          ],
          [
            'Le scorte',
            "A occhio, o il lunedì, con l'inventario a fine mese",
            'Scalate dalla ricetta a ogni piatto venduto',
          ],
          [
            'Il costo della materia prima',
            'Dal commercialista, mesi dopo, come totale',
            'Piatto per piatto, prima di decidere il prezzo',
          ],
          [
            'Chi vede che cosa',
            'Una password che conoscono tutti',
            'Un accesso a testa, con i permessi del ruolo',
          ],
        ],
      },
    },
    {
      id: 'gr-cosa-non-fa',
      title: 'Che cosa oggi non fa',
      prose: [
        "Non è un programma di contabilità: niente registri IVA e niente dichiarazioni, ma un CSV pulito per il commercialista. Non organizza consegne con i rider: la consegna è in costruzione, e l'asporto online con ritiro è in arrivo. Non vende apparecchi: nessuna cassa, nessun contratto di manutenzione, nessun tecnico. Che cosa cambia lo spiega [senza registratore di cassa](/senza-registratore-di-cassa).",
        '**Non incassa online e non emette il documento commerciale elettronico**: tutti e due sono in arrivo. I conti si chiudono con gli strumenti di cassa che usi già.',
      ],
    },
    {
      id: 'gr-faq',
      title: 'Domande frequenti',
      titleLeft: true,
      questions: [
        {
          q: "Che differenza c'è fra un gestionale e un menu digitale?",
          a: "Il menu digitale è la porta da cui entra l'ospite. Il gestionale è tutto ciò che succede dopo che ha ordinato.",
        },
        {
          q: 'Devo comprare un apparecchio?',
          a: 'No, funziona nel browser. Servono una connessione e, se vuoi i biglietti di carta, una stampante qualsiasi. La cassa non richiede un registratore, ma oggi non emette documenti fiscali: chi ha un registratore telematico continua a usarlo.',
        },
        {
          q: 'Posso cominciare da una cosa sola?',
          a: 'Sì, quasi tutti fanno così: prima il menu con il QR, poi le prenotazioni, gli ordini dal tavolo e la cassa. Ciò che hai inserito non si inserisce di nuovo.',
        },
        {
          q: 'Va bene anche per bar e pizzerie?',
          a: 'Sì. Il programma è lo stesso, configurato in modo diverso.',
        },
        {
          q: 'Quanto ci vuole per partire?',
          a: 'Un pomeriggio. Il menu arriva da una foto o da un PDF; orari, tavoli e ruoli si impostano una volta.',
        },
        {
          q: 'I dati del locale di chi sono?',
          a: 'Tuoi: clienti, ordini, ricette e fedeltà appartengono al locale, e li esporti quando vuoi. Le carte di pagamento degli ospiti non le conserviamo.',
        },
      ],
    },
  ],
  related:
    'Ogni area ha la sua pagina: [menu digitale](/menu-digitale), [prenotazioni](/prenotazioni-ristorante), [comande digitali](/comande-digitali), [monitor di cucina](/monitor-cucina-kds), [magazzino](/magazzino-ristorante) e [food cost](/food-cost-ristorante). Per la parte dei soldi ci sono [cassa](/cassa-ristorante), [scontrino elettronico](/scontrino-elettronico-ristorante), [senza registratore di cassa](/senza-registratore-di-cassa) e [collegamento POS e registratore](/collegamento-pos-registratore-telematico).',
  closing: {
    title: 'Provalo sul menu che hai già',
    text: 'Fotografa il menu di carta, guarda il locale prendere forma e decidi dopo.',
  },
  structuredData: {
    record: softwareApplication({
      name: 'Orvetta — Gestionale ristorante',
      description:
        'Gestionale per ristoranti con comande, monitor di cucina, magazzino con food cost, conto del tavolo, ruoli del personale, menu digitale e prenotazioni.',
      featureList: [
        'Sala e comande dal telefono',
        'Monitor di cucina per postazione',
        'Magazzino, ricette e food cost per piatto',
        'Conto del tavolo e riepilogo di giornata',
        'Ruoli e permessi del personale',
        'Menu digitale con QR e prenotazioni',
      ],
    }),
  },
});
