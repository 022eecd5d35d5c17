/** True on the venue's own screen, which guests use one after another. Phones are narrower, or lower in landscape. */
export const isVenueScreen = () => window.matchMedia('(min-width: 600px) and (min-height: 480px)').matches;

/** Tells the display that it was opened on a kiosk, not on the screen in the room. */
export const FROM_KIOSK = 'from-kiosk';
