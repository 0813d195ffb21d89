import { useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { useBackControl } from "@/components/screen/back-handler";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { CallUsModal } from "@/parts/support/call-us-modal";
import { Answer, Answers, TextQuestion } from "@/parts/support/chat";
import type { Send } from "@/state/journeys/chart";
import { useStored } from "@/state/use-stored";
import { getUserFirstName } from "@/state/user/selectors";
import { formatMessage } from "@/texts/format-message";
import { size } from "@/theme/theme";
import { troubleshootingMessages as messages } from "./messages";

/** Two questions about a hub without lights: they lead on, or to somebody who can help. */
export function TroubleshootingScreen({ send }: { send: Send }) {
  const name = useStored(getUserFirstName);
  const page = useRef<ScrollView>(null);
  const [isSwitchedOff, setIsSwitchedOff] = useState(false);
  const call = useModalVisible(false);
  const [yes, no] = [formatMessage(messages.yes), formatMessage(messages.no)];
  const close = () => send("CLOSE");
  useBackControl(close);
  return (
    <Container>
      <Header
        title={messages.title}
        backAction={close}
        backIcon="CLOSE"
        transparent
        hideSettings
        a11yFocusOnTitle
      />
      <ScrollView
        ref={page}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        onContentSizeChange={() => isSwitchedOff && page.current?.scrollToEnd()}
      >
        <TextQuestion text={formatMessage(messages.balloon1, { name })} />
        <TextQuestion text={formatMessage(messages.balloon2)} />
        <Answers>
          <Answer text={yes} disabled={isSwitchedOff} onPress={call.open} />
          <Answer
            text={no}
            disabled={isSwitchedOff}
            selected={isSwitchedOff}
            onPress={() => setIsSwitchedOff(true)}
          />
        </Answers>
        <View aria-live="polite">
          {isSwitchedOff && (
            <>
              <TextQuestion text={formatMessage(messages.balloon3)} />
              <TextQuestion text={formatMessage(messages.balloon4)} />
              <Answers>
                <Answer text={yes} onPress={() => send("GREEN_LIGHT")} />
                <Answer text={no} onPress={call.open} />
              </Answers>
            </>
          )}
        </View>
      </ScrollView>
      <CallUsModal isModalVisible={call.isVisible} close={call.close} />
    </Container>
  );
}

const styles = StyleSheet.create({ content: { padding: size.ss8 } });
