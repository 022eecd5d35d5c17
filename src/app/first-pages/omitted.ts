/** What the first dishes and places never show. Only the app can do it, and its code would delay them. */

const nothing = () => null;

export const AllergenUndeclaredBadge = nothing;
export const FilterOutcome = nothing;
export const PlaceHeart = nothing;
export const FavoriteOutcome = nothing;
