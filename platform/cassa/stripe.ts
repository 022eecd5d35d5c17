/*
 * Simulates connecting a venue to Stripe, without contacting the real service. Staff request a
 * link, its page lets them choose how the connection ends, and that choice sets the flag on the
 * restaurant which the other routes check before they enable payments or open the dashboard.
 * Progress is kept in three places: the table of open links, the record that a connection was
 * begun, and the two flags on the restaurant.
 */
import { randomUUID } from 'node:crypto';
import { html } from 'hono/html';
import { flag, matching, readAll } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Request, Server } from '../kit/server';
import { platformTable, venueRecord } from '../kit/store';
import { staff } from '../venue/staff';
import { restaurants } from '../venue/venues';
import { draw, leadTo } from '../kit/testPage';

/** The venue's account at the payment service, and simple versions of that service's own pages. */

const DASHBOARD = '/prova/stripe';
const ONBOARDING = '/prova/stripe/collega';

/** Each link works once. */
const onboardingLinks = platformTable<{
  /**
   * The id is used to remove the row, while the key is the part that appears in the page's
   * address.
   */
  id: number;
  key: string;
  venueId: number;
  returnUrl: string;
  refreshUrl: string;
}>('onboardingLinks');

/** The account exists from the first link on, long before it can receive payments. */
const cardAccount = venueRecord('cardAccount', { isBegun: false });

/**
 * The browser is sent to these addresses at the end, so they must be complete: a bare path such as
 * /cassa doesn't match.
 */
const address = matching(/^https?:\/\/\S+$/, "L'indirizzo di ritorno non è valido.");

/**
 * Finds nothing for a key that was never given out or whose link was used. Both cases show the
 * same page.
 */
const findLink = ({ platform, params }: Request) =>
  onboardingLinks(platform).find(({ key }) => key === params.key);

/**
 * Showing the page doesn't use up the link, so it can be reloaded. Only sending the form does.
 */
function drawOnboarding(request: Request) {
  const link = findLink(request);
  const content = link
    ? html`<h1>Collega ${restaurants(request.platform).get(link.venueId).name}</h1>
        <p>È un collegamento di prova: non si apre nessun conto. Scegli tu come va a finire.</p>
        <form method="post" enctype="multipart/form-data">
          <button name="end" value="finish">Completa il collegamento</button>
          <button name="end" value="leave">Torna senza completare</button>
          <button name="end" value="expire">Il link scade</button>
        </form>`
    : html`<h1>Questo link è già stato usato</h1>`;
  return draw(content, 'Stripe (prova)');
}

function endOnboarding(request: Request) {
  const { platform, form } = request;
  const link = findLink(request);
  if (!link) return drawOnboarding(request);
  // Removed whatever the choice was, so sending the form a second time ends at the page for used
  // links. The link read before still supplies the venue and the addresses below.
  onboardingLinks(platform).remove(link.id);
  // Finishing doesn't enable payments yet. The venue does that in a separate step, through
  // payments-enabled.
  if (form.get('end') === 'finish')
    restaurants(platform).change(link.venueId, { stripeConnectOnboarded: true });
  // An expired link leads to refreshUrl, where the venue can ask for a new one. Finishing and
  // leaving both lead to returnUrl, so the venue has to call verify-onboarding to learn which it
  // was.
  return leadTo(form.get('end') === 'expire' ? link.refreshUrl : link.returnUrl);
}

export function stripeRoutes(server: Server): void {
  const BASE = '/api/restaurant/stripe-connect';
  const maySetUp = staff('RESTAURANT_SETTINGS');
  const NOT_CONNECTED = 'Il tuo account Stripe non è ancora collegato: completa prima il wizard Pagamenti.';

  server.post(`${BASE}/onboarding-link`, maySetUp, ({ platform, venue, body }) => {
    if (!restaurants(platform).get(venue.id).platformPaymentsEnabled)
      refuse(409, 'I pagamenti online non sono ancora disponibili.');
    const ways = readAll(body, { returnUrl: address, refreshUrl: address });
    // Set only after the addresses were read, and kept if the venue leaves the page without
    // finishing.
    cardAccount(venue).change({ isBegun: true });
    const { key } = onboardingLinks(platform).add({ ...ways, key: randomUUID(), venueId: venue.id });
    return { url: platform.link(`${ONBOARDING}/${key}`) };
  });
  server.post(`${BASE}/verify-onboarding`, maySetUp, ({ platform, venue }) => {
    const onboarded = restaurants(platform).get(venue.id).stripeConnectOnboarded;
    // Refuses only if no link was ever requested. A connection that was begun but not finished is
    // a normal answer, with onboarded false.
    if (!onboarded && !cardAccount(venue).get().isBegun) refuse(409, NOT_CONNECTED);
    return { onboarded };
  });
  server.put(`${BASE}/payments-enabled`, maySetUp, ({ platform, venue, body }) => {
    const { enabled } = readAll(body, { enabled: flag });
    // Needs a finished connection only for enabling. Disabling works at any time.
    if (enabled && !restaurants(platform).get(venue.id).stripeConnectOnboarded) refuse(409, NOT_CONNECTED);
    restaurants(platform).change(venue.id, { stripeConnectPaymentsEnabled: enabled });
  });
  // Resets the flags together, so that payments don't stay enabled for an account that is no
  // longer connected. Afterwards verify-onboarding refuses again until a new link is requested.
  server.delete(BASE, maySetUp, ({ platform, venue }) => {
    cardAccount(venue).change({ isBegun: false });
    restaurants(platform).change(venue.id, {
      stripeConnectOnboarded: false,
      stripeConnectPaymentsEnabled: false,
    });
  });
  server.post(`${BASE}/dashboard-link`, maySetUp, ({ platform, venue }) => {
    if (!restaurants(platform).get(venue.id).stripeConnectOnboarded) refuse(409, NOT_CONNECTED);
    return { url: platform.link(DASHBOARD) };
  });

  server.page(`${ONBOARDING}/:key`, drawOnboarding);
  // The form names no address of its own, so the browser posts it to the page that shows it. Both
  // routes therefore need the same path.
  server.page(`${ONBOARDING}/:key`, endOnboarding, 'POST');
  server.page(DASHBOARD, () =>
    draw(
      html`<h1>Stripe, in prova</h1>
        <p>Qui un locale vero vede incassi, saldi e bonifici.</p>`,
      'Stripe (prova)',
    ),
  );
}
