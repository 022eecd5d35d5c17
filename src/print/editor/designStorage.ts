import { putRecord, readRecord } from '../../core/http/apiClient';
import type { PrintProject } from '../printApi';

/** Designs on their way to the platform. One goes at a time for each project, the newest last. */

const pathOf = (id: number) => `/api/print-studio/projects/${id}`;

/** What the platform hasn't taken yet. */
const held = new Map<number, string>();
const underWay = new Map<number, Promise<void>>();

async function sendHeld(id: number): Promise<void> {
  for (let design = held.get(id); design !== undefined; design = held.get(id)) {
    await putRecord(pathOf(id), { canvasJson: design });
    if (held.get(id) === design) held.delete(id);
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

export const hasUnsentDesign = (id: number) => held.has(id);

/** Whoever comes back finds what he left, sent or not. */
export async function openDesign(id: number): Promise<PrintProject> {
  await underWay.get(id)?.catch(() => undefined);
  const project = await readRecord<PrintProject>(pathOf(id));
  return { ...project, canvasJson: held.get(id) ?? project.canvasJson };
}
