/** Replaces components that the first dishes and places don't need. Their code would only cause a delay. */

const nothing = () => null;

/** Pictures are empty frames here. */
export const platformFile = nothing;
export const AllergenUndeclaredBadge = nothing;
export const FilterOutcome = nothing;
export const PlaceHeart = nothing;
export const FavoriteOutcome = nothing;
