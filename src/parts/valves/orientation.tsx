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
import { TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { ButtonWithImage } from "./button-with-image";
import { ValveDrawing } from "./drawings";
import { orientationMessages as messages } from "./messages";

type Orientation = keyof typeof trvOrientation;

const choices = [
  { value: trvOrientation.ANGLE_180, text: messages.vertical, drawing: "vertical" },
  { value: trvOrientation.ANGLE_0, text: messages.horizontal, drawing: "horizontal" },
] as const;

interface ButtonsComponentProps {
  /** Missing for a valve that has never told how it's mounted. */
  orientation?: string;
  /** Gives what a press on a button does. */
  setTRVOrientation: (value: Orientation) => () => void;
  isScreenReaderEnabled: boolean;
}

/** How a valve is mounted, as two pictures to choose from. */
export function ButtonsComponent(props: ButtonsComponentProps) {
  const { orientation, setTRVOrientation, isScreenReaderEnabled } = props;
  const selected = useRef<View>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the focus follows the choice
  useEffect(() => {
    if (isScreenReaderEnabled) setFocus(selected);
  }, [isScreenReaderEnabled, orientation]);
  return (
    <View style={styles.buttons}>
      {choices.map(({ value, text, drawing }) => (
        <ButtonWithImage
          key={value}
          ref={value === orientation ? selected : undefined}
          text={text}
          image={<ValveDrawing name={drawing} size={120} />}
          selected={value === orientation}
          onPress={setTRVOrientation(value)}
          hint={{ ...messages.buttonHint, values: { orientation: formatMessage(text) } }}
        />
      ))}
    </View>
  );
}

/** The same for a valve, which is told at once. */
export function Buttons({ id }: { id: string }) {
  const { updateTrv } = useUpdateTrv(id);
  return (
    <ButtonsComponent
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
