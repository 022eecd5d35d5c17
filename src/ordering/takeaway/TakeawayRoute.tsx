import { useParams } from 'react-router';
import { useCustomer } from '../../core/session/customerSession';
import PublicTakeawayOrderPage from './PublicTakeawayOrderPage';

/** Takeaway in the marketplace. Fills in the name and email address of signed-in customers. */
export default function TakeawayRoute() {
  const { slug = '' } = useParams();
  const { customer } = useCustomer();
  return (
    <PublicTakeawayOrderPage
      restaurantSlug={slug}
      initialContact={customer && { nome: customer.name, email: customer.email }}
    />
  );
}
