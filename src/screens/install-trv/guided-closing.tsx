/*
 * Draws the pages for checking the valve's screen, searching, choosing a zone, allowing heat on
 * demand and finishing. Pages pass no data to each other directly: they read the found devices,
 * the new controls and the zone from the store, and send events to the guided journey. Discovery
 * joins the new controls with a zone unasked, SelectZone can change that, and EnableHeatOnDemand
 * starts from the same zone to find the heating it updates. Writes to the home are started but not
 * awaited, so a page moves on before their outcome is known.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { OrderedList, type Step } from "@/components/list/ordered-list";
import { BoldBodyText } from "@/components/text/content-styles";
import { TextWithLink } from "@/components/text/formatted-text";
import { useIsScreenVisible } from "@/navigation/screen-context";
import { typeNames } from "@/nodes/profile";
import { Discovery as DiscoveryList } from "@/parts/install/discovery";
import { SearchFailed } from "@/parts/install/search-failed";
import type { StepButton } from "@/parts/install/step-buttons";
import type { StepContentProps } from "@/parts/install/step-content";
import { StepPage } from "@/parts/install/step-page";
import { updateHeating } from "@/state/heating-control/heating-changes";
import { getZoneId } from "@/state/heating-control/readers";
import { updateTrvControl, useJoinInstalledTRVsWithHeatingZone } from "@/state/heating-control/trv-control";
import { getHeatingModuleNodeId } from "@/state/heating-control/zone-readers";
import { guidedValves } from "@/state/install-trv/guided-journey";
import * as selectors from "@/state/install-trv/selectors";
import { useSend } from "@/state/journeys/use-journey";
import { useOperation } from "@/state/nodes/use-commit-updates";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { getUserCountry } from "@/state/user/selectors";
import { trackingEvents } from "@/state/valves/tracking";
import type { MessageDescriptor } from "@/texts/messages";
import { SetUpDrawing } from "./drawings";
import { GuidePage, hero, useWebPage } from "./guide-page";
import {
  checkTheScreenMessages,
  completeMessages,
  enableHeatOnDemandMessages,
  noDeviceFoundMessages,
  selectZoneMessages,
} from "./guided-closing-messages";
import { useContact } from "./guided-contact";
import { resetHelpMessages } from "./pairing-messages";
import { RadioChoice } from "./radio-choice";
import { ResetSteps } from "./reset-steps";
import { useUnfinished } from "./use-unfinished";

// From the check of the valve's screen to the end of the set-up.

export function CheckTheScreen() {
  const send = useSend(guidedValves);
  const messages = checkTheScreenMessages;
  return (
    <GuidePage
      qaName="screen.install-trv.check-the-screen"
      picture="checkTheScreen"
      title={messages.title}
      body={[messages.subtitle, messages.paragraph1]}
      next={messages.next}
    >
      <TextWithLink
        message={messages.paragraph2}
        onPress={() => send("HELP", { trackingEvent: trackingEvents.TAP_SCREEN_HELP })}
      />
    </GuidePage>
  );
}

export function CheckTheScreenResetInstructions() {
  const send = useSend(guidedValves);
  return (
    <StepPage
      headerTitle={resetHelpMessages.title}
      backAction={() => send("BACK")}
      qaName="screen.install-trv.reset-instructions"
    >
      <ResetSteps />
    </StepPage>
  );
}

/** The hub looks for the new valve. Its control follows, and with that the set-up goes on by itself. */
export function Discovery() {
  const send = useSend(guidedValves);
  const isVisible = useIsScreenVisible();
  const devices = useSelector(selectors.getDiscoveredDevices);
  const countryCode = useSelector(getUserCountry);
  const isSearching = useSelector(selectors.getIsSearchingForTRVControls);
  const hasFoundAll = useSelector(selectors.getHasFoundAllTRVControls);
  const controlIds = useStored(selectors.getNewlyInstalledTRVProductIds);
  const { joinTRVsWithZone, isLoading, isSuccess } = useJoinInstalledTRVsWithHeatingZone(controlIds);

  // Has to stay ahead of the effect that completes the search. React runs the effects of a
  // component in order, so when both are due after one render, FOUND_DEVICES goes out before
  // DISCOVERY_COMPLETE. An empty list sends nothing.
  useEffect(() => {
    if (devices.length > 0) send("FOUND_DEVICES", { discoveredDevices: devices });
  }, [devices, send]);

  // Called by the effect below, or by the list when no valve is among the devices. The join isn't
  // awaited, so a slow one doesn't hold up the set-up, and it is left out when there are no new
  // controls. Unlike SelectZone, this call names no zone.
  const complete = () => {
    send("DISCOVERY_COMPLETE");
    if (controlIds.length > 0) void joinTRVsWithZone();
  };
  // Reads the newest controlIds without being a dependency of the effect. complete is a new
  // function on each render, so as a dependency it would send the event again while isReady stays
  // true.
  const completeAlone = useEffectEvent(complete);
  // While another screen covers this one, the journey doesn't listen to it.
  const isReady = isVisible && !isSearching && hasFoundAll && !isLoading && !isSuccess;
  // Runs when isReady changes. If the controls turn up while the page is covered, isReady stays
  // false; once the page is visible it turns true, and the search completes without a press. A
  // running or successful join makes it false again.
  useEffect(() => {
    if (isReady) completeAlone();
  }, [isReady]);

  // With a valve in the list, the callback just sends CONTINUE and the join is left to the effect
  // above. With other devices alone, it completes the search itself.
  const hasValve = devices.some(({ type }) => type === typeNames.TRV);
  return (
    <DiscoveryList
      devices={devices}
      countryCode={countryCode}
      cancelDiscovery={() => send("BACK")}
      progressInstallStage={hasValve ? () => send("CONTINUE") : complete}
      async
      isSaving={isSearching}
    />
  );
}

/** What the user can try while the hub doesn't find the valve. */
export function NoDeviceFound() {
  const send = useSend(guidedValves);
  const checkSignal = useWebPage(
    "help:radiatorValveCheckSignalGuide",
    trackingEvents.TAP_TRY_AGAIN_CHECK_SIGNAL,
  );
  const contact = useContact();
  const failure = useSelector(selectors.getSearchFailure);
  const messages = noDeviceFoundMessages;
  const tryAgain = () => send("NEXT", { trackingEvent: trackingEvents.TAP_TRY_AGAIN });
  // Stands after the hooks, because React needs them in the same order on each render. Both this
  // view and the page below use tryAgain, so a retry sends the same NEXT and tracking event from
  // either.
  if (failure) return <SearchFailed failure={failure} onRetry={tryAgain} onBack={() => send("BACK")} />;
  const steps: readonly Step[] = [
    { title: messages.batteriesTitle, subtitle: messages.batteriesSubtitle },
    {
      title: messages.screenTitle,
      subtitle: messages.screenSubtitle,
      subtitleA11yHint: messages.screenSubtitleHint,
      linkAction: () => send("HELP", { trackingEvent: trackingEvents.TAP_TRY_AGAIN_CHECK_SCREEN }),
    },
    {
      title: messages.signalTitle,
      subtitle: messages.signalSubtitle,
      subtitleA11yHint: messages.signalSubtitleHint,
      linkAction: checkSignal,
    },
  ];
  return (
    <StepPage
      qaName="screen.install-trv.no-device-found"
      backAction={() => send("BACK")}
      title={messages.title}
      buttons={[
        {
          text: messages.tryAgain,
          hint: messages.tryAgainHint,
          onPress: tryAgain,
        },
        { text: messages.contact, hint: messages.contactHint, onPress: contact.open, isSecondary: true },
      ]}
    >
      <OrderedList items={steps.map((step) => ({ ...step, a11yIndexPrefix: messages.step }))} isLight />
      {contact.sheet}
    </StepPage>
  );
}

/** The zone of the new valves. Those that were found together share it. */
const getZone = (state: RootState) =>
  getZoneId(state, selectors.getNewlyInstalledTRVProductIds(state)[0] ?? "");

/** The valve is in the first zone until the user chooses another one. */
export function SelectZone() {
  const send = useSend(guidedValves);
  const name = useSelector(selectors.getFirstInstalledTRVName);
  const zones = useSelector(selectors.getLinkableHeatingZones);
  const controlIds = useStored(selectors.getNewlyInstalledTRVProductIds);
  const held = useSelector(getZone);
  const [chosen, setChosen] = useState<string>();
  const { joinTRVsWithZone } = useJoinInstalledTRVsWithHeatingZone(controlIds);
  const { run } = useOperation<boolean>(Boolean);
  // The empty string is a choice too, namely no zone, while undefined means that the user hasn't
  // touched the list. With held at downstairs-receiver and chosen empty, ?? keeps the empty
  // string; || would bring the old zone back and make the last option impossible to select.
  const zone = chosen ?? held;
  // Writes only a change. From downstairs-receiver to upstairs-receiver, the join gets the new
  // zone; from a zone to none, each new control is updated with an empty zone; if nothing differs,
  // nothing is written. The event then tells whether there is a zone: NEXT with one, CONTINUE
  // without.
  const save = () => {
    if (zone && zone !== held) void joinTRVsWithZone(zone);
    if (!zone && held) for (const id of controlIds) void run(updateTrvControl(id, { zone }));
    send(zone ? "NEXT" : "CONTINUE");
  };
  const messages = selectZoneMessages;
  return (
    <StepPage
      qaName="screen.install-trv.select-zone"
      title={messages.title}
      body={[{ ...messages.body, values: { name } }]}
      hasLargeBody
      buttons={[{ text: messages.next, hint: a11yMessages.a11yDoubleTapNextInstallStep, onPress: save }]}
    >
      <RadioChoice
        items={[...zones, { id: "", name: messages.noneOption }]}
        chosenId={zone}
        onChoose={setChosen}
      />
    </StepPage>
  );
}

/**
 * Uses || for the zone because a valve without one gives an empty string, which has to lead on to
 * the first linkable zone. The ?? at the end turns a missing result into an empty string, so the
 * id is a string in either case.
 */
const getHeatingId = (state: RootState) =>
  getHeatingModuleNodeId(state, getZone(state) || selectors.getLinkableHeatingZones(state)[0]?.id) ?? "";

/** Whether the valve may switch the heating of its zone on. */
export function EnableHeatOnDemand({ hasMultipleZones }: { hasMultipleZones?: boolean }) {
  const send = useSend(guidedValves);
  const learnMore = useWebPage("trvInstallLinks:enableHoDLearnMore");
  const heatingId = useSelector(getHeatingId);
  const { run } = useOperation<boolean>(Boolean);
  const messages = enableHeatOnDemandMessages;
  // Starts the write and sends NEXT at once. The button for later sends NEXT too, with another
  // tracking event, and writes nothing.
  const enable = () => {
    void run(updateHeating(heatingId, { autoBoost: true }));
    send("NEXT", { trackingEvent: trackingEvents.TAP_HOD_ENABLE });
  };
  return (
    <StepPage
      qaName="screen.install-trv.enable-heat-on-demand"
      backAction={hasMultipleZones ? () => send("BACK") : undefined}
      picture={<SetUpDrawing name="heatOnDemand" />}
      title={messages.title}
      buttons={[
        { text: messages.enable, onPress: enable },
        {
          text: messages.later,
          onPress: () => send("NEXT", { trackingEvent: trackingEvents.TAP_HOD_LATER }),
          isSecondary: true,
        },
      ]}
    >
      <TextWithLink
        message={messages.paragraph1}
        onPress={learnMore}
        a11yHint={a11yMessages.a11yExternalLink}
      />
      <BoldBodyText>{messages.paragraph2}</BoldBodyText>
    </StepPage>
  );
}

/** The end, from which there is no way back, also not by the phone's own button. */
const Completion = (step: Pick<StepContentProps, "status" | "title" | "body" | "buttons">) => (
  <StepPage qaName="screen.install-trv.complete" picture={hero("complete")} {...step} hasLargeBody />
);

/**
 * Needs send for its buttons and is therefore a hook, to be called without conditions on each
 * render. It supplies title, body and buttons for Completion and leaves status unset.
 */
function useCompletion(body: readonly MessageDescriptor[]) {
  const send = useSend(guidedValves);
  const { title, finish, finishA11yHint, fitAnother, fitAnotherA11yHint } = completeMessages;
  const buttons: StepButton[] = [
    {
      text: finish,
      hint: finishA11yHint,
      onPress: () => send("EXIT", { trackingEvent: trackingEvents.TAP_FINISH }),
    },
    {
      text: fitAnother,
      hint: fitAnotherA11yHint,
      onPress: () => send("INSTALL_ANOTHER", { trackingEvent: trackingEvents.TAP_FIT_ANOTHER }),
      isSecondary: true,
    },
  ];
  return { title, body, buttons };
}

export function Complete() {
  const send = useSend(guidedValves);
  const valves = useSelector(selectors.getNewlyInstalledTRVDevices);
  const [device] = valves;
  // Reports the first valve alone, also when several were installed. A new device object in the
  // store counts as a change and is reported again.
  useEffect(() => {
    if (device) send("TRACK_MAC_VALVE_TYPE", { device });
  }, [device, send]);
  const { paragraph1, paragraph2, paragraph1Multiple, paragraph2Multiple } = completeMessages;
  const body =
    valves.length > 1
      ? [{ ...paragraph1Multiple, values: { trvCount: valves.length } }, paragraph2Multiple]
      : [{ ...paragraph1, values: { trvName: device?.state.name ?? "" } }, paragraph2];
  // Yields a function, not props: below, it takes the usual completion, and what it returns is
  // what gets drawn. The useCompletion call in its argument is a hook, so it has to stay outside
  // any condition.
  const unlessUnfinished = useUnfinished({
    name: device?.state.name ?? "",
    count: valves.length,
    endMounting: () => send("TRY_AGAIN"),
  });
  return <Completion {...unlessUnfinished(useCompletion(body))} />;
}

/** For a search that has found anything but valves. */
export const CompleteOtherDevices = () => (
  <Completion {...useCompletion([completeMessages.paragraph1NoTRVs, completeMessages.paragraph2NoTRVs])} />
);
