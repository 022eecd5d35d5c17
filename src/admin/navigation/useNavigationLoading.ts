import { useRestaurantMe } from '../../venue/restaurantApi';
import { useAdminCustomization } from './adminCustomizationApi';

/** True until the menu is complete, so that no entries push in later. A failed read of the venue doesn't delay it. */
export function useNavigationLoading(): boolean {
  const { loading } = useAdminCustomization();
  const { isPending, failureCount } = useRestaurantMe();
  return loading || (isPending && failureCount === 0);
}
