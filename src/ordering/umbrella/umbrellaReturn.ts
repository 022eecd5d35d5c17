import type { ReturnKeys } from '../../cassa/online/paymentReturn';
import type { UmbrellaLink } from './umbrellaOrderApi';

/** How a card payment finds its way back to its own umbrella. */

export const RETURN_KEYS: ReturnKeys = { session: 'beach_order_session' };

export const returnPlace = ({ slug, umbrellaId }: UmbrellaLink) => `umbrella:${slug}:${umbrellaId}`;
