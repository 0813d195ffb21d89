import { useModalVisible } from "@/components/modal/use-modal-visible";
import { changeWifiHelpMessages, changeWifiMessages } from "./change-wifi-messages";
import { NoLightHelp } from "./no-light-help";
import { Page, useJourney, useStart } from "./set-up-page";
import { SensorPicture } from "./set-up-pictures";

/** How a sensor that is set up is made ready for another network. */
export function ChangeWifiIntro() {
  const send = useJourney();
  const help = useModalVisible(false);
  return (
    <Page
      picture={<SensorPicture />}
      sign="RESET_RELOAD"
      title={changeWifiMessages.title}
      body={[changeWifiMessages.description]}
      buttons={[
        { text: changeWifiMessages.getStarted, onPress: () => send("NEXT") },
        { text: changeWifiMessages.noLight, onPress: help.open, isSecondary: true },
      ]}
      hasWayBack
    >
      <NoLightHelp messages={changeWifiHelpMessages} isOpen={help.isVisible} close={help.close} />
    </Page>
  );
}

/** The page among the settings of a sensor that gives it another network. */
export function LeakSensorChangeWifiSetting() {
  useStart(true);
  return <ChangeWifiIntro />;
}
