/*
 * Draws the page that stands before the search for devices. InstallDevices hands in its start for
 * the button and its leave for the way back, so a press here begins the search.
 */
import { StepPage } from "@/parts/install/step-page";
import { getDeviceImage } from "./market-picture";
import { messages } from "./messages";

interface GetStartedProps {
  /** Leaves the set-up. */
  navigateToInstallDevices: () => void;
  progressInstallStage: () => void;
  /**
   * Picks the picture and nothing else.
   */
  countryCode?: string;
}

export const GetStarted = (props: GetStartedProps) => (
  <StepPage
    picture={getDeviceImage(props.countryCode)}
    title={messages.titleGetStarted}
    body={[messages.contentGetStartedOne, messages.contentGetStartedTwo]}
    buttons={[{ text: messages.buttonStart, onPress: props.progressInstallStage }]}
    backAction={props.navigateToInstallDevices}
    isCancel
  />
);
