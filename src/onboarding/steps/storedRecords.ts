/*
 * Maps short record names to the queries that fetch them. A step names its records in `reads`;
 * `useStepRecord` looks up their queries here and hands the answers to the step's `toForm` under
 * the same names. `ONLY_FOR` narrows this by category: a venue that is only a `HOTEL` fetches
 * `hotelRooms`, while `umbrellas` reaches `toForm` as an empty list. A record limited this way
 * must therefore be a list.
 */
import type { DataTag, QueryKey } from '@tanstack/react-query';
import { umbrellasQuery } from '../../beach/beachApi';
import { guestAgeBandsQuery, hotelRoomsQuery, roomTypesQuery } from '../../hotel/hotelApi';
import { categoriesQuery, dishesQuery, subCategoriesQuery } from '../../menu/catalogueQueries';
import { menusQuery } from '../../menu/menus/menusApi';
import { reservationConfigQuery } from '../../reservations/settings/reservationConfigApi';
import { diningRoomsQuery, tablesQuery } from '../../service/tables/tablesApi';
import { scheduleQuery } from '../../venue/hours/hoursApi';
import type { BusinessCategory } from '../../venue/restaurant';
import { restaurantQuery } from '../../venue/restaurantApi';
import { sitePagesQuery } from '../../venue/sitePagesApi';
import { progressQuery } from '../../venue/settings/setupConversation';
import { hoursNoteQuery } from '../welcome/hoursNote';

/** The venue's records that the guided set-up fills in. Each step lists those that its form needs. */
export const STORED_RECORDS = {
  progress: progressQuery,
  venue: restaurantQuery,
  schedule: scheduleQuery,
  sitePages: sitePagesQuery,
  hoursNote: hoursNoteQuery,
  reservationConfig: reservationConfigQuery,
  menus: menusQuery,
  categories: categoriesQuery,
  subCategories: subCategoriesQuery,
  dishes: dishesQuery,
  tables: tablesQuery,
  diningRooms: diningRoomsQuery,
  hotelRooms: hotelRoomsQuery,
  roomTypes: roomTypesQuery,
  ageBands: guestAgeBandsQuery,
  umbrellas: umbrellasQuery,
};

export type RecordName = keyof typeof STORED_RECORDS;

/**
 * Reads the data type from the tag on the query's key. A query without such a tag gives `never`.
 */
type DataOf<Query> = Query extends { queryKey: DataTag<QueryKey, infer Data, Error> } ? Data : never;
/**
 * Derived from the queries, so a new entry in `STORED_RECORDS` is typed here automatically.
 */
export type StoredRecords = { [Name in RecordName]: DataOf<(typeof STORED_RECORDS)[Name]> };

/** Lists that only venues of this category have. For others, they are empty and not fetched. */
export const ONLY_FOR: Partial<Record<RecordName, BusinessCategory>> = {
  diningRooms: 'RISTORAZIONE',
  hotelRooms: 'HOTEL',
  roomTypes: 'HOTEL',
  ageBands: 'HOTEL',
  umbrellas: 'BALNEAZIONE',
};
