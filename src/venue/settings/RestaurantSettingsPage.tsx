/*
 * Loads the restaurant once and lays out the settings panels below a common header. Most panels
 * receive the loaded venue as a prop and take their starting values from it; working hours, push
 * notifications, data export and the analytics get no venue. The order in the markup is the order
 * on the page.
 */
import { useQuery } from '@tanstack/react-query';
import { AsyncView } from '../../ui/reading/AsyncView';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { WorkingHoursPanel } from '../hours/WorkingHoursPanel';
import { freshRestaurantQuery } from '../restaurantApi';
import { AyceAnalyticsPanel, WhatsAppAnalyticsPanel } from './AnalyticsPanels';
import { AnonymousNotesPanel } from './AnonymousNotesPanel';
import { AyceSettingsSection } from './AyceSettingsSection';
import { CustomDomainPanel } from './CustomDomainPanel';
import { DataExportPanel } from './DataExportPanel';
import { KioskSettingsPanel } from './KioskSettingsPanel';
import { OnlinePaymentsPanel } from './OnlinePaymentsPanel';
import { OwnerWhatsAppPanel } from './OwnerWhatsAppPanel';
import { PushNotificationsPanel } from './PushNotificationsPanel';
import { TakeawayDeliveryPanel } from './TakeawayDeliveryPanel';
import '../../styles/venue/venue-settings.css';

/** The settings for how the venue works. Each panel saves its own part. */
export default function RestaurantSettingsPage() {
  // This one read feeds every panel that takes a venue. They are rendered inside the function
  // given to AsyncView, which receives the loaded restaurant, so they can use its fields without a
  // loading state of their own.
  const read = useQuery(freshRestaurantQuery);
  // The two analytics panels depend on flags of the venue: all-you-can-eat figures need
  // ayceEnabled, and WhatsApp figures need whatsappFeatureEnabled. A flag that is false, null or
  // missing renders nothing, and the panel isn't mounted.
  return (
    <AdminPageShell eventsAdmin className="venue-settings">
      <AdminPageHeader
        eyebrow="Configurazione locale"
        title="Impostazioni ristorante"
        subtitle="All You Can Eat, orari di apertura, kiosk, dominio personalizzato e altre impostazioni operative."
      />
      <AsyncView query={read} what="le impostazioni">
        {(venue) => (
          <div className="stack">
            <AyceSettingsSection venue={venue} />
            {venue.ayceEnabled && <AyceAnalyticsPanel />}
            <OnlinePaymentsPanel venue={venue} />
            <TakeawayDeliveryPanel venue={venue} />
            <KioskSettingsPanel venue={venue} />
            <WorkingHoursPanel />
            <AnonymousNotesPanel venue={venue} />
            <PushNotificationsPanel />
            <CustomDomainPanel venue={venue} />
            <OwnerWhatsAppPanel venue={venue} />
            {venue.whatsappFeatureEnabled && <WhatsAppAnalyticsPanel />}
            <DataExportPanel />
          </div>
        )}
      </AsyncView>
    </AdminPageShell>
  );
}
