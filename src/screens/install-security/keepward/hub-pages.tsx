/*
 * Carries a household that fits its alarm itself from the intro, through the choice of a hub, to
 * the list of devices, or tells it that the hub's software is too old. The pages hold no journey
 * state: they read the hub from the store and report events through send, and the chart decides
 * which page comes next. The intro judges the hub once, at the press of its button, while the
 * choice of a hub keeps watching the store and moves on by itself when a fitting hub is there.
 */
import { useEffect } from "react";
import { useSelector, useStore } from "react-redux";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { useIsScreenVisible } from "@/navigation/screen-context";
import { screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import { typeNames } from "@/nodes/profile";
import { DefaultScreen } from "@/parts/install/default-screen";
import { Device, Drawing, House, Screwdriver } from "@/parts/install/drawings";
import { InstallItem } from "@/parts/install/install-item";
import { InstallScreenWrapper } from "@/parts/install/install-screen-wrapper";
import { deviceOptionMessages } from "@/parts/install/security-options";
import { HeroScreen } from "@/parts/install/set-up-result-screen";
import { StatusScreen } from "@/parts/install/status-screen";
import { CallUsModal } from "@/parts/support/call-us-modal";
import { getHubId, getHubModel } from "@/state/devices/selectors";
import { getHasHub } from "@/state/hub/selectors";
import { getHubEvent, type hubChoices } from "@/state/install-security/keepward-journey";
import type { Send } from "@/state/journeys/chart";
import type { RootState } from "@/state/root-reducer";
import { messages as general } from "@/texts/general";
import { messages } from "./messages";
import { helpOfflineHub } from "./offline-hub";

interface StepProps {
  send: Send;
}

const securityDevices = (
  <Drawing>
    <Device name="siren" x={32} y={32} scale={0.5} />
    <Device name="keypad" x={88} y={32} scale={0.5} />
    <Device name="motion-sensor" x={32} y={90} scale={0.45} />
    <Device name="contact-sensor" x={88} y={90} scale={0.45} />
  </Drawing>
);
/**
 * FirmwareFail shows this drawing, while InstallMyselfIntro shows securityDevices. Both elements
 * are built once, when the module loads, and depend on no props.
 */
const installMyself = (
  <Drawing>
    <House />
    <Screwdriver x={98} y={84} turn={30} scale={0.7} />
  </Drawing>
);

/** The first generation can't run an alarm. */
const isLaterHub = (model = "") => model === "TAVIK2" || model === "QUENTA";

/** Goes on to what the home's hub needs. */
function checkHub(state: RootState, send: Send): void {
  // The order matters: helpOfflineHub opens a page itself when it returns true, and then no event
  // may follow, or the journey would move on underneath. Otherwise the model decides: "TAVIK2"
  // gives DEVICES_LIST, and an undefined model matches neither name and gives SELECT_HUB.
  if (!helpOfflineHub(state)) send(isLaterHub(getHubModel(state)) ? "DEVICES_LIST" : "SELECT_HUB");
}

export function InstallMyselfIntro({ send }: StepProps) {
  // The store is taken whole because the state is needed at the press, not for drawing. A hub that
  // goes offline after this page was drawn is still noticed.
  const store = useStore<RootState>();
  return (
    <InstallScreenWrapper back={() => send("BACK")} overrideBackButton transparent>
      <HeroScreen
        image={securityDevices}
        contentTitle={messages.installMyselfTitle}
        content={[messages.installMyselfContent1, messages.installMyselfContent2]}
        buttons={[{ text: messages.getStarted, onPress: () => checkHub(store.getState(), send) }]}
      />
    </InstallScreenWrapper>
  );
}

interface HubOption {
  choice: keyof typeof hubChoices;
  title: keyof typeof deviceOptionMessages;
  subtext: keyof typeof deviceOptionMessages;
  /**
   * Left out, it counts as true, so an option needs it only when it can be missing.
   */
  isShown?: () => boolean;
}
/**
 * The order here is the order on the page. A choice serves as the list key, as the model of the
 * drawing and as the argument of getHubEvent, so it has to be a key of hubChoices.
 */
const hubs: readonly HubOption[] = [
  {
    choice: "QUENTA",
    title: "corvelHubOrbit",
    subtext: "corvelHubOrbitSubtext",
    // Wrapped in a function so that the screen table is asked at each drawing, not when this
    // module loads.
    isShown: () => screens.has(screenIds.installQuenta),
  },
  { choice: "TAVIK2", title: "corvelTavik2", subtext: "corvelTavik2Subtext" },
];

/** A hub that was just claimed shows in the home once that has been read. */
const getIsHubExpected = (state: RootState) => Boolean(getHasHub(state)) && !getHubId(state);

export function SecurityHubChoice({ send }: StepProps) {
  const model = useSelector(getHubModel);
  const isHubExpected = useSelector(getIsHubExpected);
  const isVisible = useIsScreenVisible();
  // Both parts are needed: with the model alone, the page would move on while the hub's own
  // journey still covers it.
  const isReady = isVisible && isLaterHub(model);
  // The hub's own journey lies over this page until it is closed.
  useEffect(() => {
    // It runs when isReady turns true, which includes a page that opens with a fitting hub already
    // in the home. A hub of another model leaves the page standing, with the text about replacing
    // it.
    if (isReady) send("DEVICES_LIST");
  }, [isReady, send]);
  return (
    <InstallScreenWrapper back={() => send("BACK")} overrideBackButton>
      {isHubExpected ? (
        <StatusScreen status="LOADING" title={general.loading} />
      ) : (
        <DefaultScreen
          title={messages.selectHub}
          content={[model ? messages.replaceHubContent : messages.selectHubContent]}
        >
          {hubs
            .filter(({ isShown }) => isShown?.() ?? true)
            .map(({ choice, title, subtext }) => (
              <InstallItem
                key={choice}
                deviceType={typeNames.HUB}
                deviceModel={choice}
                message={deviceOptionMessages[title]}
                subtext={deviceOptionMessages[subtext]}
                onPress={() => send(getHubEvent(choice, model))}
              />
            ))}
        </DefaultScreen>
      )}
    </InstallScreenWrapper>
  );
}

export function FirmwareFail({ send }: StepProps) {
  // Help only opens the modal over this page and sends nothing, so the journey stays where it is
  // until the user goes back.
  const call = useModalVisible(false);
  return (
    <InstallScreenWrapper back={() => send("BACK")} overrideBackButton>
      <StatusScreen
        status="ERROR"
        image={installMyself}
        title={messages.firmwareFail}
        content={[messages.firmwareFailSubtitle]}
        buttons={[{ text: messages.help, onPress: call.open }]}
      />
      <CallUsModal isModalVisible={call.isVisible} close={call.close} />
    </InstallScreenWrapper>
  );
}
