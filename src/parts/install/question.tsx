import { StyleSheet } from "react-native";
import type { MessageDescriptor } from "@/texts/messages";
import { TextBold2, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { InstallScreenWrapper } from "./install-screen-wrapper";
import type { PageText } from "./page-text";
import { PictureLayout } from "./picture-layout";
import { StepContent } from "./step-content";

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

/** A page that asks something. */
export function Question(props: QuestionProps) {
  const { question, content = [], buttons, hasHorizontalButtons = false, isDisabled = false } = props;
  // A single way on is no answer.
  const hasAnswers = buttons.length > 1;
  return (
    <InstallScreenWrapper back={props.back} overrideBackButton={props.overrideBackButton}>
      <PictureLayout contentStyle={hasAnswers && styles.page}>
        <StepContent
          title={question}
          buttons={buttons.map(({ message, isPrimary = false, ...answer }) => ({
            ...answer,
            text: message,
            isSecondary: !isPrimary,
            isDisabled,
          }))}
          answers={hasAnswers ? (hasHorizontalButtons ? "row" : "column") : undefined}
        >
          {content.map(({ message, bold }) => {
            const Paragraph = bold ? TextBold2 : TextRegular2;
            return (
              <Paragraph key={typeof message === "string" ? message : message.id} style={styles.paragraph}>
                {message}
              </Paragraph>
            );
          })}
        </StepContent>
      </PictureLayout>
    </InstallScreenWrapper>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: size.ss0 },
  paragraph: { color: theme.colors.evening },
});
