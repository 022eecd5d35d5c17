/*
 * Puts the hotel's sections in working order: bands and types first, then the rooms and floors
 * that build on them.
 */
import { HotelBandsAndTypesBlock } from './HotelBandsAndTypesBlock';
import { HotelRoomsAndFloorsBlock } from './HotelRoomsAndFloorsBlock';
import type { StructuresFields } from './structuresFields';

export const HotelStructuresBlock = (fields: StructuresFields) => (
  <>
    <HotelBandsAndTypesBlock {...fields} />
    <HotelRoomsAndFloorsBlock {...fields} />
  </>
);
