/*
 * Serves the privacy notice as a public page, and lets staff read its state and edit the venue's
 * added text. The page and the staff answer take the controller's details from the same helper, so
 * both follow the current profile. Only the added text is stored here; the rest is put together on
 * each request.
 */
import { html } from 'hono/html';
import { MAX_PRIVACY_NOTICE_EXTRA, type PrivacyNotice } from '../../src/venue/profile/privacyNoticeModel';
import type { Restaurant } from '../../src/venue/restaurant';
import { readAll, textUpTo } from '../kit/fields';
import type { Platform } from '../kit/platform';
import type { Server } from '../kit/server';
import { venueRecord, type Stored, type Venue } from '../kit/store';
import { postalAddress } from './geography';
import { staff, venueOf } from './staff';
import { restaurants } from './venues';

/** The privacy notice for a venue's guests. It is generated from the profile, with the venue's own text at the end. */

const ownWords = venueRecord('privacyNotice', { integrazione: '' });

/** The name and value of each detail about the data controller. */
const controllerData = (restaurant: Stored<Restaurant>): [name: string, value: string][] => [
  ['ragione sociale', restaurant.ragioneSociale],
  ['partita IVA', restaurant.vatNumber],
  ['indirizzo', restaurant.address && postalAddress(restaurant)],
  ['email attività', restaurant.businessEmail],
];

/**
 * Builds the answer for both staff routes, so a save returns the same shape as a read.
 */
function describe(platform: Platform, venue: Venue): PrivacyNotice {
  const restaurant = restaurants(platform).get(venue.id);
  // An empty added text is reported as null. A detail that is empty or only spaces puts its name
  // in `datiMancanti`; `flatMap` drops the `[]` of the filled ones. With only the VAT number
  // blank, the list is `['partita IVA']`.
  return {
    integrazione: ownWords(venue).get().integrazione || null,
    datiMancanti: controllerData(restaurant).flatMap(([name, value]) => (value.trim() ? [] : name)),
    indirizzoPubblico: platform.link(`/${restaurant.slug}/privacy`),
  };
}

export function privacyNoticeRoutes(server: Server): void {
  const PATH = '/api/restaurant/privacy-notice';

  server.get(PATH, staff(), ({ platform, venue }) => describe(platform, venue));

  // Reading needs no particular permission, but saving does.
  server.put(PATH, staff('RESTAURANT_SETTINGS'), ({ platform, venue, body }) => {
    const { integrazione } = readAll(body, { integrazione: textUpTo(MAX_PRIVACY_NOTICE_EXTRA) });
    // Text made only of spaces is stored as '', which `describe` then reports as null.
    ownWords(venue).change({ integrazione: integrazione.trim() });
    return describe(platform, venue);
  });

  // The loyalty card links here with the key from its own address, which is either the venue's slug or its ID.
  server.page('/:key/privacy', ({ platform, params: { key } }) => {
    // IDs are compared as text, because the key comes from the address. An unknown key leaves
    // `restaurant` undefined, and nothing is drawn.
    const restaurant = restaurants(platform).find(({ id, slug }) => slug === key || String(id) === key);
    return (
      restaurant && drawNotice(restaurant, ownWords(venueOf(platform, restaurant.id)).get().integrazione)
    );
  });
}

/**
 * Defined below the route that uses it, which works because the route calls it only when a request
 * arrives. The `html` tag escapes the inserted values, so markup typed into the profile or the
 * added text shows as plain text. Blank lines split the added text into paragraphs; a single line
 * break does not.
 */
const drawNotice = (restaurant: Stored<Restaurant>, added: string) =>
  html`<!doctype html>
    <html lang="it">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <title>Informativa privacy · ${restaurant.name}</title>
      <body style="max-width: 40rem; margin: auto; padding: 2rem 1rem; font: 1.125rem/1.5 system-ui">
        <h1>Informativa privacy di ${restaurant.name}</h1>
        <h2>Titolare del trattamento</h2>
        <ul>
          ${controllerData(restaurant).map(([name, value]) => value && html`<li>${name}: ${value}</li>`)}
        </ul>
        <h2>Quali dati, e perché</h2>
        <p>
          Il locale tratta i dati che lasci quando prenoti, ordini o ti iscrivi alla carta fedeltà, per darti
          il servizio che hai chiesto. Puoi chiedergli di vederli, correggerli o cancellarli.
        </p>
        ${added && html`<h2>Altre informazioni dal locale</h2>`}
        ${added.split(/\n\s*\n/).map((paragraph) => html`<p>${paragraph}</p>`)}
      </body>
    </html>`;
