import { call, put, select } from "typed-redux-saga";
import { devConsole, TAGS } from "@/log/dev-console";
import { log } from "@/log/log";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { type ProductScreen, screenIds } from "@/navigation/screen-ids";
import { typeNames } from "@/nodes/profile";
import type { ProductItem } from "@/nodes/types";
import { requestAlert } from "@/state/alerts/actions";
import { attemptTriggerQuickAction } from "@/state/automations/actions";
import { triggerStates } from "@/state/automations/reducer";
import { isQuickAction, quickActionStatus } from "@/state/automations/selectors";
import { getHub } from "@/state/devices/selectors";
import { isHubHeatingOfflineTroubleShootingEnabled } from "@/state/devices/troubleshooting";
import { getIsUserTypeOwnerOrPartner } from "@/state/homes/selectors";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { getProductItemById, getProductLink } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { onCellShortPress } from "./actions";

type Outcome = { name: string; text: string; step?: () => unknown };

interface CellProps {
  id: string;
  product?: ProductItem;
}

const open = (screen: ProductScreen, props: CellProps) => () => corvelNavigate.push(screen, props);

const NOTHING: Outcome = { name: "no_action_taken", text: "no action taken" };

/** What a tap on a product or quick action leads to. */
function decide(state: RootState, id: string): Outcome {
  if (isQuickAction(state, { actionId: id })) {
    const isBusy = quickActionStatus(state, { actionId: id }).displayState === triggerStates.TRIGGERED;
    return isBusy ? NOTHING : { name: "trigger_quick_action", text: "triggering quick action" };
  }
  // The user goes by what the cell shows.
  const product = getProductItemById(state, { id });
  if (!product) return { name: "product_not_found", text: "product is undefined" };
  const link = getProductLink(state, { id });
  if (!link) return { name: "product_link_not_created", text: "productLink is undefined" };

  const isOnline = Boolean(product.props.online);
  const mayTroubleshoot = getIsUserTypeOwnerOrPartner(state);
  if (isHubHeatingOfflineTroubleShootingEnabled(state, { id }) && mayTroubleshoot) {
    const screen = screenIds.troubleshootingHeatingOrHubOffline;
    return {
      name: "navigate_to_heating_hub_offline_troubleshooting",
      text: `navigated to ${screen}`,
      step: open(screen, { id }),
    };
  }
  const isHubOffline = getHub(state)?.props.online === false;
  if (!isHubOffline && product.type === typeNames.TRV_CONTROL && !isOnline) {
    const screen = screenIds.trvTroubleshooting;
    return {
      name: "navigate_to_trv_offline_troubleshooting",
      text: `navigated to ${screen}`,
      step: open(screen, { id }),
    };
  }
  if (!isOnline && !mayTroubleshoot) return NOTHING;
  return {
    name: "navigate_to_product_control",
    text: `navigated to ${link}`,
    step: open(link, { product, id }),
  };
}

export function* onCellPressSaga({ payload }: ReturnType<typeof onCellShortPress>) {
  const { customisationId: id } = payload;
  const { name, text, step } = yield* select(decide, id);
  devConsole.info(TAGS.NAVIGATION, `${onCellShortPress.type}: ${text}`);
  log.info(`dashboard_cell_press: ${name}, ${id}`);
  if (name === "trigger_quick_action") {
    const missingRight = yield* select(getMissingRight);
    yield* put(
      missingRight
        ? requestAlert({ text: missingRight })
        : attemptTriggerQuickAction({ actionId: id, isWidgetRequest: false }),
    );
  } else if (step) {
    yield* call(step);
  }
}
