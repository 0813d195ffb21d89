import { useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { getQAProps } from "@/components/accessibility/qa-mode";
import { Canvas } from "@/icons/canvas";
import { Icon } from "@/icons/icon";
import { calculateWidth } from "@/parts/product-control/container-size";
import { messages as control } from "@/parts/product-control/messages";
import { windowSize } from "@/phone/window";
import { hotWaterMessages, messages } from "@/state/heating-control/messages";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium5 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

const { orange, slate, white } = theme.colors;

const looks = {
  on: { label: control.on, colour: orange, width: 2, isDashed: true, opacity: 1 },
  off: { label: control.off, colour: slate, width: 2, isDashed: true, opacity: 0.2 },
  boost: { label: messages.boost, colour: orange, width: 6, isDashed: false, opacity: 1 },
} satisfies Record<string, RingLook & { label: MessageDescriptor }>;
export type HotWaterStatus = keyof typeof looks;

interface RingLook {
  colour: string;
  width: number;
  isDashed: boolean;
  opacity: number;
}

/** Dashes and gaps around the whole ring. */
const PARTS = 47;

function useControlSize() {
  const { width, height } = useSyncExternalStore(windowSize.subscribe, windowSize.get);
  return calculateWidth(Math.min(width, height));
}

/** The ring around the button tells the status from afar. */
export function DashedCircle({ status }: { status: HotWaterStatus }) {
  const diameter = useControlSize();
  const { colour, width, isDashed, opacity } = looks[status];
  return (
    <View style={[styles.ring, { padding: width, opacity }]}>
      <Canvas size={diameter} viewBox={`0 0 ${diameter} ${diameter}`}>
        <circle
          cx={diameter / 2}
          cy={diameter / 2}
          r={diameter / 2 - width}
          fill={white}
          stroke={colour}
          strokeWidth={width}
          strokeDasharray={isDashed ? (Math.PI * diameter) / PARTS : undefined}
        />
      </Canvas>
    </View>
  );
}

/** Shows whether there is hot water now. */
export function HotWaterControlButton({ status }: { status: HotWaterStatus }) {
  const diameter = useControlSize();
  const { label } = looks[status];
  const { key, ...a11y } = getA11yQAProps(
    { label: [hotWaterMessages.hotwater, label], role: "image" },
    "control-button",
  );
  return (
    <View key={key} {...a11y} style={[styles.button, { minWidth: diameter, minHeight: diameter }]}>
      <DashedCircle status={status} />
      <View style={styles.content}>
        <Icon type="HOT_WATER" size="LARGE" />
        <TextMedium5 {...getQAProps("label")}>{label}</TextMedium5>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: "center", justifyContent: "center" },
  content: { alignItems: "center", gap: size.ss4 },
  ring: { position: "absolute" },
});
