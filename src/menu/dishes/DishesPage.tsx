/*
 * Assembles the price list page from three pieces of shared state: the catalogue, the dish editor
 * and the filter. They are created at the top because the header, which holds the AI tools and the
 * create button, needs them as well as the list. The list itself is rendered from the catalogue
 * that was read, with the open form above it. Missing categories bring up a notice with a retry,
 * but don't hide the dishes.
 */
import { useState } from 'react';
import { CodeBoundary } from '../../ui/CodeBoundary';
import { lazyScreen } from '../../ui/lazyScreen';
import '../../styles/menu/dishes.css';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { AsyncView, Skeleton } from '../../ui/reading/AsyncView';
import { useRunOnce } from '../../ui/writing/useRunOnce';
import { DishAiTools } from './DishAiTools';
import { DishListView } from './DishListView';
import { DishModifierPanel } from '../modifiers/DishModifierPanel';
import { DishToolbar } from './DishToolbar';
import { DishVatNoticeBanner } from './DishVatNoticeBanner';
import type { Dish } from './dishesModel';
import { MissingSectionsNotice } from './MissingSectionsNotice';
import { RemoveDishDialog } from './RemoveDishDialog';
import {
  useDishCatalogue,
  useDishFilter,
  type DishCatalogue,
  type DishFilterControl,
} from './useDishCatalogue';
import { useDishEditor, type DishEditor } from './useDishEditor';
import { useReturnToDish } from './useReturnToDish';

/** Loaded after the list, because the form's text editor is big. */
const loadForm = () => import('./DishFormPanel');
/**
 * Uses the same loader as the preload in PriceList, so the module is fetched once for both.
 */
const DishFormPanel = lazyScreen(loadForm);

/**
 * Hooks can't be skipped while the catalogue is loading, so the editor gets this empty one. It is
 * a constant, so its identity doesn't change between renders.
 */
const NOTHING_READ: DishCatalogue = { dishes: [], categories: [], subCategories: [] };

/** The price list: the venue's dishes with their prices, options and allergens. */
export default function DishesPage() {
  const catalogue = useDishCatalogue();
  const editor = useDishEditor(catalogue.data ?? NOTHING_READ);
  const control = useDishFilter();
  return (
    <AdminPageShell className="listino-page">
      <AdminPageHeader
        eyebrow="Listino piatti"
        title="Voci menu"
        marginBottom={20}
        actions={
          catalogue.data && (
            <>
              <DishAiTools
                catalogue={catalogue.data}
                editor={editor}
                shownCategoryId={control.filter.categoryId}
              />
              <CreateButton editor={editor} />
            </>
          )
        }
      />
      <DishVatNoticeBanner />
      {catalogue.lacksSections && <MissingSectionsNotice onRetry={catalogue.refetch} />}
      <AsyncView query={catalogue} what="il listino">
        {(read) => <PriceList control={control} catalogue={read} editor={editor} />}
      </AsyncView>
    </AdminPageShell>
  );
}

/** Less prominent while a form is open, because that has the main button. */
const CreateButton = ({ editor }: { editor: DishEditor }) => (
  <button
    type="button"
    className={`button button--${editor.edited ? 'line' : 'main'}`}
    onClick={editor.create}
  >
    + Nuova voce
  </button>
);

interface PriceListProps {
  catalogue: DishCatalogue;
  editor: DishEditor;
  control: DishFilterControl;
}

/**
 * Rendered with a catalogue that was already read, so the hooks in here can rely on its data.
 */
function PriceList({ catalogue, editor, control }: PriceListProps) {
  // Holds the dish whose removal is being confirmed. Undefined means that the dialog is closed.
  const [dishToDelete, setDishToDelete] = useState<Dish>();
  useReturnToDish(editor);
  // Only a preload: if it fails, the form shows the error when it is opened.
  useRunOnce(() => void loadForm().catch(() => undefined));

  // The key gives each dish its own form: going from dish 12 to dish 15 mounts a new one, so no
  // local state leaks across. The filter goes to the toolbar and the list, while the modifier
  // panel gets the full catalogue. After a removal the editor is told too, as the removed dish may
  // be the one being edited.
  return (
    <>
      {editor.edited && (
        <CodeBoundary fallback={<Skeleton />}>
          <DishFormPanel key={editor.edited.id ?? 'new'} editor={editor} catalogue={catalogue} />
        </CodeBoundary>
      )}
      <DishToolbar {...catalogue} control={control} />
      <DishModifierPanel dishes={catalogue.dishes} categories={catalogue.categories} />
      <DishListView {...catalogue} filter={control.filter} onEdit={editor.goTo} onDel={setDishToDelete} />
      {dishToDelete && (
        <RemoveDishDialog
          dish={dishToDelete}
          onClose={() => setDishToDelete(undefined)}
          onRemoved={editor.forget}
        />
      )}
    </>
  );
}
