import type { ComponentType } from "react";
import { StyleSheet } from "react-native";
import { Closable } from "@/components/permissions/closable";
import { messages as heatingMessages } from "@/state/heating-control/messages";
import { getNextScheduleEvent } from "@/state/heating-control/readers";
import { getIsActive } from "@/state/holiday-mode/selectors";
import { getClosedReason } from "@/state/permissions/closed-reason";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { Row } from "../../card-parts/row";
import {
  HeatingBoostButton,
  type HeatingButtonProps,
  HeatingSkipButton,
  HeatingStopBoostButton,
  HeatingTurnOffButton,
  HeatingTurnOnButton,
} from "./heating-buttons";
import {
  getDashHeatingCardConfig,
  getHeatingProductById,
  type HeatingCardActionType,
} from "./heating-card-config";
import { messages } from "./messages";
import { RoomTemperature } from "./room-temperature";

const buttons: Partial<Record<HeatingCardActionType, ComponentType<HeatingButtonProps>>> = {
  ON: HeatingTurnOnButton,
  OFF: HeatingTurnOffButton,
  BOOST: HeatingBoostButton,
  STOP_BOOST: HeatingStopBoostButton,
  SKIP: HeatingSkipButton,
};

const getHasNextEvent = (state: RootState, id: string) => getNextScheduleEvent(state, id) !== undefined;

/** The temperature of the room, and the one thing to do about it. A holiday is changed on its own page. */
export function HeatingCardBodyContent({ id, invokeOverlay }: HeatingButtonProps) {
  const { cardActionType } = getDashHeatingCardConfig(useStored(getHeatingProductById, id));
  const hasNextEvent = useStored(getHasNextEvent, id);
  const closedReason = useStored(getClosedReason, id);
  const isOnHoliday = useStored(getIsActive, id);
  const ActionButton = buttons[cardActionType === "SKIP" && !hasNextEvent ? "OFF" : cardActionType];
  return (
    <Row>
      <RoomTemperature id={id} label={messages.actual} />
      {ActionButton && !isOnHoliday && (
        <Closable reason={closedReason} name={heatingMessages.infoHeating} style={styles.control}>
          <ActionButton id={id} invokeOverlay={invokeOverlay} />
        </Closable>
      )}
    </Row>
  );
}

/** The rest of the card is one button by itself. */
const styles = StyleSheet.create({ control: { pointerEvents: "auto" } });
