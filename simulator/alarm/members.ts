/*
 * Adds a device to a home's alarm on request, creating the alarm under the hub if there is none.
 * The checks run first, so a refused request changes nothing.
 */
import { addDeviceConfig } from "@/nodes/alarm/membership";
import type { SecurityMode } from "@/nodes/alarm/security-state";
import { capabilities } from "@/nodes/hub/capabilities";
import { findHub } from "@/nodes/lookups";
import { addDevice } from "../device";
import type { NodeChanges } from "../node-changes";
import { Refusal } from "../router";
import type { SessionRoutes } from "../session";
import type { SimulatedHome } from "../simulated-home";
import { newAlarm } from "./devices";
import { findAlarm } from "./people";

interface NewMember {
  id?: string;
  /** The modes in which a camera watches. */
  monitoring?: SecurityMode[];
}

/** Takes devices into the alarm. A home gets its alarm with the first one. */
export const alarmMemberRoutes = (home: SimulatedHome, changes: NodeChanges): SessionRoutes => ({
  async "POST /1.0/security/devices"(account, { query, body }) {
    const found = home.homeOf(account, query.get("homeId"));
    // Guests belong to the home but may not change its alarm.
    if (!found || account.homes[found.id] === "GUEST") throw new Refusal(403, "NOT_AUTHORIZED");
    const { id = "", monitoring } = (body ?? {}) as NewMember;
    const device = home.graph.get(id);
    // An unknown id gives undefined here, so it is refused just like a device of another home.
    if (device?.homeId !== found.id) throw new Refusal(404, "NOT_FOUND");
    const nodes = home.graph.snapshot(found.id);
    // What the hub can do is only asked when the alarm has to be made. Later devices join the one
    // that exists.
    if (!findAlarm(home, found.id)) {
      const hub = findHub(nodes);
      const canRun = hub && capabilities(hub, nodes).includes("SECURITY_LITE");
      if (!canRun) throw new Refusal(409, "CONFLICT", "The hub can't run an alarm");
      addDevice(home.graph, newAlarm(hub.id), found.id, hub.id);
    }
    // Looked up again, because it may have been added only just now.
    const alarm = findAlarm(home, found.id);
    if (alarm)
      await changes.commit(account, found.id, addDeviceConfig({ monitoring })([device], alarm, nodes));
    return { id };
  },
});
