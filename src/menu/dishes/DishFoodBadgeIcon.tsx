/*
 * Draws a small badge with an icon, a label and a description for a dish's food code. The code is
 * checked first, then used as the key for both the texts and the drawing, so the two always belong
 * together. Without a known code nothing is rendered.
 */
import type { ReactNode } from 'react';
import '../../styles/menu/allergens.css';
import type { FoodBadgeCode } from './dishesModel';
import { FOOD_BADGES, isFoodBadge } from './foodBadges';

/** Shows whether a dish is fresh, frozen, ready to heat or still to be cooked. */
export function DishFoodBadgeIcon({ code }: { code: string | null | undefined }) {
  // Null, undefined and unknown codes end here. After this check the code is a valid key, so both
  // lookups below find an entry.
  if (!isFoodBadge(code)) return null;
  const { label, description } = FOOD_BADGES[code];
  // The drawing is hidden from screen readers, so the group's label carries the meaning. The
  // label's class ends in the code in lower case: FRESCO gives food-badge__label--fresco, so a new
  // code needs a matching style.
  return (
    <span className="food-badge" role="group" aria-label={`${label}: ${description}`}>
      <svg className="food-badge__icon" viewBox="0 0 40 40" aria-hidden="true" focusable="false">
        {/* Light in dark mode, too, because the drawings need it. */}
        <rect width="40" height="40" rx="11.5" fill="#fffaf0" />
        {DRAWINGS[code]}
      </svg>
      <span className="food-badge__text">
        <span className={`food-badge__label food-badge__label--${code.toLowerCase()}`}>{label}</span>
        <span className="food-badge__description">{description}</span>
      </span>
    </span>
  );
}

/**
 * For paths that are only stroked. SVG fills paths with black by default, so without fill none the
 * curved lines would become solid shapes.
 */
const ROUND = { strokeLinecap: 'round', strokeLinejoin: 'round', fill: 'none' } as const;

/**
 * The Record type makes a missing drawing a type error when a code is added. Drawings share a 40
 * by 40 grid. CONGELATO draws one line through the centre three times, turned by 0, 60 and 120
 * degrees, which gives a snowflake with six arms.
 */
const DRAWINGS: Record<FoodBadgeCode, ReactNode> = {
  FRESCO: (
    <>
      <path d="M33.5 6.5C17 6 7 12.5 7.5 23.5c.2 4.5 3.5 8 8 8C27 31.5 33.5 22 33.5 6.5Z" fill="#4ade80" />
      <path d="M33.5 6.5C33.5 22 27 31.5 15.5 31.5c-2 0-3.7-.6-5-1.7Z" fill="#166534" fillOpacity="0.4" />
      <path d="M6.5 34.5C12 26.5 18 19.5 26 14" stroke="#14532d" strokeWidth="2.4" {...ROUND} />
    </>
  ),
  CONGELATO: (
    <>
      {[0, 60, 120].map((angle) => (
        <path
          key={angle}
          d="M20 5v30M16.3 8.3 20 12l3.7-3.7M16.3 31.7 20 28l3.7 3.7"
          transform={`rotate(${angle} 20 20)`}
          stroke="#0f1a14"
          strokeWidth="2"
          {...ROUND}
        />
      ))}
      <circle cx="20" cy="20" r="2.8" fill="#dbeafe" />
    </>
  ),
  DASCALDARE: (
    <>
      <path
        d="M13 19c-2.5-3 2.5-5 0-8.5M20 19c-2.5-3.5 2.5-6 0-10.5M27 19c-2.5-3 2.5-5 0-8.5"
        stroke="#ea580c"
        strokeWidth="2.4"
        {...ROUND}
      />
      <path
        d="M5.5 23.5h29c-1 4.5-5 7-10 7h-9c-5 0-9-2.5-10-7Z"
        fill="#ffedd5"
        stroke="#fdba74"
        strokeWidth="2"
        strokeLinejoin="round"
      />
      <path d="M12 33.5h16" stroke="#f97316" strokeWidth="3" {...ROUND} />
    </>
  ),
  DACUCINARE: (
    <>
      <path d="M22 14.5c-3-3 3-5 0-8.5" stroke="#fca5a5" strokeWidth="2.6" {...ROUND} />
      <path d="M13 23.5 4 21" stroke="#7f1d1d" strokeWidth="3.4" {...ROUND} />
      <path d="M11 20.5h24c0 7-3.5 12-9 12h-6c-5.5 0-9-5-9-12Z" fill="#dc2626" />
      <ellipse cx="23" cy="20.5" rx="12" ry="3" fill="#fecaca" />
    </>
  ),
};
