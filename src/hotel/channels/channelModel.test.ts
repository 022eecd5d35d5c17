/*
 * Checks that a stored mapping survives when its room is missing from the channel's list.
 */
import { expect, it } from 'vitest';
import { mappingsOf, roomOptions } from './channelModel';

const link = (roomTypeId: number) => ({
  roomTypeId,
  name: 'Doppia',
  capacity: 2,
  mappable: true,
  remoteRoomId: '9',
  remoteRoomName: 'Old',
});
const ROOMS = [{ remoteRoomId: '1', name: 'Double' }];

it('a mapped room that the channel no longer lists can still be selected, and is saved unchanged', () => {
  expect(roomOptions(link(1), '9', ROOMS).at(-1)).toEqual({
    value: '9',
    label: "Old — non più nell'elenco del canale",
  });
  // Type 1 has no unsaved choice and keeps room 9, type 2 moves to room 1, and the empty choice of
  // type 3 becomes null.
  expect(mappingsOf([link(1), link(2), link(3)], { 2: '1', 3: '' }, ROOMS)).toEqual([
    { roomTypeId: 1, remoteRoomId: '9', remoteRoomName: 'Old' },
    { roomTypeId: 2, remoteRoomId: '1', remoteRoomName: 'Double' },
    { roomTypeId: 3, remoteRoomId: null, remoteRoomName: null },
  ]);
});
