import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import type { SecurityMode } from "@/nodes/alarm/security-state";
import { typeNames } from "@/nodes/profile";
import { getAppSettingsLoaded } from "@/state/app-settings/selectors";
import { createDevicesByTypeSelector } from "@/state/devices/selectors";
import { startSecurityGuide } from "@/state/guide/actions";
import { getCurrentGuideId } from "@/state/guide/selectors";
import type { RootState } from "@/state/root-reducer";
import { getIsPINWanted } from "@/state/security/people-selectors";
import { getIsSecurityModeValid, getSecuritySystemOnline } from "@/state/security/selectors";
import { getIsKeepwardLiteMenuFirstTime } from "@/state/security/settings-selectors";
import { useStored } from "@/state/use-stored";
import { HubOffline } from "./sheets/hub-offline";
import { InvalidMode } from "./sheets/invalid-mode";
import { KeepwardLiteIntro } from "./sheets/keepward-lite-intro";
import { KeepwardPinActionSheet } from "./sheets/keepward-pin-action-sheet";
import { PowerSirenActionSheet } from "./sheets/power-siren-action-sheet";
import { hasLostMains } from "./tiles/siren-power";

const getSirens = createDevicesByTypeSelector(typeNames.SIREN);
const getUnpoweredSiren = (state: RootState) => getSirens(state).find(hasLostMains);

/** Whether something is wrong and the user hasn't put that aside. It counts anew when it happens again. */
function useNotice(isWrong: boolean) {
  const [isIgnored, setIsIgnored] = useState(false);
  useEffect(() => {
    if (!isWrong) setIsIgnored(false);
  }, [isWrong]);
  return { isOpen: isWrong && !isIgnored, close: () => setIsIgnored(true) };
}

/** What the page has to tell by itself: one thing at a time, the most urgent first. */
export function Notices({ mode }: { mode: SecurityMode }) {
  const dispatch = useDispatch();
  const hub = useNotice(!useSelector(getSecuritySystemOnline));
  const siren = useSelector(getUnpoweredSiren);
  const power = useNotice(siren !== undefined);
  const isTourRunning = useSelector(getCurrentGuideId) !== undefined;
  const isIntroWanted = useSelector(getIsKeepwardLiteMenuFirstTime) && !isTourRunning;
  const areSettingsLoaded = useSelector(getAppSettingsLoaded);
  const isQuiet = !hub.isOpen && !power.isOpen && !isIntroWanted;

  const isModeValid = useStored(getIsSecurityModeValid, { mode });
  const isPINWanted = useSelector(getIsPINWanted);

  useEffect(() => {
    if (isQuiet && areSettingsLoaded) dispatch(startSecurityGuide({}));
  }, [isQuiet, areSettingsLoaded, dispatch]);
  return (
    <>
      <HubOffline isModalVisible={hub.isOpen} onClose={hub.close} />
      <PowerSirenActionSheet
        isVisible={power.isOpen && !hub.isOpen}
        name={siren?.state.name ?? ""}
        onClose={power.close}
      />
      <KeepwardLiteIntro isOpen={isIntroWanted && !hub.isOpen && !power.isOpen} />
      <InvalidMode mode={mode} isHeldBack={!isQuiet || isTourRunning} />
      <KeepwardPinActionSheet isVisible={isPINWanted && isQuiet && isModeValid && !isTourRunning} />
    </>
  );
}
