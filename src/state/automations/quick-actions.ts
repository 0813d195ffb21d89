import type { Action } from "@/api/actions-service";

export const QUICK_ACTION = "quick-action";

/** One that its user starts with a tap. */
export const isActionQuickAction = ({ events }: Pick<Action, "events">) =>
  events.some(({ type }) => type === QUICK_ACTION);
