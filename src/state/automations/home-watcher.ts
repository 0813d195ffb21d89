import { goOnWith } from "@/state/kept-work";
import { finishCreation } from "./editor-actions";
import { creations } from "./kept-creation";

/** Nobody knows whether the home has a new automation, if the last session has ended before it was answered. */
export default [goOnWith(creations, finishCreation)];
