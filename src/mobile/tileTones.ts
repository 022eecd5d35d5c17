import type { Dish } from '../menu/dishes/dishesModel';
import type { MobileTileTone } from './MobileTile';

/** How a tile shows that a dish can't be ordered. Switched off comes before sold out. */
export function dishTone({ active, available }: Pick<Dish, 'active' | 'available'>): {
  tone: MobileTileTone;
  state?: string;
} {
  if (active === false) return { tone: 'off', state: 'disattivato' };
  return available === false ? { tone: 'ready', state: 'esaurito' } : { tone: 'neutral' };
}

/** How a tile shows whether its record is switched on. One that is off by choice asks for nothing. */
export const activeTone = (
  { active }: { active: boolean },
  off: 'disattivata' | 'disattivato' = 'disattivata',
): { tone: MobileTileTone; state?: string } => (active ? { tone: 'neutral' } : { tone: 'off', state: off });
