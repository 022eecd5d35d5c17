/*
 * Holds the label and explanation of each food badge and derives the select options from them, so
 * a new code needs one entry here.
 */
import type { FoodBadgeCode } from './dishesModel';

interface FoodBadgeText {
  label: string;
  description: string;
}

/** The state of a dish's main product. */
export const FOOD_BADGES: Record<FoodBadgeCode, FoodBadgeText> = {
  FRESCO: { label: 'Fresco', description: 'Prodotto fresco.' },
  CONGELATO: { label: 'Congelato', description: 'Prodotto surgelato' },
  DASCALDARE: { label: 'Da scaldare', description: 'Pronto in casseruola o busta, da riscaldare.' },
  DACUCINARE: { label: 'Da cuocere', description: 'Prodotto crudo o semi-lavorato da terminare in cottura.' },
};

/**
 * Checks own keys only, so an inherited name such as 'toString' is not accepted as a badge.
 */
export const isFoodBadge = (code: unknown): code is FoodBadgeCode =>
  typeof code === 'string' && Object.hasOwn(FOOD_BADGES, code);

export const FOOD_BADGE_OPTIONS = Object.entries(FOOD_BADGES).map(([value, { label }]) => ({ value, label }));
