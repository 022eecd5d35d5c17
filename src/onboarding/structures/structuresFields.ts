import type { StructuresForm } from './structuresStep';

/** The props of each block of the step. */
export interface StructuresFields {
  form: StructuresForm;
  change: (fields: Partial<StructuresForm>) => void;
  disabled: boolean;
}
