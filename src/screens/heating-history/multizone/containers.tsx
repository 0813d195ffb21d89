import { useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { ModalActionSheet } from "@/components/action-sheet/modal-action-sheet";
import { TextMedium5Center, TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { Controls } from "../controls";
import { HistoryView } from "../history-view";
import type { useView } from "../use-view";
import { multizoneMessages as messages } from "./messages";
import { HFMStatusMultizone, type HistoryZone } from "./zone-parts";

interface HistoryProps extends ReturnType<typeof useView> {
  screenWidth: number;
  /** All of the home, in the order of their tabs. */
  zones: readonly HistoryZone[];
}

/** All zones together. */
export function CombinedHistory({ view, showCost, controls, screenWidth, zones }: HistoryProps) {
  const ids = useMemo(() => zones.map(({ id }) => id), [zones]);
  // Pages are drawn anew with each new one.
  const status = useMemo(() => <HFMStatusMultizone zones={zones} />, [zones]);
  return (
    <>
      <Controls {...controls} screenWidth={screenWidth} />
      <HistoryView ids={ids} view={view} showCostData={showCost} isMultizone status={status} />
    </>
  );
}

/** One of the zones. Nobody knows what it costs by itself: who asks for that is told so, and gets its time again. */
export function SingleHistory(props: HistoryProps & { currentZoneId: string }) {
  const { view, showCost, controls, screenWidth, currentZoneId } = props;
  const close = () => controls.onToggleCost(0);
  return (
    <>
      <Controls {...controls} screenWidth={screenWidth} />
      <HistoryView ids={[currentZoneId]} view={view} showCostData={false} isMultizone />
      <ModalActionSheet isModalVisible={showCost} onClose={close} buttonText={messages.costModalClose}>
        <View style={styles.notice}>
          <TextMedium5Center role="heading">{messages.costModalTitle}</TextMedium5Center>
          <TextRegular3Center>{messages.costModalDescription}</TextRegular3Center>
        </View>
      </ModalActionSheet>
    </>
  );
}

const styles = StyleSheet.create({ notice: { gap: size.ss6, paddingHorizontal: size.ss8 } });
