/** The towns that have pages of their own. */
export const CITY_DISPLAY_NAMES = {
  roma: 'Roma',
  milano: 'Milano',
  napoli: 'Napoli',
  firenze: 'Firenze',
  venezia: 'Venezia',
  rimini: 'Rimini',
};

export type CityKey = keyof typeof CITY_DISPLAY_NAMES;

export const VERTICAL_CITY_KEYS: CityKey[] = ['roma', 'milano', 'napoli'];
export const HOTEL_CITY_KEYS: CityKey[] = ['roma', 'firenze', 'venezia', 'milano', 'napoli', 'rimini'];
