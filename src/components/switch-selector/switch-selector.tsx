import { useRef } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

interface SegmentProps {
  name: MessageDescriptor;
  index: number;
  total: number;
  isActive: boolean;
  isDisabled: boolean;
  onPress: () => void;
}

/** Acts as the finger touches it. A screen reader sends no touch, so that its press acts instead. */
function Segment({ name, index, total, isActive, isDisabled, onPress }: SegmentProps) {
  const wasTouched = useRef(false);
  const touch = () => {
    wasTouched.current = true;
    onPress();
  };
  const press = () => {
    if (!wasTouched.current) onPress();
    wasTouched.current = false;
  };
  const label = [name, { ...a11yMessages.a11yCount, values: { count: index + 1, total } }];
  const a11y = getA11yQAProps(
    {
      label: isActive ? [...label, a11yMessages.a11ySelected] : label,
      hint: isActive ? undefined : a11yMessages.a11yDoubleTapSelect,
      role: "button",
      accessibilityState: { disabled: isDisabled },
    },
    `${formatMessage(name)}${isActive ? "-selected" : ""}`,
  );
  return (
    <Pressable {...a11y} disabled={isDisabled} onPressIn={touch} onPress={press} style={styles.segment}>
      <TextMedium2 allowResize={false} style={isActive && styles.active}>
        {name}
      </TextMedium2>
    </Pressable>
  );
}

interface SwitchSelectorProps {
  modeData: readonly { name: MessageDescriptor }[];
  /** An index beyond the segments marks none. */
  activeIndex: number;
  onPress: (index: number) => void;
  isDisabled?: boolean;
}

/** A row of modes with a highlight that slides to the active one. */
export function SwitchSelector({ modeData, activeIndex, onPress, isDisabled = false }: SwitchSelectorProps) {
  const total = modeData.length;
  const place = { width: `${100 / total}%`, transform: [{ translateX: `${activeIndex * 100}%` }] } as const;
  return (
    <View style={[styles.track, isDisabled && styles.disabled]}>
      {activeIndex >= 0 && (
        <View style={[styles.place, place]}>
          <View style={styles.highlight} />
        </View>
      )}
      {modeData.map(({ name }, index) => (
        <Segment
          key={name.id}
          name={name}
          index={index}
          total={total}
          isActive={index === activeIndex}
          isDisabled={isDisabled}
          onPress={() => onPress(index)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  track: {
    flexDirection: "row",
    width: "100%",
    maxWidth: 330,
    height: 48,
    borderWidth: 1,
    borderColor: theme.colors.stone,
    borderRadius: size.br2,
    backgroundColor: theme.colors.white,
  },
  disabled: { opacity: 0.6 },
  place: {
    position: "absolute",
    top: 0,
    bottom: 0,
    padding: 4,
    transitionProperty: "transform",
    transitionDuration: "100ms",
  } as object,
  highlight: { flex: 1, borderRadius: size.br1, backgroundColor: theme.colors.slate },
  segment: { flex: 1, alignItems: "center", justifyContent: "center" },
  active: { color: theme.colors.white },
});
