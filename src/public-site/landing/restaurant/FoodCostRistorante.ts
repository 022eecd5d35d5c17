/*
 * Presents food cost as a figure worked out from a dish's ingredients, passing the whole page to
 * landingPage as one object and exporting what comes back. Two imported screenshots fill the hero,
 * one for desk and one for phone, and share a single alt text that has to suit both. The sections
 * go from what the calculation tells the owner, through three setup steps, to its limits and the
 * questions. Structured data is a graph of two entries: the result of softwareApplication, called
 * while the object is being built, and the shared QUESTIONS value.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import ricette from '../pictures/ricette.webp';
import ricetteTelefono from '../pictures/ricette-telefono.webp';
import { softwareApplication } from '../../seo/structuredData';

/**
 * The formula the copy commits to is quantity times cost, summed over the ingredients, then
 * divided by the selling price. With 0.2 kg at 10 euros and 0.1 kg at 5 euros the dish costs 2.50,
 * and sold at 12.50 its food cost is 20 percent. Waste has to be inside the quantity: at eight
 * hundred grams usable per kilo, a 160 g portion is entered as 200 g. Hiding a finished dish is
 * optional, which the card, the answer and the feature list all say, so keep the three aligned.
 * The single-level recipe rule is likewise in both the brief and the limits.
 */
export default landingPage({
  path: '/food-cost-ristorante',
  describes: ['src/backoffice/inventory', 'src/backoffice/recipes', 'src/backoffice/statistics'],
  hero: {
    eyebrow: 'Food cost',
    title: 'Food cost calcolato sugli ingredienti veri, non a memoria',
    lead: 'Quasi tutti i ristoratori conoscono il proprio food cost a spanne, e basta un fornitore che ritocca un prezzo perché un piatto smetta di rendere. Qui il costo esce dalla distinta base e si ricalcola da solo quando cambia il prezzo di acquisto.',
    ctaLabel: 'Prova il calcolo del food cost',
    pictures: {
      desk: ricette,
      phone: ricetteTelefono,
      alt: 'Le ricette del ristorante, ognuna con tempi e porzioni',
    },
  },
  brief:
    'Il food cost di un piatto è quanto costano i suoi ingredienti, nella quantità che va in una porzione, rispetto al prezzo di vendita. Si ricalcola quando un fornitore cambia un prezzo. Accanto trovi quante porzioni puoi ancora fare e quale ingrediente le ferma per primo. La distinta base ha un solo livello: un fondo o una salsa si scompongono nei loro ingredienti, oppure si caricano come un articolo a sé.',
  sections: [
    {
      id: 'foodcost-cosa',
      title: 'Cosa ti dice, oltre al costo',
      cards: [
        {
          emoji: '🧾',
          title: 'La distinta, piatto per piatto',
          desc: 'Ogni piatto ha i suoi articoli di magazzino, con la quantità vera di una porzione.',
        },
        {
          emoji: '🔁',
          title: 'Cambia il fornitore, cambia il costo',
          desc: "Registri il nuovo prezzo di acquisto e ogni piatto che usa quell'ingrediente si ricalcola.",
        },
        {
          emoji: '🍽️',
          title: 'Quante porzioni restano',
          desc: "Con la merce che hai in casa adesso, non con quella dell'ultimo inventario.",
        },
        {
          emoji: '🚧',
          title: 'Chi ferma il piatto per primo',
          desc: "L'ingrediente che finisce prima degli altri, così sai che cosa ordinare.",
        },
        {
          emoji: '🛑',
          title: 'Il piatto finito esce dal menu',
          desc: "Se lo attivi, un piatto senza più ingredienti smette di essere ordinabile e ti arriva un'email. All'inizio è spento.",
        },
        {
          emoji: '📈',
          title: 'Margine e menu engineering',
          desc: 'La matrice popolarità × margine mette ogni piatto al suo posto: da spingere, da rivedere, da togliere.',
        },
      ],
    },
    {
      id: 'foodcost-passi',
      title: 'Dal piatto al margine, in tre passi',
      sub: 'Il primo è l’unico che richiede un po’ di lavoro.',
      steps: [
        {
          n: '01',
          title: 'Collega gli ingredienti al piatto',
          desc: "Scegli gli articoli e la quantità per porzione. Se hai già le ricette nel pannello, l'AI propone la distinta e tu la correggi.",
        },
        {
          n: '02',
          title: 'Guarda il costo accanto al prezzo',
          desc: 'Costo, prezzo e margine stanno sulla stessa riga, con le porzioni possibili. In «Piatti» leggi quale ingrediente le limita.',
        },
        {
          n: '03',
          title: 'Decidi che cosa cambiare',
          desc: 'Alzare un prezzo, ridurre una porzione, spostare un piatto in alto nel menu: la matrice dice quale mossa serve a ciascuno.',
        },
      ],
    },
    {
      id: 'foodcost-limiti',
      title: 'Cosa il food cost non fa',
      cards: [
        {
          emoji: '🧊',
          title: 'Non indovina gli scarti di lavorazione',
          desc: 'La resa va nella quantità: se di un chilo ne usi otto etti, la distinta lo deve sapere.',
        },
        {
          emoji: '💶',
          title: 'Non è un conto economico',
          desc: 'Personale, affitto ed energia stanno nel registro delle spese e nella stima economica.',
        },
        {
          emoji: '🏷️',
          title: 'Non decide i prezzi',
          desc: 'Nessun ricarico automatico: vedi il margine, il prezzo lo scrivi tu.',
        },
        {
          emoji: '🥣',
          title: 'Non conosce i semilavorati',
          desc: 'La distinta ha un livello solo: una preparazione di base è un articolo, oppure i suoi ingredienti.',
        },
      ],
    },
    {
      id: 'foodcost-faq',
      title: 'Domande frequenti',
      titleLeft: true,
      questions: [
        {
          q: 'Come si calcola il food cost di un piatto?',
          a: 'Si moltiplica la quantità di ogni ingrediente per il suo costo, si somma e si divide per il prezzo di vendita. Qui la somma si fa da sola, dai prezzi che hai registrato in magazzino.',
        },
        {
          q: 'Devo scrivere subito la distinta di tutti i piatti?',
          a: 'No. Comincia dai dieci che vendi di più: sono quelli su cui un errore costa davvero. Gli altri restano in vendita anche senza.',
        },
        {
          q: 'Le porzioni possibili contano gli ordini già presi?',
          a: 'Sì, se lo scarico dagli ordini è attivo: la giacenza scende quando confermi un ordine.',
        },
        {
          q: 'Un piatto esaurito sparisce da solo dal menu?',
          a: "Solo se lo hai scelto, ingrediente per ingrediente, e in quel caso ricevi un'email. ⚠️ Quando la merce torna, il piatto non si riaccende da solo: lo rimetti tu.",
        },
        {
          q: 'Serve il modulo magazzino?',
          a: 'Sì: costi e giacenze vengono da lì.',
        },
      ],
    },
  ],
  related:
    'I costi vengono dal [magazzino](/magazzino-ristorante) e le porzioni si muovono con le [comande](/comande-digitali). È una parte del [gestionale per ristoranti](/gestionale-ristorante); il resto è in [tutte le funzioni](/funzioni).',
  closing: { title: 'Scopri quali piatti ti stanno rendendo davvero' },
  structuredData: {
    graph: [
      softwareApplication({
        name: 'Orvetta — Food cost',
        description:
          'Food cost per ristoranti dalla distinta base: costo del piatto dagli ingredienti veri, porzioni ancora possibili, ingrediente che le limita e margine.',
        featureList: [
          'Distinta base dal piatto agli articoli di magazzino',
          'Costo del piatto ricalcolato quando cambiano i prezzi',
          'Porzioni ancora possibili',
          'Ingrediente limitante',
          'Piatto esaurito non più ordinabile (facoltativo)',
          'Matrice popolarità × margine',
        ],
      }),
      QUESTIONS,
    ],
  },
});
