/*
 * Lists what can be set for one energy display: its tariff, a budget per fuel, and its removal.
 * Feature flag and meter ids come from the store and decide which budget rows appear, while the id
 * of the display comes in as a prop and is handed on to the budget page.
 */
import { useSelector } from "react-redux";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { SettingItemDelete } from "@/parts/device-settings/setting-item-delete";
import { SettingRow } from "@/parts/device-settings/setting-row";
import { SettingsListPage } from "@/parts/device-settings/settings-list-page";
import { StillHome } from "@/parts/device-settings/still-home";
import { getCADElectricityId, getCADGasId } from "@/state/devices/field-selectors";
import { getCADBudgetEnabled } from "@/state/feature-flags/selectors";
import { budgetMessages, tariffMessages } from "./settings-messages";

function Settings({ id }: { id: string }) {
  const hasBudgets = useSelector(getCADBudgetEnabled);
  // An id in the store stands for a meter. The test is against undefined, so a meter counts as
  // soon as there is an id at all.
  const hasElectricity = useSelector(getCADElectricityId) !== undefined;
  const hasGas = useSelector(getCADGasId) !== undefined;
  // Both budget rows lead to the same screen, and `isGas` alone tells it which budget to show. The
  // tariff row passes nothing, as that page reads both tariffs from the store itself.
  const openBudget = (isGas: boolean) => void corvelNavigate.push(screenIds.cadSettingsBudget, { id, isGas });
  return (
    <SettingsListPage id={id}>
      <SettingRow
        item="CAD_TARIFF"
        title={tariffMessages.title}
        onPress={() => void corvelNavigate.push(screenIds.cadSettingsTariff)}
      />
      {hasBudgets && hasElectricity && (
        <SettingRow
          item="CAD_ELECTRICITY_BUDGET"
          title={budgetMessages.titleElectricity}
          onPress={() => openBudget(false)}
        />
      )}
      {hasBudgets && hasGas && (
        <SettingRow item="CAD_GAS_BUDGET" title={budgetMessages.titleGas} onPress={() => openBudget(true)} />
      )}
      <SettingItemDelete id={id} />
    </SettingsListPage>
  );
}

/** What can be set about the energy display and its meters. */
export const EnergyDisplaySettings = ({ deviceId }: { deviceId: string }) => (
  <StillHome>
    <Settings id={deviceId} />
  </StillHome>
);
