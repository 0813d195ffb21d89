import { useReducer } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useOwnPlace } from "@/components/alert/own-place";
import { useIsForAnybody } from "@/components/alert/use-is-for-anybody";
import { useIsScreenVisible } from "@/navigation/screen-context";
import { consumeToast } from "@/state/alerts/actions";
import { getToasts } from "@/state/alerts/selectors";
import { Toast } from "./toast";

/** Shows the queued toasts of its screen one after the other. While another screen covers it, they wait or show there. */
export function Toaster({ top }: { top?: number }) {
  useOwnPlace("toasts");
  const dispatch = useDispatch();
  const isVisible = useIsScreenVisible();
  const isForAnybody = useIsForAnybody();
  const toast = useSelector(getToasts)[0];
  // Draws each toast anew, also after an equal one.
  const [turn, takeNext] = useReducer((count: number) => count + 1, 0);
  if (!toast || !isVisible || isForAnybody) return null;
  const { id, isHappy, message } = toast;
  const hide = () => {
    dispatch(consumeToast({ id }));
    takeNext();
  };
  return <Toast key={`${turn} ${id}`} isHappy={isHappy} message={message} top={top} onHide={hide} />;
}
