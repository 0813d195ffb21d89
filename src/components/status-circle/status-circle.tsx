import { StyleSheet, View } from "react-native";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { size, theme } from "@/theme/theme";

const { turquoise, cranberry, sapphire, merigold, white } = theme.colors;

const kinds = {
  SUCCESS: { colour: turquoise, symbol: "TICK_SIMPLE" },
  ERROR: { colour: cranberry, symbol: "CLOSE" },
  BLUETOOTH: { colour: sapphire, symbol: "BLUETOOTH" },
  EXCLAMATION: { colour: merigold, symbol: "EXCLAMATION" },
} satisfies Record<string, { colour: string; symbol: IconType }>;

interface StatusCircleProps {
  type?: keyof typeof kinds;
  /** Stands for what the page is about, where nothing has succeeded or failed. */
  sign?: IconType;
}

/** Tells at the top of a page whether a step has succeeded, or what it needs. */
export function StatusCircle({ type = "SUCCESS", sign }: StatusCircleProps) {
  const { colour, symbol } = sign ? { colour: sapphire, symbol: sign } : kinds[type];
  return (
    <View style={[styles.circle, { backgroundColor: colour }]}>
      <Icon type={symbol} colour={white} strokeWidth={3} />
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: size.ss10,
    height: size.ss10,
    borderRadius: size.ss8,
    alignItems: "center",
    justifyContent: "center",
  },
});
