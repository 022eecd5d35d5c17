/*
 * Lets the user pick a kitchen station or none. A select can only hold text, so null becomes the
 * empty option on the way in and null again on the way out.
 */
import { KDS_STATIONS } from './kitchenStations';
import { DropdownField } from '../../ui/fields/Field';

interface KitchenStationFieldProps {
  value: string | null;
  onChange: (station: string | null) => void;
}

export function KitchenStationField({ value, onChange }: KitchenStationFieldProps) {
  return (
    <DropdownField
      label="Stazione cucina (KDS)"
      value={value ?? ''}
      onChange={(station) => onChange(station || null)}
    >
      <option value="">— Nessuna stazione —</option>
      {KDS_STATIONS.map((station) => (
        <option key={station}>{station}</option>
      ))}
    </DropdownField>
  );
}
