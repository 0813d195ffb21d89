import { installHub2Sagas, installHubSagas } from "./workflows";

export default { installHub: installHubSagas, installHub2: installHub2Sagas };
