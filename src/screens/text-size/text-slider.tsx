import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { StepSlider } from "@/components/step-slider/step-slider";
import { setTextSizeOffset } from "@/state/text-size/actions";
import {
  getTextSizeSliderIndex,
  SLIDER_MAX_POSITION,
  SLIDER_MIN_POSITION,
  TEXT_SIZE_OFFSETS,
} from "@/state/text-size/selectors";
import { TextMedium2, TextMedium4 } from "@/theme/text";
import { size } from "@/theme/theme";

const SAMPLE = "Aa";

interface TextSliderComponentProps {
  /** The position that it starts from. */
  value: number;
  setTextSizeOffset: (payload: { offset: number }) => void;
}

/** The slider between a small and a large sample, which keep their sizes. */
export const TextSliderComponent = (props: TextSliderComponentProps) => (
  <View style={styles.row}>
    <TextMedium2 allowResize={false} aria-hidden style={styles.small}>
      {SAMPLE}
    </TextMedium2>
    <StepSlider
      value={props.value}
      minimumValue={SLIDER_MIN_POSITION}
      maximumValue={SLIDER_MAX_POSITION}
      onComplete={(position) => props.setTextSizeOffset({ offset: TEXT_SIZE_OFFSETS[position] ?? 0 })}
    />
    <TextMedium4 allowResize={false} aria-hidden style={styles.large}>
      {SAMPLE}
    </TextMedium4>
  </View>
);

export function TextSlider() {
  const dispatch = useDispatch();
  const value = useSelector(getTextSizeSliderIndex);
  return (
    <TextSliderComponent
      value={value}
      setTextSizeOffset={(payload) => void dispatch(setTextSizeOffset(payload))}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    marginVertical: size.ss8,
  },
  small: { marginRight: size.ss4 },
  large: { marginLeft: size.ss4 },
});
