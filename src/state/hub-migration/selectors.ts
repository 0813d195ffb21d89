import { CURRENT_HUB_MIGRATION_TYPE_KEY } from "@/state/app-settings/keys";
import { getAppSetting } from "@/state/app-settings/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import type { RootState } from "@/state/root-reducer";
import type { Move } from "./actions";

/** The move of the current home that is under way, as far as this phone knows it. */
export function getMove(state: RootState): Move | undefined {
  const { move } = state.hubMigration;
  return move?.homeId === getCurrentHomeId(state) ? move : undefined;
}
/** The journey that moves the home; nothing when none does. */
export const getMigrationType = (state: RootState) => getAppSetting(state, CURRENT_HUB_MIGRATION_TYPE_KEY);

/** The stage of the replacement by a hub of the second generation. */
export const getInstallStage = (state: RootState) => state.installTavik1ToTavik2.installStage;
/** How far the replacement on the way to a home alarm has come. */
export const getTavik1ToTavik2MigrationStatus = (state: RootState) =>
  state.securityInstallTavik1ToTavik2.migrationStatus;
