import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { ButtonGradientOverlay } from "@/components/controls/button-gradient-overlay";
import { TextContent } from "@/components/hero/text-content";
import { OrderedList, type Step } from "@/components/list/ordered-list";
import { useBackControl } from "@/components/screen/back-handler";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { ContentScrollView } from "@/components/text/content-styles";
import { typeNames } from "@/nodes/profile";
import { useInstallLiveChat } from "@/parts/support/use-install-live-chat";
import { valves } from "@/state/install-trv/journey";
import { useSend } from "@/state/journeys/use-journey";
import type { MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";

interface HelpPageProps {
  /** Names the page for tests. */
  name: string;
  title: MessageDescriptor;
  description: MessageDescriptor;
  steps: readonly Step[];
  /** Other buttons than that for the chat. */
  children?: ReactNode;
  liveChat: MessageDescriptor;
}

/** What the user can try while a valve doesn't pair. Nobody has to find the help alone. */
export function HelpPage({ name, title, description, steps, children, liveChat }: HelpPageProps) {
  const send = useSend(valves);
  const { talk } = useInstallLiveChat(typeNames.TRV);
  const back = () => send("BACK");
  useBackControl(back);
  return (
    <Screen
      backAction={back}
      backIcon="CLOSE"
      hideSettings
      contentAlignment="stretch"
      qaName={`screen.install-trv.${name}`}
    >
      <Alert />
      <ContentScrollView contentContainerStyle={children ? styles.aboveTwo : styles.aboveOne}>
        <WidthContainer style={styles.text}>
          <TextContent title={title} body={[description]} a11yFocusOnTitle />
          <OrderedList items={steps} isLight />
        </WidthContainer>
      </ContentScrollView>
      <ButtonGradientOverlay>
        <WidthContainer style={styles.actions}>
          {children}
          <Button.Secondary message={liveChat} icon="TEXT" onPress={talk} hasNoMargin />
        </WidthContainer>
      </ButtonGradientOverlay>
    </Screen>
  );
}

const styles = StyleSheet.create({
  // What lies behind the buttons can be scrolled out.
  aboveOne: { paddingBottom: 140 },
  aboveTwo: { paddingBottom: 200 },
  text: { padding: size.ss8 },
  actions: { gap: size.ss5, padding: size.ss8, paddingTop: size.ss0 },
});
