import { hashKey } from '@tanstack/react-query';
import { putRecord, readRecord } from '../../core/http/apiClient';
import { errorStatus } from '../../core/http/errors';
import type { PrintProject } from '../printApi';

/** Saves designs on the server, one at a time for each project. The newest is sent last. */

const readProject = (id: number) => readRecord<PrintProject>(`/api/print-studio/projects/${id}`);

/** Designs that the server hasn't accepted yet, by project ID. */
const held = new Map<number, string>();
const underWay = new Map<number, Promise<void>>();

// ── Conflicts ───────────────────────────────────────────────────────────────────────────────────────

/** Thrown if another window has saved the sheet since this one last loaded or saved it. */
export class ChangedElsewhereError extends Error {
  override readonly name = 'ChangedElsewhereError';
  readonly design: string;

  constructor(design: string) {
    super('The sheet was saved in another window');
    this.design = design;
  }
}

/** Saves within this time after the last one skip the check for other windows' changes, which would only delay them. */
const PAUSE_MS = 10_000;

interface Base {
  /** The designs that this window may have stored. After a lost answer, there can be several. */
  designs: string[];
  at: number;
}
/** The version on which this window is working, by project ID. */
const bases = new Map<number, Base>();

const setBase = (id: number, design: string) => void bases.set(id, { designs: [design], at: Date.now() });

function isSameDesign(one: string, other: string): boolean {
  if (one === other) return true;
  try {
    // A database may return the fields in a different order.
    return hashKey([JSON.parse(one)]) === hashKey([JSON.parse(other)]);
  } catch {
    return false;
  }
}

async function refuseIfChanged(id: number): Promise<void> {
  const base = bases.get(id);
  if (!base || Date.now() - base.at < PAUSE_MS) return;
  const stored = (await readProject(id)).canvasJson?.trim() ?? '';
  if (!base.designs.some((design) => isSameDesign(design, stored))) throw new ChangedElsewhereError(stored);
}

// ── Sending ─────────────────────────────────────────────────────────────────────────────────────────

async function sendHeld(id: number): Promise<void> {
  try {
    await refuseIfChanged(id);
    for (let design = held.get(id); design !== undefined; design = held.get(id)) {
      bases.get(id)?.designs.push(design);
      await putRecord(`/api/print-studio/projects/${id}`, { canvasJson: design });
      setBase(id, design);
      if (held.get(id) === design) held.delete(id);
    }
  } catch (error) {
    // The project no longer exists, so there is nothing to retry.
    if (isProjectGone(error)) held.delete(id);
    throw error;
  }
}

/** Resolves once the server has this design, or a newer one. After a failure, it is kept for the next attempt. */
export function storeDesign(id: number, canvasJson: string): Promise<void> {
  held.set(id, canvasJson);
  const running = underWay.get(id);
  if (running) return running;
  const sending = sendHeld(id).finally(() => underWay.delete(id));
  underWay.set(id, sending);
  return sending;
}

/** Call this when the user has seen the other window's design and decided. The next save then replaces it. */
export const acknowledgeDesign = setBase;

export const hasUnsentDesign = (id: number) => held.has(id);

export const isProjectGone = (error: unknown) => [404, 410].includes(errorStatus(error) ?? 0);

/** Returns the project as the user has left it, even if the last changes aren't saved yet. */
export async function openDesign(id: number): Promise<PrintProject> {
  await underWay.get(id)?.catch(() => undefined);
  const project = await readProject(id);
  const unsent = held.get(id);
  if (unsent === undefined) setBase(id, project.canvasJson?.trim() ?? '');
  return { ...project, canvasJson: unsent ?? project.canvasJson };
}
