export interface Named {
  id: string;
  name: string;
}

export const nameKey = ({ name }: Named) => name.trim().toLowerCase();

/** The stored rows that have another name by now. */
export const renamedRows = <Row extends Named>(rows: readonly Row[], stored: readonly Named[]): Row[] =>
  rows.filter(({ id, name }) => stored.some((was) => was.id === id && was.name.trim() !== name.trim()));
