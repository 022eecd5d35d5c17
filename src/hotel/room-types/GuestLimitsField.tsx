/*
 * Offers one number field per guest age band, in which staff can limit how many such guests a room
 * type takes. The limits stay with the parent: each edit produces a new list through
 * withGuestLimit and hands it up. If there are no bands to show, only the explanation remains, and
 * it says why.
 */
import { pluralize } from '../../core/text/values';
import { NumberTextField } from '../../ui/fields/NumberField';
import type { GuestAgeBands } from '../age-bands/useGuestAgeBands';
import { FieldGroup } from '../FieldGroup';
import { ageRangeLabel } from '../guestAgeBands';
import type { GuestLimit } from '../hotelModel';
import { withGuestLimit } from './roomTypeForm';

interface GuestLimitsFieldProps {
  bands: GuestAgeBands;
  /**
   * Used only in the explanation. The fields themselves don't compare the limits with it.
   */
  capacity: number;
  /**
   * A band without an entry has no limit, so the list may be shorter than the list of bands.
   */
  value: GuestLimit[];
  onChange: (limits: GuestLimit[]) => void;
}

/** Limits how many guests of each age band a room type takes, in addition to its capacity. */
export function GuestLimitsField({ bands, capacity, value, onChange }: GuestLimitsFieldProps) {
  return (
    <FieldGroup
      label="Quanti ospiti per fascia d’età"
      hint={explanation(bands, pluralize(capacity, 'persona', 'persone'))}
    >
      {bands.hasBands && (
        <div className="form-grid">
          {bands.bands.map((band) => {
            // Undefined and 0 must stay apart: undefined leaves the field empty, while 0 is shown
            // as a number and bars the band from the room. A plain falsy test would merge the two.
            const maxCount = value.find(({ bandId }) => bandId === band.id)?.maxCount;
            return (
              <NumberTextField
                key={band.id}
                label={`${band.label} (${ageRangeLabel(band)})`}
                hint={limitNote(maxCount)}
                min={0}
                placeholder="nessun limite"
                value={maxCount ?? ''}
                onChange={(text) => onChange(withGuestLimit(value, bands.bands, band.id, text))}
              />
            );
          })}
        </div>
      )}
    </FieldGroup>
  );
}

/**
 * Spells out the meaning under the field: undefined is no limit, 0 is not admitted, and 2 is at
 * most two.
 */
function limitNote(maxCount: number | undefined): string {
  if (maxCount === undefined) return 'nessun limite per questa fascia';
  return maxCount === 0 ? 'non ammessi in questa camera' : `al massimo ${maxCount}`;
}

/**
 * Loading and failure are tested before the absence of bands, otherwise a list that hasn't arrived
 * would be announced as one that was never defined. In the last text, 3 adults and 2 children make
 * 5 guests, so a capacity of 4 refuses them although band limits of 3 and 2 would each allow it.
 */
function explanation({ isLoading, isError, hasBands }: GuestAgeBands, persons: string) {
  if (isLoading) return 'Carico le fasce d’età…';
  if (isError) return 'Non è stato possibile caricare le fasce d’età: i limiti per fascia restano com’erano.';
  if (!hasBands)
    return (
      <>
        Non hai definito fasce d’età: questa camera usa il solo massimo complessivo di{' '}
        <strong>{persons}</strong>, come sempre. Se vuoi distinguere adulti, bambini e neonati, creale nel tab{' '}
        <strong>Fasce d’età</strong>.
      </>
    );
  return (
    <>
      La <strong>capacità</strong> qui sopra resta il massimo <strong>complessivo</strong> della camera (
      {persons}). Questi sono limiti <strong>in più</strong>, che valgono <strong>insieme</strong> a quello:
      «3 adulti + 2 bambini» viene rifiutato dal totale anche se i due massimi di fascia lo permettono. Lascia
      il campo <strong>vuoto</strong> per non mettere limiti a quella fascia.
    </>
  );
}
