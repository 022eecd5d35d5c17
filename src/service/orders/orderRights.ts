import { useAuth, type PermissionCode } from '../../core/session/staffSession';

/** Returns what the member's role allows, so that screens don't offer what the server would refuse. */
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
