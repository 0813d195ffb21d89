import { DateTime } from "luxon";
import { useStore } from "react-redux";
import { createEvent, log } from "@/log/log";
import { endHolidayMode, updateHolidayMode } from "@/nodes/heating/holiday-keepers";
import type { Node, NodeUpdate } from "@/nodes/types";
import { requestAlert } from "@/state/alerts/actions";
import { getHomeZone } from "@/state/hub/selectors";
import { selectAllNodes } from "@/state/nodes/selectors";
import { useCommitUpdates } from "@/state/nodes/use-commit-updates";
import type { RootState } from "@/state/root-reducer";
import { generic } from "@/texts/feedback";

export const UNEXPECTED_ERROR = { text: generic.UNEXPECTED_ERROR, type: "ERROR" } as const;

/** As a home keeps the times of its holidays: in its own time zone, which never becomes "Z". */
const toHomeTime = (date: Date, zone: string) =>
  DateTime.fromJSDate(date, { zone }).toFormat("yyyy-MM-dd'T'HH:mm:ssZZ");

/** Sends a change to all nodes that keep the holiday. Resolves to whether all of them have taken it. */
function useHolidayChange() {
  const store = useStore<RootState>();
  const { commitUpdates, ...flags } = useCommitUpdates();
  const change = async (build: (nodes: readonly Node[], state: RootState) => NodeUpdate[]) => {
    try {
      const state = store.getState();
      const updates = build(selectAllNodes(state), state);
      if (updates.length === 0) throw new Error("Nothing in this home keeps holidays");
      const results = await commitUpdates(updates, false);
      return results.every(({ error }) => error === undefined);
    } catch (error) {
      log.event(createEvent(error, { location: "holidayMode" }));
      store.dispatch(requestAlert(UNEXPECTED_ERROR));
      return false;
    }
  };
  return { change, ...flags };
}

interface Holiday {
  start: Date;
  end: Date;
  temperature: number;
}

export function useSetHolidayMode() {
  const { change, ...flags } = useHolidayChange();
  const setHolidayMode = ({ start, end, temperature }: Holiday) =>
    change((nodes, state) => {
      const zone = getHomeZone(state);
      const [startDateTime, endDateTime] = [toHomeTime(start, zone), toHomeTime(end, zone)];
      return updateHolidayMode({ startDateTime, endDateTime, temperature: String(temperature) }, nodes);
    });
  return { setHolidayMode, ...flags };
}

export function useDisableHolidayMode() {
  const { change, isLoading, isSuccess } = useHolidayChange();
  return { disableHolidayMode: () => change(endHolidayMode), isLoading, isSuccess };
}
