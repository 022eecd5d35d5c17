/*
 * Renders two cards of the profile form: who the venue is, and how it presents itself to the
 * public. Neither card holds state: the values come in through form, and each edit goes out
 * through change as an object with just the edited field. The categories in form decide which
 * further fields appear, so a click on a category chip adds or removes the cuisine and hotel
 * fields on the next render. The hotel fields are a component of their own, which means that their
 * vocabulary hook runs only while the hotel category is selected.
 */
import { HotelAmenitiesPicker } from '../../hotel/AmenitiesPicker';
import { useManagementTypes } from '../../hotel/hotelVocabularies';
import { CheckField, DropdownField } from '../../ui/fields/Field';
import { showsCuisineTypes } from '../businessVerticals';
import { VenueNameField } from '../VenueNameField';
import { DescriptionField } from './DescriptionField';
import type { ProfileFields } from './profileModel';
import { BusinessCategoryPicker, BusinessTypePicker, CuisineTypePicker } from './TypePickers';

/** The fields depend on the selected categories, even before these are saved. */
export function IdentitySection({ form, change, nameError }: ProfileFields & { nameError?: string }) {
  // The two conditional blocks below only remove inputs from the page. Switching a category passes
  // nothing but businessCategories to change, so the cuisines, amenities and management type
  // aren't cleared along with it. profileChanges tests the same two conditions before it sends
  // these values; if a condition changes here, it has to change there too, or a save would skip
  // visible fields or send hidden ones.
  return (
    <section className="card form-section">
      <h2>Chi sei</h2>
      <VenueNameField
        aria-required
        error={nameError}
        value={form.name}
        onChange={(name) => change({ name })}
      />
      <div className="field">
        <p className="field__label">Cosa gestisci</p>
        <BusinessCategoryPicker
          value={form.businessCategories}
          onChange={(businessCategories) => change({ businessCategories })}
        />
        <p className="field__hint">
          Gli ambiti attivi guidano la configurazione e le pagine del sito (es. camere per Hotel, ombrelloni
          per la Balneazione).
        </p>
      </div>
      <div className="field">
        <p className="field__label">Tipi di attività (fino a 5)</p>
        <BusinessTypePicker value={form.businessType} onChange={(businessType) => change({ businessType })} />
      </div>
      {showsCuisineTypes(form.businessCategories) && (
        <div className="field">
          <p className="field__label">Tipi di cucina (fino a 10)</p>
          <p className="field__hint">
            Che cucina proponi. Compare nella scheda del locale su <em>/cerca-ristoranti</em> e permette ai
            clienti di filtrare la ricerca.
          </p>
          <CuisineTypePicker
            value={form.cuisineTypes}
            onChange={(cuisineTypes) => change({ cuisineTypes })}
          />
        </div>
      )}
      {form.businessCategories.includes('HOTEL') && <HotelFields form={form} change={change} />}
    </section>
  );
}

function HotelFields({ form, change }: ProfileFields) {
  const { options } = useManagementTypes();
  const chosen = form.managementType;
  // Stays undefined for an empty choice and for a code that the vocabulary doesn't list. In the
  // second case the hint below falls back to the code itself.
  const known = options.find(({ code }) => code === chosen);
  // A dropdown can't display a value that has no matching option, so a chosen code that is missing
  // from the list is appended, with the code as its label. With the options A and B and a stored
  // C, the list becomes A, B, C. With a stored A, or with nothing chosen, the options are used as
  // they are.
  const offered = known || !chosen ? options : [...options, { code: chosen, label: chosen }];

  return (
    <>
      <div className="field">
        <p className="field__label">Dotazioni della struttura</p>
        <p className="field__hint">
          Servizi e dotazioni dell'hotel (parcheggio, piscina, WiFi…). Compaiono nella scheda della struttura
          su <em>/cerca-hotel</em> e nel mini-sito. Sono le stesse modificabili da{' '}
          <strong>Hotel → Impostazioni hotel</strong>; le dotazioni della singola camera si impostano invece
          su ogni tipologia.
        </p>
        <HotelAmenitiesPicker
          value={form.hotelAmenities}
          onChange={(hotelAmenities) => change({ hotelAmenities })}
        />
      </div>
      <DropdownField
        label="Tipo di gestione"
        hint={
          chosen ? (
            <>
              Sul sito comparirà: <strong>Struttura gestita da {known?.label ?? chosen}</strong>
            </>
          ) : (
            'Chi gestisce la struttura. Se non lo specifichi, la riga non compare sul sito.'
          )
        }
        value={chosen}
        onChange={(managementType) => change({ managementType })}
      >
        <option value="">Non specificato</option>
        {offered.map(({ code, label }) => (
          <option key={code} value={code}>
            {label}
          </option>
        ))}
      </DropdownField>
    </>
  );
}

/**
 * The description's text travels through change like the other fields. onRewritten carries no
 * text: it is a separate signal that the parent passes in, and the page uses it to make an
 * announcement about the description.
 */
export function PresentationSection({
  form,
  change,
  onRewritten,
}: ProfileFields & { onRewritten: () => void }) {
  return (
    <section className="card form-section">
      <h2>Come ti presenti</h2>
      <div>
        <CheckField
          label="Rendi trovabile il locale (ricerca interna e Google)"
          hint={
            <>
              Se attivo, il locale compare nelle ricerche pubbliche della piattaforma (
              <em>/cerca-ristoranti</em> e, per hotel e lidi, le rispettive directory)
              <strong> ed entra nella sitemap che segnaliamo a Google</strong>: da spento il tuo sito resta
              raggiungibile solo da chi ne conosce già l'indirizzo.
            </>
          }
          checked={form.searchable}
          onChange={(searchable) => change({ searchable })}
        />
      </div>
      <DescriptionField
        rows={3}
        hint="Se scrivi qualcosa nel campo, l'AI lo rielabora; se è vuoto, genera una bozza dai dati del locale."
        waiting="⏳ Generazione…"
        failed="Errore nella generazione. Riprova tra poco."
        value={form.description}
        onChange={(description) => change({ description })}
        onRewritten={onRewritten}
      />
    </section>
  );
}
