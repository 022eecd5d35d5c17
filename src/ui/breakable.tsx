/** Makes an e-mail address break after its "@" instead of within a word. */
export const breakable = (text: string) =>
  text.split('@').flatMap((part, index) => (index ? ['@', <wbr key={index} />, part] : part));
