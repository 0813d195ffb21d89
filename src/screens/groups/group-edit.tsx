import { useEffect, useEffectEvent, useState } from "react";
import { useDispatch } from "react-redux";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { typeNames } from "@/nodes/profile";
import { StillHome } from "@/parts/device-settings/still-home";
import { leavePages, useIsStillHere } from "@/parts/device-settings/use-removal";
import { requestAlert } from "@/state/alerts/actions";
import { availableBulbsForGroup, bulbsInOtherGroups, getOnline } from "@/state/bulbs/selectors";
import { useUpdateBulb } from "@/state/bulbs/use-update-bulb";
import { hasBulbs } from "@/state/devices/field-selectors";
import { getIsGroupGone } from "@/state/groups/selectors";
import {
  getDeviceItemsInOtherTrvGroups,
  getDeviceItemsInTrvGroupAndFree,
} from "@/state/groups/valve-selectors";
import { getTypeForProduct } from "@/state/products/selectors";
import { throttleWithIdentity } from "@/state/throttle-with-identity";
import { useStored } from "@/state/use-stored";
import { size } from "@/theme/theme";
import { GroupForm } from "./group-form";
import { Body } from "./group-section";
import { messages } from "./messages";

const FLASH_PAUSE = 1000;

/** Lets a light that was touched show which one it is. */
function useFlash() {
  const [touched, setTouched] = useState<string>();
  const isOnline = useStored(getOnline, touched ?? "");
  const { updateBulb } = useUpdateBulb(touched ?? "");
  const flash = useEffectEvent(
    throttleWithIdentity(FLASH_PAUSE, () => void updateBulb({ identifyMode: true })),
  );
  useEffect(() => {
    if (!touched) return;
    if (isOnline) flash(touched);
    setTouched(undefined);
  }, [touched, isOnline]);
  return setTouched;
}

/** Leaves the pages of a group that somebody else has removed, and says why. */
function useLeaveOnceGone(id?: string) {
  const dispatch = useDispatch();
  const isStillHere = useIsStillHere();
  const isGone = useStored(getIsGroupGone, id);
  const leave = useEffectEvent(() => {
    if (!isStillHere()) return;
    dispatch(requestAlert({ text: messages.gone }));
    leavePages(true);
  });
  useEffect(() => {
    if (isGone) leave();
  }, [isGone]);
}

/** Stands for the editor in a home without lights. */
const NoBulbs = () => (
  <Screen title={messages.noBulbsTitle} backIcon="CLOSE" hideSettings a11yFocusOnTitle>
    <WidthContainer style={{ padding: size.ss8 }}>
      <Body>{messages.noBulbsText}</Body>
    </WidthContainer>
  </Screen>
);

interface GroupEditProps {
  /** Of the group; a new one has none. */
  id?: string;
  /** It is for radiator valves. Without this, the group itself tells. */
  isTrv?: boolean;
  /** It stands on a page that has a header. */
  isSettings?: boolean;
}

function Editor({ id, isTrv, isSettings = false }: GroupEditProps) {
  const type = useStored(getTypeForProduct, { id: id ?? "" });
  const isForValves = isTrv ?? type === typeNames.TRV_CONTROL;
  const hasLights = useStored(hasBulbs);
  const lights = { free: useStored(availableBulbsForGroup, id), others: useStored(bulbsInOtherGroups, id) };
  const valves = {
    free: useStored(getDeviceItemsInTrvGroupAndFree, id),
    others: useStored(getDeviceItemsInOtherTrvGroups, { id }),
  };
  const flash = useFlash();
  useLeaveOnceGone(id);
  if (!hasLights && !isForValves) return <NoBulbs />;
  const items = isForValves ? valves : lights;
  return (
    <GroupForm
      id={id}
      isTrv={isForValves}
      isSettings={isSettings}
      availableItems={items.free}
      assignedToGroupItems={items.others}
      onTouchItem={isForValves ? undefined : flash}
    />
  );
}

/** Makes a group of lights or radiator valves, or changes one. */
export const GroupEdit = (props: GroupEditProps) => (
  <StillHome>
    <Editor {...props} />
  </StillHome>
);

/** The same among the settings of a group. */
export const GroupEditSetting = ({ id }: { id: string }) => <GroupEdit id={id} isSettings />;
