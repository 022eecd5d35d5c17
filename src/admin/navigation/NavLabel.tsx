import { OvtIcon } from '../../ui/OvtIcon';
import type { AdminNavItem } from './adminNavigation';

/** Shows a menu entry. The icon replaces the pictogram at the start of the label. */
export const NavLabel = ({ icon, label }: Pick<AdminNavItem, 'icon' | 'label'>) => (
  <>
    <OvtIcon name={icon} size={20} />
    <span>{label.replace(/^\S+\s/, '')}</span>
  </>
);
