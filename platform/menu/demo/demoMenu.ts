/*
 * Defines a compact notation for menus and writes such a menu into a venue's tables. `createMenu`
 * adds the option groups first, then each category with its own dishes, and then its subcategories
 * with theirs, because later records need the IDs of earlier ones. Settings of a category are
 * passed down to its dishes, and names link dishes to option groups.
 */
import type { EuAllergenCode } from '../../../src/menu/allergens/allergens';
import type { Translations } from '../../../src/menu/categories/categoriesModel';
import type { Dish } from '../../../src/menu/dishes/dishesModel';
import type { DishModifierGroup, DishModifierOption } from '../../../src/menu/modifiers/modifiersModel';
import type { VatClass } from '../../../src/menu/dishes/vatRates';
import type { KdsStation } from '../../../src/menu/categories/kitchenStations';
import { addCategory, addSubCategory } from '../categories';
import { addDish } from '../dishes';
import { addModifierGroup, addModifierOption, linkDishToGroup } from '../dishModifiers';
import type { Venue } from '../../kit/store';
import { dishPicture } from '../../media';
import { vatNoticeRead } from '../dishVat';

/** The format of the demo's menus, and how they are turned into records. */

type ListedFields =
  | 'name'
  | 'price'
  | 'description'
  | 'ingredients'
  | 'allergens'
  | 'rawMaterialsInfo'
  | 'featured'
  | 'foodBadge'
  | 'vatRate'
  | 'maxPerTable'
  | 'takeawayAvailable'
  | 'kioskAvailable'
  | 'beachAvailable'
  | 'showAllergensOnMenu';

/**
 * Only the name and the price are required. `createMenu` derives the picture, the translations and
 * the declaration of allergens.
 */
interface DemoDish extends Partial<Pick<Dish, ListedFields>> {
  name: string;
  price: number;
  vatClass?: VatClass;
  /** Which of the 14 allergens it contains, `[]` for none. Undefined if nobody has declared them. */
  contains?: EuAllergenCode[];
  /** The English name, description and note on the ingredients. */
  en?: [name: string, description?: string, rawMaterialsInfo?: string];
  /** The names of its option groups. */
  options?: string[];
}

/**
 * The inherited fields are defaults for the dishes below, including those in subcategories. Name,
 * price and allergens are excluded, since each dish has to state its own.
 */
export interface DemoCategory extends Omit<DemoDish, 'name' | 'price' | 'contains' | 'en'> {
  category: string;
  en?: string;
  kdsStation: KdsStation | null;
  dishes?: DemoDish[];
  subCategories?: { name: string; en?: string; preface?: string; dishes: DemoDish[] }[];
}

export interface DemoOptions extends Partial<Omit<DishModifierGroup, 'id' | 'modifiers'>> {
  name: string;
  choices: (Partial<DishModifierOption> & { name: string; contains?: EuAllergenCode[] })[];
}

/**
 * Keeps "contains none" apart from "not declared": `[]` gives true with an empty list, undefined
 * gives false with null.
 */
const declared = (contains: EuAllergenCode[] | undefined) => ({
  allergensDeclared: contains !== undefined,
  allergenCodes: contains ?? null,
});

const inEnglish = (text: string | undefined): Translations => (text ? { en: text } : {});

export function createMenu(venue: Venue, menu: DemoCategory[], groups: DemoOptions[] = []): void {
  // Show the notice about VAT rates, as if these dishes were older than the choice of a rate.
  vatNoticeRead(venue).change({ acknowledged: false });
  // Maps group names to the new IDs. A repeated name would replace the earlier entry, so names
  // must be unique within a menu.
  const groupIds = new Map<string, number>();
  for (const { choices, ...group } of groups) {
    const { id } = addModifierGroup(venue, group);
    groupIds.set(group.name, id);
    for (const { contains, ...choice } of choices)
      addModifierOption(venue, id, { ...choice, ...declared(contains) });
  }

  // `en` and `kdsStation` are taken out here so that they don't reach the dishes through `common`.
  // A category's `en` is a plain string, while a dish's is a list.
  for (const { category, en, kdsStation, dishes = [], subCategories = [], ...common } of menu) {
    const { id: categoryId } = addCategory(venue, {
      name: category,
      kdsStation,
      nameTranslations: inEnglish(en),
    });

    const list = (listed: DemoDish[], subcategoryId: number | null) => {
      // The entry is spread after `common`, so a dish can override its category: a cake may have
      // its own `vatClass` among dishes of another class.
      for (const entry of listed) {
        const {
          contains,
          en: [name, description, note] = [],
          options = [],
          ...fields
        } = { ...common, ...entry };
        // The rate of 10 applies only if neither the dish nor its category sets one. An explicit
        // null replaces it and leaves the dish without a rate.
        const dish = addDish(venue, {
          vatRate: '10',
          ...fields,
          ...declared(contains),
          categoryId,
          subcategoryId,
          imageUrl: dishPicture(entry.name),
          nameTranslations: inEnglish(name),
          descriptionTranslations: inEnglish(description),
          rawMaterialsInfoTranslations: inEnglish(note),
        });
        options.forEach((group, position) => {
          const groupId = groupIds.get(group);
          // Stops at a misspelt group name, which would otherwise leave the dish without its
          // options unnoticed.
          if (!groupId) throw new Error(`The menu has no options "${group}".`);
          linkDishToGroup(venue, { dishId: dish.id, groupId, position, requiredOverride: null });
        });
      }
    };

    // Null marks dishes that belong directly to the category.
    list(dishes, null);
    for (const { name, en: english, preface = '', dishes: below } of subCategories) {
      const subCategory = addSubCategory(venue, {
        name,
        categoryId,
        preface,
        nameTranslations: inEnglish(english),
      });
      list(below, subCategory.id);
    }
  }
}
