import { listGuestAgeBands, listRoomTypes, updateGuestAgeBand, updateRoomType } from '../../hotel/hotelApi';
import { listDiningRooms, updateDiningRoom } from '../../service/tables/tablesApi';
import { nameKey, renamedRows, renameStored, type Named } from '../steps/renamedRows';
import { storedIdOf } from '../steps/wizardValues';
import type { HotelBandRow, HotelTypeRow } from './hotelRows';
import type { DiningRoomRow } from './structureRows';

interface NamedStructures {
  diningRooms: DiningRoomRow[];
  roomTypes: HotelTypeRow[];
  guestBands: HotelBandRow[];
}

/**
 * Renames stored records first. The step's call matches them by name: a renamed room type would lose its photos and
 * seasonal rates, and a closed dining room would open.
 */
export async function saveNewNames(form: NamedStructures, stored: NamedStructures): Promise<void> {
  await renameEach(form.diningRooms, stored.diningRooms, renameDiningRoom);
  await renameEach(form.roomTypes, stored.roomTypes, renameRoomType);
  await renameEach(bandNames(form), bandNames(stored), renameBand);
}

const bandNames = ({ guestBands }: NamedStructures) =>
  guestBands.map(({ rowId, label }) => ({ id: rowId, name: label }));

async function renameEach(
  rows: readonly Named[],
  stored: readonly Named[],
  rename: (id: number, name: string) => Promise<void>,
): Promise<void> {
  const renamed = renamedRows(rows, stored).filter(({ name }) => name.trim());
  // Two rows may have swapped their names, so a name that another row needs must be given up first.
  const inTheWay = stored.filter((was) =>
    renamed.some((row) => row.id !== was.id && nameKey(row) === nameKey(was)),
  );
  await renameStored(inTheWay.map(withProvisionalName), rename);
  await renameStored(renamed, rename);
}

/** For example "Bambini (12)". Shortened, because the name of an age band may already have the maximum length. */
const withProvisionalName = ({ id, name }: Named): Named => ({
  id,
  name: `${name.trim().slice(0, 40)} (${storedIdOf(id)})`,
});

async function renameDiningRoom(id: number, name: string): Promise<void> {
  const room = (await listDiningRooms()).find((known) => known.id === id);
  if (room) await updateDiningRoom(id, { name, displayOrder: room.displayOrder });
}

async function renameRoomType(id: number, name: string): Promise<void> {
  const type = (await listRoomTypes()).find((known) => known.id === id);
  if (!type) return;
  // The server keeps the fields that are left out.
  const { id: _id, imageUrl: _cover, published: _shown, guestLimits: _limits, ...body } = type;
  await updateRoomType(id, { ...body, name });
}

async function renameBand(id: number, label: string): Promise<void> {
  const band = (await listGuestAgeBands()).find((known) => known.id === id);
  if (!band) return;
  const { id: _id, ...body } = band;
  await updateGuestAgeBand(id, { ...body, label });
}
