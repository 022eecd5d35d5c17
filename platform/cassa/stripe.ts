import { html } from 'hono/html';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { staff } from '../venue/staff';
import { restaurants } from '../venue/venues';

/** The payment service's own pages, as far as they can be tried here. */
const DASHBOARD = '/prova/stripe';

export function stripeRoutes(server: Server): void {
  server.post(
    '/api/restaurant/stripe-connect/dashboard-link',
    staff('RESTAURANT_SETTINGS'),
    ({ platform, venue }) => {
      if (!restaurants(platform).get(venue.id).stripeConnectOnboarded)
        refuse(409, 'Il tuo account Stripe non è ancora collegato: completa prima il wizard Pagamenti.');
      return { url: platform.link(DASHBOARD) };
    },
  );

  server.page(
    DASHBOARD,
    () =>
      html`<!doctype html>
        <html lang="it">
          <meta charset="utf-8" />
          <title>Stripe (prova)</title>
          <h1>Stripe, in prova</h1>
          <p>Qui un locale vero vede incassi, saldi e bonifici.</p>
        </html>`,
  );
}
