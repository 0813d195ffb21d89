import { StyleSheet } from "react-native";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { size, theme } from "@/theme/theme";
import { confirmDestruction } from "./confirm-destruction";
import { commonMessages } from "./messages";

interface TrashItemProps {
  /** What the user is asked before anything is deleted. */
  title: MessageDescriptor | string;
  description: MessageDescriptor | string;
  disabled?: boolean;
  /** Names the item where there are several. */
  a11yMessage?: SpokenText;
  onDelete: () => void;
}

/** Deletes one item, once the user has confirmed it. */
export function TrashItem({ title, description, disabled = false, onDelete, ...props }: TrashItemProps) {
  const { a11yMessage = "trash" } = props;
  const confirm = () => confirmDestruction(title, description, commonMessages.delete, onDelete);
  return (
    <Touchable
      a11y={{ label: a11yMessage, role: "button", accessibilityState: { disabled } }}
      qa={["trash"]}
      disabled={disabled}
      onPress={() => void confirm()}
      style={styles.control}
    >
      <Icon type="TRASH" colour={disabled ? theme.colors.stone : theme.colors.midnight} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  control: { width: size.ss10, height: size.ss10, alignItems: "center", justifyContent: "center" },
});
