/*
 * Runs the Keepward journey and shows the one page that belongs to its current state. The chart
 * holds the state, the pages report events through send, and journeyActions carries out what
 * reaches beyond the pages, such as opening modals. The store's getState is handed over in the
 * context, so actions read the state as it is when they run.
 */
import { type ReactNode, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useStore } from "react-redux";
import { useNewPage } from "@/parts/install/use-new-page";
import { setKeepwardInstallation } from "@/state/install-camera/actions";
import { type KeepwardState, openKeepwardJourney } from "@/state/install-security/keepward-journey";
import { useJourney } from "@/state/journeys/use-journey";
import type { RootState } from "@/state/root-reducer";
import { DevicesList, ExistingDevicesList } from "./device-lists";
import { FirmwareFail, InstallMyselfIntro, SecurityHubChoice } from "./hub-pages";
import { journeyActions } from "./journey-actions";
import { LocationCheck, ProInstallIntro, ProInstallQuestion } from "./questions";
import { SecureAccount, SecureFailure, SecureSuccess } from "./secure-account";

interface InstallKeepwardProps {
  /**
   * Left out, openKeepwardJourney settles where to start. "EXISTING_DEVICE" also changes what
   * going back means on that page, since nothing of the journey lies before it.
   */
  initialState?: KeepwardState;
}

/** Leads a household to its home alarm, and to each device that belongs to it. */
export function InstallKeepward({ initialState }: InstallKeepwardProps) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  // A camera that is set up from here joins the alarm.
  useEffect(() => void dispatch(setKeepwardInstallation()), [dispatch]);
  // The initializer runs once, so the chart survives every redraw and a later change of
  // initialState doesn't restart the journey.
  const [chart] = useState(() => openKeepwardJourney(initialState));
  const { state, send } = useJourney(chart, {
    context: { getState },
    implementations: { actions: journeyActions },
  });
  const frame = useNewPage(state.name);
  const { isPhoneVerified, isSecuring } = state.context;

  // Elements for all states are created at each drawing, but only the chosen one is mounted, so
  // the hooks and effects of a page run only while it is shown. A state without an entry shows an
  // empty frame.
  const pages: Partial<Record<string, ReactNode>> = {
    LOCATION_CHECK: <LocationCheck send={send} />,
    SECURE_ACCOUNT: <SecureAccount send={send} isPhoneVerified={isPhoneVerified} isDisabled={isSecuring} />,
    SECURE_SUCCESS: <SecureSuccess send={send} />,
    SECURE_FAILURE: <SecureFailure send={send} isDisabled={isSecuring} />,
    PRO_INSTALL_QUESTION: <ProInstallQuestion send={send} />,
    PRO_INSTALL_INTRO: <ProInstallIntro send={send} />,
    INSTALL_MYSELF_INTRO: <InstallMyselfIntro send={send} />,
    SELECT_HUB: <SecurityHubChoice send={send} />,
    FIRMWARE_FAIL: <FirmwareFail send={send} />,
    DEVICES_LIST: <DevicesList send={send} />,
    EXISTING_DEVICE: (
      <ExistingDevicesList send={send} shouldCloseOnPressBack={initialState === "EXISTING_DEVICE"} />
    ),
  };
  return (
    <View ref={frame} style={styles.page}>
      {pages[state.name]}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, alignSelf: "stretch", minHeight: 0 } });
