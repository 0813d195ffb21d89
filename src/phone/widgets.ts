import { askLine, hasLine } from "./line";

// What the phone's own side of the home-screen widgets offers to the app. No browser has widgets, so only the simulated
// phone has this service. On any other phone none is placed.

/** A heating zone that an information widget can show. */
export interface Zone {
  name: string;
  heatingProductId: string;
}

/** What somebody who places an information widget chooses from. */
export interface ConfigResponse {
  isLoggedIn: boolean;
  areWidgetsSupported: boolean;
  zones: Zone[];
}

/** What an information widget shows of one heating zone. */
export interface WidgetResponse {
  isLoggedIn: boolean;
  isHolidayMode: boolean;
  /** The heating zones of the home. */
  pmzCount: number;
  /** Whether the zone that the widget shows is still there. */
  isRequestedPmzAvailable: boolean;
  insideTempDisplayValue: string;
  targetTempDisplayValue: string;
  outsideTempDisplayValue: string;
  targetReachedStatus: string;
  postCodeDisplayValue: string;
  weatherTypeDisplayValue: string;
}

interface QuickAction {
  id: string;
  name: string;
}

/** A quick action that was pressed in a widget, and how it went. */
export interface WidgetEvent {
  id: string;
  /** In milliseconds. */
  timestamp: number;
  status: string;
}

async function ask(request: string, content: object = {}): Promise<unknown> {
  return hasLine() ? askLine("widgets", { request, ...content }) : undefined;
}
const isTrue = async (request: string) => (await ask(request)) === true;
const tell = async (request: string, content?: object): Promise<void> => {
  await ask(request, content);
};

export const WidgetChecker = {
  isInformationWidgets: () => isTrue("WidgetChecker.isInformationWidgets"),
  isActionsWidgets: () => isTrue("WidgetChecker.isActionsWidgets"),
  /** Whether there is a widget of any kind. */
  hasWidgets: () => isTrue("WidgetChecker.hasWidgets"),
};

export const InformationWidget = {
  setup: (config: ConfigResponse) => tell("InformationWidget.setup", { config }),
  update: (appWidgetId: string, response: WidgetResponse) =>
    tell("InformationWidget.update", { appWidgetId, response }),
  /** The heating product that each placed widget shows, by the widget's id. */
  getWidgets: async () => ((await ask("InformationWidget.getWidgets")) ?? {}) as Record<string, string>,
};

export const ActionsWidget = {
  update: (list: readonly QuickAction[]) => tell("ActionsWidget.update", { list }),
  triggered: (action: QuickAction) => tell("ActionsWidget.triggered", { action }),
  error: (action: QuickAction) => tell("ActionsWidget.error", { action }),
  loggedOut: () => tell("ActionsWidget.loggedOut"),
};

export const SecurityWidget = {
  hasWidgetInstances: () => isTrue("SecurityWidget.hasWidgetInstances"),
  /** Since when the alarm goes off, in milliseconds. */
  showSecurityAlarm: (start?: number) => tell("SecurityWidget.showSecurityAlarm", { start }),
  /** Without a mode for a home that has no alarm. */
  showSelectedSecurityMode: (mode?: string) => tell("SecurityWidget.showSelectedSecurityMode", { mode }),
  showUserNotLoggedIn: () => tell("SecurityWidget.showUserNotLoggedIn"),
};

export const EventTracker = {
  getEvents: () => ask("EventTracker.getEvents"),
  clearEvents: () => tell("EventTracker.clearEvents"),
};
