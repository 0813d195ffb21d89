/*
 * Asks in a sheet whether a device, product or group should be removed, and removes it.
 * `SettingsDeleteModal` shows what is at stake and, after a failed try, the reason;
 * `DeleteButton`, which also works without the sheet, starts the removal through `useRemoval`.
 * Whether the sheet is open and a removal is running is the caller's state and comes in as props.
 * Heading and button take their words from the same function, so they agree.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { ModalActionSheet } from "@/components/action-sheet/modal-action-sheet";
import { AlertBody } from "@/components/alert/alert-body";
import { Button } from "@/components/button/button";
import { useLast } from "@/components/modal/use-last";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { deviceTypeToIcon } from "@/icons/icon-choice";
import { typeNames } from "@/nodes/profile";
import { alertTypes } from "@/state/alerts/actions";
import { getAlertItems } from "@/state/alerts/selectors";
import { getDeviceModel } from "@/state/devices/field-selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { TextMedium3Center, TextMedium5Center, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { deviceSettingsMessages } from "./messages";
import { categoryToDeleteTextMap, GROUP, getRemovalKind, getRemovalTexts } from "./removal-texts";
import { getType } from "./selectors";
import { StillHome } from "./still-home";
import { useRemoval } from "./use-removal";

interface RemovalProps {
  /** Of the device, product or group. */
  id: string;
  closeModal: () => void;
  /** Removes it, and resolves to whether it has gone. */
  onDelete: () => Promise<boolean>;
  /**
   * Makes the button show as loading, hides an earlier refusal and keeps the sheet from being
   * closed.
   */
  isDeleting: boolean;
  /** Leads the user on after a success, in place of the usual way: back from a group, else to the list of devices. */
  postDeleteAction?: () => void;
}

/**
 * The first match wins: a charger has a label of its own, then come groups of type `TRV_CONTROL`,
 * and the table of texts serves the rest.
 */
function getButtonLabel(state: RootState, id: string) {
  const kind = getRemovalKind(state, { id });
  if (kind.type === typeNames.EV_CHARGER) return deviceSettingsMessages.DELETE_DEVICE_TITLE;
  // The kind of a group says only `GROUP`, so what it is made of has to be asked of `getType`.
  const isValveGroup = kind.type === GROUP && getType(state, { id }) === typeNames.TRV_CONTROL;
  return isValveGroup ? deviceSettingsMessages.remove : categoryToDeleteTextMap(kind);
}

/** Removes at once, and leaves the pages of what has gone. */
export function DeleteButton({
  id,
  closeModal,
  isDeleting,
  icon,
  ...removal
}: RemovalProps & { icon?: IconType }) {
  const label = useStored(getButtonLabel, id);
  // `closeModal` goes in as `onGone` and isn't called by the press itself, so the sheet is still
  // there to show a refusal.
  const remove = useRemoval({ ...removal, id, onGone: closeModal });
  return (
    <Button.Destructive
      message={label}
      a11yMessage={label}
      a11yHint={a11yMessages.a11yDoubleTapDelete}
      icon={icon}
      isLoading={isDeleting}
      onPress={() => void remove()}
    />
  );
}

/**
 * A group has the same icon whatever its type; for the rest, type and model choose.
 */
const getIcon = (state: RootState, id: string) =>
  getRemovalKind(state, { id }).type === GROUP
    ? ("GROUP_CONTROL" as const)
    : deviceTypeToIcon({ type: getType(state, { id }), model: getDeviceModel(state, { id }) });

/**
 * The paragraphs are read by a hook within the JSX, so no early return may be put above it. Their
 * text ids serve as keys and must differ from each other.
 */
function Content({ id }: { id: string }) {
  const icon = useStored(getIcon, id);
  const title = useStored(getButtonLabel, id);
  return (
    <View style={styles.content}>
      <View style={styles.icon}>
        <Icon type={icon} size="LARGE" colour={theme.colors.slate} />
      </View>
      <TextMedium5Center role="heading" style={styles.title}>
        {title}
      </TextMedium5Center>
      {useStored(getRemovalTexts, { id }).map((paragraph) => (
        <View key={paragraph.text.id} style={styles.description}>
          {paragraph.title && <TextMedium3Center>{paragraph.title}</TextMedium3Center>}
          <TextRegular3Center>{paragraph.text}</TextRegular3Center>
        </View>
      ))}
    </View>
  );
}

/**
 * `filter` makes a new list but keeps the alert objects, and `Refusal` tells old from new by these
 * objects. An alert that is replaced by a copy would count as new.
 */
const getRefusals = (state: RootState) =>
  getAlertItems(state).filter(({ type, isPersistent }) => type === alertTypes.ERROR && !isPersistent);

/** Why the home has refused, until the next try. The page that shows alerts lies behind the sheet. */
function Refusal({ isDeleting }: { isDeleting: boolean }) {
  const refusals = useStored(getRefusals);
  // The errors that were there when this was mounted. Kept as state without a setter, the list
  // stays that of the first render.
  const [before] = useState(refusals);
  // `find` takes the first error that wasn't there before: with A at the start and A, B, C now,
  // that is B.
  const text = useLast(refusals.find((refusal) => !before.includes(refusal)))?.text;
  // Stands below the hooks, which have to run even when nothing is drawn.
  if (!text || isDeleting) return null;
  return (
    <TextRegular3Center role="alert" style={styles.refusal}>
      <AlertBody text={text} />
    </TextRegular3Center>
  );
}

/** Asks before something is removed. It stays until the home has answered. */
export function SettingsDeleteModal({
  isModalVisible,
  ...removal
}: RemovalProps & { isModalVisible: boolean }) {
  // During a removal `onClose` is undefined, and the close button for screen readers is hidden
  // along with it, as it would have nothing to call.
  const { id, closeModal, isDeleting } = removal;
  return (
    <ModalActionSheet
      isModalVisible={isModalVisible}
      onClose={isDeleting ? undefined : closeModal}
      hideA11yCloseBtn={isDeleting}
      isButtonHidden
    >
      <StillHome>
        <Content id={id} />
        <Refusal isDeleting={isDeleting} />
        <View style={styles.button}>
          <DeleteButton {...removal} />
        </View>
      </StillHome>
    </ModalActionSheet>
  );
}

/**
 * The components above may use this constant because they read it only when they render, after the
 * module has run. The icon's radius of 24 is half its width of 48, which makes a circle.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: size.ss8 },
  icon: {
    width: 48,
    height: 48,
    alignSelf: "center",
    alignItems: "center",
    justifyContent: "center",
    marginBottom: size.ss4,
    borderRadius: 24,
    backgroundColor: theme.colors.chalk,
  },
  title: { marginVertical: size.ss4 },
  description: { marginVertical: size.ss5, gap: size.ss2 },
  refusal: { paddingHorizontal: size.ss8, color: theme.colors.cranberry },
  button: { marginTop: size.ss6, paddingHorizontal: size.ss8 },
});
