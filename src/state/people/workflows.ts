import { fetchExistingPINS, getPeople } from "@/state/security/people-actions";
import { watchLatest } from "@/state/workflow-runner";
import { accessSagas } from "./access-workflows";
import { roleSagas } from "./change-role";
import { pictureSagas } from "./picture-workflows";
import { pinSagas } from "./pin-workflows";
import { fetchExistingPinsActionSaga, getPeopleSaga } from "./read-people";

export const securityPeopleSagas = [
  watchLatest(getPeople, getPeopleSaga),
  watchLatest(fetchExistingPINS, fetchExistingPinsActionSaga),
  ...accessSagas,
  ...roleSagas,
  ...pinSagas,
  ...pictureSagas,
];
