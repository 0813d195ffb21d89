import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { CardCell } from "@/components/cell/card-cell";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { setElectricityBudget, setGasBudget } from "@/state/energy-display/actions";
import { getMeterBudget, lacksBudget } from "@/state/energy-display/selectors";
import { getCADBudgetEnabled } from "@/state/feature-flags/selectors";
import { useStored } from "@/state/use-stored";
import { budgetCardMessages as messages } from "./messages";

/** The meter may still be about to tell its budget. */
const DELAY = 5000;

interface SetBudgetCardProps {
  /** Of the energy display. */
  id: string;
  isGas: boolean;
}

/** Invites the user to set a budget. Closed once, it stays away as long as the page is open. */
export function SetBudgetCard({ id, isGas }: SetBudgetCardProps) {
  const dispatch = useDispatch();
  const type = isGas ? "GAS" : "ELECTRICITY";
  const isOn = useSelector(getCADBudgetEnabled);
  const { id: budgetId } = useStored(getMeterBudget, type);
  const isWanted = useStored(lacksBudget, type) && isOn;
  const [shownFor, setShownFor] = useState<string>();
  const [closed, setClosed] = useState<readonly string[]>([]);
  useEffect(() => {
    const timer = setTimeout(setShownFor, DELAY, isWanted ? type : undefined);
    return () => clearTimeout(timer);
  }, [isWanted, type]);

  // To close it takes the budget away, so it goes at once when there is one.
  if (!isWanted || shownFor !== type || closed.includes(type)) return null;
  const close = () => {
    setClosed([...closed, type]);
    const setBudget = isGas ? setGasBudget : setElectricityBudget;
    dispatch(setBudget({ id: budgetId ?? "", productId: id, cost: 0 }));
  };
  return (
    <CardCell
      iconLeft="SAVINGS"
      text={messages.text}
      subtext={messages.subtext}
      iconRight="CLOSE"
      iconRightPress={close}
      onPress={() => void corvelNavigate.push(screenIds.cadSettingsBudget, { id, isGas })}
    />
  );
}
