import { useBackControl } from "@/components/screen/back-handler";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { ContentBox, Title } from "@/components/text/content-styles";
import { EVChargerNotificationsSettings } from "@/parts/ev-charger/notifications-settings";
import { settingsMessages as messages } from "./messages";

/** The last page of a charger's set-up. What lies behind it is over. */
export function EVNotificationsScreenWrapper() {
  useBackControl(() => undefined);
  return (
    <Screen
      hideSettings
      hideBackButton
      contentAlignment="stretch"
      qaName="screen.ev-notifications-onboarding"
    >
      <WidthContainer>
        <ContentBox>
          <Title role="heading">{messages.notificationsTitle}</Title>
        </ContentBox>
      </WidthContainer>
      <EVChargerNotificationsSettings isOnboarding />
    </Screen>
  );
}
