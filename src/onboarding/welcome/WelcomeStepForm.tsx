/*
 * Lays out the first step of the setup as five sections that edit one shared form. Each section
 * reads its values from `form` and reports edits through `change` with just the fields concerned,
 * so the sections hold no copy of the data. Error flags come from the wizard, and the sections
 * choose the message for each. The categories picked in `Trade` decide which further questions
 * that section shows. The status of the municipality picker takes a separate way, straight to the
 * wizard.
 */
import { toggled } from '../../core/text/values';
import { HotelAmenitiesPicker } from '../../hotel/AmenitiesPicker';
import { DropdownField, TextField } from '../../ui/fields/Field';
import { FieldError } from '../../ui/fields/FieldError';
import { ItalyMunicipalityPicker, type GeoStatus } from '../../ui/geography/ItalyMunicipalityPicker';
import { ImageUploadField } from '../../ui/images/ImageUploadField';
import { showsCuisineTypes } from '../../venue/businessVerticals';
import { BUSINESS_CATEGORIES } from '../../venue/businessTypes';
import { DescriptionField } from '../../venue/profile/DescriptionField';
import { toPostalCode } from '../../venue/profile/profileModel';
import { BusinessTypePicker, CuisineTypePicker } from '../../venue/profile/TypePickers';
import type { BusinessCategory } from '../../venue/restaurant';
import { useRestaurantMe } from '../../venue/restaurantApi';
import type { StepProps } from '../steps/stepProps';
import { WelcomeHours, type WelcomeFields } from './WelcomeHours';
import '../../styles/ui/choices.css';
import '../../styles/onboarding/steps.css';

/** The venue's profile, business, address and opening hours. */
export default function WelcomeStepForm({ form, change, wizard }: StepProps<'WELCOME'>) {
  // The sections share one set of props, so an edit in one is visible to the others at the next
  // render. `Contacts` also needs the callback for the picker's status, which isn't part of the
  // form.
  const fields = { form, change, errors: wizard.welcomeFieldErrors };
  // The outer fieldset disables the native inputs and buttons of the five sections together while
  // the wizard is loading, so the sections don't handle this themselves.
  return (
    <fieldset className="setup-step" disabled={wizard.isLoading}>
      <Identity {...fields} />
      <Trade {...fields} />
      <Contacts {...fields} onGeoStatus={wizard.handleWelcomeGeoStatus} />
      <Presentation {...fields} />
      <WelcomeHours {...fields} />
    </fieldset>
  );
}

/**
 * Shows the stored name next to the field for a new one. The two are kept apart on purpose: the
 * field starts from `form.name`, not from the stored name, and leaving it blank means that the
 * present name stays. The professional status has three values, where '' stands for an answer not
 * given yet and is distinct from 'no'.
 */
function Identity({ form, change }: WelcomeFields) {
  // Read from the venue's own query and not from the form, so typing a new name doesn't alter the
  // name shown as current. Until there is a name to show, '…' takes its place.
  const { data: venue } = useRestaurantMe();
  return (
    <section className="form-section">
      <p className="notice">
        <span>
          <strong>Nome sul sistema</strong>: {venue?.name ?? '…'}
        </span>
      </p>
      <TextField
        label="Nuovo nome (solo se vuoi cambiarlo)"
        placeholder="Lascia vuoto per tenere il nome sopra"
        value={form.name}
        onChange={(name) => change({ name })}
      />
      <TextField
        label="Ragione sociale (per scontrino e fattura)"
        maxLength={255}
        placeholder="Es. Rossi Ristorazione SRL"
        value={form.ragioneSociale}
        onChange={(ragioneSociale) => change({ ragioneSociale })}
      />
      <DropdownField
        label="Stai registrando questo locale come attività professionale?"
        hint="Serve a chi ordina o prenota per sapere con chi sta davvero contrattando: te, non noi."
        value={form.actingAsProfessional}
        onChange={(answer) => change({ actingAsProfessional: answer })}
      >
        <option value="">Non ho ancora deciso</option>
        <option value="yes">Sì, è un'attività (impresa, ditta individuale, libero esercente)</option>
        <option value="no">No, è un'attività occasionale / privata</option>
      </DropdownField>
    </section>
  );
}

/**
 * At least one category is needed, and the error flag marks the whole group of checkboxes.
 * Business types are offered in any case, cuisine types only if the categories call for them, and
 * amenities only for 'HOTEL'. These two blocks are hidden, not reset: unticking a category changes
 * `businessCategories` alone, so cuisine types or amenities chosen earlier stay in the form and
 * reappear if the category is ticked again.
 */
function Trade({ form, change, errors }: WelcomeFields) {
  const categories = form.businessCategories;
  // Passes a complete new list to `change`, because a partial update replaces the field as a
  // whole. Ticking and unticking use the same call: a code in the list is taken out, and one that
  // isn't there is put in.
  const toggle = (code: BusinessCategory) => change({ businessCategories: toggled(categories, code) });
  return (
    <section className="form-section">
      <fieldset className="choices" data-invalid={errors.categories || undefined}>
        <legend className="choices__question">Cosa gestisci? (una o più)</legend>
        {BUSINESS_CATEGORIES.map(({ code, emoji, label, description }) => (
          <label key={code} className="choice">
            <input type="checkbox" checked={categories.includes(code)} onChange={() => toggle(code)} />
            <span className="choice__label">{`${emoji}\u00a0${label}`}</span>
            <span className="choice__detail">
              {description}
              {code === 'HOTEL' && '. Ti chiederemo partita IVA e REA, o il codice fiscale'}
            </span>
          </label>
        ))}
      </fieldset>
      <FieldError>{errors.categories && 'Seleziona almeno un ambito per continuare.'}</FieldError>
      <p className="help">
        Seleziona uno o più ambiti: il percorso guidato mostrerà solo i passaggi che ti servono (es. il
        listino menu compare solo per la Ristorazione).
      </p>
      <div className="field">
        <p className="field__label">Tipi di attività (fino a 5, consigliato)</p>
        <BusinessTypePicker value={form.businessType} onChange={(businessType) => change({ businessType })} />
        <p className="field__hint">
          Consigliato: aiuta a personalizzare menu e suggerimenti. Puoi anche non sceglierne e impostarli più
          tardi dal Profilo.
        </p>
      </div>
      {showsCuisineTypes(categories) && (
        <div className="field">
          <p className="field__label">Tipi di cucina (fino a 10, consigliato)</p>
          <CuisineTypePicker
            value={form.cuisineTypes}
            onChange={(cuisineTypes) => change({ cuisineTypes })}
          />
          <p className="field__hint">
            Che cucina proponi: compare nella scheda del locale e permette ai clienti di trovarti filtrando la
            ricerca. Puoi cambiarli quando vuoi dal Profilo.
          </p>
        </div>
      )}
      {categories.includes('HOTEL') && (
        <div className="field">
          <p className="field__label">Dotazioni della struttura (consigliato)</p>
          <HotelAmenitiesPicker
            value={form.hotelAmenities}
            onChange={(hotelAmenities) => change({ hotelAmenities })}
          />
          <p className="field__hint">
            Servizi e dotazioni dell'hotel (parcheggio, piscina, WiFi…): compaiono nella scheda della
            struttura. Puoi cambiarle quando vuoi dal Profilo.
          </p>
        </div>
      )}
    </section>
  );
}

/**
 * The form stores only the id of the municipality; the province and region follow from it and have
 * no fields here. The postal code is passed through `toPostalCode` at each change, so the form
 * holds the converted text and the field shows that instead of the raw input. The street and phone
 * are optional and have no error, whereas the municipality, postal code and email each have their
 * own flag.
 */
function Contacts({
  form,
  change,
  errors,
  onGeoStatus,
}: WelcomeFields & { onGeoStatus: (status: GeoStatus) => void }) {
  // Each message is written as `flag && text`, so a field without an error gets a falsy value and
  // shows nothing. The picker is wrapped in its own marked block because its message is a separate
  // element, while the text fields take theirs as a prop.
  return (
    <section className="form-section">
      <TextField
        label="Via e numero civico (opzionale)"
        placeholder="Es. Via Roma 12"
        hint="La città si sceglie qui sotto dall'elenco ufficiale dei comuni italiani."
        value={form.address}
        onChange={(address) => change({ address })}
      />
      <div data-invalid={errors.municipality || undefined}>
        <ItalyMunicipalityPicker
          valueId={form.geoMunicipalityId}
          hint="Obbligatorio: seleziona il comune (da qui derivano Provincia e Regione)."
          onStatusChange={onGeoStatus}
          onChange={(geoMunicipalityId) => change({ geoMunicipalityId })}
        />
        <FieldError>
          {errors.municipality && 'Seleziona il comune: da qui ricaviamo Provincia e Regione.'}
        </FieldError>
      </div>
      <div className="form-grid">
        <TextField
          label="CAP (obbligatorio)"
          placeholder="Es. 47921"
          inputMode="numeric"
          error={errors.cap && 'Inserisci un CAP valido (5 cifre).'}
          value={form.cap}
          onChange={(typed) => change({ cap: toPostalCode(typed) })}
        />
        <div>
          <TextField
            label="Email attività (obbligatoria)"
            type="email"
            placeholder="Es. info@tuolocale.example"
            error={errors.businessEmail && "Inserisci un'email valida per l'attività."}
            value={form.businessEmail}
            onChange={(businessEmail) => change({ businessEmail })}
          />
          <p className="help">
            Email pubblica del locale, mostrata ai clienti. Può anche essere la stessa con cui accedi.
          </p>
        </div>
      </div>
      <TextField
        label="Telefono (opzionale)"
        type="tel"
        placeholder="Numero contatto"
        value={form.phone}
        onChange={(phone) => change({ phone })}
      />
    </section>
  );
}

/**
 * Takes no `errors`, since both the logo and the description may stay empty. Both fields write
 * plain text to the form: the logo is kept as a URL, not as a file. The theme step reads the same
 * `logoUrl` from this form for its preview, so a logo chosen here also appears there, and renaming
 * the field would affect that step too.
 */
const Presentation = ({ form, change }: WelcomeFields) => (
  <section className="form-section">
    <ImageUploadField
      label="Logo (opzionale)"
      logo
      uploadLabel="Carica file"
      libraryLabel="Scegli da libreria"
      previewAlt="Logo del locale"
      clearLabel="Rimuovi logo"
      hint="Come in Profilo: comparirà nel sito pubblico e nella barra di navigazione."
      value={form.logoUrl}
      onChange={(logoUrl) => change({ logoUrl })}
    />
    <DescriptionField
      label="Descrizione breve (opzionale)"
      placeholder="Scrivi qualcosa o lascia vuoto: l'AI può generare o rifinire il testo."
      hint="Con testo nel campo, l'AI lo rielabora; se è vuoto, propone una bozza dai dati del locale."
      rows={3}
      waiting="⏳ …"
      failed="Errore nella generazione. Riprova tra poco."
      value={form.description}
      onChange={(description) => change({ description })}
    />
  </section>
);
