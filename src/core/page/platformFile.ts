import { buildSettings } from '../buildSettings';

/**
 * Returns where to load a picture or video from. The platform may give only its path, but an installed app has another
 * origin. Use this only for showing it: records keep the address as it was given.
 */
export const platformFile = (address?: string) =>
  address && /^\/(?!\/)/.test(address) ? buildSettings.platformOrigin + address : address;
