import { byName, type SecurityDevice, type SecurityZones } from "@/state/security/settings-selectors";

/** The same devices, of which one does something in a mode, or doesn't any more. */
export function toggleIsLinked(
  groups: SecurityZones,
  zone: string,
  device: SecurityDevice,
  isLinked: boolean,
): SecurityZones {
  const others = (groups.get(zone) ?? []).filter(({ id }) => id !== device.id);
  return new Map(groups).set(zone, [...others, { ...device, isLinked }].sort(byName));
}
