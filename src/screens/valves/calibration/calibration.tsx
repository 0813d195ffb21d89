import { type ReactElement, type ReactNode, useState } from "react";
import { ScrollView } from "react-native";
import { useDispatch } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { useStored } from "@/state/use-stored";
import { stopTrvCalibration } from "@/state/valves/actions";
import { trvCalibrationStatus } from "@/state/valves/constants";
import { getHasCalibrationSupport, getTrvToTellOf } from "@/state/valves/readers";
import {
  getHasCalibrationNews,
  getTrvCalibrationStatus,
  getTrvShowCalibrationIncomplete,
} from "@/state/valves/selectors";
import { CalibratingScreen } from "./calibrating-screen";
import { CalibrationCompleteScreen } from "./complete-screen";
import { CalibrationIncompleteScreen } from "./incomplete-screen";

interface CalibrationProps {
  /** Of the valve. */
  deviceId: string;
  /** Of the product that controls it. */
  productId: string;
  children: ReactNode;
}

/** While a valve calibrates it can't be controlled. How that has ended is told before anything else. */
export function Calibration({ children, productId, ...valve }: CalibrationProps) {
  const deviceId = useStored(getTrvToTellOf, valve.deviceId);
  const id = { id: deviceId };
  const dispatch = useDispatch();
  const hasSupport = useStored(getHasCalibrationSupport, deviceId);
  const status = useStored(getTrvCalibrationStatus, id);
  const isIncomplete = useStored(getTrvShowCalibrationIncomplete, id);
  const isComplete = useStored(getHasCalibrationNews, id);
  // The change shows at once, but the valve goes on until it has been told.
  const [isStopping, setIsStopping] = useState(false);
  const stop = () => {
    setIsStopping(true);
    dispatch(stopTrvCalibration({ deviceId, onComplete: () => setIsStopping(false) }));
  };

  function chooseScreen(): ReactElement | undefined {
    if (isIncomplete) return <CalibrationIncompleteScreen key="incomplete" deviceId={deviceId} />;
    if (isStopping || status === trvCalibrationStatus.CALIBRATING) {
      return (
        <CalibratingScreen key="calibrating" productId={productId} isStopping={isStopping} onStop={stop} />
      );
    }
    return isComplete ? <CalibrationCompleteScreen key="complete" deviceId={deviceId} /> : undefined;
  }
  const screen = hasSupport ? chooseScreen() : undefined;
  if (!screen) return children;
  return (
    <>
      <Alert />
      {/* Each begins at its top. */}
      <ScrollView key={screen.key} contentContainerStyle={{ flexGrow: 1 }}>
        {screen}
      </ScrollView>
    </>
  );
}
