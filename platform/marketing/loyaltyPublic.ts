/*
 * Lets guests find, open and use a venue's loyalty card with just an email address. Looking up a
 * card stores the address in a cookie, and the routes for joining, redeeming and listing movements
 * read it from there, so the lookup has to come first. venueByKey turns the key in the path into a
 * venue for each route, and heldCardId ties a card id in the path to the address in the cookie.
 */
import {
  activeRewards,
  publishedRulesVersion,
  type LoyaltyCard,
} from '../../src/marketing/loyalty/loyaltyModel';
import { emailAddress, flag, integer, orNull, read, readAll, textUpTo } from '../kit/fields';
import { refuse } from '../kit/refusal';
import { Reply, type Guard, type Request, type Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { venueOf } from '../venue/staff';
import { restaurants } from '../venue/venues';
import {
  cardOf,
  describeCard,
  describeMovement,
  loyaltyProgram,
  movementsOf,
  openCard,
  redeem,
  rewardsOf,
  wantsOffers,
  type Card,
} from './loyalty';
import { describeProgram } from './loyaltyAdmin';

/** The loyalty card without an account. The first request contains the email address, later ones a cookie with it. */

const PUBLIC = '/api/public/loyalty/:key';

/**
 * The key may be the restaurant's slug or its id, so both "da-mario" and "12" work.
 */
const venueByKey: Guard<{ venue: Venue }> = ({ platform, params: { key } }) => {
  const restaurant = restaurants(platform).find(({ id, slug }) => slug === key || String(id) === key);
  return { venue: venueOf(platform, (restaurant ?? refuse(404, 'Questo locale non esiste.')).id) };
};

/**
 * Matches the name only at the start of the header or after "; ", so a cookie whose name merely
 * ends in "loyalty" is ignored. Decoding undoes the encoding from the lookup: "x=1; loyalty=a%40b"
 * gives "a@b".
 */
export const lookedUpEmail = ({ header }: Request) =>
  decodeURIComponent(/(?:^|; )loyalty=([^;]+)/.exec(header('Cookie') ?? '')?.[1] ?? '');

const describeToHolder = (card: Card): LoyaltyCard => ({
  ...describeCard(card),
  marketingConsent: wantsOffers(card),
  rulesAcceptedVersion: card.rulesAcceptedVersion ?? null,
  rulesAcceptedAt: card.rulesAcceptedAt ?? null,
});

/**
 * The card must belong to the address in the cookie at this venue, and its id must match the path.
 * Otherwise an id alone would be enough to spend another holder's points.
 */
function heldCardId(request: Request & { venue: Venue }): number {
  const card = cardOf(request.platform, request.venue, lookedUpEmail(request));
  return card?.id === request.id ? card.id : refuse(403, 'Cerca di nuovo la carta con la tua email.');
}

export function publicLoyaltyRoutes(server: Server): void {
  server.get(`${PUBLIC}/program`, venueByKey, ({ venue }) => describeProgram(venue));
  server.get(`${PUBLIC}/rewards`, venueByKey, ({ venue }) => activeRewards(rewardsOf(venue)));

  server.get(`${PUBLIC}/card`, venueByKey, ({ platform, venue, query }) => {
    const { email } = readAll(query, {
      email: emailAddress,
    });
    const card = cardOf(platform, venue, email);
    // The cookie is set even if no card was found, because joining takes the address from it.
    // Path=/api also sends it to the customer routes, where cardHolder reads it.
    return new Reply(200, card && describeToHolder(card), {
      'Set-Cookie': `loyalty=${encodeURIComponent(email)}; Path=/api; HttpOnly; SameSite=Lax`,
    });
  });

  server.post(`${PUBLIC}/card`, venueByKey, (request) => {
    const { platform, venue, body } = request;
    const { adesione, rulesVersion, marketingConsent } = readAll(body, {
      adesione: flag,
      rulesVersion: orNull(integer),
      marketingConsent: flag,
    });
    const customerEmail = lookedUpEmail(request) || refuse(400, 'Cerca prima la carta con la tua email.');
    const program = loyaltyProgram(venue).get();
    if (!adesione || !program.enabled) refuse(409, 'Il programma fedeltà non è attivo.');
    // Null means that no rules were accepted, and is allowed. A number must match the version
    // published now.
    if (rulesVersion !== null && rulesVersion !== publishedRulesVersion(program))
      refuse(409, 'Il regolamento è cambiato: ricarica la pagina.');
    const now = platform.clock.now();
    // If the address already has a card, it is returned as it is, and the name and consent in this
    // request are ignored. Joining twice therefore doesn't open a second card.
    const card =
      cardOf(platform, venue, customerEmail) ??
      openCard(venue, now, {
        customerEmail,
        customerName: read(body, { name: textUpTo(120) }).name ?? null,
        marketingConsent,
        marketingConsentAt: marketingConsent ? now.toISOString() : null,
        rulesAcceptedVersion: rulesVersion,
        rulesAcceptedAt: rulesVersion === null ? null : now.toISOString(),
      });
    return describeToHolder(card);
  });

  server.post(`${PUBLIC}/card/:id/redeem`, venueByKey, (request) =>
    describeToHolder(
      redeem(
        request.platform,
        request.venue,
        heldCardId(request),
        readAll(request.body, { rewardId: integer }).rewardId,
      ),
    ),
  );

  server.get(`${PUBLIC}/card/:id/transactions`, venueByKey, (request) =>
    movementsOf(request.venue, heldCardId(request)).map(describeMovement),
  );
}
