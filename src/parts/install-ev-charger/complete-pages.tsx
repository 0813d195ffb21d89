import { corvelNavigate } from "@/navigation/corvel-navigate";
import { StepPage } from "@/parts/install/step-page";
import type { MessageDescriptor } from "@/texts/messages";
import picture from "./img-hero-generic-charger-complete.svg";
import { endMessages as messages } from "./messages";
import { getQAName } from "./page-pieces";

interface CompletePageProps {
  title: MessageDescriptor;
  body: MessageDescriptor;
  button: MessageDescriptor;
  onPress: () => void;
  qaName: string;
}

/** Says that the charger is there. There is no way back. */
export const CompletePage = ({ title, body, button, onPress, qaName }: CompletePageProps) => (
  <StepPage
    picture={picture}
    status="SUCCESS"
    title={title}
    body={[body]}
    buttons={[
      {
        text: button,
        onPress,
        label: [button, messages.doneA11yLabel],
        hint: messages.doneA11yHint,
        qaName: getQAName(qaName),
      },
    ]}
  />
);

/** For a set-up that ends with the charger itself. */
export const SetupComplete = () => (
  <CompletePage
    title={messages.setupCompleteTitle}
    body={messages.setupCompleteBody}
    button={messages.finish}
    onPress={() => void corvelNavigate.popToRoot()}
    qaName="setup-complete.finish"
  />
);
