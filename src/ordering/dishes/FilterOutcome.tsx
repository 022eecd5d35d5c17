/**
 * Turns the numbers from a filtered menu into sentences for the guest, and offers the button that
 * clears the filter. The component computes no counts itself: it picks singular or plural wording
 * and decides which warnings apply. All of its texts depend on `isActive`, so without a chosen
 * allergen only an empty status line remains.
 */
export interface FilterOutcomeProps {
  onClear: () => void;
  hiddenCount: number;
  /**
   * These dishes are still on the menu, so they are never part of `hiddenCount`.
   */
  undeclaredCount?: number;
  /** True if the options couldn't be loaded, so that the filter doesn't cover them. */
  optionsUnreadable?: boolean;
}

/**
 * Zero has its own sentence, so that guests can tell a filter without matches from one that is
 * off. A count of 1 gives "1 piatto nascosto…", and 3 gives "3 piatti nascosti…".
 */
function hiddenText(count: number): string {
  if (count === 0) return 'Nessun piatto nascosto dai tuoi filtri';
  return count === 1 ? '1 piatto nascosto dai tuoi filtri' : `${count} piatti nascosti dai tuoi filtri`;
}

/**
 * Has no wording for zero, because it is only called for counts above 0.
 */
const undeclaredText = (count: number) =>
  count === 1
    ? 'Su 1 piatto gli allergeni non sono dichiarati: resta a menu, contrassegnato, perché non c’è nulla da confrontare.'
    : `Su ${count} piatti gli allergeni non sono dichiarati: restano a menu, contrassegnati, perché non c’è nulla da confrontare.`;

/** Says how many dishes the filter has hidden, and what it can't guarantee. */
export function FilterOutcome({
  isActive,
  hiddenCount,
  undeclaredCount = 0,
  optionsUnreadable = false,
  onClear,
}: FilterOutcomeProps & { isActive: boolean }) {
  // While the filter is inactive, `isActive && …` yields false, which React renders as nothing.
  return (
    <div className={isActive ? 'allergen-filter__outcome' : undefined}>
      <div className="allergen-filter__status">
        {/* Always rendered, because screen readers only announce changes in a region that already exists. */}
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
