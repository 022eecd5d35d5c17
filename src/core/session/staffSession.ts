import { createContext, useContext } from 'react';

/** The permissions that a venue's roles grant to its staff. */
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

/** The signed-in member, as the server describes them. */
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
  /** True if the server couldn't be reached to check the stored session. The check is repeated until it answers. */
  sessionUnverifiable?: boolean;
  /** True if the first check got no answer, but a later one has confirmed the stored session. */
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

/** Returns the staff session. Only for screens under the staff routes. */
export function useAuth(): StaffAuth {
  const auth = useContext(StaffAuthContext);
  if (!auth) throw new Error('useAuth must be used within AuthProvider');
  return auth;
}

/** The owner may do everything, others only what their role allows. */
export function permits(me: StaffSession | undefined, code: PermissionCode): boolean {
  if (!me) return false;
  return Boolean(me.owner) || (Array.isArray(me.permissions) && me.permissions.includes(code));
}
