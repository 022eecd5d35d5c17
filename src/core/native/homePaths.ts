import { buildSettings, type AppFlavour } from '../buildSettings';

export const CUSTOMER_HOME_PATH = '/cliente/cerca';

/** The first page of the staff's app, and of the customers' app. */
export const HOME_PATHS: Record<AppFlavour, string> = { locale: '/admin', booking: CUSTOMER_HOME_PATH };

/** The first page of this build of the app. */
export const APP_HOME_PATH = HOME_PATHS[buildSettings.flavour];
