import { getNativeBrowser } from '../../core/native/externalUrl';
import { buildSettings } from '../../core/buildSettings';
import { leaveFor } from '../../core/page/leaving';
import { parseAddress } from '../../core/text/webAddress';
import { toast } from '../../ui/notices';

/** The payment service's own pages: paying, the customer's invoices, and setting up a venue's account. */
const HOSTS = new Set(['checkout.stripe.com', 'billing.stripe.com', 'connect.stripe.com']);

function isPaymentPage(address: string): boolean {
  const url = parseAddress(address);
  if (!url) return false;
  return (
    (url.protocol === 'https:' && HOSTS.has(url.hostname)) || url.origin === buildSettings.testPaymentOrigin
  );
}

/** What becomes of our page: it stays as it is, it is left, or the payment page lies over it. */
type RedirectOutcome = 'refused' | 'left' | 'covered';

/** The one gate to a payment page. Addresses come from the server; only those of the payment service pass. */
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
