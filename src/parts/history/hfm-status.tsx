/*
 * Shows a pill that says whether a zone's heating works as expected, and opens a sheet with an
 * explanation when pressed. One flag from the store decides the wording, the colours and which of
 * two sheets is used. Reading the store is kept apart from drawing, so the content can also be
 * shown for a flag that comes from elsewhere.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Touchable } from "@/components/accessibility/touchable";
import { ModalActionSheet } from "@/components/action-sheet/modal-action-sheet";
import { Icon } from "@/icons/icon";
import { ActionSheetAlert } from "@/parts/heating/heating-alert-sheet";
import { getIsHeatingFailing } from "@/state/heating-control/zone-readers";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { TextMedium2, TextMedium5Center, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { hfmStatusMessages as messages } from "./messages";

interface SheetProps {
  isVisible: boolean;
  onClose: () => void;
}

/** Says why there is nothing to worry about. */
const ActionSheetNormal = ({ isVisible, onClose }: SheetProps) => (
  <ModalActionSheet isModalVisible={isVisible} onClose={onClose} hideA11yCloseBtn>
    <View style={styles.sheet}>
      <View style={styles.icon}>
        <Icon type="HEATING" size="LARGE" />
      </View>
      <TextMedium5Center role="heading" style={styles.title}>
        {messages.modalTitle}
      </TextMedium5Center>
      <TextRegular3Center style={styles.description}>{messages.modalDescription}</TextRegular3Center>
    </View>
  </ModalActionSheet>
);

interface HFMStatusContentProps {
  /** Of a heating product. */
  id: string;
  hasAlert: boolean;
}

/** Whether a zone warms up as it should. A press says more. */
export function HFMStatusContent({ id, hasAlert }: HFMStatusContentProps) {
  // Kept here rather than in a sheet, so it outlives the swap from one sheet to the other. Without
  // the effect below, a change of the flag would leave the other sheet open in its place.
  const [isOpen, setIsOpen] = useState(false);
  // The sheet of the other kind has nothing to say any more.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change closes it
  useEffect(() => setIsOpen(false), [hasAlert]);
  const colour = hasAlert ? theme.colors.cranberry : theme.colors.emerald;
  // The status is formatted first because it is then inserted as a piece of text into the
  // heatingEfficiency message.
  const status = formatMessage(hasAlert ? messages.statusAlert : messages.statusGood);
  // Both sheets are driven by the same visibility and close handler. The id passed along is not
  // read by ActionSheetNormal, whose text is the same for each zone.
  const Sheet = hasAlert ? ActionSheetAlert : ActionSheetNormal;
  return (
    <>
      <Touchable
        a11y={{ role: "button" }}
        qa={["hfm-status"]}
        onPress={() => setIsOpen(true)}
        style={styles.pill}
      >
        <View style={styles.dot}>
          <Icon type="CIRCLE_FILLED" size="SNORMAL" colour={colour} />
        </View>
        <TextMedium2
          style={[styles.label, { color: hasAlert ? theme.colors.cranberry : theme.colors.evening }]}
        >
          {formatMessage(messages.heatingEfficiency, { status })}
        </TextMedium2>
      </Touchable>
      <Sheet id={id} isVisible={isOpen} onClose={() => setIsOpen(false)} />
    </>
  );
}

/**
 * Reads the flag for this zone and passes it down.
 */
export function HFMStatus({ id }: { id: string }) {
  const hasAlert = useStored(getIsHeatingFailing, { id });
  return <HFMStatusContent id={id} hasAlert={hasAlert} />;
}

/**
 * The pill's radius of 18 is half its minimum height of 36, which rounds the ends fully while it
 * has that height. The label may shrink, so a long text stays within the pill's maximum width.
 */
const styles = StyleSheet.create({
  pill: {
    minWidth: 192,
    maxWidth: "100%",
    minHeight: 36,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    paddingRight: size.ss4,
    borderWidth: 2,
    borderColor: theme.colors.chalk,
    borderRadius: 18,
    backgroundColor: theme.colors.white,
  },
  dot: { marginHorizontal: size.ss4 },
  label: { flexShrink: 1 },
  sheet: { paddingHorizontal: size.ss8 },
  icon: { alignItems: "center", marginBottom: size.ss2 },
  title: { marginVertical: size.ss4 },
  description: { marginVertical: size.ss8 },
});
