import { storedIdOf } from './wizardValues';

export interface Named {
  id: string;
  name: string;
}

export const nameKey = ({ name }: Named) => name.trim().toLowerCase();

/** The stored rows that have another name by now. */
export const renamedRows = <Row extends Named>(rows: readonly Row[], stored: readonly Named[]): Row[] =>
  rows.filter(({ id, name }) => stored.some((was) => was.id === id && was.name.trim() !== name.trim()));

/** Gives stored rows the names that they have here, each by its record's own call. */
export async function renameStored(
  rows: readonly Named[],
  rename: (id: number, name: string) => Promise<unknown>,
): Promise<void> {
  for (const row of rows) {
    const id = storedIdOf(row.id);
    if (id !== undefined) await rename(id, row.name.trim());
  }
}
