/** Is this the venue's own screen, at which guests follow one another? Their phones are narrower or, on their side, lower. */
export const isVenueScreen = () => window.matchMedia('(min-width: 600px) and (min-height: 480px)').matches;

/** Tells the display that it was opened on a kiosk, and not on the screen in the room. */
export const FROM_KIOSK = 'from-kiosk';
