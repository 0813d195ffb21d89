/*
 * Shows a tip page about using the phone's location for the heating, with a picture, a text and a
 * question whether the tip was useful. The button that opens the location settings is there only
 * if hasLocationSettings says so, and the rest of the page stays the same without it. The same
 * tracking name serves as the screen and as the tip.
 */
import { StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { hasLocationSettings, openLocationSettings } from "@/parts/heating-costs/open-location-settings";
import { TipFeedback } from "@/parts/heating-costs/tip-feedback";
import { TipPage } from "@/parts/heating-costs/tip-page";
import { geolocationMessages as messages } from "@/state/geolocation/messages";
import {
  TRACK_COST_TRACKER_GEOLOCATION_ACTIVATION as SCREEN,
  TRACK_COST_TRACKER_GEOLOCATION_TIP_NOT_USEFUL,
  TRACK_COST_TRACKER_GEOLOCATION_TIP_USEFUL,
} from "@/state/heating-costs/tracking";
import { size } from "@/theme/theme";
import wall from "./location-wall.svg";

/** Explains what the phone's place can do for the heating. */
export const GeolocationActivation = () => (
  <TipPage picture={wall} title={messages.turnOn} body={messages.cardBodyFull}>
    {hasLocationSettings() && (
      <View style={styles.button}>
        <Button
          message={messages.setUp}
          onPress={openLocationSettings}
          isXSmall
          hasNoMargin
          qaName="setup-heating-geolocation"
        />
      </View>
    )}
    <View style={styles.feedback}>
      <TipFeedback
        screenName={SCREEN}
        tipName={SCREEN}
        yesEvent={TRACK_COST_TRACKER_GEOLOCATION_TIP_USEFUL}
        noEvent={TRACK_COST_TRACKER_GEOLOCATION_TIP_NOT_USEFUL}
      />
    </View>
  </TipPage>
);

/**
 * The button's right margin equals the padding of the feedback below, so both keep the same
 * distance from the edge.
 */
const styles = StyleSheet.create({
  button: { minWidth: "41%", marginRight: size.ss8, alignSelf: "flex-end" },
  feedback: { padding: size.ss8 },
});
