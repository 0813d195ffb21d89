import { useEffect, useState } from "react";
import { useBackControl } from "@/components/screen/back-handler";
import { TextInput } from "@/components/text-input/text-input";
import { MAX_ZONE_NAME_LENGTH } from "@/nodes/heating/zone-device-encoders";
import type { DeviceItem } from "@/nodes/types";
import { bulbTypes, heatingTypes } from "@/nodes/vocabulary";
import { MAX_DEVICE_NAME_LENGTH, validate } from "@/parts/device-settings/name-rule";
import { messages as nameMessages } from "@/parts/device-settings/rename-form";
import { groupDevicesWithCount } from "@/parts/install/device-groups";
import { deviceImage } from "@/parts/install/device-image";
import { findDeviceTypeMessage } from "@/parts/install/device-names";
import { StepPage } from "@/parts/install/step-page";
import { useNaming } from "@/parts/install/use-naming";
import { shieldPresses } from "@/phone/press-shield";
import { useUpdateBulb } from "@/state/bulbs/use-update-bulb";
import { getDeviceOnlineStatus } from "@/state/devices/field-selectors";
import { getAcquiredDeviceIsOnline } from "@/state/install-devices/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { messages } from "./messages";

const getIsOnline = (state: RootState, id: string) =>
  getDeviceOnlineStatus(state, { id }) || getAcquiredDeviceIsOnline(state, { id });

/** Lets a light show which one it is. */
function useFlash(id: string) {
  const { updateBulb } = useUpdateBulb(id);
  const isOnline = useStored(getIsOnline, id);
  return () => {
    if (isOnline) void updateBulb({ identifyMode: true });
  };
}

/** The hub's own displays have less room. */
function getLongestName({ id, type, props: { zone, tui } }: DeviceItem): number {
  const isOfZone = zone === id ? Boolean(tui) : Boolean(zone);
  return isOfZone || heatingTypes.includes(type) ? MAX_ZONE_NAME_LENGTH : MAX_DEVICE_NAME_LENGTH;
}

interface NameDeviceProps {
  device: DeviceItem;
  countryCode: string;
  isSaving: boolean;
  /** The device has its name, or is to keep the one that it came with. */
  onDone: () => void;
}

function NameDevice({ device, countryCode, isSaving, onDone }: NameDeviceProps) {
  const { id } = device;
  const present = device.state.name ?? "";
  const [name, setName] = useState(present);
  const [isRefused, setIsRefused] = useState(false);
  const flash = useFlash(id);
  const naming = useNaming({ goOn: onDone });
  const isBusy = isSaving || naming.isSaving;
  // A second tap would keep the next device's name as it is.
  useEffect(() => shieldPresses(), []);

  const save = () => {
    if (isBusy) return;
    // A name that was wiped out counts as unchanged.
    const wanted = name.trim() || present;
    if (wanted === present || validate(wanted)) void naming.save([{ id, wanted, present, nodeIds: [id] }]);
    else setIsRefused(true);
  };
  const change = (text: string) => {
    setName(text);
    setIsRefused(false);
  };

  const [kind] = Object.values(groupDevicesWithCount([device], countryCode));
  const kindName = findDeviceTypeMessage(device.type, kind?.manufacturer, kind?.model);
  const isLight = bulbTypes.includes(device.type);
  const canFlash = isLight && device.props.capabilities?.includes("IDENTIFY_DEVICE") === true;
  const body = canFlash ? messages.contentRenameLight : messages.contentRename;
  return (
    <StepPage
      picture={kind && deviceImage(kind)}
      title={messages.titleRename}
      body={[{ ...body, values: { device: formatMessage(kindName, { amount: 1 }) || device.type } }]}
      buttons={[
        { text: messages.buttonSave, onPress: save, isLoading: isBusy },
        ...naming.wayOn,
        ...(canFlash ? [{ text: messages.buttonFlashLight, onPress: flash, isSecondary: true }] : []),
      ]}
      qaName="install-devices.rename"
    >
      <TextInput
        label={messages.name}
        value={name}
        onChangeText={change}
        maxLength={getLongestName(device)}
        showCharacterCount
        autoFocus
        editable={!isBusy}
        error={isRefused ? nameMessages.invalidCharacters : naming.getError(id)}
        returnKeyType="done"
        onSubmitEditing={save}
        qaName="install-devices.rename.name-input"
      />
    </StepPage>
  );
}

interface RenameDeviceProps {
  /** At least one. */
  devices: readonly DeviceItem[];
  /** All have been asked for. */
  onDone: () => void;
  countryCode: string;
  /** What comes after the last name is under way. */
  isSaving: boolean;
}

/** Asks for the names of devices, one after another. Each is saved before the next one. */
export function RenameDevice({ devices, onDone, ...page }: RenameDeviceProps) {
  const [left, setLeft] = useState(devices);
  const [device, ...others] = left;
  // Left here, the new devices would be in the home and nowhere on its dashboard.
  useBackControl(() => undefined);
  const goOn = () => (others.length > 0 ? setLeft(others) : onDone());
  return device && <NameDevice key={device.id} device={device} onDone={goOn} {...page} />;
}
