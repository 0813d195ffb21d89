/*
 * Holds the opening pages of the sensor set-up: the introduction, the privacy text and the power
 * check. Each page takes send from useJourney and reports NEXT when the user goes on; which page
 * follows is not decided here.
 */
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { NoLightHelp } from "@/parts/leak-sensor/no-light-help";
import { Page, useJourney, useStart } from "@/parts/leak-sensor/set-up-page";
import { SensorPicture } from "@/parts/leak-sensor/set-up-pictures";
import { startMessages as messages, powerUpHelpMessages, privacyMessages } from "./messages";

/**
 * Kept apart from InstallLeakSensor, so that it can be drawn without running useStart.
 */
export function Intro() {
  const send = useJourney();
  return (
    <Page
      picture={<SensorPicture />}
      title={messages.introTitle}
      body={[messages.introOne, messages.introTwo]}
      buttons={[{ text: messages.introStart, hint: a11yMessages.a11yContinue, onPress: () => send("NEXT") }]}
      hasWayBack
    />
  );
}

/** Where the set-up of a leak sensor begins. */
export function InstallLeakSensor() {
  // Runs in the parent, so it is called before Intro renders and calls useJourney.
  useStart(false);
  return <Intro />;
}

/**
 * Whatever is neither title nor accept becomes a paragraph. Object.values keeps the order in which
 * the messages are defined, so a message added to privacyMessages shows up on the page in its
 * place there.
 */
const { title, accept, ...paragraphs } = privacyMessages;

export function PrivacyPolicy() {
  const send = useJourney();
  return (
    <Page
      title={title}
      body={Object.values(paragraphs)}
      buttons={[{ text: accept, hint: a11yMessages.a11yContinue, onPress: () => send("NEXT") }]}
      hasWayBack
    />
  );
}

export function PowerUp() {
  const send = useJourney();
  // The second button only opens the help and sends no event, so the journey stays at this step
  // until the user confirms the amber light.
  const help = useModalVisible(false);
  return (
    <Page
      picture={<SensorPicture />}
      sign="ON_OFF"
      title={messages.powerTitle}
      body={[messages.powerOne]}
      buttons={[
        { text: messages.amber, onPress: () => send("NEXT") },
        { text: messages.noLight, onPress: help.open, isSecondary: true },
      ]}
      hasWayBack
    >
      <NoLightHelp messages={powerUpHelpMessages} isOpen={help.isVisible} close={help.close} />
    </Page>
  );
}
