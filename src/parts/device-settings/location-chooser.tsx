/*
 * Lets the user choose where a device is, or what a contact sensor is fixed to, as lists of radio
 * rows. The outer component for locations reads the known names from the store and hands them to
 * an inner one that only needs props. Nothing is saved here: a press passes the chosen text to the
 * caller, who has to send the new selection back for the row to become active.
 */
import { StyleSheet, View } from "react-native";
import { SectionTitle } from "@/components/base-cell/text-layouts";
import { SingleLineRadio } from "@/components/cell/choice-rows";
import { SingleLineIcon } from "@/components/cell/line-rows";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { getDeviceLocations, getLocations } from "@/state/security/place-selectors";
import { useStored } from "@/state/use-stored";
import { compareNames } from "@/texts/compare-names";
import { formatMessage } from "@/texts/format-message";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";
import { DEFAULT_ZONES, placeMessages as messages } from "@/texts/places";
import { size } from "@/theme/theme";

/** Where sirens hang. */
export const locationMessages = defineMessages({
  FRONT_OF_HOUSE: { id: "install-siren.location.front", defaultMessage: "Front of house" },
  SIDE_OF_HOUSE: { id: "install-siren.location.side", defaultMessage: "Side of house" },
  BACK_OF_HOUSE: { id: "install-siren.location.back", defaultMessage: "Back of house" },
  GARAGE: { id: "install-siren.location.garage", defaultMessage: "Garage" },
});

/** The place that all cameras share. */
const CAMERAS = "Cameras";

/** The names that a home uses already and those that are always there, each once and in order. */
function listLocations(known: readonly string[], fixed: Record<string, MessageDescriptor>): string[] {
  // The fixed names are put into the user's language before merging, so that they can be matched
  // against the names in use.
  const names = [...known, ...Object.values(fixed).map((name) => formatMessage(name))];
  // The set drops exact repeats only; names that differ in case both stay. With "Garage" and
  // "Loft" in use, a siren gets "Garage" once, "Loft", and the three other fixed places. Sorting
  // works on the new array, so the list from the store isn't reordered.
  return [...new Set(names)].filter((name) => name !== CAMERAS).sort(compareNames);
}

interface Choice {
  isDisabled: boolean;
}

interface LocationProps extends Choice {
  /** Of the device. */
  id: string;
  /**
   * The name itself, not an id. If it isn't among the listed names, no row is active.
   */
  selectedLocation?: string;
  onSelectLocation: (location: string) => void;
  isSiren?: boolean;
}

/**
 * Both lists are required, whichever kind of device is shown, since the choice between them is
 * made inside.
 */
interface LocationListProps extends LocationProps {
  locations: readonly string[];
  deviceLocations: readonly string[];
}

export function ChangeLocationSettingComponent(props: LocationListProps) {
  const { id, isDisabled, selectedLocation, onSelectLocation, isSiren = false } = props;
  // Sirens draw on the locations of devices and the places outside the house; other devices draw
  // on the home's locations and the default zones. Only one of the two lists is used at a time.
  const names = isSiren
    ? listLocations(props.deviceLocations, locationMessages)
    : listLocations(props.locations, DEFAULT_ZONES);
  // The next screen is told by isDevice which of the two kinds of location is being added.
  const addLocation = () => void corvelNavigate.push(screenIds.addNewLocation, { id, isDevice: isSiren });
  return (
    <View style={styles.chooser}>
      <SectionTitle title={messages.locationTitle} keyline="BLANK" />
      {names.map((name) => (
        <SingleLineRadio
          key={name}
          text={name}
          isActive={name === selectedLocation}
          isDisabled={isDisabled}
          onValueChange={() => onSelectLocation(name)}
        />
      ))}
      {!isDisabled && (
        <SingleLineIcon
          text={messages.otherOptionTitle}
          icon="FORWARD"
          iconPosition="RIGHT"
          onPress={addLocation}
        />
      )}
    </View>
  );
}

/** Where in the home a device of the alarm is. */
export const ChangeLocationSetting = (props: LocationProps) => (
  <ChangeLocationSettingComponent
    {...props}
    locations={useStored(getLocations)}
    deviceLocations={useStored(getDeviceLocations)}
  />
);

interface PlacementProps extends Choice {
  /**
   * The text of the placement as shown, in the user's language.
   */
  selectedPlacement?: string;
  onSelectPlacement: (placement: string) => void;
}

/** What a contact sensor is fixed to. */
export const ChangePlacementSetting = (props: PlacementProps) => (
  <View style={styles.chooser}>
    <SectionTitle title={messages.placementTitle} keyline="BLANK" />
    {[messages.doorPlacement, messages.windowPlacement].map((message) => {
      // The translated text serves as label, as value to compare and as value to report. A stored
      // placement in other words therefore marks neither row.
      const placement = formatMessage(message);
      return (
        <SingleLineRadio
          key={message.id}
          text={placement}
          isActive={placement === props.selectedPlacement}
          isDisabled={props.isDisabled}
          onValueChange={() => props.onSelectPlacement(placement)}
        />
      );
    })}
  </View>
);

const styles = StyleSheet.create({ chooser: { paddingTop: size.ss4 } });
