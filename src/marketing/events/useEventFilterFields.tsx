/*
 * Keeps the fields of the event search while they are being edited, together with a municipality
 * picker that reads and writes the same fields, so the caller only has to place it.
 */
import { useState } from 'react';
import type { PublicEventFilter } from '../../customer/events/eventsApi';
import { ItalyMunicipalityPicker } from '../../ui/geography/ItalyMunicipalityPicker';

/** The fields of a search form. The search only starts when the form is submitted. */
export function useEventFilterFields(initial: PublicEventFilter = {}) {
  const [fields, setFields] = useState(initial);
  const [resets, setResets] = useState(0);
  const change = (changed: PublicEventFilter) => setFields((before) => ({ ...before, ...changed }));
  return {
    fields,
    change,
    reset(): void {
      setFields({});
      // The number is the picker's key. Raising it mounts the picker afresh, so it starts from the
      // emptied fields.
      setResets(resets + 1);
    },
    areaPicker: (
      <ItalyMunicipalityPicker
        key={resets}
        hint=""
        initialScope={{ regionCodice: fields.regione ?? '', provinciaId: fields.provinciaId ?? null }}
        valueId={fields.municipalityId ?? null}
        onChange={(municipalityId) => change({ municipalityId })}
        onGeoScopeChange={({ regionCodice, provinciaId }) => change({ regione: regionCodice, provinciaId })}
      />
    ),
  };
}
