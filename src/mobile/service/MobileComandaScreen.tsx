/*
 * Builds the screen for taking an order at one table, with the menu above and the cart below. A
 * single comanda object, created from the table, is passed to both halves: pressing a dish adds to
 * it, and the cart shows and sends what it holds. A dish without options is added directly, while
 * one with options opens a sheet first and is added with the choice made there. The header tells
 * which course is being taken and what the table has ordered so far.
 */
import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { hapticTap } from '../../core/native/haptics';
import { erroreDiRete } from '../../core/text/loadFailure';
import { displayEuroCents, eurosToCents } from '../../core/text/money';
import type { Dish } from '../../menu/dishes/dishesModel';
import type { TableTile } from '../../service/tables/tableTiles';
import { AsyncView, EmptyNote, LoadFailure, Skeleton } from '../../ui/reading/AsyncView';
import { useMobileHeader } from '../mobileHeader';
import { MobileTabs } from '../MobileTabs';
import { dishQuantityInComanda, groupDishesByCategory } from './comanda';
import { ComandaCart } from './ComandaCart';
import { menuInHand } from './menuInHand';
import { MobileDishChoiceSheet } from './MobileDishChoiceSheet';
import { useComanda } from './useComanda';

interface MobileComandaScreenProps {
  table: TableTile;
  onBack: () => void;
}

/** Takes an order at a table with one thumb: the dishes are at the top, the cart and its button at the bottom. */
export function MobileComandaScreen({ table, onBack }: MobileComandaScreenProps) {
  const { tableNumber, activeOrders } = table;
  // Adds up whole cents, so that decimal euros don't build up rounding errors. Orders of 12.50 and
  // 8.00 give 1250 + 800 = 2050 cents, and the subtitle then says 3ª, because the order being
  // entered counts as well.
  const ordered = activeOrders.reduce((cents, order) => cents + eurosToCents(order.total), 0);
  const comanda = useComanda(table, onBack);
  useMobileHeader({
    title: `Tavolo ${tableNumber}`,
    subtitle:
      activeOrders.length === 0
        ? 'Prima portata'
        : `${activeOrders.length + 1}ª portata · ${displayEuroCents(ordered)} finora`,
    leading: (
      <button type="button" className="m-bar__back" aria-label="Torna alla sala" onClick={onBack}>
        ‹
      </button>
    ),
  });

  // A disabled fieldset also disables the form controls inside it, so isLocked covers the menu and
  // the cart in one place.
  return (
    <fieldset className="comanda__lock" disabled={comanda.isLocked}>
      <div className="comanda">
        <div className="comanda__menu">
          <DishChoices comanda={comanda} />
        </div>
        <ComandaCart comanda={comanda} />
      </div>
    </fieldset>
  );
}

/** Shows the menu by category. A dish with options asks for them first. */
function DishChoices({ comanda }: { comanda: ReturnType<typeof useComanda> }) {
  const dishes = useQuery(menuInHand.dishes);
  const { data: categories = [] } = useQuery(menuInHand.categories);
  const options = useQuery(menuInHand.options);
  const [chosenId, setChosenId] = useState<number>();
  const [asking, setAsking] = useState<Dish>();

  // This component renders again whenever the cart changes. The memo keeps those renders from
  // grouping the whole menu again.
  const groups = useMemo(
    () => groupDishesByCategory(dishes.data ?? [], categories),
    [dishes.data, categories],
  );
  // The first category is shown until a tab is pressed, and also if the chosen category disappears
  // from the menu. The result is undefined only if there are no groups at all.
  const group = groups.find(({ id }) => id === chosenId) ?? groups[0];
  const optionsOf = ({ id }: Dish) => options.data?.[id];

  return (
    <AsyncView query={dishes} what="i piatti">
      {() => {
        // Must come before the tabs and dishes, which read the group's id and dishes without
        // checking.
        if (!group)
          return (
            <EmptyNote>
              Nessun piatto disponibile. Il listino si compone dal gestionale, in «Piatti».
            </EmptyNote>
          );
        // Wait for the options: without them, a dish could be ordered wrongly.
        if (options.isPending) return <Skeleton />;
        return (
          <>
            {options.isError && !options.data && (
              <LoadFailure
                message={erroreDiRete(options.error, 'le opzioni dei piatti')}
                onRetry={() => void options.refetch()}
              />
            )}
            <MobileTabs
              look="strip"
              label="Categorie del menu"
              options={groups}
              value={group.id}
              onChange={setChosenId}
            />
            <div className="comanda__dishes">
              {group.dishes.map((dish) => (
                <DishButton
                  key={dish.id}
                  dish={dish}
                  hasOptions={optionsOf(dish) !== undefined}
                  quantity={dishQuantityInComanda(comanda.cart, dish.id)}
                  onPress={() => (optionsOf(dish) ? setAsking(dish) : comanda.add(dish))}
                />
              ))}
            </div>
            {asking && (
              <MobileDishChoiceSheet
                dish={asking}
                groups={optionsOf(asking) ?? []}
                onClose={() => setAsking(undefined)}
                onAdd={(choice) => {
                  comanda.add(asking, choice);
                  // Clearing the dish unmounts the sheet, so the next one that opens starts from a
                  // new choice.
                  setAsking(undefined);
                }}
              />
            )}
          </>
        );
      }}
    </AsyncView>
  );
}

interface DishButtonProps {
  dish: Dish;
  /**
   * Changes only the wording of the button. Whether a press adds the dish or opens the sheet is
   * decided in onPress by DishChoices.
   */
  hasOptions: boolean;
  /**
   * Counts this dish in the cart. At 0 the badge is hidden, but the label still says the number.
   */
  quantity: number;
  onPress: () => void;
}

function DishButton({ dish, hasOptions, quantity, onPress }: DishButtonProps) {
  const price = displayEuroCents(eurosToCents(dish.price));
  const verb = hasOptions ? 'Scegli le opzioni di' : 'Aggiungi';
  return (
    <button
      type="button"
      className="comanda__dish"
      // Keep the verb for every quantity, or the second of two quick taps would count as a press on another button.
      aria-label={`${verb} ${dish.name}, ${price}, ${quantity} in comanda`}
      onClick={() => {
        hapticTap();
        onPress();
      }}
    >
      {quantity > 0 && <span className="m-tile__badge num">{quantity}</span>}
      <b className="as-typed">{dish.name}</b>
      <span className="soft num">
        {price}
        {hasOptions && ' · con opzioni'}
      </span>
    </button>
  );
}
