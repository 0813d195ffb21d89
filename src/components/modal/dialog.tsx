/*
 * Draws a card centred in a modal and offers the parts that go into it as properties of one
 * component. The dialog keeps no open state: closing is only asked for through the dismiss
 * callback, and the parent has to change the open flag. Picture and gradient belong to the card,
 * while the children scroll over them. The parts don't know the dialog they stand in, so a close
 * button needs its own press handler.
 */
import type { ReactNode } from "react";
import { Image, type ImageSourcePropType, ScrollView, StyleSheet, View, type ViewStyle } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Touchable } from "@/components/accessibility/touchable";
import { Button } from "@/components/button/button";
import { Icon } from "@/icons/icon";
import { TextMedium2, TextMedium5, type TextProps, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { Modal } from "./modal";
import { NO_SURFACE, useSurfaceTap } from "./use-surface-tap";

interface Point {
  x: number;
  y: number;
}

interface Gradient {
  /** From 0 to 1, from the upper left corner. */
  start?: Point;
  end?: Point;
  colors: readonly string[];
}

interface DialogProps {
  isModalOpen: boolean;
  /** The user wants it closed. */
  onDismiss?: () => void;
  /** Lets a tap beside the dialog close it. */
  allowCloseByOverlayTap?: boolean;
  /** A picture at the top, which fades out behind the texts. */
  backgroundImage?: ImageSourcePropType;
  backgroundImageUri?: string;
  backgroundGradient?: Gradient;
  children?: ReactNode;
}

const UPPER_EDGE = { x: 0.5, y: 0 };
const LOWER_EDGE = { x: 0.5, y: 1 };

function gradientStyle({ start = UPPER_EDGE, end = LOWER_EDGE, colors }: Gradient): ViewStyle {
  // CSS counts degrees clockwise from upwards, while y grows downwards here, hence start.y -
  // end.y. The default edges give atan2(0, -1), which is 180 degrees, from top to bottom; (0, 0)
  // to (1, 1) gives 135. Only the direction is kept, not where the points lie.
  const degrees = (Math.atan2(end.x - start.x, start.y - end.y) * 180) / Math.PI;
  return { backgroundImage: `linear-gradient(${Math.round(degrees)}deg, ${colors.join(", ")})` };
}

function Dialog(props: DialogProps) {
  const { isModalOpen, onDismiss, allowCloseByOverlayTap = false, backgroundImageUri, children } = props;
  // The default applies only when no image source is given, so a source wins over an address, and
  // an empty address draws no picture.
  const { backgroundImage = backgroundImageUri ? { uri: backgroundImageUri } : undefined } = props;
  // Unless such taps are allowed the hook gets no handler, though the modal's own close request
  // still has the callback.
  const surface = useSurfaceTap(allowCloseByOverlayTap ? onDismiss : undefined);
  return (
    <Modal visible={isModalOpen} animationType="fade" safeView={false} onRequestClose={onDismiss}>
      <View {...surface} style={styles.surface}>
        <View
          {...NO_SURFACE}
          style={[styles.card, props.backgroundGradient && gradientStyle(props.backgroundGradient)]}
        >
          {backgroundImage && <Image source={backgroundImage} style={styles.picture} />}
          <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
            {children}
          </ScrollView>
        </View>
      </View>
    </Modal>
  );
}

interface CloseButtonProps {
  onPress?: () => void;
  /** Draws less attention. */
  isSecondary?: boolean;
}

const CloseButton = ({ onPress, isSecondary = false }: CloseButtonProps) => (
  <Touchable
    a11y={{ label: a11yMessages.a11yClose, role: "button" }}
    qa={["modal", "button", "close"]}
    onPress={onPress}
    style={styles.close}
  >
    <Icon type="CLOSE" colour={isSecondary ? theme.colors.evening : theme.colors.slate} />
  </Touchable>
);

type DialogTextProps = TextProps & { isCentered?: boolean; isSecondary?: boolean };

/**
 * Makes a text part from a base text. The two flags are taken out before the rest is passed on.
 * The caller's role and style come after the presets and so win over them.
 */
const dialogText =
  (Base: (props: TextProps) => ReactNode, role?: "heading") =>
  ({ isCentered = false, isSecondary = false, style, ...props }: DialogTextProps) => (
    <Base
      role={role}
      {...props}
      style={[isCentered && styles.centred, isSecondary && styles.secondary, style]}
    />
  );

/** A dialog in the middle of the screen, put together from its parts. */
const DialogModal = Object.assign(Dialog, {
  CloseButton,
  Content: ({ children }: { children?: ReactNode }) => <View style={styles.texts}>{children}</View>,
  Title: dialogText(TextMedium5, "heading"),
  SubTitle: dialogText(TextMedium2),
  Description: dialogText(TextRegular3),
  Button,
  ButtonSecondary: Button.Secondary,
  ButtonDestructive: Button.Destructive,
  ButtonFlat: Button.Flat,
});

export { DialogModal as Modal };

/**
 * The picture takes no room and is drawn before the scroll view, so the texts lie over it; its
 * mask is solid for 60 % and then fades. The card can't outgrow the surface, so longer content
 * scrolls inside it. Negative margins move the close button out into the content's padding.
 */
const styles = StyleSheet.create({
  surface: { flex: 1, alignItems: "center", justifyContent: "center", padding: size.ss6 },
  card: {
    width: "100%",
    maxWidth: 400,
    maxHeight: "100%",
    borderRadius: size.br3,
    overflow: "hidden",
    backgroundColor: theme.colors.white,
  },
  picture: {
    position: "absolute",
    width: "100%",
    height: "auto",
    aspectRatio: 16 / 9,
    maskImage: "linear-gradient(#000 60%, transparent)",
  },
  content: { gap: size.ss4, padding: size.ss8 },
  close: {
    alignSelf: "flex-end",
    width: size.ss10,
    height: size.ss10,
    marginTop: -size.ss5,
    marginRight: -size.ss5,
    alignItems: "center",
    justifyContent: "center",
  },
  texts: { gap: size.ss4, paddingBottom: size.ss4 },
  centred: { textAlign: "center" },
  secondary: { color: theme.colors.evening },
});
