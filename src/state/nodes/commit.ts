import type { ThunkAction, UnknownAction } from "@reduxjs/toolkit";
import { notePress, type Press } from "@/api/press";
import { isConnectionLost, UnansweredError } from "@/api/request";
import { linksFeature } from "@/nodes/features";
import { type NodeChange, type NodeUpdate, type ProductItem, updateTypes } from "@/nodes/types";
import { type AlertText, alertTypes, requestAlert, requestErrorAlert } from "@/state/alerts/actions";
import { type Attempt, endOf } from "@/state/alerts/attempts";
import { failureText } from "@/state/alerts/tell-failure";
import { getIsLoggedIn } from "@/state/application/selectors";
import { untilLeft } from "@/state/at-page-end";
import { cleanupNodes } from "@/state/dashboard/actions";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getProductItems } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { generic } from "@/texts/feedback";
import { aimOf, attemptChange } from "./attempt";
import { createNode, deleteNode, writeCamera, writeNode } from "./writes";

export type Operation<Result> = ThunkAction<Promise<Result>, RootState, unknown, UnknownAction>;

/** How one item of a commit has ended. Without an error, the home has taken it. */
export interface ItemResult {
  error?: unknown;
  /** By this, the platform is asked for a node that is being created. */
  caretakerId?: string;
}

export interface CommitOptions {
  /** The home that the nodes belong to, if the user may look at another one by now. */
  homeId?: string;
  /** Whether the home is read again after a change over HTTP. */
  shouldInvalidateCache?: boolean;
  /** Items go out at once, not one after another. Those for one node keep their order all the same. */
  isTogether?: boolean;
  /** The caller tells the user of a failure. */
  isQuiet?: boolean;
  /** What the user is told of a failure, in place of the general text. */
  failure?: AlertText;
  /** If it had to wait for its turn since. */
  press?: Press;
  /** What goes first. */
  after?: Promise<unknown>;
}

const writeAgain = (homeId: string, payload: NodeChange) =>
  commit([{ type: updateTypes.NODE_UPDATE, payload }], { homeId });

/** Starts one item. */
const commitItem =
  (item: NodeUpdate, options: CommitOptions): Operation<ItemResult> =>
  async (dispatch) => {
    try {
      switch (item.type) {
        case updateTypes.NODE_UPDATE:
          return await dispatch(writeNode(item.payload, options, writeAgain));
        case updateTypes.NODE_DELETE:
          await Promise.all([item.payload].flat().map((id) => dispatch(deleteNode(id, options))));
          return {};
        case updateTypes.NODE_CREATE:
          return await dispatch(createNode(item.payload, options));
        case updateTypes.CAMERA_UPDATE:
          return await dispatch(writeCamera(item.payload, options));
      }
    } catch (error) {
      return { error };
    }
  };

const isUntold = ({ error }: ItemResult) =>
  error !== undefined && !(error as { alertRequested?: boolean }).alertRequested;

/** Whether nobody has answered, so that the home may still do it. */
const isOpen = ({ error }: ItemResult) => error instanceof UnansweredError || isConnectionLost(error);

/** Tells the user once when something has failed. */
export const tellOfFailedWrites =
  (
    results: readonly ItemResult[],
    failure: AlertText = generic.UNEXPECTED_ERROR,
    attempt?: Attempt,
  ): ThunkAction<void, RootState, unknown, UnknownAction> =>
  (dispatch, getState) => {
    const untold = results.filter(isUntold);
    if (untold.length === 0 || !getIsLoggedIn(getState())) return;
    const refused = untold.find((result) => !isOpen(result));
    const alert = refused
      ? requestErrorAlert(failureText(refused.error, failure))
      : requestAlert({ text: generic.NO_ANSWER, type: alertTypes.WARNING });
    dispatch(attempt ? endOf(attempt, alert, getState()) : alert);
  };

/** Tidies the dashboard after nodes were deleted, given the products that there were before. */
export const deleteNodesCleanup =
  (
    ids: readonly string[],
    products: readonly ProductItem[],
  ): ThunkAction<void, RootState, unknown, UnknownAction> =>
  (dispatch) => {
    const nodes = products.filter(({ id, parent = "" }) => ids.includes(id) || ids.includes(parent));
    if (nodes.length > 0) dispatch(cleanupNodes({ nodes }));
  };

/** Whether the next ones wait for it: a light leaves its group before it joins another, a zone goes before its thermostat. */
const isInOrder = ({ type, payload }: NodeUpdate) =>
  type === updateTypes.NODE_CREATE ||
  type === updateTypes.NODE_DELETE ||
  (type === updateTypes.NODE_UPDATE &&
    payload.updates.some(({ featureName }) => featureName === linksFeature.featureName));

/** A device that hasn't answered by then may be away, and holds the others back no longer. */
const PATIENCE = 3000;
export const losePatience = () => new Promise((resolve) => setTimeout(resolve, PATIENCE));

/** Sends changes to the home. All show at once; a failed one doesn't keep the others back. */
export const commit =
  (
    items: readonly NodeUpdate[],
    { isTogether, isQuiet, failure, press: earlier, after, ...others }: CommitOptions = {},
  ): Operation<ItemResult[]> =>
  async (dispatch, getState) => {
    const press = earlier ?? notePress();
    const homeId = others.homeId ?? getCurrentHomeId(getState());
    const products = getProductItems(getState());
    const attempt = dispatch(attemptChange(items, press.pressedAt));
    let last = after ?? Promise.resolve();
    const results = items.map((item) => {
      const result = dispatch(commitItem(item, { ...others, press, after: last }));
      if (!isTogether) {
        const isAnswered = untilLeft(result, undefined);
        last = isInOrder(item) ? isAnswered : Promise.race([isAnswered, last.then(losePatience)]);
      }
      return result;
    });
    const settled = await Promise.all(results);
    const failedIds = items.flatMap((item, place) => (settled[place]?.error ? aimOf(item).ids : []));
    const ids = [...failedIds, ...attempt.ids];
    // Where others have taken it, the page may be one of theirs. What has failed is told by its own name then.
    const hasOthers = attempt.ids.some((id) => !failedIds.includes(id));
    const failed = { ...attempt, ids, page: hasOthers ? undefined : attempt.page };
    if (!isQuiet && press.isSameSession()) dispatch(tellOfFailedWrites(settled, failure, failed));
    const deletedIds = items.flatMap(({ type, payload }, place) =>
      type === updateTypes.NODE_DELETE && !settled[place]?.error ? payload : [],
    );
    if (getCurrentHomeId(getState()) === homeId) dispatch(deleteNodesCleanup(deletedIds, products));
    return settled;
  };
