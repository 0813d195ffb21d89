import { useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { CellSectionTitle } from "@/components/cell/cell-section-title";
import { SingleLineToggle } from "@/components/cell/choice-rows";
import { Selection } from "@/components/cell/selection-rows";
import { WidthContainer } from "@/components/screen/width-container";
import { formatValueWithSeparator, type TemperatureUnit } from "@/components/temperature/format-temperature";
import { ProductControlSelectPicker } from "@/parts/schedule/product-control-select-picker";
import type { GeofenceRule } from "@/state/geolocation/actions";
import type { Distance } from "@/state/geolocation/distances";
import { geolocationMessages } from "@/state/geolocation/messages";
import type { HomeLocation } from "@/state/geolocation/reducer";
import { temperatureValues } from "@/state/heating-control/constants";
import type { MessageDescriptor } from "@/texts/messages";
import { toCelsius, toFarenheit } from "@/texts/numbers";
import { TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { ProductControlDistancePicker } from "./distance-picker";
import { rulesMessages as messages } from "./messages";
import { PresentDistance } from "./present-distance";

const inFahrenheit = [...new Set(temperatureValues.map(toFarenheit))];
const toOptions = (values: readonly number[]) =>
  values.map((value) => ({ value, label: `${formatValueWithSeparator(value)}°` }));

interface DistanceTemperatureControlProps {
  temperatureTitle: MessageDescriptor;
  distance: Distance;
  /** In °C. */
  targetTemperature: number;
  temperatureUnit: TemperatureUnit;
  onChange: (rule: Required<GeofenceRule>) => void;
}

/** How far from home a reminder comes, and for which heating. */
export function DistanceTemperatureControl(props: DistanceTemperatureControlProps) {
  const { temperatureTitle, distance, targetTemperature, temperatureUnit, onChange } = props;
  const isFahrenheit = temperatureUnit === "F";
  const chooseTemperature = (value: number) =>
    onChange({ distance, targetTemperature: isFahrenheit ? Math.round(toCelsius(value)) : value });
  return (
    <>
      <ProductControlDistancePicker
        title={geolocationMessages.distance}
        id="distance"
        value={distance}
        onChange={(chosen) => onChange({ distance: chosen, targetTemperature })}
      />
      <ProductControlSelectPicker
        title={temperatureTitle}
        qaName="time"
        hasKeyline
        value={isFahrenheit ? toFarenheit(targetTemperature) : targetTemperature}
        options={toOptions(isFahrenheit ? inFahrenheit : temperatureValues)}
        onChange={chooseTemperature}
      />
    </>
  );
}

const formatPosition = ({ latitude, longitude }: HomeLocation, places = 4) =>
  [latitude, longitude].map((degrees) => degrees.toFixed(places)).join(", ");

export interface GeolocationSettingsProps {
  isActive: boolean;
  homeLocation?: HomeLocation | null;
  leavingDistance: Distance;
  leavingTemperature: { na: boolean; targetTemperature: number };
  arrivingDistance: Distance;
  arrivingTemperature: { na: boolean; targetTemperature: number };
  temperatureUnit: TemperatureUnit;
  enableGeolocation: () => void;
  toggle: (change: { isActive: boolean }) => void;
  setLeaving: (rule: GeofenceRule) => void;
  setArriving: (rule: GeofenceRule) => void;
  changeHomeLocation: () => void;
  /** The page comes back from switching the reminders on. A screen reader begins with what has become of that. */
  isOutcome: boolean;
}

/** When the user is reminded of the heating. */
export function GeolocationSettings(props: GeolocationSettingsProps) {
  const { isActive, homeLocation, temperatureUnit, enableGeolocation, toggle } = props;
  const row = useRef<View>(null);
  // The phone has to know where the home is before it can watch it.
  const change = (isOn: boolean) =>
    isOn && !homeLocation ? enableGeolocation() : toggle({ isActive: isOn });
  return (
    <ScrollView style={styles.page}>
      <WidthContainer style={styles.content}>
        <SingleLineToggle
          ref={props.isOutcome ? row : undefined}
          text={messages.reminders}
          isToggleActive={isActive}
          onPress={change}
          hasKeyline
          qaName="geolocation-toggle"
        />
        <CellSectionTitle>{messages.leaving}</CellSectionTitle>
        <DistanceTemperatureControl
          temperatureTitle={messages.leavingTemperature}
          distance={props.leavingDistance}
          targetTemperature={props.leavingTemperature.targetTemperature}
          temperatureUnit={temperatureUnit}
          onChange={props.setLeaving}
        />
        <CellSectionTitle>{messages.arriving}</CellSectionTitle>
        <DistanceTemperatureControl
          temperatureTitle={messages.arrivingTemperature}
          distance={props.arrivingDistance}
          targetTemperature={props.arrivingTemperature.targetTemperature}
          temperatureUnit={temperatureUnit}
          onChange={props.setArriving}
        />
        <CellSectionTitle>{messages.home}</CellSectionTitle>
        <Selection
          label={messages.position}
          value={homeLocation ? formatPosition(homeLocation) : messages.noPosition}
          shortValue={homeLocation ? formatPosition(homeLocation, 2) : undefined}
          hasKeyline={false}
        />
        {homeLocation && <PresentDistance home={homeLocation} />}
        <View style={styles.change}>
          <TextRegular3>{messages.positionHint}</TextRegular3>
          <Button.Secondary message={messages.usePosition} onPress={props.changeHomeLocation} />
        </View>
      </WidthContainer>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { alignSelf: "stretch" },
  content: { paddingBottom: size.ss8 },
  change: { gap: size.ss4, paddingHorizontal: size.ss8 },
});
