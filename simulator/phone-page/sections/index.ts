import { homeApp } from "./home-app";
import { notifications } from "./notifications";
import type { Section } from "./section";
import { siriShortcuts } from "./siri-shortcuts";
import { watch } from "./watch";
import { widgets } from "./widgets";

/** In the order in which the page shows them. */
export const sections: readonly Section[] = [notifications, widgets, siriShortcuts, homeApp, watch];
