/*
 * Combines two queries, the dishes and the option groups looked up by dish id, into one row per
 * dish that matches the search. A dish without groups goes straight to onAdd; a dish with groups
 * opens a panel, which hands its finished choice to the same onAdd. The search text and the id of
 * the open dish live in the menu, so the rows keep no state and opening one closes another.
 */
import { useQuery } from '@tanstack/react-query';
import { useId, useState } from 'react';
import { erroreDiRete } from '../../core/text/loadFailure';
import { displayEuroCents, eurosToCents } from '../../core/text/money';
import { stripHtml } from '../../core/text/withoutMarkup';
import { matchesSearch } from '../../core/text/searchText';
import { availableDishesQuery, modifierOrderingQuery } from '../../menu/catalogueQueries';
import type { Dish } from '../../menu/dishes/dishesModel';
import type { OrderingGroup } from '../../menu/modifiers/modifiersModel';
import { AsyncView, LoadFailure, Skeleton } from '../../ui/reading/AsyncView';
import { TextField } from '../../ui/fields/Field';
import type { DishChoice } from './manualCart';
import { ManualOrderOptionPanel } from './ManualOrderOptionPanel';
import { SearchCount } from '../../ui/reading/SearchCount';

/**
 * The choice is left out for a dish without groups. From the option panel it is passed even if
 * nothing was picked.
 */
type AddDish = (dish: Dish, choice?: DishChoice) => void;

/** Lists the dishes that can be ordered now. Options open below their dish, one dish at a time. */
export function ManualOrderMenu({ onAdd }: { onAdd: AddDish }) {
  const dishes = useQuery(availableDishesQuery);
  // A stale time of zero marks cached options as stale at once. With the library's usual refetch
  // on mount, opening the menu asks for them again while the cached ones stay on screen.
  const options = useQuery({ ...modifierOrderingQuery, staleTime: 0 });
  const [search, setSearch] = useState('');
  // Undefined means that no panel is open. The id stays when the search hides the open dish, so
  // its panel comes back with the dish, but with an empty selection.
  const [openDishId, setOpenDishId] = useState<number>();

  return (
    <>
      <TextField
        label="Cerca piatto"
        type="search"
        placeholder="Nome o descrizione…"
        value={search}
        onChange={setSearch}
      />
      {options.isError && !options.data && (
        <LoadFailure
          message={erroreDiRete(options.error, 'le opzioni dei piatti')}
          onRetry={() => void options.refetch()}
        />
      )}
      <AsyncView query={dishes} what="i piatti">
        {(all) => {
          // Wait for the options: without them, a dish could be ordered wrongly.
          if (options.isPending) return <Skeleton />;
          // Markup is removed first, so that a search can't match tag names. Name and description
          // are tested separately; a phrase that begins in one and ends in the other is not found.
          const found = all.filter(({ name, description }) =>
            [name, stripHtml(description)].some((text) => matchesSearch(text, search)),
          );
          return (
            <>
              <SearchCount found={found.length} />
              {found.length === 0 && <p>Nessun piatto trovato.</p>}
              <ul>
                {found.map((dish) => (
                  <DishRow
                    key={dish.id}
                    dish={dish}
                    groups={options.data?.[dish.id]}
                    isOpen={dish.id === openDishId}
                    onOpen={(open) => setOpenDishId(open ? dish.id : undefined)}
                    onAdd={onAdd}
                  />
                ))}
              </ul>
            </>
          );
        }}
      </AsyncView>
    </>
  );
}

interface DishRowProps {
  dish: Dish;
  /**
   * Undefined leads to the plain add button. An empty array still counts as groups and opens the
   * panel.
   */
  groups?: OrderingGroup[];
  isOpen: boolean;
  /**
   * Takes the wanted state and doesn't toggle.
   */
  onOpen: (open: boolean) => void;
  onAdd: AddDish;
}

/**
 * Counted after the markup is gone: 50 characters are shown whole, 51 become the first 50 and an
 * ellipsis.
 */
const SHORT = 50;

function DishRow({ dish, groups, isOpen, onOpen, onAdd }: DishRowProps) {
  const { name, price } = dish;
  // The buttons read the same in row after row, so the dish name describes them to screen readers.
  const nameId = useId();
  const description = stripHtml(dish.description);
  return (
    <li>
      <div className="manual-order__row">
        <p>
          <b id={nameId}>{name}</b>
          {description && (
            <small className="soft">
              {description.length > SHORT ? `${description.slice(0, SHORT)}…` : description}
            </small>
          )}
        </p>
        <span className="num">{displayEuroCents(eurosToCents(price))}</span>
        {groups ? (
          <button
            type="button"
            className="button"
            aria-describedby={nameId}
            aria-expanded={isOpen}
            onClick={() => onOpen(!isOpen)}
          >
            + Scegli opzioni
          </button>
        ) : (
          <button type="button" className="button" aria-describedby={nameId} onClick={() => onAdd(dish)}>
            + Aggiungi
          </button>
        )}
      </div>
      {groups && isOpen && (
        <ManualOrderOptionPanel
          dish={dish}
          groups={groups}
          onAdd={(choice) => {
            // Closing unmounts the panel and drops its selection, so the next opening of this dish
            // starts afresh.
            onAdd(dish, choice);
            onOpen(false);
          }}
          onClose={() => onOpen(false)}
        />
      )}
    </li>
  );
}
