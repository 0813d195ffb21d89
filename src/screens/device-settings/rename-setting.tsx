/*
 * Renames a device or product through a form and leaves the page after success. One read of the
 * store gathers the current name, the two facts that shape the form and the ids of the nodes that
 * carry the name. Saving waits for the rename, then announces it, tells the caller and closes the
 * page, in that order. The screen variant only adds a title and view tracking around the same
 * component.
 */
import { useDispatch } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { categories } from "@/nodes/vocabulary";
import { messages, RenameForm } from "@/parts/device-settings/rename-form";
import { getNodesOfName } from "@/parts/device-settings/shared-name";
import { useIsStillHere } from "@/parts/device-settings/use-removal";
import { requestAlert } from "@/state/alerts/actions";
import { deviceFeedbackMessages } from "@/state/devices/feedback-messages";
import { getDeviceCategory, getDeviceName } from "@/state/devices/field-selectors";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import { getDeviceById } from "@/state/devices/selectors";
import { useSharedName } from "@/state/nodes/use-commit-updates";
import { getIsGroupForProduct, getNameForProduct, getTypeForProduct } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular2 } from "@/theme/text";
import { LockwableScreenWrapper } from "./lockwable-screen-wrapper";

interface ById {
  id: string;
}

/**
 * Uses || and not ??, so an empty device name also falls through: "" for the device and "Hall" for
 * the product gives "Hall". With neither, the result is "", so the form gets a string in any case.
 */
export const getName = (state: RootState, props: ById) =>
  getDeviceName(state, props) || getNameForProduct(state, props) || "";

/** The type of the device, else of the product. */
export const getType = (state: RootState, props: ById) =>
  getDeviceById(state, props)?.type ?? getTypeForProduct(state, props);

/** What the hub's own displays have room for. */
const LONGEST_ZONE_NAME = 16;

/**
 * Two ids are at work here. The name and the category are read from the linked device, while the
 * group test and the node lookup take the id as it was given, since that one may be a product's.
 */
const readForm = (state: RootState, { id }: ById) => {
  const deviceId = getLinkedDeviceId(state, { id });
  return {
    name: getName(state, { id: deviceId }),
    isZone: getDeviceCategory(state, { id: deviceId }) === categories.ZONE,
    isGroup: getIsGroupForProduct(state, { id }),
    nodeIds: getNodesOfName(state, { id }),
  };
};

interface RenameSettingProps extends ById {
  onSave?: () => void;
}

/** Gives a device another name, and closes once the home has taken it. */
export function RenameSetting({ id, onSave }: RenameSettingProps) {
  const dispatch = useDispatch();
  const { name, isZone, isGroup, nodeIds } = useStored(readForm, { id });
  const { rename, isLoading } = useSharedName(nodeIds, deviceFeedbackMessages.nameChangeError);
  const isStillHere = useIsStillHere();
  // A rename that didn't succeed ends here, so there is no success alert, no callback and no
  // closing.
  const save = async (next: string) => {
    if (!(await rename(next))) return;
    dispatch(requestAlert({ type: "SUCCESS", text: deviceFeedbackMessages.nameChanged }));
    onSave?.();
    // The user may have left during the wait. Without this test the pop would take away whichever
    // page is on top by then.
    if (isStillHere()) void corvelNavigate.pop();
  };
  // The template needs plain strings, so both messages are formatted first. Nothing is put between
  // them.
  const zoneLabel = `${formatMessage(messages.inputTitle)}${formatMessage(messages.zone)}`;
  return (
    <ResponsiveContainer before={<Alert />}>
      <RenameForm
        name={name}
        label={isZone ? zoneLabel : undefined}
        maxLength={isZone ? LONGEST_ZONE_NAME : undefined}
        isSaving={isLoading}
        onSave={(next) => void save(next)}
      >
        {isGroup && <TextRegular2>{messages.renameTip}</TextRegular2>}
      </RenameForm>
    </ResponsiveContainer>
  );
}

interface RenameSettingScreenProps extends ById {
  /** The name as the details show it. */
  text?: MessageDescriptor | string;
}

/** The same as a screen of its own, to which the details of a charger lead. */
export const RenameSettingScreen = ({ id }: RenameSettingScreenProps) => (
  <LockwableScreenWrapper title={messages.title} viewTrackerName="settings.rename.ev-charger">
    <RenameSetting id={id} />
  </LockwableScreenWrapper>
);
