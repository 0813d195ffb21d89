import { useEffect, useEffectEvent, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { loadCameraPage, unloadCameraPage } from "@/state/cameras/actions";
import { goLiveWhenAvailable, goLiveWhenAvailableCompleted } from "@/state/siri-shortcuts/actions";
import { getCameraIdToGoLiveWhenAvailable } from "@/state/siri-shortcuts/selectors";

interface Opened {
  /** With what the page was opened. */
  id: string;
  /** It goes live as soon as it can. */
  goLiveWhenAvailable?: boolean;
  /** The screen. */
  componentId: string;
}

/** The camera of the page: the one that was opened, until the user pages on or a spoken phrase asks for another. */
export function useShownCamera({ id, goLiveWhenAvailable: isWanted = false, componentId }: Opened) {
  const dispatch = useDispatch();
  const waitingId = useSelector(getCameraIdToGoLiveWhenAvailable);
  const [shownId, setShownId] = useState(id);

  const open = useEffectEvent(() => {
    if (isWanted) dispatch(goLiveWhenAvailable({ id }));
    // The user has gone on to another camera.
    else if (waitingId && waitingId !== id) dispatch(goLiveWhenAvailableCompleted());
  });
  useEffect(() => {
    open();
    return () => {
      // A phrase for a page that is open already starts it anew.
      if (!corvelNavigate.isScreenInStack(componentId)) dispatch(goLiveWhenAvailableCompleted());
    };
  }, [dispatch, componentId]);
  useEffect(() => {
    if (waitingId) setShownId(waitingId);
  }, [waitingId]);

  useEffect(() => {
    dispatch(loadCameraPage({ id: shownId }));
    return () => void dispatch(unloadCameraPage({ id: shownId }));
  }, [dispatch, shownId]);

  const show = (next: string) => {
    if (waitingId) dispatch(goLiveWhenAvailableCompleted());
    setShownId(next);
  };
  return { shownId, show };
}
