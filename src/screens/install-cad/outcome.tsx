import { StyleSheet } from "react-native";
import { TextContent } from "@/components/hero/text-content";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { WidthContainer } from "@/components/screen/width-container";
import { StatusCircle } from "@/components/status-circle/status-circle";
import { ContentScrollView } from "@/components/text/content-styles";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { StatusWrapper } from "@/parts/install/page-styles";
import { StatusScreen } from "@/parts/install/status-screen";
import type { MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";
import { errorMessages as errors, outcomeMessages as messages } from "./messages";
import { HelpModal } from "./modals";
import { Page, PageButtons, useJourney } from "./page";
import { FailurePicture, HomeWifiPicture } from "./pictures";

interface FailureProps {
  title: MessageDescriptor;
  body: MessageDescriptor;
  /** Leads back to the password. */
  retry: MessageDescriptor;
}

function Failure({ title, body, retry }: FailureProps) {
  const send = useJourney();
  return (
    <Page hasWayBack>
      <ContentScrollView>
        <WidthContainer style={styles.content}>
          <StatusWrapper>
            <StatusCircle type="ERROR" />
          </StatusWrapper>
          <TextContent title={title} body={[body]} a11yFocusOnTitle />
          <PageButtons
            buttons={[
              { message: retry, onPress: () => send("RETRY_PASSWORD") },
              { message: errors.changeNetwork, onPress: () => send("NEXT"), isSecondary: true },
            ]}
          />
        </WidthContainer>
      </ContentScrollView>
    </Page>
  );
}

export const IncorrectPassword = () => (
  <Failure title={errors.incorrectPassword} body={errors.incorrectPasswordBody} retry={errors.reEnter} />
);
export const UnexpectedError = () => (
  <Failure title={errors.somethingWentWrong} body={errors.tryAgainBody} retry={errors.tryAgain} />
);

export const ConnectComplete = () => (
  <Page>
    <StatusScreen
      status="SUCCESS"
      image={<HomeWifiPicture />}
      title={messages.completeTitle}
      content={[messages.completeBody]}
      buttons={[{ text: messages.exit, onPress: () => void corvelNavigate.popToRoot(), isSecondary: true }]}
    />
  </Page>
);

export function SyncUnsuccessful() {
  const send = useJourney();
  const help = useModalVisible(false);
  return (
    <Page>
      <StatusScreen
        status="ERROR"
        image={<FailurePicture />}
        title={messages.syncTitle}
        content={[messages.syncBody]}
        buttons={[
          { text: messages.tryAgain, onPress: () => send("RESTART") },
          { text: messages.syncHelp, onPress: help.open, isSecondary: true },
        ]}
      />
      <HelpModal isVisible={help.isVisible} onClose={help.close} />
    </Page>
  );
}

/** Only the support can take a bridge from somebody else. */
export function AlreadyRegistered() {
  const help = useModalVisible(false);
  return (
    <Page>
      <StatusScreen
        status="ERROR"
        image={<FailurePicture />}
        title={messages.takenTitle}
        content={[messages.takenBody]}
        buttons={[{ text: messages.takenHelp, onPress: help.open, isSecondary: true }]}
      />
      <HelpModal isVisible={help.isVisible} onClose={help.close} />
    </Page>
  );
}

const styles = StyleSheet.create({ content: { padding: size.ss8 } });
