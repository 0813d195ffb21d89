import { type ComponentProps, useEffect } from "react";
import { useDispatch } from "react-redux";
import { StepPage } from "@/parts/install/step-page";
import {
  createInstallLeakSensorService,
  installLeakSensorMachine,
} from "@/state/install-leak-sensor/journey";
import { useSend } from "@/state/journeys/use-journey";

export const useJourney = () => useSend(installLeakSensorMachine);

/** Has the journey run, and shows its first page. */
export function useStart(changeWifi: boolean): void {
  const dispatch = useDispatch();
  useEffect(() => {
    createInstallLeakSensorService({ dispatch, changeWifi });
    installLeakSensorMachine.send("CHECK_SUPPORT");
  }, [dispatch, changeWifi]);
}

interface PageProps extends Omit<ComponentProps<typeof StepPage>, "backAction"> {
  hasWayBack?: boolean;
}

/** A page of the set-up. The journey knows where its way back leads. */
export function Page({ hasWayBack = false, ...page }: PageProps) {
  const send = useJourney();
  return <StepPage {...page} backAction={hasWayBack ? () => send("BACK") : undefined} />;
}
