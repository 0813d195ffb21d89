import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Touchable } from "@/components/accessibility/touchable";
import { Button } from "@/components/button/button";
import { OverlayModal } from "@/components/modal/overlay-modal";
import { NO_SURFACE } from "@/components/modal/use-surface-tap";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4Center, TextRegular2Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { filterMessages as messages } from "./messages";

export interface GridFilter {
  id: string;
  icon: IconType;
  label: MessageDescriptor;
}

/** What is chosen after a tap. Nothing chosen means everything. */
const toggleFilter = (chosen: readonly string[], id: string) =>
  chosen.includes(id) ? chosen.filter((other) => other !== id) : [...chosen, id];

interface FilterButtonProps extends Omit<GridFilter, "id"> {
  isSelected: boolean;
  onPress: () => void;
}

const FilterButton = ({ icon, label, isSelected, onPress }: FilterButtonProps) => (
  <Touchable
    a11y={{
      label,
      hint: isSelected ? a11yMessages.a11yDoubleTapUncheck : a11yMessages.a11yDoubleTapCheck,
      role: "checkbox",
      accessibilityState: { checked: isSelected },
    }}
    onPress={onPress}
    style={styles.item}
  >
    <View style={[styles.circle, isSelected && styles.selected]}>
      <Icon type={icon} colour={isSelected ? theme.colors.white : theme.colors.slate} />
    </View>
    <TextRegular2Center>{label}</TextRegular2Center>
  </Touchable>
);

interface CardProps {
  filters: readonly GridFilter[];
  chosen: readonly string[];
  onDone: (chosen: readonly string[]) => void;
}

/** Starts from what is in force at each opening. */
function FilterCard({ filters, chosen: inForce, onDone }: CardProps) {
  const [chosen, setChosen] = useState(inForce);
  return (
    <View {...NO_SURFACE} style={styles.card}>
      <TextMedium4Center role="heading">{messages.filter}</TextMedium4Center>
      <View style={styles.grid}>
        <FilterButton
          icon="DASHBOARD"
          label={messages.all}
          isSelected={chosen.length === 0}
          onPress={() => setChosen([])}
        />
        {filters.map(({ id, ...filter }) => (
          <FilterButton
            key={id}
            {...filter}
            isSelected={chosen.includes(id)}
            onPress={() => setChosen(toggleFilter(chosen, id))}
          />
        ))}
      </View>
      <Button message={messages.done} onPress={() => onDone(chosen)} hasNoMargin />
    </View>
  );
}

interface IconGridFilterProps extends CardProps {
  isOpen: boolean;
  /** Leaves everything as it is. */
  onClose: () => void;
}

/** Lets the user choose which kinds of entries a list shows. */
export const IconGridFilter = ({ isOpen, onClose, ...card }: IconGridFilterProps) => (
  <OverlayModal isModalOpen={isOpen} onRequestClose={onClose} animationType="fade">
    <View style={styles.centred}>
      <FilterCard {...card} />
    </View>
  </OverlayModal>
);

const styles = StyleSheet.create({
  centred: { flex: 1, alignItems: "center", justifyContent: "center", padding: size.ss6 },
  card: {
    width: "100%",
    maxWidth: 400,
    gap: size.ss8,
    padding: size.ss8,
    borderRadius: size.br2,
    backgroundColor: theme.colors.white,
  },
  grid: { flexDirection: "row", flexWrap: "wrap", rowGap: size.ss6 },
  item: { width: "33.33%", alignItems: "center", gap: size.ss3 },
  circle: {
    width: 48,
    height: 48,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 2,
    borderRadius: 24,
    borderColor: theme.colors.stone,
    backgroundColor: theme.colors.white,
  },
  selected: { borderColor: theme.colors.slate, backgroundColor: theme.colors.slate },
});
