/** The icons on customers' pages, which would otherwise load all icons of the product. */
export const CUSTOMER_ICONS = {
  booking:
    'M5 6h14a1 1 0 0 1 1 1v12a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1V7a1 1 0 0 1 1-1zM4 10.5h16M8 3.5V8M16 3.5V8M9 15l2 2 4-4',
  check: 'M5 12.5l4.5 4.5L19 7.5',
  cross: 'M6.5 6.5l11 11M17.5 6.5l-11 11',
  heart: 'M12 20C5 15.5 3 12 3 8.8A4.3 4.3 0 0 1 12 7.5a4.3 4.3 0 0 1 9 1.3C21 12 19 15.5 12 20z',
  link: 'M10 14a4 4 0 0 0 6 .4l3-3a4 4 0 0 0-5.7-5.7l-1 1M14 10a4 4 0 0 0-6-.4l-3 3a4 4 0 0 0 5.7 5.7l1-1',
  mail: 'M4 6h16a1 1 0 0 1 1 1v10a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1V7a1 1 0 0 1 1-1zM3.5 7l8.5 6.5L20.5 7',
  person: 'M8 8a4 4 0 1 0 8 0 4 4 0 1 0-8 0M4.5 20.5c0-4 3-6 7.5-6s7.5 2 7.5 6',
  search: 'M4 10.5a6.5 6.5 0 1 0 13 0 6.5 6.5 0 1 0-13 0M15.3 15.3l5.2 5.2',
  shield: 'M12 3.5l7.5 3V12c0 4.5-3 7.5-7.5 9-4.5-1.5-7.5-4.5-7.5-9V6.5zM9 12l2.2 2.2L15.5 10',
  sparkle: 'M12 3c.7 5.6 3.4 8.3 9 9-5.6.7-8.3 3.4-9 9-.7-5.6-3.4-8.3-9-9 5.6-.7 8.3-3.4 9-9z',
  star: 'M12 3.8l2.5 5.2 5.7.8-4.1 4 1 5.7L12 16.8 6.9 19.5l1-5.7-4.1-4 5.7-.8z',
} as const;

/**
 * Derived from the object's keys, so adding an icon above extends the type by itself, while a
 * misspelt name such as "hart" fails to compile. Removing or renaming a key likewise shows up as a
 * type error wherever code typed with this still uses the old name.
 */
export type CustomerIconName = keyof typeof CUSTOMER_ICONS;
