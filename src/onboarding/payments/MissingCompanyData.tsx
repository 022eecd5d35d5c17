/*
 * Renders a small form with an input for each recognised name in `missing` and writes the entered
 * values to the venue's record. One test on those names decides what is shown, what is checked and
 * what is sent, so the three stay in step. Submitting runs the checks first and saves only if they
 * pass. When the save is done, `onSaved` hands control back to the parent, which decides what to
 * retry.
 */
import { useState } from 'react';
import { TextField } from '../../ui/fields/Field';
import { FieldError } from '../../ui/fields/FieldError';
import { Form } from '../../ui/fields/Form';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { ItalyMunicipalityPicker } from '../../ui/geography/ItalyMunicipalityPicker';
import { useAction } from '../../ui/writing/useAction';
import { toPostalCode } from '../../venue/profile/profileModel';
import { saveVenue } from '../../venue/restaurantApi';

interface MissingCompanyDataProps {
  /** The server's names for the missing data. */
  missing: readonly string[];
  disabled: boolean;
  onSaved: () => void;
}

/** Asks only for the data that receipts still need, and saves it in the venue's record. */
export function MissingCompanyData({ missing, disabled, onSaved }: MissingCompanyDataProps) {
  const [ragioneSociale, setRagioneSociale] = useState('');
  const [address, setAddress] = useState('');
  const [postalCode, setPostalCode] = useState('');
  // Null means that nothing is chosen yet. The check below compares with null instead of testing
  // for truthiness, so an id of 0 would count as a choice.
  const [geoMunicipalityId, setMunicipality] = useState<number | null>(null);
  const needs = (name: string) => missing.includes(name);

  // Each entry is either an error text or a falsy value. A field that isn't needed gives false, so
  // an input that isn't shown can't block the form. With `missing` = ['address'] and an address of
  // spaces only, just the address gets an error.
  const { errors, check } = useFieldErrors({
    ragioneSociale: needs('ragioneSociale') && !ragioneSociale.trim() && 'Inserisci la ragione sociale.',
    address: needs('address') && !address.trim() && 'Inserisci l’indirizzo (via e civico).',
    postalCode: needs('postalCode') && !postalCode && 'Inserisci il CAP.',
    municipality: needs('geoMunicipality') && geoMunicipalityId === null && 'Seleziona il comune.',
  });
  const saving = useAction(
    async (): Promise<void> => {
      // Spreading false adds no keys, so data that wasn't asked for is left out of the request
      // instead of being sent empty. With `missing` = ['postalCode'] and 00100 entered, the body
      // is { postalCode: '00100' }.
      await saveVenue({
        ...(needs('ragioneSociale') && { ragioneSociale: ragioneSociale.trim() }),
        ...(needs('address') && { address: address.trim() }),
        ...(needs('postalCode') && { postalCode }),
        ...(needs('geoMunicipality') && { geoMunicipalityId }),
      });
    },
    { failed: 'Salvataggio dei dati non riuscito. Riprova.', onDone: onSaved },
  );
  // Locks only the submit button; the inputs stay editable. While it is disabled, the browser
  // doesn't submit the form with Enter either.
  const isLocked = disabled || saving.busy;

  return (
    <Form className="setup-inset" noValidate onSubmit={() => check() && saving.run()}>
      <p className="small">
        Per attivare lo scontrino servono ancora questi dati del locale (finiscono anche nel Profilo):
      </p>
      {needs('ragioneSociale') && (
        <TextField
          label="Ragione sociale"
          placeholder="Es. Rossi Ristorazione SRL"
          maxLength={255}
          error={errors.ragioneSociale}
          value={ragioneSociale}
          onChange={setRagioneSociale}
        />
      )}
      {needs('address') && (
        <TextField
          label="Indirizzo (via e civico)"
          placeholder="Es. Via Roma 12"
          error={errors.address}
          value={address}
          onChange={setAddress}
        />
      )}
      {needs('postalCode') && (
        <TextField
          label="CAP"
          placeholder="Es. 00100"
          inputMode="numeric"
          error={errors.postalCode}
          value={postalCode}
          onChange={(typed) => setPostalCode(toPostalCode(typed))}
        />
      )}
      {needs('geoMunicipality') && (
        <div data-invalid={errors.municipality ? true : undefined}>
          <ItalyMunicipalityPicker
            hint="Obbligatorio: sta sullo scontrino, con l'indirizzo."
            valueId={geoMunicipalityId}
            onChange={setMunicipality}
          />
          <FieldError>{errors.municipality}</FieldError>
        </div>
      )}
      <button type="submit" className="button button--line" disabled={isLocked}>
        {saving.busy ? 'Salvataggio…' : 'Salva dati e riprova'}
      </button>
    </Form>
  );
}
