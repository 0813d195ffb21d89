/*
 * Draws one radio row per item and keeps no choice of its own: the caller takes the id from
 * onChoose and passes it back as chosenId. Without a chosenId no row is active. Ids have to be
 * unique, as they are the React keys and decide which row is active.
 */
import { View } from "react-native";
import { SingleLineRadio } from "@/components/cell/choice-rows";
import type { IconType } from "@/icons/glyphs";
import type { MessageDescriptor } from "@/texts/messages";

interface RadioChoiceProps {
  icon?: IconType;
  items: readonly { id: string; name: string | MessageDescriptor }[];
  chosenId?: string;
  onChoose: (id: string) => void;
}

/** Rows of which one can be chosen. */
export const RadioChoice = ({ icon, items, chosenId, onChoose }: RadioChoiceProps) => (
  <View role="radiogroup">
    {items.map(({ id, name }) => (
      <SingleLineRadio
        key={id}
        icon={icon}
        text={name}
        isActive={id === chosenId}
        onValueChange={() => onChoose(id)}
        hasKeyline={false}
        noHorizontalPadding
      />
    ))}
  </View>
);
