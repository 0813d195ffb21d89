import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { LoadingActivity } from "@/components/status/loading-activity";
import { useTemperatureUnit } from "@/components/temperature/use-temperature-unit";
import { Toaster } from "@/components/toast/toaster";
import { appState } from "@/phone/app-state";
import { type PermissionStatus, permissionStatuses } from "@/phone/permissions";
import * as actions from "@/state/geolocation/actions";
import { geolocationMessages as messages } from "@/state/geolocation/messages";
import type { GeofenceTemperature } from "@/state/geolocation/reducer";
import * as selectors from "@/state/geolocation/selectors";
import { Explanation } from "./explanation";
import { PermissionHelp } from "./permission-help";
import { GeolocationSettings, type GeolocationSettingsProps } from "./rules";

interface GeolocationActivateProps {
  enableGeolocation: () => void;
  permissionStatus: PermissionStatus;
}

/** What stands before the rules as long as the app may not know the place. */
export function GeolocationActivate({ enableGeolocation, permissionStatus }: GeolocationActivateProps) {
  if (permissionStatus === permissionStatuses.BLOCKED) return <PermissionHelp />;
  return (
    <Explanation text={messages.activation}>
      {/* The press has to be over before the phone asks. */}
      <Button message={messages.activate} onPress={() => setTimeout(enableGeolocation, 0)} />
    </Explanation>
  );
}

interface GeolocationComponentProps extends Omit<GeolocationSettingsProps, "isOutcome"> {
  isLoading: boolean;
  /** Nothing until the phone has told it. */
  permissionStatus: PermissionStatus | null;
}

export function GeolocationComponent({ isLoading, permissionStatus, ...props }: GeolocationComponentProps) {
  const [hasLoaded, setHasLoaded] = useState(isLoading);
  if (isLoading && !hasLoaded) setHasLoaded(true);
  if (isLoading || permissionStatus === null) return <LoadingActivity isOverlay={false} />;
  const isReady = permissionStatus === permissionStatuses.GRANTED && props.homeLocation !== null;
  return (
    <>
      <Alert />
      <Toaster />
      {isReady ? (
        <GeolocationSettings {...props} isOutcome={hasLoaded} />
      ) : (
        <GeolocationActivate
          enableGeolocation={props.enableGeolocation}
          permissionStatus={permissionStatus}
        />
      )}
    </>
  );
}

const toTarget = ({ targetTemperature }: GeofenceTemperature) => ({ na: false, targetTemperature });

/** Reminders of the heating for whoever leaves home or comes back. */
export function Geolocation() {
  const dispatch = useDispatch();
  useEffect(() => {
    const check = () => void dispatch(actions.checkLocationPermission());
    check();
    // The user may come back from the phone's settings.
    return appState.subscribe(check);
  }, [dispatch]);
  return (
    <GeolocationComponent
      permissionStatus={useSelector(selectors.getToldPermissionStatus)}
      isActive={useSelector(selectors.getStatus)}
      homeLocation={useSelector(selectors.getHomeLocation)}
      leavingDistance={useSelector(selectors.getLeavingDistance)}
      leavingTemperature={toTarget(useSelector(selectors.getLeavingTemperature))}
      arrivingDistance={useSelector(selectors.getArrivingDistance)}
      arrivingTemperature={toTarget(useSelector(selectors.getArrivingTemperature))}
      isLoading={useSelector(selectors.getIsLoading)}
      temperatureUnit={useTemperatureUnit()}
      enableGeolocation={() => dispatch(actions.enableGeolocation())}
      toggle={(change) => dispatch(actions.toggleGeolocation(change))}
      setLeaving={(rule) => dispatch(actions.setLeaving(rule))}
      setArriving={(rule) => dispatch(actions.setArriving(rule))}
      changeHomeLocation={() => dispatch(actions.requestHomeLocation())}
    />
  );
}
