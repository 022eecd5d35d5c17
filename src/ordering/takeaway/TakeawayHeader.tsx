/*
 * Heads both the order page and its confirmation with the venue's name and a share button.
 */
import { ShareVenueButton } from '../../venue/ShareVenueButton';
import type { TakeawayInfo } from './takeawayOrderModel';

interface TakeawayHeaderProps {
  slug: string;
  /** Undefined until it is loaded. */
  info: TakeawayInfo | undefined;
  subtitle?: string;
}

/**
 * Works before `info` has arrived: the title is then "Asporto", as it is for an empty name. A null
 * domain becomes undefined for the share button.
 */
export function TakeawayHeader({ slug, info, subtitle }: TakeawayHeaderProps) {
  return (
    <header className="takeaway-header">
      <h1>{info?.restaurantName || 'Asporto'}</h1>
      <div className="table-header__line">
        {subtitle && <p className="soft">{subtitle}</p>}
        <ShareVenueButton
          slug={slug}
          customDomain={info?.customDomain ?? undefined}
          venueName={info?.restaurantName}
          className="table-header__share"
        />
      </div>
    </header>
  );
}
