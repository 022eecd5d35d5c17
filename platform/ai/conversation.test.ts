/*
 * Tests the assistant by talking to it in Italian. Each sentence is added to the conversation,
 * replyTo answers the whole of it, and the test then checks the reply or the venue's records.
 * Every test starts with a new platform, a venue with three dishes, an owner and an empty
 * conversation. Within a test the order of the sentences matters, because the conversation is all
 * the assistant has to tell a new request from an answer.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { beachOrders } from '../beach/beach';
import { addBlock, umbrellaNumbered } from '../beach/umbrellas';
import { categories, dishes, subCategories } from '../menu/catalogue';
import { addCategory } from '../menu/categories';
import { addDish } from '../menu/dishes';
import { menus } from '../menu/menus';
import { Platform } from '../kit/platform';
import type { Venue } from '../kit/store';
import { orders } from '../service/orders';
import { actionLog } from '../venue/actionLog';
import { staffAccounts, staffRoles, venueOf, type StaffAccount } from '../venue/staff';
import { diningTables } from '../service/tables';
import { restaurants } from '../venue/venues';
import { EMPTY_MENU_FORM } from '../../src/menu/menus/menusModel';
import type { Restaurant } from '../../src/venue/restaurant';
import { replyTo, type Message, type ReplyEvent } from './conversation';

let platform: Platform;
let venue: Venue;
let member: Readonly<StaffAccount>;
/**
 * Both sides of the conversation, oldest first. Tests may add to it directly to stage a broken
 * reply.
 */
let said: Message[];

// Two dishes begin with "Spaghetti", so that a test can ask for one ambiguously, while "carbonara"
// and "tiramisù" each fit a single dish.
beforeEach(() => {
  platform = new Platform({ origin: '', demoPassword: '' });
  venue = venueOf(
    platform,
    restaurants(platform).add({ menuLocales: ['it'], menuDefaultLocale: 'it' } as Restaurant).id,
  );
  // An owner, so that permissions don't get in the way; the test about roles swaps this member for
  // another.
  member = staffAccounts(platform).add({ owner: true } as StaffAccount);
  said = [];
  const primi = addCategory(venue, { name: 'Primi' });
  const dolci = addCategory(venue, { name: 'Dolci' });
  addDish(venue, { name: 'Spaghetti alla carbonara', price: 12, categoryId: primi.id });
  addDish(venue, { name: 'Spaghetti alle vongole', price: 15, categoryId: primi.id });
  addDish(venue, { name: 'Tiramisù', price: 6, categoryId: dolci.id });
});

/** Says something in the current conversation, and continues if the reply is cut off. */
function say(text: string): { text: string; options?: string[]; replies: number } {
  said.push({ role: 'user', content: text });
  // Spreading the generator runs it to its end. Changes are made while the events are being read,
  // so without this nothing would happen.
  const events = [...replyTo(said, { platform, member, venue })];
  const done = events.at(-1) as Extract<ReplyEvent, { type: 'done' }>;
  // The next reply looks here for its own question and for the bullets of work already done.
  said.push({ role: 'assistant', content: done.text });
  // The sentence begins with "Continua", which makes the assistant go back to the request before
  // it. The texts are joined and the replies counted, so a request that needs two replies returns
  // 2. The options are those of the last reply.
  if (done.truncated) {
    const rest = say("Continua l'operazione da dove ti sei fermato.");
    return { ...rest, text: `${done.text}\n${rest.text}`, replies: rest.replies + 1 };
  }
  const ask = events.find((event) => event.type === 'ask');
  // Only questions end with "?". The next reply relies on that, and so does the panel, which shows them only once.
  expect(done.text.endsWith('?')).toBe(ask !== undefined || /^(Come|A che)/.test(done.text));
  // The question event has to carry the whole reply, including words said before the question.
  expect(ask?.domanda ?? done.text).toBe(done.text);
  return { text: done.text, options: ask?.opzioni, replies: 1 };
}

/**
 * Writes the menu as text, one line per category in stored order, so that one comparison also
 * catches unwanted changes elsewhere. Prices are plain numbers, so 5,50 € appears as 5.5.
 */
const menu = () =>
  categories(venue)
    .all()
    .map(({ id, name, active }) => {
      const listed = dishes(venue).where(({ categoryId }) => categoryId === id);
      const rows = listed.map((dish) => `${dish.name} ${dish.price}${dish.available ? '' : ' esaurito'}`);
      // An empty category keeps the space after its colon, which the expected texts must include.
      return `${name}${active ? '' : ' (spenta)'}: ${rows.join(', ')}`;
    })
    .join('\n');

/**
 * The two lines of the untouched menu. Expected results are derived from them, so they have to
 * match the dishes added before each test.
 */
const PRIMI = 'Primi: Spaghetti alla carbonara 12, Spaghetti alle vongole 15';
const DOLCI = 'Dolci: Tiramisù 6';

describe('one request changes the menu', () => {
  // Each row holds a request and the whole menu expected afterwards. In the row with three
  // categories, "primi" exists already despite its small letter, so only two are added. The
  // singular "categoria" keeps "Pane e coperto" as one name.
  it.each([
    ['Crea la categoria Pane e coperto', `${PRIMI}\n${DOLCI}\nPane e coperto: `],
    [
      'Potresti creare 3 categorie: Antipasti, primi e Secondi?',
      `${PRIMI}\n${DOLCI}\nAntipasti: \nSecondi: `,
    ],
    ['rinomina «Primi» in Paste e risotti', `${PRIMI.replace('Primi', 'Paste e risotti')}\n${DOLCI}`],
    ['Puoi disattivare i dolci, per favore?', `${PRIMI}\n${DOLCI.replace(':', ' (spenta):')}`],
    ['Aggiungi la panna cotta nei dolci a 5,50 €', `${PRIMI}\n${DOLCI}, Panna cotta 5.5`],
    ['Aggiungi la panna cotta 5,50 € nei dolci', `${PRIMI}\n${DOLCI}, Panna cotta 5.5`],
    ['Aggiungi la panna cotta € 5,5 nei dolci', `${PRIMI}\n${DOLCI}, Panna cotta 5.5`],
    ['Porta la carbonara a € 13,50', `${PRIMI.replace('12', '13.5')}\n${DOLCI}`],
    ['Il tiramisù è finito!', `${PRIMI}\n${DOLCI} esaurito`],
    [
      'Crea la categoria Zuppe e aggiungi il minestrone nelle Zuppe a 8 euro',
      `${PRIMI}\n${DOLCI}\nZuppe: Minestrone 8`,
    ],
  ])('%s', (request, result) => {
    say(request);
    expect(menu()).toBe(result);
    // Each change is logged with the assistant as its channel but the member's own role, so the
    // log tells who asked for it.
    expect(actionLog(venue).all().at(-1)).toMatchObject({ canale: 'ASSISTENTE_AI', ruolo: 'OWNER' });
  });

  it('creates subcategories', () => {
    // The plural noun makes "e" separate two names.
    say('Aggiungi sottocategorie Pasta fresca e Pasta secca alla categoria Primi');
    expect(
      subCategories(venue)
        .all()
        .map(({ name }) => name),
    ).toEqual(['Pasta fresca', 'Pasta secca']);
  });

  it('adds all dishes of a category to a menu', () => {
    menus(venue).add({ ...EMPTY_MENU_FORM, name: 'Pranzo', dishIds: [], schedules: [] });
    // "Questo menù" names no menu, so the assistant has to ask. "Pranzo" then counts as the answer
    // because this reply ends with a question mark.
    say('Aggiungi tutti i piatti della categoria Primi a questo menù');
    expect(say('Pranzo').text).toBe('«Pranzo» ora ha 2 piatti.');
    expect(menus(venue).all()[0]?.dishIds).toHaveLength(2);
  });
});

describe('a request with missing details', () => {
  // Two details are missing, and they are asked for one at a time. The wrong answer "Zuppe" leaves
  // the request open, and the dish appears only once the price is given.
  it('makes the assistant ask for the category and the price', () => {
    expect(say('Aggiungi il piatto Orecchiette')).toMatchObject({
      text: 'In quale categoria?',
      options: ['Primi', 'Dolci'],
    });
    expect(say('Zuppe').text).toBe('Non trovo «Zuppe». In quale categoria?');
    expect(say('Primi').text).toBe('A che prezzo?');
    say('11');
    expect(menu()).toBe(`${PRIMI}, Orecchiette 11\n${DOLCI}`);
  });

  it('makes the assistant ask which dish is meant', () => {
    // The word fits two dishes, so both are offered and neither is changed.
    expect(say('Gli spaghetti sono finiti').options).toEqual([
      'Spaghetti alla carbonara',
      'Spaghetti alle vongole',
    ]);
    say('Spaghetti alle vongole');
    expect(menu()).toBe(`${PRIMI} esaurito\n${DOLCI}`);
  });

  it('can be cancelled, and the member can change the subject', () => {
    say('Crea una categoria');
    say('Lascia stare');
    say('Crea una categoria');
    // The last question is still open here, but a sentence that is understood as a request of its
    // own replaces the pending one and isn't taken as a category name.
    expect(say('Quanto costa il tiramisù?').text).toBe('«Tiramisù» costa 6,00 €.');
    expect(menu()).toBe(`${PRIMI}\n${DOLCI}`);
  });
});

describe('a long operation', () => {
  it('continues where it was cut off, and keeps the existing dishes', () => {
    const { replies } = say('Crea un menu per pizzeria');
    // A reply makes at most eight changes, and this menu needs more than that.
    expect(replies).toBeGreaterThan(1);
    expect(menu()).toContain(`${DOLCI}\n`);
    // Matching the full line shows that no pizza was lost or added twice where one reply ended and
    // the next began.
    expect(menu()).toMatch(/\nPizze: Margherita 7, Marinara 6, Diavola 9, Quattro formaggi 9\n/);
  });

  it('adds the requested number of dishes, even if the connection broke in between', () => {
    // Added by hand because say would read the reply to its end.
    said.push({ role: 'user', content: 'Aggiungi 5 primi piatti tipici italiani' });
    let text = '';
    for (const event of replyTo(said, { platform, member, venue })) {
      if (event.type === 'chunk') text += event.text;
      // Splitting at two bullets gives three parts. The end event follows the change it reports,
      // so the second item is stored before the loop breaks off, and leaving the loop also stops
      // the generator.
      if (event.type === 'tool' && event.phase === 'end' && text.split('•').length === 3) break;
    }
    // Keeps only the text that arrived, as after a lost connection; the bullets in it tell the
    // next reply what is done.
    said.push({ role: 'assistant', content: text });
    say('continua');
    // Three dishes from the setup and five requested. A higher number would mean that the request
    // had started over.
    expect(dishes(venue).all()).toHaveLength(3 + 5);
  });
});

it("respects the permissions of the member's role", () => {
  const roleId = staffRoles(venue).add({ name: 'Sala', permissionCodes: ['AI_CHAT', 'MENU_DISHES'] }).id;
  // The role may edit dishes but not categories, so the first request is refused and the second
  // one works. The owner flag has to go for the role to count.
  member = { ...member, owner: false, roleId };
  expect(say('Crea la categoria Zuppe').text).toMatch(/^Il tuo ruolo non permette/);
  say('Il tiramisù è finito');
  expect(menu()).toBe(`${PRIMI}\n${DOLCI} esaurito`);
});

it('says so when it cannot do something', () => {
  // The requests share one conversation, so each must also be refused after the refusals before
  // it.
  for (const request of ['Elimina la categoria Primi', 'Prenota un volo', 'Crea un evento per Capodanno'])
    expect(say(request).text).toMatch(/^(Non elimino|Questo non lo so fare)/);
  expect(menu()).toBe(`${PRIMI}\n${DOLCI}`);
});

it('numbers new tables after the last one', () => {
  say('Aggiungi il tavolo 20 da 4');
  // The number of seats is missing, and the single answer "6" applies to both tables. Numbering
  // goes on from 20, although there is only one table.
  say('Crea due tavoli');
  say('6');
  expect(diningTables(venue).all()).toMatchObject([
    { tableNumber: 20, capacity: 4 },
    { tableNumber: 21, capacity: 6 },
    { tableNumber: 22, capacity: 6 },
  ]);
});

it('sums up the orders of the requested days', () => {
  // Places an order the given number of hours before the platform's current time, each with two
  // Tiramisù.
  const order = (hoursAgo: number, total: number, paymentStatus: 'PAID' | null) => {
    const createdAt = new Date(platform.clock.now().getTime() - hoursAgo * 3_600_000).toISOString();
    const items = [{ dishId: 1, dishName: 'Tiramisù', dishPrice: 6, quantity: 2 }];
    orders(venue).add({
      tableNumber: 1,
      status: 'PENDING',
      orderType: 'TABLE',
      createdAt,
      total,
      paymentStatus,
      items,
    });
  };
  // Today's orders come to 40.50 + 10 = 50.50, of which only the first is paid. The third, a day
  // earlier, must appear under yesterday alone.
  order(0, 40.5, 'PAID');
  order(0, 10, null);
  order(24, 99, null);
  expect(say("Com'è andata oggi?").text).toBe(
    'Oggi: 2 ordini per 50,50 €, di cui 40,50 € già pagati.\n• In attesa di accettazione: 2',
  );
  expect(say('Quanti ordini ieri?').text).toMatch(/^Ieri: 1 ordine per 99,00 €/);
  // Without a day in the question, 30 days count: three orders of two pieces make 6.
  expect(say('Quali piatti sono andati di più?').text).toBe(
    'Negli ultimi 30 giorni i più ordinati sono:\n• Tiramisù: 6',
  );
});

it('includes orders from umbrellas', () => {
  addBlock(venue, {
    fromNumber: 7,
    toNumber: 7,
    rowLabel: 'A',
    sector: null,
    lettiniCount: 2,
    priceCents: 2000,
  });
  // Umbrella orders have a store of their own and totals in cents, so 800 has to be reported as
  // 8,00 € beside table orders in euros.
  beachOrders(venue).add({
    umbrellaId: umbrellaNumbered(venue, 7)?.id ?? 0,
    status: 'CONSEGNATO',
    createdAt: platform.clock.now().toISOString(),
    items: [{ dishId: 1, dishName: 'Granita', quantity: 2 }],
    totalCents: 800,
    customerUserId: null,
    paid: false,
    invoice: null,
  });
  expect(say("Com'è andata oggi?").text).toMatch(/^Oggi: 1 ordine per 8,00 €/);
  expect(say('Quali piatti sono andati di più oggi?').text).toBe('Oggi i più ordinati sono:\n• Granita: 2');
});

it('answers questions from the manual, even in the middle of another request', () => {
  // Lacks a category, so a question is open when the manual is consulted.
  say('Aggiungi la minestra a 8 euro');
  // The class [^] also matches line breaks, which a dot would not, so the pattern can span the
  // whole answer.
  expect(say('Come invito un cameriere?').text).toMatch(
    /^📍 Locale → Team e ruoli\n[^]*Invita un collaboratore[^]*«Team e ruoli»/,
  );
  expect(say('Dove trovo i QR dei tavoli?').text).toContain('Scarica QR');
  expect(say('Come si pilota un aereo?').text).toContain('Questo non lo so fare');
});
