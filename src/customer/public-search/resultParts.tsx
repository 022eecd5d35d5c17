import type { ReactNode } from 'react';
import { stripHtml } from '../../core/text/withoutMarkup';
import { Photo } from '../../ui/images/Photo';
import { fitLogo } from '../place/placeMarks';
import type { PlaceRow } from '../searchRows';

/** A row of badges. Items that are false or empty are left out, and so is an empty row. */
export function Badges({ items, tone = 'plain' }: { items: ReactNode[]; tone?: 'plain' | 'service' }) {
  const shown = items.filter(Boolean);
  if (shown.length === 0) return null;
  return (
    <ul className="public-result__badges" data-tone={tone}>
      {shown.map((item, position) => (
        <li key={position}>{item}</li>
      ))}
    </ul>
  );
}

export const cityBadge = ({ city }: PlaceRow) => city && `📍 ${city}`;

/** A hotel or a beach club. The whole card links to its website. */
export function VenueResult({ row, href, children }: { row: PlaceRow; href: string; children: ReactNode }) {
  const description = stripHtml(row.description);
  return (
    <a className="public-result public-result--link" href={href}>
      <Photo src={row.logoUrl} alt={`Logo ${row.name ?? ''}`} loading="lazy" onLoad={fitLogo} />
      <div className="public-result__text">
        <h2>{row.name}</h2>
        {description && <p className="public-result__description">{description}</p>}
        {children}
      </div>
    </a>
  );
}
