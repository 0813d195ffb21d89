/*
 * Turns a list of picker types into a row of icons with names, in the order given. The names come
 * from the shared pickerNames, the icons and spoken texts from the table below. A picker type is
 * also the id of its item, which is why the id that a press returns can be cast back to
 * PickerType.
 */
import type { IconType } from "@/icons/glyphs";
import type { MessageDescriptor } from "@/texts/messages";
import { IconModeSelector } from "./icon-mode-selector";
import { pickerMessages as messages } from "./messages";
import { pickerNames } from "./picker-texts";
import { type PickerType, pickerTypes } from "./pickers";

interface ItemLook {
  icon: IconType;
  hint?: MessageDescriptor;
  disabled: MessageDescriptor;
}

/**
 * The Record type makes the compiler ask for an entry when a picker type is added. WHITE has no
 * hint, so its name is said alone while the light is on.
 */
const looks: Readonly<Record<PickerType, ItemLook>> = {
  [pickerTypes.BRIGHTNESS]: {
    icon: "SUNRISE",
    hint: messages.pickerDimmerHintA11y,
    disabled: messages.a11yPickerDimmerDisabled,
  },
  [pickerTypes.TONE]: {
    icon: "GENERIC_TEMP",
    hint: messages.pickerTuneableHintA11y,
    disabled: messages.a11yPickerTuneableDisabled,
  },
  [pickerTypes.COLOUR]: {
    icon: "DROP_SINGLE",
    hint: messages.pickerColorHintA11y,
    disabled: messages.a11yPickerColorDisabled,
  },
  [pickerTypes.WHITE]: { icon: "LIGHT", disabled: messages.a11yPickerWhiteDisabled },
};

interface IconPickerMenuProps {
  activePickerType: PickerType;
  /**
   * Must hold no type twice, since the type is the React key.
   */
  pickers: readonly PickerType[];
  /** The light is off. */
  disabled: boolean;
  /**
   * Also called when the active picker is pressed again.
   */
  handleSelectItem: (pickerType: PickerType) => void;
}

/** Lets the user choose what the arch changes. */
export const IconPickerMenu = ({
  activePickerType,
  pickers,
  disabled,
  handleSelectItem,
}: IconPickerMenuProps) => (
  <IconModeSelector
    disabled={disabled}
    selectedItemId={activePickerType}
    handleSelectItem={(id) => handleSelectItem(id as PickerType)}
  >
    {pickers.map((picker) => (
      <IconModeSelector.Item
        key={picker}
        id={picker}
        a11yMessage={pickerNames[picker]}
        a11yHint={looks[picker].hint}
        a11yDisabledMessage={looks[picker].disabled}
        a11yDisabledHint={messages.a11yDisabledIconHint}
      >
        <IconModeSelector.Icon type={looks[picker].icon} />
        <IconModeSelector.MenuText>{pickerNames[picker]}</IconModeSelector.MenuText>
      </IconModeSelector.Item>
    ))}
  </IconModeSelector>
);
