/*
 * Walks the screens under /admin in the 360 px wide, dark window.
 */
import { isStaffScreen, NARROW, walk } from './walk';

walk(NARROW, isStaffScreen);
