import type { MobileTileTone } from '../MobileTile';

/** How a tile shows whether its record is switched on. */
export const activeTone = ({ active }: { active: boolean }): { tone: MobileTileTone; state?: string } =>
  active ? { tone: 'neutral' } : { tone: 'late', state: 'disattivata' };
