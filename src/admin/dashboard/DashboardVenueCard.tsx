/*
 * Shows the venue's public address, followed by the sections for its QR code and its online
 * payments. It needs a loaded record, and only passes `verticals` on to the two sections.
 */
import { platformUrl } from '../../core/page/platformAddresses';
import { useAuth } from '../../core/session/staffSession';
import { ExternalLink } from '../../ui/ExternalLink';
import type { Restaurant } from '../../venue/restaurant';
import type { Verticals } from './dashboardModel';
import { OnlinePaymentsSection } from './OnlinePaymentsSection';
import { SiteQrSection } from './SiteQrSection';

/** The venue's public address, the QR code that leads there, and its online payments. */
export function DashboardVenueCard({ venue, verticals }: { venue: Restaurant; verticals: Verticals }) {
  // Without the permission for the settings, the payments section isn't mounted at all.
  const { hasPermission } = useAuth();
  // The full address is the link's target. The visible text only loses the scheme, so it starts
  // with the host name.
  const address = platformUrl(`/${venue.slug}`);
  return (
    <section className="card venue" aria-labelledby="venue-name">
      <header>
        <h2 id="venue-name">{venue.name}</h2>
        <ExternalLink href={address}>
          {address.replace(/^[a-z]+:\/\//i, '')} <span aria-hidden="true">↗</span>
        </ExternalLink>
      </header>
      <SiteQrSection venueName={venue.name} verticals={verticals} />
      {hasPermission('RESTAURANT_SETTINGS') && (
        <OnlinePaymentsSection connected={venue.stripeConnectOnboarded === true} verticals={verticals} />
      )}
    </section>
  );
}
