import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Touchable } from "@/components/accessibility/touchable";
import { BodyText, BoldBodyText, Title } from "@/components/text/content-styles";
import { TextWithBold } from "@/components/text/text-with-bold";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";
import { styledText } from "@/theme/styled";
import { TextMedium2, TextMedium4 } from "@/theme/text";
import { size } from "@/theme/theme";
import { DefaultScreen } from "./default-screen";
import { Tip, TipContainer } from "./page-styles";
import type { PageText } from "./page-text";
import { MainImage, type SetUpPicture } from "./picture";

const messages = defineMessages({
  readMore: { id: "installation.read-more", defaultMessage: "Read more" },
  readLess: { id: "installation.read-less", defaultMessage: "Read less" },
});

/** Of several tips only the first one shows at first. */
function Tips({ tips }: { tips: readonly MessageDescriptor[] }) {
  const [isOpen, setIsOpen] = useState(tips.length === 1);
  const label = isOpen ? messages.readLess : messages.readMore;
  return (
    <TipContainer style={styles.tips}>
      {(isOpen ? tips : tips.slice(0, 1)).map((tip) => (
        <Tip key={tip.id}>{tip}</Tip>
      ))}
      <Touchable
        a11y={{ label, role: "button", accessibilityState: { expanded: isOpen } }}
        onPress={() => setIsOpen(!isOpen)}
        style={styles.toggle}
      >
        <TextMedium2>{label}</TextMedium2>
      </Touchable>
    </TipContainer>
  );
}

export interface GuideSection {
  title: PageText;
  image?: SetUpPicture;
  /** A paragraph each. Words between two "**" are bold. */
  description?: readonly MessageDescriptor[];
  tip?: readonly MessageDescriptor[];
}

interface SectionListScreenProps {
  content: readonly GuideSection[];
  done?: () => void;
  buttonText?: PageText;
  beforeButtonContent?: ReactNode;
}

/** A guide, step by step on one page. */
export const SectionListScreen = (props: SectionListScreenProps) => {
  const { content, done, buttonText, beforeButtonContent } = props;
  return (
    <DefaultScreen buttons={buttonText && done ? [{ text: buttonText, onPress: done }] : []}>
      {content.map(({ title, image, description = [], tip = [] }, place) => {
        // What the guide begins with heads the page, unless it is a step already.
        const Heading = place === 0 && !image ? Title : StepTitle;
        return (
          <View key={typeof title === "string" ? title : title.id} style={styles.section}>
            {image !== undefined && (
              <View style={styles.picture}>
                <MainImage source={image} height={PICTURE} />
              </View>
            )}
            <View style={styles.text}>
              <Heading role="heading">{title}</Heading>
              {description.map((message) => (
                <TextWithBold
                  key={message.id}
                  message={message}
                  baseText={BodyText}
                  activeText={BoldBodyText}
                />
              ))}
              {tip.length > 0 && <Tips tips={tip} />}
            </View>
          </View>
        );
      })}
      {beforeButtonContent}
    </DefaultScreen>
  );
};

const PICTURE = 180;

const styles = StyleSheet.create({
  // The text stands under its picture, and beside it on a wide page.
  section: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: size.ss8,
    marginBottom: size.ss4,
  },
  picture: { flexGrow: 1, flexBasis: 200 },
  text: { flexGrow: 2, flexShrink: 1, flexBasis: 320 },
  title: { marginBottom: size.ss4 },
  tips: { flexDirection: "column", alignItems: "flex-start" },
  toggle: { minHeight: size.ss9, justifyContent: "center" },
});

const StepTitle = styledText(TextMedium4, styles.title);
