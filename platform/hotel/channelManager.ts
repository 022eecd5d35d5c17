import type { ChannelRoom } from '../../src/hotel/channels/channelModel';
import type { Platform } from '../kit/platform';
import { platformTable } from '../kit/store';

/** Simulates the external channel manager: the properties with an account there, and their rooms. */

interface ChannelAccount {
  id: number;
  lcode: string;
  /** The hash of the key. */
  keyPrint: string;
  rooms: ChannelRoom[];
}

export const channelAccounts = platformTable<ChannelAccount>('channelAccounts');

/** Returns the property's rooms, or undefined if there is no account with this code and key. */
export const readChannelRooms = (
  platform: Platform,
  { lcode, keyPrint }: Pick<ChannelAccount, 'lcode' | 'keyPrint'>,
) =>
  channelAccounts(platform).find((account) => account.lcode === lcode && account.keyPrint === keyPrint)
    ?.rooms;
