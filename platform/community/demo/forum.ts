import type { Demo } from '../../kit/area';
import { HOUR } from '../../kit/clock';
import { addReply, forumSections, markMentionsRead, openDiscussion } from '../forum';

type Who = 'osteria' | 'belvedere' | 'lido';

interface Said {
  who: Who;
  hoursAgo: number;
  text: string;
  /** The index of the message that it answers. 0 is the first one. */
  answers?: number;
}

interface Discussion {
  section: string;
  title: string;
  pinned?: boolean;
  locked?: boolean;
  messages: [Said, ...Said[]];
}

const SECTIONS = [
  [
    'gestione',
    'Gestione del locale',
    '🍽️',
    'Turni, fornitori, conti e tutto ciò che tiene aperto un locale.',
  ],
  ['menu', 'Menù digitale', '📱', 'Piatti, foto, lingue e allergeni: che cosa funziona con i clienti.'],
  ['marketing', 'Marketing', '📣', 'Come farsi trovare, e far tornare chi è già venuto.'],
  ['eventi', 'Eventi', '🎉', 'Serate, sagre e fiere: idee, permessi e collaborazioni.'],
  [
    'quattro-chiacchiere',
    'Quattro chiacchiere',
    '☕',
    'Presentati, racconta, chiedi: qui non si va fuori tema.',
  ],
] as const;

const DISCUSSIONS: Discussion[] = [
  {
    section: 'quattro-chiacchiere',
    title: 'Benvenuti: come si scrive qui',
    pinned: true,
    locked: true,
    messages: [
      {
        who: 'belvedere',
        hoursAgo: 2200,
        text: 'Tre regole semplici:\n\n1. una domanda, una discussione;\n2. niente dati dei clienti;\n3. chi trova la soluzione la racconta agli altri.',
      },
    ],
  },
  {
    section: 'gestione',
    title: 'Tavoli prenotati che non si presentano: voi che cosa fate?',
    messages: [
      {
        who: 'osteria',
        hoursAgo: 75,
        text: 'Sabato sera tre tavoli da quattro sono rimasti vuoti, senza una telefonata. Chiedete una caparra o richiamate tutti nel pomeriggio?',
      },
      {
        who: 'belvedere',
        hoursAgo: 70,
        answers: 0,
        text: 'Promemoria la mattina stessa, e caparra solo oltre le sei persone. Da quando lo facciamo, i posti vuoti sono meno della metà.',
      },
      { who: 'osteria', hoursAgo: 52, answers: 1, text: 'E chi ha prenotato per telefono come lo avvisate?' },
      {
        who: 'belvedere',
        hoursAgo: 49,
        answers: 2,
        text: "Chiediamo sempre anche l'email. Chi non la lascia lo richiamiamo noi: sono due o tre al giorno.",
      },
      {
        who: 'lido',
        hoursAgo: 5,
        answers: 0,
        text: "In spiaggia teniamo l'ombrellone fino alle 11, poi lo diamo a chi aspetta. È scritto nella conferma, e nessuno si è mai lamentato.",
      },
    ],
  },
  {
    section: 'gestione',
    title: 'Pesce fresco in Adriatico: chi consegna anche il lunedì?',
    messages: [
      {
        who: 'osteria',
        hoursAgo: 320,
        text: "Il nostro fornitore si ferma la domenica. Qualcuno ha trovato un'alternativa?",
      },
    ],
  },
  {
    section: 'menu',
    title: 'Foto dei piatti con il telefono: qualche consiglio?',
    messages: [
      {
        who: 'lido',
        hoursAgo: 150,
        text: 'Le mie sembrano sempre gialle. Le fate voi o chiamate un fotografo?',
      },
      {
        who: 'osteria',
        hoursAgo: 146,
        answers: 0,
        text: 'Vicino alla finestra, luci della sala spente, piatto su un tavolo scuro. Il giallo sparisce.',
      },
      { who: 'lido', hoursAgo: 120, answers: 1, text: 'Funziona davvero, grazie!' },
    ],
  },
  {
    section: 'marketing',
    title: 'Carta fedeltà: punti o timbri?',
    messages: [
      {
        who: 'belvedere',
        hoursAgo: 400,
        text: 'Da noi un punto per ogni euro, e il premio più chiesto è il dolce. Voi?',
      },
      { who: 'lido', hoursAgo: 390, text: "Ancora niente, ma per l'anno prossimo ci penso." },
    ],
  },
  {
    section: 'eventi',
    title: 'Festa del pesce azzurro: chi viene?',
    messages: [
      {
        who: 'lido',
        hoursAgo: 30,
        text: 'Cerchiamo ancora due cucine per il sabato sera. Lo spazio e la corrente li mettiamo noi.',
      },
    ],
  },
];

/** Adds discussions between the three venues. The Osteria has an unread answer. */
export function createForum({ platform, ...venues }: Demo): void {
  for (const [slug, name, iconEmoji, description] of SECTIONS)
    forumSections(platform).add({ slug, name, iconEmoji, description });
  const idOf = (slug: string) => forumSections(platform).find((section) => section.slug === slug)?.id ?? 0;

  const written = ({ who, hoursAgo, text }: Said) => ({
    venueId: venues[who].id,
    body: text,
    createdAt: new Date(platform.clock.now().getTime() - hoursAgo * HOUR).toISOString(),
  });

  for (const { section, title, pinned = false, locked = false, messages } of DISCUSSIONS) {
    const [first, ...replies] = messages;
    const opened = openDiscussion(platform, written(first), {
      title,
      sectionId: idOf(section),
      pinned,
      locked,
    });
    const ids = [opened.id];
    for (const reply of replies) {
      // The author of a reply has read the messages above it.
      markMentionsRead(platform, opened.id, venues[reply.who].id);
      const answered = reply.answers === undefined ? undefined : ids[reply.answers];
      ids.push(addReply(platform, opened.id, written(reply), answered).id);
    }
  }
}
