/*
 * Gives customers their loyalty cards from all restaurants in one place, with history, paid
 * orders, consents and a way to prove their email address. Cards are stored per venue and linked
 * to a person by email alone, so cardsOfEmail searches venue by venue, and cardsOfCustomer does so
 * only for a proven address. The account routes build on that list, while the consent routes use
 * the cardHolder guard, which also accepts the address in the public card's cookie. The proof
 * starts with a mailed link and ends on the page that marks the account as proven.
 */
import { html } from 'hono/html';
import {
  publishedRulesVersion,
  type CustomerCard,
  type CustomerOrderSummary,
  type LoyaltyHistoryEntry,
} from '../../src/marketing/loyalty/loyaltyModel';
import { draw, leadTo } from '../kit/testPage';
import {
  customer,
  customerAccounts,
  findCustomer,
  hasProvenEmail,
  type CustomerAccount,
} from '../customer/customers';
import { DAY, MINUTE } from '../kit/clock';
import { integer, readAll } from '../kit/fields';
import { mailedLinks } from '../kit/mailedLinks';
import { pick } from '../kit/pick';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Guard, Server } from '../kit/server';
import type { Stored, Venue } from '../kit/store';
import { orders } from '../service/orders';
import { venueOf } from '../venue/staff';
import { restaurants } from '../venue/venues';
import {
  cardOf,
  detachCard,
  expiryOf,
  loyaltyCards,
  loyaltyProgram,
  movementsOf,
  wantsOffers,
  type Card,
} from './loyalty';
import { lookedUpEmail } from './loyaltyPublic';

/** The loyalty cards in a customer's account. It shows those with the customer's email address, once that is proven. */

const ME = '/api/customer/me';

/**
 * Asks each restaurant in turn and drops those without a card for this address. Since cardOf goes
 * through currentCards, the search also books expired points, so the balances are up to date.
 */
const cardsOfEmail = (platform: Platform, email: string) =>
  restaurants(platform)
    .all()
    .flatMap((restaurant) => {
      const venue = venueOf(platform, restaurant.id);
      const card = cardOf(platform, venue, email);
      return card ? { restaurant, venue, card } : [];
    });

/**
 * An account with an unproven address gets an empty list rather than an error. The proof route is
 * the way out of that state.
 */
export const cardsOfCustomer = (platform: Platform, account: Stored<CustomerAccount>) =>
  hasProvenEmail(account) ? cardsOfEmail(platform, account.email) : [];

/** Customers can change their consents in their account, or on the public card without one. */
const cardHolder: Guard<{ venue: Venue; card: Card }> = (request) => {
  const account = findCustomer(request);
  // Someone may be logged in and also have looked up a card by another address, so both sources
  // count. Without the cookie, the second one adds nothing.
  const held = [
    ...(account ? cardsOfCustomer(request.platform, account) : []),
    ...cardsOfEmail(request.platform, lookedUpEmail(request)),
  ];
  // 401 means that a login was sent but no account was found for it, so the customer has to log in
  // again. In the other cases the card isn't among those held, which gives 404.
  return (
    held.find(({ card }) => card.id === request.id) ??
    refuse(request.header('Authorization') && !account ? 401 : 404, 'Questa carta non è tua.')
  );
};

function describe(
  platform: Platform,
  { restaurant, venue, card }: ReturnType<typeof cardsOfEmail>[number],
): CustomerCard {
  // Undefined if the points don't expire, for example while the programme is off or the balance is
  // 0. The card then has no expiry date and isn't marked as expiring soon.
  const expiry = expiryOf(venue, card);
  // With 7 days of notice, points that run out in 6 days are marked as expiring soon, and those
  // with 8 days left are not.
  const notice = (loyaltyProgram(venue).get().notifyBeforeExpiryDays ?? 0) * DAY;
  return {
    cardId: card.id,
    restaurantId: restaurant.id,
    restaurantName: restaurant.name,
    restaurantSlug: restaurant.slug,
    ...pick(card, 'currentPoints', 'totalPointsEarned', 'createdAt', 'lastActivityAt'),
    ...pick(card, 'rulesAcceptedVersion', 'rulesAcceptedAt'),
    expiringSoon: expiry !== undefined && expiry.getTime() - platform.clock.now().getTime() <= notice,
    expiresAt: expiry?.toISOString() ?? null,
    consensoMarketing: wantsOffers(card),
    consensoMarketingIl: card.marketingConsentAt ?? null,
    consensoDato: card.wantsAlerts === true,
  };
}

const ownershipProofs = mailedLinks<{ accountId: number }>('emailOwnershipProofs', DAY);
const PROOF_PATH = '/conferma-indirizzo';
const PROOFS_A_DAY = 3;
const SPENT_PROOF = draw(
  html`<h1>Il link è scaduto o è già stato usato.</h1>
    <p>Se <a href="/cliente">nel tuo profilo</a> mancano ancora delle carte, chiedine lì uno nuovo.</p>`,
  "Conferma dell'indirizzo",
);

/**
 * Returns a status instead of refusing, so that the profile can tell the customer why no email was
 * sent.
 */
function askForProof(platform: Platform, account: Stored<CustomerAccount>): string {
  if (hasProvenEmail(account)) return 'ALREADY_PROVEN';
  const now = platform.clock.now().getTime();
  // Counts over the last 24 hours, not per calendar day. After emails at 9:00, 12:00 and 18:00,
  // the next one is possible at 9:00 the following day. Older times are dropped here, so the
  // stored list stays at three entries or fewer.
  const sent = (account.proofsSentAt ?? []).filter((at) => at > now - DAY);
  if (sent.length >= PROOFS_A_DAY) return 'DAILY_LIMIT';
  // Leaves at least five minutes between two emails. The daily limit is checked first, so it is
  // the answer when both apply.
  if (sent.some((at) => at > now - 5 * MINUTE)) return 'RECENTLY_SENT';
  customerAccounts(platform).change(account.id, { proofsSentAt: [...sent, now] });
  ownershipProofs.send(
    platform,
    { accountId: account.id },
    { to: account.email, subject: 'Conferma che questo indirizzo è tuo', path: PROOF_PATH },
  );
  return 'SENT';
}

export function customerLoyaltyRoutes(server: Server): void {
  server.get(`${ME}/cards`, customer, ({ platform, customer: account }) =>
    cardsOfCustomer(platform, account).map((held) => describe(platform, held)),
  );

  // Merges the movements of several venues into one list, newest first. The sort is stable, so
  // movements of one card with the same time keep the order from movementsOf.
  server.get(`${ME}/loyalty-history`, customer, ({ platform, customer: account }): LoyaltyHistoryEntry[] =>
    cardsOfCustomer(platform, account)
      .flatMap(({ restaurant, venue, card }) =>
        movementsOf(venue, card.id).map(({ type, points, description, createdAt }) => ({
          type,
          points,
          description,
          createdAt,
          restaurantId: restaurant.id,
          restaurantName: restaurant.name,
        })),
      )
      .toSorted((one, other) => other.createdAt.localeCompare(one.createdAt)),
  );

  server.get(`${ME}/orders`, customer, ({ platform, customer: account, query }): CustomerOrderSummary[] => {
    // A missing restaurantId becomes NaN, which equals no id, so the answer is an empty list.
    const held = cardsOfCustomer(platform, account).find(
      ({ venue }) => venue.id === Number(query.restaurantId),
    );
    if (!held) return [];
    // Orders are found through the movements that name them, so a bill that earned no points
    // doesn't appear. The date is compared with the first ten characters of the movement's time,
    // which is when the bill was paid, not when the order was placed.
    const paid = movementsOf(held.venue, held.card.id).flatMap(({ createdAt, orderIds = [] }) =>
      createdAt.slice(0, 10) === query.date ? orderIds : [],
    );
    return orders(held.venue)
      .where(({ id }) => paid.includes(id))
      .map(({ id, createdAt, ayceMode, total, items }) => ({
        orderId: id,
        createdAt,
        ayceMode,
        total,
        items: items.map(({ quantity, dishName }) => ({ quantity, dishName })),
      }));
  });

  const CARD = `${ME}/cards/:id`;
  server.post(
    `${CARD}/consent`,
    cardHolder,
    ({ venue, id }) => void loyaltyCards(venue).change(id, { wantsAlerts: true }),
  );
  // Clears unsubscribed as well, because wantsOffers stays false while it is set, whatever the
  // consent says.
  server.post(
    `${CARD}/marketing-consent`,
    cardHolder,
    ({ platform, venue, id }) =>
      void loyaltyCards(venue).change(id, {
        marketingConsent: true,
        unsubscribed: false,
        marketingConsentAt: platform.clock.now().toISOString(),
      }),
  );
  server.delete(
    `${CARD}/marketing-consent`,
    cardHolder,
    ({ venue, id }) =>
      void loyaltyCards(venue).change(id, { marketingConsent: false, marketingConsentAt: null }),
  );
  // The accepted version must be the one published now. If the venue changed its rules while the
  // page was open, the holder has to load and read the new text first.
  server.post(`${CARD}/rules-acceptance`, cardHolder, ({ platform, venue, id, body }) => {
    const { version } = readAll(body, { version: integer });
    if (version !== publishedRulesVersion(loyaltyProgram(venue).get()))
      refuse(409, 'Il regolamento è cambiato: ricarica la pagina.');
    loyaltyCards(venue).change(id, {
      rulesAcceptedVersion: version,
      rulesAcceptedAt: platform.clock.now().toISOString(),
    });
  });

  // Needs an account, unlike the consents above. The card is detached and not deleted, so it still
  // counts in the venue's dashboard totals.
  server.delete(CARD, customer, ({ platform, customer: account, id }) => {
    const { venue } =
      cardsOfCustomer(platform, account).find(({ card }) => card.id === id) ??
      refuse(404, 'Questa carta non è tua.');
    detachCard(venue, id);
  });

  server.post(`${ME}/email-ownership-proof`, customer, ({ platform, customer: account }) => ({
    status: askForProof(platform, account),
  }));
  server.page(PROOF_PATH, ({ platform, query }) => {
    const { token = '' } = query;
    // The token is checked before it is spent, so a link that no longer works leads to a page with
    // an explanation.
    if (!ownershipProofs.peek(platform, token)) return SPENT_PROOF;
    const { accountId } = ownershipProofs.spend(platform, token);
    // From here on, the account's address counts as proven, so its cards can appear in the
    // profile.
    customerAccounts(platform).change(accountId, { emailProven: true });
    return leadTo(platform.link('/cliente'));
  });
}
