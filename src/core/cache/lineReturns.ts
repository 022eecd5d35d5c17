import { Listeners } from '../listeners';

/** Told when the server can be reached again after a silence. Staff pages watch for it: see `lineWatch`. */
export const lineReturns = new Listeners();
