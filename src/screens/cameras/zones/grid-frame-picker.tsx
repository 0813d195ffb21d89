import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { useBox } from "@/components/layout-aware/layout-aware";
import type { Size } from "./geometry";
import { GridCanvas } from "./grid-canvas";

interface GridFramePickerProps extends Omit<ComponentProps<typeof GridCanvas>, "unitSize" | "dimension"> {
  /** Of the grid, in cells. */
  size: Size;
}

/** Lays the zones over a picture, as large as that is. */
export function GridFramePicker({ size, ...canvas }: GridFramePickerProps) {
  const { layout, box } = useBox();
  const unitSize = { width: layout.width / size.width, height: layout.height / size.height };
  return (
    <View {...box} style={styles.area}>
      <GridCanvas {...canvas} unitSize={unitSize} dimension={size} />
    </View>
  );
}

const styles = StyleSheet.create({ area: { position: "absolute", inset: 0 } });
