import { Button } from "@/components/button/button";
import { TextContent } from "@/components/hero/text-content";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import { InstallScreen } from "@/parts/install/install-screen";
import { Actions } from "@/parts/install/page-styles";
import { placementMessages as messages } from "./messages";

const goHome = () => void corvelNavigate.popToRoot();

/** Where a signal booster does the most good. */
export const InstallDevicePlacement = () => (
  <InstallScreen backAction={goHome} hideSettings imageSource={<DevicePicture name="signal-booster" />}>
    <TextContent title={messages.heading} body={[messages.body]} a11yFocusOnTitle />
    <Actions>
      <Button message={messages.ok} onPress={goHome} hasNoMargin />
    </Actions>
  </InstallScreen>
);
