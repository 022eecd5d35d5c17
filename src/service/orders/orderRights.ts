import { useAuth, type PermissionCode } from '../../core/session/staffSession';

/** Returns what the member's role allows, so that screens don't offer what the server would refuse. */
export function useOrderRights() {
  const { hasPermission } = useAuth();
  const hasOneOf = (...codes: PermissionCode[]) => codes.some(hasPermission);
  return {
    mayTake: hasOneOf('ORDERS_TAKE', 'ORDERS_MANAGE'),
    mayAdvance: hasOneOf('ORDERS_ADVANCE', 'ORDERS_MANAGE'),
    mayClear: hasOneOf('TABLES', 'ORDERS_TAKE', 'ORDERS_ADVANCE', 'ORDERS_MANAGE'),
    mayDelete: hasOneOf('ORDERS_MANAGE'),
  };
}
