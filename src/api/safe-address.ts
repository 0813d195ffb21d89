/** The token of the session must not leave the phone in the clear. The simulated home lives where the app does. */
export function refuseUnsafe(address: string): void {
  const { protocol, hostname } = new URL(address);
  if (protocol !== "https:" && hostname !== location.hostname) {
    throw new Error(`The service at ${hostname} has no safe address`);
  }
}
