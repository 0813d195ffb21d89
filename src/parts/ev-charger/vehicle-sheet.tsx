import type { Vehicle } from "@/api/ev-charger";
import { ActionSheet } from "@/components/action-sheet/action-sheet";
import { Button } from "@/components/button/button";
import { VEHICLE_TYPE } from "@/state/ev-charger/constants";
import { getCharger } from "@/state/ev-charger/selectors";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { vehicleMessages as messages } from "./messages";

export const nameVehicle = ({ name, vehicleType }: Omit<Vehicle, "id">): string | MessageDescriptor =>
  name || (vehicleType === VEHICLE_TYPE.COMMERCIAL ? messages.myCommercial : messages.myEv);

interface VehicleSheetProps {
  /** Of the charger. */
  id: string;
  title: MessageDescriptor;
  isVisible: boolean;
  onClose: () => void;
  onChoose: (vehicle: Vehicle) => void;
}

/** Asks which of the cars it is that charge here. */
export function VehicleSheet({ id, title, isVisible, onClose, onChoose }: VehicleSheetProps) {
  const { vehicles = [] } = useStored(getCharger, { id });
  return (
    <ActionSheet
      isModalVisible={isVisible}
      onClose={onClose}
      title={title}
      content={[]}
      buttons={vehicles.map((vehicle) => ({
        title: nameVehicle(vehicle),
        action() {
          onClose();
          onChoose(vehicle);
        },
        Component: Button.Secondary,
      }))}
    />
  );
}
