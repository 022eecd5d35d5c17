import { useQuery, type UseQueryResult } from '@tanstack/react-query';
import { DropdownField } from '../../ui/fields/Field';
import { Options } from '../../ui/fields/Options';
import { stockAreasQuery, suppliersQuery } from './inventoryApi';
import { SUPPLIER_GONE } from './supplierGone';

interface ChoiceProps {
  label: string;
  value: number | null;
  onChange: (id: number | null) => void;
  /** The name of the stored choice, shown if the list doesn't contain it. */
  storedName?: string | null;
  /** Shown if the venue has none yet. */
  emptyHint?: string;
  /** The server's error message. */
  error?: string;
}

/** Selects one of the venue's suppliers, or none. */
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

/** Selects one of the stock areas, or none. */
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
      {/* Without this option, the stored choice would look like none until the list is loaded. */}
      {isUnknown && <option value={value}>{storedName || `${words.one} n° ${value}`}</option>}
      <Options of={data} />
    </DropdownField>
  );
}
