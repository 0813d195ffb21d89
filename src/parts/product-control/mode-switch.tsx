import { StyleSheet, View } from "react-native";
import { getQAProps } from "@/components/accessibility/qa-mode";
import { SwitchSelector } from "@/components/switch-selector/switch-selector";
import { useMode } from "@/state/bulbs/use-mode";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { getModeIndex, type ModeEntry } from "./modes";

interface ModeSwitchProps {
  /** Of a light, a group of lights or a plug. */
  id: string;
  modes: readonly ModeEntry[];
  /** What is said of the switch. */
  purpose: MessageDescriptor;
}

/** Lets a light or plug follow its week or the user. */
export function ModeSwitch({ id, modes, purpose }: ModeSwitchProps) {
  const { mode, changeMode } = useMode(id);
  const choose = (index: number) => {
    const key = modes[index]?.key;
    if (key === "MANUAL" || key === "SCHEDULE") void changeMode(key);
  };
  return (
    <View
      role="group"
      aria-label={formatMessage(purpose)}
      {...getQAProps("mode-selector")}
      style={styles.full}
    >
      <SwitchSelector isLight modeData={modes} activeIndex={getModeIndex(modes, mode)} onPress={choose} />
    </View>
  );
}

const styles = StyleSheet.create({ full: { width: "100%" } });
