/*
 * Shows the dishes of one menu, each with a remove button, and a panel for adding more from the
 * catalogue. useMenuDishes supplies a single `choice` object that is passed down through the panel
 * to the category blocks, so the header button, the ticks and the add button act on the same
 * selection. Removing and adding are two separate actions: the first belongs to the card and asks
 * for confirmation, the second belongs to the panel and takes its request from `choice`.
 */
import { platformFile } from '../../core/page/platformFile';
import { eurosToCents, formatEuroPoint } from '../../core/text/money';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { FailureLine } from '../../ui/reading/FailureLine';
import { PagedList } from '../../ui/reading/PagedList';
import { CheckField } from '../../ui/fields/Field';
import { useAction } from '../../ui/writing/useAction';
import type { Dish } from '../dishes/dishesModel';
import { groupDishesByCategory, type DishSection } from '../dishes/dishListModel';
import { CategoryTick } from './CategoryTick';
import { switchOffEmptyMenus } from './emptyMenus';
import { menuKeys, removeMenuDish, confirmedDishes } from './menusApi';
import { lastDishNote, type MenuWithDishes } from './menusModel';
import { useMenuDishes, type DishChoice } from './useMenuDishes';

export function MenuDishesCard({ menu }: { menu: MenuWithDishes }) {
  // Created here and not in the panel, because the button in the header opens the panel and has to
  // share its state.
  const choice = useMenuDishes(menu);
  const confirm = useConfirm();
  // One action serves all rows, with the dish id passed to run. While a removal is going on,
  // `busy` therefore disables the remove button of each row, not just the clicked one.
  const removing = useAction((dishId: number) => removeMenuDish(menu.id, dishId), {
    failed: 'Errore nella rimozione del piatto',
    // confirmedDishes takes the menu, the dish ids and the wanted state, and returns a function of
    // the query client, hence the two calls. The `false` goes with a removal: the dish should no
    // longer be on the menu.
    isDone: (client, dishId) => confirmedDishes(menu.id, [dishId], false)(client),
    onStored: switchOffEmptyMenus,
    refresh: menuKeys,
  });
  // The count in the heading covers the whole menu, while the rows are just the portion that
  // PagedList hands over as `shown`. The confirmation text drops empty parts before joining, so
  // without a note from lastDishNote it is the dish name alone, with no trailing full stop.
  return (
    <section className="card stack">
      <header className="menus-head">
        <h2>Piatti ({menu.dishes.length})</h2>
        {!menu.active && <span className="state state--warning">Menù disattivato</span>}
        <button type="button" className="button button--line" onClick={choice.open}>
          + Aggiungi Piatti
        </button>
      </header>
      {choice.isOpen && <AddDishesPanel choice={choice} />}
      {menu.dishes.length === 0 && (
        <p className="soft">Nessun piatto in questo menù. Clicca su "+ Aggiungi Piatti" per iniziare.</p>
      )}
      <PagedList items={menu.dishes} size={60}>
        {(shown) => (
          <ul className="menus-rows">
            {shown.map((dish) => (
              <li key={dish.id} className="menus-row">
                <DishLine dish={dish} />
                <button
                  type="button"
                  className="button button--plain button--danger button--small"
                  disabled={removing.busy}
                  onClick={() =>
                    confirm(
                      {
                        title: 'Rimuovere questo piatto dal menù?',
                        text: [dish.name, lastDishNote(menu)].filter(Boolean).join('. '),
                        confirm: 'Rimuovi',
                      },
                      () => removing.run(dish.id),
                    )
                  }
                >
                  🗑️ Rimuovi
                </button>
              </li>
            ))}
          </ul>
        )}
      </PagedList>
    </section>
  );
}

/**
 * Used both for the menu's own rows and for the rows of the add panel, so a dish looks the same in
 * both. The image has an empty alt because the name stands right beside it.
 */
const DishLine = ({ dish }: { dish: Dish }) => (
  <>
    {dish.imageUrl && (
      <img className="menus-row__thumb" src={platformFile(dish.imageUrl)} alt="" loading="lazy" />
    )}
    <span className="menus-row__name">
      <span className="as-typed">{dish.name}</span> <HiddenDishState dish={dish} />
    </span>
    <span className="num">{formatEuroPoint(eurosToCents(dish.price))}</span>
  </>
);

/** Says why guests don't see the dish on this menu, in the same words as the price list. */
function HiddenDishState({ dish: { active, available } }: { dish: Dish }) {
  // Comparing with `false` lets a missing flag count as visible. Inactive wins: a dish that is
  // both inactive and unavailable shows "Inattivo" only.
  if (active === false) return <span className="state state--warning">Inattivo</span>;
  return available === false && <span className="state state--danger">Non disponibile</span>;
}

function AddDishesPanel({ choice }: { choice: DishChoice }) {
  // `available` holds the dishes that can still be added; when it is empty, the panel says that
  // all are on the menu already. `chosen` holds the ids ticked so far.
  const { catalogue, available, chosen, switchOnField, close, finish } = choice;
  // Takes the request apart from its settings. The settings are spread first below, so `failed`,
  // `inPlace` and `onDone` given here win over any of the same name.
  const { call, ...settling } = choice.adding;
  const adding = useAction(call, {
    ...settling,
    failed: "Errore nell'aggiunta dei piatti",
    inPlace: true,
    onDone: finish,
  });
  // Adding needs at least one chosen dish. Cancelling calls `close`, while a completed addition
  // calls `finish`. The switch-on field appears only when the hook supplies one.
  return (
    <section className="menus-inset stack">
      <h3>Aggiungi Piatti al Menù</h3>
      <AsyncView query={catalogue} what="il listino">
        {({ categories }) =>
          available.length === 0 ? (
            <p>Tutti i piatti sono già stati aggiunti a questo menù.</p>
          ) : (
            <div className="menus-choice">
              {groupDishesByCategory(categories, available).map((section) => (
                <AddDishesCategoryBlock key={section.category.id} {...section} choice={choice} />
              ))}
            </div>
          )
        }
      </AsyncView>
      {switchOnField && (
        <div>
          <CheckField {...switchOnField} />
        </div>
      )}
      <FailureLine sign>{adding.error}</FailureLine>
      <div className="cluster">
        <button
          type="button"
          className="button button--main"
          disabled={chosen.length === 0 || adding.busy}
          onClick={() => void adding.run()}
        >
          Aggiungi ({chosen.length})
        </button>
        <button type="button" className="button" onClick={close}>
          Annulla
        </button>
      </div>
    </section>
  );
}

/**
 * `section` collects what is left after `choice`, that is the category and its dishes, and is
 * spread on to the category's tick.
 */
const AddDishesCategoryBlock = ({ choice, ...section }: DishSection & { choice: DishChoice }) => (
  <div>
    <CategoryTick {...section} choice={choice} />
    <PagedList items={section.dishes} size={60}>
      {(shown) =>
        shown.map((dish) => {
          // The tick is read from the shared list of ids and not kept by the checkbox, so a change
          // made elsewhere to that list shows here too. `toggle` takes a list, hence the array of
          // one.
          const isChosen = choice.chosen.includes(dish.id);
          return (
            <label key={dish.id} className={`check menus-row${isChosen ? ' menus-row--chosen' : ''}`}>
              <input type="checkbox" checked={isChosen} onChange={() => choice.toggle([dish.id])} />
              <DishLine dish={dish} />
            </label>
          );
        })
      }
    </PagedList>
  </div>
);
