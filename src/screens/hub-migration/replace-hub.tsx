import { type ComponentType, useEffect, useEffectEvent, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import {
  cancelInstallation,
  installStages,
  progressInstallStage,
  resumeMigration,
} from "@/state/hub-migration/replacement-actions";
import { getInstallStage } from "@/state/hub-migration/selectors";
import * as stages from "./stages";

const screens: Partial<Record<string, ComponentType<stages.StageProps>>> = {
  [installStages.POWER]: stages.Power,
  [installStages.ENTER_HUB_ID]: stages.EnterHubID,
  [installStages.TRANSFERRING_HUB]: stages.TransferringHub,
  [installStages.TRANSFERRING_HUB_COMPLETE]: stages.TransferringHubComplete,
  [installStages.TRANSFERRING_HUB_FAILED]: stages.TransferringHubFailed,
};

/** Puts a hub of the second generation in the place of one of the first. The home moves on when this is closed. */
export function ReplaceHub({ startingInstallStage }: { startingInstallStage?: string }) {
  const dispatch = useDispatch();
  const stage = useSelector(getInstallStage);
  const open = useEffectEvent(() => {
    // A notification opens it at the end.
    dispatch(startingInstallStage ? progressInstallStage(startingInstallStage) : resumeMigration());
  });
  useEffect(() => {
    open();
    return () => void dispatch(cancelInstallation());
  }, [dispatch]);
  const [hubID, setHubID] = useState("");
  const Stage = screens[stage] ?? stages.GetStarted;
  return <Stage hubID={hubID} setHubID={setHubID} />;
}
