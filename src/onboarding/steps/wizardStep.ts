import type { BusinessCategory } from '../../venue/restaurant';
import type { RecordName, StoredRecords } from './storedRecords';

/** How the menu is created: not chosen yet, by hand, or from photos or a spreadsheet. */
export type MenuCreationMode = 'choice' | 'manual' | 'photo' | 'csv';

/** Other data that affects how a step is checked and sent. */
export interface StepSurroundings {
  /** The venue's categories, including unsaved changes in the first step. */
  categories: readonly BusinessCategory[];
  menuCreationMode: MenuCreationMode;
  /** True if the list of municipalities is loaded, so that one can be required. */
  hasMunicipalities: boolean;
}

/** A question to the owner, which also explains the consequences. */
export interface StepQuestion {
  title: string;
  text: string;
  confirm: string;
  back: string;
  /** True by default. */
  harmless?: boolean;
}

/** Defines a step of the guided set-up: which records its form shows, and how it is saved. */
export interface WizardStep<Form extends object, Name extends RecordName> {
  reads: readonly Name[];
  /** Returns the form for the stored records. Rows must keep their IDs, otherwise a refresh would lose their edits. */
  toForm: (stored: Pick<StoredRecords, Name>) => Form;
  /** The call that saves the step and moves on, relative to `/api/onboarding/`. */
  path: string;
  /**
   * Returns what the call sends besides the conversation. `stored` is the form for the current records. Throws a
   * `WordedError` for problems that only show when the button is pressed. Omit it if the step saves itself.
   */
  toBody?: (form: Form, stored: Form, surroundings: StepSurroundings) => object;
  /** Returns the owner's message in the conversation, so that the server's answer to it can be found later. */
  says?: (form: Form) => string | undefined;
  /** Fills in what only the server knows, before the step is saved. */
  complete?: (form: Form) => Promise<Form>;
  /** Saves what needs a call of its own, before the step's call. */
  beforeCall?: (form: Form, stored: Form) => Promise<void>;
  /** Returns why the step can't be saved. An empty string if the form shows the reason at the field. */
  problem?: (form: Form, surroundings: StepSurroundings) => string | undefined;
  /** Returns a question for the owner if their input may be a mistake. */
  question?: (form: Form, stored: Form) => StepQuestion | undefined;
  /** The error message if the server gives no reason. */
  failed: string;
}

export const defineStep = <Form extends object, Name extends RecordName>(step: WizardStep<Form, Name>) =>
  step;

export type FormOf<Step> = Step extends { toForm: (...stored: never[]) => infer Form } ? Form : never;

export const ADVANCE_FAILED = 'Non è stato possibile salvare questo passaggio. Riprova.';

export const trimmedOrNull = (text: string) => text.trim() || null;
