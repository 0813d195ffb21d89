/*
 * Reads, for a given change, what the simulated home holds in the place that the change concerns.
 * The function that readServices returns picks its source by the kind of change: GET routes called
 * directly with the owner's account, or the records of homes and accounts themselves. No answer is
 * kept, so each call sees the present state. The type of the value depends on the kind, from text
 * and booleans to counts.
 */
import type { Action } from "@/api/actions-service";
import type { Tariff } from "@/api/energy-tariffs";
import { actionTypes } from "@/nodes/automations/kinds";
import type { SessionRoutes } from "../../simulator/session";
import type { SimulatedHome } from "../../simulator/simulated-home";
import { NO_PIN, type ServiceChange } from "./changes";

export const HOME = "elm-road";
export const OWNER = "user-owner";

interface Layout {
  pages: { items: { id: string; position: number }[] }[];
}

/**
 * Joins the index of the page and the stored position, so an item with position 3 on the first
 * page gives "0:3". Without a layout, or on no page, it is undefined.
 */
const placeOn = (layout: Layout | undefined, id: string) => {
  for (const [place, { items }] of layout?.pages.entries() ?? []) {
    const item = items.find((other) => other.id === id);
    if (item) return `${place}:${item.position}`;
  }
  return undefined;
};

/**
 * Name and enabled sit on the automation itself, the other parts in the settings of its first
 * event of the fitting type: LIGHT_DARK for sunset, LIGHT for the rest. A missing automation,
 * event or setting gives undefined.
 */
function readAutomation(actions: readonly Action[], change: ServiceChange & { kind: "automation" }) {
  const action = actions.find(({ id }) => id === change.id);
  if (change.part === "name" || change.part === "enabled") return action?.[change.part];
  const type = change.part === "sunset" ? actionTypes.LIGHT_DARK : actionTypes.LIGHT;
  return action?.events.find((event) => event.type === type)?.settings?.[change.part];
}

/** Whether the link of an invitation lets somebody in. */
export const isOpen = (home: SimulatedHome, link: string) =>
  home.homes.some(({ invitations }) => invitations.some(({ token }) => link.endsWith(token)));

/**
 * Reads what the services of a home hold, as they would answer its owner. That goes past the network and its faults, and
 * nobody else hears of it.
 */
export function readServices(home: SimulatedHome) {
  // Keys hold the method and the path with its placeholders, so ask needs that pattern unfilled
  // and the values in params. Of two services with the same key, the later one wins.
  const routes: SessionRoutes = Object.assign({}, ...home.services.map(({ session }) => session));
  const findOwner = () => home.accounts.find(({ id }) => id === OWNER);
  const ask = <Answer>(route: string, params: Record<string, string> = {}): Answer => {
    const [owner, answer] = [findOwner(), routes[`GET ${route}`]];
    if (!owner || !answer) throw new Error(`Nobody answers to ${route}`);
    const query = new URLSearchParams({ homeId: HOME });
    return answer(owner, { params, query, headers: {}, body: undefined }) as Answer;
  };
  // Brings different answers down to one list of channels. For a leak sensor, { email: true, sms:
  // false } becomes ["EMAIL"]; the other lists are taken as they come, and the caller looks for
  // its part in capitals.
  const readAlerts = (id: (ServiceChange & { kind: "alerts" })["id"]): unknown[] => {
    if (id === "heating") {
      return ask<{ preferences: string[] }>("/account/hfa/preferences/:homeId", { homeId: HOME }).preferences;
    }
    if (id === "alarm") {
      const route = "/homes/home/owner/:ownerId/home/:homeId/notification-channels";
      return ask<{ notificationChannels: string[] }>(route, { homeId: HOME }).notificationChannels;
    }
    const { leak } = ask<{ leak: object }>("/1.0/leak-detector/:id/leak-notifications", { id });
    return Object.entries(leak).flatMap(([channel, isOn]) => (isOn ? channel.toUpperCase() : []));
  };
  return (change: ServiceChange): unknown => {
    const { id } = change;
    switch (change.kind) {
      case "camera":
        return ask<{ mode: string }>("/camera/settings/v2/settings/:serial", { id }).mode;
      case "alerts":
        return readAlerts(change.id).includes(change.part.toUpperCase());
      case "told": {
        const circles = ask<Record<string, { users: string[] }[]>>("/homes/home/home/:homeId/circles", {
          homeId: HOME,
        });
        return circles[id]?.some(({ users }) => users.includes(change.part)) ?? false;
      }
      case "gas tariff": {
        const { tariffs } = ask<{ tariffs: Tariff[] }>("/account/tariffs");
        const tariff = tariffs.find(({ energyType }) => energyType === "GAS");
        return change.part === "rate" ? tariff?.unitRates?.[0]?.rate : tariff?.standingCharge;
      }
      case "charger":
        return ask<{ secureChargingEnabled: boolean }>("/account/evcharger/settings/:id", { id })
          .secureChargingEnabled;
      case "charging":
        return ask<{ chargingSchedule: Record<string, unknown> }>("/account/evcharger/settings/:id", { id })
          .chargingSchedule[change.part];
      case "guest": {
        const { externalUsers = [], pins, newPins } = home.homes.find((other) => other.id === HOME) ?? {};
        const guests = externalUsers.filter(({ nickname }) => nickname === id);
        // A new PIN goes before an old one. Two guests of one nickname with 1111 and 2222 give
        // "1111,2222", so a double doesn't pass for a single guest.
        const held = guests.map((guest) => newPins?.[guest.id] ?? pins?.[guest.id]);
        return held.length > 0 ? held.join() : NO_PIN;
      }
      case "person": {
        const { externalUsers = [], invitations = [] } = home.homes.find((other) => other.id === HOME) ?? {};
        // Guests are looked up first, then members, then invitations, so an invitation that is
        // still held doesn't hide that somebody has joined.
        if (externalUsers.some(({ nickname }) => nickname === id)) return "GUEST";
        const member = home.accounts.find(({ firstName, homes }) => firstName === id && homes[HOME]);
        const invitation = invitations.find(({ recipient }) => recipient === id);
        return member?.homes[HOME] ?? invitation?.userType ?? "nobody";
      }
      case "new automation":
        // A count rather than a yes or no, so that an automation created twice shows as 2.
        return ask<Action[]>("/1.0/actions").filter(({ name }) => name === id).length;
      case "automation":
        return readAutomation(ask("/1.0/actions"), change);
      case "setting":
        return (findOwner()?.attributes.get("app-settings:") as Record<string, unknown> | undefined)?.[id];
      case "tile":
        return placeOn(findOwner()?.attributes.get("dashboard-config:") as Layout | undefined, id);
    }
  };
}
