import { storedIdOf } from './wizardValues';

export interface Named {
  id: string;
  name: string;
}

export const nameKey = ({ name }: Named) => name.trim().toLowerCase();

/** Returns the stored rows whose name has changed. */
export const renamedRows = <Row extends Named>(rows: readonly Row[], stored: readonly Named[]): Row[] =>
  rows.filter(({ id, name }) => stored.some((was) => was.id === id && was.name.trim() !== name.trim()));

/** Renames the stored records, with one call for each. */
export async function renameStored(
  rows: readonly Named[],
  rename: (id: number, name: string) => Promise<unknown>,
): Promise<void> {
  for (const row of rows) {
    const id = storedIdOf(row.id);
    if (id !== undefined) await rename(id, row.name.trim());
  }
}
