import type { ComponentProps } from 'react';
import { PublicDishCard } from '../dishes/PublicDishCard';
import { cartDishQuantity, type Cart } from './publicCart';

type CardProps = ComponentProps<typeof PublicDishCard>;

interface CartDishCardProps extends Pick<CardProps, 'dish' | 'lang' | 'undeclared'> {
  lines: Cart;
  cart: { add: CardProps['onAdd']; removeDish: CardProps['onRemove'] };
}

/** A dish where each is paid for and none is limited: at the kiosk, for takeaway, under an umbrella. */
export const CartDishCard = ({ lines, cart, ...card }: CartDishCardProps) => (
  <PublicDishCard
    {...card}
    orderMode="normal"
    quantity={cartDishQuantity(lines, card.dish.id)}
    onAdd={cart.add}
    onRemove={cart.removeDish}
  />
);
