/*
 * Builds the hotel's fixed lists of codes and labels once, when the module loads, and serves these
 * same arrays to anyone. `codesOf` reduces a list to its codes, from which `venueFields.ts` builds
 * its checks for management types and landmark kinds. Removing a code from either of those lists
 * therefore makes writes that use it fail.
 */
import type { VocabularyOption } from '../../src/hotel/createCachedVocabulary';
import type { BedType } from '../../src/hotel/hotelWording';
import { anyone, type Server } from '../kit/server';

/** Creates a list of codes for the hotel's records. Each is written as its emoji, a space and its label. */
const vocabulary = (entries: Record<string, string>): VocabularyOption[] =>
  Object.entries(entries).map(([code, written]) => {
    // Only the first space separates the emoji: '🛎️ Reception 24 ore' gives '🛎️' and 'Reception 24
    // ore'. An entry without an emoji would lose its first word to that field.
    const [emoji, ...words] = written.split(' ');
    return { code, label: words.join(' '), emoji };
  });

/**
 * The answer keeps the order written here, because `Object.entries` follows insertion order for
 * such keys. A code made only of digits would move to the front.
 */
export const HOTEL_AMENITIES = vocabulary({
  WIFI: '📶 WiFi gratuito',
  PARCHEGGIO: '🅿️ Parcheggio',
  COLAZIONE: '🥐 Colazione inclusa',
  PISCINA: '🏊 Piscina',
  SPA: '🧖 Spa e benessere',
  PALESTRA: '🏋️ Palestra',
  RISTORANTE: '🍽️ Ristorante',
  BAR: '🍸 Bar',
  SPIAGGIA_PRIVATA: '🏖️ Spiaggia privata',
  GIARDINO: '🌳 Giardino',
  TERRAZZA: '🌅 Terrazza',
  ANIMALI: '🐾 Animali ammessi',
  RECEPTION_24H: '🛎️ Reception 24 ore',
  ASCENSORE: '🛗 Ascensore',
  ACCESSIBILE: '♿ Senza barriere',
  NAVETTA: '🚐 Navetta',
  RICARICA_ELETTRICA: '🔌 Ricarica auto elettriche',
  BICICLETTE: '🚲 Noleggio biciclette',
  AREA_BAMBINI: '🧸 Area bambini',
  LAVANDERIA: '🧺 Lavanderia',
  DEPOSITO_BAGAGLI: '🧳 Deposito bagagli',
  SALA_RIUNIONI: '💼 Sala riunioni',
});

/**
 * Codes are unique only within one list: WIFI is 'WiFi' here but 'WiFi gratuito' in
 * `HOTEL_AMENITIES`. Look up a label in the list that the code belongs to.
 */
export const ROOM_AMENITIES = vocabulary({
  ARIA_CONDIZIONATA: '❄️ Aria condizionata',
  RISCALDAMENTO: '🔥 Riscaldamento',
  WIFI: '📶 WiFi',
  TV: '📺 TV',
  MINIBAR: '🧊 Minibar',
  CASSAFORTE: '🔐 Cassaforte',
  BALCONE: '🪴 Balcone',
  VISTA_MARE: '🌊 Vista mare',
  DOCCIA: '🚿 Doccia',
  VASCA: '🛁 Vasca da bagno',
  ASCIUGACAPELLI: '💨 Asciugacapelli',
  BOLLITORE: '☕ Bollitore',
  ANGOLO_COTTURA: '🍳 Angolo cottura',
  SCRIVANIA: '🖊️ Scrivania',
  INSONORIZZATA: '🔇 Insonorizzata',
  CULLA: '👶 Culla su richiesta',
});

/**
 * Written out by hand because these labels have no emoji: `vocabulary` would take 'una' from 'una
 * famiglia' as one.
 */
export const MANAGEMENT_TYPES: VocabularyOption[] = [
  { code: 'FAMIGLIA', label: 'una famiglia' },
  { code: 'PRIVATO', label: 'un privato' },
  { code: 'SOCIETA', label: 'una società' },
  { code: 'CATENA', label: 'una catena alberghiera' },
];

/**
 * A landmark's `kind` must be one of these codes or an empty text.
 */
export const LANDMARK_KINDS = vocabulary({
  MARE: '🌊 Mare',
  LAGO: '⛵ Lago',
  CENTRO: '🏛️ Centro',
  STAZIONE: '🚉 Stazione',
  AEROPORTO: '✈️ Aeroporto',
  PORTO: '⚓ Porto',
  IMPIANTI: '🚠 Impianti di risalita',
  FIERA: '🎪 Fiera',
  ALTRO: '📍 Altro',
});

export const ROOM_VIEWS = vocabulary({
  MARE: '🌊 Vista mare',
  LAGO: '⛵ Vista lago',
  MONTAGNA: '⛰️ Vista montagna',
  GIARDINO: '🌳 Vista giardino',
  PISCINA: '🏊 Vista piscina',
  CITTA: '🏙️ Vista città',
  CORTILE: '🪴 Vista cortile',
});

/**
 * Takes both forms in full, because the plural doesn't follow one pattern: 'letto singolo' becomes
 * 'letti singoli', but 'divano letto' becomes 'divani letto'.
 */
const bed = (code: string, label: string, plural: string): BedType => {
  // Strips the word only at the start: 'letto a castello' becomes 'a castello', while 'divano
  // letto' and 'culla' stay whole.
  const short = (words: string) => words.replace(/^lett[oi] /, '');
  return { code, label, plural, shortSingular: short(label), shortPlural: short(plural) };
};

const BED_TYPES = [
  bed('MATRIMONIALE', 'letto matrimoniale', 'letti matrimoniali'),
  bed('SINGOLO', 'letto singolo', 'letti singoli'),
  bed('KING', 'letto king size', 'letti king size'),
  bed('FRANCESE', 'letto alla francese', 'letti alla francese'),
  bed('CASTELLO', 'letto a castello', 'letti a castello'),
  bed('DIVANO', 'divano letto', 'divani letto'),
  bed('CULLA', 'culla', 'culle'),
];

/**
 * Keeps the order of the list. `venueFields.ts` puts an empty text before these codes, so that a
 * field can also be left unset.
 */
export const codesOf = (options: VocabularyOption[]) => options.map(({ code }) => code);

/**
 * The handlers ignore the request and its venue, so every caller gets the same lists.
 */
export function vocabularyRoutes(server: Server): void {
  server.get('/api/public/hotel-amenities', anyone, () => HOTEL_AMENITIES);
  server.get('/api/public/room-amenities', anyone, () => ROOM_AMENITIES);
  server.get('/api/public/management-types', anyone, () => MANAGEMENT_TYPES);
  server.get('/api/public/landmark-kinds', anyone, () => LANDMARK_KINDS);
  server.get('/api/public/bed-types', anyone, () => BED_TYPES);
  server.get('/api/public/room-views', anyone, () => ROOM_VIEWS);
}
