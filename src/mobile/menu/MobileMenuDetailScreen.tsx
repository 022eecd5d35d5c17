/*
 * Shows the dishes of one menu, and lets the user take one off or add several from the price list.
 * The screen reads the menu by the ID in the route, and the list below it decides which of the two
 * sheets is open. Removal works on the tapped dish, while adding works on a choice object shared
 * by the list, the sheet, the category ticks and the tiles. Each sheet runs its own action, which
 * gets the function that closes the sheet as part of its outcome.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useParams } from 'react-router';
import { eurosToCents, displayEuroCents } from '../../core/text/money';
import { byDisplayOrder, type Category } from '../../menu/categories/categoriesModel';
import type { Dish } from '../../menu/dishes/dishesModel';
import { groupDishesByCategory, type DishSection } from '../../menu/dishes/dishListModel';
import { CategoryTick } from '../../menu/menus/CategoryTick';
import { switchOffEmptyMenus } from '../../menu/menus/emptyMenus';
import { menuKeys, menuQuery, removeMenuDish, confirmedDishes } from '../../menu/menus/menusApi';
import { lastDishNote, menuItemCountLabel, type MenuWithDishes } from '../../menu/menus/menusModel';
import { useMenuDishes, type DishChoice } from '../../menu/menus/useMenuDishes';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { PagedList } from '../../ui/reading/PagedList';
import { CheckField } from '../../ui/fields/Field';
import { useAction } from '../../ui/writing/useAction';
import { hapticOutcome } from '../outcomes';
import { MobileBackLink } from '../MobileBackLink';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { MobileSheet } from '../MobileSheet';
import { MobileTile } from '../MobileTile';
import { dishTone } from '../tileTones';

/**
 * Used for the tiles of the menu and for those in the sheet, so a dish shows the same price in
 * both.
 */
const priceOf = ({ price }: Dish) => displayEuroCents(eurosToCents(price));
/** Includes the reason why guests don't find the dish on the menu. */
const spokenName = (dish: Dish) => [dish.name, dishTone(dish).state].filter(Boolean).join(', ');

export default function MobileMenuDetailScreen() {
  // A route parameter may be undefined, but the query is built from a string.
  const { id = '' } = useParams();
  const read = useQuery(menuQuery(id));
  // Until the menu has been read, the header shows a general title and no subtitle. A menu that is
  // switched off says so after its dish count.
  useMobileHeader({
    title: read.data?.name ?? 'Menù',
    subtitle:
      read.data &&
      `${menuItemCountLabel(read.data.dishes.length)}${read.data.active ? '' : ' · disattivato'}`,
    leading: <MobileBackLink to="/admin/menus" label="Torna ai menù" />,
  });
  // The key starts afresh for another menu, so a pending removal or a selection can't be applied
  // to the wrong one.
  return (
    <AsyncView query={read} what="il menù">
      {(menu) => <MenuDishes key={menu.id} menu={menu} />}
    </AsyncView>
  );
}

function MenuDishes({ menu }: { menu: MenuWithDishes }) {
  const choice = useMenuDishes(menu);
  // Holds the dish itself instead of its ID. The sheet can therefore keep its title even if a
  // refresh has already dropped the dish from the menu.
  const [leaving, setLeaving] = useState<Dish>();
  // The number of available dishes appears only once the catalogue has been read, because before
  // that there is nothing to count from.
  return (
    <>
      <MobileButton block variant="ghost" onClick={choice.open}>
        + Aggiungi piatti{choice.catalogue.data && ` (${choice.available.length} disponibili)`}
      </MobileButton>
      {menu.dishes.length === 0 && <EmptyNote>Nessuna voce in questo menù ancora.</EmptyNote>}
      <PagedList items={menu.dishes} size={100}>
        {(shown) => (
          <div className="m-grid m-grid--names">
            {shown.map((dish) => (
              <MobileTile
                key={dish.id}
                title={dish.name}
                value={priceOf(dish)}
                {...dishTone(dish)}
                ariaLabel={`${spokenName(dish)}, ${priceOf(dish)}. Tocca per toglierlo dal menù.`}
                onClick={() => setLeaving(dish)}
              />
            ))}
          </div>
        )}
      </PagedList>
      {leaving && <RemovalSheet menu={menu} dish={leaving} onClose={() => setLeaving(undefined)} />}
      {choice.isOpen && <AddSheet choice={choice} />}
    </>
  );
}

interface RemovalProps {
  menu: MenuWithDishes;
  dish: Dish;
  onClose: () => void;
}

function RemovalSheet({ menu, dish, onClose }: RemovalProps) {
  // The action is tied to this menu and this dish, and its completion check gets the same two IDs.
  // Taking off the last dish leaves the menu empty, so switching off empty menus follows once the
  // removal is stored. That can change more than the dish list, which is why the menu queries are
  // refreshed.
  const { run, busy, error } = useAction(() => removeMenuDish(menu.id, dish.id), {
    ...hapticOutcome('Non è stato possibile togliere il piatto.', onClose),
    isDone: confirmedDishes(menu.id, [dish.id], false),
    onStored: switchOffEmptyMenus,
    refresh: menuKeys,
  });
  // While the removal runs, both buttons are disabled and the sheet is marked busy, so it can't be
  // sent twice or cancelled halfway.
  return (
    <MobileSheet
      open
      title={`Togliere «${dish.name}»?`}
      busy={busy}
      onClose={onClose}
      footer={
        <>
          <MobileButton variant="secondary" disabled={busy} onClick={onClose}>
            Annulla
          </MobileButton>
          <MobileButton variant="danger" disabled={busy} onClick={() => void run()}>
            Sì, togli
          </MobileButton>
        </>
      }
    >
      <FailureLine>{error}</FailureLine>
      <p>Il piatto resta nel listino («Voci menu»): esce solo da questo menù.</p>
      <p>{lastDishNote(menu)}</p>
    </MobileSheet>
  );
}

/**
 * Has no state of its own for the selection. The choice belongs to the list behind it, and the
 * tiles and category ticks in here change that same object.
 */
function AddSheet({ choice }: { choice: DishChoice }) {
  const { catalogue, available, chosen, switchOnField, close, finish } = choice;
  // Separates the function that does the write from the options that settle it. The options are
  // spread last below, so they win over an outcome option of the same name.
  const { call, ...settling } = choice.adding;
  const { run, busy, error } = useAction(call, {
    ...hapticOutcome('Non è stato possibile aggiungere i piatti.', finish),
    ...settling,
  });
  // With three dishes chosen the button reads «Aggiungi — 3»; with none it loses the number and is
  // disabled.
  const label = chosen.length > 0 ? `Aggiungi — ${chosen.length}` : 'Aggiungi';
  // An empty list of available dishes is explained as all dishes being on the menu already. This
  // is decided only after the catalogue has loaded, so it doesn't appear while loading. The
  // sections are built from a sorted copy, which puts the dishes in display order before they are
  // grouped.
  return (
    <MobileSheet
      open
      title="Aggiungi piatti"
      busy={busy}
      onClose={close}
      footer={
        <>
          <FailureLine>{error}</FailureLine>
          {switchOnField && (
            <div>
              <CheckField {...switchOnField} />
            </div>
          )}
          <MobileButton block size="hot" disabled={busy || chosen.length === 0} onClick={() => void run()}>
            {busy ? 'Aggiunta…' : label}
          </MobileButton>
        </>
      }
    >
      <AsyncView query={catalogue} what="il listino">
        {({ categories }) =>
          available.length === 0 ? (
            <p>Tutte le voci del listino sono già in questo menù.</p>
          ) : (
            sectionsOf(categories, available.toSorted(byDisplayOrder)).map((section) => (
              <section key={section.category.id} className="stack">
                <CategoryTick {...section} choice={choice} />
                <PagedList items={section.dishes} size={100}>
                  {(shown) => (
                    <div className="m-grid m-grid--names">
                      {shown.map((dish) => (
                        <DishTile key={dish.id} dish={dish} choice={choice} />
                      ))}
                    </div>
                  )}
                </PagedList>
              </section>
            ))
          )
        }
      </AsyncView>
    </MobileSheet>
  );
}

/** Groups all dishes to choose from. Those without a listed category come last, instead of being left out. */
function sectionsOf(categories: Category[], dishes: Dish[]): DishSection[] {
  // Catches dishes without a category as well as those whose category isn't in the list. With
  // categories 1 and 2, a dish in category 9 and a dish with none both end up here.
  const rest = dishes.filter(({ categoryId }) => !categories.some(({ id }) => id === categoryId));
  // The extra section is added only if there are categories and something is left over; otherwise
  // the normal grouping stands alone. Its ID of 0 serves as the React key next to the real
  // category IDs, so no real category may use it.
  return categories.length > 0 && rest.length > 0
    ? [
        ...groupDishesByCategory(categories, dishes),
        { category: { id: 0, name: 'Senza categoria' }, dishes: rest },
      ]
    : groupDishesByCategory(categories, dishes);
}

/**
 * Tapping adds or removes this one dish; it is passed as a list because the toggle takes several
 * IDs. A chosen dish changes its color, but its state text stays, so the reason why guests don't
 * find it remains visible while selecting.
 */
function DishTile({ dish, choice }: { dish: Dish; choice: DishChoice }) {
  const isChosen = choice.chosen.includes(dish.id);
  const { tone, state } = dishTone(dish);
  return (
    <MobileTile
      title={dish.name}
      value={priceOf(dish)}
      tone={isChosen ? 'selected' : tone}
      state={state}
      ariaLabel={`${spokenName(dish)}, ${isChosen ? 'selezionato' : 'non selezionato'}`}
      onClick={() => choice.toggle([dish.id])}
    />
  );
}
