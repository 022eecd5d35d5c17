import { useRestaurantMe } from '../../venue/restaurantApi';
import { useAdminCustomization } from './adminCustomizationApi';

/**
 * True until it is known which entries the menu has: those of the venue's modules would come in between the others. A
 * venue whose first read has failed keeps nobody waiting.
 */
export function useNavigationLoading(): boolean {
  const { loading } = useAdminCustomization();
  const { isPending, failureCount } = useRestaurantMe();
  return loading || (isPending && failureCount === 0);
}
