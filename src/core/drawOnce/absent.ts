/** What the first dishes never show and only the app can do: their page needn't wait for its code. */

const nothing = () => null;

export const AllergenUndeclaredBadge = nothing;
export const FilterOutcome = nothing;
export const PlaceHeart = nothing;
export const FavoriteOutcome = nothing;
export const shareVenue = nothing;
export const venueShareUrl = nothing;
