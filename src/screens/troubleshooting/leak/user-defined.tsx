/*
 * Asks for a free-text answer and ends the question with it. The text lives here until the user
 * finishes; then it joins the earlier chat items and leaves with the DONE transition. The button
 * and the keyboard's done key take the same path.
 */
import { useState } from "react";
import { Button } from "@/components/button/button";
import { FormPage } from "@/components/form/form-page";
import { useBackControl } from "@/components/screen/back-handler";
import { TextInput } from "@/components/text-input/text-input";
import type { Send } from "@/state/journeys/chart";
import type { JourneyState } from "@/state/journeys/run-chart";
import { type ChatList, getMetadataFromMachineState } from "@/state/troubleshooting/chat-items";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular3 } from "@/theme/text";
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
  // The device's own back control does the same as the button on the page.
  useBackControl(goBack);
  const item = getMetadataFromMachineState(current);
  const question = item?.text as MessageDescriptor | undefined;
  const finish = () => {
    // Spaces around the text are dropped, so "  Pool  " is sent as "Pool". Blank input becomes an
    // empty string, adds no made-up option and still finishes the question.
    const userDefined = text.trim();
    // In the chat it stands as the answer.
    const answered = userDefined ? { answers: [{ message: userDefined }], answer: 0 } : {};
    // The item is appended to a copy, which leaves the chat data passed in unchanged.
    send(transitions.DONE, { answers: [...data, { ...item, ...answered, userDefined }] });
  };
  return (
    <FormPage
      backAction={goBack}
      backIcon="CLOSE"
      actions={<Button message={messages.done} onPress={finish} />}
    >
      <TextRegular3>{question}</TextRegular3>
      <TextInput
        label={messages.yourAnswer}
        value={text}
        onChangeText={setText}
        autoFocus
        returnKeyType="done"
        onSubmitEditing={finish}
        qaName="leak.troubleshooting.description"
      />
    </FormPage>
  );
}
