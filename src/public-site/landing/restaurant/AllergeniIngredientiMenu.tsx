/*
 * Builds the Italian landing page about allergens and ingredients in a restaurant's menu. Most of
 * it is a plain record for landingPage, but two sections need markup that the record's text fields
 * don't offer, so they pass small components through content. The symbol grid draws on the same
 * allergen list and icon component as the menu code, and so follows a change there, while the
 * surrounding texts are fixed. The questions are written once, and QUESTIONS copies them into the
 * structured data next to the software record.
 */
import { AllergenIcon } from '../../../menu/allergens/AllergenIcon';
import { euAllergens } from '../../../menu/allergens/allergens';
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import { softwareApplication } from '../../seo/structuredData';

/**
 * Shows one cell for each entry of euAllergens, in the order of that list. The label inside the
 * icon is turned off because the span below prints displayLabel; with both, the name could appear
 * twice. The number of cells follows the list, but the 14 in the section title and in the other
 * texts is typed by hand.
 */
const AllergenGrid = () => (
  <div className="seo-pub-allergen-grid">
    {euAllergens.map(({ code, displayLabel }) => (
      <div key={code} className="seo-pub-allergen-cell">
        <AllergenIcon code={code} size={52} showLabel={false} />
        <span className="seo-pub-allergen-label">{displayLabel}</span>
      </div>
    ))}
  </div>
);

/**
 * Has its own h2 because its section in the record has no title; adding one there would give the
 * block two headings. The texts are JSX, so the record's **bold** and [link](/path) notation would
 * appear here as typed characters.
 */
const AiSteps = () => (
  <div className="seo-pub-info-box">
    <h2>L'AI compila gli allergeni: come funziona</h2>
    <p>
      Nessuno deve sapere a memoria i 14 allergeni di ogni piatto. L'AI propone i più probabili a partire
      dalla ricetta tipica, e tu confermi o correggi.
    </p>
    <ol>
      <li>Nel listino premi «✨ Modifica con AI» e scegli il piatto.</li>
      <li>Scrivi che cosa compilare, per esempio «ingredienti e allergeni».</li>
      <li>Guarda la proposta, che nasce dal nome e dalla descrizione.</li>
      <li>Conferma le icone dei 14 allergeni e salva: il menu degli ospiti li mostra subito.</li>
    </ol>
  </div>
);

/**
 * With no ctaTo, both buttons lead to the default registration. The content elements are created
 * when this module loads, but their components run when the page renders. The number of languages,
 * 133, is written in three places, which must change together: the lead, the translation card and
 * the feature list. brief, the second answer and the software description all say that the
 * restaurant owner confirms or verifies the allergens the AI proposes, so a change to that step
 * affects each of them. The structured data gets the software record first, then one questionsPage
 * with the four questions of the last section.
 */
export default landingPage({
  path: '/allergeni-ingredienti-menu',
  describes: ['src/menu/dishes', 'src/ordering/dishes'],
  hero: {
    eyebrow: 'Allergeni & ingredienti',
    title: 'Gestione allergeni e ingredienti per il menu del ristorante',
    lead: "Allergeni UE, ingredienti e materie prime su ogni piatto. L'AI li propone a partire dal nome e li traduce in 133 lingue; tu controlli.",
  },
  brief:
    "I quattordici allergeni del Regolamento (UE) 1169/2011 sono quelli che un menu deve dichiarare. L'AI li propone dal nome e dalla descrizione del piatto, ma li conferma il ristoratore, che ne risponde: un suggerimento non è un controllo. Accanto stanno gli ingredienti e le materie prime, che l'ospite legge nel menu aperto dal QR code.",
  sections: [
    {
      id: 'seo-allergens-features',
      title: 'Tutte le informazioni che contano per ogni piatto',
      cards: [
        {
          emoji: '⚠️',
          title: '14 allergeni CE',
          desc: 'Quelli del regolamento, chiamati per nome, anidride solforosa compresa.',
        },
        {
          emoji: '🥦',
          title: 'Ingredienti dettagliati',
          desc: "L'elenco che l'ospite controlla prima di ordinare.",
        },
        {
          emoji: '✨',
          title: 'Fresco o congelato',
          desc: "Un segno accanto al prezzo dice com'è il prodotto: fresco, congelato, da scaldare, da cuocere.",
        },
        {
          emoji: '🌍',
          title: 'Multilingua AI',
          desc: 'Descrizioni, ingredienti e materie prime si traducono in 133 lingue.',
        },
      ],
    },
    {
      id: 'seo-allergens-symbols',
      title: 'I 14 simboli allergeni CE nel menu',
      content: <AllergenGrid />,
    },
    { id: 'seo-allergens-ai', content: <AiSteps /> },
    {
      id: 'seo-allergens-faq',
      title: 'Domande frequenti su allergeni e ingredienti',
      titleLeft: true,
      questions: [
        {
          q: 'Gli ospiti vedono gli allergeni?',
          a: 'Sì, insieme agli ingredienti, nel menu aperto dal QR e prima di ordinare.',
        },
        {
          q: 'La gestione è conforme alle norme europee?',
          a: 'Copre i 14 allergeni del Regolamento (UE) 1169/2011. Verificarli e dichiararli correttamente resta un dovere del ristoratore.',
        },
        {
          q: 'Posso aggiungere etichette come Vegan o Senza glutine?',
          a: 'Non come etichette: lo scrivi nella descrizione, o raccogli quei piatti in una categoria. Chi evita il glutine usa il filtro degli allergeni.',
        },
        {
          q: 'La traduzione AI comprende anche gli ingredienti?',
          a: 'Sì: traduce descrizioni, ingredienti e materie prime. Gli allergeni si leggono con il loro nome ufficiale.',
        },
      ],
    },
  ],
  related:
    "Gli allergeni si compilano anche durante [l'importazione menu da foto](/importazione-menu-da-foto). Scopri il [menu digitale completo](/menu-digitale).",
  closing: { title: 'Aggiungi allergeni e ingredienti al tuo menu digitale' },
  structuredData: {
    graph: [
      softwareApplication({
        name: 'Orvetta — Gestione allergeni e ingredienti con AI',
        description:
          "Allergeni e ingredienti del menu digitale: l'AI propone i 14 allergeni del Regolamento (UE) 1169/2011, che il locale conferma, con ingredienti, materie prime, filtro per gli ospiti e traduzione.",
        featureList: [
          'Compilazione AI degli allergeni UE',
          'Ingredienti e materie prime per piatto',
          'Filtro degli allergeni per chi ordina',
          'Traduzione AI fino a 133 lingue',
          'I 14 gruppi di allergeni del Regolamento (UE) 1169/2011',
          'Visibili agli ospiti nel menu con QR',
        ],
      }),
      QUESTIONS,
    ],
  },
});
