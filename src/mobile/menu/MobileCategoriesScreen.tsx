/*
 * Shows the menu categories as searchable tiles and opens a sheet to work on one of them. A single
 * read supplies the structure of categories and subcategories to the header, the tiles and the
 * sheet. The open sheet is remembered by id, which both a tapped tile and a newly created category
 * set. Rights are settled before any of this mounts.
 */
import { useState } from 'react';
import { Navigate } from 'react-router';
import { hapticFeedback } from '../../core/native/haptics';
import { pluralize } from '../../core/text/values';
import { categoriesApi } from '../../menu/categories/categoriesApi';
import { newCategory } from '../../menu/categories/categoriesModel';
import { categoriesQuery, catalogueKeys } from '../../menu/catalogueQueries';
import {
  countedSubCategories,
  EMPTY_STRUCTURE,
  searchStructure,
  type MenuStructure,
  type StructureRights,
} from '../../menu/categories/menuStructure';
import { NEW_CATEGORY } from '../../menu/categories/sectionTexts';
import { useMenuStructure, useStructureRights } from '../../menu/categories/useMenuStructure';
import { PagedList } from '../../ui/reading/PagedList';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { byName, useSendOnce } from '../../ui/writing/sendOnce';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { MobileButton } from '../MobileButton';
import { mobileErrorMessage } from '../mobileErrors';
import { useMobileHeader } from '../mobileHeader';
import { MobileTile } from '../MobileTile';
import { activeTone } from '../tileTones';
import { MobileCategorySheet } from './MobileCategorySheet';

export default function MobileCategoriesScreen() {
  const rights = useStructureRights();
  // The inner component mounts only once there are rights, so its reads do not start for a user
  // who is sent away. Replacing the history entry keeps Back from landing on this redirect again.
  return rights ? <Categories {...rights} /> : <Navigate to="/admin" replace />;
}

function Categories(rights: StructureRights) {
  const [search, setSearch] = useState('');
  const [openId, setOpenId] = useState<number>();
  const read = useMenuStructure();
  // The empty structure lets the code below run before the data arrives. Whatever must tell "not
  // loaded" from "no categories" has to test read.data instead, as the subtitle and the create
  // button do.
  const structure = read.data ?? EMPTY_STRUCTURE;
  const { categories } = structure;

  useMobileHeader({
    title: 'Categorie',
    subtitle: read.data && (categories.length === 0 ? 'Nessuna categoria ancora' : sizeOf(structure)),
  });
  const sendOnce = useSendOnce();
  // The new category is built from the categories already loaded, which is why the button stays
  // disabled until read.data exists.
  const create = () => categoriesApi.create(newCategory(NEW_CATEGORY, null, categories));
  const creation = useAction(() => sendOnce(create, byName(categoriesQuery, NEW_CATEGORY)), {
    refresh: catalogueKeys,
    failed: 'Categoria non creata.',
    ifUnconfirmed: unknownWhether('la categoria è stata creata'),
    describe: mobileErrorMessage,
    // The new category opens at once for editing. The sheet looks it up in the loaded structure,
    // so it receives no category until the list contains this id.
    onDone: ({ id }) => {
      hapticFeedback('success');
      setOpenId(id);
    },
  });

  return (
    <>
      <div className="m-tools">
        <input
          type="search"
          className="input"
          placeholder="Cerca categoria o sottocategoria…"
          aria-label="Cerca categoria o sottocategoria"
          value={search}
          onChange={({ target }) => setSearch(target.value)}
        />
        {rights.canCategories && (
          <MobileButton
            variant="ghost"
            disabled={!read.data || creation.busy}
            onClick={() => void creation.run()}
          >
            + Categoria
          </MobileButton>
        )}
      </div>
      <AsyncView query={read} what="le categorie">
        {() => <Tiles structure={structure} search={search} onOpen={setOpenId} />}
      </AsyncView>
      <MobileCategorySheet
        {...rights}
        category={categories.find(({ id }) => id === openId)}
        structure={structure}
        onClose={() => setOpenId(undefined)}
      />
    </>
  );
}

/**
 * This constant and the label helper at the end are defined after the components that use them.
 * That works because they are called during rendering, when the whole module has been evaluated.
 */
const sizeOf = ({ categories, subCategories }: MenuStructure) =>
  `${pluralize(categories.length, 'categoria', 'categorie')} · ${countedSubCategories(subCategories.length)}`;

interface TilesProps {
  structure: MenuStructure;
  search: string;
  onOpen: (id: number) => void;
}

function Tiles({ structure, search, onOpen }: TilesProps) {
  const found = searchStructure(structure, search);
  // Tested on the whole structure, not on the search result, so a menu without categories gets the
  // advice on how to start instead of a message about a search without results.
  if (structure.categories.length === 0)
    return (
      <EmptyNote>Nessuna categoria: usa «+ Categoria» per iniziare (es. Antipasti, Primi, Dolci).</EmptyNote>
    );
  // Keying by the search text mounts a new list for each search, so no paging state carries over
  // from the previous results.
  return (
    <PagedList key={search} items={found} size={100} empty={`Nessun risultato per «${search}».`}>
      {(shown) => (
        <div className="m-grid m-grid--names">
          {shown.map(({ category }) => {
            // Counts all the subcategories of the category, not just those that match the search.
            // A category with four still says "4 sottocat." when the search text fits one of them.
            const count = subCategoryCountLabel(structure.subCategoriesOf(category).length);
            // The spoken label joins name, count and state, and leaves the state out when it is
            // empty, so no stray comma is read.
            const { tone, state } = activeTone(category);
            return (
              <MobileTile
                key={category.id}
                title={<span className="as-typed">{category.name}</span>}
                value={count}
                tone={tone}
                state={state}
                ariaLabel={[category.name, count, state].filter(Boolean).join(', ')}
                onClick={() => onOpen(category.id)}
              />
            );
          })}
        </div>
      )}
    </PagedList>
  );
}

/**
 * The abbreviation serves singular and plural alike: 1 gives "1 sottocat." and 3 gives "3
 * sottocat.", so zero alone needs its own wording.
 */
const subCategoryCountLabel = (count: number) => (count === 0 ? 'nessuna sottocat.' : `${count} sottocat.`);
