import { askLine } from "./line";

/** Has the phone bring the app to the front, and call it again there if something has still to be done. */
export const showApp = async (call?: { task: string; data: unknown }): Promise<void> => {
  await askLine("app", call ?? {});
};
