/*
 * Draws one venue of a list, with its details inside one large link. The heart and the link to the
 * venue's site are siblings of that link, because HTML doesn't allow controls inside an anchor.
 * Without "preferiti" the card has no heart.
 */
import { useMemo } from 'react';
import { formatPrice } from '../../core/text/money';
import { richTextToPlain } from '../../core/text/richTextToPlain';
import { Link } from '../../ui/Link';
import { placePath } from './placePaths';
import { FavoriteOutcome, PlaceHeart } from './FavoriteButton';
import { BadgeChips, VenueLogo, VenueSiteLink } from './placeMarks';
import type { PlaceSummary } from './placeSummary';
import type { Preferiti } from './usePreferiti';
import '../../styles/customer/place-card.css';

/**
 * Further badges are cut off without a hint, in the order in which the summary lists them.
 */
const MOST_BADGES = 4;

/** A search result. Its summary is passed on to the venue's page, which shows it while loading. */
export function PlaceCard({ place, preferiti }: { place: PlaceSummary; preferiti?: Preferiti }) {
  // The price is compared with null below, so 0 cents is still shown as a price. The foot is left
  // out only if there are neither badges nor a price.
  const { slug, name, city, cin, logoUrl, badges, priceFromCents, priceUnit } = place;
  // The conversion is repeated only when the description changes, not whenever a favourite changes
  // and the card renders again.
  const description = useMemo(() => richTextToPlain(place.description), [place.description]);
  return (
    <li className="bk-card">
      <Link className="bk-card__link" to={placePath(slug)} state={{ place }}>
        <VenueLogo name={name} logoUrl={logoUrl} />
        <div className="bk-card__title">
          <h2>{name}</h2>
          {city && <p className="small soft">{city}</p>}
          {cin && <p className="xs soft">CIN {cin}</p>}
        </div>
        {description && <p className="bk-card__text">{description}</p>}
        {(badges.length > 0 || priceFromCents !== null) && (
          <div className="bk-card__foot">
            <BadgeChips badges={badges.slice(0, MOST_BADGES)} />
            {priceFromCents !== null && (
              <p className="bk-card__price">
                da <strong className="num">{formatPrice(priceFromCents)}</strong> {priceUnit}
              </p>
            )}
          </div>
        )}
      </Link>
      {preferiti && <PlaceHeart slug={slug} nome={name} preferiti={preferiti} />}
      <VenueSiteLink className="bk-card__site" slug={slug} name={name} />
      <FavoriteOutcome esito={preferiti?.esito(slug)} />
    </li>
  );
}
