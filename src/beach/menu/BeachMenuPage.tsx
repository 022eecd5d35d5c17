import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { toast } from 'sonner';
import { eurosToCents, displayEuroCents } from '../../core/text/money';
import { activeSubCategoriesQuery, categoriesQuery } from '../../menu/catalogueQueries';
import type { Dish } from '../../menu/dishes/dishesModel';
import { AsyncView } from '../../ui/reading/AsyncView';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { Tabs } from '../../ui/Tabs';
import { BeachHeader, NothingHere } from '../pageParts';
import { beachMenuCount, beachMenuGroups, type BeachMenuGroup } from './beachMenuModel';
import { useBeachMenu } from './useBeachMenu';

const ALL = 0;

type Switch = (dishes: readonly Dish[], available: boolean) => void;

export default function BeachMenuPage() {
  const { dishes, offer } = useBeachMenu();
  const categories = useQuery(categoriesQuery);
  const subCategories = useQuery(activeSubCategoriesQuery);
  const reads = [dishes, categories, subCategories];
  const catalogue = {
    data:
      dishes.data &&
      categories.data &&
      subCategories.data &&
      beachMenuGroups(dishes.data, categories.data, subCategories.data),
    error: reads.find(({ error }) => error)?.error ?? null,
    refetch: () => reads.map((read) => read.refetch()),
  };
  const onSwitch: Switch = (chosen, available) =>
    void offer(chosen, available).catch(() => toast.error('Errore nell’aggiornamento del menu ombrellone'));

  return (
    <AdminPageShell>
      <BeachHeader
        eyebrow="Menu ombrellone"
        title="🍹 Menu ombrellone"
        badge={dishes.data && `${beachMenuCount(dishes.data)} in spiaggia`}
        subtitle="Scegli quali piatti del listino mostrare nel menu ombrellone (vista filtrata, come il kiosk). Categorie, traduzioni e allergeni restano quelli del menu principale."
      />
      <AsyncView query={catalogue} what="il listino" loading="Caricamento…">
        {(groups) => <Catalogue groups={groups} onSwitch={onSwitch} />}
      </AsyncView>
    </AdminPageShell>
  );
}

function Catalogue({ groups, onSwitch }: { groups: BeachMenuGroup[]; onSwitch: Switch }) {
  const [tab, setTab] = useState(ALL);
  const shown = groups.filter(
    ({ category, dishes }) => dishes.length > 0 && (tab === ALL || tab === category.id),
  );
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
        <Tabs label="Categoria" options={tabs} value={tab} onChange={(id) => setTab(id === tab ? ALL : id)} />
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
            <div className="cluster">
              <button
                type="button"
                className="button button--line button--small"
                onClick={() => onSwitch(dishes, true)}
              >
                Aggiungi tutti
              </button>
              <button
                type="button"
                className="button button--plain button--small"
                onClick={() => onSwitch(dishes, false)}
              >
                Rimuovi tutti
              </button>
            </div>
            {subGroups.map((group) => (
              <section key={group.id} className="stack">
                <h3 className="record__title">{group.name}</h3>
                <DishRows dishes={group.dishes} onSwitch={onSwitch} />
              </section>
            ))}
            {loose.length > 0 && <DishRows dishes={loose} onSwitch={onSwitch} />}
          </div>
        </AdminCollapsiblePanel>
      ))}
    </>
  );
}

function DishRows({ dishes, onSwitch }: { dishes: Dish[]; onSwitch: Switch }) {
  return (
    <ul className="records">
      {dishes.map((dish) => (
        <li key={dish.id} className="record">
          <span className="record__main record__title">{dish.name}</span>
          <span className="record__figure">{displayEuroCents(eurosToCents(dish.price))}</span>
          <button
            type="button"
            className="chip beach-menu__switch"
            aria-pressed={Boolean(dish.beachAvailable)}
            onClick={() => onSwitch([dish], !dish.beachAvailable)}
          >
            {dish.beachAvailable ? '✓ Nel menu ombrellone' : 'Aggiungi'}
          </button>
        </li>
      ))}
    </ul>
  );
}
