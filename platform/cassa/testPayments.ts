import { html } from 'hono/html';
import { formatEuroCents } from '../../src/core/text/money';
import { CHECKOUT_PATH, findCheckout, isPayable, payCheckout, turnBack, type Checkout } from './checkouts';
import type { Platform } from '../kit/platform';
import type { Request, Server } from '../kit/server';
import type { Stored } from '../kit/store';
import { restaurants } from '../venue/venues';

/** Takes the place of the payment service's page. Everything can happen here but that money moves. */

const STYLE = `
  :root { color-scheme: light dark; font: 1.0625rem/1.5 system-ui, sans-serif; }
  body { margin: 0; min-height: 100dvh; display: grid; place-content: center; padding: 1.5rem; }
  main { display: grid; gap: 1rem; width: min(24rem, calc(100vw - 3rem)); }
  h1 { margin: 0; font-size: 1.25rem; }
  p { margin: 0; }
  strong { font-size: 2.5rem; line-height: 1.1; font-variant-numeric: tabular-nums; }
  form { display: grid; gap: 0.5rem; }
  button { min-height: 3rem; padding: 0.5rem 1rem; border: 1px solid; border-radius: 0.75rem;
    background: none; color: inherit; font: inherit; cursor: pointer; }
  button:first-child { border-color: #2b6a47; background: #2b6a47; color: #fff; font-weight: 650; }
  [role=alert] { padding: 0.75rem 1rem; border-radius: 0.75rem; background: #b3261e; color: #fff; }
`;

export const draw = (content: ReturnType<typeof html>, title = 'Pagamento di prova') =>
  html`<!doctype html>
    <html lang="it">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width" />
        <meta name="referrer" content="no-referrer" />
        <title>${title}</title>
        <style>
          ${STYLE}
        </style>
      </head>
      <body>
        <main>${content}</main>
      </body>
    </html>`;

function drawCheckout(platform: Platform, checkout: Stored<Checkout>, problem = '') {
  const { venueId, amountCents, tipCents, cancelUrl, state } = checkout;
  if (state === 'PAID' || state === 'CONFIRMING') return leadBack(checkout);
  if (!isPayable(platform, checkout))
    return draw(
      html`<h1>Questo pagamento non è più aperto</h1>
        <p>Ha già pagato qualcun altro, oppure il conto è cambiato. Non ti è stato addebitato nulla.</p>
        <p><a href="${cancelUrl}">Torna al locale</a></p>`,
    );
  return draw(
    html`<h1>${restaurants(platform).get(venueId).name}</h1>
      <strong>${formatEuroCents(amountCents)}</strong>
      ${tipCents > 0 ? html`<p>di cui ${formatEuroCents(tipCents)} di mancia</p>` : ''}
      <p>È un pagamento di prova: non si muove denaro. Scegli tu come va a finire.</p>
      ${problem && html`<p role="alert">${problem}</p>`}
      <form method="post" enctype="multipart/form-data">
        <button name="end" value="pay">Paga</button>
        <button name="end" value="late">Paga, ma la conferma arriva tardi</button>
        <button name="end" value="close">Paga e chiudi la finestra</button>
        <button name="end" value="refuse">La carta viene rifiutata</button>
        <button name="end" value="back">Torna indietro senza pagare</button>
      </form>`,
  );
}

const SESSION_PLACE = '{CHECKOUT_SESSION_ID}';

export const leadTo = (address: string) =>
  new Response(null, { status: 303, headers: { Location: address } });

/** The service leads back to the address that it was given, and says which payment it was. */
function leadBack({ successUrl, key }: Stored<Checkout>): Response {
  if (successUrl.includes(SESSION_PLACE)) return leadTo(successUrl.replace(SESSION_PLACE, key));
  const back = new URL(successUrl);
  back.searchParams.set('session_id', key);
  return leadTo(back.href);
}

function end({ platform, params, form }: Request) {
  const checkout = findCheckout(platform, params.key);
  if (!checkout) return undefined;
  const chosen = form.get('end');
  if (chosen === 'back') {
    turnBack(platform, checkout);
    return leadTo(checkout.cancelUrl);
  }
  if (chosen === 'refuse') return drawCheckout(platform, checkout, 'La carta è stata rifiutata.');
  if (!isPayable(platform, checkout)) return drawCheckout(platform, checkout);
  payCheckout(platform, checkout, chosen === 'late');
  if (chosen !== 'close') return leadBack(checkout);
  return draw(
    html`<h1>Pagato</h1>
      <p>Ora chiudi questa finestra: il locale lo sa già, e tu lo scopri quando torni.</p>`,
  );
}

export function testPaymentRoutes(server: Server): void {
  const path = `${CHECKOUT_PATH}/:key`;
  server.page(path, ({ platform, params }) => {
    const checkout = findCheckout(platform, params.key);
    return checkout && drawCheckout(platform, checkout);
  });
  server.page(path, end, 'POST');
}
