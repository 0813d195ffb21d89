import { useStore } from "react-redux";
import { createEvent, log } from "@/log/log";
import { encode } from "@/nodes/encode";
import type { HeatingState } from "@/nodes/heating/heating-encoder";
import { requestErrorAlert } from "@/state/alerts/actions";
import { setAppSettings } from "@/state/app-settings/actions";
import { BOOST_DURATION, BOOST_TARGET, buildKey, MANUAL_TARGET_SETTING } from "@/state/app-settings/keys";
import { getAppSetting } from "@/state/app-settings/selectors";
import { selectAllNodes } from "@/state/nodes/selectors";
import { useCommitUpdates } from "@/state/nodes/use-commit-updates";
import type { RootState } from "@/state/root-reducer";
import { generic } from "@/texts/feedback";
import { BOOST_DEFAULT_TARGET, DEFAULT_TARGET } from "./constants";
import { getCurrentScheduleEvent, getMode, getPreviousMode, getPreviousTarget } from "./readers";

/** What the operations on a heating zone share. Each resolves to whether the home has taken the change. */
function useHeatingChange(productId: string) {
  const { getState, dispatch } = useStore<RootState>();
  const { commitUpdates, isLoading } = useCommitUpdates();

  async function change(state: HeatingState): Promise<boolean> {
    try {
      const results = await commitUpdates(encode(productId, "heating", state, selectAllNodes(getState())));
      return results.every(({ error }) => !error);
    } catch (error) {
      log.event(createEvent(error, { productId }));
      dispatch(requestErrorAlert(generic.UNEXPECTED_ERROR));
      return false;
    }
  }
  return {
    change,
    isLoading,
    read: <T>(reader: (state: RootState, id: string) => T) => reader(getState(), productId),
    recall: (name: string) => getAppSetting(getState(), buildKey(name, productId)) as number | undefined,
    remember: (name: string, value: number) =>
      dispatch(setAppSettings({ [buildKey(name, productId)]: value })),
  };
}

export function useChangeMode(productId: string) {
  const { change, isLoading, read, recall } = useHeatingChange(productId);
  /** What the zone is to hold in a mode. */
  const targets = {
    MANUAL: () => recall(MANUAL_TARGET_SETTING) ?? DEFAULT_TARGET,
    SCHEDULE: () => read(getCurrentScheduleEvent)?.value.target,
    OFF: () => undefined,
  };
  const changeMode = (mode: keyof typeof targets) => change({ mode, target: targets[mode]() });
  return { changeMode, isLoading };
}

export function useSetHeatingTarget(productId: string) {
  const { change, isLoading, read, remember } = useHeatingChange(productId);
  const setHeatingTarget = async (target: number) => {
    const current = read(getMode);
    const mode = current === "OFF" ? "MANUAL" : current;
    const scheduleOverride = mode === "SCHEDULE" ? true : undefined;
    const isDone = await change({ target, mode, scheduleOverride });
    if (isDone && mode === "MANUAL") remember(MANUAL_TARGET_SETTING, target);
    if (isDone && mode === "BOOST") remember(BOOST_TARGET, target);
    return isDone;
  };
  return { setHeatingTarget, isLoading };
}

export function useSetBoost(productId: string) {
  const { change, isLoading, read, recall, remember } = useHeatingChange(productId);

  /** Starts a boost, or gives the running one another length in minutes. */
  const setBoost = async ({ duration }: { duration: number }) => {
    const isRunning = read(getMode) === "BOOST";
    const target = isRunning ? undefined : (recall(BOOST_TARGET) ?? BOOST_DEFAULT_TARGET);
    const isDone = await change({ mode: "BOOST", boost: duration, target });
    if (isDone) remember(BOOST_DURATION, duration);
    return isDone;
  };

  /** Returns to what was before the boost, and turns the zone off when that isn't known. */
  const stopBoost = () => {
    const mode = read(getPreviousMode) ?? "OFF";
    const target =
      mode === "SCHEDULE" ? read(getCurrentScheduleEvent)?.value.target : read(getPreviousTarget);
    return change({ mode, target });
  };
  return { setBoost, stopBoost, isLoading };
}
