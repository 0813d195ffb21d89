import { goOnWith } from "@/state/kept-work";
import { applyKeptTips } from "./actions";
import { keptTips } from "./kept-tips";

/** A zone doesn't follow the chosen tips yet if the last session has ended too soon. */
export default [goOnWith(keptTips, applyKeptTips)];
