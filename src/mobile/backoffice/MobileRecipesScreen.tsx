/*
 * Lists the recipes as tiles, filters them by name and opens one in a sheet. There is a single
 * source of data, the recipe list: tiles, header and open sheet all read from it. The screen
 * remembers just the id of the open recipe and looks the recipe up again at each render, so a
 * refreshed list also updates the sheet.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { recipesQuery } from '../../backoffice/recipes/recipesApi';
import { difficultyLook, type Recipe } from '../../backoffice/recipes/recipesModel';
import { AsyncView } from '../../ui/reading/AsyncView';
import { PagedList } from '../../ui/reading/PagedList';
import { useMobileHeader } from '../mobileHeader';
import { MobileSheet } from '../MobileSheet';
import { MobileTile } from '../MobileTile';
import { matchesSearch } from '../../core/text/searchText';
import { useSessionState } from '../../ui/forms/useSessionState';
import { joinWithDots } from '../../core/text/values';
import { activeTone } from '../tileTones';
import { MobileRecipeDetails } from './MobileRecipeDetails';

/**
 * Compares the servings with null, so that 0 is still shown. A recipe with 4 servings and no
 * difficulty passes on "4 porz." alone.
 */
const valueOf = ({ servings, difficultyLevel }: Recipe) =>
  joinWithDots(
    servings != null && `${servings} porz.`,
    difficultyLevel && difficultyLook(difficultyLevel).label,
  );

/** Lists the recipes for the kitchen. They are written in the web administration. */
export default function MobileRecipesScreen() {
  const read = useQuery(recipesQuery);
  const [query, setQuery] = useSessionState('recipe-search', '', () => false);
  const [openId, setOpenId] = useState<number>();
  // No sheet is shown if the id is not in the list, which also covers a recipe that has
  // disappeared after a refresh. The id may then still be set, but it finds nothing.
  const open = read.data?.find(({ id }) => id === openId);
  // A slow write may end when the next sheet is already open, and must not close that one.
  const close = () => setOpenId((now) => (now === openId ? undefined : now));
  // Tells three cases apart: no subtitle before the data arrives, a sentence for an empty list,
  // and otherwise the count of all recipes, including those the search hides.
  useMobileHeader({
    title: 'Ricette',
    subtitle:
      read.data && (read.data.length === 0 ? 'Nessuna ricetta ancora' : `${read.data.length} ricette`),
  });

  // The details are keyed by the recipe's id, so an open question or an error from one recipe is
  // not carried over to another.
  return (
    <div className="stack">
      <input
        type="search"
        className="input"
        placeholder="Cerca ricetta…"
        aria-label="Cerca ricetta"
        value={query}
        onChange={({ target }) => setQuery(() => target.value)}
      />
      <AsyncView
        query={read}
        what="le ricette"
        empty="Nessuna ricetta ancora. Si creano dal gestionale, in «Ricette» (anche con l’AI)."
      >
        {(recipes) => {
          // The query is also the key of the list below, so that a new search starts from a fresh
          // list instead of the paging of the previous one.
          const found = recipes.filter(({ name }) => matchesSearch(name, query));
          return (
            <PagedList key={query} items={found} size={60} empty={`Nessun risultato per «${query}».`}>
              {(shown) => (
                <div className="m-grid m-grid--names">
                  {shown.map((recipe) => {
                    // The value is used twice, on the tile and in its spoken label. The label
                    // joins name, value and state with commas and leaves out the empty ones.
                    const value = valueOf(recipe);
                    const look = activeTone(recipe);
                    return (
                      <MobileTile
                        key={recipe.id}
                        title={recipe.name}
                        value={value}
                        {...look}
                        ariaLabel={[recipe.name, value, look.state].filter(Boolean).join(', ')}
                        onClick={() => setOpenId(recipe.id)}
                      />
                    );
                  })}
                </div>
              )}
            </PagedList>
          );
        }}
      </AsyncView>
      {open && (
        <MobileSheet open title={open.name} onClose={close}>
          <MobileRecipeDetails key={open.id} recipe={open} onDeleted={close} />
        </MobileSheet>
      )}
    </div>
  );
}
