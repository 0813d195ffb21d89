/*
 * Serves the request that boosts a tank: it checks the account, the device and the wanted charge
 * in turn, then writes the target to the simulated home. The tank's own live does the heating
 * afterwards.
 */
import { type Attributes, attributesOf, PRESENCE } from "../attributes";
import { Refusal } from "../router";
import type { SessionRoutes } from "../session";
import type { SimulatedHome } from "../simulated-home";
import { CHARGE, SOURCE, TARGET } from "./tank";

/**
 * The body is unchecked input, so each level is optional and the charge is unknown until its type
 * has been tested.
 */
interface Wanted {
  features?: { mixergy_hotwater_tank_v1?: { targetCharge?: unknown } };
}

/** The maker's service that boosts a tank. */
export const tankRoutes = (simulated: SimulatedHome): SessionRoutes => ({
  "PUT /tanks/register/:id/state"(account, { params: { id = "" }, body }) {
    const node = simulated.graph.get(id);
    const held: Attributes = node ? attributesOf(node) : {};
    const userType = account.homes[node?.homeId ?? ""];
    // An unknown device, one in a home that isn't the account's and one without a charge get the
    // same answer.
    if (!node || !userType || !(CHARGE in held)) throw new Refusal(404, "NOT_FOUND");
    if (userType === "GUEST") throw new Refusal(403, "NOT_AUTHORIZED");
    if (held[PRESENCE] !== "PRESENT") throw new Refusal(409, "OFFLINE");
    const target = (body as Wanted | undefined)?.features?.mixergy_hotwater_tank_v1?.targetCharge;
    if (typeof target !== "number" || target < 0 || target > 100) throw new Refusal(400, "MALFORMED_REQUEST");
    // The source matters as much as the target: BOOST keeps the tank off its schedule until the
    // charge gets there.
    simulated.change(node, { [TARGET]: target, [SOURCE]: "BOOST" });
    return {};
  },
});
