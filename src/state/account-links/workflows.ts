import { call, put, select } from "typed-redux-saga";
import * as service from "@/api/account-links";
import { answerOf, dataOf, sendOnce } from "@/api/held";
import { askUntilFree } from "@/api/until-known";
import { typeNames } from "@/nodes/profile";
import { placeNewProducts, productsOf } from "@/state/dashboard/new-products";
import { getHotWaterProductIds } from "@/state/heating-control/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { createFindNew } from "@/state/install/find-new";
import type { RootState } from "@/state/root-reducer";
import { watchLatest } from "@/state/workflow-runner";
import { type LinkName, linkActions } from "./actions";

interface Maker {
  /** Of what it brings into the home. */
  productType: string;
  /** The settings that hold the addresses of its services. */
  authUrl: string;
  registerUrl: string;
  /** The products whose place on the dashboard the new one takes. */
  getReplacedIds?: (state: RootState) => string[];
}

function createLinkSagas(link: LinkName, { productType, authUrl, registerUrl, getReplacedIds }: Maker) {
  const actions = linkActions[link];

  function* fetchAuthUrlSaga() {
    const homeId = yield* select(getCurrentHomeId);
    const [answer, error] = yield* call(() =>
      answerOf(() => askUntilFree(() => dataOf(service.fetchAuthorizationUrl(authUrl, homeId)))),
    );
    yield* put(error ? actions.fetchAuthUrlError() : actions.fetchAuthUrlSuccess(answer));
  }

  function* registerDeviceSaga({ payload: { code } }: ReturnType<typeof actions.registerDevice>) {
    const homeId = yield* select(getCurrentHomeId);
    const findNew = yield* createFindNew(productType);
    const find = async () => {
      const found = await findNew();
      return found && [found];
    };
    const register = () => service.registerDevice(registerUrl, homeId, code.reveal());
    const [devices, error] = yield* call(() => sendOnce<readonly service.RegisteredDevice[]>(register, find));
    if (error) {
      yield* put(actions.registerDeviceError());
      return;
    }
    const id = devices[0]?.id;
    if (id) yield* placeNewProducts(productsOf(id), { homeId, getReplacedIds });
    yield* put(actions.registerDeviceSuccess(devices));
  }

  return [
    watchLatest(actions.fetchAuthUrl, fetchAuthUrlSaga),
    watchLatest(actions.registerDevice, registerDeviceSaga),
  ];
}

export const installHeatPumpSagas = createLinkSagas("heatPump", {
  productType: typeNames.HEAT_PUMP,
  authUrl: "heatPump:daikinAuthURL",
  registerUrl: "heatPump:daikinRegisterDeviceURL",
});
export const installMixergySagas = createLinkSagas("tank", {
  productType: typeNames.MIXERGY,
  authUrl: "mixergy:authURL",
  registerUrl: "mixergy:registerDeviceURL",
  getReplacedIds: getHotWaterProductIds,
});
