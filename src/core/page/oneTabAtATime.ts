/** Lets one tab of this browser at a time do the work that the name stands for. */
export async function oneTabAtATime(name: string, work: () => Promise<void>): Promise<void> {
  await (navigator.locks ? navigator.locks.request(name, work) : work());
}
