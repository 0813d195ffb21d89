/** Hands a file to the user, who finds it among the phone's downloads. */
export function saveFile(file: Blob, name: string): void {
  const link = document.createElement("a");
  link.href = URL.createObjectURL(file);
  link.download = name;
  link.click();
  // The browser has begun to read it by then.
  setTimeout(URL.revokeObjectURL, 60_000, link.href);
}
