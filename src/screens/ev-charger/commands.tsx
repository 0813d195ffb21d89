import { StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import type { Vehicle } from "@/api/ev-charger";
import { isTold } from "@/api/request";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Touchable } from "@/components/accessibility/touchable";
import { ActionSheet } from "@/components/action-sheet/action-sheet";
import { FeatureText, FeatureWrapper } from "@/components/badge/feature-label";
import { Button } from "@/components/button/button";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { Closable } from "@/components/permissions/closable";
import { TimePickerModal } from "@/components/picker/time-picker-modal";
import { Icon } from "@/icons/icon";
import { useCommand } from "@/parts/ev-charger/use-command";
import { VehicleSheet } from "@/parts/ev-charger/vehicle-sheet";
import { requestToast } from "@/state/alerts/actions";
import { failureText } from "@/state/alerts/tell-failure";
import {
  chargeNow,
  getVehicles,
  pollEVChargerRestart,
  postScheduleOverride,
  putAuthoriseCharge,
} from "@/state/ev-charger/actions";
import { chargerStatuses, EV_SCHEDULE_API_TIME_INTERVAL } from "@/state/ev-charger/constants";
import { getReadyBySeconds } from "@/state/ev-charger/ready-by";
import { getCharger, getIsSecureCharging, getIsSmartCharging, getStatus } from "@/state/ev-charger/selectors";
import { isPlanned } from "@/state/ev-charger/statuses";
import { formatSeconds, fromPickerDate, TIME_FORMAT_PM, toPickerDate } from "@/state/ev-charger/times";
import { getClosedReason } from "@/state/permissions/closed-reason";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { controlMessages as messages } from "./messages";

interface ById {
  /** Of the charger. */
  id: string;
}

const { READY, OPTIMISED } = chargerStatuses;

/** What the sheet says that offers to change a planned charge. */
export function getActionSheetBody(status: string, isSmart: boolean): MessageDescriptor {
  if (status === OPTIMISED)
    return isSmart ? messages.overrideOptimisedBoltOnDetail : messages.overrideOptimisedDetail;
  return isSmart ? messages.overrideSmartChargeDetail : messages.overrideScheduleDetail;
}

/** The page shows at once what has become of a command, and tells of a refused one. */
function useChargeCommand() {
  const dispatch = useDispatch();
  const { isBusy, command } = useCommand();
  const end = (error?: Error) => {
    const { errorCommand } = messages;
    if (error && !isTold(error)) {
      dispatch(
        requestToast({ id: errorCommand.id, message: failureText(error, errorCommand), isHappy: false }),
      );
    }
    dispatch(pollEVChargerRestart());
  };
  return { isBusy, command: (request: Parameters<typeof command>[0]) => command(request, end) };
}

/** Lets a charge go ahead that waits for it. */
function Approval({ id }: ById) {
  const dispatch = useDispatch();
  const { vehicles = [] } = useStored(getCharger, { id });
  const { isBusy, command } = useChargeCommand();
  const sheet = useModalVisible(false);
  const approve = ({ id: vehicleId, vehicleType }: Vehicle) => {
    command((resolve) => putAuthoriseCharge({ id, vehicleId, vehicleType, resolve }));
  };
  const start = () => {
    const [vehicle, ...others] = vehicles;
    if (others.length > 0) sheet.open();
    else if (vehicle) approve(vehicle);
    else {
      const message = messages.errorApproveVehicle;
      dispatch(requestToast({ id: "error.approve-charge-no-vehicle-found", message, isHappy: false }));
      // They may not have been read, and the next press needs them.
      dispatch(getVehicles({ id }));
    }
  };
  return (
    <>
      <Button message={messages.approve} onPress={start} isLoading={isBusy} hasNoMargin />
      <VehicleSheet
        id={id}
        title={messages.whichCar}
        isVisible={sheet.isVisible}
        onClose={sheet.close}
        onChoose={approve}
      />
    </>
  );
}

interface ReadyByPickerProps extends ById {
  isVisible: boolean;
  onClose: () => void;
  command: ReturnType<typeof useChargeCommand>["command"];
}

function ReadyByPicker({ id, isVisible, onClose, command }: ReadyByPickerProps) {
  const readyBy = useStored(getReadyBySeconds, { id });
  return (
    <TimePickerModal
      title={messages.readyBy}
      date={toPickerDate(readyBy / 60)}
      isModalVisible={isVisible}
      minuteInterval={EV_SCHEDULE_API_TIME_INTERVAL}
      onClose={onClose}
      onDateChange={(date) =>
        command((resolve) =>
          postScheduleOverride({ id, newReadyBySeconds: fromPickerDate(date) * 60, resolve }),
        )
      }
    />
  );
}

/** Changes a charge that is planned for later. */
function Override({ id }: ById) {
  const status = useStored(getStatus, { id });
  const isSmart = useStored(getIsSmartCharging, { id });
  const { isBusy, command } = useChargeCommand();
  const sheet = useModalVisible(false);
  const picker = useModalVisible(false);
  const charge = () => {
    sheet.close();
    command((resolve) => chargeNow({ id, resolve }));
  };
  const pick = () => {
    sheet.close();
    picker.open();
  };
  return (
    <>
      <Button message={messages.override} onPress={sheet.open} isLoading={isBusy} hasNoMargin />
      <ActionSheet
        isModalVisible={sheet.isVisible}
        onClose={sheet.close}
        title={messages.override}
        content={[getActionSheetBody(status, isSmart)]}
        buttons={[
          { title: messages.chargeNow, action: charge },
          ...(isSmart ? [{ title: messages.newReadyBy, action: pick, Component: Button.Secondary }] : []),
        ]}
      />
      <ReadyByPicker id={id} isVisible={picker.isVisible} onClose={picker.close} command={command} />
    </>
  );
}

function ChargeNow({ id }: ById) {
  const { isBusy, command } = useChargeCommand();
  return (
    <Button
      message={messages.chargeNow}
      onPress={() => command((resolve) => chargeNow({ id, resolve }))}
      isLoading={isBusy}
      hasNoMargin
    />
  );
}

/** What the user can do about the charge now. */
export function ChargeCommands({ id }: ById) {
  const status = useStored(getStatus, { id });
  const isSecure = useStored(getIsSecureCharging, { id });
  const reason = useStored(getClosedReason, id);
  const isReady = status === READY;
  if (!isReady && !isPlanned(status)) return null;
  const Command = isReady ? (isSecure ? Approval : ChargeNow) : Override;
  return (
    <Closable reason={reason} name={isReady && isSecure ? messages.approve : messages.chargeNow}>
      <Command id={id} />
    </Closable>
  );
}

interface ReadyByProps {
  time: string;
  onPress: () => void;
}

/** When the car will be charged. A press moves that. */
export const ReadyBy = ({ time, onPress }: ReadyByProps) => (
  <Touchable
    a11y={{
      label: [messages.expectedToBeReadyBy, time],
      hint: a11yMessages.a11yDoubleTapEdit,
      role: "button",
    }}
    onPress={onPress}
    style={styles.readyBy}
  >
    <TextRegular3 style={styles.info}>{messages.expectedToBeReadyBy}</TextRegular3>
    <FeatureWrapper>
      <Icon type="CLOCK" />
      <FeatureText>{time}</FeatureText>
    </FeatureWrapper>
  </Touchable>
);

export function ReadyByRow({ id }: ById) {
  const isSmart = useStored(getIsSmartCharging, { id });
  const readyBy = useStored(getReadyBySeconds, { id });
  const reason = useStored(getClosedReason, id);
  const { isBusy, command } = useChargeCommand();
  const picker = useModalVisible(false);
  if (!isSmart) return null;
  return (
    <Closable reason={reason} name={messages.expectedToBeReadyBy}>
      <ReadyBy
        time={formatSeconds(readyBy, TIME_FORMAT_PM)}
        onPress={() => {
          if (!isBusy) picker.open();
        }}
      />
      <ReadyByPicker id={id} isVisible={picker.isVisible} onClose={picker.close} command={command} />
    </Closable>
  );
}

const styles = StyleSheet.create({
  readyBy: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "center",
    gap: size.ss4,
    minHeight: size.ss10,
  },
  info: { flexShrink: 1 },
});
