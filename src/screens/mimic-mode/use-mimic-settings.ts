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

  const save = ({ consumers, ...settings }: MimicMode) =>
    dispatch(startMimicMode({ ...settings, items: consumers.map((id) => ({ id, include: true })) }));

  const change = (wanted: Partial<MimicMode>) => {
    // The home may have changed while the user was choosing.
    const present = getMimicSettings(store.getState());
    const next = { ...present, ...unsaved, ...wanted };
    const hasLights = next.consumers.length > 0;
    if (!getCanHubMimic(store.getState())) {
      void offerNewHub(getConfig(store.getState(), "mimic:salesNumber"));
    } else if (wanted.enabled === false) {
      dispatch(stopMimicMode());
    } else if (hasLights && areFarApart(next.start, next.end)) {
      setUnsaved({});
      save(next);
    } else if (wanted.enabled) {
      dispatch(requestAlert({ text: hasLights ? mimicModeMessages.start : mimicModeMessages.items }));
    } else if (wanted.consumers) {
      // Lights don't wait for times that don't go together yet.
      save({ ...present, ...wanted });
    } else {
      setUnsaved({ ...unsaved, ...wanted });
    }
  };
  const chooseBulbs = ({ items }: { items: readonly PickedBulb[] }) => {
    if (items.length === 0) return;
    const present = getMimicSettings(store.getState()).consumers;
    const kept = present.filter((id) => !items.some((item) => item.id === id));
    change({ consumers: [...kept, ...items.filter(({ include }) => include).map(({ id }) => id)] });
  };
  const isLongEnough = areFarApart(settings.start, settings.end);
  return { ...settings, isLongEnough, bulbs, change, chooseBulbs };
}
