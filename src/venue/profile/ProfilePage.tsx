/*
 * Loads the venue and shows its profile in one of two ways: as a form for members with the
 * settings permission, or as a plain list for the others. The form's sections share one state from
 * useProfileForm, which hands them the values and the change function and gives the page the
 * errors and the outcome of a save. The save button stands outside the form element and is tied to
 * it by id. The account settings are placed either inside the form's layout or below the view, so
 * they remain reachable when there is no profile to edit.
 */
import { useQuery } from '@tanstack/react-query';
import { useRef, useState, type PropsWithChildren } from 'react';
import { useAuth } from '../../core/session/staffSession';
import { HotelCinSection } from '../../hotel/settings/HotelCinSection';
import { AsyncView } from '../../ui/reading/AsyncView';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { PageIndex } from '../../ui/page/PageIndex';
import { AccountSettingsSection } from '../account/AccountSettingsSection';
import { OutcomeLine, VenueForm } from '../VenueForm';
import type { Restaurant } from '../restaurant';
import { freshRestaurantQuery } from '../restaurantApi';
import { ContactsSection, PlaceSection } from './ContactSections';
import { CustomerEmailSenderSection } from './CustomerEmailSenderSection';
import { IdentitySection, PresentationSection } from './IdentitySections';
import { ProfileToRead } from './ProfileToRead';
import { LinksSection, PicturesSection } from './ShowcaseSections';
import { useProfileForm } from './useProfileForm';
import { VenuePrivacyNoticeSection } from './VenuePrivacyNoticeSection';
import '../../styles/venue/venue-profile.css';

/** The venue's profile. Every member can read it, but changing it requires a permission. */
export default function ProfilePage() {
  const read = useQuery(freshRestaurantQuery);
  const mayEdit = useAuth().hasPermission('RESTAURANT_SETTINGS');
  // True when an editor has venue data, in which case the account section is already passed to
  // Profile as its child and must not appear a second time below. If an editor's first read fails,
  // data is undefined while isFetched is true, so this is false and the account section still
  // shows.
  const isEdited = mayEdit && read.data !== undefined;
  // The key on Profile ties its state to one venue: another id mounts a new form with fresh state,
  // while a repeated read of the same venue keeps the mounted one.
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
        {(venue) =>
          mayEdit ? (
            <Profile key={venue.id} venue={venue}>
              <AccountSettingsSection />
            </Profile>
          ) : (
            <>
              <ProfileToRead venue={venue} />
              <VenuePrivacyNoticeSection />
            </>
          )
        }
      </AsyncView>
      {/* Don't hide this section while the profile is read again. Each successful read makes the app retry failed ones,
          so this section's own reads would start over, and so on forever. */}
      {!isEdited && read.isFetched && <AccountSettingsSection />}
    </AdminPageShell>
  );
}

/**
 * Used both as the form's id and in the save button's form attribute. The button is in the aside,
 * not among the form's descendants, so this match is what makes it submit.
 */
const FORM = 'venue-profile-form';

/** The form, then the sections that are saved separately. On wide screens, index and save button are beside them. */
function Profile({ venue, children }: PropsWithChildren<{ venue: Restaurant }>) {
  const { isOwner } = useAuth();
  const { fields, errors, save, busy, error, success, announce } = useProfileForm(venue);
  // Reported by the photo gallery through PicturesSection. The save button is disabled and changes
  // its text while this is true, so a save can't start from it halfway through an upload.
  const [isUploading, setIsUploading] = useState(false);
  // The index gets the ref and not the element, because the element doesn't exist yet during the
  // first render.
  const sections = useRef<HTMLDivElement>(null);
  // Read from the form, not from the venue, so the HOTEL section further down follows the category
  // chips before anything is saved.
  const { businessCategories } = fields.form;

  // The sections after VenueForm stay outside it on purpose of structure: the privacy section
  // renders a VenueForm of its own, and HTML doesn't allow one form inside another. Moving them up
  // would mix their submits with the profile's.
  return (
    <div className="venue-profile__layout">
      <div ref={sections} className="venue-profile__sections">
        <VenueForm id={FORM} onSave={save}>
          <IdentitySection {...fields} nameError={errors.name} />
          <PresentationSection {...fields} onRewritten={() => announce('description')} />
          <PlaceSection {...fields} />
          <ContactsSection {...fields} />
          <PicturesSection
            {...fields}
            onLogoUploaded={() => announce('logo')}
            onUploadingChange={setIsUploading}
          />
          <LinksSection {...fields} errors={errors} />
        </VenueForm>
        <VenuePrivacyNoticeSection />
        {isOwner && <CustomerEmailSenderSection />}
        {isOwner && businessCategories.includes('HOTEL') && <HotelCinSection />}
        {children}
      </div>
      <aside className="venue-profile__aside">
        <PageIndex of={sections} />
        <div className="save-bar">
          <OutcomeLine done={success} error={error} />
          <button type="submit" form={FORM} className="button button--main" disabled={isUploading || busy}>
            {isUploading ? 'Caricamento foto…' : 'Salva profilo'}
          </button>
        </div>
      </aside>
    </div>
  );
}
