/** Makes sure that only one tab of this browser at a time does the work with this name. */
export async function oneTabAtATime(name: string, work: () => Promise<void>): Promise<void> {
  await (navigator.locks ? navigator.locks.request(name, work) : work());
}
