import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { useIsSideways } from "@/components/layout/use-is-sideways";
import { Closable } from "@/components/permissions/closable";
import { SwitchSelector } from "@/components/switch-selector/switch-selector";
import { messages as control } from "@/parts/product-control/messages";
import { trackAction } from "@/state/analytics/actions";
import { useChangeHotWaterMode } from "@/state/heating-control/hot-water-operations";
import { hotWaterMessages, messages } from "@/state/heating-control/messages";
import { getStatus } from "@/state/heating-control/selectors";
import { getClosedReason } from "@/state/permissions/closed-reason";
import { getModeForProduct } from "@/state/products/selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { size } from "@/theme/theme";
import { HotWaterAdvance } from "./hot-water-advance";
import { HotWaterBoost } from "./hot-water-boost";
import { HotWaterControlButton, type HotWaterStatus } from "./hot-water-control-button";

export const HOT_WATER = "hotwater.control";

const modes = [
  { mode: "MANUAL", name: control.on },
  { mode: "SCHEDULE", name: messages.modeSchedule },
  { mode: "OFF", name: messages.modeOff },
] as const;

/** What a mode stands for by itself. In any other, only the hot water knows. */
const statuses: Record<string, HotWaterStatus | undefined> = { MANUAL: "on", OFF: "off", BOOST: "boost" };

/** Whether there is hot water now, and everything to change that. */
export function HotWaterTab({ productId }: { productId: string }) {
  const dispatch = useDispatch();
  const status = useStored(getStatus, { id: productId }) === "ON" ? "on" : "off";
  const mode = useStored(getModeForProduct, { id: productId });
  const { changeMode } = useChangeHotWaterMode(productId);
  const track = (event: string) => dispatch(trackAction(HOT_WATER, event));
  const isSideways = useIsSideways();
  const activeIndex = modes.findIndex((other) => other.mode === mode);
  return (
    <View style={[styles.page, isSideways && styles.sideways]}>
      <HotWaterControlButton status={statuses[mode ?? ""] ?? status} />
      <Closable
        reason={useStored(getClosedReason, productId)}
        name={hotWaterMessages.modeSelector}
        style={isSideways ? styles.beside : styles.controls}
      >
        <View role="group" aria-label={formatMessage(hotWaterMessages.modeSelector)} style={styles.modes}>
          <SwitchSelector
            modeData={modes}
            activeIndex={activeIndex}
            onPress={(index) => modes[index] && void changeMode(modes[index].mode)}
          />
        </View>
        <HotWaterBoost productId={productId} isBoosting={mode === "BOOST"} track={track} />
        <HotWaterAdvance productId={productId} isFollowingSchedule={mode === "SCHEDULE"} />
      </Closable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "space-evenly",
    gap: size.ss8,
    paddingVertical: size.ss8,
    paddingHorizontal: size.ss8,
  },
  sideways: { flexDirection: "row", paddingVertical: size.ss2 },
  controls: { width: "100%", alignItems: "center", gap: size.ss6 },
  beside: { flex: 1, maxWidth: 400, alignItems: "center", gap: size.ss6 },
  modes: { width: "100%" },
});
