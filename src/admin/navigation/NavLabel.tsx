import { OvtIcon } from '../../ui/OvtIcon';
import type { AdminNavItem } from './adminNavigation';

/** An entry of the menu as it is drawn: its icon takes the place of the pictogram with which its label begins. */
export const NavLabel = ({ icon, label }: Pick<AdminNavItem, 'icon' | 'label'>) => (
  <>
    <OvtIcon name={icon} size={20} />
    <span>{label.replace(/^\S+\s/, '')}</span>
  </>
);
