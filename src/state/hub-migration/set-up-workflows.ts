import * as workflows from "./workflows";

export default {
  hubMigrationSagas: workflows.hubMigrationSagas,
  installTavik1ToTavik2Sagas: workflows.installTavik1ToTavik2Sagas,
  installUpgradeQuentaSagas: workflows.installUpgradeQuentaSagas,
  securityInstallTavik1ToTavik2Sagas: workflows.securityInstallTavik1ToTavik2Sagas,
};
