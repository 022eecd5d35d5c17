import type { PermissionCode } from '../../core/session/staffSession';
import type { BusinessCategory, Restaurant } from '../../venue/restaurant';

/** What of the navigation depends on the platform and on the venue's modules. */

export interface NavPlatformFlags {
  hotelChannelManagerEnabled: boolean;
  paymentsEnabled: boolean;
  fiscalEnabled: boolean;
  rankEnabled: boolean;
  /** Nothing is announced as coming of a venue whose record isn't there. */
  isUnread?: boolean;
}

/** Everything counts as closed until the venue's record says otherwise. */
export function deriveNavPlatformFlags(venue: Partial<Restaurant> | undefined): NavPlatformFlags {
  return {
    hotelChannelManagerEnabled: venue?.hotelModule?.channelManagerEnabled === true,
    paymentsEnabled: venue?.platformPaymentsEnabled === true,
    fiscalEnabled: venue?.platformFiscalEnabled === true,
    rankEnabled: venue?.platformRankEnabled === true,
    isUnread: venue === undefined,
  };
}

export const isNavItemHiddenByPlatform = (key: string, flags: NavPlatformFlags) =>
  key === 'hotel-channels' && !flags.hotelChannelManagerEnabled;

export const isNavItemComingSoon = (key: string, flags: NavPlatformFlags) =>
  !flags.isUnread &&
  ((key === 'cassa' && !(flags.paymentsEnabled && flags.fiscalEnabled)) ||
    (key === 'rank' && !flags.rankEnabled));

export interface ModuleProbe {
  isOwner: boolean;
  hasPermission: (code: PermissionCode) => boolean;
}

const canAccessModule =
  (category: BusinessCategory, code: PermissionCode) =>
  (declared: readonly BusinessCategory[], { isOwner, hasPermission }: ModuleProbe) =>
    declared.includes(category) && (isOwner || hasPermission(code));

/** Who still sees a module's archive while the module is off. */
export const canAccessBeachModule = canAccessModule('BALNEAZIONE', 'BEACH');
export const canAccessHotelModule = canAccessModule('HOTEL', 'HOTEL_STAYS');
