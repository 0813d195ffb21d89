import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { A11yArgs } from "@/components/accessibility/a11y-props";
import { Button, type ButtonMember } from "@/components/button/button";
import type { IconType } from "@/icons/glyphs";
import { messages } from "@/texts/general";
import type { MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";
import { Sheet } from "./sheet";

interface SheetButton {
  title: MessageDescriptor | string;
  action: () => void;
  icon?: IconType;
  /** A member of the button family. */
  Component?: ButtonMember;
  a11yArgs?: Pick<A11yArgs, "label" | "hint" | "role">;
}

interface ModalActionSheetProps {
  isModalVisible?: boolean;
  onClose?: () => void;
  buttonText?: MessageDescriptor | string;
  /** What the main button does in place of closing the sheet. */
  onSave?: () => void;
  isMainButtonSecondary?: boolean;
  a11yHintMessage?: MessageDescriptor | string;
  withSecondaryButton?: boolean;
  secondaryButtonText?: MessageDescriptor | string;
  onSecondaryPress?: () => void;
  /** Leaves only `buttons`, and those of the content. */
  isButtonHidden?: boolean;
  /** They stand above the main button. */
  buttons?: readonly SheetButton[];
  hideA11yCloseBtn?: boolean;
  children?: ReactNode;
}

/** A bottom sheet with any content and some buttons. It closes when its owner says so. */
export function ModalActionSheet(props: ModalActionSheetProps) {
  const { isModalVisible = false, onClose, onSave = onClose, onSecondaryPress = onClose } = props;
  const { buttonText = messages.ok, secondaryButtonText = messages.cancel, buttons = [] } = props;
  const MainButton = props.isMainButtonSecondary ? Button.Secondary : Button;
  return (
    <Sheet isOpen={isModalVisible} onClose={onClose} hideA11yCloseBtn={props.hideA11yCloseBtn}>
      {props.children}
      <View style={styles.buttons}>
        {buttons.map(({ title, icon, action, Component = Button, a11yArgs = {} }, place) => (
          <Component
            // biome-ignore lint/suspicious/noArrayIndexKey: two buttons may have the same title
            key={place}
            message={title}
            icon={icon}
            onPress={action}
            a11yMessage={a11yArgs.label}
            a11yHint={a11yArgs.hint}
            a11yRole={a11yArgs.role}
            hasNoMargin
          />
        ))}
        {!props.isButtonHidden && (
          <MainButton message={buttonText} onPress={onSave} a11yHint={props.a11yHintMessage} hasNoMargin />
        )}
        {!props.isButtonHidden && props.withSecondaryButton && (
          <Button.Secondary message={secondaryButtonText} onPress={onSecondaryPress} hasNoMargin />
        )}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: size.ss5, paddingTop: size.ss8, paddingHorizontal: size.ss8 },
});
