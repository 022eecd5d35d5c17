/*
 * Produces the landing page about importing a menu from a photo or PDF, as one record passed to
 * `landingPage` at module load and exported as the default. The four-step procedure exists twice:
 * as visible `steps` in the first section, and as the argument of `howTo`, whose result goes into
 * the structured data graph before `QUESTIONS`. Nothing derives one from the other, so the two
 * versions are kept aligned by hand. The hero carries text alone, with no pictures and no label of
 * its own for the call to action.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import { howTo } from '../../seo/structuredData';

/**
 * The visible steps use `n`, `title` and `desc`, while `howTo` takes `name` and `text`, so entries
 * can't be copied across unchanged. The wording differs too: visible step 3 is the AI recognising
 * the dishes and step 4 the menu being online, where `howTo` has checking as 3 and publishing as
 * 4. Adding a fifth step means editing both lists and also the `howTo` description, which says
 * "quattro passi". The limit on allergens, that those absent from the printed menu are added by
 * the owner, stands in the brief and in the allergen card, and both must agree.
 */
export default landingPage({
  path: '/importazione-menu-da-foto',
  describes: ['src/menu/import'],
  hero: {
    eyebrow: 'Importazione AI',
    title: 'Importa il menu da una foto, senza ricopiare un piatto',
    lead: "Fotografa la carta o carica il suo PDF: l'AI ne ricava piatti, prezzi, categorie e allergeni, già in ordine. Tu controlli e pubblichi.",
  },
  brief:
    "Da un'immagine o da un PDF l'AI ricava piatti, prezzi, categorie e allergeni, già ordinati. Legge solo ciò che è scritto: gli allergeni che la carta non riporta li aggiungi tu. Ogni voce si può correggere, prima e dopo la pubblicazione.",
  sections: [
    {
      id: 'seo-import-how',
      title: "Come funziona l'importazione",
      steps: [
        {
          n: '1',
          title: 'Fotografa il menu',
          desc: "Vanno bene anche un PDF, una scansione o una foto un po' mossa.",
        },
        {
          n: '2',
          title: 'Caricalo nel pannello',
          desc: 'Nella sezione per importare il menu, dal computer o dal telefono.',
        },
        {
          n: '3',
          title: "L'AI riconosce le voci",
          desc: 'Le vedi tutte prima di salvare, e ciascuna si corregge.',
        },
        {
          n: '4',
          title: 'Il menu è online',
          desc: 'Gli ospiti lo aprono dal QR del tavolo.',
        },
      ],
    },
    {
      id: 'seo-import-benefits',
      title: 'Che cosa ti risparmia',
      cards: [
        {
          emoji: '⏱️',
          title: 'Minuti al posto di ore',
          desc: 'Un menu tipico ha fra 40 e 60 voci: ricopiarle a mano occupa una serata.',
        },
        {
          emoji: '⚠️',
          title: 'Gli allergeni compresi',
          desc: 'Quelli dichiarati sulla carta si compilano. Quelli che mancano li controlli e li aggiungi prima di pubblicare.',
        },
        {
          emoji: '🗂️',
          title: 'Le categorie in ordine',
          desc: "Antipasti, primi e dolci nascono dall'impaginazione del tuo menu.",
        },
        {
          emoji: '✏️',
          title: 'Tutto resta modificabile',
          desc: 'Nomi, prezzi e descrizioni si cambiano quando vuoi.',
        },
      ],
    },
    {
      id: 'seo-import-faq',
      title: "Domande sull'importazione del menu",
      titleLeft: true,
      questions: [
        {
          q: 'Quali file posso caricare?',
          a: 'Foto JPEG o PNG, PDF e scansioni. Una messa a fuoco imperfetta non è un problema.',
        },
        {
          q: 'I prezzi vengono letti bene?',
          a: "Sì: l'AI conosce la scrittura italiana, con la virgola e il simbolo dell'euro, e lega ogni prezzo al suo piatto. Un'occhiata prima di pubblicare resta una buona abitudine.",
        },
        {
          q: 'Il mio menu è in più lingue: che cosa faccio?',
          a: 'Importa la lingua principale. Le altre si aggiungono dopo, con la traduzione AI inclusa.',
        },
        {
          q: 'Quanto ci vuole?',
          a: "L'elaborazione dura di solito meno di un minuto. Il controllo dipende da quanto è lungo il menu.",
        },
      ],
    },
  ],
  related:
    "Dopo l'importazione crea i [QR code per i tavoli](/qr-code-ristorante) e scopri tutto ciò che fa il [menu digitale](/menu-digitale).",
  closing: {
    title: 'Porta il tuo menu in digitale oggi',
    text: 'Carica la prima foto e guarda quanto ci mette il menu a comparire.',
  },
  structuredData: {
    graph: [
      howTo({
        name: 'Come importare il menu del ristorante da una foto',
        description: "Dal menu di carta al menu digitale con l'AI, in quattro passi.",
        steps: [
          {
            name: 'Fotografa il menu',
            text: 'Fotografa il menu di carta. Vanno bene anche un PDF o una scansione.',
          },
          {
            name: 'Carica la foto nel pannello',
            text: 'Accedi, apri la sezione per importare il menu e carica la foto o il PDF.',
          },
          {
            name: 'Controlla le voci',
            text: "L'AI porta piatti, prezzi, categorie e allergeni nel menu digitale. Ogni voce si può correggere.",
          },
          {
            name: 'Pubblica',
            text: 'In pochi minuti il menu è online e si apre con il QR code.',
          },
        ],
      }),
      QUESTIONS,
    ],
  },
});
