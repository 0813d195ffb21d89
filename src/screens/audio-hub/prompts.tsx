/*
 * Chooses at most one hint about an audio hub and draws it as a card with buttons. The choice is
 * derived from the store: which settings are already answered, whether the hub listens, and what
 * its event log holds. Pressing a button remembers a setting or toggles monitoring, and since the
 * selector reads both, the next hint or none follows by itself. The components here keep no step
 * counter of their own, so the order of the checks in the selector is the order of the steps.
 */
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Button } from "@/components/button/button";
import { openLink } from "@/phone/open-link";
import { setAppSettings } from "@/state/app-settings/actions";
import * as keys from "@/state/app-settings/keys";
import { getAppSetting, getAppSettingsLoaded } from "@/state/app-settings/selectors";
import { getIsFlstLogin } from "@/state/application/selectors";
import { getIsMonitoringAll } from "@/state/audio-hub/monitoring";
import { useMonitoring } from "@/state/audio-hub/use-monitoring";
import { getConfig } from "@/state/config/selectors";
import { SOUND } from "@/state/event-logs/event-types";
import { getAllEvents, getHasLoadedEvents, getHasLoadFailed } from "@/state/event-logs/selectors";
import { getHideQuentaEventLog } from "@/state/feature-flags/selectors";
import { getMissingRight } from "@/state/permissions/closed-reason";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { toggleAnalyticsSharingAllowed } from "@/state/user/actions";
import { getAnalyticsSharingAllowed } from "@/state/user/selectors";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { promptMessages as messages, privacyMessages } from "./messages";

type PromptName = "start" | "test" | "rows" | "share";

/** What the user is to hear of next. Each prompt is left out once it has been answered. */
function getPrompt(state: RootState, id: string): PromptName | undefined {
  // A setting that was never stored reads as unanswered, just like a stored false.
  const isKnown = (key: string) => Boolean(getAppSetting(state, key));
  // Settings that are still loading would look unanswered, so without this check a hint dealt with
  // long ago could flash up.
  if (!getAppSettingsLoaded(state) || getIsFlstLogin(state) || getMissingRight(state)) return undefined;
  const isListening = getIsMonitoringAll(state, { id });
  // Comes ahead of the log checks, so the invitation to listen appears even while the log is
  // unread or hidden.
  if (!isListening && !isKnown(keys.QUENTA_SENSORS_FIRST_TIME_UNMUTE_DONE)) return "start";
  // A failed load counts as unread, because an empty log would otherwise pass for a home where
  // nothing was heard.
  const isLogRead = getHasLoadedEvents(state, { id }) && !getHasLoadFailed(state, { id });
  if (!isLogRead || getHideQuentaEventLog(state)) return undefined;
  // Flattens one level before the search: values of [a, b] and [c] are looked through as a, b, c.
  const hasHeard = [...getAllEvents(state, { id }).values()].flat().some(({ type }) => type === SOUND);
  // Once the rows have been explained, neither "rows" nor "test" can come back. What is left is
  // the question about sharing, which is skipped if sharing is already allowed.
  if (isKnown(keys.QUENTA_SENSORS_FIRST_EVENT_VIEWED)) {
    const isAnswered = isKnown(keys.QUENTA_ANALYTICS_SHARING_MODAL_VIEWED);
    return isAnswered || getAnalyticsSharingAllowed(state) ? undefined : "share";
  }
  // A logged sound makes the test needless, so with a sound and no answers yet the result is
  // "rows", not "test".
  if (hasHeard) return "rows";
  const isAnswered = isKnown(keys.QUENTA_SENSORS_HELP_REQUESTED) || isKnown(keys.QUENTA_SENSORS_NO_SMOKE_CO);
  // Either answer to the test ends it. With monitoring off there is nothing to test, so no hint is
  // given.
  return isListening && !isAnswered ? "test" : undefined;
}

interface PromptButton {
  message: MessageDescriptor;
  onPress: () => void;
}

interface PromptProps {
  title: MessageDescriptor;
  text: MessageDescriptor;
  /** The first one is what is suggested. */
  buttons: readonly PromptButton[];
}

const Prompt = ({ title, text, buttons }: PromptProps) => (
  <View style={styles.prompt}>
    <TextMedium4 role="heading">{title}</TextMedium4>
    <TextRegular3>{text}</TextRegular3>
    <View style={styles.buttons}>
      {buttons.map((button, place) => {
        // With two buttons, place 0 gets the main look and place 1 the secondary one, so the order
        // in the list decides the emphasis.
        const Member = place === 0 ? Button : Button.Secondary;
        return <Member key={button.message.id} {...button} isXSmall hasNoMargin />;
      })}
    </View>
  </View>
);

/** Helps people to get to know their audio hub, step by step. */
export function Prompts({ id }: { id: string }) {
  const dispatch = useDispatch();
  const { toggle } = useMonitoring(id);
  const helpLink = useStored((state) => getConfig(state, "help:mainLink") as string | undefined);
  const remember = (key: string) => dispatch(setAppSettings({ [key]: true }));
  const answerSharing = (isAllowed: boolean) => {
    // Both answers are remembered, but a refusal leaves the sharing setting itself untouched.
    if (isAllowed) dispatch(toggleAnalyticsSharingAllowed({ allowAnalyticsSharing: true }));
    remember(keys.QUENTA_ANALYTICS_SHARING_MODAL_VIEWED);
  };
  const needHelp = () => {
    // The link comes from the configuration and may be absent. The request is remembered even
    // then, or the hint would stay for good.
    if (helpLink) openLink(helpLink);
    remember(keys.QUENTA_SENSORS_HELP_REQUESTED);
  };
  const prompts: Record<PromptName, PromptProps> = {
    start: {
      title: messages.startTitle,
      text: messages.startText,
      buttons: [{ message: messages.startButton, onPress: toggle }],
    },
    test: {
      title: messages.testTitle,
      text: messages.testText,
      buttons: [
        { message: messages.testHelp, onPress: needHelp },
        { message: messages.testNone, onPress: () => remember(keys.QUENTA_SENSORS_NO_SMOKE_CO) },
      ],
    },
    rows: {
      title: messages.rowsTitle,
      text: messages.rowsText,
      buttons: [
        { message: messages.rowsButton, onPress: () => remember(keys.QUENTA_SENSORS_FIRST_EVENT_VIEWED) },
      ],
    },
    share: {
      title: messages.shareTitle,
      text: privacyMessages.description,
      buttons: [
        { message: messages.shareButton, onPress: () => answerSharing(true) },
        { message: messages.shareLater, onPress: () => answerSharing(false) },
      ],
    },
  };
  // Undefined draws nothing. The name is also the key, so a new hint mounts a fresh card in place
  // of altering the old one.
  const name = useStored(getPrompt, id);
  return name && <Prompt key={name} {...prompts[name]} />;
}

const styles = StyleSheet.create({
  prompt: {
    gap: size.ss4,
    margin: size.ss6,
    padding: size.ss7,
    borderRadius: size.br2,
    backgroundColor: theme.colors.chalk,
  },
  buttons: { flexDirection: "row", flexWrap: "wrap", gap: size.ss5, marginTop: size.ss4 },
});
