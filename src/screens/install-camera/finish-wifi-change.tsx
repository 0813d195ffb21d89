import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { cameraWifiMessages as messages } from "@/parts/device-settings/change-wifi-messages";
import { StepPage } from "@/parts/install/step-page";
import { picturesOf } from "./pictures";
import type { StageProps } from "./stage-props";

/** It leads back to the settings of the camera, past the page on which the change was begun. */
export function FinishCameraWifiChange({ send, isOutdoor }: StageProps) {
  const finish = () => {
    void corvelNavigate.pop(screenIds.secondarySettings);
    send("FINISH");
  };
  return (
    <StepPage
      picture={picturesOf(isOutdoor).intro}
      status="SUCCESS"
      title={messages.finishTitle}
      body={[isOutdoor ? messages.finishOutdoorContent : messages.finishContent]}
      buttons={[{ text: messages.finishButton, hint: messages.a11yFinishButton, onPress: finish }]}
      isReadOut
    />
  );
}
