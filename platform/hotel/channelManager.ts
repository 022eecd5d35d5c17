import type { ChannelRoom } from '../../src/hotel/channels/channelModel';
import type { Platform } from '../kit/platform';
import { platformTable } from '../kit/store';

/** Plays the outside channel manager: the properties that have an account there, and their rooms. */

interface ChannelAccount {
  id: number;
  lcode: string;
  keyPrint: string;
  rooms: ChannelRoom[];
}

export const channelAccounts = platformTable<ChannelAccount>('channelAccounts');

/** The property's rooms; none when code and key don't open an account. */
export const readChannelRooms = (
  platform: Platform,
  { lcode, keyPrint }: Pick<ChannelAccount, 'lcode' | 'keyPrint'>,
) =>
  channelAccounts(platform).find((account) => account.lcode === lcode && account.keyPrint === keyPrint)
    ?.rooms;
