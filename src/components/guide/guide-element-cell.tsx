import { type ReactElement, type ReactNode, useEffect, useState } from "react";
import { useSelector } from "react-redux";
import { getVisibleSheetIds } from "@/state/modal-action-sheet/selectors";
import type { MessageDescriptor } from "@/texts/messages";
import type { Placement } from "./place-bubble";
import { Tooltip } from "./tooltip";

/** What the user can do from a tip. The tip leaves out the controls of what isn't there. */
export interface TipActions {
  close?: () => void;
  back?: () => void;
  next?: () => void;
  finish?: () => void;
  goToSecuritySettings?: () => void;
  buttonTitle?: MessageDescriptor | string;
}

export interface GuideTip {
  /** The id of the element that it points at. */
  id: string;
  content: (actions: TipActions) => ReactElement;
  /** Leaves the screen behind the bubble within reach. */
  allowChildInteraction?: boolean;
  /** Of the surface between the bubble and the screen. */
  backgroundColor?: string;
}

const DELAY = 500;

/** Lets a screen settle before anything points at a part of it. */
function useHasSettled(tipId?: string): boolean {
  const [settled, setSettled] = useState<string>();
  useEffect(() => {
    if (!tipId) return;
    const timer = setTimeout(setSettled, DELAY, tipId);
    return () => {
      clearTimeout(timer);
      setSettled(undefined);
    };
  }, [tipId]);
  return tipId !== undefined && settled === tipId;
}

interface GuideElementCellProps extends Omit<TipActions, "goToSecuritySettings"> {
  tooltip?: GuideTip;
  visible?: boolean;
  placement?: Placement;
  goToSettings?: () => void;
  children?: ReactNode;
}

/** Shows a tip beside what it holds, unless a sheet covers the screen. */
export function GuideElementCell(props: GuideElementCellProps) {
  const { tooltip, visible = true, placement, goToSettings, children, ...actions } = props;
  const isSheetOpen = useSelector(getVisibleSheetIds).length > 0;
  const hasSettled = useHasSettled(tooltip?.id);
  const isShown = hasSettled && visible && !isSheetOpen;
  return (
    <Tooltip
      placement={placement}
      content={isShown && tooltip?.content({ ...actions, goToSecuritySettings: goToSettings })}
      onRequestClose={actions.close}
      allowChildInteraction={tooltip?.allowChildInteraction}
      backgroundColor={tooltip?.backgroundColor}
    >
      {children}
    </Tooltip>
  );
}
