import { useTrackView } from "@/components/analytics/use-track-view";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { ScreenFor } from "@/navigation/screen-props";
import { SECURITY_MODES, type SecurityMode } from "@/nodes/alarm/security-state";
import {
  getAllCameraProductsInSecurity,
  getIsTwoStepTriggerActive,
  getMonitoringCameraIdsLinkedToMode,
} from "@/state/security/settings-selectors";
import { getResponders, getTriggers } from "@/state/security/task-selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor, MessageValues } from "@/texts/messages";
import { findModeObject } from "../modes";
import { messages as settingsMessages } from "../settings-messages";
import { getModeSettingsEventScreen } from "../tracking";
import { AlarmPage } from "./alarm-page";
import { listNames } from "./list-names";
import { modeSettingsMessages as messages } from "./messages";
import { ModeSummaryLine } from "./mode-summary-line";
import { MonitorSettings } from "./monitor-settings";
import { useEditRight } from "./use-edit-right";
import { usePeopleTold } from "./use-people-told";

interface ByMode {
  mode: SecurityMode;
}

const namesOf = (items: readonly { name: string }[]) => items.map(({ name }) => name);

interface Sentence {
  text?: MessageDescriptor;
  values?: MessageValues;
}

/** A sentence about some names, and what it says where there are none. */
const sentence = (
  key: string,
  names: string[],
  some: MessageDescriptor,
  none?: MessageDescriptor,
): Sentence =>
  names.length > 0
    ? { text: some, values: { [key]: listNames(names), count: names.length } }
    : { text: none, values: {} };

const speak = ({ text, values }: Sentence) =>
  text ? [formatMessage(text, values).replaceAll("**", "")] : [];

interface SummaryProps {
  title: MessageDescriptor;
  first: Sentence;
  second?: Sentence;
  onPress: () => void;
}

const Summary = ({ title, first, second = {}, onPress }: SummaryProps) => (
  <ModeSummaryLine
    text={title}
    deviceSubtitle={first.text}
    deviceNames={first.values}
    monitorSubtitle={second.text}
    monitorNames={second.values}
    onPress={onPress}
    hasKeyline
    a11yMessage={[title, ...speak(first), ...speak(second)]}
    a11yHint={settingsMessages.doubleTapToNavigateHint}
  />
);

type ArmedMode = "away" | "asleep";
const open = (screen: ScreenFor<{ mode: ArmedMode }>, mode: ArmedMode) => () =>
  void corvelNavigate.push(screen, { mode });

/** What raises the alarm in a mode, and what happens then. */
function ArmedSettings({ mode }: { mode: ArmedMode }) {
  const triggers = namesOf(useStored(getTriggers, { mode }));
  const actions = namesOf(useStored(getResponders, { mode }));
  const monitoring = useStored(getMonitoringCameraIdsLinkedToMode, { mode });
  const cameras = useStored(getAllCameraProductsInSecurity).filter(({ id }) => monitoring.includes(id));
  const { isKnown, people, told } = usePeopleTold(mode);
  const toldNames = namesOf(people.filter(({ id }) => told.includes(id)));

  const noticing = sentence("devices", triggers, messages.triggers, messages.noTriggers);
  const recording = sentence("cameras", namesOf(cameras), messages.recording);
  const responding = sentence("devices", actions, messages.actions, messages.noActions);
  const notified = sentence("people", toldNames, messages.told, messages.everybodyTold);
  const isTwoStep = useStored(getIsTwoStepTriggerActive, { mode });
  return (
    <>
      <Summary
        title={messages.whenTitle}
        first={noticing}
        second={recording}
        onPress={open(screenIds.securityTriggers, mode)}
      />
      <Summary
        title={messages.thenTitle}
        first={responding}
        second={isKnown ? notified : undefined}
        onPress={open(screenIds.securityResponse, mode)}
      />
      <Summary
        title={settingsMessages.twoStepTriggerTitle}
        first={{ text: isTwoStep ? messages.twoSteps : messages.oneStep }}
        onPress={open(screenIds.securityTwoStepTrigger, mode)}
      />
    </>
  );
}

/** What the alarm does in one mode. */
export function ModeSettings({ mode }: ByMode) {
  useTrackView(getModeSettingsEventScreen(mode));
  const { isAllowed } = useEditRight(mode);
  return (
    <AlarmPage title={findModeObject(mode).message}>
      {mode === SECURITY_MODES.away || mode === SECURITY_MODES.sleep ? (
        <ArmedSettings mode={mode} />
      ) : (
        <MonitorSettings mode={mode} hasPermission={isAllowed} />
      )}
    </AlarmPage>
  );
}
