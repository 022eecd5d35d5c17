import type { ComponentProps } from 'react';
import { PublicDishCard } from '../dishes/PublicDishCard';
import type { GuestCart } from './useGuestCart';
import { cartDishQuantity } from './publicCart';

interface CartDishCardProps extends Pick<
  ComponentProps<typeof PublicDishCard>,
  'dish' | 'languageOf' | 'undeclared'
> {
  cart: GuestCart;
}

/** A dish card for the kiosk, takeaway and umbrellas, where every dish has its price and none is limited. */
export const CartDishCard = ({ cart, ...card }: CartDishCardProps) => (
  <PublicDishCard
    {...card}
    orderMode="normal"
    quantity={cartDishQuantity(cart.lines, card.dish.id)}
    onAdd={cart.add}
    onRemove={cart.removeDish}
  />
);
