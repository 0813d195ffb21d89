import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";

interface DashCardExpandableContentProps {
  isExpanded: boolean;
  collapsedContent?: ReactNode;
  expandedContent: ReactNode;
}

/** Shows one content or the other, as high as it is: a larger text size must cut nothing off. */
export const DashCardExpandableContent = (props: DashCardExpandableContentProps) => (
  <View key={String(props.isExpanded)} style={styles.appearing}>
    {props.isExpanded ? props.expandedContent : props.collapsedContent}
  </View>
);

const styles = StyleSheet.create({
  appearing: {
    animationKeyframes: [{ from: { opacity: 0, transform: "translateY(-8px)" } }],
    animationDuration: "150ms",
  },
});
