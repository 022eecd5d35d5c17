import { useId, type ReactNode } from 'react';
import { displayEuroCents, eurosToCents } from '../../core/text/money';
import { withoutMarkup } from '../../core/text/withoutMarkup';
import { AllergenIconsRow } from '../../menu/allergens/AllergenIcon';
import { DishFoodBadgeIcon } from '../../menu/dishes/DishFoodBadgeIcon';
import { Photo } from '../../ui/images/Photo';
import { FormattedText } from '../../ui/rich-text/FormattedText';
import { takeFocus } from '../../ui/takeFocus';
import { AllergenUndeclaredBadge, type UndeclaredReason } from './AllergenUndeclaredBadge';
import type { OrderMode } from '../cart/PublicCartBar';
import type { PublicDish } from '../publicVenueModel';
import type { TextLanguage } from './useTextLanguage';

interface PublicDishCardProps {
  dish: PublicDish;
  languageOf?: TextLanguage;
  /** How many units are in the cart. */
  quantity: number;
  orderMode: OrderMode;
  /** How many units one order may contain. Null if there is no limit. */
  limit?: number | null;
  /** True if the dish was tapped and its options are still loading. */
  isAsked?: boolean;
  /** Set if the guest's allergen filter couldn't judge the dish. */
  undeclared?: UndeclaredReason;
  onAdd: (dish: PublicDish) => void;
  onRemove: (dish: PublicDish) => void;
  /** Further content at the bottom of the card. */
  children?: ReactNode;
}

/** A dish on a guest's menu, with the buttons that add and remove it. */
export function PublicDishCard(props: PublicDishCardProps) {
  const { dish, languageOf, orderMode, undeclared, children } = props;
  const nameId = useId();
  const picture = dish.imageUrl?.trim();
  return (
    <article className="dish-card" aria-labelledby={nameId}>
      <div className="dish-card__text">
        <h3 id={nameId} className="dish-card__name as-typed">
          <span lang={languageOf?.(dish.name)}>{dish.name}</span>
          {dish.featured && <span className="dish-card__tag">In evidenza</span>}
        </h3>
        {undeclared && <AllergenUndeclaredBadge motivo={undeclared} />}
        <DishDescription {...props} />
        {orderMode === 'normal' && dish.showPriceOnMenu !== false && (
          <p className="dish-card__price num">{displayEuroCents(eurosToCents(dish.price))}</p>
        )}
        <DishDeclarations dish={dish} />
      </div>
      <div className="dish-card__side">
        {picture && (
          <Photo
            className="dish-card__picture"
            src={picture}
            alt={dish.name}
            lang={languageOf?.(dish.name)}
            loading="lazy"
          >
            {/* Keeps the space of the picture, so that the buttons don't move under a finger. */}
            <span className="dish-card__picture" />
          </Photo>
        )}
        <DishOrdering {...props} nameId={nameId} />
      </div>
      {children}
    </article>
  );
}

/** About as many characters as a collapsed description can show, see `ordering.css`. */
const MOST_LETTERS = 300;

function DishDescription({ dish, languageOf }: Pick<PublicDishCardProps, 'dish' | 'languageOf'>) {
  const { description = '' } = dish;
  const text = (
    <FormattedText text={description} className="dish-card__description" lang={languageOf?.(description)} />
  );
  if (withoutMarkup(description).length < MOST_LETTERS) return text;
  // While `details` is open, the style sheet expands the text after it, and shows it above.
  return (
    <div className="dish-card__long">
      <details>
        <summary>Testo completo</summary>
      </details>
      {text}
    </div>
  );
}

/** Shows the venue's declarations about the ingredients. */
function DishDeclarations({ dish }: { dish: PublicDish }) {
  const { allergens, allergenCodes, foodBadge, rawMaterialsInfo } = dish;
  return (
    <>
      {dish.showAllergensOnMenu === true && <AllergenIconsRow codes={allergenCodes} size={28} />}
      <DishFoodBadgeIcon code={foodBadge} />
      {dish.showAllergensOnMenu === true && <LabelledText label="Allergeni" text={allergens} />}
      {dish.showRawMaterialsOnMenu !== false && (
        <LabelledText label="Materie prime" text={rawMaterialsInfo} />
      )}
    </>
  );
}

function LabelledText({ label, text = '' }: { label: string; text: string | undefined }) {
  if (!withoutMarkup(text).trim()) return null;
  return (
    <div className="dish-card__note">
      {label}: <FormattedText text={text} />
    </div>
  );
}

/** The buttons that add the dish to the cart and remove it. */
function DishOrdering(props: PublicDishCardProps & { nameId: string }) {
  const { dish, quantity, orderMode, limit = null, isAsked = false, onAdd, onRemove, nameId } = props;
  const atLimit = limit !== null && quantity >= limit;
  const limitText = orderMode === 'ayce' ? 'Limite raggiunto' : `Limite (${limit})`;
  const text = atLimit ? limitText : isAsked && 'Carico le opzioni…';
  return (
    <div className="dish-order">
      {orderMode === 'ayce' && <AyceRemaining quantity={quantity} limit={limit} />}
      <div className="dish-order__buttons">
        {quantity > 0 && (
          <>
            <button
              type="button"
              className="dish-order__button"
              aria-label="Togli dal carrello"
              aria-describedby={nameId}
              onClick={({ currentTarget }) => {
                onRemove(dish);
                // This button disappears with the last unit, so move the focus.
                if (quantity === 1) takeFocus(currentTarget.parentElement?.querySelector('[aria-busy]'));
              }}
            >
              −
            </button>
            <span className="dish-order__quantity num">x{quantity}</span>
          </>
        )}
        <button
          type="button"
          className={`dish-order__button dish-order__button--${atLimit ? 'full' : isAsked ? 'asked' : 'add'}`}
          aria-label={text ? undefined : 'Aggiungi al carrello'}
          aria-describedby={nameId}
          aria-busy={isAsked}
          disabled={atLimit}
          onClick={() => !isAsked && onAdd(dish)}
        >
          {text || '+'}
        </button>
      </div>
    </div>
  );
}

function AyceRemaining({ quantity, limit }: { quantity: number; limit: number | null }) {
  if (limit === null) return <p className="dish-order__remaining">Nessun limite</p>;
  const remaining = Math.max(0, limit - quantity);
  return (
    <p className={`dish-order__remaining${remaining === 0 ? ' dish-order__remaining--none' : ''}`}>
      Rimanenti: {remaining}
    </p>
  );
}
