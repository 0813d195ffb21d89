/*
 * Draws steps in a scrolling column, each numbered by its position in the array, so moving an item
 * renumbers it. Within a step the picture comes first, then the number beside title and subtitle,
 * then the custom content. The step's own fields decide how its subtitle is drawn and whether its
 * number gets a spoken label. No state is held here.
 */
import type { ComponentType, ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { TextWithLink } from "@/components/text/formatted-text";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { isIntlDescriptor, TextMedium3, TextMedium3Center, TextMedium4, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

type Content = string | MessageDescriptor;

export interface Step {
  title?: Content;
  /** A text, or pieces of one. */
  subtitle?: Content | ReactNode;
  /** What a subtitle with a link does. */
  subtitleA11yHint?: Content;
  /** Makes the subtitle pressable. Its words between two "**" are underlined. */
  linkAction?: () => void;
  isButton?: boolean;
  /** Spoken before the number. */
  a11yIndexPrefix?: MessageDescriptor;
  /** Drawn under the step's texts. */
  CustomContent?: ComponentType;
  /** Drawn above the step. */
  picture?: ReactNode;
}

function Subtitle({ subtitle, linkAction, subtitleA11yHint, isButton }: Step) {
  if (!subtitle) return null;
  // Asks for a function rather than for any value, so an action of another type leaves plain text
  // instead of a link that would fail when pressed.
  if (typeof linkAction !== "function") return <TextRegular2>{subtitle}</TextRegular2>;
  // A descriptor goes through as it is, while anything else is made a string and wrapped as a
  // default message, so a subtitle with an action has to be text.
  return (
    <TextWithLink
      message={isIntlDescriptor(subtitle) ? subtitle : { id: "", defaultMessage: String(subtitle) }}
      a11yHint={subtitleA11yHint}
      onPress={linkAction}
      isButton={isButton}
      baseText={TextMedium3}
    />
  );
}

function Index({
  number,
  prefix,
  isLight,
}: {
  number: string;
  prefix?: MessageDescriptor;
  isLight: boolean;
}) {
  // The prefix "Step" and the number "1" give the label "Step 1"; without a prefix no label is
  // asked for. The key is taken out because React wants keys passed directly, not in a spread
  // object.
  const { key, ...a11y } = getA11yQAProps(
    // A mere text would be read as it stands.
    prefix && { label: `${formatMessage(prefix)} ${number}`, role: "image" },
  );
  return (
    <View style={[styles.index, isLight && styles.lightIndex]}>
      <TextMedium3Center
        key={key}
        {...a11y}
        allowResize={false}
        style={[styles.number, isLight && styles.lightNumber]}
      >
        {number}
      </TextMedium3Center>
    </View>
  );
}

interface OrderedListProps {
  items: readonly Step[];
  isLight?: boolean;
  qaName?: string;
}

/** Numbered steps. */
export const OrderedList = ({ items, isLight = false, qaName = "" }: OrderedListProps) => (
  <ScrollView {...getA11yQAProps(qaName)} contentContainerStyle={styles.list}>
    {items.map((step, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a step is known by its number
      <View key={`${qaName}-${place}`}>
        {step.picture}
        <View>
          <Index number={String(place + 1)} prefix={step.a11yIndexPrefix} isLight={isLight} />
          <View style={styles.texts}>
            {step.title && (
              <TextMedium4 style={step.subtitle ? styles.title : undefined}>{step.title}</TextMedium4>
            )}
            <Subtitle {...step} />
          </View>
          {step.CustomContent && (
            <View style={styles.custom}>
              <step.CustomContent />
            </View>
          )}
        </View>
      </View>
    ))}
  </ScrollView>
);

/**
 * The number is positioned absolutely and takes no room, so the texts keep a left padding for it
 * and a minimum height equal to its own. A step with one short line is thus still as high as its
 * circle.
 */
const styles = StyleSheet.create({
  list: { gap: size.ss7 },
  index: {
    position: "absolute",
    top: 0,
    left: 0,
    width: size.ss9,
    height: size.ss9,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderColor: theme.colors.midnight,
    borderRadius: 18,
    backgroundColor: theme.colors.midnight,
  },
  lightIndex: { borderColor: theme.colors.sapphire, backgroundColor: theme.colors.white },
  number: { lineHeight: size.ss9, color: theme.colors.white },
  lightNumber: { color: theme.colors.sapphire },
  texts: { minHeight: size.ss9, justifyContent: "center", paddingLeft: size.ss10 },
  title: { marginBottom: size.ss3 },
  custom: { paddingTop: size.ss4, paddingLeft: size.ss10 },
});
