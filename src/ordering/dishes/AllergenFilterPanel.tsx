/*
 * Renders a toggle button for each EU allergen, with the result of the filter below them. The
 * panel holds no state: the chosen codes come in as `selected`, a tap goes out through `onToggle`,
 * and the caller is expected to pass in a new set. The counts and `onClear` are handed on to
 * `FilterOutcome`, which also learns from the size of the set whether the filter is active.
 */
import { AllergenIcon } from '../../menu/allergens/AllergenIcon';
import { euAllergens, type EuAllergenCode } from '../../menu/allergens/allergens';
import { useAllergenName } from '../../menu/allergens/allergenNames';
import '../../styles/ordering/allergen-filter.css';
import { FilterOutcome, type FilterOutcomeProps } from './FilterOutcome';

interface AllergenFilterPanelProps extends FilterOutcomeProps {
  selected: ReadonlySet<EuAllergenCode>;
  onToggle: (code: EuAllergenCode) => void;
  /** A scrolling row for phones, or a large grid for the kiosk. */
  variant?: 'compact' | 'kiosk';
}

/** Lets guests choose the allergens that they must avoid, and explains what the filter can't guarantee. */
export function AllergenFilterPanel(props: AllergenFilterPanelProps) {
  // `props` also stays whole, because it is spread into `FilterOutcome` below.
  const { selected, onToggle, variant = 'compact' } = props;
  const nameOf = useAllergenName();
  return (
    <section className={`allergen-filter allergen-filter--${variant}`} aria-label="Filtro allergeni">
      <h2 className="allergen-filter__title">Hai allergie o intolleranze?</h2>
      <p className="allergen-filter__lead">Tocca i tuoi: i piatti che li contengono spariscono dal menu.</p>
      <div
        className="allergen-filter__choices"
        role="group"
        aria-label="I 14 allergeni: tocca quelli che devi evitare"
      >
        {euAllergens.map((allergen) => {
          const { code } = allergen;
          // Serves as both tooltip and visible text, so the icon is given an empty title and no
          // label of its own.
          const name = nameOf(allergen);
          return (
            <button
              key={code}
              type="button"
              className="allergen-filter__choice"
              title={name}
              aria-pressed={selected.has(code)}
              onClick={() => onToggle(code)}
            >
              <AllergenIcon code={code} size={variant === 'kiosk' ? 48 : 36} title="" showLabel={false} />
              <span>{name}</span>
            </button>
          );
        })}
      </div>
      <FilterOutcome {...props} isActive={selected.size > 0} />
    </section>
  );
}
