import { Listeners } from '../listeners';

/** Notifies its listeners when the server can be reached again. Only works on pages that use `watchConnection`. */
export const connectionRestored = new Listeners();
