/*
 * Offers the answers of the guided set-up as buttons with pictures. The two buttons with one
 * picture share Card, which adds the touch handling and the arrow, while the one with several
 * pictures lays out its own Touchable. The pictures get no label of their own, because the label
 * of the button carries the text. PICTURE_SIZE and styles may stand below the components, as they
 * are read only on rendering.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3, TextRegular1 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { type DrawingName, FittingDrawing } from "./guided-drawings";

// Answers that the user finds by looking at the radiator.

interface ButtonProps {
  message: MessageDescriptor;
  onPress: () => void;
  a11yHint?: SpokenText;
}

/**
 * With rightAligned, A11yImageButton swaps the text and the picture, while AdaptorImageComponent
 * keeps the text on top and only aligns it to the right.
 */
interface ImageButtonProps extends ButtonProps {
  image: DrawingName;
  /** The text stands on the right. */
  rightAligned?: boolean;
}

const Arrow = () => <Icon type="FORWARD" colour={theme.colors.slate} />;

/**
 * Uses message for the spoken label only; the caller has to show it among the children. The
 * children should take up the free width, as beside and above do with flex 1, or the arrow won't
 * sit at the right edge.
 */
const Card = ({ message, a11yHint, onPress, children }: ButtonProps & { children: ReactNode }) => (
  <Touchable a11y={{ label: message, hint: a11yHint, role: "button" }} onPress={onPress} style={styles.card}>
    {children}
    <Arrow />
  </Touchable>
);

/** The text stands beside the picture. */
export const A11yImageButton = ({ image, rightAligned = false, ...card }: ImageButtonProps) => (
  <Card {...card}>
    <View style={[styles.beside, rightAligned && styles.reversed]}>
      <TextMedium3 style={styles.text}>{card.message}</TextMedium3>
      <FittingDrawing name={image} size={PICTURE_SIZE} />
    </View>
  </Card>
);

/** The text stands above the picture. */
export const AdaptorImageComponent = ({ image, rightAligned = false, ...card }: ImageButtonProps) => (
  <Card {...card}>
    <View style={styles.above}>
      <TextMedium3 style={rightAligned && styles.right}>{card.message}</TextMedium3>
      <View style={styles.lowered}>
        <FittingDrawing name={image} size={PICTURE_SIZE} />
      </View>
    </View>
  </Card>
);

interface MultiImageButtonProps extends ButtonProps {
  /**
   * The name serves as the React key, so it may appear only once in a list. Captions are spoken
   * after the message, in the order of the list; a picture without one leaves undefined in the
   * label, so one caption on the first of two gives message, caption, undefined.
   */
  images: readonly { name: DrawingName; caption?: MessageDescriptor }[];
  qaName: string;
}

/** One kind of radiator valve, seen from two sides. */
export const A11yMultiImageButton = ({
  message,
  a11yHint,
  onPress,
  images,
  qaName,
}: MultiImageButtonProps) => (
  <Touchable
    a11y={{ label: [message, ...images.map(({ caption }) => caption)], hint: a11yHint, role: "button" }}
    qa={[qaName]}
    onPress={onPress}
    style={styles.row}
  >
    <View style={styles.head}>
      <TextMedium3 style={styles.grow}>{message}</TextMedium3>
      <Arrow />
    </View>
    <View style={styles.pictures}>
      {images.map(({ name, caption }) => (
        <View key={name} style={styles.half}>
          <FittingDrawing name={name} size={PICTURE_SIZE} />
          {caption && <TextRegular1>{caption}</TextRegular1>}
        </View>
      ))}
    </View>
  </Touchable>
);

/**
 * In the same unit as the layout, not in the grid units of the drawings.
 */
const PICTURE_SIZE = 110;

/**
 * In A11yImageButton, reversed has to follow beside, since the later style wins and it replaces
 * just the direction. The overflow of card is what cuts off the picture that lowered lets hang
 * over the edge. Two pictures of half fill the row in pictures, which doesn't wrap.
 */
const styles = StyleSheet.create({
  card: {
    minHeight: 60,
    flexDirection: "row",
    alignItems: "center",
    gap: size.ss4,
    marginBottom: size.ss5,
    paddingRight: size.ss5,
    borderWidth: 1,
    borderColor: theme.colors.graphite,
    borderRadius: size.br1,
    overflow: "hidden",
  },
  beside: { flex: 1, flexDirection: "row", gap: size.ss4, paddingLeft: size.ss6 },
  reversed: { flexDirection: "row-reverse" },
  grow: { flex: 1, minWidth: 0 },
  text: { flex: 1, minWidth: 0, paddingTop: size.ss5 },
  above: { flex: 1, minWidth: 0, paddingLeft: size.ss6, paddingTop: size.ss5 },
  right: { textAlign: "right" },
  // The card cuts its foot off, as if the pipe went on.
  lowered: { alignItems: "center", marginBottom: -size.ss4 },
  row: {
    minHeight: 100,
    paddingVertical: size.ss5,
    borderTopWidth: 1,
    borderTopColor: theme.colors.graphite,
    overflow: "hidden",
  },
  head: { flexDirection: "row", alignItems: "center" },
  pictures: { flexDirection: "row" },
  half: { width: "50%", alignItems: "center", gap: size.ss2 },
});
