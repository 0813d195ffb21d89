import { Button } from "@/components/button/button";
import { TextContent } from "@/components/hero/text-content";
import { ContentScrollView } from "@/components/text/content-styles";
import { InstallScreen } from "@/parts/install/install-screen";
import { getDeviceImage } from "./market-picture";
import { messages } from "./messages";

interface GetStartedProps {
  /** Leaves the set-up. */
  navigateToInstallDevices: () => void;
  progressInstallStage: () => void;
  countryCode?: string;
}

export const GetStarted = ({
  navigateToInstallDevices,
  progressInstallStage,
  countryCode,
}: GetStartedProps) => (
  <InstallScreen
    backAction={navigateToInstallDevices}
    isCancel
    hideSettings
    imageSource={getDeviceImage(countryCode)}
    resizeMode="contain"
  >
    <ContentScrollView>
      <TextContent
        title={messages.titleGetStarted}
        body={[messages.contentGetStartedOne, messages.contentGetStartedTwo]}
      />
      <Button message={messages.buttonStart} onPress={progressInstallStage} hasNoMargin />
    </ContentScrollView>
  </InstallScreen>
);
