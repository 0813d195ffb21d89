import { memo } from "react";
import { useDispatch } from "react-redux";
import { CardCell } from "@/components/cell/card-cell";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { savingTipsMessages as messages } from "@/parts/heating-costs/messages";
import { trackAction } from "@/state/analytics/actions";
import {
  TRACK_COST_TRACKER_SAVING_TIPS_CARD_SHOWN,
  TRACKING_SCREEN_NAME,
} from "@/state/heating-costs/tracking";
import { useShown } from "../use-shown";
import { CardCellBox } from "./card-box";

interface SavingTipsCardProps {
  /** Of the heating product. */
  id: string;
  isVisible: boolean;
}

/** Leads to the tips for spending less on heating. */
export const SavingTipsCard = memo(function SavingTipsCard({ id, isVisible }: SavingTipsCardProps) {
  const dispatch = useDispatch();
  useShown(isVisible, () =>
    dispatch(trackAction(TRACKING_SCREEN_NAME, TRACK_COST_TRACKER_SAVING_TIPS_CARD_SHOWN)),
  );
  const open = () =>
    void corvelNavigate.push(screenIds.heatingSavingTips, { id }, { statusBar: { style: "light" } });
  return (
    <CardCellBox>
      <CardCell
        text={messages.howToSave}
        subtext={messages.howToSaveBody}
        iconLeft="SAVINGS"
        onPress={open}
      />
    </CardCellBox>
  );
});
