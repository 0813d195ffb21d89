import type { ReactNode } from "react";
import { useDispatch, useSelector } from "react-redux";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import { showDialog } from "@/phone/dialogs";
import { closeGuide, nextTip, prevTip } from "@/state/guide/actions";
import {
  getCurrentGuideId,
  getCurrentTooltip,
  getIsCurrentFirstTooltip,
  getIsCurrentLastTooltip,
} from "@/state/guide/selectors";
import { formatMessage } from "@/texts/format-message";
import { GuideElementCell } from "./guide-element-cell";
import { exitMessages } from "./messages";
import type { Placement } from "./place-bubble";
import { findTip } from "./tips";

async function confirmExit(): Promise<boolean> {
  const buttons = [formatMessage(exitMessages.goBack), formatMessage(exitMessages.exit)];
  const title = formatMessage(exitMessages.title);
  return (await showDialog({ title, message: formatMessage(exitMessages.message), buttons })) === 1;
}

interface Guide {
  guideId: string;
}

interface GuideElementProps {
  id: string;
  placement?: Placement;
  /** The tour has ended. Without it the user returns to the first screen. */
  onClose?: (guide: Guide) => void;
  onNext?: (guide: Guide) => void;
  onPrev?: (guide: Guide) => void;
  /** The user has pressed the last tip's button. */
  onFinish?: () => void;
  children?: ReactNode;
}

const returnToStart = () => void corvelNavigate.popToRoot();

/** Marks what it holds as the target of a tour's tip, and shows the tip when its turn has come. */
export function GuideElement(props: GuideElementProps) {
  const { id, placement, onClose = returnToStart, onNext, onPrev, onFinish, children } = props;
  const dispatch = useDispatch();
  const guideId = useSelector(getCurrentGuideId) ?? "";
  const isCurrent = useSelector(getCurrentTooltip) === id;
  const isFirst = useSelector(getIsCurrentFirstTooltip);
  const isLast = useSelector(getIsCurrentLastTooltip);

  const close = () => {
    dispatch(closeGuide({ id: guideId }));
    onClose({ guideId });
  };
  const requestClose = async () => {
    if (isLast || (await confirmExit())) close();
  };
  const back = () => {
    dispatch(prevTip());
    onPrev?.({ guideId });
  };
  const next = () => {
    dispatch(nextTip());
    onNext?.({ guideId });
  };
  const finish = () => {
    onFinish?.();
    close();
  };
  const goToSettings = () => {
    void corvelNavigate.push(screenIds.securityModeSettings);
    close();
  };
  return (
    <GuideElementCell
      tooltip={isCurrent ? findTip(guideId, id) : undefined}
      placement={placement}
      close={requestClose}
      back={isFirst || isLast ? undefined : back}
      next={isLast ? undefined : next}
      finish={finish}
      goToSettings={isLast && screens.has(screenIds.securityModeSettings) ? goToSettings : undefined}
    >
      {children}
    </GuideElementCell>
  );
}
