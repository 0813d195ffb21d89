/*
 * Presents a running or ended search for devices on a StepPage. It keeps no state of its own: on
 * each render the devices passed in are grouped anew, and title, text and buttons follow from
 * finishedAcquiring, failure and whether there are any groups. While the search runs a spinner
 * shows, with placeholders until the first device turns up. Once it has ended, the caller's
 * callbacks decide whether another search or advice is on offer.
 */
import { StyleSheet, View } from "react-native";
import { ProgressSpinner } from "@/components/status/progress-spinner";
import type { DeviceItem } from "@/nodes/types";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import { HUB_OFFLINE_ALERT_ID } from "@/state/alerts/ids";
import type { SearchFailure } from "@/state/install-devices/actions";
import { defineMessages } from "@/texts/messages";
import { TextMedium3, TextMedium4 } from "@/theme/text";
import { size } from "@/theme/theme";
import { type DeviceGroup, groupDevicesWithCount } from "./device-groups";
import { deviceImage } from "./device-image";
import { findDeviceTypeMessage } from "./device-names";
import { foundDevice } from "./found-device";
import { PlaceholderList } from "./placeholder-list";
import { searchFailures, tryAgain } from "./search-failures";
import type { StepButton } from "./step-buttons";
import { StepPage } from "./step-page";

const messages = defineMessages({
  titleSearching: { id: "install-devices.discovery.title", defaultMessage: "Looking for devices" },
  contentSearching: {
    id: "install-devices.discovery.content",
    defaultMessage:
      "Switch your new device on and keep it near your hub. It can take a minute until it shows here.",
  },
  titleFinished: { id: "install-devices.discovery.finished-title", defaultMessage: "The search has ended" },
  contentFound: {
    id: "install-devices.discovery.finished-content",
    defaultMessage: "Continue to name what was found.",
  },
  contentNothing: {
    id: "install-devices.discovery.nothing-content",
    defaultMessage: "We haven't found any new devices.",
  },
  continue: { id: "install-devices.discovery.continue", defaultMessage: "Continue" },
  searchAgain: { id: "install-devices.discovery.search-again", defaultMessage: "Search again" },
  help: { id: "install-devices.discovery.help", defaultMessage: "Help me find it" },
});

const PICTURE_SIZE = 48;

const FoundDevices = ({ group }: { group: DeviceGroup }) => {
  const { type, manufacturer, model, count } = group;
  // A type without a name is shown as it is. Otherwise the count goes in as `amount` to pick
  // singular or plural, and is also written at the end of the row because the name doesn't contain
  // it.
  const name = findDeviceTypeMessage(type, manufacturer, model);
  return (
    <View style={foundDevice.row}>
      {deviceImage(group, PICTURE_SIZE)}
      <TextMedium3 style={foundDevice.name}>
        {name ? { ...name, values: { amount: count } } : type}
      </TextMedium3>
      <TextMedium4 style={styles.count}>{String(count)}</TextMedium4>
    </View>
  );
};

interface DiscoveryProps {
  /** What was found so far. */
  devices?: readonly DeviceItem[];
  /**
   * Goes into the grouping, which carries it on in each group, so that the key and the picture of
   * a model can depend on the country.
   */
  countryCode: string;
  cancelDiscovery: () => void;
  /** Goes on with what was found. */
  progressInstallStage: () => void;
  /** To go on takes a while, as `isSaving` tells. */
  async?: boolean;
  /**
   * Has an effect only together with `async`; without that the button never shows that it is at
   * work.
   */
  isSaving?: boolean;
  /** The search has ended by itself. */
  finishedAcquiring?: boolean;
  /** Why it has, if not for lack of time. */
  failure?: SearchFailure;
  /** Searches again. */
  startAcquireDevices?: () => void;
  /** Leads to advice when nothing was found. */
  openTroubleshooting?: () => void;
}

/** Shows what a hub finds while it searches for new devices. */
export function Discovery(props: DiscoveryProps) {
  const { devices = [], countryCode, cancelDiscovery, progressInstallStage } = props;
  const { async: isAsync = false, isSaving = false, finishedAcquiring = false } = props;
  const { failure, startAcquireDevices, openTroubleshooting } = props;
  const groups = Object.values(groupDevicesWithCount(devices, countryCode));
  const isFound = groups.length > 0;
  // A known failure brings its own title and text. Without one, the text says that nothing was
  // found, or is left out if something was. The page uses this only once finishedAcquiring is
  // true.
  const end = failure
    ? searchFailures[failure]
    : { title: messages.titleFinished, text: isFound ? undefined : messages.contentNothing };
  // Either place may be undefined. After a failure with devices found, both are filled: the reason
  // first, then the advice to continue.
  const endText = [end.text, isFound ? messages.contentFound : undefined];
  // Stays undefined while the search runs, so a second search can't be started from here on top of
  // the first.
  const searchAgain = finishedAcquiring ? startAcquireDevices : undefined;
  const goOn: StepButton = {
    text: messages.continue,
    onPress: progressInstallStage,
    isDisabled: !isFound,
    isLoading: isAsync && isSaving,
  };
  // The button to go on is there while the search runs, but disabled until something is found. If
  // the search ends with nothing and can be repeated, it is dropped and searching again becomes
  // the main button. If it can't be repeated, the disabled button stays.
  const buttons: StepButton[] = isFound || !searchAgain ? [goOn] : [];
  if (searchAgain) {
    const text = failure ? tryAgain : messages.searchAgain;
    // Steps back to second place when there are devices to go on with.
    buttons.push({ text, onPress: searchAgain, isSecondary: isFound });
  }
  // Advice is offered only after an empty search, and always as a secondary button, below or
  // beside whichever came first.
  if (finishedAcquiring && !isFound && openTroubleshooting) {
    buttons.push({ text: messages.help, onPress: openTroubleshooting, isSecondary: true });
  }
  return (
    <StepPage
      picture={failure ? undefined : <DevicePicture name="hub" />}
      isShort
      status={failure && "ERROR"}
      title={finishedAcquiring ? end.title : messages.titleSearching}
      body={finishedAcquiring ? endText : [messages.contentSearching]}
      buttons={buttons}
      backAction={cancelDiscovery}
      includedAlerts={[HUB_OFFLINE_ALERT_ID]}
    >
      <View aria-live="polite">
        {groups.map((group) => (
          <FoundDevices key={group.key} group={group} />
        ))}
      </View>
      {!finishedAcquiring && (
        <>
          {!isFound && <PlaceholderList noHorizontalPadding />}
          <ProgressSpinner style={styles.spinner} />
        </>
      )}
    </StepPage>
  );
}

const styles = StyleSheet.create({
  count: { textAlign: "right" },
  spinner: { alignSelf: "center", marginTop: size.ss8 },
});
