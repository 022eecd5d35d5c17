/*
 * Shows the dishes as tiles, narrowed by category and by a search in their names, and opens the
 * tapped one in a sheet. The screen reads the catalogue once and passes it down to the list, the
 * tabs and the sheet, so they agree with each other after a refresh. The category filter comes
 * from a shared hook, while the search text and the open dish are local state.
 */
import { useState } from 'react';
import { displayEuroCents, eurosToCents } from '../../core/text/money';
import { pluralize } from '../../core/text/values';
import { byDisplayOrder } from '../../menu/categories/categoriesModel';
import { filterDishes } from '../../menu/dishes/dishListModel';
import { MissingSectionsNotice } from '../../menu/dishes/MissingSectionsNotice';
import { useDishCatalogue, useDishFilter, type DishCatalogue } from '../../menu/dishes/useDishCatalogue';
import '../../styles/menu/dishes.css';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { PagedList } from '../../ui/reading/PagedList';
import { useMobileHeader } from '../mobileHeader';
import { MobileTabs } from '../MobileTabs';
import { MobileTile } from '../MobileTile';
import { matchesSearch } from '../../core/text/searchText';
import { dishTone } from '../tileTones';
import { MobileDishSheet } from './MobileDishSheet';

/** The price list on the phone: availability, prices and photos. */
export default function MobileDishesScreen() {
  const read = useDishCatalogue();
  // The subtitle stays undefined until the catalogue has been read, so an unread list isn't
  // announced as an empty one.
  useMobileHeader({
    title: 'Voci menu',
    subtitle: read.data && sizeOf(read.data),
  });
  // The notice about missing sections appears above the list, not in its place: the dishes can
  // still be used without them.
  return (
    <>
      {read.lacksSections && <MissingSectionsNotice onRetry={read.refetch} />}
      <AsyncView query={read} what="le voci del menu">
        {(catalogue) => <Dishes {...catalogue} />}
      </AsyncView>
    </>
  );
}

/**
 * Counts the whole catalogue, whatever filter or search is active.
 */
const sizeOf = ({ dishes }: DishCatalogue) =>
  dishes.length === 0 ? 'Nessuna voce ancora' : pluralize(dishes.length, 'voce', 'voci');

function Dishes(catalogue: DishCatalogue) {
  const { dishes, categories } = catalogue;
  const { filter, chooseCategory } = useDishFilter();
  const [search, setSearch] = useState('');
  // Keeps the ID, not the dish, so the sheet shows the current data after each refresh. It is
  // looked up among all dishes instead of the found ones: renaming a dish so that it no longer
  // matches the search leaves its sheet open, while deleting the dish closes it.
  const [openId, setOpenId] = useState<number>();

  // Has to stay below the hooks. Returning before them would change the number of hooks between
  // renders when the first dish arrives.
  if (dishes.length === 0)
    return (
      <EmptyNote>Nessuna voce ancora. Le voci nuove si aggiungono dal gestionale, in «Voci menu».</EmptyNote>
    );

  // Category first, then name, then display order. The sort returns a new array and leaves the
  // catalogue untouched.
  const found = filterDishes(dishes, filter)
    .filter(({ name }) => matchesSearch(name, search))
    .toSorted(byDisplayOrder);

  // The tab counts follow the category alone and ignore the search. The tabs need an ID for each
  // option, so a missing category is turned into ALL and back. The list's key combines category
  // and search, so changing either one remounts the list and starts its paging again.
  return (
    <>
      <input
        type="search"
        className="input"
        placeholder="Cerca voce…"
        aria-label="Cerca voce menu"
        value={search}
        onChange={({ target }) => setSearch(target.value)}
      />
      {categories.length > 0 && (
        <MobileTabs
          look="strip"
          label="Categoria"
          options={[
            { id: ALL, label: `Tutte (${dishes.length})` },
            ...categories.toSorted(byDisplayOrder).map(({ id, name }) => ({
              id,
              label: (
                <span className="as-typed">{`${name} (${filterDishes(dishes, { categoryId: id }).length})`}</span>
              ),
            })),
          ]}
          value={filter.categoryId ?? ALL}
          onChange={(id) => chooseCategory(id === ALL ? undefined : id)}
        />
      )}
      <PagedList key={`${filter.categoryId} ${search}`} items={found} size={100} empty="Nessun risultato.">
        {(shown) => (
          <div className="m-dishes">
            {shown.map((dish) => {
              // Prices are kept in euros but formatted from cents, so 8.5 passes through as 850.
              const price = displayEuroCents(eurosToCents(dish.price));
              // The state is also read aloud in the label. A dish without one gets just name and
              // price, because the filter drops the missing part together with its comma.
              const { tone, state } = dishTone(dish);
              return (
                <MobileTile
                  key={dish.id}
                  title={<span className="as-typed">{dish.name}</span>}
                  value={price}
                  tone={tone}
                  state={state}
                  ariaLabel={[dish.name, price, state].filter(Boolean).join(', ')}
                  onClick={() => setOpenId(dish.id)}
                />
              );
            })}
          </div>
        )}
      </PagedList>
      <MobileDishSheet
        dish={dishes.find(({ id }) => id === openId)}
        catalogue={catalogue}
        onClose={() => setOpenId(undefined)}
      />
    </>
  );
}

/** Stands for all categories, in place of an ID. */
const ALL = 0;
