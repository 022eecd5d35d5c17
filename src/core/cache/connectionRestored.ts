import { Listeners } from '../listeners';

/** Notified when the server can be reached again. Only pages under `watchConnection` are told. */
export const connectionRestored = new Listeners();
