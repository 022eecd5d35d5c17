import { Suspense, useState } from 'react';
import { lazyScreen } from '../../ui/lazyScreen';
import '../../styles/menu/dishes.css';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { AsyncView, Skeleton } from '../../ui/AsyncView';
import { useRunOnce } from '../../ui/useRunOnce';
import { DishListView } from './DishListView';
import { DishModifierPanel } from '../modifiers/DishModifierPanel';
import { DishToolbar } from './DishToolbar';
import { DishVatNoticeBanner } from './DishVatNoticeBanner';
import type { Dish } from './dishesModel';
import { MissingSectionsNotice } from './MissingSectionsNotice';
import { RemoveDishDialog } from './RemoveDishDialog';
import { useDishCatalogue, useDishFilter, type DishCatalogue } from './useDishCatalogue';
import { useDishEditor } from './useDishEditor';

/** The form brings the editor of its texts along: it comes when the list is there. */
const loadForm = () => import('./DishFormPanel');
const DishFormPanel = lazyScreen(loadForm);

/** The price list: what the venue sells, at which price, with which options and allergens. */
export default function DishesPage() {
  const catalogue = useDishCatalogue();
  return (
    <AdminPageShell>
      <AdminPageHeader eyebrow="Listino piatti" title="Voci menu" />
      <DishVatNoticeBanner />
      {catalogue.lacksSections && <MissingSectionsNotice onRetry={catalogue.refetch} />}
      <AsyncView query={catalogue} what="il listino">
        {(read) => <PriceList {...read} />}
      </AsyncView>
    </AdminPageShell>
  );
}

function PriceList(catalogue: DishCatalogue) {
  const editor = useDishEditor(catalogue);
  const control = useDishFilter();
  const [doomed, setDoomed] = useState<Dish>();
  useRunOnce(() => void loadForm());

  return (
    <>
      {editor.edited && (
        <Suspense fallback={<Skeleton />}>
          <DishFormPanel key={editor.edited.id ?? 'new'} editor={editor} catalogue={catalogue} />
        </Suspense>
      )}
      <DishToolbar
        {...catalogue}
        control={control}
        onCreate={editor.create}
        isEditing={editor.edited !== undefined}
      />
      <DishModifierPanel dishes={catalogue.dishes} categories={catalogue.categories} />
      <DishListView {...catalogue} filter={control.filter} onEdit={editor.goTo} onDel={setDoomed} />
      {doomed && (
        <RemoveDishDialog dish={doomed} onClose={() => setDoomed(undefined)} onRemoved={editor.forget} />
      )}
    </>
  );
}
