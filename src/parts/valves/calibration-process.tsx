/*
 * Shows a drawing of the pin, an optional title and four paragraphs about calibration, all of it
 * fixed text.
 */
import { StyleSheet, View } from "react-native";
import { TextMedium5, TextRegular4 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { calibrationProcessMessages as messages } from "./messages";
import { PinDrawing } from "./pin-drawing";

/**
 * Shown in this order. The ids serve as React keys, so no message may appear twice.
 */
const paragraphs = [messages.paragraph1, messages.paragraph2, messages.paragraph3, messages.paragraph4];

interface CalibrationProcessProps {
  /** For a page whose header has no title. */
  hasTitle?: boolean;
}

/** Explains what a valve learns, and what happens meanwhile. */
export const CalibrationProcess = ({ hasTitle = false }: CalibrationProcessProps) => (
  <>
    <View style={styles.picture}>
      <PinDrawing label={messages.picture} size={180} />
    </View>
    {hasTitle && (
      <TextMedium5 role="heading" aria-level={1}>
        {messages.title}
      </TextMedium5>
    )}
    {paragraphs.map((text) => (
      <TextRegular4 key={text.id}>{text}</TextRegular4>
    ))}
  </>
);

/**
 * The drawing has size 180, so the minimum height of 200 leaves some room around it.
 */
const styles = StyleSheet.create({
  picture: {
    minHeight: 200,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: size.br2,
    backgroundColor: theme.colors.chalk,
  },
});
