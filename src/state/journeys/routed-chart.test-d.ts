import { screenIds } from "@/navigation/screen-ids";
import type { JourneyContext } from "./chart";
import type { RoutedState } from "./routed-chart";

// Nothing runs this file. The check of types fails as soon as one of these mistakes goes through.

const { dashboardHeatingControl: heating, about } = screenIds;

export const pages: RoutedState<JourneyContext, { id: string }>[] = [{ screen: heating }, { screen: about }];

export const plainPages: RoutedState<JourneyContext>[] = [
  { screen: about },
  // @ts-expect-error: the journey gives its pages no id
  { screen: heating },
  // @ts-expect-error: no screen of the app
  { screen: "Corvel-nowhere" },
];
