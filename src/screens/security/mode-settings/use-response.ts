import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useDispatch } from "react-redux";
import type { SecurityMode } from "@/nodes/alarm/security-state";
import { batchUpdateSecurity } from "@/state/security/settings-actions";
import {
  getActionDeviceIdsLinkedToMode,
  getActionDevicesGroupedByZonesForMode,
  type SecurityDevice,
} from "@/state/security/settings-selectors";
import { useStored } from "@/state/use-stored";
import { toggleIsLinked } from "./toggle-is-linked";
import { usePeopleTold } from "./use-people-told";

type Choices = Record<string, boolean>;

/** Those of the choices that differ from what is held. */
const changesOf = (choices: Choices, held: readonly string[]) =>
  Object.entries(choices).filter(([id, isWanted]) => isWanted !== held.includes(id));

/** What is held, with the changes. */
const withChanges = (held: readonly string[], changes: readonly [string, boolean][]) => [
  ...held.filter((id) => !changes.some(([other]) => other === id)),
  ...changes.flatMap(([id, isWanted]) => (isWanted ? [id] : [])),
];

/** A copy of what happens in a mode when the alarm goes off. The home gets it when the user saves it. */
export function useResponse(mode: SecurityMode) {
  const dispatch = useDispatch();
  const stored = useStored(getActionDevicesGroupedByZonesForMode, { mode });
  const acting = useStored(getActionDeviceIdsLinkedToMode, { mode });
  const { told, ...others } = usePeopleTold(mode);
  const [devices, setDevices] = useState<Choices>({});
  const [people, setPeople] = useState<Choices>({});
  const deviceChanges = changesOf(devices, acting);
  const personChanges = changesOf(people, told);

  const isSaving = useStored((state) => state.security.isBatchUpdating);
  const wasSaving = useRef(isSaving);
  const keepRefused = useEffectEvent(() => {
    setDevices(Object.fromEntries(deviceChanges));
    setPeople(Object.fromEntries(personChanges));
  });
  // What the home holds by then is no choice any more. What it has refused can be saved again.
  useEffect(() => {
    if (wasSaving.current && !isSaving) keepRefused();
    wasSaving.current = isSaving;
  }, [isSaving]);

  const choose = ({ id }: SecurityDevice, isWanted: boolean) => setDevices({ ...devices, [id]: isWanted });
  let zones = stored;
  for (const [zone, list] of stored) {
    for (const device of list) {
      const isWanted = devices[device.id];
      if (isWanted !== undefined) zones = toggleIsLinked(zones, zone, device, isWanted);
    }
  }
  const toldThen = withChanges(told, personChanges);
  return {
    ...others,
    zones,
    isTold: (userId: string) => toldThen.includes(userId),
    isSaving,
    hasChanges: !isSaving && deviceChanges.length + personChanges.length > 0,
    add: (device: SecurityDevice) => choose(device, true),
    remove: (device: SecurityDevice) => choose(device, false),
    togglePerson: (userId: string) => setPeople({ ...people, [userId]: !toldThen.includes(userId) }),
    save: () =>
      void dispatch(
        batchUpdateSecurity({
          mode,
          ...(deviceChanges.length > 0 && { actionDeviceIds: withChanges(acting, deviceChanges) }),
          ...(personChanges.length > 0 && { people: Object.fromEntries(personChanges) }),
        }),
      ),
  };
}
