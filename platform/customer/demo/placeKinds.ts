/**
 * The parts of the demo's many small venues. Dishes are named like their pictures. All prefixes come after "Osteria" in
 * the alphabet, so that searches list the three complete venues first.
 */

interface EateryKind {
  /**
   * Starts the venue's name, as in "Pizzeria Il Glicine".
   */
  prefix: string;
  type: string;
  cuisines: string[];
  /**
   * Descriptions that take turns, one for each full pass over `EATERIES`. A kind with a single
   * text repeats it.
   */
  says: string[];
  /**
   * Prices in euros, turned into cents when a venue is added. The order matters: the first two
   * names give the cover photos, and the logo moves along the list with each pass.
   */
  dishes: Record<string, number>;
  /** The price for all you can eat, in euros. */
  ayce?: number;
}

/**
 * Eateries take these in turn, so index 8 is a pizzeria again. Eight kinds and 29 `NAMES` share no
 * factor, so a pair of kind and name only repeats after 232 venues. A new entry has to keep that
 * in mind.
 */
export const EATERIES: EateryKind[] = [
  {
    prefix: 'Pizzeria',
    type: 'Pizzeria',
    cuisines: ['PIZZA'],
    says: [
      'Impasto di quarantotto ore e forno a legna di faggio.',
      'Cornicione alto, fiordilatte del giorno e birre di qui.',
    ],
    dishes: {
      Margherita: 7.5,
      Diavola: 9,
      'Mortadella e pistacchio': 12,
      Ortolana: 9.5,
      'Crudo e rucola': 11,
    },
  },
  {
    prefix: 'Trattoria',
    type: 'Agriturismo e trattoria',
    cuisines: ['REGIONALE', 'ITALIANA'],
    says: [
      'La sfoglia si tira ogni mattina, al mattarello.',
      'Tre generazioni in cucina e un menu scritto a mano.',
    ],
    dishes: {
      'Tagliatelle al ragù': 12,
      'Cappelletti in brodo': 13,
      'Parmigiana di melanzane': 11,
      Tiramisù: 6,
    },
  },
  {
    prefix: 'Torrefazione',
    type: 'Bar e caffetteria',
    cuisines: ['COLAZIONI', 'APERITIVI'],
    says: ['Dal cornetto delle sette allo spritz delle sette.', 'Torrefazione propria e tavolini al sole.'],
    dishes: { Spritz: 6, Cappuccino: 1.8, 'Cornetto al burro': 1.6, 'Torta al limone': 4.5 },
  },
  {
    prefix: 'Ristorante',
    type: 'Ristorante al tavolo',
    cuisines: ['PESCE', 'MEDITERRANEA'],
    says: [
      'Il menu lo decide il mercato del pesce, ogni mattina.',
      'Crudi, primi di mare e una cantina di bianchi.',
    ],
    dishes: {
      'Spaghetti alle vongole': 15,
      'Polpo alla griglia': 18,
      'Fritto misto di mare': 19,
      'Risotto al limone': 14,
    },
  },
  {
    prefix: 'Steakhouse',
    type: 'Ristorante al tavolo',
    cuisines: ['CARNE'],
    says: [
      'Carni frollate in casa e brace di quercia.',
      'Si sceglie il taglio al banco, poi ci pensa la griglia.',
    ],
    dishes: { 'Tagliata di manzo': 21, 'Galletto alla brace': 15, 'Filetto ai funghi porcini': 25 },
  },
  {
    prefix: 'Veranda',
    type: 'Ristorante al tavolo',
    cuisines: ['VEGETARIANA', 'SENZA_GLUTINE'],
    says: [
      'Verdure del nostro orto, raccolte la mattina stessa.',
      'Pochi piatti, di stagione, quasi tutti senza glutine.',
    ],
    dishes: { 'Burrata e pomodori arrosto': 11, 'Verdure alla griglia': 8, Caprese: 9 },
  },
  {
    prefix: 'Sushi',
    type: 'Sushi e all you can eat',
    cuisines: ['GIAPPONESE', 'POKE'],
    says: ['Tutto preparato al momento, ordini dal tavolo quanto vuoi.'],
    dishes: { 'Tonno in crosta di sesamo': 14, 'Tartare di tonno e avocado': 12 },
    ayce: 24.9,
  },
  {
    prefix: 'Pub',
    type: 'Pub e birreria',
    cuisines: ['HAMBURGER', 'STREET_FOOD'],
    says: ['Dodici spine artigianali e cucina aperta fino a tardi.'],
    dishes: { 'Club sandwich': 10, 'Birra chiara alla spina': 5, 'Patatine fritte': 4.5 },
  },
];

/**
 * `fromEuros` is the lowest nightly price of the kind, and up to 24 euros are added to it by
 * index. `addLodging` compares the prefix with `Tenuta` to list the place as a restaurant too, so
 * the two must be renamed together.
 */
export const LODGINGS = [
  {
    prefix: 'Residenza',
    type: 'Albergo',
    fromEuros: 84,
    says: 'Camere luminose e colazione con le torte fatte in casa.',
  },
  {
    prefix: 'Villino',
    type: 'B&B',
    fromEuros: 52,
    says: 'Quattro stanze in una casa di famiglia, con il giardino.',
  },
  {
    prefix: 'Palazzo',
    type: 'Hotel boutique',
    fromEuros: 145,
    says: 'Un palazzo del Settecento, ogni camera diversa dalle altre.',
  },
  {
    prefix: 'Tenuta',
    type: 'Albergo, Agriturismo e trattoria',
    fromEuros: 72,
    says: 'Si cena al piano di sotto e si dorme tra le travi.',
  },
];

/**
 * Names that start with a small letter are scenes, those with a capital are dishes, which decides
 * how the picture is looked up. The first three become the photos of each lodging, and the logo is
 * picked from the whole list.
 */
export const LODGING_PICTURES = [
  'camera',
  'aperitivo-in-terrazza',
  'Cappuccino',
  'sala',
  'Yogurt frutta e miele',
];

export const BEACH_SAYINGS = [
  'Sabbia fine, ombrelloni ben distanziati e fondale basso per i bambini.',
  "Si arriva per il primo bagno e si resta per l'aperitivo al tramonto.",
  'Cabine di legno, pedalò e pranzo servito al lettino.',
];

/**
 * Follows the same rule for capitals as the lodgings. The first beach club shows the first three,
 * with `Mojito` as its logo.
 */
export const BEACH_PICTURES = ['spiaggia', 'Mojito', 'aperitivo-in-terrazza', 'Ghiacciolo', 'Macedonia'];

/**
 * A line break after a comma separates entries just like a space, so the lists below can wrap. No
 * entry may contain a comma followed by a space.
 */
const list = (text: string) => text.split(/,\s+/);

export const NAMES =
  list(`Il Glicine, Da Assunta, La Lanterna, Tre Archi, Il Melograno, Bellavista, Da Gino, La Pergola,
  Il Girasole, San Lorenzo, Le Rondini, Corte Antica, La Meridiana, Il Gelso, Aurora, Due Torri, La Ginestra, Da Nives,
  Mezzaluna, Il Cortile, La Fontana, Belle Arti, Stella Polare, Il Mandorlo, Porta Nuova, Le Terrazze, L'Oleandro,
  Da Peppino, La Bussola`);

/**
 * Eleven is odd, so each name meets both of the alternating prefixes, which gives 22 different
 * pairs.
 */
export const BEACH_NAMES =
  list(`Onda Blu, Miramare, La Conchiglia, Tramontana, Sirenetta, Le Dune, Cala Bianca, Nettuno,
  Il Gabbiano, Maestrale, Corallo`);

export const STREETS = list(
  'Via Roma, Corso Garibaldi, Via Mazzini, Piazza del Mercato, Via Dante, Vicolo del Sole, Via Verdi',
);

/**
 * Each entry is looked up with `townNamed`, so it must be spelled as the town is there. Beach
 * clubs take one town each, and the first entry gets two more.
 */
export const COAST =
  list(`Riccione, Viareggio, Gallipoli, Jesolo, Tropea, Cefalù, Alassio, Positano, Rimini, Villasimius,
  Cervia, Forte dei Marmi, Otranto, Caorle, Sperlonga, Senigallia, San Vito Lo Capo, Vieste, Cesenatico, Camogli,
  Lignano Sabbiadoro, Polignano a Mare, Cattolica, Sanremo, Gaeta, Maratea, Scilla, Taormina, Grado, Olbia, Vasto, Termoli,
  San Benedetto del Tronto, Castiglione della Pescaia, Ischia, Monterosso al Mare, Pesaro, Pescara, Sestri Levante, Bosa,
  Amalfi, Sorrento, Alghero, Trani, Cagliari`);

/**
 * The order decides where the first venues go: eatery 0 is in Napoli and so is eatery 15, as the
 * list is used twice before the other towns.
 */
export const CITIES =
  list(`Napoli, Bologna, Torino, Venezia, Firenze, Perugia, Milano, Roma, Forlì, Palermo, Bari, Verona,
  Genova, Rimini, Lecce`);
