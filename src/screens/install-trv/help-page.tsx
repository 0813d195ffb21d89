import { OrderedList, type Step } from "@/components/list/ordered-list";
import { typeNames } from "@/nodes/profile";
import type { StepButton } from "@/parts/install/step-buttons";
import { StepPage } from "@/parts/install/step-page";
import { useInstallLiveChat } from "@/parts/support/use-install-live-chat";
import { valves } from "@/state/install-trv/journey";
import { useSend } from "@/state/journeys/use-journey";
import type { MessageDescriptor } from "@/texts/messages";

interface HelpPageProps {
  /** Names the page for tests. */
  name: string;
  title: MessageDescriptor;
  description: MessageDescriptor;
  steps: readonly Step[];
  /** Besides that for the chat. */
  buttons?: readonly StepButton[];
  liveChat: MessageDescriptor;
}

/** What the user can try while a valve doesn't pair. Nobody has to find the help alone. */
export function HelpPage({ name, title, description, steps, buttons = [], liveChat }: HelpPageProps) {
  const send = useSend(valves);
  const { talk } = useInstallLiveChat(typeNames.TRV);
  return (
    <StepPage
      title={title}
      body={[description]}
      buttons={[...buttons, { text: liveChat, icon: "TEXT", onPress: talk, isSecondary: true }]}
      backAction={() => send("BACK")}
      isCancel
      qaName={`screen.install-trv.${name}`}
    >
      <OrderedList items={steps} isLight />
    </StepPage>
  );
}
