import { useDispatch } from "react-redux";
import { IconTextActionSheet } from "@/components/action-sheet/icon-text-action-sheet";
import { callPhone } from "@/state/application/actions";
import { getConfig } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { callMessages as messages } from "./messages";

interface CallEngineerProps {
  isModalVisible: boolean;
  close: () => void;
  submit: () => void;
}

/** Offers a call to the engineers of the supplier. */
export function CallEngineer({ isModalVisible, close, submit }: CallEngineerProps) {
  const dispatch = useDispatch();
  const number = useStored(getConfig, "troubleshooting:engineerNumberQK") as string | undefined;
  const call = () => {
    if (number) dispatch(callPhone(number));
    submit();
  };
  return (
    <IconTextActionSheet
      isVisible={isModalVisible}
      onClose={close}
      icon="CALL"
      title={messages.title}
      body={messages.assistance}
      buttons={[{ title: messages.call, action: call }]}
    />
  );
}
