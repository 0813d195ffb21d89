import { DevicePicture } from "@/parts/device-settings/device-picture";
import type { Send } from "@/state/journeys/chart";
import { defineMessages } from "@/texts/messages";
import { DefaultScreen } from "./default-screen";
import { InstallScreenWrapper } from "./install-screen-wrapper";

const messages = defineMessages({
  testTitle: { id: "install-siren.test.title", defaultMessage: "Test" },
  testContent: {
    id: "install-siren.test.content",
    defaultMessage: "Warning: Before testing, please climb down the ladder the output will be 100DB.",
  },
  testButton: { id: "install-siren.test.button", defaultMessage: "Test" },
  confirmTitle: { id: "install-siren.test-confirm.title", defaultMessage: "Test" },
  confirmContent: {
    id: "install-siren.test-confirm.content",
    defaultMessage: "Warning: Before testing, please climb down the ladder the output will be 100DB.",
  },
  confirmButton1: { id: "install-siren.test.button1", defaultMessage: "Test worked, stop alarm" },
  confirmButton2: { id: "install-siren.test.button2", defaultMessage: "Test again" },
  confirmButton3: { id: "install-siren.test.button3", defaultMessage: "I didn't hear anything" },
});

interface TestProps {
  send: Send;
}

const picture = <DevicePicture name="siren" size={200} />;

/** Lets a new siren make itself heard. */
export const Test = ({ send }: TestProps) => (
  <DefaultScreen
    image={picture}
    title={messages.testTitle}
    content={[messages.testContent]}
    buttons={[{ text: messages.testButton, onPress: () => send("NEXT") }]}
  />
);

/** Asks how that went. */
export const TestConfirm = ({ send }: TestProps) => (
  <InstallScreenWrapper back={() => send("BACK")} overrideBackButton>
    <DefaultScreen
      image={picture}
      title={messages.confirmTitle}
      content={[messages.confirmContent]}
      buttons={[
        { text: messages.confirmButton1, onPress: () => send("NEXT") },
        { text: messages.confirmButton2, onPress: () => send("BACK"), isSecondary: true },
        { text: messages.confirmButton3, onPress: () => undefined, isSecondary: true },
      ]}
    />
  </InstallScreenWrapper>
);
