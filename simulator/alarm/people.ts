import { securityDevice } from "@/nodes/hub/synthetic-nodes";
import type { Node } from "@/nodes/types";
import { type Attributes, attributesOf } from "../attributes";
import type { Home } from "../first-state";
import type { SimulatedHome } from "../simulated-home";
import { CYCLE, MODE, STATE } from "./alarm";

const MODE_CHANGED = "SECURITY_SYSTEM_MODE_CHANGED";

const findHome = ({ homes }: SimulatedHome, homeId?: string) => homes.find(({ id }) => id === homeId);

/** Also of somebody who has only a PIN. */
export function nameOf(simulated: SimulatedHome, homeId: string | undefined, userId: string) {
  const guests = findHome(simulated, homeId)?.externalUsers ?? [];
  return (
    simulated.accounts.find(({ id }) => id === userId)?.firstName ??
    guests.find(({ id }) => id === userId)?.nickname
  );
}

/** Whom an alarm in a mode is told to: those who were chosen, else everybody. */
function peopleFor(simulated: SimulatedHome, home: Home, mode: string) {
  const members = simulated.accounts.filter(({ homes }) => homes[home.id]);
  const chosen = home.circles[mode]?.flatMap(({ users }) => users) ?? [];
  return chosen.length > 0 ? members.filter(({ id }) => chosen.includes(id)) : members;
}

/** Where the choice is kept how somebody hears of a home's alarm. */
export const channelsKey = (homeId: string, userId: string) => `channels of ${homeId} for ${userId}`;
const hasPush =
  ({ choices }: SimulatedHome, homeId: string) =>
  (account: { id: string }) => {
    const channels = choices.get(channelsKey(homeId, account.id)) as string[] | undefined;
    return channels?.includes("PUSH") ?? true;
  };

const cycleKey = (cycleId: unknown) => `told of ${cycleId}`;

/** Sends an alarm, or a change of mode, to the phones of those who want to hear of it. */
export function tellPeople(simulated: SimulatedHome, alarm: Node, changed: Attributes): void {
  const home = findHome(simulated, alarm.homeId);
  if (!home) return;
  const held = attributesOf(alarm);
  const mode = String(held[MODE]).toLowerCase();
  const about = { homeId: home.id, triggeringNodeId: alarm.id, title: home.name };
  if (changed[STATE] === "ALARMING") {
    const people = peopleFor(simulated, home, mode);
    simulated.choices.set(
      cycleKey(held[CYCLE]),
      people.map(({ id }) => id),
    );
    const isForHelp = mode === "sos";
    simulated.push.sendTo(people.filter(hasPush(simulated, home.id)), {
      ...about,
      type: isForHelp ? "alarmingSOS" : "alarming",
      message: isForHelp ? "Somebody has asked for help." : "The alarm is going off.",
    });
  }
  const channels = simulated.choices.get(`${home.id} ${MODE_CHANGED}`) as string[] | undefined;
  if (changed[MODE] && channels?.includes("PUSH")) {
    const members = simulated.accounts.filter(({ homes }) => homes[home.id]);
    simulated.push.sendTo(members.filter(hasPush(simulated, home.id)), {
      ...about,
      type: MODE_CHANGED,
      message: `The alarm is now in the mode ${mode}.`,
    });
  }
}

/** Alarms from before the home began were told to everybody. */
export function findNotified(simulated: SimulatedHome, homeId: string, cycleId?: string) {
  const told = simulated.choices.get(cycleKey(cycleId)) as string[] | undefined;
  return simulated.accounts.filter(({ id, homes }) => (told ? told.includes(id) : homes[homeId]));
}

export const findAlarm = ({ graph }: SimulatedHome, homeId: string) =>
  graph.all(homeId).find(securityDevice.isProfile);
