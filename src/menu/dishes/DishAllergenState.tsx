import { declaredAllergensText } from '../allergens/allergens';
import { AllergenTag } from '../allergens/AllergenTag';
import { isAllergenUndeclared, type Dish } from './dishesModel';

/** What is known of a dish's allergens, in a few words. */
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
