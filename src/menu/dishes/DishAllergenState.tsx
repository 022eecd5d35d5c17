import { declaredAllergensText } from '../allergens/allergens';
import { AllergenTag } from '../allergens/AllergenTag';
import { isAllergenUndeclared, type Dish } from './dishesModel';

/** A short label with a dish's allergens, or a warning that they aren't declared. */
export const DishAllergenState = ({ dish }: { dish: Dish }) =>
  isAllergenUndeclared(dish) ? (
    <AllergenTag
      of={dish}
      title="Nessuno ha dichiarato gli allergeni di questa voce: le icone eventualmente mostrate sono dedotte dal testo. Aprila con «Modifica» e conferma."
    >
      ⚠️ Allergeni da confermare
    </AllergenTag>
  ) : (
    <AllergenTag of={dish}>{declaredAllergensText(dish.allergenCodes)}</AllergenTag>
  );
