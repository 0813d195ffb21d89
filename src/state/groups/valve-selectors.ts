import { createSelector } from "@reduxjs/toolkit";
import { getTRVDevices } from "@/state/devices/zone-selectors";
import type { RootState } from "@/state/root-reducer";
import { getTRVGroupItems } from "./selectors";

// Radiator valves as the editor of a group shows them. A valve without a group has a control of its own.

const getGroupIds = createSelector([getTRVGroupItems], (groups) => groups.map(({ id }) => id));

const listValves = (isWanted: (control: string, groupId: string, groupIds: readonly string[]) => boolean) =>
  createSelector(
    [getTRVDevices, getGroupIds, (_: RootState, groupId?: string) => groupId ?? ""],
    (valves, groupIds, groupId) =>
      valves
        .map((valve) => ({ ...valve, control: String(valve.state.control ?? "") }))
        .filter(({ control }) => isWanted(control, groupId, groupIds))
        .map(({ control, ...valve }) => ({ ...valve, include: groupId !== "" && control === groupId })),
  );

/** The valves of a group and those that are in none; without an id, those for a new one. */
export const getDeviceItemsInTrvGroupAndFree = listValves(
  (control, groupId, groupIds) => control === groupId || !groupIds.includes(control),
);

const getOthers = listValves(
  (control, groupId, groupIds) => control !== groupId && groupIds.includes(control),
);
/** Those of the other groups. */
export const getDeviceItemsInOtherTrvGroups = (state: RootState, { id }: { id?: string }) =>
  getOthers(state, id);
