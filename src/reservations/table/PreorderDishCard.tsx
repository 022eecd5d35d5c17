/*
 * Shows one dish that the guest can order ahead with a table booking: its texts, its price and
 * allergens where the dish allows them, and a control for the portions. The card keeps no quantity
 * of its own. It renders from portions and reports each new number through onChange, so the
 * control changes once the parent passes the number back. With 0 portions there is a button that
 * asks for 1, and above 0 a stepper takes its place.
 */
import { useId, useRef } from 'react';
import { eurosToCents, formatEuroPoint } from '../../core/text/money';
import { AllergenIconsRow } from '../../menu/allergens/AllergenIcon';
import { DishFoodBadgeIcon } from '../../menu/dishes/DishFoodBadgeIcon';
import { AllergenUndeclaredBadge } from '../../ordering/dishes/AllergenUndeclaredBadge';
import type { PublicDish } from '../../ordering/publicVenueModel';
import { QuantityStepper } from '../../ui/fields/QuantityStepper';
import { FormattedText } from '../../ui/rich-text/FormattedText';
import { takeFocus } from '../../ui/takeFocus';
import { MOST_PORTIONS } from './tableBookingModel';
import '../../styles/ui/page-parts.css';

interface PreorderDishCardProps {
  dish: PublicDish;
  portions: number;
  /** True if the guest's allergen filter couldn't judge the dish, because its allergens aren't declared. */
  isUndeclared: boolean;
  onChange: (portions: number) => void;
}

export function PreorderDishCard({ dish, portions, isUndeclared, onChange }: PreorderDishCardProps) {
  const nameId = useId();
  // The quantity replaces the "Aggiungi" button when it is pressed, and then takes over its focus.
  const isAdded = useRef(false);
  // React calls this ref again on later renders too, because the function is a new one each time:
  // first with null, then with the element. The flag therefore limits the focus move to the render
  // that follows the press. Without it, each change of quantity would pull the focus back to the
  // first enabled button.
  function keepFocus(steps: HTMLElement | null): void {
    if (steps && isAdded.current) takeFocus(steps.querySelector('button:enabled'));
    // Cleared only when the element is there, so that a call with null can't use up the flag.
    if (steps) isAdded.current = false;
  }
  return (
    <article className="table-dish" aria-labelledby={nameId} data-chosen={portions > 0}>
      <div className="table-dish__text">
        {isUndeclared && <AllergenUndeclaredBadge />}
        <div className="cluster">
          <h4 id={nameId}>{dish.name}</h4>
          {dish.featured && <span className="state state--warning">In evidenza</span>}
        </div>
        {dish.showPriceOnMenu !== false && (
          <div className="cluster">
            <DishFoodBadgeIcon code={dish.foodBadge} />
            <b className="num">{formatEuroPoint(eurosToCents(dish.price))}</b>
          </div>
        )}
        <FormattedText text={dish.description} className="small soft" />
        {/* Most allergens are declared by icons alone, without a note. */}
        {dish.showAllergensOnMenu && Boolean(dish.allergens || dish.allergenCodes?.length) && (
          <div className="cluster xs soft">
            Allergeni: <AllergenIconsRow codes={dish.allergenCodes} size={24} />
            <FormattedText text={dish.allergens} />
          </div>
        )}
      </div>
      {portions === 0 ? (
        <button
          type="button"
          className="button button--line"
          aria-describedby={nameId}
          onClick={() => {
            // Set before onChange, so that the flag is ready when the stepper mounts.
            isAdded.current = true;
            onChange(1);
          }}
        >
          Aggiungi
        </button>
      ) : (
        <div ref={keepFocus} className="table-dish__portions">
          <span className="xs soft">Qtà</span>
          <QuantityStepper
            value={portions}
            onChange={onChange}
            min={1}
            max={MOST_PORTIONS}
            less="Meno"
            more="Più"
          />
        </div>
      )}
    </article>
  );
}
