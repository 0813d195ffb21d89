import { useEffect, useState } from "react";
import { useBackControl } from "@/components/screen/back-handler";
import { TextInput } from "@/components/text-input/text-input";
import { MAX_ZONE_NAME_LENGTH } from "@/nodes/heating/zone-device-encoders";
import type { DeviceItem } from "@/nodes/types";
import { bulbTypes, heatingTypes } from "@/nodes/vocabulary";
import { isBlank, MAX_DEVICE_NAME_LENGTH, validate } from "@/parts/device-settings/name-rule";
import { messages as nameMessages } from "@/parts/device-settings/rename-form";
import { groupDevicesWithCount } from "@/parts/install/device-groups";
import { deviceImage } from "@/parts/install/device-image";
import { findDeviceTypeMessage } from "@/parts/install/device-names";
import { StepPage } from "@/parts/install/step-page";
import { shieldPresses } from "@/phone/press-shield";
import { useUpdateBulb } from "@/state/bulbs/use-update-bulb";
import { getDeviceOnlineStatus } from "@/state/devices/field-selectors";
import type { DeviceWithName } from "@/state/install-devices/actions";
import { getAcquiredDeviceIsOnline } from "@/state/install-devices/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { messages } from "./messages";

const getIsOnline = (state: RootState, id: string) =>
  getDeviceOnlineStatus(state, { id }) || getAcquiredDeviceIsOnline(state, { id });

/** Lets a light show which one it is. */
function useFlash(id = "") {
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

interface RenameDeviceProps {
  /** At least one. */
  devices: readonly DeviceItem[];
  /** Gets the names that differ. */
  onSave: (devicesWithNames: DeviceWithName[]) => void;
  countryCode: string;
  isSaving: boolean;
}

/** Asks for the names of devices, one after another. */
export function RenameDevice({ devices, onSave, countryCode, isSaving }: RenameDeviceProps) {
  const [left, setLeft] = useState(devices);
  const [named, setNamed] = useState<DeviceWithName[]>([]);
  const [device] = left;
  const present = device?.state.name ?? "";
  const [name, setName] = useState(present);
  const [isRefused, setIsRefused] = useState(false);
  const flash = useFlash(device?.id);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a second tap would keep the next device's name as it is
  useEffect(() => shieldPresses(), [device?.id]);
  // Left here, the new devices would be in the home and nowhere on its dashboard.
  useBackControl(() => undefined);
  if (!device) return null;

  const save = () => {
    const newName = name.trim();
    if (!isBlank(newName) && newName !== present && !validate(newName)) {
      setIsRefused(true);
      return;
    }
    // A name that was wiped out counts as unchanged.
    const isNew = newName !== "" && newName !== present;
    const collected = isNew ? [...named, { device, newName }] : named;
    const [next, ...others] = left.slice(1);
    if (!next) {
      onSave(collected);
      return;
    }
    setNamed(collected);
    setLeft([next, ...others]);
    setName(next.state.name ?? "");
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
      key={device.id}
      picture={kind && deviceImage(kind)}
      title={messages.titleRename}
      body={[{ ...body, values: { device: formatMessage(kindName, { amount: 1 }) || device.type } }]}
      buttons={[
        { text: messages.buttonSave, onPress: save, isLoading: isSaving },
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
        error={isRefused ? nameMessages.invalidCharacters : undefined}
        returnKeyType="done"
        onSubmitEditing={save}
        qaName="install-devices.rename.name-input"
      />
    </StepPage>
  );
}
