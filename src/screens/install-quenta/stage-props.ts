import type { QuentaInstallStage } from "@/state/install-quenta/stages";

/** What every page of an audio hub's set-up gets. */
export interface StageProps {
  /** Of the hub that the user has picked, for Bluetooth. */
  deviceID: string;
  /** The hub takes the place of an older one. */
  isUpgradingHub: boolean;
  /** The home was moving to its audio hub before the set-up was opened. */
  migrationInProgress: boolean;
  /** When the support can be reached. */
  supportHours: string;
  /** Some stages close the set-up. */
  progressInstallStage: (stage: QuentaInstallStage) => void;
  /** Leaves the set-up, after a question. */
  cancelInstallation: () => void;
  connectQuenta: (hub: { id: string }) => void;
  navigateToInstallDevices: () => void;
  navigateToDashboard: () => void;
}
