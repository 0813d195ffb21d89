/*
 * Shows the checklist of the heating set-up and leads to the screens where its steps are done. The
 * store tells for each step whether it is done, open or not known yet, and a table of looks adds
 * texts, icon and target screen. Reading starts again when the page is shown or the home changes,
 * so a step that was finished elsewhere turns complete on return. Once the steps on show are done,
 * the button at the end replaces the checklist with the cost tracker.
 */
import { useEffect, useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Alert } from "@/components/alert/alert";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Button } from "@/components/button/button";
import { Card, STATUS_TYPES } from "@/components/checklist/card";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import type { IconType } from "@/icons/glyphs";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { useIsScreenVisible } from "@/navigation/screen-context";
import { screenIds } from "@/navigation/screen-ids";
import type { PlainScreen } from "@/navigation/screen-props";
import { useZone } from "@/parts/heating-costs/use-zone";
import { onboardingMessages as messages } from "@/parts/heating-onboarding/messages";
import { isBuilt } from "@/parts/navigation-menu/menu-item";
import { NotRead } from "@/parts/read-first/not-read";
import { trackAction } from "@/state/analytics/actions";
import { getGasAnnualConsumption, getTariffs } from "@/state/energy-tariffs/actions";
import { getHeatingNotifications } from "@/state/heating-alerts/actions";
import { getNotificationSettings } from "@/state/heating-alerts/selectors";
import { getSavingsTargets } from "@/state/heating-costs/actions";
import { getSavingsTarget } from "@/state/heating-costs/selectors";
import { getHaveStepsFailed, getOnboardingSteps } from "@/state/heating-onboarding/steps";
import { eventIds, screenIds as views } from "@/state/heating-onboarding/tracking";
import { getHomeProfileRequest } from "@/state/home-profile/actions";
import { getIsHomeProfileEmpty } from "@/state/home-profile/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { useFresh } from "@/state/use-fresh";
import { formatMessage } from "@/texts/format-message";
import { messages as general } from "@/texts/general";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium5, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";

/**
 * Taken from the selector, so a new step there needs a look here before the code compiles.
 */
type Step = keyof ReturnType<typeof getOnboardingSteps>;

interface StepLook {
  title: MessageDescriptor;
  icon: IconType;
  /**
   * Also decides whether the step is shown, as steps whose screen isn't built are left out.
   */
  screen: PlainScreen;
  /**
   * The subtitle while the step is still to be done.
   */
  open: MessageDescriptor;
  /**
   * The subtitle once it is done, which is also read out after the title.
   */
  done?: MessageDescriptor | string;
  /**
   * Read out while the step is open. A step that is loading is read out by its title.
   */
  a11yLabel?: SpokenText;
}

/**
 * Sets the order in which the chosen channels are listed: sms and push show as push, then sms.
 */
const channels = ["push", "email", "sms"] as const;

/** How the steps show, in their order. */
function useStepLooks(): Record<Step, StepLook> {
  const savingsPercentage = useSelector(getSavingsTarget);
  const chosen = useSelector(getNotificationSettings);
  const isProfileEmpty = useSelector(getIsHomeProfileEmpty);
  // Where the account link is built, the gas step begins with the supplier. Otherwise it goes to
  // the page about entering the tariff.
  const hasSupplierLink = isBuilt({ screen: screenIds.qvAccountLink });
  return {
    gasTariff: {
      title: messages.gasTariff,
      icon: "HEATING",
      screen: hasSupplierLink ? screenIds.gasSupplier : screenIds.addGasTariffInfo,
      open: messages.gasTariffBody,
      done: messages.gasTariffBodyComplete,
      a11yLabel: hasSupplierLink ? [messages.gasTariff, messages.a11yLinkAccount] : undefined,
    },
    homeProfile: {
      title: messages.homeProfile,
      icon: "HOME",
      // Afterwards each answer can be given by itself.
      screen: isProfileEmpty ? screenIds.homeProfileQuestionnaire : screenIds.homeProfile,
      open: messages.homeProfileBody,
      done: messages.homeProfileBodyComplete,
      a11yLabel: messages.a11yHomeProfile,
    },
    heatingAlerts: {
      title: messages.heatingAlerts,
      icon: "NOTIFICATIONS_SETTINGS",
      screen: screenIds.heatingAlertsOnboarding,
      open: messages.heatingAlertsBody,
      done: channels
        .filter((channel) => chosen[channel])
        .map((channel) => formatMessage(messages[channel]))
        .join(", "),
      a11yLabel: [messages.heatingAlerts, messages.a11yHeatingAlerts],
    },
    savingsTarget: {
      title: messages.costTracker,
      icon: "SAVINGS",
      screen: screenIds.heatingSavingsTarget,
      open: messages.costTrackerBody,
      done: { ...messages.costTrackerComplete, values: { savingsPercentage } },
      a11yLabel: messages.a11yCostTracker,
    },
  };
}

/** Reports a step when it has become done on this page. */
function useTrackDone(isDone: boolean | undefined, event: string): void {
  const dispatch = useDispatch();
  // A ref and not a state, since changing it needs no new render.
  const wasOpen = useRef(false);
  useEffect(() => {
    if (isDone && wasOpen.current) dispatch(trackAction(views.getStarted, event));
    // Unknown doesn't count as open. Going from undefined to true is just the first answer
    // arriving and isn't reported, while going from false to true is.
    wasOpen.current = isDone === false;
  }, [isDone, event, dispatch]);
}

/** Keeps fresh how far the home has come, also on the way back from a step. Gives what reads it once more. */
function useReading(deviceId: string): () => void {
  const dispatch = useDispatch();
  const homeId = useSelector(getCurrentHomeId);
  const isVisible = useIsScreenVisible();
  const read = () => {
    dispatch(getTariffs());
    dispatch(getGasAnnualConsumption());
    dispatch(getSavingsTargets());
    dispatch(getHeatingNotifications({ deviceId }));
    // Without that screen the step is left out, so its answers aren't needed.
    if (isBuilt({ screen: screenIds.homeProfile })) dispatch(getHomeProfileRequest());
  };
  // Hiding the page changes the subject below as well, and nothing should be read for that.
  const readShown = () => {
    if (isVisible) read();
  };
  // The subject joins both values, so it changes when either does: "false 7" becomes "true 7" on
  // the way back from a step.
  useFresh(readShown, { subject: `${isVisible} ${homeId}`, failure: useSelector(getHaveStepsFailed) });
  // Given without the check for visibility, because it serves the button for trying again, which
  // is pressed on the page itself.
  return read;
}

interface HeatingOnboardingProps {
  /** The heating product. */
  id?: string;
  /** It was opened by a notification or a link. */
  standalone?: boolean;
}

/** What a household does before the app can tell what its heating will cost. */
export function HeatingOnboarding({ id: given }: HeatingOnboardingProps) {
  const id = useZone(given);
  const steps = useSelector(getOnboardingSteps);
  const looks = useStepLooks();
  useTrackView(views.getStarted);
  useTrackDone(steps.gasTariff, eventIds.linkQVcomplete);
  useTrackDone(steps.heatingAlerts, eventIds.heatingAlertsComplete);
  const read = useReading(id);

  // The order of the cards is that of the keys in the looks. Steps that are left out here don't
  // hold back the button at the end either.
  const names = (Object.keys(looks) as Step[]).filter((name) => isBuilt(looks[name]));
  const statusOf = (name: Step) => {
    if (steps[name]) return STATUS_TYPES.COMPLETE;
    // The savings target waits for the gas tariff, also while it isn't known whether there is one.
    // A target that is already set shows as complete all the same.
    return name === "savingsTarget" && !steps.gasTariff ? STATUS_TYPES.DISABLED : undefined;
  };
  const isUnknown = names.some((name) => steps[name] === undefined);
  // A failure matters only while a step on show is unknown. If the earlier answers cover them, the
  // cards stay.
  const hasFailed = useSelector(getHaveStepsFailed) && isUnknown;
  // The checklist is taken away first, and the wait keeps the two moves in order, so that going
  // back from the tracker doesn't end up here.
  const openTracker = async () => {
    await corvelNavigate.pop(screenIds.heatingOnboarding);
    await corvelNavigate.pushOrPopToRoute(screenIds.heatingCostTracker, { id });
  };
  return (
    <Screen hideSettings contentAlignment="stretch" qaName="screen.heating-onboarding">
      <Alert includedAlerts={[]} />
      <ScrollView contentContainerStyle={styles.page}>
        <WidthContainer style={styles.content}>
          <View style={styles.texts}>
            <TextMedium5 role="heading">{messages.getStarted}</TextMedium5>
            <TextRegular3>{messages.getStartedBody}</TextRegular3>
          </View>
          {hasFailed ? (
            <NotRead text={messages.notRead} onRetry={read} />
          ) : (
            names.map((name) => {
              const { title, icon, screen, open, done, a11yLabel } = looks[name];
              const status = statusOf(name);
              const isDone = status === STATUS_TYPES.COMPLETE;
              // Unknown is not the same as open: the card shows as loading and has no subtitle
              // until the answer is there.
              const isLoading = steps[name] === undefined;
              return (
                <Card
                  key={name}
                  title={title}
                  subtitle={isDone ? done : isLoading ? undefined : open}
                  // The others tell what there is to do.
                  a11yLabel={isDone ? [title, done] : isLoading ? title : a11yLabel}
                  icon={icon}
                  status={status}
                  isLoading={isLoading}
                  onPress={() => void corvelNavigate.push(screen, { id })}
                />
              );
            })
          )}
          <View style={styles.end}>
            <Button
              message={general.done}
              a11yMessage={messages.a11yDone}
              isDisabled={names.some((name) => !steps[name])}
              onPress={() => void openTracker()}
              hasNoMargin
            />
          </View>
        </WidthContainer>
      </ScrollView>
    </Screen>
  );
}

/**
 * The growing parts fill the screen down to the bottom, where the button sits if the cards leave
 * room.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  content: { flexGrow: 1, padding: size.ss8 },
  texts: { gap: size.ss5, paddingBottom: size.ss8 },
  end: { flexGrow: 1, justifyContent: "flex-end" },
});
