import { createContext, useContext } from 'react';

/** What a member of staff may do, as the roles of the venue grant it. */
export type PermissionCode =
  | 'DASHBOARD'
  | 'RESTAURANT_PROFILE_READ'
  | 'RESTAURANT_SETTINGS'
  | 'MENU_CATEGORIES'
  | 'MENU_SUBCATEGORIES'
  | 'MENU_DISHES'
  | 'RECIPES'
  | 'TABLES'
  | 'INVENTORY'
  | 'EXPENSES'
  | 'SITE_BUILDER'
  | 'RESERVATIONS'
  | 'EVENTS'
  | 'ORDERS_READ'
  | 'ORDERS_TAKE'
  | 'ORDERS_ADVANCE'
  | 'ORDERS_MANAGE'
  | 'ORDERS_CASH'
  | 'BEACH'
  | 'HOTEL_ROOMS'
  | 'HOTEL_STAYS'
  | 'HOUSEKEEPING'
  | 'HOTEL_CHARGES'
  | 'HOTEL_BOOKING'
  | 'PRINT_STUDIO'
  | 'FORUM'
  | 'AI_CHAT'
  | 'GUIDE'
  | 'STAFF_DELETE';

/** The signed-in member, as the server knows him. */
export interface StaffSession {
  email: string;
  owner: boolean;
  permissions: PermissionCode[];
  platformAdmin: boolean;
  consultant: boolean;
  marketingConsent: boolean;
  onboardingCompleted: boolean;
  restaurantId: number;
}

export interface LoginResult {
  firstLogin: boolean;
  consultant: boolean;
}

export interface StaffAuth {
  isAuthenticated: boolean;
  isLoading: boolean;
  /** A session is stored, but the server could not be asked about it. It is asked again until it answers. */
  sessionUnverifiable?: boolean;
  /** The first check got no answer, and a later one found the stored session good. */
  isResumed?: boolean;
  me: StaffSession | undefined;
  isOwner: boolean;
  isPlatformAdmin: boolean;
  hasPermission: (code: PermissionCode) => boolean;
  login: (email: string, password: string) => Promise<LoginResult>;
  logout: () => void;
  refreshMe: () => Promise<StaffSession>;
}

export const StaffAuthContext = createContext<StaffAuth | undefined>(undefined);

/** The staff session of the screens under the staff routes. */
export function useAuth(): StaffAuth {
  const auth = useContext(StaffAuthContext);
  if (!auth) throw new Error('useAuth must be used within AuthProvider');
  return auth;
}

/** The owner may do everything; the others what their role lists. */
export function permits(me: StaffSession | undefined, code: PermissionCode): boolean {
  if (!me) return false;
  return Boolean(me.owner) || (Array.isArray(me.permissions) && me.permissions.includes(code));
}
