import { useQuery, type UseQueryResult } from '@tanstack/react-query';
import { DropdownField } from '../../ui/fields/Field';
import { Options } from '../../ui/fields/Options';
import { stockAreasQuery, suppliersQuery } from './inventoryApi';
import { SUPPLIER_GONE } from './supplierGone';

interface ChoiceProps {
  label: string;
  value: number | null;
  onChange: (id: number | null) => void;
  /** What the stored choice is called, for as long as the list doesn't tell. */
  storedName?: string | null;
  /** For a venue that has none yet. */
  emptyHint?: string;
  /** What the server found wrong. */
  error?: string;
}

/** One of the store room's suppliers, or none. */
export const SupplierField = (props: ChoiceProps) => (
  <ListField
    {...props}
    list={useQuery({ ...suppliersQuery, staleTime: 0 })}
    none="Nessun fornitore"
    one="Fornitore"
    failed="I fornitori non si sono caricati."
    gone={SUPPLIER_GONE}
  />
);

/** One of its areas, or none. */
export const AreaField = (props: ChoiceProps) => (
  <ListField
    {...props}
    list={useQuery({ ...stockAreasQuery, staleTime: 0 })}
    none="Nessuna area"
    one="Area"
    failed="Le aree non si sono caricate."
    gone="Questa area è stata eliminata: scegline un'altra, o nessuna."
  />
);

interface ListFieldProps extends ChoiceProps {
  list: UseQueryResult<{ id: number; name: string }[]>;
  none: string;
  one: string;
  failed: string;
  gone: string;
}

function ListField({ list, label, value, onChange, storedName, emptyHint, error, ...words }: ListFieldProps) {
  const { data, isError, isFetching } = list;
  const isUnknown = value !== null && !data?.some(({ id }) => id === value);
  return (
    <DropdownField
      label={label}
      hint={data?.length === 0 && emptyHint}
      error={error || (data ? isUnknown && !isFetching && !isError && words.gone : isError && words.failed)}
      value={value ?? ''}
      onChange={(id) => onChange(id ? Number(id) : null)}
    >
      <option value="">{words.none}</option>
      {/* Until the list is there, the stored choice must not look like none. */}
      {isUnknown && <option value={value}>{storedName || `${words.one} n° ${value}`}</option>}
      <Options of={data} />
    </DropdownField>
  );
}
