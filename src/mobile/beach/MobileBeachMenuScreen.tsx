/*
 * Lists the dishes with a button on each to put it on the beach menu or take it off. Search text
 * and category filter the loaded dishes on the device. The dishes' query decides between loading,
 * failure and content, while the categories only add tabs. Each row runs its own write, so its
 * busy state and error stay with that dish.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { areOfferedAtBeach, beachDishesQuery, offerAtBeach } from '../../beach/menu/beachMenuApi';
import { beachMenuCount, filterBeachMenuDishes } from '../../beach/menu/beachMenuModel';
import { eurosToCents, displayEuroCents } from '../../core/text/money';
import { pluralize } from '../../core/text/values';
import { categoriesQuery } from '../../menu/catalogueQueries';
import { byDisplayOrder } from '../../menu/categories/categoriesModel';
import type { Dish } from '../../menu/dishes/dishesModel';
import { AsyncView } from '../../ui/reading/AsyncView';
import { SearchInput } from '../../ui/fields/SearchInput';
import { FailureLine } from '../../ui/reading/FailureLine';
import { PagedList } from '../../ui/reading/PagedList';
import { useAction } from '../../ui/writing/useAction';
import { MobileButton } from '../MobileButton';
import { hapticOutcome } from '../outcomes';
import { useMobileHeader } from '../mobileHeader';
import { MobileTabs } from '../MobileTabs';

import '../../styles/beach/beach.css';

/**
 * Stands for "no category" among the numeric tab ids, and becomes null for the filter. This works
 * as long as no real category has the id 0.
 */
const ALL = 0;

export default function MobileBeachMenuScreen() {
  const dishes = useQuery(beachDishesQuery);
  // While the categories load, or if they fail, this is an empty list: the tabs are missing, but
  // the dishes still show.
  const categories = useQuery(categoriesQuery).data?.filter(({ active }) => active) ?? [];
  const [search, setSearch] = useState('');
  const [categoryId, setCategoryId] = useState(ALL);
  const shown = filterBeachMenuDishes(dishes.data ?? [], search, categoryId || null);
  // Counts over all the loaded dishes, not the filtered ones, so a search doesn't change the
  // subtitle.
  useMobileHeader({
    title: 'Menu ombrellone',
    subtitle: dishes.data && `${pluralize(beachMenuCount(dishes.data), 'piatto', 'piatti')} in spiaggia`,
  });

  // Tapping the selected tab clears the filter: with 3 selected, another tap on 3 gives 0. The
  // list's key joins category and search, so a change to either starts a fresh list. AsyncView
  // gets the unfiltered query and PagedList the filtered dishes, which keeps "no dishes yet" apart
  // from "no match".
  return (
    <>
      <SearchInput placeholder="Cerca piatto…" aria-label="Cerca piatto" onSearch={setSearch} />
      {categories.length > 0 && (
        <MobileTabs
          label="Categoria"
          look="strip"
          options={[
            { id: ALL, label: 'Tutte' },
            ...categories.toSorted(byDisplayOrder).map(({ id, name }) => ({ id, label: name })),
          ]}
          value={categoryId}
          onChange={(id) => setCategoryId(id === categoryId ? ALL : id)}
        />
      )}
      <AsyncView
        query={dishes}
        what="il listino"
        empty="Nessun piatto nel listino. Si creano dal gestionale, in «Listino»."
      >
        {() => (
          <PagedList
            key={`${categoryId} ${search}`}
            items={shown}
            empty={`Nessun piatto corrisponde a «${search}».`}
          >
            {(page) => (
              <ul className="records beach-offers">
                {page.map((dish) => (
                  <DishRow key={dish.id} dish={dish} />
                ))}
              </ul>
            )}
          </PagedList>
        )}
      </AsyncView>
    </>
  );
}

function DishRow({ dish }: { dish: Dish }) {
  const { name, price, beachAvailable } = dish;
  const { run, busy, error } = useAction(offerAtBeach, {
    ...hapticOutcome('Non è stato possibile aggiornare il menu ombrellone.'),
    isDone: areOfferedAtBeach,
  });
  // The button sends the wanted state, not a request to flip it, and the action takes a list,
  // hence the array of one. Its look follows the dish passed in, so it changes when the list
  // brings the new value. The spoken label names the dish, because "Aggiungi" repeats on many
  // rows.
  return (
    <li className="record">
      <div className="record__main">
        <span className="record__title">{name}</span>
        <span className="record__detail num">{displayEuroCents(eurosToCents(price))}</span>
      </div>
      <MobileButton
        variant={beachAvailable ? 'primary' : 'secondary'}
        aria-label={`${beachAvailable ? 'Togli' : 'Aggiungi'} ${name} dal menu ombrellone`}
        disabled={busy}
        onClick={() => void run([dish], !beachAvailable)}
      >
        {beachAvailable ? '✓ In spiaggia' : 'Aggiungi'}
      </MobileButton>
      <FailureLine>{error}</FailureLine>
    </li>
  );
}
