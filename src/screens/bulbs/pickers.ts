import { typeNames } from "@/nodes/profile";

/** What the arch of a light controls. White is a colour of its own on lights that have only colours. */
export const pickerTypes = {
  BRIGHTNESS: "BRIGHTNESS",
  WHITE: "WHITE",
  COLOUR: "COLOUR",
  TONE: "TONE",
} as const;
export type PickerType = keyof typeof pickerTypes;

const { BRIGHTNESS, WHITE, COLOUR, TONE } = pickerTypes;

interface Shining {
  isColoured: boolean;
  isOffWhite: boolean;
}

interface Variant {
  /** In the order of the menu. */
  pickers: readonly PickerType[];
  /** What the arch controls as the page opens. */
  firstPicker: (light: Shining) => PickerType;
}

/** What can be chosen of each type of light. All others can only be dimmed. */
export const variants: Readonly<Partial<Record<string, Variant>>> = {
  [typeNames.TUNEABLE_LIGHT]: { pickers: [BRIGHTNESS, TONE], firstPicker: () => TONE },
  [typeNames.COLOR_TUNEABLE_LIGHT]: {
    pickers: [BRIGHTNESS, TONE, COLOUR],
    firstPicker: ({ isColoured }) => (isColoured ? COLOUR : TONE),
  },
  [typeNames.COLOR_LIGHT]: {
    pickers: [BRIGHTNESS, COLOUR, WHITE],
    firstPicker: ({ isOffWhite }) => (isOffWhite ? WHITE : COLOUR),
  },
};
