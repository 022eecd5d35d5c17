/*
 * Renders two cards of the venue profile form: where the venue is, and how to reach and invoice
 * it. Neither card holds state or saves anything. Values come from the form that the parent passes
 * in, and each input calls the change function with only the fields it edits, so the parent must
 * merge them into the rest.
 */
import { CodeField } from '../../ui/fields/CodeField';
import { DropdownField, TextField } from '../../ui/fields/Field';
import { ItalyMunicipalityPicker } from '../../ui/geography/ItalyMunicipalityPicker';
import { EventVenueMapPicker } from '../../ui/map/EventVenueMapPicker';
import { ContactFields } from './ContactFields';
import { toPostalCode, type ProfileFields } from './profileModel';

/**
 * The address, the municipality and the map position are independent: editing one doesn't update
 * the others. The map only gets a hint for finding the address, made of the trimmed street and the
 * postal code. " Via Roma 1 " and "47921" give "Via Roma 1, 47921", and a missing part is dropped
 * with its comma. The postal code passes through toPostalCode at each keystroke, so the form holds
 * the converted text, not the raw one.
 */
export function PlaceSection({ form, change }: ProfileFields) {
  return (
    <section className="card form-section">
      <h2>Dove sei</h2>
      <TextField label="Indirizzo" value={form.address} onChange={(address) => change({ address })} />
      <ItalyMunicipalityPicker
        valueId={form.geoMunicipalityId}
        onChange={(geoMunicipalityId) => change({ geoMunicipalityId })}
      />
      <div className="venue-profile__postal-code">
        <TextField
          label="CAP"
          placeholder="Es. 47921"
          inputMode="numeric"
          value={form.postalCode}
          onChange={(typed) => change({ postalCode: toPostalCode(typed) })}
        />
      </div>
      <div className="field" role="group" aria-label="Posizione sulla mappa">
        <p className="field__label">Posizione sulla mappa</p>
        <EventVenueMapPicker
          value={form.position}
          geocodeHint={[form.address.trim(), form.postalCode].filter(Boolean).join(', ')}
          onChange={(position) => change({ position })}
        />
        <p className="field__hint">
          Il pin lo metti tu: usa «Centra su indirizzo» per avvicinarti e poi trascinalo sul tuo ingresso.
          Serve per la scheda su Google, per farti trovare da chi cerca «vicino a me» e per la mappa della
          pagina Contatti del tuo sito, che nasce da qui (si spegne in Sito → Contatti → Mappa). ⚠️ Senza
          posizione il locale non esce nelle ricerche per vicinanza. Ricorda di salvare.
        </p>
      </div>
    </section>
  );
}

/**
 * The first fields come from the component shared with the phone layout, so a change there shows
 * up in both places. The tax code and the kind of subject are added only here. Leaving the kind
 * unspecified is an ordinary choice in the list, and the form must be able to keep it.
 */
export function ContactsSection({ form, change }: ProfileFields) {
  return (
    <section className="card form-section">
      <h2>Contatti e dati fiscali</h2>
      <div className="venue-profile__pairs">
        <ContactFields form={form} change={change} />
        <CodeField
          label="Codice fiscale"
          maxLength={16}
          placeholder="Es. RSSMRA80A01H501U"
          hint="Serve sulle fatture che ti emettiamo. Per una società coincide con la partita IVA; per una persona fisica è un valore diverso."
          value={form.taxCode}
          onChange={(taxCode) => change({ taxCode })}
        />
        <DropdownField
          label="Tipo di soggetto"
          hint="Lo chiediamo perché decide che dati compaiono sulla fattura. «Non specificato» resta un valore valido: non lo diamo per scontato al posto tuo."
          value={form.taxSubjectType}
          onChange={(chosen) => change({ taxSubjectType: chosen })}
        >
          <option value="">Non specificato</option>
          <option value="IMPRESA">Impresa o professionista (con partita IVA)</option>
          <option value="PRIVATO">Privato (senza partita IVA)</option>
        </DropdownField>
      </div>
    </section>
  );
}
