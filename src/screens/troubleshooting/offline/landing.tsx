/*
 * Shows the page before a journey, with one button that launches it and a way back that closes it;
 * the device decides the picture and the text.
 */
import { typeNames } from "@/nodes/profile";
import { useStored } from "@/state/use-stored";
import { getUserFirstName } from "@/state/user/selectors";
import type { ShownDevice } from "./device-picture";
import { pageMessages as messages } from "./messages";
import { Page } from "./page";

interface LandingProps extends ShownDevice {
  launchTroubleshooting: () => void;
  close: () => void;
}

/** Says what is offline, and offers to bring it back. */
export function Landing({ launchTroubleshooting, close, ...device }: LandingProps) {
  // Without a name the other title is taken, as the first would have nothing to put in its {name}.
  const name = useStored(getUserFirstName);
  return (
    <Page
      {...device}
      title={name ? { ...messages.landingTitle, values: { name } } : messages.landingTitleNoName}
      text={device.deviceType === typeNames.HUB ? messages.landingHub : messages.landingHeating}
      buttons={[{ text: messages.getStarted, onPress: launchTroubleshooting }]}
      back={close}
    />
  );
}
