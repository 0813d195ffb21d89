import { type ReactNode, useSyncExternalStore } from "react";
import { StyleSheet, View, type ViewProps } from "react-native";
import { styleFor } from "@/components/base-cell/style-for";
import { getContentWidth } from "@/components/layout/measures";
import { TABLET_HEIGHT } from "@/components/layout/safe-view";
import { phoneProfile } from "@/phone/profile";
import { windowSize } from "@/phone/window";
import { size, theme } from "@/theme/theme";

export interface ContentColumns {
  contentColumnsMedium?: number;
  contentColumnsLarge?: number;
  contentColumnsExtraLarge?: number;
}

/** How wide content is on a tablet; nothing where it takes the whole width. */
export function useTabletWidth(columns: ContentColumns): number | undefined {
  const { width } = useSyncExternalStore(windowSize.subscribe, windowSize.get);
  const { isTablet } = useSyncExternalStore(phoneProfile.subscribe, phoneProfile.get);
  const contentWidth = Math.round(getContentWidth({ ...columns, width }));
  return isTablet && contentWidth < width ? contentWidth : undefined;
}

interface ResponsiveContainerProps extends ContentColumns {
  children?: ReactNode;
  /** Stands above the content, such as a banner. */
  before?: ReactNode;
  /** Of the panel on a tablet. It never gets higher than the screen. */
  tabletHeight?: number | `${number}%`;
  verticalCenter?: boolean;
  /** The panel is as high as the screen allows; the other form leaves no margin either. */
  fullHeight?: boolean;
  fullHeightNoMargin?: boolean;
  /** The content covers all of the screen. */
  isFullScreen?: boolean;
  shouldSetBorderRadius?: boolean;
  useGreyBackground?: boolean;
  onInnerLayout?: ViewProps["onLayout"];
  /** Leaves the content as wide and as high as it would be by itself. */
  disabled?: boolean;
}

/** It draws round corners wrongly. */
const ANDROID_7 = 24;

/** A screen's content under its header: all of a phone, a white panel on a tablet. */
export function ResponsiveContainer(props: ResponsiveContainerProps) {
  const { before, children, tabletHeight = TABLET_HEIGHT, verticalCenter = false } = props;
  const { fullHeight = false, fullHeightNoMargin = false, isFullScreen = false, disabled = false } = props;
  const { shouldSetBorderRadius = phoneProfile.get().version !== ANDROID_7, useGreyBackground = true } =
    props;
  const tabletWidth = useTabletWidth(props);
  const panelWidth = isFullScreen || disabled ? undefined : tabletWidth;
  const isHigh = fullHeight || fullHeightNoMargin;

  const panel = panelWidth !== undefined && [
    styles.panel,
    styleFor("width", panelWidth),
    isHigh ? styles.high : styleFor("height", tabletHeight),
    shouldSetBorderRadius && styles.round,
  ];
  const around = panel && [
    styles.around,
    verticalCenter && styles.centred,
    useGreyBackground && styles.grey,
    fullHeightNoMargin && styles.noMargin,
  ];
  return (
    <View style={styles.page}>
      {before}
      <View style={[styles.page, around]}>
        <View
          onLayout={props.onInnerLayout}
          style={[styles.content, verticalCenter && styles.centred, panel]}
        >
          {children}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: "stretch", minHeight: 0 },
  around: { alignItems: "center", paddingVertical: size.ss8 },
  noMargin: { paddingVertical: 0 },
  grey: { backgroundColor: theme.colors.chalk },
  centred: { justifyContent: "center" },
  content: { flex: 1, minHeight: 0 },
  panel: {
    flexGrow: 0,
    flexShrink: 1,
    flexBasis: "auto",
    maxWidth: "100%",
    overflow: "hidden",
    backgroundColor: theme.colors.white,
  },
  high: { flexGrow: 1, flexBasis: 0 },
  round: { borderRadius: size.br2 },
});
