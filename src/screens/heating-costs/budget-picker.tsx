import { useDispatch, useSelector } from "react-redux";
import { SelectPickerModal } from "@/components/picker/select-picker-modal";
import { getConfigJS } from "@/state/config/selectors";
import { updateBudget } from "@/state/heating-costs/actions";
import {
  buildBudgetValues,
  getMaxBudget,
  getSelectedBudget,
  getTotal,
} from "@/state/heating-costs/month-costs";
import { toMonthKey } from "@/state/heating-costs/months";
import { getHeatingCostsMonths } from "@/state/heating-costs/selectors";
import { useStored } from "@/state/use-stored";
import { trackerMessages as messages } from "./messages";

interface BudgetPickerProps {
  /** The first moment of the month whose budget it changes. */
  month: number;
  timezone: string;
  isOpen: boolean;
  onClose: () => void;
}

/** Lets the user choose what a month may cost. */
export function BudgetPicker({ month, timezone, isOpen, onClose }: BudgetPickerProps) {
  const dispatch = useDispatch();
  const currency = String(useStored(getConfigJS, "currencySymbol"));
  const costs = getSelectedBudget(useSelector(getHeatingCostsMonths), month);
  const budget = getTotal(costs);
  const change = (value: number) => {
    if (value !== budget) dispatch(updateBudget({ value, month: toMonthKey(month, timezone) }));
  };
  return (
    <SelectPickerModal
      isModalVisible={isOpen}
      title={messages.adjustBudget}
      options={buildBudgetValues(Math.max(getMaxBudget(costs), budget), currency)}
      selectedValue={budget}
      onValueChange={change}
      onClose={onClose}
    />
  );
}
