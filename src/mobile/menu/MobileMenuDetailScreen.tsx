import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { Link, useParams } from 'react-router';
import { eurosToCents, displayEuroCents } from '../../core/text/money';
import { byDisplayOrder } from '../../menu/categories/categoriesModel';
import type { Dish } from '../../menu/dishes/dishesModel';
import { addMenuDishes, menuKeys, menuQuery, removeMenuDish } from '../../menu/menus/menusApi';
import { menuItemCountLabel, type MenuWithDishes } from '../../menu/menus/menusModel';
import { useDishChoice, type DishChoice } from '../../menu/menus/useDishChoice';
import { AsyncView, EmptyNote } from '../../ui/AsyncView';
import { FailureLine } from '../../ui/FailureLine';
import { useAction } from '../../ui/useAction';
import { felt } from '../felt';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { MobileSheet } from '../MobileSheet';
import { MobileTile } from '../MobileTile';

const priceOf = ({ price }: Dish) => displayEuroCents(eurosToCents(price));

export default function MobileMenuDetailScreen() {
  const { id = '' } = useParams();
  const read = useQuery(menuQuery(id));
  useMobileHeader({
    title: read.data?.name ?? 'Menù',
    subtitle: read.data && menuItemCountLabel(read.data.dishes.length),
    leading: (
      <Link className="button button--quiet button--icon" to="/admin/menus" aria-label="Torna ai menù">
        ‹
      </Link>
    ),
  });
  return (
    <AsyncView query={read} what="il menù" loading="Caricamento…">
      {(menu) => <MenuDishes key={menu.id} menu={menu} />}
    </AsyncView>
  );
}

function MenuDishes({ menu }: { menu: MenuWithDishes }) {
  const choice = useDishChoice(menu);
  const [leaving, setLeaving] = useState<Dish>();
  return (
    <>
      <MobileButton block variant="ghost" onClick={choice.open}>
        + Aggiungi piatti{choice.catalogue.data && ` (${choice.available.length} disponibili)`}
      </MobileButton>
      {menu.dishes.length === 0 && <EmptyNote>Nessuna voce in questo menù ancora.</EmptyNote>}
      <div className="m-grid m-grid--names">
        {menu.dishes.map((dish) => (
          <MobileTile
            key={dish.id}
            title={dish.name}
            value={priceOf(dish)}
            ariaLabel={`${dish.name}, ${priceOf(dish)}. Tocca per toglierlo dal menù.`}
            onClick={() => setLeaving(dish)}
          />
        ))}
      </div>
      {leaving && <RemovalSheet menuId={menu.id} dish={leaving} onClose={() => setLeaving(undefined)} />}
      {choice.isOpen && <AddSheet menuId={menu.id} choice={choice} />}
    </>
  );
}

function RemovalSheet({ menuId, dish, onClose }: { menuId: number; dish: Dish; onClose: () => void }) {
  const { run, busy, error } = useAction(() => removeMenuDish(menuId, dish.id), {
    ...felt('Non è stato possibile togliere il piatto.'),
    refresh: menuKeys,
  });
  return (
    <MobileSheet
      open
      title={`Togliere «${dish.name}»?`}
      onClose={onClose}
      footer={
        <>
          <MobileButton variant="secondary" disabled={busy} onClick={onClose}>
            Annulla
          </MobileButton>
          <MobileButton variant="danger" disabled={busy} onClick={async () => (await run()) && onClose()}>
            Sì, togli
          </MobileButton>
        </>
      }
    >
      <FailureLine>{error}</FailureLine>
      <p>Il piatto resta nel listino («Voci menu»): esce solo da questo menù.</p>
    </MobileSheet>
  );
}

function AddSheet({ menuId, choice }: { menuId: number; choice: DishChoice }) {
  const { catalogue, available, chosen, toggle, close } = choice;
  const { run, busy, error } = useAction(() => addMenuDishes(menuId, chosen), {
    ...felt('Non è stato possibile aggiungere i piatti.'),
    refresh: menuKeys,
  });
  const label = chosen.length > 0 ? `Aggiungi — ${chosen.length}` : 'Aggiungi';
  return (
    <MobileSheet
      open
      title="Aggiungi piatti"
      onClose={close}
      footer={
        <>
          <FailureLine>{error}</FailureLine>
          <MobileButton
            block
            size="hot"
            disabled={busy || chosen.length === 0}
            onClick={async () => (await run()) && close()}
          >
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
            <div className="m-grid m-grid--names">
              {available.toSorted(byDisplayOrder).map((dish) => {
                const isChosen = chosen.includes(dish.id);
                const category = categories.find(({ id }) => id === dish.categoryId)?.name ?? '';
                return (
                  <MobileTile
                    key={dish.id}
                    title={dish.name}
                    value={`${priceOf(dish)} · ${category}`}
                    tone={isChosen ? 'selected' : 'neutral'}
                    ariaLabel={`${dish.name}, ${isChosen ? 'selezionato' : 'non selezionato'}`}
                    onClick={() => toggle([dish.id])}
                  />
                );
              })}
            </div>
          )
        }
      </AsyncView>
    </MobileSheet>
  );
}
