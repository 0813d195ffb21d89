/*
 * Holds the shared pieces of a chat row and their measures. A row is lined up along its lower
 * edge: avatar, tail, then a balloon whose lower left corner is square so that the tail joins it.
 * Several constants stand below the components that use them, which works because components read
 * them only on drawing, when the whole module has run.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Canvas } from "@/icons/canvas";
import { Icon } from "@/icons/icon";
import { TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

const { midnight, chalk, white } = theme.colors;

/** Of whatever can't be used now. */
export const INACTIVE_OPACITY = 0.3;

interface Dimmable {
  isDisabled?: boolean;
  children?: ReactNode;
}

/**
 * Gives false or undefined for what can be used, and a style list skips both.
 */
const dimmed = (isDisabled?: boolean) => isDisabled && styles.dimmed;

/** Who speaks. */
export const Avatar = ({ isDisabled }: Dimmable) => (
  <View style={[styles.avatar, dimmed(isDisabled)]}>
    <Icon type="CORVEL_ICON" size="SMALL" colour={white} />
  </View>
);

export const MessageContainer = ({ isDisabled, children }: Dimmable) => (
  <View style={[styles.message, dimmed(isDisabled)]}>{children}</View>
);

/** Leads from the balloon to who speaks. */
export const BalloonTail = () => (
  <Canvas width={TAIL_WIDTH} height={13} viewBox="0 0 5 13" style={TAIL}>
    <path d="M5 0v13H0c3-2 5-6 5-13z" fill={chalk} />
  </Canvas>
);

interface MessageBalloonProps {
  /** A title stands over it. */
  hasTitle?: boolean;
  children?: ReactNode;
}

export const MessageBalloon = ({ hasTitle = false, children }: MessageBalloonProps) => (
  <View style={[styles.balloon, hasTitle && styles.titled]}>{children}</View>
);

export const BalloonText = TextRegular3;

interface TitleMessageProps extends Dimmable {
  hasNoBorders?: boolean;
}

/** A line across the chat. */
export const TitleMessageContainer = ({ isDisabled, hasNoBorders = false, children }: TitleMessageProps) => (
  <View style={[styles.title, !hasNoBorders && styles.bordered, dimmed(isDisabled)]}>{children}</View>
);

/**
 * The styles and BALLOON_LEFT read these measures while the module loads, so they must stay above
 * both.
 */
const AVATAR = 28;
/**
 * Also the width of the tail's viewBox, so its path is drawn one to one. Another width needs
 * another path.
 */
const TAIL_WIDTH = 5;
/**
 * With 28 for the avatar and 5 for the tail, this puts BALLOON_LEFT at 37.
 */
const TAIL_GAP = 4;
/** Where the balloons begin. */
export const BALLOON_LEFT = AVATAR + TAIL_GAP + TAIL_WIDTH;
const TAIL = { alignSelf: "flex-end", marginLeft: TAIL_GAP } as const;
const ROUND = 12;

const styles = StyleSheet.create({
  dimmed: { opacity: INACTIVE_OPACITY },
  avatar: {
    width: AVATAR,
    height: AVATAR,
    flexShrink: 0,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: AVATAR / 2,
    backgroundColor: midnight,
  },
  message: { flexShrink: 1, flexDirection: "row", alignItems: "flex-end" },
  balloon: {
    flexShrink: 1,
    padding: size.ss5,
    borderRadius: ROUND,
    borderBottomLeftRadius: 0,
    backgroundColor: chalk,
  },
  titled: { borderTopLeftRadius: 0 },
  title: { flexGrow: 1, flexShrink: 1, alignItems: "center", paddingVertical: size.ss5 },
  bordered: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: theme.colors.stone },
});
