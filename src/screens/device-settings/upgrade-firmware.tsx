/*
 * Offers new firmware for a plug and follows its installation. A press first asks for a check; if
 * that succeeds, the user confirms in a dialog and the upgrade is dispatched, otherwise a dialog
 * explains the refusal. A local flag keeps the button loading from the press until the store
 * reports progress or the attempt ends.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Button } from "@/components/button/button";
import { showDialog } from "@/phone/dialogs";
import {
  getHasFirmwareUpgradeFailed,
  getIsFirmwareUpgradeInProgress,
  getShowDeviceFirmwareUpgradeOption,
} from "@/state/devices/field-selectors";
import { upgradeActivePlugFirmware, upgradeActivePlugFirmwareCheck } from "@/state/firmware-update/actions";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { messages as general } from "@/texts/general";
import { TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { messages } from "./firmware-messages";

/**
 * The position of the update button in the dialog below: cancel is 0 and update is 1. Reordering
 * the buttons means changing this too.
 */
const UPDATE = 1;

/** Lets a plug install new firmware, where there is any, and shows that it is doing so. */
export function UpgradeFirmware({ id }: { id: string }) {
  const dispatch = useDispatch();
  const isOffered = useStored(getShowDeviceFirmwareUpgradeOption, { id });
  const isUpgrading = useStored(getIsFirmwareUpgradeInProgress, { id });
  const hasFailed = useStored(getHasFirmwareUpgradeFailed, { id });
  const [isPressed, setIsPressed] = useState(false);
  const free = () => setIsPressed(false);
  // From then on the plug itself tells how far it is.
  useEffect(() => {
    // The store's flag has taken over, so the local one can go without the button ceasing to load.
    if (isUpgrading) setIsPressed(false);
  }, [isUpgrading]);
  // A running upgrade stays visible even if the offer has been withdrawn meanwhile.
  if (!isOffered && !isUpgrading) return null;

  const confirm = async () => {
    const answer = await showDialog({
      title: formatMessage(messages.upgradeTitle),
      message: formatMessage(messages.upgradeBody),
      buttons: [formatMessage(general.cancel), formatMessage(messages.update)],
    });
    // Any other answer, cancelling included, must free the button, or it would go on loading.
    if (answer === UPDATE) dispatch(upgradeActivePlugFirmware({ id, onRefused: free }));
    else free();
  };
  const refuse = async () => {
    await showDialog({
      title: formatMessage(messages.anotherDeviceTitle),
      message: formatMessage(messages.anotherDeviceBody),
      buttons: [formatMessage(general.ok)],
      isCancellable: true,
    });
    free();
  };
  const press = () => {
    // Set before the check starts, so the button is already loading while the check and the
    // dialogs run. It also hides the notice of an earlier failure.
    setIsPressed(true);
    dispatch(
      upgradeActivePlugFirmwareCheck({
        successCallback: () => void confirm(),
        errorCallback: () => void refuse(),
      }),
    );
  };
  return (
    <View style={styles.container}>
      {hasFailed && !isPressed && <TextRegular3>{messages.upgradeFailed}</TextRegular3>}
      <Button.Sapphire message={messages.upgrade} isLoading={isUpgrading || isPressed} onPress={press} />
    </View>
  );
}

const styles = StyleSheet.create({ container: { margin: size.ss8, gap: size.ss6 } });
