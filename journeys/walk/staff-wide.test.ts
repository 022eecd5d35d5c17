/*
 * Walks the screens under /admin in the 1280 px wide, light window.
 */
import { isStaffScreen, WIDE, walk } from './walk';

walk(WIDE, isStaffScreen);
