import { useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { ButtonHighlight } from "@/components/button/button-highlight";
import { CellSectionTitle } from "@/components/cell/cell-section-title";
import { DualLine } from "@/components/cell/line-rows";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { WidthContainer } from "@/components/screen/width-container";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { showDialog } from "@/phone/dialogs";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import { checkFirmwareUpdateIsAvailable, startFirmwareUpdate } from "@/state/firmware-update/actions";
import {
  getFirmwareUpdateIsAvailable,
  getFirmwareUpdateIsInProgress,
} from "@/state/firmware-update/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { size, theme } from "@/theme/theme";
import { firmwareMessages as messages } from "./information-messages";
import { findInformationRows, type InformationRow } from "./information-rows";

const UPDATE = 1;

/** Offers new firmware of a camera, and shows that it is being installed. */
function FirmwareControl({ id }: { id: string }) {
  const dispatch = useDispatch();
  const isAvailable = useStored(getFirmwareUpdateIsAvailable, { id });
  const isInProgress = useStored(getFirmwareUpdateIsInProgress, { id });
  useEffect(() => void dispatch(checkFirmwareUpdateIsAvailable({ id })), [dispatch, id]);
  if (!isAvailable) return null;
  if (isInProgress) {
    return (
      <View role="status" aria-label={formatMessage(messages.updating)}>
        <ButtonHighlight isXSmall isDanger isFilled>
          <IndeterminateCircularIndicator color={theme.colors.white} size={20} />
        </ButtonHighlight>
      </View>
    );
  }
  const confirm = async () => {
    const answer = await showDialog({
      title: formatMessage(messages.confirmDialogTitle),
      message: formatMessage(messages.confirmDialogDescription),
      buttons: [messages.confirmDialogNotNowButton, messages.confirmDialogUpdateButton].map((text) =>
        formatMessage(text),
      ),
      isCancellable: true,
    });
    if (answer === UPDATE) dispatch(startFirmwareUpdate({ id }));
  };
  return <Button.Sapphire message={messages.update} isXSmall onPress={() => void confirm()} />;
}

interface RowProps {
  /** Of the device itself. */
  id: string;
  row: InformationRow;
}

const readRow = (state: RootState, id: string, { label, getLabel, getValue, isShown }: InformationRow) => ({
  label: getLabel?.(state, { id }) ?? label,
  value: getValue?.(state, { id }) ?? "",
  isShown: isShown?.(state, { id }) ?? true,
});

function Row({ id, row }: RowProps) {
  const { label, value, isShown } = useStored(readRow, id, row);
  if (!isShown) return null;
  if (row.kind === "title") return <CellSectionTitle>{value}</CellSectionTitle>;
  const line = { text: label, subtext: value, isCompact: true, hasKeyline: false };
  if (row.kind === "name") {
    const rename = () => void corvelNavigate.push(screenIds.renameSetting, { text: value, id });
    return <DualLine {...line} onPress={rename} hasArrow />;
  }
  if (row.kind !== "cameraFirmware") return <DualLine {...line} a11yIgnoreRole a11yIgnoreHint />;
  return (
    <View style={styles.firmware}>
      <View style={styles.version}>
        <DualLine {...line} a11yIgnoreRole a11yIgnoreHint />
      </View>
      <View style={styles.control}>
        <FirmwareControl id={id} />
      </View>
    </View>
  );
}

/** What there is to know of a device. */
export function InformationRows({ id }: { id: string }) {
  const deviceId = useStored(getLinkedDeviceId, { id });
  return useStored(findInformationRows, { id }).map((row, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the rows of a device keep their places
    <Row key={place} id={deviceId} row={row} />
  ));
}

export const InformationSetting = ({ id }: { id: string }) => (
  <ResponsiveContainer before={<Alert />}>
    <ScrollView contentContainerStyle={styles.list}>
      <WidthContainer>
        <InformationRows id={id} />
      </WidthContainer>
    </ScrollView>
  </ResponsiveContainer>
);

const styles = StyleSheet.create({
  list: { paddingVertical: size.ss8 },
  firmware: { flexDirection: "row", alignItems: "center" },
  version: { flex: 5 },
  control: { flex: 3, alignItems: "flex-end", justifyContent: "center", paddingRight: size.ss8 },
});
