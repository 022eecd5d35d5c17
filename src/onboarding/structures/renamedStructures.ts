import { listGuestAgeBands, listRoomTypes, updateGuestAgeBand, updateRoomType } from '../../hotel/hotelApi';
import { nameKey, renamedRows, type Named } from '../steps/renamedRows';
import { storedIdOf } from '../steps/wizardValues';
import type { HotelBandRow, HotelTypeRow } from './hotelRows';

interface HotelRows {
  roomTypes: HotelTypeRow[];
  guestBands: HotelBandRow[];
}

/**
 * The step's call pairs types of room and age bands with the stored ones by their names: a renamed type would come back
 * as a new one, without photos and seasonal rates. So they get their new names before it, by their own calls.
 */
export async function saveNewNames(form: HotelRows, stored: HotelRows): Promise<void> {
  await renameEach(form.roomTypes, stored.roomTypes, renameRoomType);
  await renameEach(bandNames(form), bandNames(stored), renameBand);
}

const bandNames = ({ guestBands }: HotelRows) =>
  guestBands.map(({ rowId, label }) => ({ id: rowId, name: label }));

async function renameEach(
  rows: readonly Named[],
  stored: readonly Named[],
  rename: (id: number, name: string) => Promise<void>,
): Promise<void> {
  const renamed = renamedRows(rows, stored).filter(({ name }) => name.trim());
  // Whoever still has a name that another one gets makes room for it: two may have changed places.
  const inTheWay = stored.filter((was) =>
    renamed.some((row) => row.id !== was.id && nameKey(row) === nameKey(was)),
  );
  for (const { id, name } of [
    ...inTheWay.map((row) => ({ ...row, name: `${row.name.trim().slice(0, 40)} (${storedIdOf(row.id)})` })),
    ...renamed,
  ]) {
    const storedId = storedIdOf(id);
    if (storedId !== undefined) await rename(storedId, name.trim());
  }
}

async function renameRoomType(id: number, name: string): Promise<void> {
  const type = (await listRoomTypes()).find((known) => known.id === id);
  if (!type) return;
  // Without its limits a type keeps them.
  const { id: _id, imageUrl: _cover, published: _shown, guestLimits: _limits, ...body } = type;
  await updateRoomType(id, { ...body, name });
}

async function renameBand(id: number, label: string): Promise<void> {
  const band = (await listGuestAgeBands()).find((known) => known.id === id);
  if (!band) return;
  const { id: _id, ...body } = band;
  await updateGuestAgeBand(id, { ...body, label });
}
