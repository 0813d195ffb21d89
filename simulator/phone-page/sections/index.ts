import { notifications } from "./notifications";
import type { Section } from "./section";

/** In the order in which the page shows them. */
export const sections: readonly Section[] = [notifications];
