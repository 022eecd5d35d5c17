/*
 * Lists the recipes in pages of cards and opens the dialogs for viewing, editing, creating and
 * generating them. One `open` value says which dialog is shown and, where needed, for which
 * recipe, so one dialog replaces another instead of piling up. Cards and dialogs get their data
 * from the same query, which means that a refreshed list also reaches the dialog that is open.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { AsyncView } from '../../ui/reading/AsyncView';
import { PagedList } from '../../ui/reading/PagedList';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { RecipeAiGenerateModal } from './RecipeAiGenerateModal';
import { RecipeCard } from './RecipeCard';
import { RecipeDetailModal } from './RecipeDetailModal';
import { RecipeFormModal } from './RecipeFormModal';
import { recipesQuery, type RecipeMode } from './recipesApi';
import type { Recipe } from './recipesModel';
import '../../styles/backoffice/recipes.css';

/**
 * Just the dialogs about an existing recipe carry one, so TypeScript demands a recipe for 'detail'
 * and 'edit' and refuses to read it from the others.
 */
type Open = { dialog: 'detail' | 'edit'; recipe: Recipe } | { dialog: 'new' | 'generate' };

export default function RecipesPage() {
  // The AI dialogs refresh this query by its key after saving, which is how their result gets into
  // the list.
  const read = useQuery(recipesQuery);
  const [open, setOpen] = useState<Open>();
  // Starts as 'basic' and lasts as long as the page is mounted, whereas the generate dialog is
  // unmounted at each closing.
  const [mode, setMode] = useState<RecipeMode>('basic');
  const close = () => setOpen(undefined);
  // If a colleague deletes the open recipe, it stays on the screen, with what the user is typing.
  const opened = open && 'recipe' in open ? open.recipe : undefined;
  // `open` keeps the recipe as it was when clicked, so the current version is looked up by id. If
  // the list has no data, or no longer has that id, the clicked copy is used. With no recipe open,
  // nothing matches and the result is undefined.
  const recipe = read.data?.find(({ id }) => id === opened?.id) ?? opened;

  // Edit from the details passes on the current version, not the one first clicked. The form is
  // keyed by recipe id: another recipe would get a fresh form, while a newer version of the same
  // one keeps the form mounted, along with its unsaved input.
  return (
    <AdminPageShell eventsAdmin>
      <AdminPageHeader
        eyebrow="Cucina professionale"
        title="Ricette"
        marginBottom={20}
        actions={
          <>
            <button
              type="button"
              className="button button--line"
              onClick={() => setOpen({ dialog: 'generate' })}
            >
              ✨ Genera con AI
            </button>
            <button type="button" className="button button--main" onClick={() => setOpen({ dialog: 'new' })}>
              + Nuova Ricetta
            </button>
          </>
        }
      />
      <AsyncView
        query={read}
        what="le ricette"
        loading="Caricamento..."
        empty={
          <>
            <span aria-hidden="true">📖</span>
            <p className="blank__title">Nessuna ricetta ancora. Creane una manualmente o usa l'AI!</p>
          </>
        }
      >
        {(recipes) => (
          <PagedList items={recipes} size={60}>
            {(shown) => (
              <div className="recipes-grid">
                {shown.map((one) => (
                  <RecipeCard
                    key={one.id}
                    recipe={one}
                    onOpen={() => setOpen({ dialog: 'detail', recipe: one })}
                    onEdit={() => setOpen({ dialog: 'edit', recipe: one })}
                  />
                ))}
              </div>
            )}
          </PagedList>
        )}
      </AsyncView>

      {open?.dialog === 'detail' && recipe && (
        <RecipeDetailModal
          recipe={recipe}
          onEdit={() => setOpen({ dialog: 'edit', recipe })}
          onClose={close}
        />
      )}
      {open?.dialog === 'edit' && recipe && (
        <RecipeFormModal key={recipe.id} recipe={recipe} onClose={close} />
      )}
      {open?.dialog === 'new' && <RecipeFormModal recipe={undefined} onClose={close} />}
      {open?.dialog === 'generate' && <RecipeAiGenerateModal mode={mode} onMode={setMode} onClose={close} />}
    </AdminPageShell>
  );
}
