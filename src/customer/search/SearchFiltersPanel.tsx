/*
 * Draws the filters that suit the chosen vertical: selects first, then on/off chips, then groups
 * of amenities. It keeps no filter values itself. Each control gets its value from the filters
 * passed in, and a change sends the parent a full copy with one key replaced, which the parent
 * must pass back for the control to show it.
 */
import { toggled } from '../../core/text/values';
import { optionText } from '../../hotel/createCachedVocabulary';
import { useHotelAmenities, useRoomAmenities } from '../../hotel/hotelAmenities';
import { BUSINESS_TYPES } from '../../venue/businessTypes';
import { useCuisineTypes } from '../../venue/cuisineTypes';
import { SelectField, ToggleChip, type Option } from '../portalControls';
import {
  ANY_CAPACITY_LABEL,
  filterText,
  GUEST_BAND_OPTIONS,
  PRICE_OPTIONS,
  VERTICAL_FILTERS,
  type FilterValue,
  type SearchFilters,
  type SearchFilterSpec,
} from './searchFilters';
import type { SearchVertical } from '../searchRows';

interface SearchFiltersPanelProps {
  vertical: SearchVertical;
  filters: SearchFilters;
  onChange: (filters: SearchFilters) => void;
}

interface FilterProps {
  spec: SearchFilterSpec;
  value: FilterValue;
  onChange: (value: FilterValue) => void;
}

/**
 * Keeps the types of this one category, with the plain label as the value.
 */
const RESTAURANT_TYPES = BUSINESS_TYPES.filter(({ category }) => category === 'RISTORAZIONE').map((type) => ({
  value: type.label,
  label: optionText(type),
}));

export default function SearchFiltersPanel({ vertical, filters, onChange }: SearchFiltersPanelProps) {
  // Both hooks run whatever the vertical, since React doesn't allow hooks to be called
  // conditionally.
  const hotelAmenities = useHotelAmenities();
  const roomAmenities = useRoomAmenities();
  // The filters come out in the order of VERTICAL_FILTERS, not in that of the kinds named in the
  // call.
  const ofKind = (...kinds: SearchFilterSpec['kind'][]) =>
    VERTICAL_FILTERS[vertical].filter(({ kind }) => kinds.includes(kind));
  const bind = (spec: SearchFilterSpec): FilterProps => ({
    spec,
    value: filters[spec.key],
    // Copies the filters of this render, so the others keep their values.
    onChange: (value) => onChange({ ...filters, [spec.key]: value }),
  });

  return (
    <div className="bk-filters">
      <div className="bk-search__row">
        {ofKind('cuisine', 'businessType', 'price', 'guests').map((spec) => (
          <ChoiceFilter key={spec.key} {...bind(spec)} />
        ))}
      </div>
      <div className="bk-filters__chips">
        {ofKind('flag').map((spec) => (
          <FlagFilter key={spec.key} {...bind(spec)} />
        ))}
      </div>
      {ofKind('multi').map((spec) => (
        <AmenitiesFilter
          key={spec.key}
          {...bind(spec)}
          vocabulary={spec.key === 'amenities' ? hotelAmenities : roomAmenities}
        />
      ))}
    </div>
  );
}

function ChoiceFilter({ spec: { key, label, kind }, value, onChange }: FilterProps) {
  // Runs for price and guest filters too, because a hook can't depend on the kind.
  const cuisines = useCuisineTypes().options.map((cuisine) => ({
    value: cuisine.code,
    label: optionText(cuisine),
  }));
  // Pairs the text of the empty choice with the options. Prices are looked up by the key of the
  // filter rather than its kind, so two price filters can have different bands.
  const choices: Record<string, [string, readonly Option[] | undefined]> = {
    cuisine: ['Tutte le cucine', cuisines],
    businessType: ['Tutti i tipi', RESTAURANT_TYPES],
    price: ['Qualsiasi prezzo', PRICE_OPTIONS[key]],
    guests: [ANY_CAPACITY_LABEL, GUEST_BAND_OPTIONS],
  };
  // A kind without an entry, or a price key without bands, ends up with an empty list.
  const [emptyLabel = '', options = []] = choices[kind] ?? [];
  return (
    <SelectField
      label={label}
      emptyLabel={emptyLabel}
      options={options}
      value={filterText(value)}
      onChange={onChange}
    />
  );
}

/**
 * An unset flag counts as off: the first press gives true, the next false.
 */
const FlagFilter = ({ spec, value, onChange }: FilterProps) => (
  <ToggleChip label={spec.label} pressed={value === true} onToggle={() => onChange(value !== true)} />
);

interface AmenitiesFilterProps extends FilterProps {
  vocabulary: ReturnType<typeof useHotelAmenities>;
}

function AmenitiesFilter({ spec, value, onChange, vocabulary: { options, loading } }: AmenitiesFilterProps) {
  // Hidden once loading has ended without options.
  if (!loading && options.length === 0) return null;
  // A filter value can have other types; anything but a list counts as nothing chosen.
  const chosen = Array.isArray(value) ? value : [];
  return (
    <fieldset className="bk-filters__chips">
      <legend className="field__label small">{spec.label}</legend>
      {loading && <p className="small soft">Carico le dotazioni…</p>}
      {options.map((amenity) => (
        <ToggleChip
          key={amenity.code}
          label={optionText(amenity)}
          pressed={chosen.includes(amenity.code)}
          onToggle={() => onChange(toggled(chosen, amenity.code))}
        />
      ))}
    </fieldset>
  );
}
