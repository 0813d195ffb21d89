import { useSelector } from "react-redux";
import { StepPage } from "@/parts/install/step-page";
import { getThermostatImage } from "@/parts/install/thermostat-image";
import { now } from "@/phone/clock";
import { zones } from "@/state/install-zones/journey";
import { useRoutedJourney, useSend } from "@/state/journeys/use-journey";
import { getUserCountry } from "@/state/user/selectors";
import { messages } from "./messages";

export function GetStarted() {
  const send = useSend(zones);
  const country = useSelector(getUserCountry);
  return (
    <StepPage
      picture={getThermostatImage(country)}
      title={messages.startTitle}
      body={[messages.startText1, messages.startText2]}
      buttons={[{ text: messages.startButton, onPress: () => send("NEXT") }]}
      backAction={() => send("BACK")}
    />
  );
}

/** Where the set-up of a heating zone begins. */
export function InstallZones() {
  useRoutedJourney(zones, { startTime: now() });
  return <GetStarted />;
}

export function Overview() {
  const send = useSend(zones);
  return (
    <StepPage
      title={messages.overviewTitle}
      body={[messages.overviewText1, messages.overviewText2]}
      buttons={[{ text: messages.overviewButton, onPress: () => send("NEXT") }]}
      backAction={() => send("BACK")}
    />
  );
}
