import { useState } from "react";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { size, theme } from "@/theme/theme";
import { PickerModalWithDarkMode } from "./picker-modal";

export interface PhonePickerModalProps {
  type: "date" | "time";
  title: MessageDescriptor | string;
  /** As the browser writes it: "2024-07-01" or "09:30". */
  value: string;
  isModalVisible: boolean;
  onClose: () => void;
  /** Called once the user is done. */
  onPick: (value: string) => void;
  min?: string;
  max?: string;
  /** In seconds. */
  step?: number;
}

/** The phone's own way to choose a day or a time. Each time it opens, it starts from the given value. */
export function PhonePickerModal(props: PhonePickerModalProps) {
  const { title, value, isModalVisible, onClose, onPick, ...input } = props;
  const [wasVisible, setWasVisible] = useState(isModalVisible);
  const [picked, setPicked] = useState({ value, isValid: true });
  if (isModalVisible !== wasVisible) {
    setWasVisible(isModalVisible);
    setPicked({ value, isValid: true });
  }
  return (
    <PickerModalWithDarkMode
      isModalVisible={isModalVisible}
      title={title}
      onClose={onClose}
      onSave={() => onPick(picked.value)}
      shouldDisableDoneButton={!picked.isValid}
    >
      <input
        {...input}
        required
        aria-label={typeof title === "string" ? title : formatMessage(title)}
        value={picked.value}
        onChange={({ target: { value: next, validity } }) =>
          setPicked({ value: next, isValid: validity.valid || validity.stepMismatch })
        }
        style={inputStyle}
      />
    </PickerModalWithDarkMode>
  );
}

const inputStyle = {
  minHeight: size.ss11,
  padding: `0 ${theme.spacerSizes.ss6}`,
  border: `1px solid ${theme.colors.stone}`,
  borderRadius: size.br1,
  font: `${theme.fontSizes.fs4} system-ui, sans-serif`,
  color: theme.colors.slate,
  backgroundColor: theme.colors.white,
};
