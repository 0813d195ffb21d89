import { useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { TextContent } from "@/components/hero/text-content";
import { ContentScrollView } from "@/components/text/content-styles";
import type { DeviceItem } from "@/nodes/types";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import { InstallScreen } from "@/parts/install/install-screen";
import { Actions } from "@/parts/install/page-styles";
import { thermostatMessages } from "@/parts/install/thermostat-messages";
import { zones } from "@/state/install-zones/journey";
import { getThermostatsToRename } from "@/state/install-zones/selectors";
import { useSend } from "@/state/journeys/use-journey";
import { messages } from "./messages";

/** The picture of the newest model among the new thermostats. */
export function findCompletionPicture(thermostats: readonly Pick<DeviceItem, "props">[]): string {
  const has = (...models: string[]) => thermostats.some(({ props }) => models.includes(props.model ?? ""));
  if (has("QPX6", "QPX6b")) return "thermostat-qpx6";
  return has("QPX3") ? "thermostat-qpx3" : "thermostat";
}

export function Success() {
  const send = useSend(zones);
  const picture = findCompletionPicture(useSelector(getThermostatsToRename));
  return (
    <InstallScreen hideBackButton hideSettings imageSource={<DevicePicture name={picture} />}>
      <ContentScrollView>
        <TextContent
          title={thermostatMessages.completeTitle}
          body={[thermostatMessages.completeText]}
          a11yFocusOnTitle
        />
      </ContentScrollView>
      <Actions>
        <Button message={thermostatMessages.completeButton} onPress={() => send("FINISH")} hasNoMargin />
        <Button.Secondary message={messages.addAnother} onPress={() => send("RESTART")} hasNoMargin />
      </Actions>
    </InstallScreen>
  );
}
