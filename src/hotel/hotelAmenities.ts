import { createCachedVocabulary, type VocabularyOption } from './createCachedVocabulary';

/** What the property offers as a whole: parking, a pool. */
export const useHotelAmenities = createCachedVocabulary('/api/public/hotel-amenities').useVocabulary;

/** What a room has: a minibar, a balcony. */
export const useRoomAmenities = createCachedVocabulary('/api/public/room-amenities').useVocabulary;

export const amenityLabel = (code: string, options: readonly VocabularyOption[]) =>
  options.find((option) => option.code === code)?.label ?? code;
