import type { StructuresForm } from './structuresStep';

/** What each block of the step works on. */
export interface StructuresFields {
  form: StructuresForm;
  change: (fields: Partial<StructuresForm>) => void;
  disabled: boolean;
}
