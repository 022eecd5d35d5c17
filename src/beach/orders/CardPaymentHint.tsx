import { useRestaurantMe } from '../../venue/restaurantApi';

/** Reminds staff to ask before they collect money: orders don't show whether they were paid by card. */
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
