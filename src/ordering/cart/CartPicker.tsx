import type { AllergenFilterSelection } from '../dishes/useAllergenFilter';
import type { GuestCart } from './useGuestCart';
import { PublicOrderModifierPicker } from './PublicOrderModifierPicker';

interface CartPickerProps {
  cart: GuestCart;
  filter: AllergenFilterSelection;
  /** True for all you can eat: shows no prices, and allows no paid extras. */
  ayce?: boolean;
}

/** Asks for the options of the dish that is being added to the cart. */
export const CartPicker = ({ cart, filter, ayce = false }: CartPickerProps) =>
  cart.picking && (
    <PublicOrderModifierPicker
      dishName={cart.picking.dish.name}
      dishPrice={cart.picking.dish.price}
      groups={cart.picking.groups}
      showPrices={!ayce}
      paidAllowed={!ayce}
      excludedAllergens={filter.selected}
      onConfirm={cart.confirmPicking}
      onClose={cart.stopPicking}
    />
  );
