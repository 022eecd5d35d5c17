import { useParams } from 'react-router';
import { useCustomer } from '../../core/session/customerSession';
import PublicTakeawayOrderPage from './PublicTakeawayOrderPage';

/** Takeaway for the marketplace's customers, who needn't tell again who they are. */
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
