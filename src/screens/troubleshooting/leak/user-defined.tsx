import { useState } from "react";
import { StyleSheet } from "react-native";
import { Button } from "@/components/button/button";
import { KeyboardAwareScreen } from "@/components/pages/keyboard-aware-screen";
import { useBackControl } from "@/components/screen/back-handler";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { TextInput } from "@/components/text-input/text-input";
import type { Send } from "@/state/journeys/chart";
import type { JourneyState } from "@/state/journeys/run-chart";
import { type ChatList, getMetadataFromMachineState } from "@/state/troubleshooting/chat-items";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { transitions } from "./constants";
import { messages } from "./messages";

interface UserDefinedProps {
  current: JourneyState;
  send: Send;
  data: ChatList;
  goBack: () => void;
}

/** Lets the user say in own words what was using water. */
export function UserDefined({ current, send, data, goBack }: UserDefinedProps) {
  const [text, setText] = useState("");
  useBackControl(goBack);
  const item = getMetadataFromMachineState(current);
  const question = item?.text as MessageDescriptor | undefined;
  const finish = () => {
    const userDefined = text.trim();
    // In the chat it stands as the answer.
    const answered = userDefined ? { answers: [{ message: userDefined }], answer: 0 } : {};
    send(transitions.DONE, { answers: [...data, { ...item, ...answered, userDefined }] });
  };
  return (
    <Screen backAction={goBack} backIcon="CLOSE" hideSettings contentAlignment="stretch">
      <KeyboardAwareScreen>
        <WidthContainer style={styles.page}>
          <TextRegular3>{question}</TextRegular3>
          <TextInput
            value={text}
            onChangeText={setText}
            a11yMessage={question}
            autoFocus
            returnKeyType="done"
            onSubmitEditing={finish}
            qaName="leak.troubleshooting.description"
          />
          <Button message={messages.done} onPress={finish} hasNoMargin />
        </WidthContainer>
      </KeyboardAwareScreen>
    </Screen>
  );
}

const styles = StyleSheet.create({ page: { gap: size.ss6, padding: size.ss8 } });
