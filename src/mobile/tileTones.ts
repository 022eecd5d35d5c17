import type { Dish } from '../menu/dishes/dishesModel';
import type { MobileTileTone } from './MobileTile';

/** How a tile shows that a dish can't be ordered. Switched off weighs more than sold out. */
export function dishTone({ active, available }: Pick<Dish, 'active' | 'available'>): {
  tone: MobileTileTone;
  state?: string;
} {
  if (!active) return { tone: 'late', state: 'disattivato' };
  return available ? { tone: 'neutral' } : { tone: 'ready', state: 'esaurito' };
}

/** How a tile shows whether its record is switched on. */
export const activeTone = ({ active }: { active: boolean }): { tone: MobileTileTone; state?: string } =>
  active ? { tone: 'neutral' } : { tone: 'late', state: 'disattivata' };
