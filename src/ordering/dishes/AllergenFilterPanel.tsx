import { AllergenIcon } from '../../menu/allergens/AllergenIcon';
import { euAllergens, type EuAllergenCode } from '../../menu/allergens/allergens';
import '../../styles/ordering/allergen-filter.css';

interface AllergenFilterPanelProps {
  selected: ReadonlySet<EuAllergenCode>;
  onToggle: (code: EuAllergenCode) => void;
  onClear: () => void;
  hiddenCount: number;
  undeclaredCount?: number;
  /** The dishes' options could not be compared with the filter. */
  optionsUnreadable?: boolean;
  /** On a phone one line that scrolls, on the kiosk a grid for standing people. */
  variant?: 'compact' | 'kiosk';
}

function hiddenText(count: number): string {
  if (count === 0) return 'Nessun piatto nascosto dai tuoi filtri';
  return count === 1 ? '1 piatto nascosto dai tuoi filtri' : `${count} piatti nascosti dai tuoi filtri`;
}

const undeclaredText = (count: number) =>
  count === 1
    ? 'Su 1 piatto gli allergeni non sono dichiarati: resta a menu, contrassegnato, perché non c’è nulla da confrontare.'
    : `Su ${count} piatti gli allergeni non sono dichiarati: restano a menu, contrassegnati, perché non c’è nulla da confrontare.`;

/** Here a guest says what he must avoid, and reads what the filter can and can't promise. */
export function AllergenFilterPanel(props: AllergenFilterPanelProps) {
  const { selected, onToggle, variant = 'compact' } = props;
  return (
    <section className={`allergen-filter allergen-filter--${variant}`} aria-label="Filtro allergeni">
      <h2 className="allergen-filter__title">Hai allergie o intolleranze?</h2>
      <p className="allergen-filter__lead">Tocca i tuoi: i piatti che li contengono spariscono dal menu.</p>
      <div
        className="allergen-filter__choices"
        role="group"
        aria-label="I 14 allergeni: tocca quelli che devi evitare"
      >
        {euAllergens.map(({ code, displayLabel }) => (
          <button
            key={code}
            type="button"
            className="allergen-filter__choice"
            title={displayLabel}
            aria-label={displayLabel}
            aria-pressed={selected.has(code)}
            onClick={() => onToggle(code)}
          >
            <AllergenIcon code={code} size={variant === 'kiosk' ? 48 : 36} title="" showLabel={false} />
            <span>{displayLabel}</span>
          </button>
        ))}
      </div>
      <FilterOutcome {...props} />
    </section>
  );
}

function FilterOutcome(props: AllergenFilterPanelProps) {
  const { selected, hiddenCount, undeclaredCount = 0, optionsUnreadable = false, onClear } = props;
  const isActive = selected.size > 0;
  return (
    <div className={isActive ? 'allergen-filter__outcome' : undefined}>
      <div className="allergen-filter__status">
        {/* Screen readers only announce what changes in a region that was there before. */}
        <strong role="status">{isActive && hiddenText(hiddenCount)}</strong>
        {isActive && (
          <button type="button" className="button button--line" onClick={onClear}>
            Azzera i filtri
          </button>
        )}
      </div>
      {isActive && (
        <p>
          Il filtro nasconde soltanto i piatti su cui il locale ha dichiarato gli allergeni che hai scelto: è
          una riduzione basata su quanto dichiarato, non una garanzia di assenza. Tracce e contaminazioni in
          cucina non sono visibili da qui. Se hai un’allergia, parlane sempre con il personale prima di
          ordinare.
        </p>
      )}
      {isActive && undeclaredCount > 0 && <p>{undeclaredText(undeclaredCount)}</p>}
      {isActive && optionsUnreadable && (
        <p>
          Non è stato possibile leggere le opzioni dei piatti (base, salsa, aggiunte): i loro allergeni non
          sono stati confrontati con i tuoi filtri. Per i piatti che si ordinano con una scelta, chiedi al
          personale.
        </p>
      )}
    </div>
  );
}
