export function saveFile(name: string, content: Blob): void {
  const address = URL.createObjectURL(content);
  const link = document.createElement('a');
  link.href = address;
  link.download = name;
  link.click();
  // Older versions of Safari start reading the file only later.
  setTimeout(() => URL.revokeObjectURL(address), 60_000);
}
