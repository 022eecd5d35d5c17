import type { BusinessCategory } from '../../venue/restaurant';
import type { RecordName, StoredRecords } from './storedRecords';

/** How the menu comes about: not chosen yet, typed, or read from photos or a spreadsheet. */
export type MenuCreationMode = 'choice' | 'manual' | 'photo' | 'csv';

/** What else decides what a step checks and sends. */
export interface StepSurroundings {
  /** What the venue is, as the first step has it now. */
  categories: readonly BusinessCategory[];
  menuCreationMode: MenuCreationMode;
  /** The list of municipalities is there, so that one can be asked for. */
  hasMunicipalities: boolean;
}

/** What the owner is asked, with what follows from it. */
export interface StepQuestion {
  title: string;
  text: string;
  confirm: string;
  back: string;
  /** Unless it says otherwise, it is. */
  harmless?: boolean;
}

/** What the guided set-up must know of a step: which records its form shows, and how it is saved. */
export interface WizardStep<Form extends object, Name extends RecordName> {
  reads: readonly Name[];
  /** The form as the records have it. Rows keep their ids from read to read, or edits would lose them. */
  toForm: (stored: Pick<StoredRecords, Name>) => Form;
  /** The call that saves the step and moves on: `/api/onboarding/` and this. */
  path: string;
  /**
   * What the call takes besides the conversation; `stored` is the form as the records have it now. Left out where the
   * step stores its changes itself. Throws `WordedError` for what only shows when the button is pressed.
   */
  toBody?: (form: Form, stored: Form, surroundings: StepSurroundings) => object;
  /** The owner's line in the conversation, whose answer is kept with it. */
  says?: (form: Form) => string | undefined;
  /** Fills in, before a save, what only the server can tell. */
  complete?: (form: Form) => Promise<Form>;
  /** What is stored by a call of its own, ahead of the step's. */
  beforeCall?: (form: Form, stored: Form) => Promise<void>;
  /** What keeps the button from being pressed. An empty text where the form marks the field itself. */
  problem?: (form: Form, surroundings: StepSurroundings) => string | undefined;
  /** What the owner is asked before his step is saved, where he may not mean what he has entered. */
  question?: (form: Form, stored: Form) => StepQuestion | undefined;
  /** When the server gives no reason. */
  failed: string;
}

export const defineStep = <Form extends object, Name extends RecordName>(step: WizardStep<Form, Name>) =>
  step;

export type FormOf<Step> = Step extends { toForm: (...stored: never[]) => infer Form } ? Form : never;

export const ADVANCE_FAILED = 'Non è stato possibile salvare questo passaggio. Riprova.';

export const trimmedOrNull = (text: string) => text.trim() || null;
