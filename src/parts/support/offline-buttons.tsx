/*
 * Lays out the actions under the offline help: refresh, change the Wi-Fi, contact support and
 * remove. The refresh control comes from the page, which also watches its outcome. WifiButton and
 * ContactButton read the store themselves and draw nothing where their action isn't available,
 * while Buttons decides about removal before it draws RemoveButton. Contact and removal each keep
 * the visibility of their own sheet, so opening one doesn't touch the other.
 */
import { type ReactNode, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { HOME_DEVICE_SETTINGS } from "@/api/rights";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Button } from "@/components/button/button";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import PermissionsAwareFeature from "@/components/permissions/permissions-aware-feature";
import type { RefreshControl } from "@/components/responsive/use-pull-to-refresh";
import { devConsole, TAGS } from "@/log/dev-console";
import { capabilities } from "@/nodes/profile";
import { useOpenSetting } from "@/parts/device-settings/open-setting";
import { getRemovalTexts, removalMessages } from "@/parts/device-settings/removal-texts";
import { isSettingOffered, loadSettings } from "@/parts/device-settings/setting-table";
import { settingTypes } from "@/parts/device-settings/setting-types";
import { getIdsToRemove, getRemovalFailure, useRemoval } from "@/parts/device-settings/use-removal";
import { getWhetherDeviceHasCapability } from "@/state/devices/field-selectors";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import { useDeleteNodes } from "@/state/nodes/use-commit-updates";
import { getGuestPermissionKey } from "@/state/permissions/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";
import { getOfflineContact, getOpenWays } from "./contact";
import { OfflineContactSheet } from "./contact-action-sheet";
import type { OfflineItem } from "./offline-item";
import {
  isRemoveDeviceActionSheetEnabledDeviceType,
  RemoveDeviceActionSheet,
} from "./remove-device-action-sheet";

const messages = defineMessages({
  refresh: { id: "manage-device.refresh", defaultMessage: "Refresh" },
  refreshHint: { id: "manage-device.refresh-hint", defaultMessage: "Double tap to refresh the screen" },
  contact: { id: "manage-device.contact", defaultMessage: "Contact us" },
  contactHint: { id: "manage-device.contact-hint", defaultMessage: "Double tap to contact support" },
  removeDevice: { id: "manage-device.remove-device-offline", defaultMessage: "Remove" },
  removePhilips: { id: "manage-device.remove-philips", defaultMessage: "Delete Philips Hue" },
  updateWifiSettings: {
    id: "manage-device.update-wifi-settings",
    defaultMessage: "Update Wi-Fi settings",
  },
});

/** For what belongs to the device's settings. */
const WithSettingsRight = ({ children }: { children: ReactNode }) => (
  <View>
    <PermissionsAwareFeature permission={useStored(getGuestPermissionKey, HOME_DEVICE_SETTINGS)}>
      {children}
    </PermissionsAwareFeature>
  </View>
);

/**
 * Two conditions have to hold, and they look at different ids: the capability is asked of the
 * linked device, but the setting of the id that was given. For a product these can differ, so
 * passing one id to both would change the answer.
 */
const canChangeWifi = (state: RootState, id: string) =>
  getWhetherDeviceHasCapability(state, {
    id: getLinkedDeviceId(state, { id }),
    capabilityName: capabilities.CHANGE_WIFI,
  }) && isSettingOffered(state, { id, item: settingTypes.CHANGE_WIFI });

/**
 * The message is the label that the offline help may bring along; without it the general Wi-Fi
 * label is used.
 */
interface WifiButtonProps {
  id: string;
  message?: MessageDescriptor;
}

/** Leads to the setting, where the app has it for the device. */
function WifiButton({ id, message = messages.updateWifiSettings }: WifiButtonProps) {
  // Turns true once the settings have loaded and stays so while the button is mounted.
  const [isReady, setIsReady] = useState(false);
  // Loads once, on mount. If that fails, the error is only logged and the button stays hidden,
  // while the rest of the page goes on working.
  useEffect(() => {
    loadSettings().then(
      () => setIsReady(true),
      (error) => devConsole.warn(TAGS.NAVIGATION, error),
    );
  }, []);
  const openSetting = useOpenSetting();
  const isOffered = useStored(canChangeWifi, id);
  // The hooks above have to run on each render, so the way out comes after them. Waiting for
  // isReady keeps a press from asking for a setting before the settings have loaded.
  if (!isReady || !isOffered) return null;
  return (
    <WithSettingsRight>
      <Button.Secondary
        message={message}
        onPress={() => openSetting({ id, item: settingTypes.CHANGE_WIFI })}
        hasNoMargin
      />
    </WithSettingsRight>
  );
}

/**
 * The type comes before the id, and the call in ContactButton has to keep that order: both are
 * strings, so the compiler wouldn't notice a swap. An empty list of open ways means no button, so
 * the sheet isn't offered with nothing in it.
 */
const canContact = (state: RootState, type: string, deviceId: string) =>
  getOpenWays(getOfflineContact(state, { type, deviceId })).length > 0;

/**
 * Unlike the Wi-Fi and remove buttons, this one isn't wrapped in WithSettingsRight, so it doesn't
 * depend on the permission for device settings.
 */
function ContactButton({ id, type }: OfflineItem) {
  const { isVisible, open, close } = useModalVisible(false);
  // Read through the store, so the button comes or goes when a change there opens or closes the
  // ways of contact.
  if (!useStored(canContact, type, id)) return null;
  return (
    <>
      <Button.Secondary
        message={messages.contact}
        a11yHint={messages.contactHint}
        onPress={open}
        hasNoMargin
      />
      <OfflineContactSheet isOpen={isVisible} onCancel={close} type={type} deviceId={id} />
    </>
  );
}

/** What goes with the device, besides what the sheet says of every one. */
const getWarnings = (state: RootState, id: string) =>
  getRemovalTexts(state, { id }).flatMap(({ text }) =>
    text.id === removalMessages.deleteBody.id ? [] : [text],
  );

function RemoveButton({ id, type, name, model, isHue = false }: OfflineItem) {
  const { isVisible, open, close } = useModalVisible(false);
  // There may be more ids than the one shown, as with a light bridge, which goes together with its
  // lights.
  const ids = useStored(getIdsToRemove, { id });
  // The ids and the failure text are fixed here, before any press. What comes back is the function
  // that deletes, and isLoading, which keeps the remove button busy meanwhile.
  const { deleteNodes, isLoading } = useDeleteNodes(ids, useStored(getRemovalFailure, { id }));
  // The deletion is handed over as onDelete and not called directly, so a confirmed removal goes
  // from the sheet to remove, and through useRemoval to deleteNodes.
  const remove = useRemoval({ id, onDelete: deleteNodes });
  // These are texts particular to this device. The general one is left out by its id, since the
  // sheet says it already and the user would read it twice.
  const warnings = useStored(getWarnings, id);
  return (
    <WithSettingsRight>
      <Button.Destructive
        message={isHue ? messages.removePhilips : messages.removeDevice}
        a11yHint={a11yMessages.a11yDoubleTapDelete}
        isLoading={isLoading}
        onPress={open}
        hasNoMargin
      />
      <RemoveDeviceActionSheet
        isOpen={isVisible}
        onCancel={close}
        onRemoveFromAccount={() => {
          // The sheet goes away first, without waiting for the deletion, so that the busy button
          // behind it can be seen.
          close();
          // The promise is deliberately not awaited, as the press handler has nothing left to do
          // after it.
          void remove();
        }}
        deviceType={type}
        deviceName={name}
        deviceModel={model}
        warnings={warnings}
      />
    </WithSettingsRight>
  );
}

/**
 * Takes in all of OfflineItem, so that the page can spread its item here, and Buttons can pass it
 * on to each button after taking out its own two props.
 */
interface ButtonsProps extends OfflineItem {
  refresh: RefreshControl;
  wifiButton?: MessageDescriptor;
}

/** What can be done about a device that can't be reached. */
export function Buttons({ refresh, wifiButton, ...item }: ButtonsProps) {
  // A light bridge may be removed even if isRemovable is false, but its type must be enabled for
  // the sheet as well. So isRemovable false with isHue true gives a button for an enabled type,
  // and none for another type. The sentence about removal on the page asks for isRemovable itself,
  // so the button can appear without it.
  const canRemove = (item.isRemovable || item.isHue) && isRemoveDeviceActionSheetEnabledDeviceType(item.type);
  return (
    <View style={styles.buttons}>
      <Button
        message={messages.refresh}
        a11yHint={messages.refreshHint}
        isLoading={refresh.isRefreshing}
        onPress={refresh.onRefresh}
        hasNoMargin
      />
      <WifiButton id={item.id} message={wifiButton} />
      <ContactButton {...item} />
      {canRemove && <RemoveButton {...item} />}
    </View>
  );
}

const styles = StyleSheet.create({ buttons: { gap: size.ss5, paddingVertical: size.ss8 } });
