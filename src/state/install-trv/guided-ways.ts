import pick from "lodash/pick";
import { type JourneyContext, type JourneyEvent, update } from "@/state/journeys/chart";
import type { RoutedState } from "@/state/journeys/routed-chart";
import type { Adaptor } from "./actions";

export interface Answers {
  /** What the radiator has. A screw thread takes more questions until the adaptor is known. */
  valveShape?: Exclude<Adaptor, "M28">;
  /** How far the M30 adaptor goes on to the screw thread. */
  valvePosition?: "ON_TOP_OF_SCREW_THREAD" | "OVER_SCREW_THREAD";
  valveFit?: "TIGHT" | "LOOSE";
}

export interface Context extends JourneyContext, Answers {
  /** The first generation of hubs knows no valves. */
  isHubTavik1: boolean;
  /** Whether there is a choice of zones that the valve could call for heat. */
  hasMultipleZones: boolean;
  canEnableHeatOnDemand: boolean;
  adaptor?: Adaptor;
  /** The way in which the valve is fitted, by its name among the fittings. */
  fitting?: string;
  numberOfTRVs: number;
  numberOfOtherDevices: number;
  /** The valves among what was found. */
  newValveIds: readonly string[];
}

/** What each page is given. */
export type PageProps = Pick<Context, "hasMultipleZones">;

/** How every search begins. */
export const nothingFound = { numberOfTRVs: 0, numberOfOtherDevices: 0, newValveIds: [] };

export const to = (target: string) => ({ target, actions: "navigatePush" });
export const backTo = (target: string) => ({ target, actions: "navigatePop" });
export const leave = (way: string) => ({ target: "END_INSTALLATION", actions: way });
/** Opens a web page, or lets analytics know of a press that leads to no other page. */
export const INFORM = { actions: ["openURL", "trackPress"] };

/** Crash reports tell the answers by which the adaptor was chosen. */
export const noteAnswer = update<Context>((_, event) =>
  pick(event as Answers, ["valveShape", "valvePosition", "valveFit"]),
);
export const isAnswer = (answer: Answers) => (_: Context, event: JourneyEvent) =>
  Object.entries(answer).every(([question, value]) => event[question] === value);

/** A state with the screen that shows it. */
export type Page = RoutedState<Context, PageProps>;
export type Ways = NonNullable<Page["on"]>;

export const hasValves = ({ numberOfTRVs }: Context) => numberOfTRVs > 0;
export const isFound = (context: Context) => hasValves(context) || context.numberOfOtherDevices > 0;
export const hasZones = ({ hasMultipleZones }: Context) => hasMultipleZones;
export const hasZone = ({ canEnableHeatOnDemand }: Context) => canEnableHeatOnDemand;
