import type { RootState } from "@/state/root-reducer";

export const getIsClaimingHub = ({ installHub }: RootState) => installHub.claimingHub;
export const getHubHasError = ({ installHub }: RootState) => installHub.hasError;
export const getInstallStage = ({ installHub }: RootState) => installHub.installStage;

/** How far the claim on the way to a home alarm has come. */
export const getTavik2InstallationStatus = ({ installHub2 }: RootState) => installHub2.installationStatus;
export const getTavik2Failure = ({ installHub2 }: RootState) => installHub2.failure;
