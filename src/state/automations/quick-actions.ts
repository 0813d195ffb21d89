import type { Action } from "@/api/actions-service";

export const QUICK_ACTION = "quick-action";

/** One that its user starts with a tap. */
export const isActionQuickAction = (action: Pick<Action, "events"> | undefined) =>
  action?.events.some(({ type }) => type === QUICK_ACTION) ?? false;

/** Without something that starts it, or something to do, an automation does nothing. */
export const filterInvalidActions = (actions: readonly Action[]) =>
  actions.filter(({ events }) =>
    ["when", "then"].every((needed) => events.some(({ group }) => group === needed)),
  );

export const filterQuickActions = (actions: readonly Action[]) =>
  filterInvalidActions(actions).filter(isActionQuickAction);
