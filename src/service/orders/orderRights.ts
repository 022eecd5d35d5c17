import { useAuth, type PermissionCode } from '../../core/session/staffSession';

/** What the member's role lets him do with orders. What it always refuses isn't offered to him. */
export function useOrderRights() {
  const { hasPermission } = useAuth();
  const holds = (...codes: PermissionCode[]) => codes.some(hasPermission);
  return {
    mayTake: holds('ORDERS_TAKE', 'ORDERS_MANAGE'),
    mayAdvance: holds('ORDERS_ADVANCE', 'ORDERS_MANAGE'),
    mayClear: holds('TABLES', 'ORDERS_TAKE', 'ORDERS_ADVANCE', 'ORDERS_MANAGE'),
    mayDelete: holds('ORDERS_MANAGE'),
  };
}
