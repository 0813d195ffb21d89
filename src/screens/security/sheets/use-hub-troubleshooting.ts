/*
 * Works out where an offline hub can be dealt with and returns a function that goes there, or
 * nothing if there is no such place.
 */
import { useSelector } from "react-redux";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import { getHubId } from "@/state/devices/selectors";
import { isHubHeatingOfflineTroubleShootingEnabled } from "@/state/devices/troubleshooting";
import { useStored } from "@/state/use-stored";

/** Opens what helps with an offline hub: the guided search for the fault, else the hub's settings. */
export function useHubTroubleshooting(): (() => void) | undefined {
  const id = useSelector(getHubId) ?? "";
  const isGuided = useStored(isHubHeatingOfflineTroubleShootingEnabled, { id });
  const screen = isGuided ? screenIds.troubleshootingHeatingOrHubOffline : screenIds.settings;
  // Both hooks have run by now, as React needs the same hooks on every render. Callers must expect
  // undefined, and HubOffline changes its buttons by it.
  if (!id || !screens.has(screen)) return undefined;
  return () => void corvelNavigate.push(screen, isGuided ? { id, isDeviceId: true } : { id });
}
