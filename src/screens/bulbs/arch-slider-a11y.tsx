/*
 * Lets a light value be picked on a straight slider, with the power button above it. A choice is
 * first kept in local state, where it takes the place of the stored value in both the slider and
 * the button's text. The end of the key run clears that state and hands the choice to the owner,
 * so from then on the value prop decides what is shown.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useKeyRun } from "@/components/gestures/use-key-run";
import { Closable } from "@/components/permissions/closable";
import { Spectrum } from "@/parts/schedule/light-sliders";
import { Slider, TRACK_HEIGHT } from "@/parts/schedule/slider";
import { size } from "@/theme/theme";
import { spectra } from "./arch-background";
import { ArchButton, type ArchButtonProps } from "./arch-button";
import { archRadius } from "./arch-geometry";
import { pickerMessages } from "./messages";
import { describeValue, KEY_STEPS, pickerNames } from "./picker-texts";
import type { PickerType } from "./pickers";

interface ArchSliderA11yProps extends Pick<ArchButtonProps, "isGroup" | "isSiren"> {
  pickerType: PickerType;
  value: number;
  minimumValue: number;
  maximumValue: number;
  /** Gets the chosen value once the user has come to rest on it. */
  valueChanged: (value: number) => void;
  /** The light is off. */
  disabled: boolean;
  /**
   * Sets only the size of the button, whose diameter is the arch's radius, rounded: "small" gives
   * 558.01 / 4.014, so 139.
   */
  breakpoint: string;
  bulbBrightness: number;
  currentColor: string;
  /** How the light shines, if that isn't what the slider changes. */
  otherWords?: string;
  toggleBulbOnOff: () => void;
  a11yFocusOnMount: boolean;
}

/** What stands for the arch while a screen reader is on: a slider on a straight track, and the power button. */
export function ArchSliderA11y(props: ArchSliderA11yProps) {
  const { pickerType, value, valueChanged, disabled, bulbBrightness, currentColor, otherWords } = props;
  // Undefined means that no choice is pending and the stored value is shown.
  const [chosen, setChosen] = useState<number>();
  const keyRun = useKeyRun(() => {
    setChosen(undefined);
    // Compared with undefined because 0 is a choice too. The reset above doesn't change the
    // constant read here.
    if (chosen !== undefined) valueChanged(chosen);
  });
  // The owner's words fit only the stored value, and only while no choice is pending. With a value
  // of 40, 41 is described by its own number or name, and so is 40 once the user has picked it.
  const describe = (shown: number) =>
    (chosen === undefined && shown === value && otherWords) || describeValue(pickerType, shown);
  // Undefined for pickers other than colour and tone, which then get a plain filled track and the
  // button's larger text.
  const spectrum = spectra[pickerType];
  const name = pickerNames[pickerType];
  // Reports nothing yet, so passing through several values doesn't send each one to the owner.
  const choose = (next: number) => {
    setChosen(next);
    keyRun.press();
  };
  // A share of 0.25 fills 25% of the track.
  const fill = (share: number) => (
    <View style={{ width: `${100 * share}%`, height: TRACK_HEIGHT, backgroundColor: currentColor }} />
  );
  return (
    <View style={styles.column}>
      <ArchButton
        isOff={disabled}
        brightness={bulbBrightness}
        isGroup={props.isGroup}
        isSiren={props.isSiren}
        onPress={props.toggleBulbOnOff}
        diameter={Math.round(archRadius(props.breakpoint))}
        value={describe(chosen ?? value)}
        hasWords={spectrum !== undefined}
      />
      <Closable
        reason={disabled ? pickerMessages.a11yDisabledIconHint : undefined}
        name={name}
        style={styles.slider}
      >
        <View style={styles.slider} {...{ onBlur: keyRun.end }}>
          <Slider
            minimumValue={props.minimumValue}
            maximumValue={props.maximumValue}
            keyStep={KEY_STEPS[pickerType]}
            value={chosen ?? value}
            onSlidingComplete={choose}
            a11yMessage={name}
            a11yFocusOnMount={props.a11yFocusOnMount}
            spokenValue={describe}
            qaName="arch-slider"
            renderTrack={(share) => (spectrum ? <Spectrum colours={spectrum} /> : fill(share))}
          />
        </View>
      </Closable>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: "100%", alignItems: "center", gap: size.ss9, paddingTop: size.ss6 },
  slider: { width: "100%", maxWidth: 400, flexDirection: "row" },
});
