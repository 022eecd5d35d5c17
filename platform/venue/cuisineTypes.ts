/*
 * Holds the fixed list of cuisine types and serves it unchanged to anyone, without a login. The
 * description writer uses the same list to turn the codes in a venue's profile into words.
 */
import type { CuisineType } from '../../src/venue/cuisineTypes';
import { anyone, type Server } from '../kit/server';

/**
 * Venues refer to an entry by its code, so a changed or removed code drops that cuisine from the
 * descriptions of venues that have it. Labels can be reworded freely, but they also appear in
 * running text in lower case: "Carne e griglia" becomes "carne e griglia". The order here is also
 * the order in the answer and in a description.
 */
export const CUISINE_TYPES: readonly CuisineType[] = [
  { code: 'ITALIANA', label: 'Italiana', emoji: '🍝' },
  { code: 'REGIONALE', label: 'Regionale e tipica', emoji: '🧀' },
  { code: 'PIZZA', label: 'Pizza', emoji: '🍕' },
  { code: 'PESCE', label: 'Pesce', emoji: '🐟' },
  { code: 'CARNE', label: 'Carne e griglia', emoji: '🥩' },
  { code: 'MEDITERRANEA', label: 'Mediterranea', emoji: '🍅' },
  { code: 'VEGETARIANA', label: 'Vegetariana', emoji: '🥗' },
  { code: 'VEGANA', label: 'Vegana', emoji: '🌱' },
  { code: 'SENZA_GLUTINE', label: 'Senza glutine', emoji: '🌾' },
  { code: 'GOURMET', label: 'Gourmet', emoji: '✨' },
  { code: 'STREET_FOOD', label: 'Street food', emoji: '🥪' },
  { code: 'HAMBURGER', label: 'Hamburger', emoji: '🍔' },
  { code: 'GIAPPONESE', label: 'Giapponese', emoji: '🍣' },
  { code: 'CINESE', label: 'Cinese', emoji: '🥟' },
  { code: 'INDIANA', label: 'Indiana', emoji: '🍛' },
  { code: 'THAILANDESE', label: 'Thailandese', emoji: '🍜' },
  { code: 'MESSICANA', label: 'Messicana', emoji: '🌮' },
  { code: 'MEDIORIENTALE', label: 'Mediorientale', emoji: '🧆' },
  { code: 'GRECA', label: 'Greca', emoji: '🥙' },
  { code: 'SPAGNOLA', label: 'Spagnola', emoji: '🥘' },
  { code: 'POKE', label: 'Poke', emoji: '🥑' },
  { code: 'COLAZIONI', label: 'Colazioni e brunch', emoji: '🥐' },
  { code: 'APERITIVI', label: 'Aperitivi', emoji: '🍹' },
  { code: 'DOLCI', label: 'Pasticceria e gelato', emoji: '🍨' },
];

export function cuisineTypeRoutes(server: Server): void {
  server.get('/api/public/cuisine-types', anyone, () => CUISINE_TYPES);
}
