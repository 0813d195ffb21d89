import { useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { TextContent } from "@/components/hero/text-content";
import { ContentScrollView } from "@/components/text/content-styles";
import { InstallScreen } from "@/parts/install/install-screen";
import { Actions } from "@/parts/install/page-styles";
import { getThermostatImage } from "@/parts/install/thermostat-image";
import { thermostatMessages } from "@/parts/install/thermostat-messages";
import { ThermostatTroubleshooting } from "@/parts/install/thermostat-troubleshooting";
import { upgrade } from "@/state/install-qpx-upgrade/journey";
import { useSend } from "@/state/journeys/use-journey";
import { getUserCountry } from "@/state/user/selectors";
import { messages } from "./messages";

export function NotFound() {
  const send = useSend(upgrade);
  return (
    <ThermostatTroubleshooting
      title={thermostatMessages.noThermostatTitle}
      backAction={() => send("BACK")}
      retryAction={() => send("RETRY")}
    />
  );
}

export function Failure() {
  const send = useSend(upgrade);
  return (
    <ThermostatTroubleshooting
      title={messages.upgradeErrorTitle}
      backIcon="CLOSE"
      backAction={() => send("BACK")}
      retryAction={() => send("RETRY")}
    />
  );
}

export function Success() {
  const send = useSend(upgrade);
  const country = useSelector(getUserCountry);
  return (
    <InstallScreen hideBackButton hideSettings imageSource={getThermostatImage(country)}>
      <ContentScrollView>
        <TextContent
          title={thermostatMessages.completeTitle}
          body={[thermostatMessages.completeText]}
          a11yFocusOnTitle
        />
      </ContentScrollView>
      <Actions>
        <Button message={thermostatMessages.completeButton} onPress={() => send("FINISH")} hasNoMargin />
      </Actions>
    </InstallScreen>
  );
}
