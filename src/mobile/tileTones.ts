import type { Dish } from '../menu/dishes/dishesModel';
import type { MobileTileTone } from './MobileTile';

/** Returns how a tile shows that a dish can't be ordered. "Switched off" takes priority over "sold out". */
export function dishTone({ active, available }: Pick<Dish, 'active' | 'available'>): {
  tone: MobileTileTone;
  state?: string;
} {
  if (active === false) return { tone: 'off', state: 'disattivato' };
  return available === false ? { tone: 'ready', state: 'esaurito' } : { tone: 'neutral' };
}

/** Returns how a tile shows whether its record is on. If it is off, that is on purpose, so it isn't highlighted. */
export const activeTone = ({ active }: { active: boolean }): { tone: MobileTileTone; state?: string } =>
  active ? { tone: 'neutral' } : { tone: 'off', state: 'disattivata' };
