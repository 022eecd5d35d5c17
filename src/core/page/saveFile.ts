/** Hands a file to the device under the given name. */
export function saveFile(name: string, content: Blob): void {
  const address = URL.createObjectURL(content);
  const link = document.createElement('a');
  link.href = address;
  link.download = name;
  link.click();
  // Older Safaris begin to read the file only later.
  setTimeout(() => URL.revokeObjectURL(address), 60_000);
}
