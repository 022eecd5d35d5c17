import type { ReactNode, SyntheticEvent } from 'react';
import { ExternalLink } from '../../ui/ExternalLink';
import { Photo } from '../../ui/images/Photo';
import { venueSiteUrl } from './placePaths';
import type { PlaceBadge } from './placeSummary';
import '../../styles/customer/kit.css';

/** Small elements that are shown both on a venue's card and on its page. */

/** Shows a wide logo whole: the square would cut off most of a lettering, while a photo only loses its edges. */
export function fitLogo({ currentTarget: logo }: SyntheticEvent<HTMLImageElement>): void {
  logo.style.objectFit = logo.naturalWidth > 1.5 * logo.naturalHeight ? 'contain' : '';
}

export function VenueLogo({ name, logoUrl }: { name: string; logoUrl?: string | null }) {
  const [initial = '·'] = name.trim();
  return (
    // Transparent logos are made for paper. On a dark background, their letters would disappear.
    <Photo className="bk-logo light" src={logoUrl} loading="lazy" onLoad={fitLogo}>
      <span className="bk-logo" aria-hidden="true">
        {initial.toUpperCase()}
      </span>
    </Photo>
  );
}

export function BadgeChip({ badge: { label, tone } }: { badge: PlaceBadge }) {
  return (
    <span className={`bk-badge bk-badge--${tone === 'lime' || tone === 'quiet' ? tone : 'accent'}`}>
      {label}
    </span>
  );
}

export function BadgeChips({ badges }: { badges: readonly PlaceBadge[] }) {
  if (badges.length === 0) return null;
  return (
    <div className="bk-badges">
      {badges.map((badge, index) => (
        <BadgeChip key={index} badge={badge} />
      ))}
    </div>
  );
}

interface OutwardLinkProps {
  href: string;
  label: string;
  className?: string;
  children: ReactNode;
}

/** A link with an arrow, which shows that it leaves the app. */
export const OutwardLink = ({ label, children, ...link }: OutwardLinkProps) => (
  <ExternalLink aria-label={label} {...link}>
    {children} <span aria-hidden="true">↗</span>
  </ExternalLink>
);

export const VenueSiteLink = ({
  slug,
  name,
  className,
}: {
  slug: string;
  name: string;
  className: string;
}) => (
  <OutwardLink className={className} href={venueSiteUrl(slug)} label={`Apri il sito web di ${name}`}>
    Sito web
  </OutwardLink>
);
