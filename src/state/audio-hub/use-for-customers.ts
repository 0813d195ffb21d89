import { useDispatch } from "react-redux";
import { requestErrorAlert } from "@/state/alerts/actions";
import { getIsFlstLogin } from "@/state/application/selectors";
import { changePasswordErrors } from "@/state/authentication/messages";
import { useStored } from "@/state/use-stored";

/** Does nothing for the support staff but say why. */
export function useForCustomers() {
  const dispatch = useDispatch();
  const isSupport = useStored(getIsFlstLogin);
  return (act: () => void) => {
    if (isSupport) dispatch(requestErrorAlert(changePasswordErrors.FLST_RESTRICTION));
    else act();
  };
}
