import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { TextContent } from "@/components/hero/text-content";
import { KeyboardAwareScreen } from "@/components/pages/keyboard-aware-screen";
import { useBackControl } from "@/components/screen/back-handler";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { TextInput } from "@/components/text-input/text-input";
import { MAX_ZONE_NAME_LENGTH } from "@/nodes/heating/zone-device-encoders";
import type { DeviceItem } from "@/nodes/types";
import { bulbTypes, heatingTypes } from "@/nodes/vocabulary";
import { isBlank, MAX_DEVICE_NAME_LENGTH, validate } from "@/parts/device-settings/name-rule";
import { messages as nameMessages } from "@/parts/device-settings/rename-form";
import { groupDevicesWithCount } from "@/parts/install/device-groups";
import { deviceImage } from "@/parts/install/device-image";
import { findDeviceTypeMessage } from "@/parts/install/device-names";
import { useUpdateBulb } from "@/state/bulbs/use-update-bulb";
import { getDeviceOnlineStatus } from "@/state/devices/field-selectors";
import type { DeviceWithName } from "@/state/install-devices/actions";
import { getAcquiredDeviceIsOnline } from "@/state/install-devices/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { size } from "@/theme/theme";
import { messages } from "./messages";

const getIsOnline = (state: RootState, id: string) =>
  getDeviceOnlineStatus(state, { id }) || getAcquiredDeviceIsOnline(state, { id });

/** Lets a light show which one it is. */
function FlashButton({ id }: { id: string }) {
  const { updateBulb } = useUpdateBulb(id);
  const isOnline = useStored(getIsOnline, id);
  const flash = () => {
    if (isOnline) void updateBulb({ identifyMode: true });
  };
  return <Button.Secondary message={messages.buttonFlashLight} onPress={flash} isXtraSmall hasNoMargin />;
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
    <Screen hideBackButton hideSettings contentAlignment="stretch" qaName="install-devices.rename">
      <KeyboardAwareScreen>
        <WidthContainer style={styles.page}>
          {kind && <View style={styles.picture}>{deviceImage(kind)}</View>}
          <TextContent
            key={device.id}
            title={messages.titleRename}
            body={[{ ...body, values: { device: formatMessage(kindName, { amount: 1 }) || device.type } }]}
          />
          <TextInput
            key={`${device.id}-name`}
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
          <View style={styles.buttons}>
            {canFlash && <FlashButton key={device.id} id={device.id} />}
            <Button
              message={messages.buttonSave}
              onPress={save}
              isLoading={isSaving}
              isXtraSmall={canFlash}
              hasNoMargin
            />
          </View>
        </WidthContainer>
      </KeyboardAwareScreen>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingHorizontal: size.ss8, paddingBottom: size.ss8 },
  picture: { alignItems: "center", marginBottom: size.ss7 },
  buttons: {
    flexDirection: "row",
    justifyContent: "flex-end",
    flexWrap: "wrap",
    gap: size.ss5,
    marginTop: size.ss8,
  },
});
