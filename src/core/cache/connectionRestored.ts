import { Listeners } from '../listeners';

/** Notified when the server can be reached again. Staff pages detect it in `connectionWatch`. */
export const connectionRestored = new Listeners();
