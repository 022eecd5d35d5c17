/*
 * Creates a hook for each of four public code lists, each with its own endpoint.
 */
import { createCachedVocabulary } from './createCachedVocabulary';
import type { BedType } from './hotelWording';

export const useManagementTypes = createCachedVocabulary('/api/public/management-types').useVocabulary;
export const useLandmarkKinds = createCachedVocabulary('/api/public/landmark-kinds').useVocabulary;
/**
 * bedsSummary builds its text from the plural and short forms that BedType adds.
 */
export const useBedTypes = createCachedVocabulary<BedType>('/api/public/bed-types').useVocabulary;
export const useRoomViews = createCachedVocabulary('/api/public/room-views').useVocabulary;
