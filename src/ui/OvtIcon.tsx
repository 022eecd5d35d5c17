/** The product's own icons: one line weight, one 24-unit grid, the colour of the text around them. */

const PATHS = {
  allergens: 'M12 21V10M12 14c-4 0-6-2-6-6 4 0 6 2 6 6zM12 11c0-4 2-6 6-6 0 4-2 6-6 6z',
  beach:
    'M12 4v17M12 4a9 9 0 0 0-9 8h18a9 9 0 0 0-9-8zM6 21h12M12 4c-2.5 2-3.5 5-3.5 8M12 4c2.5 2 3.5 5 3.5 8',
  bed: 'M3 19V6M3 16h18v3M21 16v-3a3 3 0 0 0-3-3h-7v6M5.5 12.5a1.8 1.8 0 1 0 3.6 0 1.8 1.8 0 1 0-3.6 0',
  booking:
    'M5 6h14a1 1 0 0 1 1 1v12a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1V7a1 1 0 0 1 1-1zM4 10.5h16M8 3.5V8M16 3.5V8M9 15l2 2 4-4',
  box: 'M4 8l8-4.5L20 8v8.5L12 21l-8-4.5zM4 8l8 4.5L20 8M12 12.5V21',
  camera:
    'M4 8h3.5L9 5.5h6L16.5 8H20a1 1 0 0 1 1 1v9a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1V9a1 1 0 0 1 1-1zM8.5 13a3.5 3.5 0 1 0 7 0 3.5 3.5 0 1 0-7 0',
  check: 'M5 12.5l4.5 4.5L19 7.5',
  cross: 'M6.5 6.5l11 11M17.5 6.5l-11 11',
  events: 'M6 3v18M6 4.5h12l-3 4 3 4H6',
  forum:
    'M4 5h12a1 1 0 0 1 1 1v7a1 1 0 0 1-1 1H9l-4 3.5V14H4a1 1 0 0 1-1-1V6a1 1 0 0 1 1-1zM20 9a1 1 0 0 1 1 1v7a1 1 0 0 1-1 1h-1v2.5L16 18h-4',
  globe: 'M3.5 12a8.5 8.5 0 1 0 17 0 8.5 8.5 0 1 0-17 0M3.5 12h17M12 3.5c-5 5-5 12 0 17 5-5 5-12 0-17z',
  heart: 'M12 20C5 15.5 3 12 3 8.8A4.3 4.3 0 0 1 12 7.5a4.3 4.3 0 0 1 9 1.3C21 12 19 15.5 12 20z',
  kds: 'M7 3.5h10a1 1 0 0 1 1 1V21l-3-2-3 2-3-2-3 2V4.5a1 1 0 0 1 1-1zM9 8h6M9 11.5h6M9 15h3',
  link: 'M10 14a4 4 0 0 0 6 .4l3-3a4 4 0 0 0-5.7-5.7l-1 1M14 10a4 4 0 0 0-6-.4l-3 3a4 4 0 0 0 5.7 5.7l1-1',
  listBullets: 'M9 6h11M9 12h11M9 18h11M4 6h.5M4 12h.5M4 18h.5',
  listNumbers:
    'M10 6h10M10 12h10M10 18h10M3.5 4.8L5.2 4v5M3.5 14.7c.4-1.2 2.7-1 2.5.5-.1 1-2.5 1.8-2.5 3.3H6',
  mail: 'M4 6h16a1 1 0 0 1 1 1v10a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1V7a1 1 0 0 1 1-1zM3.5 7l8.5 6.5L20.5 7',
  more: 'M4 7h16M4 12h16M4 17h10',
  order: 'M5 4h14v16H5zM9 8.5h6M9 12h6M9 15.5h3',
  person: 'M8 8a4 4 0 1 0 8 0 4 4 0 1 0-8 0M4.5 20.5c0-4 3-6 7.5-6s7.5 2 7.5 6',
  plainText: 'M5 5h13M11.5 5L9 18M15 15l5 5M20 15l-5 5',
  plus: 'M12 5v14M5 12h14',
  pos: 'M4 11h16v8a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1zM6 11l1.5-6h9L18 11M9 7.5h6M9.5 15.5h5',
  print:
    'M7 8V3.5h10V8M7 17H4a1 1 0 0 1-1-1V9a1 1 0 0 1 1-1h16a1 1 0 0 1 1 1v7a1 1 0 0 1-1 1h-3M7 14h10v6.5H7z',
  qr: 'M4 4h6v6H4zM14 4h6v6h-6zM4 14h6v6H4zM14 14h2.5v2.5H14zM20 14v2.5M17.5 20H20M14 20v-.5',
  recipe:
    'M5 4h6a1 1 0 0 1 1 1v15a2 2 0 0 0-2-1.5H4V5a1 1 0 0 1 1-1zM19 4h-6a1 1 0 0 0-1 1v15a2 2 0 0 1 2-1.5h6V5a1 1 0 0 0-1-1z',
  room: 'M4 9h16M6 9v10M18 9v10M6 14h12M8 5.5h8',
  search: 'M4 10.5a6.5 6.5 0 1 0 13 0 6.5 6.5 0 1 0-13 0M15.3 15.3l5.2 5.2',
  settings: 'M4 7h9M17 7h3M4 17h3M11 17h9M13 7a2 2 0 1 0 4 0 2 2 0 1 0-4 0M7 17a2 2 0 1 0 4 0 2 2 0 1 0-4 0',
  shield: 'M12 3.5l7.5 3V12c0 4.5-3 7.5-7.5 9-4.5-1.5-7.5-4.5-7.5-9V6.5zM9 12l2.2 2.2L15.5 10',
  sparkle: 'M12 3c.7 5.6 3.4 8.3 9 9-5.6.7-8.3 3.4-9 9-.7-5.6-3.4-8.3-9-9 5.6-.7 8.3-3.4 9-9z',
  speed: 'M4 17a8.5 8.5 0 1 1 16 0M12 15l4-5M10.7 15a1.3 1.3 0 1 0 2.6 0 1.3 1.3 0 1 0-2.6 0',
  star: 'M12 3.8l2.5 5.2 5.7.8-4.1 4 1 5.7L12 16.8 6.9 19.5l1-5.7-4.1-4 5.7-.8z',
  stats: 'M4 20h16M7 20v-6M12 20V6M17 20v-9',
  team: 'M6 8.5a3 3 0 1 0 6 0 3 3 0 1 0-6 0M3 19c0-3.5 2.5-5.5 6-5.5s6 2 6 5.5M15 5.8a3 3 0 0 1 0 5.4M17 13.9c2.5.6 4 2.3 4 5.1',
} as const;

/**
 * Derived from the keys of `PATHS`, so a new path is at once a valid name, and removing or
 * renaming one makes the compiler point to the places that still use it.
 */
export type OvtIconName = keyof typeof PATHS;

/**
 * Draws the path that `PATHS` holds for `name`. `size` sets the width and height in pixels while
 * the viewBox stays at 24 units, so the line weight scales with the drawing: at size 12 a unit is
 * half a pixel, and the line is 0.9 pixels thick. One path element draws the whole icon, so
 * separate strokes are subpaths of one string, each started by its own "M" or "m".
 */
export function OvtIcon({ name, size = 24 }: { name: OvtIconName; size?: number }) {
  // Without a fill, a path shows as an outline, even a closed one. The round caps also turn very
  // short strokes into dots: in `listBullets`, "h.5" is half a unit long, but appears 2.3 units
  // wide because each end adds 0.9. The icon is hidden from screen readers, so a button that holds
  // nothing else needs a name of its own.
  return (
    <svg
      width={size}
      height={size}
      viewBox="0 0 24 24"
      fill="none"
      stroke="currentColor"
      strokeWidth="1.8"
      strokeLinecap="round"
      strokeLinejoin="round"
      aria-hidden="true"
    >
      <path d={PATHS[name]} />
    </svg>
  );
}
