/*
 * Leads through steps in a modal, one at a time. The place among the steps is the only state; the
 * step, the button's text and action and the marked dot are worked out from it at each draw. Going
 * forward and back changes the place, while finishing and closing are handed to the parent, which
 * owns the open flag.
 */
import { useState } from "react";
import { Image, type ImageSourcePropType, ScrollView, StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { Button } from "@/components/button/button";
import { IconWrapperTouchable } from "@/components/screen/header-button";
import { Icon } from "@/icons/icon";
import { messages } from "@/texts/general";
import type { MessageDescriptor } from "@/texts/messages";
import { css } from "@/theme/browser-styles";
import { TextMedium2Center, TextMedium5Center, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { Modal } from "./modal";

interface HeroStep {
  /**
   * Has to be unique among the steps. It keys the dots and also the scroll view, so each step gets
   * a fresh one that begins at its top.
   */
  key: string;
  title: MessageDescriptor | string;
  subTitle?: MessageDescriptor | string;
  description?: MessageDescriptor | string;
  image?: ImageSourcePropType;
}

interface ModalHeroProps {
  isOpen: boolean;
  steps: readonly HeroStep[];
  /** What the button of the last step says. */
  buttonText: MessageDescriptor | string;
  onPress: () => void;
  onClose: () => void;
}

/** Starts at the first step at each opening. */
function Steps({ steps, buttonText, onPress, onClose }: Omit<ModalHeroProps, "isOpen">) {
  const [place, setPlace] = useState(0);
  // Undefined when there are no steps, which is why the later reads check for it.
  const step = steps[place];
  // With three steps, places 0 and 1 lead on to the next, and place 2 has the final text and
  // action. With none, 0 >= -1 holds, so the final button shows at once.
  const isLast = place >= steps.length - 1;
  // Places count from 0, the spoken numbers from 1: the second of three steps gives count 2 and
  // total 3.
  const count = { ...a11yMessages.a11yCount, values: { count: place + 1, total: steps.length } };
  // The dots are labelled together as one image. Their key is passed on separately, as React wants
  // it outside a spread.
  const { key, ...dots } = getA11yQAProps({ label: count, role: "image" });
  return (
    <View style={styles.page}>
      <IconWrapperTouchable
        a11y={{ label: a11yMessages.a11yClose, role: "button" }}
        qa={["modal-hero", "button", "close"]}
        onPress={onClose}
      >
        <Icon type="CLOSE" />
      </IconWrapperTouchable>
      <ScrollView key={step?.key} contentContainerStyle={styles.content}>
        {step?.image && <Image source={step.image} resizeMode="contain" style={styles.picture} />}
        {step && <TextMedium5Center role="heading">{step.title}</TextMedium5Center>}
        {step?.subTitle && <TextMedium2Center>{step.subTitle}</TextMedium2Center>}
        {step?.description && <TextRegular3Center>{step.description}</TextRegular3Center>}
        {steps.length > 1 && (
          <View key={key} {...dots} style={styles.dots}>
            {steps.map((other) => (
              <View key={other.key} style={[styles.dot, other === step && styles.currentDot]} />
            ))}
          </View>
        )}
        <Button
          message={isLast ? buttonText : messages.next}
          onPress={isLast ? onPress : () => setPlace(place + 1)}
        />
        {place > 0 && (
          <Button.Flat message={a11yMessages.menuBackVoiceover} onPress={() => setPlace(place - 1)} />
        )}
      </ScrollView>
    </View>
  );
}

/** A page in front of the screen that leads through some steps. */
export const ModalHero = ({ isOpen, ...steps }: ModalHeroProps) => (
  <Modal visible={isOpen} onRequestClose={steps.onClose}>
    <Steps {...steps} />
  </Modal>
);

/**
 * Content that grows to the full height lets a short step stand in the middle, while a longer one
 * scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1, width: "100%", maxWidth: 688, alignSelf: "center", padding: size.ss2 },
  content: {
    flexGrow: 1,
    alignItems: "stretch",
    justifyContent: "center",
    gap: size.ss5,
    padding: size.ss8,
  },
  picture: css({ height: "30vh" }),
  dots: { flexDirection: "row", justifyContent: "center", gap: size.ss4, marginVertical: size.ss5 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: theme.colors.stone },
  currentDot: { backgroundColor: theme.colors.slate },
});
