/** What the first dishes and places never show. Only the app can do it, and its code would delay them. */

const nothing = () => null;

/** Pictures are empty frames here. */
export const platformFile = nothing;
export const AllergenUndeclaredBadge = nothing;
export const FilterOutcome = nothing;
export const PlaceHeart = nothing;
export const FavoriteOutcome = nothing;
