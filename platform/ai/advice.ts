/*
 * Turns a venue's records into a list of suggestions. The stores are read once, into a snapshot
 * that is handed to every rule, and a rule answers with one piece of advice or with undefined if
 * it has nothing to say. The order of the rules is therefore the order of the result. Dishes
 * arrive sorted by popularity, so the examples in the texts begin with the dishes that sell best.
 */
import type { AdvisorRecommendation } from '../../src/admin/dashboard/advisorModel';
import { pluralize } from '../../src/core/text/values';
import { isAllergenUndeclared, type Dish } from '../../src/menu/dishes/dishesModel';
import { categories, dishes } from '../menu/catalogue';
import { DAY } from '../kit/clock';
import type { Platform } from '../kit/platform';
import type { Stored, Venue } from '../kit/store';
import { orders } from '../service/orders';
import { diningTables } from '../service/tables';
import { restaurants } from '../venue/venues';
import { quoted } from './italian';
import { bestSellers } from './orderSkills';

/** A suggestion for improvement, based on the venue's records. */

export interface Advice extends AdvisorRecommendation {
  /** How to do it, for members who ask the assistant. */
  how: string;
}

/**
 * The rules see nothing but this snapshot, so a rule that needs another fact needs another field
 * here.
 */
interface Records {
  /**
   * Excludes the default language. The translation rule looks only at the first entry.
   */
  languages: string[];
  menu: readonly Stored<Dish>[];
  /** The names of the dishes ordered in the last 30 days, most popular first. */
  wanted: string[];
  /**
   * A category counts as filled as soon as a dish belongs to it, even one that is switched off.
   */
  emptyCategories: string[];
  tablesWithoutSeats: number[];
}

/**
 * Collects the snapshot. The best sellers are worked out first because the order of the menu
 * depends on them.
 */
function read({ platform, venue }: { platform: Platform; venue: Venue }): Records {
  // A rolling window counted back from this moment, not whole calendar days. ISO strings in UTC
  // have a fixed layout, so comparing them as text below compares the times.
  const since = new Date(platform.clock.now().getTime() - 30 * DAY).toISOString();
  const { menuLocales, menuDefaultLocale } = restaurants(platform).get(venue.id);
  const wanted = bestSellers(orders(venue).where(({ createdAt }) => createdAt >= since)).map(
    ([name]) => name,
  );
  // Dishes nobody ordered share the rank after the last best seller: with two names in wanted,
  // those get 0 and 1 and every other dish gets 2. The sort is stable, so dishes of equal rank
  // keep their stored order.
  const rank = ({ name }: Stored<Dish>) => (wanted.includes(name) ? wanted.indexOf(name) : wanted.length);
  return {
    languages: menuLocales.filter((locale) => locale !== menuDefaultLocale),
    // Best-selling dishes come first, because changes to them matter most.
    menu: dishes(venue)
      .where(({ active }) => active)
      .toSorted((left, right) => rank(left) - rank(right)),
    wanted,
    emptyCategories: categories(venue)
      .where(({ id, active }) => active && !dishes(venue).find(({ categoryId }) => categoryId === id))
      .map(({ name }) => name),
    tablesWithoutSeats: diningTables(venue)
      .where(({ active, capacity }) => active && capacity === null)
      .map(({ tableNumber }) => tableNumber),
  };
}

/**
 * Names at most three dishes, so that a long list doesn't swamp the text. The lists passed in keep
 * the menu's order, so these are the most ordered ones.
 */
const some = (list: readonly { name: string }[]) => quoted(list.slice(0, 3).map(({ name }) => name));
const countDishes = (list: readonly unknown[]) => pluralize(list.length, 'piatto', 'piatti');

/** Each rule checks one thing. The most important ones come first. */
const RULES: ((records: Records) => Advice | undefined)[] = [
  ({ menu }) =>
    menu.length > 0
      ? undefined
      : {
          title: 'Comincia il menu',
          body: 'Il listino è ancora vuoto: gli ospiti che aprono il tuo menu non trovano niente.',
          action: 'Apri le categorie',
          actionPath: '/admin/categories',
          how: 'Posso prepararlo io. Scrivimi per esempio «Crea un menu per pizzeria», poi correggi nomi e prezzi dal Listino.',
        },
  ({ menu }) => {
    // An empty menu gives an empty list here, so this rule stays silent and leaves the word to the
    // one about starting the menu.
    const open = menu.filter(isAllergenUndeclared);
    if (open.length === 0) return undefined;
    return {
      title: 'Dichiara gli allergeni',
      body: `Di ${countDishes(open)} non si conoscono gli allergeni. Dichiararli è un obbligo, e chi è allergico non ordina al buio.`,
      action: 'Apri il listino',
      actionPath: '/admin/dishes',
      how: `Apri il Listino, scegli un piatto e indica gli allergeni, oppure che non ne contiene. Comincia da ${some(open)}. Questo lo deve fare chi conosce le ricette: io non li dichiaro al posto tuo.`,
    };
  },
  ({ menu }) => {
    // A missing picture may be null or an empty string; both count.
    const bare = menu.filter(({ imageUrl }) => !imageUrl);
    if (bare.length === 0) return undefined;
    return {
      title: 'Aggiungi le foto ai piatti',
      body: `${countDishes(bare)} senza foto, a cominciare da «${bare[0]?.name}». Una foto aiuta chi non conosce la tua cucina a scegliere.`,
      action: 'Apri il listino',
      actionPath: '/admin/dishes',
      how: `Bastano il telefono e la luce di una finestra. Comincia dai più ordinati: ${some(bare)}. Apri il piatto dal Listino e carica la foto.`,
    };
  },
  ({ emptyCategories }) => {
    if (emptyCategories.length === 0) return undefined;
    return {
      title: 'Riempi le categorie vuote',
      body: `Gli ospiti non vedono ${quoted(emptyCategories)} finché non c'è almeno un piatto.`,
      action: 'Apri le categorie',
      actionPath: '/admin/categories',
      how: `Posso aggiungere io dei piatti, per esempio: «Aggiungi 3 piatti nella categoria ${emptyCategories[0]}». Oppure spengo la categoria finché non serve: «Disattiva ${emptyCategories[0]}».`,
    };
  },
  ({ menu, languages }) => {
    // Undefined if the menu has only its default language. The check inside the filter then keeps
    // every dish out of the list, and the next line returns.
    const [language] = languages;
    const missing = menu.filter(({ nameTranslations }) => language && !nameTranslations[language]);
    if (!language || missing.length === 0) return undefined;
    // Gives the language's Italian name, for example "inglese" for "en". A malformed language code
    // would throw a RangeError.
    const name = new Intl.DisplayNames('it', { type: 'language' }).of(language);
    return {
      title: `Completa il menu in ${name}`,
      body: `${countDishes(missing)} ${missing.length === 1 ? 'ha' : 'hanno'} il nome solo in italiano: chi legge il menu in ${name} non ${missing.length === 1 ? 'lo' : 'li'} capisce.`,
      action: 'Apri il listino',
      actionPath: '/admin/dishes',
      how: `Apri il piatto dal Listino e scrivi il nome in ${name}. Comincia da ${some(missing)}.`,
    };
  },
  ({ menu, wanted }) => {
    // Without orders, wanted[0] is undefined and no dish matches. If the top seller has left the
    // active menu, the rule stays silent and does not move on to the second.
    const best = menu.find(({ name }) => name === wanted[0]);
    if (!best || best.featured) return undefined;
    return {
      title: `Metti in evidenza «${best.name}»`,
      body: 'È il piatto più ordinato degli ultimi 30 giorni. In evidenza lo trova subito anche chi viene per la prima volta.',
      action: 'Apri il listino',
      actionPath: '/admin/dishes',
      how: `Apri «${best.name}» dal Listino e accendi «In evidenza»: nel menu avrà la sua etichetta.`,
    };
  },
  ({ tablesWithoutSeats: numbers }) => {
    // Only active tables whose capacity is null are listed; a capacity of 0 counts as given.
    if (numbers.length === 0) return undefined;
    return {
      title: 'Indica i posti dei tavoli',
      body: `${pluralize(numbers.length, 'tavolo non ha', 'tavoli non hanno')} un numero di posti e ${numbers.length === 1 ? 'resta fuori' : 'restano fuori'} dalle prenotazioni.`,
      action: 'Apri i tavoli',
      actionPath: '/admin/tables',
      how: `Mancano i posti per: ${numbers.join(', ')}. Si indicano dalla pagina Tavoli.`,
    };
  },
];

/**
 * Several rules can apply at once. With an empty menu, the first rule speaks and the other dish
 * rules are silent, but empty categories and tables without seats are still reported.
 */
export function advise(asked: { platform: Platform; venue: Venue }): Advice[] {
  const records = read(asked);
  return RULES.map((rule) => rule(records)).filter((advice) => advice !== undefined);
}
