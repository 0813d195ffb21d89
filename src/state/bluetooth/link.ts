/** The connection to a device that is being set up. */
export interface DeviceLink {
  disconnect(): unknown;
}

/** There is one at a time. A device whose link stays open isn't found again. */
let held: DeviceLink | undefined;

/** From now on the link is that of the app. */
export function holdLink(link: DeviceLink): void {
  if (held !== link) held?.disconnect();
  held = link;
}

/** Ends the link that the app has, if any, or just the given one. */
export function releaseLink(link = held): void {
  if (held === link) held = undefined;
  link?.disconnect();
}
