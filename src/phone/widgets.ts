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

/** No browser has home-screen widgets. The simulated phone keeps the placed ones, and what each was told last. */
export const simulatedWidgets = {
  /** The heating product that each widget shows, by the widget's id. */
  placed: {} as Record<string, string>,
  shown: {} as Record<string, WidgetResponse>,
};

export const WidgetChecker = {
  isInformationWidgets: async () => Object.keys(simulatedWidgets.placed).length > 0,
};

export const InformationWidget = {
  getWidgets: async () => simulatedWidgets.placed,
  async update(widgetId: string, response: WidgetResponse): Promise<void> {
    simulatedWidgets.shown[widgetId] = response;
  },
};
