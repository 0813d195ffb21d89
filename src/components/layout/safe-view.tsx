import { type ReactNode, useSyncExternalStore } from "react";
import { StyleSheet, View, type ViewProps, type ViewStyle } from "react-native";
import { isIos, phoneProfile } from "@/phone/profile";
import { theme } from "@/theme/theme";

type Edge = "top" | "right" | "bottom" | "left";
const ALL_EDGES: Edge[] = ["top", "right", "bottom", "left"];

const useProfile = () => useSyncExternalStore(phoneProfile.subscribe, phoneProfile.get);

interface CorvelSafeViewProps extends ViewProps {
  /** The edges whose insets are added; all without a list. */
  edges?: readonly Edge[];
  mode?: "padding" | "margin";
}

/** Adds what the phone's notches and bars cover to the view's own padding or margin. */
export function CorvelSafeView({
  edges = ALL_EDGES,
  mode = "padding",
  style,
  ...props
}: CorvelSafeViewProps) {
  const { insets } = useProfile();
  const given = (StyleSheet.flatten(style) ?? {}) as Record<string, number | undefined>;
  const read = (side: string) => given[`${mode}${side}`];
  const all = given[mode] ?? 0;
  const vertical = read("Vertical") ?? all;
  const horizontal = read("Horizontal") ?? all;
  const add = (edge: Edge, own: number) => own + (edges.includes(edge) ? insets[edge] : 0);
  const sides = {
    [`${mode}Top`]: add("top", read("Top") ?? vertical),
    [`${mode}Right`]: add("right", read("Right") ?? horizontal),
    [`${mode}Bottom`]: add("bottom", read("Bottom") ?? vertical),
    [`${mode}Left`]: add("left", read("Left") ?? horizontal),
  } as ViewStyle;
  return <View {...props} style={[style, sides]} />;
}

const TOP: Edge[] = ["top"];

/** Keeps its content where the phone doesn't cover it. */
export const SafeView = ({ edges = TOP, children }: { edges?: readonly Edge[]; children: ReactNode }) => (
  <CorvelSafeView edges={edges} style={styles.page}>
    {children}
  </CorvelSafeView>
);

const FIRST_IOS_WITH_DARK_MODE = 13;

/** On a dark iPhone the status bar has white letters, which need a dark band behind them. */
export function DarkModeStatusBar({ isRelative = false }: { isRelative?: boolean }) {
  const { version, isDarkMode } = useProfile();
  if (!isIos() || version < FIRST_IOS_WITH_DARK_MODE || !isDarkMode) return null;
  return <View style={[styles.band, { position: isRelative ? "relative" : "absolute" }]} />;
}

export const DEFAULT_SCREEN_SIZE = { width: 320, height: 586 };
/** Lets a band reach under the status bar, together with a padding of the same size. */
export const IPHONEX_MARGIN = -48;
export const TABLET_HEIGHT = 600;
export const CAMERA_VIDEO_ASPECT_RATIO = 16 / 9;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.white },
  band: {
    top: 0,
    left: 0,
    right: 0,
    height: 40,
    marginTop: IPHONEX_MARGIN,
    paddingTop: -IPHONEX_MARGIN,
    overflow: "hidden",
    backgroundColor: theme.colors.slate,
    zIndex: -1,
  },
});
