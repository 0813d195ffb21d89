import { useDispatch, useSelector } from "react-redux";
import { Modal } from "@/components/modal/dialog";
import { hideEstimatedCostModal } from "@/state/power-consumption/actions";
import type { RootState } from "@/state/root-reducer";
import { costMessages as messages } from "./messages";

const getState = ({ powerConsumption }: RootState) => powerConsumption;

/** Explains how the cost of an appliance comes about. */
export function EstimatedCostModal() {
  const dispatch = useDispatch();
  const { average, showEstimatedCostModal } = useSelector(getState);
  const close = () => dispatch(hideEstimatedCostModal());
  return (
    <Modal isModalOpen={showEstimatedCostModal} onDismiss={close} allowCloseByOverlayTap>
      <Modal.Content>
        <Modal.Title>{messages.title}</Modal.Title>
        <Modal.Description>{{ ...messages.text, values: { average } }}</Modal.Description>
      </Modal.Content>
      <Modal.Button message={messages.ok} onPress={close} />
    </Modal>
  );
}
