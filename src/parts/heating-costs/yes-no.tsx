import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import type { ButtonProps } from "@/components/button/base-button";
import { Button } from "@/components/button/button";
import type { MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";

interface Answer extends Partial<ButtonProps> {
  /** What a screen reader calls it. */
  name: MessageDescriptor;
}

interface YesNoProps {
  yes: Answer;
  no: Answer;
  onAnswer: (isYes: boolean) => void;
}

/** Takes one answer. From then on it shows which one it was. */
export function YesNo({ yes, no, onAnswer }: YesNoProps) {
  const [given, setGiven] = useState<boolean>();
  const isOpen = given === undefined;
  const draw = (isYes: boolean, { name, ...look }: Answer) => {
    const isChosen = given === isYes;
    const Member = isChosen ? Button : Button.Secondary;
    const give = () => {
      setGiven(isYes);
      onAnswer(isYes);
    };
    return (
      <Member
        {...look}
        a11yMessage={[name, isChosen && a11yMessages.a11ySelected]}
        onPress={isOpen ? give : undefined}
        isDisabled={!isOpen && !isChosen}
        fluidWidth
        hasNoMargin
      />
    );
  };
  return (
    <View style={styles.answers}>
      {draw(true, yes)}
      {draw(false, no)}
    </View>
  );
}

const styles = StyleSheet.create({ answers: { width: "100%", flexDirection: "row", gap: size.ss6 } });
