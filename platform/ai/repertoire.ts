/*
 * Keeps a fixed table of dishes and offers two ways to search it. `dishesFor` goes by theme and
 * returns all matches in table order, while `dishCalled` goes by name and returns the first match
 * or undefined. Both compare stems on either side, not raw words, so request and table must go
 * through the same `stemsOf`. The recipe writer uses both: one to suggest dishes for a theme, the
 * other to get the ingredients of a named dish. The results are the table's own objects, so a
 * caller must copy a dish before changing it.
 */
import { stemsOf } from './italian';

/** Dishes that every Italian kitchen knows, for venues that ask the assistant for ideas. */
export interface KnownDish {
  /**
   * `dishCalled` compares from the end, so the telling word belongs last: "Spaghetti alla
   * carbonara" is found by "carbonara", but not by "spaghetti". It puts a space before both sides,
   * so that a match starts at a whole word and not in the middle of one.
   */
  name: string;
  /** The usual price in euros. */
  price: number;
  /**
   * Separated by a comma and a space, because the recipe writer splits on exactly that. The order
   * counts as well: in a recipe that is cooked, the first ingredient is the one that the steps say
   * to cook, and the others are added to it.
   */
  ingredients: string;
  /** Words that requests for such a dish may contain. The first one is its course. */
  themes: string;
}

/**
 * Takes the themes before the ingredients. Both are plain strings, so the compiler doesn't notice
 * if they are swapped.
 */
const dish = (name: string, price: number, themes: string, ingredients: string): KnownDish => ({
  name,
  price,
  themes,
  ingredients,
});

/**
 * The order of the rows has effects. If a prompt only names a theme, the recipe writer takes the
 * dish at the position of its turn, so for "pasta" the first is the carbonara and the second the
 * amatriciana. If two names end alike, the earlier row wins: "al forno" finds the sea bass, not
 * the potatoes. The first theme becomes the category of a written recipe, and "aperitivi" or
 * "bibite" there leads to steps with a shaker instead of cooking.
 */
export const REPERTOIRE: readonly KnownDish[] = [
  dish('Bruschette al pomodoro', 6, 'antipasti vegetariani', 'pane casereccio, pomodoro, basilico, olio'),
  dish('Tagliere di salumi e formaggi', 14, 'antipasti carne', 'salumi misti, formaggi, miele'),
  dish('Insalata di mare', 13, 'antipasti pesce mare', 'polpo, calamari, gamberi, sedano, limone'),
  dish('Caprese', 9, 'antipasti vegetariani', 'mozzarella di bufala, pomodoro, basilico'),
  dish('Carciofi alla giudia', 8, 'antipasti vegetariani', 'carciofi, olio, limone'),
  dish('Panelle', 6, 'antipasti vegetariani fritti', 'farina di ceci, prezzemolo'),
  dish('Zucca in agrodolce', 7, 'antipasti vegetariani', 'zucca, aceto, menta'),
  dish('Vitello tonnato', 12, 'antipasti carne', 'vitello, salsa tonnata, capperi'),
  dish("Olive all'ascolana", 7, 'antipasti carne fritti', 'olive, carne, pangrattato'),
  dish('Supplì al telefono', 3, 'antipasti fritti', 'riso, ragù, mozzarella, pangrattato'),
  dish('Sauté di cozze', 11, 'antipasti pesce mare', 'cozze, aglio, prezzemolo, crostini'),

  dish('Spaghetti alla carbonara', 12, 'primi pasta', 'guanciale, uovo, pecorino romano, pepe'),
  dish("Bucatini all'amatriciana", 12, 'primi pasta', 'guanciale, pomodoro, pecorino romano'),
  dish('Rigatoni alla gricia', 11, 'primi pasta', 'guanciale, pecorino romano, pepe'),
  dish('Tagliatelle al ragù', 12, 'primi pasta carne', "pasta all'uovo, ragù di manzo e maiale"),
  dish('Spaghetti alle vongole', 15, 'primi pasta pesce mare', 'vongole veraci, aglio, prezzemolo'),
  dish('Trofie al pesto', 11, 'primi pasta vegetariani', 'basilico, pinoli, parmigiano, fagiolini, patate'),
  dish('Tonnarelli cacio e pepe', 11, 'primi pasta vegetariani', 'pecorino romano, pepe nero'),
  dish('Risotto alla milanese', 13, 'primi risotti', 'riso, zafferano, burro, parmigiano'),
  dish('Risotto alla pescatora', 16, 'primi risotti pesce mare', 'riso, cozze, vongole, gamberi, calamari'),
  dish('Lasagne alla bolognese', 12, 'primi pasta carne', "pasta all'uovo, ragù, besciamella, parmigiano"),
  dish('Gnocchi alla sorrentina', 11, 'primi vegetariani', 'gnocchi di patate, pomodoro, mozzarella'),
  dish('Ribollita', 9, 'primi zuppe vegetariani', 'cavolo nero, fagioli, pane raffermo'),
  dish('Minestrone', 8, 'primi zuppe vegetariani', 'verdure di stagione, fagioli, pasta'),

  dish('Tagliata di manzo', 20, 'secondi carne', 'controfiletto, rucola, scaglie di grana'),
  dish('Saltimbocca alla romana', 16, 'secondi carne', 'vitello, prosciutto crudo, salvia'),
  dish('Cotoletta alla milanese', 18, 'secondi carne', 'vitello, uovo, pangrattato, burro'),
  dish('Pollo alla cacciatora', 14, 'secondi carne', 'pollo, pomodoro, olive, rosmarino'),
  dish('Branzino al forno', 20, 'secondi pesce mare', 'branzino, patate, olive, pomodorini'),
  dish('Fritto misto di mare', 18, 'secondi pesce mare fritti', 'calamari, gamberi, alici, farina'),
  dish('Grigliata di pesce', 24, 'secondi pesce mare', 'pesce spada, gamberoni, calamari'),
  dish('Baccalà alla livornese', 17, 'secondi pesce mare', 'baccalà, pomodoro, capperi, olive'),
  dish('Parmigiana di melanzane', 12, 'secondi vegetariani', 'melanzane, pomodoro, mozzarella, parmigiano'),

  dish('Patate al forno', 5, 'contorni vegetariani', 'patate, rosmarino, olio'),
  dish('Verdure grigliate', 6, 'contorni vegetariani', 'zucchine, melanzane, peperoni'),
  dish('Insalata mista', 5, 'contorni vegetariani', 'lattuga, pomodori, carote'),
  dish('Cicoria ripassata', 5, 'contorni vegetariani', 'cicoria, aglio, peperoncino'),

  dish('Margherita', 7, 'pizze vegetariani', 'pomodoro, mozzarella, basilico'),
  dish('Marinara', 6, 'pizze vegetariani', 'pomodoro, aglio, origano'),
  dish('Diavola', 9, 'pizze carne', 'pomodoro, mozzarella, salame piccante'),
  dish('Quattro formaggi', 9, 'pizze vegetariani', 'mozzarella, gorgonzola, fontina, parmigiano'),
  dish('Capricciosa', 10, 'pizze carne', 'pomodoro, mozzarella, prosciutto cotto, carciofi, funghi, olive'),
  dish('Napoli', 8, 'pizze pesce', 'pomodoro, mozzarella, alici, capperi'),
  dish('Ortolana', 9, 'pizze vegetariani', 'pomodoro, mozzarella, verdure grigliate'),
  dish('Bufalina', 10, 'pizze vegetariani', 'pomodoro, mozzarella di bufala, basilico'),

  dish('Tiramisù', 6, 'dolci', 'savoiardi, mascarpone, caffè, uovo, cacao'),
  dish('Panna cotta ai frutti di bosco', 5, 'dolci', 'panna, zucchero, frutti di bosco'),
  dish('Cannolo siciliano', 5, 'dolci', 'cialda, ricotta di pecora, canditi'),
  dish('Torta della nonna', 6, 'dolci torte', 'pasta frolla, crema pasticcera, pinoli'),
  dish('Cheesecake', 6, 'dolci torte', 'formaggio fresco, biscotti, burro'),

  dish('Caffè espresso', 1.3, 'caffetteria caffè', 'caffè'),
  dish('Cappuccino', 1.8, 'caffetteria caffè', 'caffè, latte'),
  dish("Caffè d'orzo", 1.6, 'caffetteria caffè', 'orzo'),
  dish('Cioccolata calda', 3.5, 'caffetteria', 'cacao, latte, zucchero'),
  dish('Cornetto alla crema', 1.6, 'colazioni', 'pasta sfogliata, crema pasticcera'),
  dish('Pane, burro e marmellata', 3.5, 'colazioni', 'pane, burro, marmellata'),
  dish('Yogurt con muesli e frutta', 5, 'colazioni', 'yogurt, cereali, frutta fresca'),
  dish("Spremuta d'arancia", 3.5, 'colazioni bibite', 'arance'),

  dish('Toast prosciutto e formaggio', 4.5, 'panini carne', 'pane in cassetta, prosciutto cotto, fontina'),
  dish('Piadina crudo e squacquerone', 7, 'panini carne', 'piadina, prosciutto crudo, squacquerone, rucola'),
  dish('Hamburger classico', 11, 'panini carne', 'manzo, cheddar, lattuga, pomodoro, pane al sesamo'),
  dish('Panino caprese', 6, 'panini vegetariani', 'mozzarella, pomodoro, basilico'),

  dish('Spritz', 6, 'aperitivi cocktail', 'prosecco, bitter, seltz, arancia'),
  dish('Negroni', 8, 'aperitivi cocktail', 'gin, vermut rosso, bitter'),
  dish('Americano', 7, 'aperitivi cocktail', 'vermut rosso, bitter, seltz'),
  dish('Analcolico alla frutta', 6, 'aperitivi cocktail', 'succhi di frutta, seltz'),

  dish('Acqua naturale 75 cl', 2.5, 'bibite bevande', 'acqua'),
  dish('Acqua frizzante 75 cl', 2.5, 'bibite bevande', 'acqua'),
  dish('Birra alla spina 40 cl', 5, 'bibite bevande birre', "acqua, malto d'orzo, luppolo"),
  dish('Calice di vino della casa', 4, 'bibite bevande vini', 'vino'),
];

/** Words that don't help to find out which dishes are wanted. */
const VAGUE = new Set(
  stemsOf('piatti voci ricette tipici tradizionali classici italiani nuovi buoni altri semplici'),
);

/** Returns the dishes that match all words, for example "secondi di pesce". An unknown word matches none. */
export function dishesFor(words: string): KnownDish[] {
  // Drops the vague words first, because no dish has them among its themes and they would rule out
  // every row. "Primi piatti tipici" is therefore searched as "primi" alone.
  const wanted = stemsOf(words).filter((stem) => !VAGUE.has(stem));
  // `every` is true for an empty list, so without this line a request of only vague words, such as
  // "piatti tipici", would return the whole table.
  if (wanted.length === 0) return [];
  return REPERTOIRE.filter(({ themes }) => {
    // Only the themes are searched, not the name or the ingredients. "Primi zafferano" finds
    // nothing, although a risotto contains saffron.
    const known = stemsOf(themes);
    // Each wanted stem must be present: "secondi pesce" keeps the grilled fish and drops the
    // sliced beef, which shares only the course.
    return wanted.every((stem) => known.includes(stem));
  });
}

/** Finds a dish by the end of its name, for example "carbonara". */
export const dishCalled = (words: string) =>
  REPERTOIRE.find(({ name }) => ` ${stemsOf(name).join(' ')}`.endsWith(` ${stemsOf(words).join(' ')}`));
