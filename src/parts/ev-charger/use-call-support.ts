import { useDispatch } from "react-redux";
import { callPhone } from "@/state/application/actions";
import { getConfigText } from "@/state/config/selectors";
import { getEvChargerSupportPhoneNumber } from "@/state/ev-charger/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";

/** Of whoever helps with the charger, or the general support as long as nobody has named them. */
const getNumber = (state: RootState) =>
  (getEvChargerSupportPhoneNumber(state) ?? getConfigText(state, "help:supportTelephoneNumber")).replace(
    /\s/g,
    "",
  );

/** Calls the support; nothing where it has no number. */
export function useCallSupport(): (() => void) | undefined {
  const dispatch = useDispatch();
  const number = useStored(getNumber);
  return number ? () => void dispatch(callPhone(number)) : undefined;
}
