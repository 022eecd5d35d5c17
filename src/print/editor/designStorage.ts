import { hashKey } from '@tanstack/react-query';
import { putRecord, readRecord } from '../../core/http/apiClient';
import { errorStatus } from '../../core/http/errors';
import type { PrintProject } from '../printApi';

/** Designs on their way to the platform. One goes at a time for each project, the newest last. */

const readProject = (id: number) => readRecord<PrintProject>(`/api/print-studio/projects/${id}`);

/** What the platform hasn't taken yet. */
const held = new Map<number, string>();
const underWay = new Map<number, Promise<void>>();

// ── Somebody else at the same sheet ─────────────────────────────────────────────────────────────────

/** Another window has saved the sheet since this one read or saved it. */
export class ChangedElsewhereError extends Error {
  override readonly name = 'ChangedElsewhereError';
  readonly design: string;

  constructor(design: string) {
    super('The sheet was saved in another window');
    this.design = design;
  }
}

/** While one works on, each save follows so soon on the last that a look in between isn't worth its wait. */
const PAUSE_MS = 10_000;

interface Base {
  /** What may be stored without anybody else's doing: a save whose answer was lost may have worked. */
  designs: string[];
  at: number;
}
/** For each project the version on which this window works. */
const bases = new Map<number, Base>();

const setBase = (id: number, design: string) => void bases.set(id, { designs: [design], at: Date.now() });

function isSameDesign(one: string, other: string): boolean {
  if (one === other) return true;
  try {
    // A database may keep the fields in an order of its own.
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
    // There is nothing left to try it on.
    if (isProjectGone(error)) held.delete(id);
    throw error;
  }
}

/** Fulfilled when the platform has this design, or a newer one. After a failure it is kept for the next try. */
export function storeDesign(id: number, canvasJson: string): Promise<void> {
  held.set(id, canvasJson);
  const running = underWay.get(id);
  if (running) return running;
  const sending = sendHeld(id).finally(() => underWay.delete(id));
  underWay.set(id, sending);
  return sending;
}

/** The person has seen that there is this design too, and has chosen: the next save replaces it. */
export const acknowledgeDesign = setBase;

export const hasUnsentDesign = (id: number) => held.has(id);

export const isProjectGone = (error: unknown) => [404, 410].includes(errorStatus(error) ?? 0);

/** Whoever comes back finds what he left, sent or not. */
export async function openDesign(id: number): Promise<PrintProject> {
  await underWay.get(id)?.catch(() => undefined);
  const project = await readProject(id);
  const unsent = held.get(id);
  if (unsent === undefined) setBase(id, project.canvasJson?.trim() ?? '');
  return { ...project, canvasJson: unsent ?? project.canvasJson };
}
