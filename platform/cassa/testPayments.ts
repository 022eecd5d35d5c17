/*
 * Draws a checkout page where the visitor picks how a test payment ends, then acts on that choice.
 * The GET route finds the checkout by the key in its path and draws it, and the form posts back to
 * the same path. There, `end` turns back, shows a refusal, or pays through `payCheckout` and leads
 * to the client's address. Refusals and checkouts that can't be paid go through `drawCheckout`
 * again, which picks the page from the checkout's state.
 */
import { html } from 'hono/html';
import { formatEuroCents } from '../../src/core/text/money';
import { CHECKOUT_PATH, findCheckout, isPayable, payCheckout, turnBack, type Checkout } from './checkouts';
import { draw, leadTo } from '../kit/testPage';
import type { Platform } from '../kit/platform';
import type { Request, Server } from '../kit/server';
import type { Stored } from '../kit/store';
import { restaurants } from '../venue/venues';

/** Replaces the payment service's page. You can try every outcome, but no money is moved. */

function drawCheckout(platform: Platform, checkout: Stored<Checkout>, problem = '') {
  const { venueId, amountCents, tipCents, cancelUrl, state } = checkout;
  // Tested before `isPayable`, so that reloading the page after paying leads back to the client
  // instead of saying that the payment is no longer open.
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

/** Returns to the address that the client provided, and adds the session ID. */
function leadBack({ successUrl, key }: Stored<Checkout>): Response {
  // The placeholder is replaced in the raw address, because parsing it as a URL first could escape
  // the braces. Without a placeholder, the key goes into `session_id`, and `set` overwrites a
  // value that is already there.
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
  // Someone else may have paid, or the bill may have changed, while this page was open, so the
  // state is tested again right before paying.
  if (!isPayable(platform, checkout)) return drawCheckout(platform, checkout);
  const isSilent = chosen === 'pay' && platform.disturbances.isPaymentServiceSilent;
  // The silent service only affects the plain `pay` choice, which then passes `never`. `late`
  // stays `late`, and `close` passes `soon` like an undisturbed `pay`.
  payCheckout(platform, checkout, isSilent ? 'never' : chosen === 'late' ? 'late' : 'soon');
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
