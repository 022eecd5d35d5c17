/*
 * Checks the search, the summary and the orphans of a single shared structure of five categories
 * and three subcategories. The fixtures hold only the fields that these functions read, hence the
 * casts.
 */
import { describe, expect, it } from 'vitest';
import type { Category, MenuSection, SubCategory } from './categoriesModel';
import { searchStructure, structureSummary, toMenuStructure } from './menuStructure';

const names = ['Primi', 'Secondi', 'Caffè', 'Dolci', 'Vini'];
/**
 * The index serves as ID and position, so Primi is category 0 and Secondi is category 1.
 */
const categories = names.map((name, id) => ({ id, name, displayOrder: id }) as Category);
const below = (id: number, categoryId: number, name: string) => ({ id, categoryId, name }) as SubCategory;
const structure = toMenuStructure(categories, [
  below(1, 0, 'Pasta fresca'),
  below(2, 0, 'Risotti'),
  below(3, 9, 'Pasta secca'),
]);

const found = (query: string, nameOf?: (section: MenuSection) => string) =>
  searchStructure(structure, query, nameOf).map(({ category, subCategories }) =>
    [category, ...subCategories].map(({ name }) => name).join(' > '),
  );

describe('the structure of a menu', () => {
  // Pasta secca points to category 9, which doesn't exist, so no search finds it. A category that
  // matches by itself keeps all its subcategories, which is why PRIMI also returns Risotti.
  it.each([
    ['pasta', ['Primi > Pasta fresca']],
    [' PRIMI ', ['Primi > Pasta fresca > Risotti']],
    ['caffe', ['Caffè']],
    ['', ['Primi > Pasta fresca > Risotti', 'Secondi', 'Caffè', 'Dolci', 'Vini']],
  ])('can be searched for "%s"', (query, expected) => {
    expect(found(query)).toEqual(expected);
  });

  it('uses unsaved names in the search and in the summary', () => {
    const nameOf = ({ name }: MenuSection) => (name === 'Secondi' ? 'Piatti forti' : name);
    expect(found('forti', nameOf)).toEqual(['Secondi']);
    // The saved name still matches although the screen shows another.
    expect(found('secondi', nameOf)).toEqual(['Secondi']);
    // The count of 3 includes the orphan, and the fifth category is cut to an ellipsis.
    expect(structureSummary(structure, nameOf)).toBe(
      '5 categorie · 3 sottocategorie · Primi, Piatti forti, Caffè, Dolci…',
    );
  });

  it('lists subcategories without a category separately', () => {
    expect(structure.orphans.map(({ name }) => name)).toEqual(['Pasta secca']);
  });
});
