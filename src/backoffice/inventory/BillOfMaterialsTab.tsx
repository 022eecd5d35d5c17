/*
 * Lets the user pick a dish and edit its components, with an import from a recipe as a shortcut.
 * The chosen dish lives in the address, not in state: the select and the coverage chips both call
 * `choose`, which changes the address, and the render then looks the dish up in the loaded list.
 * The import panel is drawn inside the editor through `above`, because it needs the editor's
 * `replaceRows`.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useSearchParams } from 'react-router';
import { dishesQuery } from '../../menu/catalogueQueries';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { Options } from '../../ui/fields/Options';
import { DishComponentsEditor } from './DishComponentsEditor';
import { coverageQuery } from './inventoryApi';
import { RecipeImport } from './RecipeImport';

/** Edits how much of each article a portion of a dish uses. */
export function BillOfMaterialsTab() {
  // The address is the only record of the choice, so a link with `dish` opens the tab on that
  // dish.
  const [searchParams, setSearchParams] = useSearchParams();
  const [isImporting, setImporting] = useState(false);
  // The recipe is kept here and not in the import panel, so it is still selected when the panel is
  // closed and opened again, or when another dish is chosen.
  const [recipeId, setRecipeId] = useState<number>();
  const dishes = useQuery(dishesQuery);
  // Without the parameter this looks for id 0, since `Number(null)` is 0. While the list loads, or
  // if the id isn't in it, `dish` is undefined and the hint appears instead of the editor.
  const dish = dishes.data?.find(({ id }) => id === Number(searchParams.get('dish')));
  // Replaces all parameters, so `tab` has to be written again. For example, 12 gives
  // `tab=bom&dish=12`, while the empty option arrives as 0 and leaves `tab=bom`. With `replace`,
  // going through several dishes adds no steps to the browser's history.
  const choose = (id: number) =>
    setSearchParams({ tab: 'bom', ...(id > 0 && { dish: String(id) }) }, { replace: true });

  return (
    <div className="stack">
      <AsyncView query={dishes} what="i piatti">
        {(all) => (
          <div className="tools">
            <select
              className="input"
              aria-label="Piatto"
              value={dish?.id ?? ''}
              onChange={({ target }) => choose(Number(target.value))}
            >
              <option value="">Scegli un piatto…</option>
              <Options of={all.toSorted((left, right) => left.name.localeCompare(right.name, 'it'))} />
            </select>
            {dish && (
              <button
                type="button"
                className="button button--line"
                aria-expanded={isImporting}
                onClick={() => setImporting(!isImporting)}
              >
                🧑‍🍳 {isImporting ? 'Chiudi import' : 'Importa da ricetta'}
              </button>
            )}
          </div>
        )}
      </AsyncView>
      {dish ? (
        <DishComponentsEditor
          // Each dish has an editor of its own, so that its rows are never shown or saved for another dish.
          key={dish.id}
          dish={dish}
          above={(replaceRows) =>
            isImporting && (
              <RecipeImport
                recipeId={recipeId}
                onChoose={setRecipeId}
                onApply={(components) => {
                  // The imported components go to the editor, which owns the rows. Then the panel
                  // closes.
                  replaceRows(components);
                  setImporting(false);
                }}
              />
            )
          }
        />
      ) : (
        <EmptyNote>
          🧾 Scegli un piatto e indica quanto consuma di ogni articolo per porzione: con lo scarico dagli
          ordini acceso (in cima alla pagina), ogni ordine confermato scala il magazzino da solo.
        </EmptyNote>
      )}
      <MenuCoverage onChoose={choose} />
    </div>
  );
}

/**
 * The largest number of dishes shown as chips. With 42 uncovered dishes, 30 become chips and the
 * text says that there are 12 more.
 */
const OFFERED = 30;

/** Shows how many dishes have a bill of materials, and lists those that still lack one. */
function MenuCoverage({ onChoose }: { onChoose: (dishId: number) => void }) {
  const { data: coverage } = useQuery(coverageQuery);
  // The coverage is an extra, so nothing is shown in its place while it loads or if it can't be
  // read.
  if (!coverage) return null;
  const { dishesCovered, dishesTotal, uncovered } = coverage;
  return (
    <section className="card" aria-label="Copertura menu">
      <p>
        <span className="soft small">Copertura menu</span>{' '}
        <strong>
          {dishesCovered}/{dishesTotal} piatti con distinta base
        </strong>
      </p>
      {uncovered.length > 0 && (
        <div className="cluster">
          {uncovered.slice(0, OFFERED).map(({ dishId, dishName }) => (
            <button key={dishId} type="button" className="chip" onClick={() => onChoose(dishId)}>
              {dishName}
            </button>
          ))}
          {uncovered.length > OFFERED && (
            <span className="soft small">…e altri {uncovered.length - OFFERED}</span>
          )}
        </div>
      )}
    </section>
  );
}
