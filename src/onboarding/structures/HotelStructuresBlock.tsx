import { HotelBandsAndTypesBlock } from './HotelBandsAndTypesBlock';
import { HotelRoomsAndFloorsBlock } from './HotelRoomsAndFloorsBlock';
import type { StructuresFields } from './structuresFields';

/** Who sleeps there, what is let, which rooms there are, and where they lie. */
export const HotelStructuresBlock = (fields: StructuresFields) => (
  <>
    <HotelBandsAndTypesBlock {...fields} />
    <HotelRoomsAndFloorsBlock {...fields} />
  </>
);
