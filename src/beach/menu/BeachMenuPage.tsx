/*
 * Lets staff choose which dishes of the catalogue appear on the umbrella menu. The page joins
 * three reads into one query-like object, and groups the dishes by category once all three have
 * data. The catalogue below filters those groups by tab and draws a panel for each. Its buttons
 * send changes through one shared action, which updates the cached dishes; the page then renders
 * again with new groups and counts.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { eurosToCents, displayEuroCents } from '../../core/text/money';
import { activeSubCategoriesQuery, categoriesQuery } from '../../menu/catalogueQueries';
import type { Dish } from '../../menu/dishes/dishesModel';
import { AsyncView } from '../../ui/reading/AsyncView';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { FilterChips } from '../../ui/FilterChips';
import { alwaysFallback, useAction } from '../../ui/writing/useAction';
import { BeachHeader, NothingHere } from '../pageParts';
import { areOfferedAtBeach, beachDishesQuery, offerAtBeach } from './beachMenuApi';
import { beachMenuCount, beachMenuGroups, type BeachMenuGroup } from './beachMenuModel';

/**
 * The tab value for all categories. It shares the number space of the category ids, so no category
 * may have the id 0.
 */
const ALL = 0;

export default function BeachMenuPage() {
  const dishes = useQuery(beachDishesQuery);
  const categories = useQuery(categoriesQuery);
  const subCategories = useQuery(activeSubCategoriesQuery);
  const reads = [dishes, categories, subCategories];
  // Has the shape that AsyncView takes for a single query. The data stays undefined until the last
  // of the three reads has arrived, because grouping needs them all. The error is the first one
  // found, in the order dishes, categories, subcategories.
  const catalogue = {
    data:
      dishes.data &&
      categories.data &&
      subCategories.data &&
      beachMenuGroups(dishes.data, categories.data, subCategories.data),
    error: reads.find(({ error }) => error)?.error ?? null,
    // Repeats all three reads, not just the failed one.
    refetch: () => reads.map((read) => read.refetch()),
  };

  return (
    <AdminPageShell>
      <BeachHeader
        eyebrow="Menu ombrellone"
        title="🍹 Menu ombrellone"
        badge={dishes.data && `${beachMenuCount(dishes.data)} in spiaggia`}
        subtitle="Scegli quali piatti del listino mostrare nel menu ombrellone (vista filtrata, come il kiosk). Categorie, traduzioni e allergeni restano quelli del menu principale."
      />
      <AsyncView query={catalogue} what="il listino">
        {(groups) => <Catalogue groups={groups} />}
      </AsyncView>
    </AdminPageShell>
  );
}

function Catalogue({ groups }: { groups: BeachMenuGroup[] }) {
  // Choosing the current tab again goes back to all categories.
  const [tab, setTab] = useState(ALL);
  // Categories without dishes get no panel, but they keep their tab with a count of 0. Choosing
  // such a tab leaves nothing to show, so the empty notice appears.
  const shown = groups.filter(
    ({ category, dishes }) => dishes.length > 0 && (tab === ALL || tab === category.id),
  );
  // The total adds up the groups, not the raw dish list, so it matches the numbers on the other
  // tabs: categories with 4, 0 and 3 dishes give "Tutte (7)".
  const tabs = [
    { id: ALL, label: `Tutte (${groups.flatMap(({ dishes }) => dishes).length})` },
    ...groups.map(({ category, dishes }) => ({
      id: category.id,
      label: `${category.name} (${dishes.length})`,
    })),
  ];
  return (
    <>
      {groups.length > 0 && (
        <FilterChips
          label="Categoria"
          options={tabs}
          value={tab}
          onChange={(id) => setTab(id === tab ? ALL : id)}
        />
      )}
      {shown.length === 0 && (
        <NothingHere title="🍽️ Nessuna voce nel listino">
          Crea prima i piatti nel Listino del menu principale.
        </NothingHere>
      )}
      {shown.map(({ category, dishes, subGroups, loose }) => (
        <AdminCollapsiblePanel
          key={category.id}
          title={category.name}
          subtitle={`${beachMenuCount(dishes)}/${dishes.length} nel menu ombrellone`}
          count={dishes.length}
          countAriaLabel={`${dishes.length} voci in ${category.name}`}
        >
          <div className="stack">
            <WholeCategory dishes={dishes} />
            {subGroups.map((group) => (
              <section key={group.id} className="stack">
                <h3 className="record__title">{group.name}</h3>
                <DishRows dishes={group.dishes} />
              </section>
            ))}
            {loose.length > 0 && <DishRows dishes={loose} />}
          </div>
        </AdminCollapsiblePanel>
      ))}
    </>
  );
}

/** Called by each row, so that saving one dish doesn't disable the buttons of the others. */
const useOffer = () =>
  useAction(offerAtBeach, {
    failed: 'Errore nell’aggiornamento del menu ombrellone',
    describe: alwaysFallback,
    isDone: areOfferedAtBeach,
  });

/**
 * Switches every dish it is given, with one request per dish, even for those that already have the
 * wanted state. This includes dishes of an inactive subcategory, which have no row of their own.
 * If one request fails the action fails, but the other requests still run and keep their results.
 */
function WholeCategory({ dishes }: { dishes: Dish[] }) {
  const { run, busy } = useOffer();
  return (
    <div className="cluster">
      <button
        type="button"
        className="button button--line button--small"
        disabled={busy}
        onClick={() => run(dishes, true)}
      >
        Aggiungi tutti
      </button>
      <button
        type="button"
        className="button button--plain button--small"
        disabled={busy}
        onClick={() => run(dishes, false)}
      >
        Rimuovi tutti
      </button>
    </div>
  );
}

const DishRows = ({ dishes }: { dishes: Dish[] }) => (
  <ul className="records">
    {dishes.map((dish) => (
      <DishRow key={dish.id} dish={dish} />
    ))}
  </ul>
);

/**
 * The button asks for the opposite of the dish's current flag. Label and style come from the
 * cached dish, so they change as soon as the request starts, and change back if it fails.
 */
function DishRow({ dish }: { dish: Dish }) {
  const { run, busy } = useOffer();
  return (
    <li className="record">
      <span className="record__main record__title">{dish.name}</span>
      <span className="record__figure">{displayEuroCents(eurosToCents(dish.price))}</span>
      <button
        type="button"
        className={`button button--small button--${dish.beachAvailable ? 'main' : 'line'} beach-menu__switch`}
        disabled={busy}
        onClick={() => run([dish], !dish.beachAvailable)}
      >
        {dish.beachAvailable ? '✓ Nel menu ombrellone' : 'Aggiungi'}
      </button>
    </li>
  );
}
