/*
 * Lets the guest order dishes in advance and leave notes, both optional, before the contact
 * details. The menu is read for the place and split by the allergen filter into visible, hidden
 * and undeclared dishes. Portions live in the shared booking state under the dish's id, so the
 * cards, the summary and the warning about excluded dishes all draw on the same numbers. Filtering
 * changes what is listed, not what was ordered.
 */
import { useQuery } from '@tanstack/react-query';
import { AllergenFilterPanel } from '../../ordering/dishes/AllergenFilterPanel';
import { showsGuess } from '../../ordering/dishes/allergenFilter';
import type { AllergenFilterSelection } from '../../ordering/dishes/useAllergenFilter';
import type { PublicMenuCategory } from '../../ordering/publicVenueModel';
import { AsyncView } from '../../ui/reading/AsyncView';
import { TextAreaField } from '../../ui/fields/Field';
import { BookingCard } from '../booking/bookingParts';
import { PreorderDishCard } from './PreorderDishCard';
import { bookingMenuQuery } from './tableBookingApi';
import { portionsSummary } from './tableBookingModel';
import type { TableBooking } from './useTableBooking';
import '../../styles/ui/notices.css';

interface DishesStepProps {
  booking: TableBooking;
  /**
   * The selection is handed in by the parent, so this step doesn't own it and leaving the step
   * doesn't by itself reset it.
   */
  allergens: AllergenFilterSelection;
}

export default function DishesStep({ booking, allergens }: DishesStepProps) {
  const { place, state, change, goOn, back } = booking;
  const read = useQuery(bookingMenuQuery(place));
  // This is built from the portions alone and sits outside the `AsyncView`, so it doesn't depend
  // on the menu having loaded. An empty summary leaves the paragraph out.
  const summary = portionsSummary(state.dishQty);
  return (
    <BookingCard
      title="Menu e preferenze"
      subtitle="Per ogni voce tocca «Aggiungi», poi usa − e + per la quantità (porzioni). Opzionale: puoi lasciare tutto vuoto e solo le note."
      back={{ label: 'Indietro', onClick: back }}
    >
      <AsyncView
        query={read}
        what="il menu"
        loading="Caricamento..."
        empty="Nessuna voce disponibile al momento."
      >
        {(menu) => <Menu menu={menu} booking={booking} allergens={allergens} />}
      </AsyncView>
      {summary && (
        <p role="status">
          <b>Riepilogo:</b> {summary}
        </p>
      )}
      <TextAreaField
        label="Note aggiuntive"
        hint="Usa questo campo per comunicare allergie, intolleranze o richieste speciali."
        placeholder="Es. 2 bambini, 1 celiaco, 1 vegetariano, allergie specifiche..."
        rows={4}
        value={state.notes}
        onChange={(notes) => change({ notes })}
      />
      <button
        type="button"
        className="button button--main button--hot booking-next"
        onClick={() => goOn('contacts')}
      >
        Inserisci i tuoi dati →
      </button>
    </BookingCard>
  );
}

function Menu({
  menu,
  booking: { state, change },
  allergens,
}: DishesStepProps & { menu: PublicMenuCategory[] }) {
  // A category may come without a dish list, which counts as an empty one.
  const { categories, hidden, undeclared } = allergens.partitionMenu(menu, ({ dishes }) => dishes ?? []);
  // A hidden dish keeps its portions and would still be ordered, so it is named in a warning. With
  // 2 portions it is listed; with 0 or no entry it isn't.
  const excluded = hidden.filter(({ id }) => state.dishQty[id]).map(({ name }) => name);
  // Each card's change copies the existing quantities and replaces its own: `{a: 1}` with `b` set
  // to 2 becomes `{a: 1, b: 2}`. Without the copy, choosing one dish would drop the others.
  return (
    <>
      <AllergenFilterPanel
        selected={allergens.selected}
        onToggle={allergens.toggle}
        onClear={allergens.clear}
        hiddenCount={hidden.length}
        undeclaredCount={undeclared.length}
      />
      {categories.map(({ category, dishes }) => (
        <section key={category.id} className="table-menu">
          <h3>{category.name}</h3>
          {dishes.map((dish) => (
            <PreorderDishCard
              key={dish.id}
              dish={dish}
              portions={state.dishQty[dish.id] ?? 0}
              isUndeclared={undeclared.includes(dish) || showsGuess(dish)}
              onChange={(portions) => change({ dishQty: { ...state.dishQty, [dish.id]: portions } })}
            />
          ))}
        </section>
      ))}
      {excluded.length > 0 && (
        <div className="notice notice--warning" role="status">
          <p>
            Tra le voci che hai scelto, i tuoi filtri escludono: <b>{excluded.join(', ')}</b>.
          </p>
        </div>
      )}
    </>
  );
}
