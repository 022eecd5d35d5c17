import type { PermissionCode } from '../../core/session/staffSession';
import type { BusinessCategory, Restaurant } from '../../venue/restaurant';

/** The settings of the platform and the venue's modules on which the menu depends. */

export interface NavPlatformFlags {
  hotelChannelManagerEnabled: boolean;
  paymentsEnabled: boolean;
  fiscalEnabled: boolean;
  rankEnabled: boolean;
  /** True while the venue's record is missing. No entry is marked as coming soon then. */
  isUnread?: boolean;
}

/** Everything counts as disabled until the venue's record says otherwise. */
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

/** True if the member still sees the module's archive while the module is off. */
export const canAccessBeachModule = canAccessModule('BALNEAZIONE', 'BEACH');
export const canAccessHotelModule = canAccessModule('HOTEL', 'HOTEL_STAYS');
