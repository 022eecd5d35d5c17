import { createCachedVocabulary, type VocabularyOption } from './createCachedVocabulary';

/** Amenities of the whole hotel, such as parking or a pool. */
export const useHotelAmenities = createCachedVocabulary('/api/public/hotel-amenities').useVocabulary;

/** Amenities of a room, such as a minibar or a balcony. */
export const useRoomAmenities = createCachedVocabulary('/api/public/room-amenities').useVocabulary;

export const amenityLabel = (code: string, options: readonly VocabularyOption[]) =>
  options.find((option) => option.code === code)?.label ?? code;
