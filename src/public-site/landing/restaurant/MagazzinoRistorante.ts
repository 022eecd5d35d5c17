/*
 * Defines the landing page about restaurant stock as one record that `landingPage` turns into the
 * default export when the module loads. Visible copy and search data travel together in it: hero,
 * brief and sections for the reader, and a graph that joins the result of `softwareApplication`
 * with the shared `QUESTIONS`. The feature list in that graph is typed by hand, so it doesn't
 * follow the cards when they change. Much of the text states conditions and limits of the stock
 * functions, and those statements recur across the brief, the cards and the answers.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import magazzino from '../pictures/magazzino.webp';
import scaffale from '../pictures/scaffale.webp';
import { softwareApplication } from '../../seo/structuredData';

/**
 * Two folders are named in `describes` because the copy covers both the stock pages and the staff
 * app, with its barcode reading and offline queue. Three rules recur and must change together:
 * deduction from orders has to be switched on (brief, first card, third step); the low-stock email
 * goes out once until the level rises again (brief and alert card); a sold-out article goes below
 * zero and the dish still leaves (brief and last limit). By that rule, 2 portions in stock and 3
 * ordered leave -1. Totem and takeaway are in the future tense in the first card and in one
 * answer.
 */
export default landingPage({
  path: '/magazzino-ristorante',
  describes: ['src/backoffice/inventory', 'src/mobile/backoffice'],
  hero: {
    eyebrow: 'Magazzino',
    title: 'Il magazzino del ristorante che si aggiorna mentre lavori',
    lead: "Contare le scorte non è il problema: è che il conteggio invecchia durante il servizio. Qui la giacenza scende quando confermi la comanda, l'avviso di scorta minima arriva per email prima che il prodotto finisca e la lista del riordino nasce già divisa per fornitore. L'inventario resta, ma non è più l'unico momento in cui sai che cosa hai in casa.",
    ctaLabel: 'Attiva il tuo magazzino',
    pictures: {
      desk: magazzino,
      phone: scaffale,
      alt: 'Gli articoli del magazzino sul computer, e sul telefono quelli sotto scorta',
    },
  },
  brief:
    "Il magazzino è l'elenco dei tuoi articoli con la loro giacenza, e una giacenza invecchia a ogni servizio. Se colleghi gli ingredienti ai piatti e attivi lo scarico dagli ordini, scende a ogni comanda confermata. L'email di scorta minima parte una volta sola, finché il livello non risale. Un articolo esaurito va sotto zero e il piatto esce lo stesso: un numero sbagliato non deve fermare il servizio.",
  sections: [
    {
      id: 'magazzino-cosa',
      title: 'Che cosa fa il magazzino, in pratica',
      cards: [
        {
          emoji: '📉',
          title: 'Scorte che scendono da sole',
          desc: "Confermi un ordine e gli ingredienti dei suoi piatti escono dal magazzino, senza che nessuno scriva nulla. Vale per tavoli, all you can eat e spiaggia, e varrà per totem e asporto quando apriranno. Se annulli l'ordine, la merce rientra. Lo scarico dagli ordini lo attivi tu: finché è spento, contano solo i carichi e le rettifiche che registri a mano.",
        },
        {
          emoji: '🗄️',
          title: 'Dove sta la merce, non solo quanta',
          desc: 'Ogni articolo ha la sua area e la sua posizione: ripiano e altezza dello scaffale, temperatura della cella. Le scadenze hanno un segnale che si accende prima che il prodotto sia da buttare.',
        },
        {
          emoji: '🔔',
          title: 'Scorta minima con avviso',
          desc: "Sotto la soglia parte un'email, e una sola, finché la scorta non risale. Nel pannello l'articolo entra da solo nella lista del riordino.",
        },
        {
          emoji: '🛒',
          title: 'Riordino diviso per fornitore',
          desc: 'La lista della spesa è già divisa per chi consegna, con i contatti di ogni fornitore a un clic.',
        },
        {
          emoji: '📷',
          title: 'Codice a barre letto dal telefono',
          desc: "Ogni articolo può avere un codice a barre, unico nel locale. Chi carica la merce lo inquadra con l'app del personale e si apre l'articolo giusto. Dove non c'è una fotocamera, il pulsante non compare.",
        },
        {
          emoji: '📊',
          title: 'Consumi, sprechi e giorni di scorta',
          desc: 'Tre report: quanto è uscito, quanto hai buttato e per quanti giorni basta quello che hai. Articoli e movimenti si esportano in CSV.',
        },
      ],
    },
    {
      id: 'magazzino-passi',
      title: 'Come si mette in piedi',
      sub: 'Il primo giorno non devi caricare tutto.',
      steps: [
        {
          n: '01',
          title: 'Gli articoli che contano',
          desc: 'Unità di misura, giacenza iniziale, costo e scorta minima. Comincia da quelli che costano di più e da quelli che finiscono sempre.',
        },
        {
          n: '02',
          title: 'Dove stanno e chi li porta',
          desc: 'Aree e scaffali per trovarli, fornitori e contatti per riordinarli. Da qui in poi la lista della spesa la scrive il software, divisa per fornitore.',
        },
        {
          n: '03',
          title: 'La distinta base dei piatti',
          desc: "Collega gli ingredienti ai piatti e attiva lo scarico dagli ordini. L'AI può proporti le quantità partendo dalle ricette che hai già scritto.",
        },
      ],
    },
    {
      id: 'magazzino-limiti',
      title: 'Cosa il magazzino non fa',
      cards: [
        {
          emoji: '📞',
          title: 'Non ordina al posto tuo',
          desc: 'Prepara la lista per fornitore, con i contatti. Non è collegato ai portali dei grossisti.',
        },
        {
          emoji: '📒',
          title: 'Non è contabilità di magazzino',
          desc: 'Registra movimenti, costi e sprechi e ne ricava consumi e giorni di scorta. Valorizzazione e registri fiscali restano al commercialista.',
        },
        {
          emoji: '⚖️',
          title: 'Non pesa nulla da solo',
          desc: 'Niente bilance né lettori fissi: i codici li legge il telefono, le quantità le scrivi o le rettifichi tu. Non gestisce i lotti: la scadenza è una per articolo.',
        },
        {
          emoji: '🍽️',
          title: 'Non blocca mai un ordine',
          desc: 'Se un articolo è esaurito il piatto esce lo stesso e la giacenza va sotto zero.',
        },
      ],
    },
    {
      id: 'magazzino-faq',
      title: 'Domande frequenti',
      titleLeft: true,
      questions: [
        {
          q: 'Devo inserire tutti gli articoli a mano prima di cominciare?',
          a: "Quelli che vuoi seguire sì, ma non tutto il magazzino il primo giorno. Molti partono dai dieci o quindici prodotti più cari o che finiscono più in fretta. La distinta base te la può proporre l'AI, dalle ricette che hai già.",
        },
        {
          q: 'Le scorte scendono anche per gli ordini presi a voce dal cameriere?',
          a: "Sì: conta la conferma dell'ordine, non come è stato preso. Passano tutti da lì: comande dal telefono del cameriere, ordini con il QR del tavolo, all you can eat e ombrelloni. Totem e asporto si aggiungeranno quando apriranno.",
        },
        {
          q: 'E se un carico era sbagliato?',
          a: 'Lo correggi con una rettifica, in cui scrivi la giacenza giusta invece della differenza. Lo storico dei movimenti resta completo: non si cancella nulla, e i report mostrano quello che è successo, correzione compresa.',
        },
        {
          q: 'Funziona anche in cantina, dove il telefono non prende?',
          a: "L'app del personale mette in coda ciò che si può ripetere senza cambiare il risultato e lo invia quando torna la linea. Una comanda nuova non la mette in coda, perché ripeterla farebbe uscire due volte il cibo: ti dice che non è partita.",
        },
        {
          q: 'Chi può usare il magazzino?',
          a: "Chi decidi tu: l'accesso al magazzino è un permesso a sé. Chi ordina la merce può averlo senza vedere incassi e statistiche.",
        },
      ],
    },
  ],
  related:
    'Il magazzino lavora con il [food cost](/food-cost-ristorante), che usa i suoi prezzi, e con le [comande digitali](/comande-digitali), che lo mettono in moto. È una delle aree del [gestionale per ristoranti](/gestionale-ristorante); il resto è in [tutte le funzioni](/funzioni).',
  closing: {
    title: 'Smetti di scoprire alle otto di sera che manca qualcosa',
    text: 'Il magazzino si attiva quando serve, non prima.',
  },
  structuredData: {
    graph: [
      softwareApplication({
        name: 'Orvetta — Magazzino ristorante',
        description:
          'Magazzino per ristoranti con giacenze aggiornate dagli ordini confermati, aree e scaffali, fornitori, scorta minima, riordino, sprechi e codici a barre.',
        featureList: [
          'Giacenze in tempo reale',
          "Scarico automatico alla conferma dell'ordine",
          'Aree, scaffali e scadenze',
          'Fornitori e riordino',
          'Avviso di scorta minima',
          'Codice a barre dal telefono',
          'Report di consumi, sprechi e giorni di scorta',
        ],
      }),
      QUESTIONS,
    ],
  },
});
