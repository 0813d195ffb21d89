/** The addresses of the Tavik hub of revision 2.5. */
const FIRST = 0x001c2b499d30;
const LAST = 0x001c2b58df6f;

/** Whether a hub with that MAC address is a Tavik hub of revision 2.5, on which things are elsewhere. */
export function getIsHubTavikV25(mac = ""): boolean {
  const address = Number.parseInt(mac.replaceAll(":", ""), 16);
  return address >= FIRST && address <= LAST;
}
