import { type ReactNode, useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { styleFor } from "@/components/base-cell/style-for";
import { MAX_WIDTH } from "@/components/screen/width-container";
import { css } from "@/theme/browser-styles";
import { theme } from "@/theme/theme";
import { RefreshSpinner } from "./refresh-spinner";
import { useTabletWidth } from "./responsive-container";
import { type RefreshControl, usePullToRefresh } from "./use-pull-to-refresh";

interface ResponsiveContainerListProps {
  components: readonly ReactNode[];
  /** Stands above the list and does not scroll with it. */
  before?: ReactNode;
  /** Lets the user pull the list down to refresh it. */
  refreshControl?: RefreshControl;
  /** The last one takes what is left of the screen. */
  stretchLast?: boolean;
  isScrollDisabled?: boolean;
  useGreyBackground?: boolean;
  qaName?: string;
}

/** A scrolling list that is as wide as reads well. */
export function ResponsiveContainerList(props: ResponsiveContainerListProps) {
  const { components, before, refreshControl, stretchLast = false, isScrollDisabled = false, qaName } = props;
  const list = useRef<ScrollView>(null);
  const travel = usePullToRefresh(list, refreshControl);
  const width = useTabletWidth({});
  return (
    <View
      {...getA11yQAProps(qaName)}
      style={[styles.page, props.useGreyBackground && styles.grey]}
      aria-busy={refreshControl?.isRefreshing}
    >
      {before}
      <ScrollView
        ref={list}
        scrollEnabled={!isScrollDisabled}
        style={styles.list}
        contentContainerStyle={[styles.content, width !== undefined && styleFor("width", width)]}
      >
        <RefreshSpinner travel={travel} isRefreshing={refreshControl?.isRefreshing} />
        {components.map((component, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a list's blocks keep their places
          <View key={place} style={stretchLast && place === components.length - 1 && styles.stretched}>
            {component}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: "stretch", minHeight: 0 },
  grey: { backgroundColor: theme.colors.chalk },
  list: { flex: 1, overscrollBehaviorY: "contain" },
  content: {
    flexGrow: 1,
    width: "100%",
    alignSelf: "center",
    // The list may stand in a panel that is narrower than the screen.
    ...css({ maxWidth: `min(100%, ${MAX_WIDTH}px)` }),
  },
  stretched: { flexGrow: 1 },
});
