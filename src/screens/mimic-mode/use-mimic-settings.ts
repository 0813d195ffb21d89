import { useState } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import type { MimicMode } from "@/nodes/hub/mimic-mode";
import { toMinutes } from "@/nodes/weekly";
import { showDialog } from "@/phone/dialogs";
import { openLink } from "@/phone/open-link";
import { requestAlert } from "@/state/alerts/actions";
import { getConfig } from "@/state/config/selectors";
import { startMimicMode, stopMimicMode } from "@/state/mimic-mode/actions";
import { getCanHubMimic, getMimicCandidates, getMimicSettings } from "@/state/mimic-mode/selectors";
import type { RootState } from "@/state/root-reducer";
import { MINUTES_IN_DAY } from "@/state/schedules/variations";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import type { PickedBulb } from "./bulb-picker";
import { mimicModeSettingMessages as messages, mimicModeMessages } from "./messages";

const SHORTEST_MINUTES = 90;

/** Whether the times leave mimic mode enough of the evening and of the day, also around midnight. */
export function areFarApart(start: string, end: string): boolean {
  const distance = Math.abs(toMinutes(start) - toMinutes(end));
  return Math.min(distance, MINUTES_IN_DAY - distance) >= SHORTEST_MINUTES;
}

/** Tells that the hub is too old, and offers the call that helps where there is a number for it. */
async function offerNewHub(phoneNumber: unknown): Promise<void> {
  const hasNumber = typeof phoneNumber === "string" && phoneNumber !== "";
  const answer = await showDialog({
    title: formatMessage(messages.upgradeHubTitle),
    message: hasNumber
      ? formatMessage(messages.upgradeHubContent, { phoneNumber })
      : formatMessage(messages.upgradeHubContentNoNumberVersion),
    buttons: [messages.ok, ...(hasNumber ? [messages.callNow] : [])].map((text) => formatMessage(text)),
  });
  if (answer === 1) openLink(`tel:${phoneNumber}`);
}

/** The settings of mimic mode. Each change that makes sense is saved at once; what comes before that is kept for it. */
export function useMimicSettings() {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const stored = useStored(getMimicSettings);
  const candidates = useSelector(getMimicCandidates);
  const [unsaved, setUnsaved] = useState<Partial<MimicMode>>({});
  const settings = { ...stored, ...unsaved };
  const bulbs = candidates.map(
    ({ id, isGroup, state }): PickedBulb => ({
      id,
      isGroup,
      state,
      include: settings.consumers.includes(id),
    }),
  );

  const change = (wanted: Partial<MimicMode>) => {
    // The home may have changed while the user was choosing.
    const next = { ...getMimicSettings(store.getState()), ...unsaved, ...wanted };
    const { consumers, enabled, start, end } = next;
    if (!getCanHubMimic(store.getState())) {
      void offerNewHub(getConfig(store.getState(), "mimic:salesNumber"));
    } else if (!areFarApart(start, end)) {
      void showDialog({
        title: formatMessage(messages.headingValidation),
        message: formatMessage(messages.descriptionValidation),
      });
    } else if (consumers.length === 0) {
      if (wanted.enabled) dispatch(requestAlert({ text: mimicModeMessages.items }));
      else setUnsaved({ ...unsaved, ...wanted });
    } else {
      setUnsaved({});
      const items = consumers.map((id) => ({ id, include: true }));
      dispatch(wanted.enabled === false ? stopMimicMode() : startMimicMode({ enabled, start, end, items }));
    }
  };
  const chooseBulbs = ({ items }: { items: readonly PickedBulb[] }) => {
    const consumers = items.filter(({ include }) => include).map(({ id }) => id);
    if (
      consumers.join() !==
      bulbs
        .filter(({ include }) => include)
        .map(({ id }) => id)
        .join()
    ) {
      change({ consumers });
    }
  };
  return { ...settings, bulbs, change, chooseBulbs };
}
