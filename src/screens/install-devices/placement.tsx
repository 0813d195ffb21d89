/*
 * Shows where to put a signal booster, on a page with a single button.
 */
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import { StepPage } from "@/parts/install/step-page";
import { placementMessages as messages } from "./messages";

/**
 * Serves the button and the back action alike, so neither returns to the step before.
 */
const goHome = () => void corvelNavigate.popToRoot();

/** Where a signal booster does the most good. */
export const InstallDevicePlacement = () => (
  <StepPage
    picture={<DevicePicture name="signal-booster" />}
    title={messages.heading}
    body={[messages.body]}
    buttons={[{ text: messages.ok, onPress: goHome }]}
    backAction={goHome}
  />
);
