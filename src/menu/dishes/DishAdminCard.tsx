/*
 * Renders one dish as a card with its photo, price, labels, texts, limits and buttons. The card
 * holds no copy of the dish: editing and deleting are handed to the parent through callbacks,
 * while switching it on or off runs through a hook of its own. Texts that may contain markup go
 * through a helper that leaves out empty ones, so a sparsely filled dish gives a short card.
 */
import { memo, type ReactNode } from 'react';
import { platformFile } from '../../core/page/platformFile';
import { formatEuroPoint, eurosToCents } from '../../core/text/money';
import { stripHtml } from '../../core/text/withoutMarkup';
import { FormattedText } from '../../ui/rich-text/FormattedText';
import { SortableHandle } from '../../ui/sortable/SortableList';
import { AllergenIconsRow } from '../allergens/AllergenIcon';
import { DishAllergenState } from './DishAllergenState';
import { DishFoodBadgeIcon } from './DishFoodBadgeIcon';
import type { Dish } from './dishesModel';
import { useDishSwitch } from './useDishActions';
import { editButtonId } from './useReturnToDish';

interface DishAdminCardProps {
  dish: Dish;
  categoryLabel: string;
  /**
   * Undefined for a dish without a subcategory; its label is then left out.
   */
  subCategoryLabel: string | undefined;
  /**
   * Pass the same function on each render, and likewise for onDel. The memo compares props by
   * identity, so a new arrow function each time would make every card render again.
   */
  onEdit: (dish: Dish) => void;
  onDel: (dish: Dish) => void;
}

/** One dish of the staff's price list. Memoized, because the list can have hundreds. */
export const DishAdminCard = memo(function DishAdminCard(props: DishAdminCardProps) {
  const { dish, categoryLabel, subCategoryLabel, onEdit, onDel } = props;
  // Two separate flags: active dims the card, adds INATTIVO and decides the wording of the switch
  // button, while available only sets the coloured state in the footer. The two limits are
  // compared with null rather than tested for truth, so a limit of 0 is still printed.
  const { name, imageUrl, active, available, maxPerTable, ayceMaxPerTable } = dish;
  // While the switch is running, its button gets aria-disabled instead of disabled, so it can keep
  // the keyboard focus.
  const switching = useDishSwitch(dish);

  return (
    <article className={`listino-card${active ? '' : ' listino-card--off'}`} aria-label={name}>
      <div className="listino-card__media">
        {imageUrl ? (
          <img src={platformFile(imageUrl)} alt={name} loading="lazy" />
        ) : (
          <span aria-hidden="true">🍽</span>
        )}
        {!active && <span className="listino-card__off">INATTIVO</span>}
      </div>
      <header className="listino-card__head">
        <SortableHandle title="Trascina per ordinare nel menu (stessa categoria)" />
        <h3 className="as-typed">{name}</h3>
        <span className="listino-card__price num">{formatEuroPoint(eurosToCents(dish.price))}</span>
      </header>
      <DishFoodBadgeIcon code={dish.foodBadge} />
      <p className="listino-card__chips">
        <DishAllergenState dish={dish} />
        {dish.featured && <Chip>In evidenza</Chip>}
        {dish.kioskAvailable && <Chip title="Disponibile al kiosk (ordini senza tavolo)">🖥️ Kiosk</Chip>}
        <Chip>{categoryLabel}</Chip>
        {subCategoryLabel && <Chip>{subCategoryLabel}</Chip>}
      </p>
      <RichLine text={dish.description} />
      <RichLine text={dish.ingredients} label="🥗" />
      <RichLine text={dish.allergens} label="Allergeni presenti:">
        <AllergenIconsRow codes={dish.allergenCodes} size={28} />
      </RichLine>
      <RichLine text={dish.rawMaterialsInfo} label="Materie prime:" />
      {maxPerTable != null && <p>Max per tavolo: {maxPerTable}</p>}
      {ayceMaxPerTable != null && <p>Max per tavolo (AYCE): {ayceMaxPerTable}</p>}
      <footer className="listino-card__foot">
        <span className={`state state--${available ? 'success' : 'danger'}`}>
          {available ? 'Disponibile' : 'Non disponibile'}
        </span>
        <button
          id={editButtonId(dish.id)}
          type="button"
          className="button button--line button--small"
          onClick={() => onEdit(dish)}
        >
          Modifica
        </button>
        <button
          type="button"
          aria-disabled={switching.busy}
          className="button button--plain button--small"
          onClick={() => void switching.run()}
        >
          {active ? 'Disattiva' : 'Attiva'}
        </button>
        <button
          type="button"
          className="button button--plain button--danger button--small"
          onClick={() => onDel(dish)}
        >
          Elimina
        </button>
      </footer>
    </article>
  );
});

/**
 * The title is an optional tooltip; without it the attribute is left out.
 */
const Chip = ({ title, children }: { title?: string; children: ReactNode }) => (
  <span className="dish-tag" title={title}>
    {children}
  </span>
);

interface RichLineProps {
  /**
   * May contain markup. It is stripped only for the emptiness check and passed on unchanged for
   * display.
   */
  text: string;
  label?: string;
  /**
   * Placed between the label and the text, such as the allergen icons.
   */
  children?: ReactNode;
}

/** A formatted text. Renders nothing if it is empty. */
function RichLine({ text, label, children }: RichLineProps) {
  // Tests the stripped text, so markup without words counts as empty. The label and the children
  // disappear with it: the allergen icons show only if the allergens text itself has words.
  if (!stripHtml(text)) return null;
  return (
    <div className="listino-card__text">
      {label && <b>{label} </b>}
      {children}
      <FormattedText text={text} className="listino-card__words" />
    </div>
  );
}
