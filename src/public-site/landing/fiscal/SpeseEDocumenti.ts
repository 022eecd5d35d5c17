/*
 * Describes the expense register and the document archive to venue owners, from uploading a
 * supplier's paper to comparing spending with takings. The content is one static object handed to
 * landingPage at import time, and the result is the default export. The two images are imported
 * rather than written as paths, so the bundler resolves them and a missing file shows up at build
 * time instead of as a broken picture. QUESTIONS is passed on as the sole structured data entry,
 * with no software record beside it. The copy separates what the archive does from what it leaves
 * to an accountant or a bank.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import spese from '../pictures/spese.webp';
import speseTelefono from '../pictures/spese-telefono.webp';

/**
 * Several statements here are repeated and must stay in step with the expenses and documents code
 * named in describes. A person confirms amount and category, which the brief, step 02 and the
 * second answer all say; text read from a file serves the assistant's replies. An expense belongs
 * to the day it is paid, so a bill due next month is entered now and appears when that month is
 * opened. The accountant gets original documents plus a CSV of orders, not a CSV of expenses. Step
 * numbers are typed strings, so moving a step means renumbering n by hand.
 */
export default landingPage({
  path: '/spese-e-documenti',
  describes: ['src/backoffice/expenses', 'src/backoffice/documents'],
  hero: {
    eyebrow: 'Spese e archivio',
    title: 'Spese e documenti: le uscite accanto agli incassi, gli originali al loro posto',
    lead: 'La bolla è nella tasca di qualcuno, la fattura in una busta, il contratto del frigorifero chissà dove. Qui il documento si carica quando arriva, anche con una foto, e la spesa sta accanto agli incassi che deve coprire.',
    ctaLabel: 'Metti in ordine le spese',
    trustline: 'Originali conservati interi, archivio non pubblico',
    pictures: {
      desk: spese,
      phone: speseTelefono,
      alt: 'Le spese del mese con categoria, fornitore e importo',
    },
  },
  brief:
    "L'archivio raccoglie i documenti che il locale riceve: fatture dei fornitori, contratti, manutenzioni, certificazioni. Il file resta intero e si riscarica identico; il suo testo viene letto, così l'assistente AI ti risponde anche se il nome del file è solo una fila di cifre. Importo e categoria li conferma una persona, mai una lettura automatica. Le spese stanno per categoria, accanto agli incassi.",
  sections: [
    {
      id: 'spese-cosa',
      title: 'Cosa smetti di rincorrere',
      cards: [
        {
          emoji: '✉️',
          title: 'La fattura del fornitore smette di vivere in una busta',
          desc: 'La carichi quando arriva, dal computer o fotografandola con il telefono.',
        },
        {
          emoji: '🗂️',
          title: 'Archivio che accetta i file veri, non solo il testo',
          desc: 'PDF, Word, Excel o la foto di una bolla. Ciò che scarichi è identico a ciò che hai caricato.',
        },
        {
          emoji: '🔎',
          title: 'Ricerca dentro al contenuto',
          desc: "Chiedi all'assistente AI il prezzo di un fornitore: lo cerca nei documenti, non nei nomi dei file.",
        },
        {
          emoji: '📊',
          title: 'Le spese per categoria, accanto agli incassi',
          desc: 'Utenze, affitto, personale, manutenzione: vedi quanto pesa ciascuna.',
        },
        {
          emoji: '⏰',
          title: 'Le scadenze non arrivano a sorpresa',
          desc: 'Una spesa si segna nel giorno in cui si paga, anche futuro: apri il mese prossimo e la trovi già lì.',
        },
        {
          emoji: '📤',
          title: 'Esportabile per chi tiene la contabilità',
          desc: 'Al commercialista vanno i documenti originali e, dalle statistiche, gli ordini del periodo in un foglio CSV.',
        },
      ],
    },
    {
      id: 'spese-passi',
      title: 'Come si tiene in ordine senza dedicarci una serata',
      sub: 'Il segreto è caricare quando arriva, non quando serve.',
      steps: [
        {
          n: '01',
          title: 'Carica appena il documento arriva',
          desc: 'Una foto alla bolla, e la carta può anche perdersi.',
        },
        {
          n: '02',
          title: 'Dagli una categoria e un importo',
          desc: 'Li scrivi tu, guardando il documento: dieci secondi.',
        },
        {
          n: '03',
          title: 'Guarda il rapporto fra uscite ed entrate',
          desc: 'Una categoria che cresce più degli incassi si vede prima di fine anno.',
        },
      ],
    },
    {
      id: 'spese-limiti',
      title: 'Cosa l’archivio non fa',
      cards: [
        {
          emoji: '📚',
          title: 'Non tiene la contabilità',
          desc: 'Niente registri IVA e niente bilanci.',
        },
        {
          emoji: '🏦',
          title: 'Non paga i fornitori',
          desc: 'Nessun collegamento con la banca e nessun bonifico.',
        },
        {
          emoji: '🔒',
          title: 'Non riscrive il contenuto dei file',
          desc: "L'originale resta com'è.",
        },
        {
          emoji: '🌫️',
          title: 'Non recupera una scansione illeggibile',
          desc: 'Se ne ricava poco testo lo dice, invece di presentare il documento come vuoto.',
        },
      ],
    },
    {
      id: 'spese-faq',
      title: 'Domande frequenti',
      questions: [
        {
          q: 'Sostituisce il commercialista?',
          a: 'No. Gli fai avere i documenti già in ordine, e gli risparmi le telefonate.',
        },
        {
          q: 'Legge da sola gli importi dalle fatture?',
          a: "No: il testo serve all'assistente, per risponderti. Importo e categoria li conferma sempre una persona, perché una cifra letta male è peggio di una cifra da scrivere.",
        },
        {
          q: 'I documenti sono al sicuro?',
          a: 'Stanno fuori dalle cartelle pubbliche del sito e li apre solo chi ha quel permesso.',
        },
        {
          q: 'Posso conservarci anche contratti e certificazioni?',
          a: 'Sì: contratti, registri HACCP, manutenzioni e polizze.',
        },
      ],
    },
  ],
  closing: {
    title: 'Smetti di cercare le bolle nello scatolone',
    text: 'Ti registri in pochi minuti e carichi il primo documento.',
  },
  related:
    "Le uscite si leggono accanto alle [statistiche](/statistiche-ristorante), e il costo di ogni piatto è nel [food cost](/food-cost-ristorante). L'elenco completo è in [tutte le funzioni](/funzioni).",
  relatedLast: true,
  structuredData: { graph: [QUESTIONS] },
});
