import { getNativeBrowser } from '../../core/native/externalUrl';
import { buildSettings } from '../../core/buildSettings';
import { leaveFor } from '../../core/page/leaving';
import { parseAddress } from '../../core/text/webAddress';
import { toast } from '../../ui/notices';

/** The payment service's pages for payments, customers' invoices, and the setup of a venue's account. */
const HOSTS = new Set(['checkout.stripe.com', 'billing.stripe.com', 'connect.stripe.com']);

function isPaymentPage(address: string): boolean {
  const url = parseAddress(address);
  if (!url) return false;
  return (
    (url.protocol === 'https:' && HOSTS.has(url.hostname)) || url.origin === buildSettings.testPaymentOrigin
  );
}

/** Our page stays open, or the browser leaves it, or the payment page opens on top of it. */
type RedirectOutcome = 'refused' | 'left' | 'covered';

/** Opens a payment page. Always use this, because it only accepts URLs of the payment service. */
export async function safeStripeRedirect(address: string): Promise<RedirectOutcome> {
  if (!isPaymentPage(address)) {
    toast.error('URL di pagamento non valido. Riprova o contatta il supporto.');
    return 'refused';
  }
  const browser = await getNativeBrowser();
  try {
    if (browser) {
      await browser.open({ url: address });
      return 'covered';
    }
  } catch (error) {
    console.error('[safeStripeRedirect] Browser.open fallito, la pagina stessa va al pagamento:', error);
  }
  leaveFor(address);
  return 'left';
}
