/** A mail address breaks after its "@", and not within a word. */
export const breakable = (text: string) =>
  text.split('@').flatMap((part, index) => (index ? ['@', <wbr key={index} />, part] : part));
