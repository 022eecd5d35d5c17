import { KDS_STATIONS } from './kitchenStations';
import { SelectField } from '../../ui/fields/Field';

interface KitchenStationFieldProps {
  value: string | null;
  onChange: (station: string | null) => void;
}

/** Who prepares the dishes of a category. */
export function KitchenStationField({ value, onChange }: KitchenStationFieldProps) {
  return (
    <SelectField
      label="Stazione cucina (KDS)"
      value={value ?? ''}
      onChange={(station) => onChange(station || null)}
    >
      <option value="">— Nessuna stazione —</option>
      {KDS_STATIONS.map((station) => (
        <option key={station}>{station}</option>
      ))}
    </SelectField>
  );
}
