import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CellPlaceholderSingleIcon } from "@/components/cell/text-rows";
import type { IconType } from "@/icons/glyphs";
import { theme } from "@/theme/theme";

interface PlaceholderItemProps {
  hasKeyline?: boolean;
  children?: ReactNode;
}

export const PlaceholderItem = ({ hasKeyline = false, children }: PlaceholderItemProps) => (
  <View style={[styles.item, hasKeyline && styles.keyline]}>{children}</View>
);

interface PlaceholderListProps {
  iconType?: IconType;
  /** Puts the icons at the right. */
  flipLayout?: boolean;
  hasKeyline?: boolean;
  noHorizontalPadding?: boolean;
  numberOfItems?: number;
}

/** Stands for a list of what is still being looked for. */
export const PlaceholderList = (props: PlaceholderListProps) => {
  const { iconType = "CIRCLE_FILLED", flipLayout = false, hasKeyline = true } = props;
  const { noHorizontalPadding = false, numberOfItems = 3 } = props;
  return (
    <View>
      {Array.from({ length: numberOfItems }, (_, place) => `placeholder-item-${place}`).map((key) => (
        <PlaceholderItem key={key} hasKeyline={hasKeyline}>
          <CellPlaceholderSingleIcon
            iconType={iconType}
            flipLayout={flipLayout}
            noHorizontalPadding={noHorizontalPadding}
            hasKeyline={false}
          />
        </PlaceholderItem>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  item: { width: "100%", flexDirection: "row", alignItems: "center" },
  keyline: { borderBottomWidth: 1, borderBottomColor: theme.colors.stone },
});
