import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useDispatch } from "react-redux";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { trackAction } from "@/state/analytics/actions";
import { useStored } from "@/state/use-stored";
import { analyticActions, genericAnalyticOptions, JOURNEY_SCREEN } from "./analytics";
import { findCulprit, getJourneyDevices, toShownDevice } from "./devices";
import { OfflineJourney } from "./journey";
import { Landing } from "./landing";

interface TroubleshootHeatingOfflineProps {
  /** Of a device or product. Without it only the hub is looked at. */
  id?: string;
  /** The id is that of a device. */
  isDeviceId?: boolean;
  /** The offline hub, when its banner leads here. */
  productId?: string;
}

/** Helps with an offline hub, receiver or thermostat, until it is back or the support takes over. */
export function TroubleshootHeatingOffline({ id }: TroubleshootHeatingOfflineProps) {
  const dispatch = useDispatch();
  const present = useStored(getJourneyDevices, id);
  /** As they were when the user began. The journey itself follows them from there. */
  const [devices, setDevices] = useState<typeof present>();
  const device = toShownDevice(findCulprit(devices ?? present));

  const hasQuit = useRef(false);
  const noteEnd = useEffectEvent(() => {
    if (hasQuit.current) return;
    const troubleshootingEventAttributes = { troubleshootingJourney: device.deviceModel };
    dispatch(trackAction(JOURNEY_SCREEN, analyticActions.abnormalExit, { troubleshootingEventAttributes }));
  });
  useEffect(() => () => noteEnd(), []);

  if (devices) {
    const onQuit = () => {
      hasQuit.current = true;
    };
    return <OfflineJourney devices={devices} device={device} onQuit={onQuit} />;
  }
  const launch = () => {
    setDevices(present);
    const options = genericAnalyticOptions(present);
    dispatch(trackAction(`${JOURNEY_SCREEN}.start`, analyticActions.tapGetStarted, options));
  };
  return <Landing {...device} launchTroubleshooting={launch} close={() => void corvelNavigate.pop()} />;
}
TroubleshootHeatingOffline.options = { popGesture: false };
