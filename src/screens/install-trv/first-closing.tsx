/*
 * Reads what the search has found from the store and reports each outcome to the firstValves
 * journey as an event. Discovery starts the join of new controls with a heating zone, SelectZone
 * can change that zone, and EnableHeatOnDemand changes a setting of the heating. They share
 * getNewlyInstalledTRVProductIds as the list of what was just installed, and getZone looks at its
 * first entry only. Updates are started but not awaited, so the journey moves on before their
 * result is known.
 */
import { useContext, useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Button } from "@/components/button/button";
import { SingleLineRadio } from "@/components/cell/choice-rows";
import { TextContent } from "@/components/hero/text-content";
import { OrderedList } from "@/components/list/ordered-list";
import { ContentScrollView, LargeBodyText } from "@/components/text/content-styles";
import { TextWithLink } from "@/components/text/formatted-text";
import { ScreenContext } from "@/navigation/screen-context";
import { typeNames } from "@/nodes/profile";
import { Discovery as DiscoveryList } from "@/parts/install/discovery";
import { InstallScreen } from "@/parts/install/install-screen";
import { Actions } from "@/parts/install/page-styles";
import { getConfig } from "@/state/config/selectors";
import { updateHeating } from "@/state/heating-control/heating-changes";
import { getZoneId } from "@/state/heating-control/readers";
import { updateTrvControl, useJoinInstalledTRVsWithHeatingZone } from "@/state/heating-control/trv-control";
import { getHeatingModuleNodeId } from "@/state/heating-control/zone-readers";
import { firstValves } from "@/state/install-trv/first-journey";
import * as selectors from "@/state/install-trv/selectors";
import { useSend } from "@/state/journeys/use-journey";
import { useOperation } from "@/state/nodes/use-commit-updates";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { getUserCountry } from "@/state/user/selectors";
import { trackingEvents } from "@/state/valves/tracking";
import type { MessageDescriptor } from "@/texts/messages";
import { size, theme } from "@/theme/theme";
import {
  checkTheScreenMessages,
  completeMessages,
  enableHeatOnDemandMessages,
  noDeviceFoundMessages,
  selectZoneMessages,
} from "./first-closing-messages";
import { ContactButton } from "./first-contact-button";
import { type DrawingName, SetUpDrawing } from "./first-drawings";
import { GuidePage, hero } from "./first-guide-page";

// From the check of the valve's screen to the end of the set-up.

export function CheckTheScreen() {
  // The screen table loads this component under two names, installTrvCheckTheScreen and
  // installTrvCheckTheScreenAgain. It sends the same events under both, so the page itself can't
  // tell which of them is open.
  const send = useSend(firstValves);
  const { title, subtitle, paragraph1, paragraph2, next } = checkTheScreenMessages;
  return (
    <GuidePage picture="checkTheScreen" title={title} body={[subtitle, paragraph1]} next={next}>
      <TextWithLink
        message={paragraph2}
        onPress={() => send("HELP", { trackingEvent: trackingEvents.TAP_SCREEN_HELP })}
      />
    </GuidePage>
  );
}

interface Section {
  /**
   * Also the React key of the section, so it has to be unique within resetSteps.
   */
  picture: DrawingName;
  title: MessageDescriptor;
  body: readonly MessageDescriptor[];
}
/**
 * Shown from top to bottom in this order.
 */
const resetSteps: readonly Section[] = [
  {
    picture: "resetBatteries",
    title: checkTheScreenMessages.resetInstructionsSubtitle1,
    body: [checkTheScreenMessages.resetInstructionsDescription1],
  },
  {
    picture: "resetRestart",
    title: checkTheScreenMessages.resetInstructionsSubtitle2,
    body: [checkTheScreenMessages.resetInstructionsDescription2],
  },
  {
    picture: "checkTheScreen",
    title: checkTheScreenMessages.resetInstructionsSubtitle3,
    body: [
      checkTheScreenMessages.resetInstructionsDescription31,
      checkTheScreenMessages.resetInstructionsDescription32,
    ],
  },
];

/**
 * There is no next button: BACK is the only event sent from here. Whatever a Section holds besides
 * its picture is spread into TextContent, so a new field would reach that component as a prop.
 */
export function CheckTheScreenResetInstructions() {
  const send = useSend(firstValves);
  return (
    <InstallScreen
      title={checkTheScreenMessages.resetInstructionsHeader}
      a11yFocusOnTitle
      backAction={() => send("BACK")}
      hideSettings
      qaName="screen.install-trv.reset-instructions"
    >
      <ContentScrollView>
        {resetSteps.map(({ picture, ...text }) => (
          <View key={picture}>
            <View style={styles.picture}>
              <SetUpDrawing name={picture} size={160} />
            </View>
            <TextContent {...text} hasLargeBody />
          </View>
        ))}
      </ContentScrollView>
    </InstallScreen>
  );
}

/** The hub looks for the new valve. Its control follows, and with that the set-up goes on by itself. */
export function Discovery() {
  const send = useSend(firstValves);
  const { isVisible } = useContext(ScreenContext);
  const devices = useSelector(selectors.getDiscoveredDevices);
  const countryCode = useSelector(getUserCountry);
  const isSearching = useSelector(selectors.getIsSearchingForTRVControls);
  const hasFoundAll = useSelector(selectors.getHasFoundAllTRVControls);
  const controlIds = useStored(selectors.getNewlyInstalledTRVProductIds);
  const { joinTRVsWithZone, isLoading, isSuccess } = useJoinInstalledTRVsWithHeatingZone(controlIds);

  // Reports the found devices whenever the array changes, but not while it is empty. The
  // comparison is by identity, so a new array with the same devices sends the event again.
  useEffect(() => {
    if (devices.length > 0) send("FOUND_DEVICES", { discoveredDevices: devices });
  }, [devices, send]);

  // Sends the event first and starts the join afterwards without waiting for it. With no control
  // ids there is nothing to join, and only the event goes out.
  const complete = () => {
    send("DISCOVERY_COMPLETE");
    if (controlIds.length > 0) void joinTRVsWithZone();
  };
  // complete is a new function at each render; as a dependency it would run the effect below again
  // at each render while isReady holds. The effect event keeps it out of the dependencies and
  // still calls the latest version, with the current control ids.
  const completeAlone = useEffectEvent(complete);
  // The set-up goes on by itself only when the screen is visible, the search is over with all
  // controls found, and no join is running or done. If the search ends while the screen is hidden,
  // this turns true once the screen is visible again. isLoading and isSuccess keep a join from
  // being started twice.
  const isReady = isVisible && !isSearching && hasFoundAll && !isLoading && !isSuccess;
  // Acts when isReady turns true, not at each render. Should it fall back to false and rise again,
  // complete runs once more.
  useEffect(() => {
    if (isReady) completeAlone();
  }, [isReady]);

  // The continue action of the list depends on the kinds of devices: a single TRV among them is
  // enough for CONTINUE, with no join started here. Without a TRV it calls complete at once, since
  // no control would have to follow.
  return (
    <DiscoveryList
      devices={devices}
      countryCode={countryCode}
      cancelDiscovery={() => send("BACK")}
      progressInstallStage={() =>
        devices.some(({ type }) => type === typeNames.TRV) ? send("CONTINUE") : complete()
      }
      async
      isSaving={isSearching}
    />
  );
}

const getSignalGuide = (state: RootState) => getConfig(state, "help:radiatorValveCheckSignalGuide");

/** What the user can try while the hub doesn't find the valve. */
export function NoDeviceFound() {
  const send = useSend(firstValves);
  const url = useSelector(getSignalGuide);
  const messages = noDeviceFoundMessages;
  // Built inside the component because the link actions use send and url. The step about batteries
  // has no link; the prefix for accessibility is added to all steps when the list is rendered.
  const steps = [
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
      linkAction: () => send("MORE_INFO", { url, trackingEvent: trackingEvents.TAP_TRY_AGAIN_CHECK_SIGNAL }),
    },
  ];
  return (
    <InstallScreen backAction={() => send("BACK")} hideSettings qaName="screen.install-trv.no-device-found">
      <ContentScrollView>
        <TextContent title={messages.title} a11yFocusOnTitle />
        <OrderedList items={steps.map((step) => ({ ...step, a11yIndexPrefix: messages.step }))} isLight />
      </ContentScrollView>
      <Actions>
        <Button
          message={messages.tryAgain}
          a11yHint={messages.tryAgainHint}
          onPress={() => send("NEXT", { trackingEvent: trackingEvents.TAP_TRY_AGAIN })}
          hasNoMargin
        />
        <ContactButton message={messages.contact} a11yHint={messages.contactHint} />
      </Actions>
    </InstallScreen>
  );
}

/** All valves that were found together are in one zone. */
const getZone = (state: RootState) =>
  getZoneId(state, selectors.getNewlyInstalledTRVProductIds(state)[0] ?? "");

/** The valve is in the first zone until the user chooses another one. */
export function SelectZone() {
  // The screen gets no backAction, so save is the only place where this page sends an event.
  const send = useSend(firstValves);
  const name = useSelector(selectors.getFirstInstalledTRVName);
  const zones = useSelector(selectors.getLinkableHeatingZones);
  const controlIds = useStored(selectors.getNewlyInstalledTRVProductIds);
  // The zone as the store has it, which is also the preselected row.
  const held = useSelector(getZone);
  // Undefined until the user taps a row. The choice stays in this component until save, so trying
  // several rows writes nothing.
  const [chosen, setChosen] = useState<string>();
  const { run } = useOperation<boolean>(Boolean);
  // Only undefined and null fall back to the held zone. With || a choice with a falsy id would be
  // lost.
  const zone = chosen ?? held;
  const save = () => {
    // Writes only on a real change, and then for each new control, so that they stay together.
    // With two controls in zone A, choosing B starts two updates; tapping B and then A again
    // starts none.
    if (zone !== held) for (const id of controlIds) void run(updateTrvControl(id, { zone }));
    // Depends on the choice and not on the updates: NEXT with a zone, CONTINUE without one.
    send(zone ? "NEXT" : "CONTINUE");
  };
  return (
    <InstallScreen hideSettings qaName="screen.install-trv.select-zone">
      <ContentScrollView>
        <TextContent
          title={selectZoneMessages.title}
          body={[{ ...selectZoneMessages.body, values: { name } }]}
          hasLargeBody
          a11yFocusOnTitle
        />
        <View role="radiogroup">
          {[...zones, { id: "", name: selectZoneMessages.noneOption }].map((choice) => (
            <SingleLineRadio
              key={choice.id}
              text={choice.name}
              isActive={choice.id === zone}
              onValueChange={() => setChosen(choice.id)}
              hasKeyline
              noHorizontalPadding
            />
          ))}
        </View>
      </ContentScrollView>
      <Actions>
        <Button
          message={selectZoneMessages.next}
          a11yHint={a11yMessages.a11yDoubleTapNextInstallStep}
          onPress={save}
          hasNoMargin
        />
      </Actions>
    </InstallScreen>
  );
}

const getHeatOnDemandPage = (state: RootState) => getConfig(state, "trvInstallLinks:enableHoDLearnMore");
/**
 * Looks for the heating through the zone of the new controls, or through the first linkable zone
 * if they have none. With no linkable zone either, undefined is passed on as the zone.
 */
const getHeatingId = (state: RootState) =>
  getHeatingModuleNodeId(state, getZone(state) || selectors.getLinkableHeatingZones(state)[0]?.id);

/** Whether the valve may switch the heating of its zone on. */
export function EnableHeatOnDemand({ hasMultipleZones }: { hasMultipleZones?: boolean }) {
  // hasMultipleZones decides on the back action alone; without it the screen gets none.
  const send = useSend(firstValves);
  const url = useSelector(getHeatOnDemandPage);
  const heatingId = useSelector(getHeatingId) ?? "";
  const { run } = useOperation<boolean>(Boolean);
  const { title, paragraph1, paragraph2, enable, later } = enableHeatOnDemandMessages;
  return (
    <InstallScreen
      backAction={hasMultipleZones ? () => send("BACK") : undefined}
      hideSettings
      qaName="screen.install-trv.enable-heat-on-demand"
    >
      <ContentScrollView>
        <TextContent title={title} a11yFocusOnTitle />
        <TextWithLink
          message={paragraph1}
          onPress={() => send("MORE_INFO", { url })}
          a11yHint={a11yMessages.a11yExternalLink}
        />
        <LargeBodyText>{paragraph2}</LargeBodyText>
      </ContentScrollView>
      <Actions>
        <Button
          message={enable}
          onPress={() => {
            // The update is only started here, and NEXT follows without waiting for it. The other
            // button sends NEXT as well but leaves the heating as it is, so the tracking event is
            // what differs between the two for the journey.
            void run(updateHeating(heatingId, { autoBoost: true }));
            send("NEXT", { trackingEvent: trackingEvents.TAP_HOD_ENABLE });
          }}
          hasNoMargin
        />
        <Button.Secondary
          message={later}
          onPress={() => send("NEXT", { trackingEvent: trackingEvents.TAP_HOD_LATER })}
          hasNoMargin
        />
      </Actions>
    </InstallScreen>
  );
}

/** The end: there is no way back, neither by the phone's button. */
function Completion({ body }: { body: readonly MessageDescriptor[] }) {
  // Complete and CompleteOtherDevices differ in their body alone, so a search without valves ends
  // with the same picture, title and buttons, including the offer to fit another.
  const send = useSend(firstValves);
  const { title, finish, finishA11yHint, fitAnother, fitAnotherA11yHint } = completeMessages;
  return (
    <InstallScreen hideSettings imageSource={hero("complete")} qaName="screen.install-trv.complete">
      <ContentScrollView>
        <TextContent title={title} body={body} hasLargeBody a11yFocusOnTitle />
      </ContentScrollView>
      <Actions>
        <Button
          message={finish}
          a11yHint={finishA11yHint}
          onPress={() => send("EXIT", { trackingEvent: trackingEvents.TAP_FINISH })}
          hasNoMargin
        />
        <Button.Secondary
          message={fitAnother}
          a11yHint={fitAnotherA11yHint}
          onPress={() => send("INSTALL_ANOTHER", { trackingEvent: trackingEvents.TAP_FIT_ANOTHER })}
          hasNoMargin
        />
      </Actions>
    </InstallScreen>
  );
}

export function Complete() {
  const send = useSend(firstValves);
  const valves = useSelector(selectors.getNewlyInstalledTRVDevices);
  const [device] = valves;
  // Reports the first valve only, even if several were installed, and nothing while the list is
  // empty. A new device object sends the event again.
  useEffect(() => {
    if (device) send("TRACK_MAC_VALVE_TYPE", { device });
  }, [device, send]);
  const { paragraph1, paragraph2, paragraph1Multiple, paragraph2Multiple } = completeMessages;
  // Several valves are counted, a single one is named: three give the texts for multiple with
  // trvCount 3, one gives its own name. An empty list takes the singular texts too, where the
  // optional access keeps the missing device from throwing.
  const body =
    valves.length > 1
      ? [{ ...paragraph1Multiple, values: { trvCount: valves.length } }, paragraph2Multiple]
      : [{ ...paragraph1, values: { trvName: device?.state.name ?? "" } }, paragraph2];
  return <Completion body={body} />;
}

/** For a search that has found anything but valves. */
export const CompleteOtherDevices = () => (
  <Completion body={[completeMessages.paragraph1NoTRVs, completeMessages.paragraph2NoTRVs]} />
);

/**
 * Frames the drawings of the reset instructions. The minimum height of 200 exceeds the size of 160
 * that they are given, and both alignments centre them in the box.
 */
const styles = StyleSheet.create({
  picture: {
    minHeight: 200,
    alignItems: "center",
    justifyContent: "center",
    marginBottom: size.ss6,
    borderRadius: size.br1,
    backgroundColor: theme.colors.chalk,
  },
});
