/*
 * Walks the screens outside /admin in the 1280 px wide, light window.
 */
import { isStaffScreen, WIDE, walk } from './walk';

walk(WIDE, (pattern) => !isStaffScreen(pattern));
