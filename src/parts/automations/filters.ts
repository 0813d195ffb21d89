import type { MessageDescriptor } from "@/texts/messages";

/** By what templates are chosen. */
export const filtersType = {
  BUILD_YOUR_OWN: "BUILD_YOUR_OWN",
  BY_CATEGORY: "BY_CATEGORY",
  BY_DEVICE: "BY_DEVICE",
  SHOW_ALL: "SHOW_ALL",
  WELCOME_HOME: "WELCOME_HOME",
} as const;

export interface CurrentFilter {
  name: string;
  /** The device filter or the category that was chosen. */
  selectedItem?: string;
  /** Names it. */
  filterNameMessage?: MessageDescriptor;
  /** A title of its own for the list of templates. */
  headerMessage?: MessageDescriptor;
  headerMessageA11y?: MessageDescriptor;
}

export const everything: CurrentFilter = { name: filtersType.SHOW_ALL };
