import type { AllergenFilterSelection } from '../dishes/useAllergenFilter';
import type { GuestCart } from './useGuestCart';
import { PublicOrderModifierPicker } from './PublicOrderModifierPicker';

interface CartPickerProps {
  cart: GuestCart;
  filter: AllergenFilterSelection;
  /** All-you-can-eat: nothing has a price, and nothing may cost extra. */
  ayce?: boolean;
}

/** Asks for the options of the dish that is on its way into the cart. */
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
