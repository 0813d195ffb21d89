import { useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { TextContent } from "@/components/hero/text-content";
import { ContentScrollView } from "@/components/text/content-styles";
import { InstallScreen } from "@/parts/install/install-screen";
import { Actions } from "@/parts/install/page-styles";
import { getThermostatImage } from "@/parts/install/thermostat-image";
import { realNow } from "@/phone/clock";
import { zones } from "@/state/install-zones/journey";
import { useRoutedJourney, useSend } from "@/state/journeys/use-journey";
import { getUserCountry } from "@/state/user/selectors";
import { messages } from "./messages";

export function GetStarted() {
  const send = useSend(zones);
  const country = useSelector(getUserCountry);
  return (
    <InstallScreen backAction={() => send("BACK")} hideSettings imageSource={getThermostatImage(country)}>
      <ContentScrollView>
        <TextContent title={messages.startTitle} body={[messages.startText1, messages.startText2]} />
      </ContentScrollView>
      <Actions>
        <Button message={messages.startButton} onPress={() => send("NEXT")} hasNoMargin />
      </Actions>
    </InstallScreen>
  );
}

/** Where the set-up of a heating zone begins. */
export function InstallZones() {
  useRoutedJourney(zones, { startTime: realNow() });
  return <GetStarted />;
}

export function Overview() {
  const send = useSend(zones);
  return (
    <InstallScreen backAction={() => send("BACK")} hideSettings>
      <ContentScrollView>
        <TextContent title={messages.overviewTitle} body={[messages.overviewText1, messages.overviewText2]} />
      </ContentScrollView>
      <Actions>
        <Button message={messages.overviewButton} onPress={() => send("NEXT")} hasNoMargin />
      </Actions>
    </InstallScreen>
  );
}
