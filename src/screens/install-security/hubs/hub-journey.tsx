/*
 * Runs the journey in which a hub is set up, for whichever hub the given journey describes.
 * defineHubJourney joins the common states and screens with those of one hub, and HubSetUp runs
 * the resulting chart and shows the screen for its current state. Screens get only send, so they
 * move the journey by sending events the current state knows.
 */
import { type ComponentType, memo } from "react";
import { StyleSheet, View } from "react-native";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { useNewPage } from "@/parts/install/use-new-page";
import type { Chart, JourneyContext } from "@/state/journeys/chart";
import { useJourney } from "@/state/journeys/use-journey";
import {
  CompleteScreen,
  type HostCallbacks,
  LocationTipsScreen,
  PowerScreen,
  type StepProps,
} from "./hub-screens";
import { TroubleshootingScreen } from "./troubleshooting-screen";

type States = Chart<JourneyContext>["states"];

/** From the box to the Hub ID, and the end: the same for every hub. */
const sharedStates: States = {
  INTRO: {
    on: { BACK: { actions: () => void corvelNavigate.dismissModal() }, GET_STARTED: "LOCATION_TIPS" },
  },
  LOCATION_TIPS: { on: { BACK: "INTRO", NEXT: "POWER" } },
  POWER: { on: { BACK: "LOCATION_TIPS", NEXT: "HUB_ID", NO_LIGHTS: "TROUBLESHOOTING" } },
  TROUBLESHOOTING: { on: { CLOSE: "POWER", GREEN_LIGHT: "HUB_ID" } },
  COMPLETE: {},
};

type Screens = Readonly<Record<string, ComponentType<StepProps>>>;

/**
 * INTRO is left to each journey, and COMPLETE is missing because HubSetUp renders it itself.
 */
const sharedScreens: Screens = {
  LOCATION_TIPS: LocationTipsScreen,
  POWER: PowerScreen,
  TROUBLESHOOTING: TroubleshootingScreen,
};

interface HubJourney {
  chart: Chart<JourneyContext>;
  /**
   * INTRO is required because HubSetUp falls back on it for a state without a screen.
   */
  screens: Screens & { INTRO: ComponentType<StepProps> };
}

interface HubJourneyParts {
  /** Of the chart. */
  id: string;
  /** From the Hub ID on. */
  states: States & { HUB_ID: object };
  /** Of those states, and of the introduction. */
  screens: HubJourney["screens"];
}

/**
 * The journey's own entries are spread last, so one with a shared name replaces the shared one.
 * HUB_ID must be among its states, since POWER and TROUBLESHOOTING lead there.
 */
export const defineHubJourney = ({ id, states, screens }: HubJourneyParts): HubJourney => ({
  chart: { id, initial: "INTRO", context: { dispatch: null }, states: { ...sharedStates, ...states } },
  screens: { ...sharedScreens, ...screens },
});

/** Sets up a hub on the way to a home alarm. */
export const HubSetUp = memo(function HubSetUp({
  journey,
  ...host
}: HostCallbacks & { journey: HubJourney }) {
  const { chart, screens } = journey;
  const { state, send } = useJourney(chart);
  const frame = useNewPage(state.name);
  // The complete page takes the host's callbacks instead of send, so it has no entry in screens
  // and is chosen below.
  const Screen = screens[state.name] ?? screens.INTRO;
  return (
    <View ref={frame} style={styles.page}>
      {state.name === "COMPLETE" ? <CompleteScreen {...host} /> : <Screen send={send} />}
    </View>
  );
});

const styles = StyleSheet.create({ page: { flex: 1, alignSelf: "stretch", minHeight: 0 } });
