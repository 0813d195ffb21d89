/*
 * Shows the page that belongs to the current stage of the hub replacement. The stage lives in the
 * Redux store, and a page never picks its successor: it calls send, the journey handles the event,
 * and the changed stage brings the next page. Only the typed hub ID is kept here, outside the
 * store. Unmounting cancels the installation, which is what lets a later opening start afresh.
 */
import { type ComponentType, useLayoutEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector, useStore } from "react-redux";
import { useNewPage } from "@/parts/install/use-new-page";
import {
  cancelInstallation,
  installStages,
  type ReplacementStage,
  resumeMigration,
} from "@/state/hub-migration/replacement-actions";
import { replaceHubJourney } from "@/state/hub-migration/replacement-journey";
import { getInstallStage } from "@/state/hub-migration/selectors";
import { useStagedJourney } from "@/state/journeys/use-journey";
import type { RootState } from "@/state/root-reducer";
import * as stages from "./stages";

/**
 * The Record type demands an entry for each stage, so a new stage won't compile until it is dealt
 * with here. Cancelling has no page, and the frame stays empty for it.
 */
const pages: Readonly<Record<ReplacementStage, ComponentType<stages.StageProps> | undefined>> = {
  [installStages.GET_STARTED]: stages.GetStarted,
  [installStages.POWER]: stages.Power,
  [installStages.ENTER_HUB_ID]: stages.EnterHubID,
  [installStages.TRANSFERRING_HUB]: stages.TransferringHub,
  [installStages.TRANSFERRING_HUB_COMPLETE]: stages.TransferringHubComplete,
  [installStages.TRANSFERRING_HUB_FAILED]: stages.TransferringHubFailed,
  [installStages.CANCEL_HUB_REPLACEMENT]: undefined,
};

interface ReplaceHubProps {
  /** A notification opens it at the end of a move. */
  startingInstallStage?: ReplacementStage;
}

/** Puts a hub of the second generation in the place of one of the first. The home moves on when this is closed. */
export function ReplaceHub({ startingInstallStage }: ReplaceHubProps) {
  const dispatch = useDispatch();
  // getState lets the journey read the state of the moment without rendering this component again
  // on each change.
  const { getState } = useStore<RootState>();
  const stage = useSelector(getInstallStage);
  const send = useStagedJourney(replaceHubJourney, stage, () => {
    const run = replaceHubJourney.create({ dispatch, getState }, startingInstallStage);
    // Opened without a stage, it asks whether a move is to be resumed. A notification already
    // brings the stage to show, so that step is skipped.
    if (!startingInstallStage) dispatch(resumeMigration());
    return run;
  });
  // The effect does nothing but return its cleanup, which runs on unmounting because dispatch
  // stays the same for a given store.
  useLayoutEffect(() => () => void dispatch(cancelInstallation()), [dispatch]);
  // Kept above the pages, since the key on Page mounts a fresh one for each stage and state inside
  // it would be lost on the way back.
  const [hubID, setHubID] = useState("");
  const frame = useNewPage(stage);
  const Page = pages[stage];
  return (
    <View ref={frame} style={styles.page}>
      {Page && <Page key={stage} {...{ send, hubID, setHubID }} />}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, alignSelf: "stretch", minHeight: 0 } });
