/*
 * Reads the venue and shows it as a short editable profile or as plain text, depending on a
 * permission. The form state starts from toShortProfile, fields report partial changes to it, and
 * a submit passes the field check before the changes are derived and saved. The account settings
 * stand outside the view of the query, so they don't depend on how the venue's read goes.
 */
import { useQuery } from '@tanstack/react-query';
import { AdminPermissionGuard } from '../../admin/navigation/AdminPermissionGuard';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useAuth } from '../../core/session/staffSession';
import { CheckField, TextField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { ContactFields } from '../../venue/profile/ContactFields';
import { DescriptionField } from '../../venue/profile/DescriptionField';
import {
  profileProblems,
  shortProfileChanges,
  toPostalCode,
  toShortProfile,
} from '../../venue/profile/profileModel';
import { ProfileToRead } from '../../venue/profile/ProfileToRead';
import { SocialFields } from '../../venue/profile/SocialFields';
import { BusinessCategoryPicker } from '../../venue/profile/TypePickers';
import type { Restaurant } from '../../venue/restaurant';
import { freshRestaurantQuery, saveVenue } from '../../venue/restaurantApi';
import { useVenueForm } from '../../venue/useVenueForm';
import { OutcomeLine, VenueForm } from '../../venue/VenueForm';
import { VenueNameField } from '../../venue/VenueNameField';
import { MobileButton } from '../MobileButton';
import { IN_PLACE, withHaptics } from '../outcomes';
import { mobileErrorMessage } from '../mobileErrors';
import { useMobileHeader } from '../mobileHeader';
import { MobileAccountSettings } from './MobileAccountSettings';

/** Edits the fields of the profile that are changed on the go. All others stay as they are. */
export default function MobileProfileScreen() {
  // One query feeds both the header and the body. The header is set before any data has arrived,
  // hence the optional slug.
  const read = useQuery(freshRestaurantQuery);
  // Chooses between the form and the read-only view. Without it ProfileForm is not mounted, so
  // none of its saving hooks run.
  const mayEdit = useAuth().hasPermission('RESTAURANT_SETTINGS');
  useMobileHeader({ title: 'Profilo', subtitle: read.data?.slug });
  // The key ties the form to one venue: another id mounts a new ProfileForm with state of its own,
  // while new data for the same id keeps the mounted one.
  return (
    <AdminPermissionGuard>
      <AsyncView query={read} what="il profilo del locale">
        {(venue) =>
          mayEdit ? <ProfileForm key={venue.id} venue={venue} /> : <ProfileToRead venue={venue} />
        }
      </AsyncView>
      <MobileAccountSettings />
    </AdminPermissionGuard>
  );
}

/**
 * Holds the form in one object. Most fields replace a single key through change, while the contact
 * and social fields get the whole form and change itself.
 */
function ProfileForm({ venue }: { venue: Restaurant }) {
  // The order of the keys matters: IN_PLACE is spread after the failure text and would win over it
  // if it had that key, while savedForMs comes last and keeps its 2000 ms.
  const { form, change, save, busy, error, isSaved } = useVenueForm(venue, {
    toForm: toShortProfile,
    // What goes out is the result of shortProfileChanges and not the form itself. A field added to
    // this screen must therefore be known to toShortProfile, to have a starting value, and be
    // covered here, to be sent.
    save: (profile) => saveVenue(shortProfileChanges(profile)),
    failed: 'Salvataggio non riuscito.',
    ...IN_PLACE,
    savedForMs: 2_000,
  });
  // Worked out from the current form on each render, so the problems follow the typing. The name
  // field gets its own message; the social fields get the whole set and pick theirs.
  const { errors, check } = useFieldErrors(profileProblems(form));

  // A falsy check() ends the expression there, so save() is not called and no haptics run. The
  // postal code passes through toPostalCode at each change, so the form holds the converted text
  // and not the raw input.
  return (
    <VenueForm onSave={() => check() && withHaptics(save())}>
      <section className="form-section">
        <VenueNameField error={errors.name} value={form.name} onChange={(name) => change({ name })} />
        <div className="field">
          <p className="field__label">Cosa gestisci</p>
          <BusinessCategoryPicker
            value={form.businessCategories}
            onChange={(businessCategories) => change({ businessCategories })}
          />
        </div>
        <div>
          <CheckField
            label="Rendi trovabile il locale (ricerca interna e Google)"
            hint="Se attivo, il locale compare nelle ricerche pubbliche della piattaforma ed entra nella sitemap che segnaliamo a Google."
            checked={form.searchable}
            onChange={(searchable) => change({ searchable })}
          />
        </div>
        <DescriptionField
          rows={4}
          waiting="Generazione…"
          failed="Generazione non riuscita. Riprova tra poco."
          describe={mobileErrorMessage}
          value={form.description}
          onChange={(description) => change({ description })}
        />
      </section>
      <section className="form-section">
        <h2>Contatti e dati fiscali</h2>
        <TextField label="Indirizzo" value={form.address} onChange={(address) => change({ address })} />
        <TextField
          label="CAP"
          placeholder="Es. 47921"
          inputMode="numeric"
          value={form.postalCode}
          onChange={(typed) => change({ postalCode: toPostalCode(typed) })}
        />
        <ContactFields form={form} change={change} />
      </section>
      <section className="form-section">
        <h2>Social</h2>
        <SocialFields
          form={form}
          change={change}
          errors={errors}
          iconsHint="Nella barra di navigazione oppure in un angolo dell’immagine di copertina."
        />
      </section>
      <div className="save-bar">
        <OutcomeLine done={isSaved && 'Salvato!'} error={error} />
        <MobileButton type="submit" block disabled={busy}>
          {busy ? 'Salvataggio…' : 'Salva profilo'}
        </MobileButton>
      </div>
    </VenueForm>
  );
}
