import { ScrollView, StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { MAX_WIDTH } from "@/components/screen/width-container";
import { windowSize } from "@/phone/window";
import type { MessageDescriptor } from "@/texts/messages";
import { TextBold2, TextMedium5, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { InstallScreenWrapper } from "./install-screen-wrapper";
import type { PageText } from "./page-text";

interface Answer {
  /** Tells those apart whose texts aren't the app's own. */
  id?: string;
  message: PageText;
  onPress: () => void;
  isPrimary?: boolean;
}

interface QuestionProps {
  question: MessageDescriptor;
  content?: readonly { message: PageText; bold?: boolean }[];
  buttons: readonly Answer[];
  hasHorizontalButtons?: boolean;
  /** While an answer is worked on. */
  isDisabled?: boolean;
  back?: () => void;
  overrideBackButton?: boolean;
}

const TOP = Math.floor(windowSize.get().height / 4);

/** A page that asks something. */
export function Question(props: QuestionProps) {
  const { question, content = [], buttons, hasHorizontalButtons = false, isDisabled = false } = props;
  return (
    <InstallScreenWrapper back={props.back} overrideBackButton={props.overrideBackButton}>
      <ScrollView style={styles.page} contentContainerStyle={styles.body}>
        <TextMedium5 role="heading" style={styles.question}>
          {question}
        </TextMedium5>
        {content.map(({ message, bold }) => {
          const Paragraph = bold ? TextBold2 : TextRegular2;
          return (
            <Paragraph key={typeof message === "string" ? message : message.id} style={styles.paragraph}>
              {message}
            </Paragraph>
          );
        })}
        <View style={[styles.answers, hasHorizontalButtons && styles.row]}>
          {buttons.map(({ message, id, onPress, isPrimary }) => {
            const Member = isPrimary ? Button : Button.Secondary;
            return (
              <Member
                key={id ?? (typeof message === "string" ? message : message.id)}
                message={message}
                onPress={onPress}
                isDisabled={isDisabled}
                isXtraSmall
                hasNoMargin
              />
            );
          })}
        </View>
      </ScrollView>
    </InstallScreenWrapper>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: "stretch" },
  body: {
    alignSelf: "center",
    width: "100%",
    maxWidth: MAX_WIDTH,
    paddingHorizontal: size.ss8,
    paddingBottom: size.ss8,
    marginTop: TOP,
  },
  question: { marginBottom: size.ss5 },
  paragraph: { color: theme.colors.evening },
  answers: { marginTop: size.ss8, alignItems: "flex-end", gap: size.ss5 },
  row: { flexDirection: "row", justifyContent: "flex-end", flexWrap: "wrap" },
});
