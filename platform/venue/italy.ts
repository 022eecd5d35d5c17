/** Regions, provinces and towns. Each line is a province: its code, name, and towns with latitude and longitude. */
const REGIONS: Record<string, string> = {
  '01 Piemonte': `
    TO Torino: Torino 45.07 7.69, Ivrea 45.47 7.88, Sestriere 44.96 6.88
    VC Vercelli: Vercelli 45.32 8.42
    NO Novara: Novara 45.45 8.62, Orta San Giulio 45.80 8.41
    CN Cuneo: Cuneo 44.39 7.55, Alba 44.70 8.04, Barolo 44.61 7.94
    AT Asti: Asti 44.90 8.21
    AL Alessandria: Alessandria 44.91 8.61
    BI Biella: Biella 45.57 8.05
    VB Verbano-Cusio-Ossola: Verbania 45.93 8.55, Stresa 45.88 8.54`,
  "02 Valle d'Aosta": `
    AO Aosta: Aosta 45.74 7.32, Courmayeur 45.79 6.97, Cogne 45.61 7.36`,
  '03 Lombardia': `
    VA Varese: Varese 45.82 8.83
    CO Como: Como 45.81 9.09, Bellagio 45.99 9.26
    SO Sondrio: Sondrio 46.17 9.87, Bormio 46.47 10.37
    MI Milano: Milano 45.46 9.19, Sesto San Giovanni 45.53 9.23
    BG Bergamo: Bergamo 45.70 9.67
    BS Brescia: Brescia 45.54 10.22, Sirmione 45.49 10.61, Salò 45.61 10.52
    PV Pavia: Pavia 45.18 9.16
    CR Cremona: Cremona 45.13 10.02
    MN Mantova: Mantova 45.16 10.79
    LC Lecco: Lecco 45.86 9.40
    LO Lodi: Lodi 45.31 9.50
    MB Monza e della Brianza: Monza 45.58 9.27`,
  '04 Trentino-Alto Adige': `
    BZ Bolzano: Bolzano 46.50 11.35, Merano 46.67 11.16, Ortisei 46.58 11.67
    TN Trento: Trento 46.07 11.12, Riva del Garda 45.89 10.84`,
  '05 Veneto': `
    VR Verona: Verona 45.44 10.99
    VI Vicenza: Vicenza 45.55 11.55
    BL Belluno: Belluno 46.14 12.22, Cortina d'Ampezzo 46.54 12.14
    TV Treviso: Treviso 45.67 12.24
    VE Venezia: Venezia 45.44 12.33, Jesolo 45.53 12.64, Caorle 45.60 12.89
    PD Padova: Padova 45.41 11.88
    RO Rovigo: Rovigo 45.07 11.79`,
  '06 Friuli-Venezia Giulia': `
    UD Udine: Udine 46.06 13.24, Lignano Sabbiadoro 45.69 13.14
    GO Gorizia: Gorizia 45.94 13.62, Grado 45.68 13.39
    TS Trieste: Trieste 45.65 13.78
    PN Pordenone: Pordenone 45.96 12.66`,
  '07 Liguria': `
    IM Imperia: Imperia 43.89 8.04, Sanremo 43.82 7.78
    SV Savona: Savona 44.31 8.48, Alassio 44.01 8.17
    GE Genova: Genova 44.41 8.93, Camogli 44.35 9.16, Sestri Levante 44.27 9.39
    SP La Spezia: La Spezia 44.10 9.82, Monterosso al Mare 44.15 9.65`,
  '08 Emilia-Romagna': `
    PC Piacenza: Piacenza 45.05 9.69
    PR Parma: Parma 44.80 10.33
    RE Reggio nell'Emilia: Reggio nell'Emilia 44.70 10.63
    MO Modena: Modena 44.65 10.93
    BO Bologna: Bologna 44.49 11.34, Imola 44.35 11.71
    FE Ferrara: Ferrara 44.84 11.62
    RA Ravenna: Ravenna 44.42 12.20, Cervia 44.26 12.35, Faenza 44.29 11.88
    FC Forlì-Cesena: Forlì 44.22 12.04, Cesena 44.14 12.24, Cesenatico 44.20 12.40, Forlimpopoli 44.19 12.13
    RN Rimini: Rimini 44.06 12.57, Riccione 44.00 12.66, Cattolica 43.96 12.74, Santarcangelo di Romagna 44.06 12.45`,
  '09 Toscana': `
    MS Massa-Carrara: Massa 44.04 10.14
    LU Lucca: Lucca 43.84 10.50, Viareggio 43.87 10.25, Forte dei Marmi 43.96 10.17
    PT Pistoia: Pistoia 43.93 10.92
    FI Firenze: Firenze 43.77 11.26, Fiesole 43.81 11.29
    LI Livorno: Livorno 43.55 10.31
    PI Pisa: Pisa 43.72 10.40
    AR Arezzo: Arezzo 43.46 11.88, Cortona 43.28 11.99
    SI Siena: Siena 43.32 11.33, San Gimignano 43.47 11.04, Montepulciano 43.09 11.78
    GR Grosseto: Grosseto 42.76 11.11, Castiglione della Pescaia 42.76 10.88
    PO Prato: Prato 43.88 11.10`,
  '10 Umbria': `
    PG Perugia: Perugia 43.11 12.39, Assisi 43.07 12.62, Spoleto 42.73 12.74
    TR Terni: Terni 42.56 12.64, Orvieto 42.72 12.11`,
  '11 Marche': `
    PU Pesaro e Urbino: Pesaro 43.91 12.91, Urbino 43.73 12.64
    AN Ancona: Ancona 43.62 13.52, Senigallia 43.71 13.22
    MC Macerata: Macerata 43.30 13.45
    AP Ascoli Piceno: Ascoli Piceno 42.85 13.58, San Benedetto del Tronto 42.95 13.88
    FM Fermo: Fermo 43.16 13.72`,
  '12 Lazio': `
    VT Viterbo: Viterbo 42.42 12.11
    RI Rieti: Rieti 42.40 12.86
    RM Roma: Roma 41.89 12.48, Frascati 41.81 12.68, Tivoli 41.96 12.80
    LT Latina: Latina 41.47 12.90, Sperlonga 41.26 13.43, Gaeta 41.21 13.57
    FR Frosinone: Frosinone 41.64 13.35`,
  '13 Abruzzo': `
    AQ L'Aquila: L'Aquila 42.35 13.40
    TE Teramo: Teramo 42.66 13.70
    PE Pescara: Pescara 42.46 14.21
    CH Chieti: Chieti 42.35 14.17, Vasto 42.11 14.71`,
  '14 Molise': `
    CB Campobasso: Campobasso 41.56 14.66, Termoli 42.00 14.99
    IS Isernia: Isernia 41.60 14.23`,
  '15 Campania': `
    CE Caserta: Caserta 41.07 14.33
    BN Benevento: Benevento 41.13 14.78
    NA Napoli: Napoli 40.85 14.27, Sorrento 40.63 14.38, Ischia 40.74 13.95
    AV Avellino: Avellino 40.91 14.79
    SA Salerno: Salerno 40.68 14.77, Amalfi 40.63 14.60, Positano 40.63 14.49`,
  '16 Puglia': `
    FG Foggia: Foggia 41.46 15.55, Vieste 41.88 16.18
    BA Bari: Bari 41.13 16.87, Polignano a Mare 41.00 17.22, Alberobello 40.78 17.24
    TA Taranto: Taranto 40.47 17.24
    BR Brindisi: Brindisi 40.63 17.94, Ostuni 40.73 17.58
    LE Lecce: Lecce 40.35 18.17, Gallipoli 40.06 17.99, Otranto 40.15 18.49
    BT Barletta-Andria-Trani: Barletta 41.32 16.28, Andria 41.23 16.30, Trani 41.28 16.42`,
  '17 Basilicata': `
    PZ Potenza: Potenza 40.64 15.81, Maratea 39.99 15.72
    MT Matera: Matera 40.67 16.60`,
  '18 Calabria': `
    CS Cosenza: Cosenza 39.30 16.25
    CZ Catanzaro: Catanzaro 38.91 16.59
    RC Reggio Calabria: Reggio di Calabria 38.11 15.65, Scilla 38.25 15.72
    KR Crotone: Crotone 39.08 17.13
    VV Vibo Valentia: Vibo Valentia 38.68 16.10, Tropea 38.68 15.90`,
  '19 Sicilia': `
    TP Trapani: Trapani 38.02 12.51, San Vito Lo Capo 38.17 12.74
    PA Palermo: Palermo 38.12 13.36, Cefalù 38.04 14.02
    ME Messina: Messina 38.19 15.55, Taormina 37.85 15.29
    AG Agrigento: Agrigento 37.31 13.58
    CL Caltanissetta: Caltanissetta 37.49 14.06
    EN Enna: Enna 37.57 14.28
    CT Catania: Catania 37.50 15.09
    RG Ragusa: Ragusa 36.93 14.73, Modica 36.86 14.76
    SR Siracusa: Siracusa 37.07 15.29, Noto 36.89 15.07`,
  '20 Sardegna': `
    SS Sassari: Sassari 40.73 8.56, Alghero 40.56 8.32, Olbia 40.92 9.50
    NU Nuoro: Nuoro 40.32 9.33
    CA Cagliari: Cagliari 39.22 9.12
    OR Oristano: Oristano 39.90 8.59, Bosa 40.30 8.50
    SU Sud Sardegna: Carbonia 39.17 8.52, Villasimius 39.14 9.52`,
};

/**
 * One key of REGIONS. Its provinces all point to the same object, so a town reaches its region
 * through town.province.region.
 */
export interface Region {
  /**
   * The first two characters of the key. It stays a string to keep the leading zero: a query for
   * "01" finds Piemonte, "1" finds nothing.
   */
  codice: string;
  /**
   * What follows the code and one space: "02 Valle d'Aosta" gives "Valle d'Aosta".
   */
  denominazione: string;
}

/**
 * Links upwards to its region, but keeps no list of its towns. Code that needs them filters the
 * towns by province.
 */
interface Province {
  /**
   * Counts through all regions without starting over: Piemonte has 1 to 8, so Aosta is 9 and
   * Varese 10. A province line put in between would raise the IDs of all later provinces, and with
   * them those of their towns.
   */
  id: number;
  /**
   * Can differ from the name of the main town: the province is "Reggio Calabria", the town "Reggio
   * di Calabria".
   */
  denominazione: string;
  /**
   * The two capital letters at the start of the line, shown in brackets after the town in a postal
   * address.
   */
  sigla: string;
  region: Region;
}

/**
 * One entry of a province line. Venues refer to it by its ID alone, so name and position can be
 * corrected without touching them.
 */
export interface Town {
  /**
   * The province's ID times 1000, plus the place in the line counted from 1. Ivrea, second in
   * province 1, is 1002, and Aosta is 9001. This keeps IDs unique for up to 1000 towns in a
   * province.
   */
  id: number;
  /**
   * Spelled with its accents and apostrophes. The search folds them away, but townNamed needs them
   * exactly.
   */
  denominazione: string;
  /**
   * Latitude in decimal degrees. In each entry it comes before the longitude, and swapping the two
   * would put the town outside Italy.
   */
  lat: number;
  lng: number;
  province: Province;
}

/**
 * Filled once by the loop below while the module loads, so importing code finds all three arrays
 * complete. They are shared: whoever needs another order must sort a copy.
 */
export const regions: Region[] = [];
export const provinces: Province[] = [];
/**
 * All towns in one flat list, in the order of the lines. Both lookups below and the public search
 * go through it.
 */
export const towns: Town[] = [];

// Object.entries keeps the order in which the keys are written, because none of them is a plain
// integer. The province IDs depend on that order.
for (const [title, lines] of Object.entries(REGIONS)) {
  const region = { codice: title.slice(0, 2), denominazione: title.slice(3) };
  regions.push(region);
  // Each match is one line, since the dot doesn't cross line breaks. "AO Aosta: Aosta 45.74 7.32,
  // Courmayeur 45.79 6.97" gives the code AO, the name Aosta and the rest as the list. The second
  // pattern cuts that list into a name and two numbers each. A name may contain spaces, as in
  // "Riva del Garda", but no comma, because that ends an entry.
  for (const [, sigla = '', denominazione = '', list = ''] of lines.matchAll(/([A-Z]{2}) (.+): (.+)/g)) {
    // The length is read before the province is added, so the first one gets 1. The line of VB is
    // the eighth, which makes Verbania 8001 and Stresa 8002.
    const province = { id: provinces.length + 1, denominazione, sigla, region };
    provinces.push(province);
    // Venues store these IDs. Add new towns at the end of a line, so that the IDs of the others stay the same.
    for (const [index, [, name = '', lat, lng]] of [
      ...list.matchAll(/(\S[^,]*) ([\d.]+) ([\d.]+),?/g),
    ].entries())
      towns.push({
        id: province.id * 1000 + index + 1,
        denominazione: name,
        lat: Number(lat),
        lng: Number(lng),
        province,
      });
  }
}

/**
 * Accepts null and undefined, so callers can pass a venue's optional town without a check: neither
 * equals an ID, and the result is undefined. IDs are compared strictly, so one that comes as text
 * must be turned into a number first.
 */
export const findTown = (id: number | null | undefined) => towns.find((town) => town.id === id);

/** Returns a town by its name. For the demo's records. */
export function townNamed(name: string): Town {
  // Compares the exact spelling, unlike the public search: "Forlì" is found, "Forli" isn't. If two
  // towns shared a name, the first in the list would be returned.
  const town = towns.find(({ denominazione }) => denominazione === name);
  // A misspelled name stops the seeding at once and says which one it was, instead of leaving a
  // record without its town.
  if (!town) throw new Error(`Italy has no town "${name}".`);
  return town;
}
