import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useAuth } from '../../core/session/staffSession';
import { HotelCinSection } from '../../hotel/settings/HotelCinSection';
import { AsyncView } from '../../ui/AsyncView';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { AccountSettingsSection } from '../account/AccountSettingsSection';
import { VenueForm } from '../VenueForm';
import type { Restaurant } from '../restaurant';
import { freshRestaurantQuery } from '../restaurantApi';
import { ContactsSection, PlaceSection } from './ContactSections';
import { CustomerEmailSenderSection } from './CustomerEmailSenderSection';
import { IdentitySection, PresentationSection } from './IdentitySections';
import { LinksSection, PicturesSection } from './ShowcaseSections';
import { useProfileForm } from './useProfileForm';
import { VenuePrivacyNoticeSection } from './VenuePrivacyNoticeSection';
import '../../styles/venue/venue-profile.css';

/** Who the venue is, where it is, and how it shows itself. */
export default function ProfilePage() {
  const read = useQuery(freshRestaurantQuery);
  return (
    <AdminPageShell className="venue-profile">
      <AdminPageHeader
        eyebrow="Impostazioni locale"
        title="Profilo"
        subtitle={
          read.data && (
            <>
              Slug: <strong>{read.data.slug}</strong>
            </>
          )
        }
      />
      <AsyncView query={read} what="il profilo del locale">
        {(venue) => <Profile key={venue.id} venue={venue} />}
      </AsyncView>
      <AccountSettingsSection />
    </AdminPageShell>
  );
}

function Profile({ venue }: { venue: Restaurant }) {
  const isOwner = useAuth().me?.owner === true;
  const { fields, save, busy, error, success, announce } = useProfileForm(venue);
  const [isUploading, setIsUploading] = useState(false);
  const { name, businessCategories } = fields.form;

  return (
    <>
      <VenueForm onSave={save}>
        <IdentitySection {...fields} />
        <PresentationSection {...fields} onRewritten={() => announce('description')} />
        <PlaceSection {...fields} />
        <ContactsSection {...fields} />
        <PicturesSection
          {...fields}
          onLogoUploaded={() => announce('logo')}
          onUploadingChange={setIsUploading}
        />
        <LinksSection {...fields} />
        <div className="save-bar">
          <p className="venue-form__saved" role="status">
            {success}
          </p>
          {error && (
            <p className="venue-form__failed" role="alert">
              {error}
            </p>
          )}
          <button
            type="submit"
            className="button button--main"
            disabled={!name.trim() || isUploading || busy}
          >
            {isUploading ? 'Caricamento foto…' : (success ?? 'Salva profilo')}
          </button>
        </div>
      </VenueForm>
      <VenuePrivacyNoticeSection />
      {isOwner && <CustomerEmailSenderSection />}
      {isOwner && businessCategories.includes('HOTEL') && <HotelCinSection />}
    </>
  );
}
