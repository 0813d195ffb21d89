import type { ReactElement, ReactNode } from "react";
import { Button } from "@/components/button/button";
import { TextContent } from "@/components/hero/text-content";
import { ContentScrollView } from "@/components/text/content-styles";
import { InstallScreen } from "./install-screen";
import { Actions } from "./page-styles";
import { thermostatMessages as messages } from "./thermostat-messages";

interface ThermostatCompleteProps {
  picture: ReactElement;
  onFinish: () => void;
  /** Stands under the button that ends the set-up. */
  children?: ReactNode;
}

/** Tells that a new thermostat is ready. */
export const ThermostatComplete = ({ picture, onFinish, children }: ThermostatCompleteProps) => (
  <InstallScreen hideBackButton hideSettings imageSource={picture}>
    <ContentScrollView>
      <TextContent title={messages.completeTitle} body={[messages.completeText]} a11yFocusOnTitle />
    </ContentScrollView>
    <Actions>
      <Button message={messages.completeButton} onPress={onFinish} hasNoMargin />
      {children}
    </Actions>
  </InstallScreen>
);
