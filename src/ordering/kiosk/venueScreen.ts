/** Is this the venue's own screen, at which guests follow one another? Their phones are narrower. */
export const isVenueScreen = () => window.matchMedia('(min-width: 768px)').matches;
