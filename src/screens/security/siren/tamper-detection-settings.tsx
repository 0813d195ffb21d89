import { useState } from "react";
import { ActionSheet } from "@/components/action-sheet/action-sheet";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { VerticalScreen } from "@/components/pages/vertical-screen";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { Container, Content } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { createDeviceStateSelector } from "@/state/devices/selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { TextRegular3 } from "@/theme/text";
import { tamperMessages as messages } from "./messages";
import { useSirenChange } from "./use-siren-change";

/** As long as the siren leaves its alarm off. */
const PAUSE = { minutes: 15 };
const getTamperDetectionState = createDeviceStateSelector("tamperDetectionState", "");

/** Lets the user take a siren off its backplate in peace. */
export function TamperDetectionSettings({ id }: { id: string }) {
  const isPaused = useStored(getTamperDetectionState, { id }) === "TAMPER_DETECTION_SNOOZED";
  const { change, isSaving } = useSirenChange(id);
  const [isAsking, setIsAsking] = useState(false);
  const pause = () => {
    setIsAsking(false);
    change({ suppressTamperAlarm: true });
  };
  return (
    <Container>
      <Header title={messages.title} headingLevel={2} hideSettings a11yFocusOnTitle />
      <Content contentAlignment="center">
        <ResponsiveContainer before={<Alert />}>
          <VerticalScreen
            top={
              <TextRegular3>
                {formatMessage(isPaused ? messages.paused : messages.content, PAUSE)}
              </TextRegular3>
            }
            bottom={
              <Button
                message={messages.button}
                isLoading={isSaving}
                isDisabled={isPaused}
                onPress={() => setIsAsking(true)}
              />
            }
          />
        </ResponsiveContainer>
      </Content>
      <ActionSheet
        isModalVisible={isAsking}
        title={messages.actionSheetTitle}
        content={[formatMessage(messages.actionSheetContent, PAUSE)]}
        buttons={[{ title: formatMessage(messages.actionSheetDisableButton, PAUSE), action: pause }]}
        onClose={() => setIsAsking(false)}
      />
    </Container>
  );
}
