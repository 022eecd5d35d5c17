import { isOutcomeUnknown } from '../../core/http/errors';
import { isReloadingApp } from '../../core/page/address';
import { toast } from '../../ui/notices';
import type { PrintProject } from '../printApi';
import { ChangedElsewhereError, hasUnsentDesign, isProjectGone, storeDesign } from './designStorage';

const SAVE_PAUSE_MS = 2000;
const SAVED_SHOWN_MS = 2000;
const RETRY_MS = 15_000;

export interface SaveState {
  saveStatus: 'idle' | 'saving' | 'saved' | 'error' | 'gone';
  /** The design that another window has saved in the meantime. Nothing is saved until the user has chosen one. */
  otherDesign?: string;
}

export const SAVE_STATES: Record<SaveState['saveStatus'], string | undefined> = {
  idle: undefined,
  saving: 'Salvataggio…',
  saved: 'Salvato',
  error: 'Errore salvataggio',
  gone: 'Progetto eliminato',
};

/** Saves a sheet two seconds after its last change, and any remaining changes when it is closed. */
export class DesignAutosave {
  readonly #project: PrintProject;
  readonly #write: () => string;
  readonly #show: (state: SaveState) => void;
  readonly #closing = new AbortController();
  /** True if there are changes that haven't been sent yet. */
  isUnsaved = false;
  #waitsForChoice = false;
  /** Triggers the next save, or hides "Salvato". */
  #timer: ReturnType<typeof setTimeout> | undefined;

  constructor(project: PrintProject, write: () => string, show: (state: SaveState) => void) {
    this.#project = project;
    this.#write = write;
    this.#show = show;
    this.#saveWhenLeft();
  }

  /** Call this after each change. */
  schedule(after = SAVE_PAUSE_MS): void {
    this.isUnsaved = true;
    if (this.#waitsForChoice) return;
    clearTimeout(this.#timer);
    this.#timer = setTimeout(() => void this.save(), after);
  }

  async save(): Promise<void> {
    if (this.#closing.signal.aborted || this.#waitsForChoice) return;
    clearTimeout(this.#timer);
    this.isUnsaved = false;
    this.#show({ saveStatus: 'saving' });
    const failure = await storeDesign(this.#project.id, this.#write()).then(
      () => undefined,
      (error: unknown) => error ?? new Error('The sheet was not saved'),
    );
    if (this.#closing.signal.aborted) {
      if (failure && !this.isUnsaved) this.#reportLoss(failure);
      return;
    }
    if (failure) this.#showFailure(failure);
    else if (!this.isUnsaved) {
      this.#show({ saveStatus: 'saved' });
      this.#timer = setTimeout(() => this.#show({ saveStatus: 'idle' }), SAVED_SHOWN_MS);
    }
  }

  /** Call this once the user has chosen between this design and the other window's. */
  resume(): void {
    this.#waitsForChoice = false;
  }

  #showFailure(error: unknown): void {
    if (isProjectGone(error)) return this.#show({ saveStatus: 'gone' });
    this.isUnsaved = true;
    if (error instanceof ChangedElsewhereError) {
      this.#waitsForChoice = true;
      return this.#show({ saveStatus: 'error', otherDesign: error.design });
    }
    this.#show({ saveStatus: 'error' });
    if (isOutcomeUnknown(error)) this.schedule(RETRY_MS);
  }

  #saveWhenLeft(): void {
    const { signal } = this.#closing;
    const saveRest = () => {
      if (this.isUnsaved) void this.save();
    };
    document.addEventListener('visibilitychange', () => document.hidden && saveRest(), { signal });
    window.addEventListener('online', saveRest, { signal });
    window.addEventListener(
      'beforeunload',
      (event) => {
        if (isReloadingApp()) return;
        saveRest();
        if (hasUnsentDesign(this.#project.id)) event.preventDefault();
      },
      { signal },
    );
  }

  close(): void {
    this.#closing.abort();
    clearTimeout(this.#timer);
    if (!this.isUnsaved) return;
    storeDesign(this.#project.id, this.#write()).catch((error: unknown) => this.#reportLoss(error));
  }

  /** Shown as a notice, because the sheet is no longer on the screen. */
  #reportLoss(error: unknown): void {
    const name = `«${this.#project.name}»`;
    toast.error(
      isProjectGone(error)
        ? `${name} è stato eliminato: le ultime modifiche non sono salvate.`
        : error instanceof ChangedElsewhereError
          ? `${name} è stato salvato anche in un'altra finestra: riapri il foglio e scegli quale versione tenere.`
          : `Le ultime modifiche a ${name} non sono ancora salvate: riapri il foglio per riprovare.`,
    );
  }
}
