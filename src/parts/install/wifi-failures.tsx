import { BodyText } from "@/components/text/content-styles";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";
import { routerPicture } from "./connection-pictures";
import type { PageText } from "./page-text";
import { StepPage } from "./step-page";

const connectionMessages = defineMessages({
  subtitle: { id: "install.wifi-connection-failed.subtitle", defaultMessage: "Wi-Fi connection failed" },
  content: {
    id: "install.wifi-connection-failed.content",
    defaultMessage: "Check that your router is on and not too far away, then try again.",
  },
  buttonTryAgain: { id: "install.wifi-connection-failed.button-try-again", defaultMessage: "Try Again" },
});

const passwordMessages = defineMessages({
  title: { id: "install.wifi-incorrect-password.title", defaultMessage: "Incorrect password" },
  content: {
    id: "install.wifi-incorrect-password.content",
    defaultMessage: "Please try re-entering your password or choose a different network.",
  },
  buttonReenterPassword: {
    id: "install.wifi-incorrect-password.button-reenter-password",
    defaultMessage: "Re-enter password",
  },
});

/** Names a device to the support. The user can copy it. */
export const UUID = ({ uuidMessage }: { uuidMessage?: PageText }) =>
  uuidMessage && <BodyText selectable>{uuidMessage}</BodyText>;

interface WifiFailureProps {
  backAction?: () => void;
  /** The name of the network that the device was to join. */
  networkID: string;
  /** Names the device. */
  uuidMessage?: PageText;
}

interface FailurePageProps extends WifiFailureProps {
  title: MessageDescriptor;
  body: readonly MessageDescriptor[];
  button: MessageDescriptor;
  onPress: () => void;
}

const FailurePage = ({ networkID, uuidMessage, button, onPress, ...page }: FailurePageProps) => (
  <StepPage
    {...page}
    picture={routerPicture}
    status="ERROR"
    subtitle={networkID}
    buttons={[{ text: button, onPress }]}
    isCancel
    isReadOut
    alsoRead={[uuidMessage]}
  >
    <UUID uuidMessage={uuidMessage} />
  </StepPage>
);

interface WifiConnectionFailedProps extends WifiFailureProps {
  title?: MessageDescriptor;
  body?: readonly MessageDescriptor[];
  onTryAgain: () => void;
}

/** A new device couldn't join the home's network. */
export const WifiConnectionFailed = (props: WifiConnectionFailedProps) => {
  const { title = connectionMessages.subtitle, body = [connectionMessages.content], onTryAgain } = props;
  const { backAction, networkID, uuidMessage } = props;
  return (
    <FailurePage
      {...{ backAction, networkID, uuidMessage, title, body }}
      button={connectionMessages.buttonTryAgain}
      onPress={onTryAgain}
    />
  );
};

/** The network has refused the password that was typed in. */
export const WifiIncorrectPassword = (props: WifiFailureProps & { onReenterPassword: () => void }) => {
  const { onReenterPassword, ...failure } = props;
  return (
    <FailurePage
      {...failure}
      title={passwordMessages.title}
      body={[passwordMessages.content]}
      button={passwordMessages.buttonReenterPassword}
      onPress={onReenterPassword}
    />
  );
};
