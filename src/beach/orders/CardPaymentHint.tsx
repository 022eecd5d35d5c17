import { useRestaurantMe } from '../../venue/restaurantApi';

/** The orders don't tell which of them were paid by card: whoever brings one would ask for the money again. */
export function CardPaymentHint() {
  const { data: venue } = useRestaurantMe();
  if (!venue?.stripeConnectPaymentsEnabled) return null;
  return (
    <p className="small soft">
      I clienti possono pagare con la carta mentre ordinano: prima di incassare all'ombrellone chiedi se è già
      pagato.
    </p>
  );
}
