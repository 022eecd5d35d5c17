/**
 * Fills in the defaults of a record where it is read, for fields that the platform leaves out or sends as null.
 *
 *   (await readList<Category>('/api/categories')).map(withDefaults<Category>({ name: '', nameTranslations: {} }))
 *
 * @__NO_SIDE_EFFECTS__ Lets the bundler drop the calls that a page doesn't use.
 */
export const withDefaults = <Stored extends object>(defaults: Partial<Stored>) => {
  const names = Object.keys(defaults) as (keyof Stored)[];
  return <Sent extends Stored>(sent: Sent): Sent => {
    const filled = { ...sent };
    for (const name of names) filled[name] ??= defaults[name] as Sent[keyof Stored];
    return filled;
  };
};
