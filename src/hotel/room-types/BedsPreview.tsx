import type { BedRow } from '../hotelModel';
import { bedsSummary, type BedType } from '../hotelWording';

export function BedsPreview({ rows, bedTypes }: { rows: BedRow[]; bedTypes: BedType[] }) {
  // Wait for the names of the bed types, otherwise this would say that there are no beds.
  if (bedTypes.length === 0 && rows.some(({ type }) => type)) return null;
  const line = bedsSummary(rows, bedTypes);
  if (!line) return <p className="field__hint">Nessun letto dichiarato: la riga non comparirà sul sito.</p>;
  return (
    <p className="field__hint">
      Gli ospiti leggeranno: <strong>{line}</strong>
    </p>
  );
}
