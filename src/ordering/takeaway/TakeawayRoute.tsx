import { useParams } from 'react-router';
import { useCustomer } from '../../core/session/customerSession';
import PublicTakeawayOrderPage from './PublicTakeawayOrderPage';

/** Takeaway for signed-in customers of the marketplace, whose name and email address are filled in. */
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
