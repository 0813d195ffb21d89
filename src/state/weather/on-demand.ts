import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "weatherSagas",
  answers: [
    orElse(actions.fetchCurrentWeather, () => actions.fetchCurrentWeatherError()),
    orElse(actions.fetchForecastWeather, () => actions.fetchForecastWeatherError()),
    orElse(actions.fetchHistoryWeather, () => actions.fetchHistoryWeatherError()),
  ],
  load: async () => (await import("./workflows")).weatherSagas,
} satisfies WorkflowsOnDemand;
