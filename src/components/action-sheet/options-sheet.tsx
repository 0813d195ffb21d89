import { useEffect, useEffectEvent, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { messages } from "@/texts/general";
import { size } from "@/theme/theme";
import { Item, type SheetOption } from "./options-sheet-item";
import { Sheet } from "./sheet";

interface ActionSheetProps {
  isActionSheetOpen: boolean;
  options: readonly SheetOption[];
  onCancel: () => void;
  qaName?: string;
}

/** Acts once the sheet that holds it has gone from the screen. */
function WhenGone({ act }: { act: () => void }) {
  const end = useEffectEvent(act);
  useEffect(() => () => end(), []);
  return null;
}

/** A list of actions that rises from the bottom of the screen. */
export function ActionSheet({ isActionSheetOpen, options, onCancel, qaName = "cancel" }: ActionSheetProps) {
  const pressed = useRef<SheetOption>(undefined);
  const press = (option: SheetOption) => {
    if (option.isDisabled) return;
    pressed.current = option;
    option.onPress();
  };
  const cancel = () => {
    pressed.current = undefined;
    onCancel();
  };
  const finish = () => {
    const option = pressed.current;
    pressed.current = undefined;
    option?.onPressAfterDismiss?.();
  };
  return (
    <Sheet isOpen={isActionSheetOpen} onClose={cancel} hideA11yCloseBtn>
      <WhenGone act={finish} />
      <View style={styles.content}>
        <View style={styles.group}>
          {options.map((option, place) => (
            <Item
              // biome-ignore lint/suspicious/noArrayIndexKey: the options have no other name than their place
              key={place}
              option={option}
              onPress={press}
              isFirstItem={place === 0}
              isLastItem={place === options.length - 1}
              a11yProps={{
                label: option.labelA11y ?? option.label,
                hint: option.hintA11y,
                role: option.roleA11y ?? "button",
                accessibilityState: { disabled: option.isDisabled },
              }}
            />
          ))}
        </View>
        <Button.Secondary message={messages.cancel} onPress={cancel} qaName={qaName} hasNoMargin />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: size.ss6, paddingHorizontal: size.ss6 },
  group: { gap: 1 },
});
