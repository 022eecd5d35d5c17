import { queryOptions } from '@tanstack/react-query';
import { postRecord, readList } from '../../core/http/apiClient';
import { dropNulls } from '../../core/http/dropNulls';
import { NEVER_SAVED } from '../../core/http/queryClient';
import type { OrderLine } from '../cart/publicCart';
import { readGuestMenu } from '../guestMenu';
import { publicPath } from '../publicPaths';
import { publicVenueKey } from '../publicVenueApi';

/** Calls for guests who order from an umbrella. */

/** The data in the umbrella's QR code. */
export interface UmbrellaLink {
  slug: string;
  umbrellaId: number;
  qrToken: string;
  /** The umbrella's name, as guests know it. */
  label: string;
}

export interface BeachOrderReceipt {
  id: number;
  totalCents: number;
  /** The total of the cart. Guests who rent the umbrella may get a discount, which only the server knows. */
  cartCents?: number;
}

export const beachMenuQuery = (slug: string, lang: string) =>
  queryOptions({
    queryKey: [...publicVenueKey(slug), 'beach-menu', lang],
    queryFn: async () =>
      readGuestMenu(dropNulls(await readList(publicPath(slug, 'beach/menu'), { params: { lang } }))),
    meta: NEVER_SAVED,
  });

interface BeachOrderRequest {
  guestNote: string | null;
  items: OrderLine[];
}

/** Sends the customer's session, so that signed-in guests get their points: this page asks for no email address. */
export const sendBeachOrder = ({ slug, umbrellaId, qrToken }: UmbrellaLink, order: BeachOrderRequest) =>
  postRecord<BeachOrderReceipt>(
    publicPath(slug, 'beach/orders'),
    { umbrellaId, qrToken, ...order },
    { session: 'customer' },
  );

export const openBeachCheckout = async (
  { slug, qrToken }: UmbrellaLink,
  orderId: number,
  wish: { successUrl: string; cancelUrl: string },
) =>
  (
    await postRecord<{ checkoutUrl: string }>(publicPath(slug, `beach/orders/${orderId}/checkout`), {
      qrToken,
      ...wish,
    })
  ).checkoutUrl;

export const verifyBeachPayment = (slug: string, sessionId: string) =>
  postRecord<{ paid: boolean }>(publicPath(slug, 'beach/verify-order-payment'), { sessionId });
