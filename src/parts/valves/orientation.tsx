import { useEffect, useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Alert } from "@/components/alert/alert";
import { setFocus } from "@/components/screen/focus-on-open";
import { WidthContainer } from "@/components/screen/width-container";
import { getIsAccessibilityEnabled } from "@/state/application/selectors";
import { useStored } from "@/state/use-stored";
import { trvOrientation } from "@/state/valves/constants";
import { useUpdateTrv } from "@/state/valves/operations";
import { getTrvOrientation } from "@/state/valves/selectors";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { ButtonWithImage } from "./button-with-image";
import { ValveDrawing } from "./drawings";
import { orientationMessages as messages } from "./messages";

type Orientation = keyof typeof trvOrientation;

const choices = [
  { value: trvOrientation.ANGLE_180, name: "vertical" },
  { value: trvOrientation.ANGLE_0, name: "horizontal" },
] as const;

interface ButtonTexts {
  /** What the buttons say, in place of what they say in the settings. */
  texts?: Readonly<Record<"vertical" | "horizontal" | "buttonHint", MessageDescriptor>>;
}

interface ButtonsComponentProps extends ButtonTexts {
  /** Missing for a valve that has never told how it's mounted. */
  orientation?: string;
  /** Gives what a press on a button does. */
  setTRVOrientation: (value: Orientation) => () => void;
  isScreenReaderEnabled: boolean;
}

/** How a valve is mounted, as two pictures to choose from. */
export function ButtonsComponent(props: ButtonsComponentProps) {
  const { orientation, setTRVOrientation, isScreenReaderEnabled, texts = messages } = props;
  const selected = useRef<View>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the focus follows the choice
  useEffect(() => {
    if (isScreenReaderEnabled) setFocus(selected);
  }, [isScreenReaderEnabled, orientation]);
  return (
    <View style={styles.buttons}>
      {choices.map(({ value, name }) => (
        <ButtonWithImage
          key={value}
          ref={value === orientation ? selected : undefined}
          text={texts[name]}
          image={<ValveDrawing name={name} size={120} />}
          selected={value === orientation}
          onPress={setTRVOrientation(value)}
          hint={{ ...texts.buttonHint, values: { orientation: formatMessage(texts[name]) } }}
        />
      ))}
    </View>
  );
}

/** The same for a valve, which is told at once. */
export function Buttons({ id, texts }: ButtonTexts & { id: string }) {
  const { updateTrv } = useUpdateTrv(id);
  return (
    <ButtonsComponent
      texts={texts}
      orientation={useStored(getTrvOrientation, { id })}
      setTRVOrientation={(viewingAngle) => () => void updateTrv({ viewingAngle })}
      isScreenReaderEnabled={useStored(getIsAccessibilityEnabled)}
    />
  );
}

/** Tells a valve how it's mounted, so that it measures the right temperature. */
export const TRVOrientation = ({ id }: { id: string }) => (
  <>
    <Alert />
    <ScrollView style={styles.page}>
      <WidthContainer style={styles.content}>
        <TextRegular3>{messages.description}</TextRegular3>
        <Buttons id={id} />
      </WidthContainer>
    </ScrollView>
  </>
);

const styles = StyleSheet.create({
  page: { alignSelf: "stretch" },
  content: { gap: size.ss8, padding: size.ss8 },
  buttons: { flexDirection: "row", justifyContent: "center", gap: size.ss6 },
});
