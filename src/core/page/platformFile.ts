import { buildSettings } from '../buildSettings';

/**
 * Where to read a picture or film that a record names. The platform may give only its path, and an installed app is
 * served from elsewhere. For showing it only: records keep the address as it was given.
 */
export const platformFile = (address?: string) =>
  address && /^\/(?!\/)/.test(address) ? buildSettings.platformOrigin + address : address;
