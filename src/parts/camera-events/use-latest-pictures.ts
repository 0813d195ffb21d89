import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { useIsScreenVisible } from "@/navigation/screen-context";
import { getAllCameraHardwareIds } from "@/state/cameras/selectors";
import { loadLatestCameraEvents } from "@/state/security/actions";
import { useStored } from "@/state/use-stored";

/** Reads the latest pictures of all cameras, each time that the page which shows them comes into view, and when asked. */
export function useLatestPictures(): () => void {
  const dispatch = useDispatch();
  const isVisible = useIsScreenVisible();
  const hasCameras = useStored(getAllCameraHardwareIds).length > 0;
  useEffect(() => {
    if (isVisible && hasCameras) dispatch(loadLatestCameraEvents());
  }, [dispatch, isVisible, hasCameras]);
  return () => void dispatch(loadLatestCameraEvents());
}
