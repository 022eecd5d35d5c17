/*
 * Declares the per-venue tables for categories, subcategories, dishes and modifiers, which other
 * modules import to read or change the menu. `catalogueRoutes` has the shape of the other route
 * functions but registers nothing on the server.
 */
import type { Category, SubCategory } from '../src/menu/categoriesModel';
import type { Dish } from '../src/menu/dishesModel';
import type { DishModifierGroup, DishModifierLink } from '../src/menu/modifiersModel';
import type { Server } from './kit/server';
import { venueTable } from './kit/store';

/** What a venue sells. */
export const categories = venueTable<Category>('categories');
export const subCategories = venueTable<SubCategory>('subCategories');
export const dishes = venueTable<Dish>('dishes');
export const modifierGroups = venueTable<DishModifierGroup>('modifierGroups');
export const modifierLinks = venueTable<DishModifierLink & { id: number }>('modifierLinks');

export function catalogueRoutes(_server: Server): void {}
