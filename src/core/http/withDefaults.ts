/**
 * Puts a record in order where it is read: a field that the platform leaves out, or sends as null, gets its default.
 *
 *   (await readList<Category>('/api/categories')).map(withDefaults<Category>({ name: '', nameTranslations: {} }))
 *
 * @__NO_SIDE_EFFECTS__ A page's bundle leaves out those that it doesn't use.
 */
export const withDefaults = <Stored extends object>(defaults: Partial<Stored>) => {
  const names = Object.keys(defaults) as (keyof Stored)[];
  return <Sent extends Stored>(sent: Sent): Sent => {
    const filled = { ...sent };
    for (const name of names) filled[name] ??= defaults[name] as Sent[keyof Stored];
    return filled;
  };
};
